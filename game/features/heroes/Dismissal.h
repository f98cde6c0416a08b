#pragma once
#include "game/tables/HeroData.h"

// Sending a hero away, for diamonds and a part of the experience that he was fed.
namespace Dismissal {
void ask(const Ref<HeroData>& hero);   // tells what he would leave, and sends him away on OK
void showAward(const HeroData& hero);  // what he has left
}  // namespace Dismissal
