/*
 * Shows the lost screen after a stage or a duel, looking up the advice first, because its row
 * count decides how far panel and buttons move up and where the dialog is centred.
 */
#include "game/features/outcome/LostView.h"
#include "game/features/battle/BattleExit.h"
#include "game/player/GameMgr.h"

CLASS(LostView)

namespace {
constexpr double lostMiddleX = 330;
constexpr Tiles adviceTiles{.w = 662, .h = 156, .gapY = 8};
}  // namespace

void LostView::init() {
    _okButton = btn_replay;
    list_item->setRows<NewLostRender>(adviceTiles);
    list_item->setPolicy(Scroller::off, Scroller::off);
}
void LostView::addListenerHandler() {
    NewLostViewBase::addListenerHandler();
    addViewListener(btn_return, Event::triggered, &LostView::leave);
}
void LostView::show() {
    auto banner = announce("BGM_Lose", "effect_shibaixiaoguo", {65, 0});
    addUnder(banner, *list_item);
    btn_replay->visible = player().battle_type != BattleKind::versus;
    // In a duel the return button stands alone, so it moves to the middle.
    if (!btn_replay->visible) btn_return->setX(lostMiddleX - btn_return->width() / 2);

    Value::List rows;
    if (auto point = MainLineData::getPoint(stageId()))
        for (Advice advice : adviceFor(*point))
            rows.emplace_back(int(advice));
    fitTo(int(rows.size()));
    list_item->setData(std::move(rows));
}
void LostView::fitTo(int rows) {
    constexpr double bannerTop = 24;
    // Two rows leave nothing unused; one leaves 1 x (156 + 8) = 164, which takes the buttons from
    // y 500 to 336. The shift starts from the current places, so a second call would move
    // everything again.
    double unused = (mostAdvice - rows) * (adviceTiles.h + adviceTiles.gapY);
    ground->setHeight(ground->height() - unused);
    ground->visible = rows > 0;
    rule->visible = rows > 0;
    btn_replay->setY(btn_replay->y() - unused);
    btn_return->setY(btn_return->y() - unused);
    centreOn({lostMiddleX, (bannerTop + btn_return->y() + btn_return->height()) / 2});
}
void LostView::leave() {
    leaveBattle();
    close();
}
