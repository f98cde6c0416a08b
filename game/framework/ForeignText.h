#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// What strangers wrote, made fit to be shown: without broken bytes and without the characters that steer a text, hide in it or
// pile up on it. What is longer than `most` characters ends in "…".
namespace ForeignText {
std::string line(std::string_view text, int most = INT32_MAX);  // line breaks become blanks
std::string paragraphs(std::string_view text, int most);        // they stay
}  // namespace ForeignText
