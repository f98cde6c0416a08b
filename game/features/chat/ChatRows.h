#pragma once
#include "game/protocol/Chat.h"

// How the lines of the chat look: cut into rows of markup, in the colours of their channel. What anybody wrote stays text.
namespace ChatRows {
inline constexpr const char *nameColour = "#33FCFC", *worldColour = "#FFFFCC", *hornColour = "#ff9900", *systemColour = "#EC2B2B";

// All rows but the first are indented, so that none can pass for the start of another line. `colon` stands between a
// player's name and his words. The society's lines have no rows.
std::vector<std::string> of(const SChat& line, double width, std::string_view colon);
}  // namespace ChatRows
