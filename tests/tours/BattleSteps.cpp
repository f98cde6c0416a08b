/*
 * Plays one battle from the formation to the way back: startBattle confirms the formation,
 * watchBattle taps through stories and the chest until a result shows, and leaveResult closes it.
 * fight chains them and asks HasFatalFailure in between, because an ASSERT in a helper leaves only
 * that helper. loseEveryBattle registers an answer, and so belongs before the battle that it is to
 * decide.
 */
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/protocol/Battle.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

void Tour::startBattle() {
    ASSERT_TRUE(waitForDialog(Screen::formation));
    ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    // A formation that already has heroes is kept as it is.
    if (instance<HeroDataMgr>().getOnBattleHero().empty()) {
        wait(0.5);  // the drawer of videos may be opening
        tap("view_Fighting,btn_auto");
        ASSERT_TRUE(waitFor([] { return instance<HeroDataMgr>().getOnBattleHeroCount() > 0 && !ShowLoader::shown(); }));
        wait(0.5);  // and closing
    }
    tap("view_Fighting,btn_battle");
    ASSERT_TRUE(waitFor([this] { return find("uiLayer,hud") && !dialogs().isShow(Screen::formation); }));
}

void Tour::watchBattle() {
    auto resultShown = [] { return dialogs().isShow(Screen::battleWon) || dialogs().isShow(Screen::battleLost); };
    constexpr int longestBattle = 600;  // seconds
    // Each turn waits up to 0.25 seconds, so four turns make a second and 600 * 4 = 2400 turns are
    // the limit.
    for (int i = 0; i < longestBattle * 4 && !resultShown(); ++i) {
        for (auto path : {"uiLayer,story", "ending,story", "ending,chest"}) {
            if (auto* waiting = find(path); waiting && waiting->onStage()) tap(path);
        }
        waitFor(resultShown, 0.25);
    }
    ASSERT_TRUE(resultShown());
}

void Tour::leaveResult() {
    auto result = dialogs().getDlg(player().sBattle->won() ? Screen::battleWon : Screen::battleLost);
    ASSERT_TRUE(waitFor([&] { return result->find("btn_return")->visible; }));
    // Tasks that the battle moved, and features that it opened, are told first.
    while (dialogs().getTopDialog() && dialogs().getTopDialog() != result.get())
        dialogs().deleteDlg(*dialogs().getTopDialog());
    tap("btn_return");
    ASSERT_TRUE(waitFor([&] { return result->disposed(); }));
}

bool Tour::fight() {
    startBattle();
    if (!HasFatalFailure()) watchBattle();
    if (HasFatalFailure()) return false;
    bool won = player().sBattle->won();
    leaveResult();
    return won;
}

void Tour::loseEveryBattle() {
    server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.reply({{"tried", 50}, {"success", 0}}); });
}
