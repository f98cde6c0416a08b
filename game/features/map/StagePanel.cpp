/*
 * Fills the stage panel with a stage's cost and rewards, and moves the knob of its mode switch.
 * The knob rests half its width to the left for the normal mode and slides to x 0 for the harder
 * one, while isTweening() tells callers that it is under way.
 */
#include "game/features/map/StagePanel.h"
#include "engine/display/Juggler.h"
#include "game/widgets/ItemInfo.h"

// Five tiles fill the panel, so a name is no wider than its frame.
NewMainRewardRender::NewMainRewardRender() {
    txt_name->setX(0);
    txt_name->setWidth(frameSize);
}
void NewMainRewardRender::setData(const Value& item) {
    NewEquipRender::setData(item);
    txt_count->visible = false;
}
void NewMainRewardRender::setSelected(bool selected) {
    if (selected && goods()) ItemInfo::showSources(*goods());
}

ModeKnob::ModeKnob() {
    touchable = false;
    setClipRect(Box{2, -10, tag_modle->width() + 35, tag_modle->height() + 10});  // with room for a badge
    reset();
}
void ModeKnob::slide(bool toHarder, Callback<> then) {
    constexpr double seconds = 0.1;
    sliding = true;
    auto arrived = [this, then] {
        // Cleared before the callback, which may then ask isTweening() or start another slide.
        sliding = false;
        then();
    };
    juggler().tween(tag_modle.get(), seconds).to(property::x, toHarder ? 0 : -tag_modle->width() / 2).then({this, arrived});
}
void ModeKnob::reset() {
    sliding = false;
    // A tween still running would move the knob away again after setX().
    juggler().removeTweens(tag_modle.get());
    tag_modle->setX(-tag_modle->width() / 2);
}

StagePanel::StagePanel() {
    list_reward->setRows<NewMainRewardRender>(
        {.order = Tiles::columns, .w = NewEquipRender::frameSize, .h = 120, .gapX = 6, .left = 3, .top = 4});
    list_reward->setPolicy(Scroller::on, Scroller::off);
}
void StagePanel::showStage(const TollgateData& stage) {
    txt_castPower->setText(fmt::format("x {}", stage.tired));
    auto rewards = stage.rewardList();
    list_reward->setData({rewards.begin(), rewards.end()});
}
