/*
 * Matches replies that carry heroes to the looks that were asked for, and opens the hall with
 * them. Both kinds of reply end in show(), which takes the oldest look from the one shared queue,
 * so replies must come in the order of the requests.
 */
#include "game/features/ranks/Inspections.h"
#include "game/features/ranks/QorHerosHallComponent.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Services.h"
#include "game/player/QorGlobalFunction.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Ranks.h"
#include "game/widgets/RollTips.h"

void Inspections::construct() {
    auto& bus = instance<ViewDispatcher>();
    bus.listen(std::to_string(SRankHero::CMD), {this, &Inspections::answered<SRankHero>});
    bus.listen(std::to_string(SColiseumRivalHero::CMD), {this, &Inspections::answered<SColiseumRivalHero>});

    // A look whose reply no longer comes would otherwise stay in front and give its name to the
    // next player's heroes.
    for (auto* event : {EventType::CONNNECT, EventType::NO_REPLY})
        bus.listen(event, {this, &Inspections::forget});
    services().accountLeft.add({this, &Inspections::forget});
}

bool Inspections::refusesRobot(int id, const std::string& name) {
    const bool isRobot = QorGlobalFunction::isRobot(name, id);
    if (isRobot) RollTips::showTips("robot");
    return isRobot;
}

void Inspections::show(const std::vector<Ref<HeroVO>>& heroes) {
    if (asked.empty()) return;
    const Look look = asked.front();
    // Removed before the screen is checked: a closed screen's reply must use up its own entry, or
    // later names would shift by one.
    asked.pop_front();
    if (!look.screen || look.screen->disposed()) return;
    if (auto hall = dialogs().open<QorHerosHallComponent>()) hall->showPlayer(look.name, QorGlobalFunction::converHeros(heroes));
}
