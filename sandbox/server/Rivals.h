#pragma once

#include "sandbox/server/Exchange.h"

// What the arena and the ladder share: fights against other players' teams.
namespace sandbox {

Json message(const Fighters& team);  // as a list of RivalMessage
void foughtInArena(Exchange& now, bool won);

}  // namespace sandbox
