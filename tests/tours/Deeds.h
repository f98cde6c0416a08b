/*
 * Sets up one account on the sandbox server and lists the taps by which a player spends, claims or
 * changes what he owns. The preparation edits the server's own record of the account, so it has to
 * run before the account is entered. The list relies on those edits and on what earlier entries
 * leave behind. To play an entry, a test opens its screen with its parameter and taps the paths in
 * turn.
 */
#pragma once
#include "game/framework/Screen.h"
#include "game/tables/Kinds.h"
#include "sandbox/server/Server.h"

using Taps = std::vector<std::string>;

// Something that a player does on a screen to what he owns: the last of the taps asks the server for it.
struct Deed {
    // Appears only in traces and failure messages, so rewording it changes no test.
    const char* what;
    // Only a view: it must refer to text that outlives the deed, as the Screen constants do.
    std::string_view screen;
    Value parameter;
    // Must not be empty: tests take the last path for the one that sends the request, and make the
    // server slow or unwilling just before it.
    Taps taps;
};

// Gives the advanced account what it needs for all of them.
inline void prepareForDeeds(sandbox::Server& server) {
    constexpr int heroes = 4, slots = 6;  // so that the offer of one more slot is in sight
    // A reference to the server's record, not a copy. The account must exist, since the result is
    // dereferenced at once.
    auto& known = *server.player("advanced");
    // Heroes 0 to 3 stay. There must be at least four, or the range would start past the end.
    known.heroes.erase(known.heroes.begin() + heroes, known.heroes.end());
    // With slots counted from 0 to 5, the offer is the entry after them, which is why the deed
    // taps list_hero,6.
    known.base["herotab"] = slots;
    known.base["bagequ"] = 16;
    for (auto& hero : known.heroes)
        known.give(hero["type"], 50);  // for his next star
    // Days count from 0 here, so index 3 is the day behind btn_day4.
    known.signedDays[3] = sandbox::prizeWaits;
    known.today["arenaFights"] = 10;  // no challenge is left
    known.timers["rivals"] = 0;       // others are free
    // Rivals 4 to 7 count as beaten, for the deed that opens the box in row2.
    for (size_t rival = 4; rival < 8; ++rival)
        known.rivals[rival]["beat"] = 1;
    // The first hero must wear something in seat2, for the piece found is used without a check.
    auto* worn = sandbox::Player::find(known.equip, known.heroes[0]["seat2"]);
    // A second piece of the same type but with far more attack, so that putting on the best
    // equipment finds something to change.
    known.addEquip((*worn)["type"])["attack"] = 5000;
    server.random = [](int) { return 0; };  // every orb that is drawn opens the next rung
}

// In an order in which each of them can be done.
inline std::vector<Deed> everyDeed() {
    using List = Value::List;
    constexpr int arenaRanks = 3;  // the page
    // Built anew at each call. Order matters: both mail deeds tap the same paths, and the second
    // meets whatever the first has left at the top of the list.
    return {
        {"a slot for heroes", Screen::blacksmith, {}, {"heroList,list_hero,6", "btn_ok"}},
        {"a piece taken off", Screen::blacksmith, {}, {"btn_click"}},
        {"a strengthening", Screen::blacksmith, List{BlacksmithTab::strengthen, 1}, {"list_bag,0", "btn_click"}},
        {"a weapon forged", Screen::blacksmith, List{BlacksmithTab::forge}, {"list_bag,0", "btn_click"}},
        {"an orb set in", Screen::blacksmith, List{BlacksmithTab::inlay}, {"list_bag,0", "btn_ok"}},
        {"a row of cells", Screen::bag, {}, {"page,20", "btn_ok"}},
        {"a sale from the sheet", Screen::bag, {}, {"page,0", "view_goodsInfo,btn_ok"}},
        {"a sale of what is marked", Screen::bag, 2, {"seller,btn_sell", "page,0", "page,1", "seller,btn_sell"}},
        {"a letter claimed or deleted", Screen::mail, {}, {"list_mail,0", "btn_get"}},
        {"the next letter", Screen::mail, {}, {"list_mail,0", "btn_get"}},
        {"an orb drawn", Screen::orbs, {}, {"obtainView,rung1,btn_draw"}},
        {"orbs composed", Screen::orbs, List{OrbsTab::composite}, {"compositeView,btn_batch"}},
        {"an orb fed", Screen::orbs, List{OrbsTab::swallow}, {"swallowView,btn_Select", "bag,list_bag,5", "swallowView,btn_Fix"}},
        {"a day of the calendar", Screen::signIn, {}, {"btn_day4"}},
        {"the first charge", Screen::activities, List{0}, {"page,Recharge"}},
        {"a gift card", Screen::activities, List{1, 1}, {"page,cards,1,receiveButton"}},
        {"a turn of the wheel", Screen::luckyStar, {}, {"btn_Start"}},
        {"the daily VIP gift", Screen::vipGift, {}, {"btn_get"}},
        {"an offer of the shop", Screen::shop, {}, {"list_shop,0,buy"}},
        {"coins", Screen::fastBuy, RewardKind::coins, {"slot1"}},
        {"a recruit", Screen::tavern, 0, {"extractView,hero_0,buyHero"}},
        {"a mercenary", Screen::tavern, 1, {"engageView,btn_diamond"}},
        {"all souls", Screen::tavern, 2, {"destinyView,buyBtn_0"}},
        {"the best equipment", Screen::heroHall, {}, {"equimentView,btn_atuo"}},
        {"a star", Screen::heroHall, 1, {"aultivateView,upStarBtn"}},
        {"a quality", Screen::heroHall, HallTab::advance, {"advanceView,advanceBtn", "btn_ok"}},
        {"a potion", Screen::heroHall, 3, {"equimentView,list_exp,0"}},
        {"a dismissal", Screen::heroHall, {}, {"heroListPanle,list_hero,5", "equimentView,upgradeBtn", "btn_ok"}},
        {"an avatar", Screen::avatarChoice, {}, {"list_bag,3"}},
        {"an achievement", Screen::achievements, {}, {"section,overall,taskList,0"}},
        {"a task", Screen::tasks, {}, {"taskButton"}},
        {"a row of rivals rewarded", Screen::arena, {}, {"face,row2,orbBoxButton"}},
        {"more challenges", Screen::arena, {}, {"face,row1,rival1", "btn_ok"}},
        {"other rivals", Screen::arena, {}, {"face,RefreshButton"}},
        {"the chest of the best", Screen::arena, arenaRanks, {"face,boxButton"}},
        {"goods for honor", Screen::ladder, "-1", {"list_exchange,0", "view_goodsInfo,btn_ok"}},
    };
}
