/*
 * Books the result of a won battle and then presents it step by step. show() grants the experience
 * and lays out the panel, then starts a chain in which showNextStar() calls itself until
 * `starsToCome` is empty and hands over to showHeroes(), which schedules goods and buttons.
 * `gains` carries the heroes' results from the first step to the list. Stages and duels share the
 * chain but differ in prize, delays and the way to fight again.
 */
#include "game/features/outcome/WinView.h"
#include <bit>
#include "game/features/battle/ArenaBattleLoader.h"
#include "game/features/battle/BattleExit.h"
#include "game/features/outcome/WinCells.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/SoundManager.h"
#include "game/framework/StringUtil.h"
#include "game/player/AchievementData.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/MsgDialog.h"
#include "game/player/TaskMessage.h"
#include "game/widgets/ShowLoader.h"

CLASS(WinView)

namespace {

constexpr Point winMiddle{286, 317};
constexpr Tiles heroTiles{.w = 114, .h = 170};
constexpr Tiles goodsTiles{.order = Tiles::columns, .w = 90, .h = 90, .gapX = 5};
constexpr int heroesInARow = 5, goodsInARow = 6;

bool wonADuel() { return player().battle_type == BattleKind::versus; }

}  // namespace

void WinView::init() {
    isVisible = true;
    list_hero->setRows<WinHeroIcoRender>(heroTiles);
    list_hero->setPolicy(Scroller::off, Scroller::off);
    list_goods->setRows<WinGoodsIcoRender>(goodsTiles);
    list_goods->setPolicy(Scroller::on, Scroller::off);
    for (int i = 0; i < heroesInARow; ++i)
        heroPlaces->add(image("ui_gongyong_100yingxiongkuang_kong").at(7 + i * heroTiles.w, 0).size(100, 100).alpha(0.5));
    for (int i = 0; i < goodsInARow; ++i)
        goodsPlaces->add(Kit::well(goodsTiles.w, goodsTiles.h).at(i * (goodsTiles.w + goodsTiles.gapX), 0));
}
void WinView::addListenerHandler() {
    addViewListener(btn_replay, Event::triggered, &WinView::replay);
    addViewListener(btn_return, Event::triggered, &WinView::leave);
}
void WinView::show() {
    // Comes first, so that the roster holds the new experience before any animation starts.
    grantExperience();
    centreOn(winMiddle);
    // leaveOutGoods() centres the dialog anew for the shorter panel, so it has to follow the call
    // above, which would undo it.
    if (wonADuel() && player().rewardData.empty()) leaveOutGoods();
    prepareStars();
    auto banner = announce("BGM_Win", "effect_shenglixiaoguo", {-47, -20});
    addUnder(banner, *emblem);  // its rays would veil the heroes
    showPrize();
    showNextStar();
    achievements().showHeldToast();
    delayCall(&WinView::showHeldMessage, 0);  // once this dialog is open, so that the message lies above it
}
void WinView::dispose() {
    // The music is stopped only on the first call; a repeated dispose must not silence a later
    // screen that plays the same piece.
    if (!disposed()) instance<SoundManager>().stopSound("BGM_Win");
    NewWinViewBase::dispose();
}

// At once, and not by the cells that show it: the screen may be closed before they appear.
void WinView::grantExperience() {
    if (!player().sBattle) return;
    // A result whose hero is not in the player's roster yields null and gets no cell.
    for (auto& result : player().sBattle->upgrade)
        if (auto gain = HeroGain::grant(*result)) gains.emplace_back(gain);
}

// A stage pays what its table says. For a duel the server sends a prize, whose honor stands beside the gold.
void WinView::showPrize() {
    auto stage = player().tollgateData;
    auto prize = player().reward_Battle;
    // With a stage the gold comes from its table, even if a prize is there too; with neither, the
    // text shows 0.
    if (stage || !prize) return txt_gold->setText(amountText(stage ? stage->gold : 0));

    txt_gold->setText(amountText(prize->gold));
    if (prize->honor <= 0) return;
    honor->amount->setText(amountText(prize->honor));
    honor->visible = true;
    // The shift is 298 - 176 = 122, which takes the gold plate to x 54. Both plates together then
    // reach from 54 to 518, evenly round 286.
    const double aside = honor->x() - goldPlate->x();
    for (DisplayObject* gold : std::initializer_list<DisplayObject*>{goldPlate.get(), ico_gold.get(), txt_gold.get()})
        gold->setX(gold->x() - aside);
}

// The panel ends below the heroes, and stays in the middle of the screen.
void WinView::leaveOutGoods() {
    // The panel shrinks from 494 to 390 and the buttons rise from y 554 to 450. Half the height
    // comes off the middle, 317 - 52 = 265.
    constexpr double goodsHeight = 104;
    rule->visible = false;
    goodsPlaces->removeAll(true);
    list_goods->visible = false;
    ground->setHeight(ground->height() - goodsHeight);
    for (auto& way : {btn_replay, btn_return})
        way->setY(way->y() - goodsHeight);
    centreOn({winMiddle.x, winMiddle.y - goodsHeight / 2});
}

void WinView::prepareStars() {
    auto stage = player().tollgateData;
    // Each set bit is a star, whichever bit it is: a value of 5, binary 101, counts 2. Two stars
    // take the outer places, a single one the middle, three take all.
    int count = stage ? std::popcount(unsigned(stage->nightmare_star)) : 0;
    emblem->visible = count == 0;
    if (count == 0) return;

    // However many there are, they stand evenly round the middle.
    const std::pair<Star, bool> places[] = {
        {{{130, 120}, "star_1"}, count >= 2},
        {{{290, 160}, "star_2"}, count != 2},
        {{{435, 120}, "star_3"}, count >= 2},
    };
    // All three sockets are drawn, but only the earned stars are queued, from left to right.
    for (auto& [star, earned] : places) {
        auto socket = image("ui_fright_star1").it;
        socket->setPlace(star.at.x - socket->width() / 2, star.at.y - socket->height() / 2);
        add(socket);
        if (earned) starsToCome.push_back(star);
    }
}
void WinView::showNextStar() {
    // Also reached at once when there are no stars, so the heroes never depend on a star being
    // played.
    if (starsToCome.empty()) return showHeroes();
    Star star = starsToCome.front();
    starsToCome.erase(starsToCome.begin());

    constexpr const char* effect = "effect_pingxingdonghua";
    constexpr int millisecondsApart = 400;
    auto clip = animations().create(effect, assetMgr());
    clip->playOnce(effect);
    // The next star starts 400 ms after this one. With three stars the heroes follow about 1200 ms
    // after the first.
    clip->addCallback({this, &WinView::showNextStar}, millisecondsApart);
    clip->setPlace(star.at.x, star.at.y);
    add(clip);
    playSound(star.sound);
}
void WinView::showHeroes() {
    list_hero->setData(gains);
    constexpr double afterAStage = 2.5, afterADuel = 1, forTheGoods = 0.5;
    // A stage with goods shows them after 2.5 s and the buttons after 3 s; a duel without goods
    // has both due after 1 s. The guide skips the wait, except in a duel.
    double showGoodstime = wonADuel() ? afterADuel : afterAStage;
    double showBtntime = showGoodstime + (player().rewardData.empty() ? 0 : forTheGoods);
    bool hurries = guide().isGuide && !wonADuel();
    delayCall(&WinView::showGoods, hurries ? 0 : showGoodstime);
    delayCall(&WinView::showButtons, hurries ? 0 : showBtntime);
}
void WinView::showGoods() {
    auto& won = player().rewardData;
    list_goods->setData(Value::List(won.begin(), won.end()));
    // Up to six tiles lie on the wells: 6 x 90 + 5 x 5 = 565, within the list's 600. A seventh
    // makes it 660.
    if (int(won.size()) <= goodsInARow) return;
    // A longer row scrolls. It takes the whole width, so that a cut tile tells of more.
    goodsPlaces->visible = false;
    list_goods->setX(winMiddle.x - list_goods->width() / 2);
}
void WinView::showButtons() {
    btn_return->visible = true;
    btn_replay->visible = offersReplay();
    // Without a replay the return button stands alone and moves to the middle.
    if (!btn_replay->visible) btn_return->setX(winMiddle.x - btn_return->width() / 2);
    // Without a connection the tasks would hide the offer to connect again, and none of them could be claimed.
    if (!guide().isGuide && !gameSocket().isOutOfReach()) {
        TaskMessage::chenkOpenTipDialog();
        TaskMessage::chenkOverTipDialog();
    }
    showHeldMessage();
}
bool WinView::offersReplay() const {
    if (session().isPvp) return false;
    // A stage id without a point in the table can be replayed; a story point, or one that is
    // fought only once, cannot.
    auto point = MainLineData::getPoint(stageId());
    if (!point) return true;
    return !point->isStory() && !point->isFoughtOnce();
}
void WinView::showHeldMessage() {
    // Taking the code also clears it, so it is shown once although this runs twice: after opening,
    // and again with the buttons for a code that came in between.
    if (int code = std::exchange(player().winCode, 0); code > 0) MsgTipsDlg::tips(code);
}

void WinView::replay() {
    // Only an arena fight repeats its challenge here, and if that is refused the screen is left.
    // Other battles go through the OK function, which keeps the screen open.
    if (player().game_type != GameMgr::PVP) return onOkBtn();
    if (!ArenaBattleLoader::repeatChallenge()) leave();
}
void WinView::leave() {
    leaveBattle();
    close();
}
void WinView::executeGuideFun(std::string_view name) {
    // The two names stand for the main city and the world map. Any other guide step acts like the
    // return button.
    if (name != "跳转主城" && name != "世界地图") return leave();
    ShowLoader::remove();
    scenes().changeScene(name == "跳转主城" ? Screen::city : Screen::worldMap);
    close();
}
