/*
 * One shared tip line serves all callers. The public ways to show a text end in addInfo(), which
 * writes it, restarts the motion and puts the tip on the stage; rise(), fade() and end() then
 * follow one another through tween callbacks. Having a parent is what marks the tip as busy.
 */
#include "game/widgets/RollTips.h"
#include "engine/core/UnknownNames.h"
#include "engine/device/Application.h"
#include "game/framework/Assets.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/FontJFData.h"
#include "game/tables/Kinds.h"
#include "game/tables/Stages.h"

void RollTips::init() {
    strip = assets().getImage("RollTipsBG");
    txt_tips = create<TextField>(500, 68, "", TextFormat{.font = "myFont", .size = 32});
    txt_tips->setAutoScale(true);
    Sprite::add(strip);
    Sprite::add(txt_tips);
    strip->setSize(txt_tips->width(), txt_tips->height());
    setScale(constants().scale);
    setTouchState(*this, false);
}
void RollTips::add(std::string_view text, unsigned color) {
    auto info = FontJFData::changeF2J(text);
    auto textOf = [](const char* id) { return Langue::has(id) ? getLangue(id) : ""; };  // a missing text matches nothing
    const auto diamonds = textOf("diamendNotEnough");
    const auto coins = textOf("notEnoughCoin");
    // Diamonds need the whole text to match, coins just a part of it. The empty checks matter:
    // find() reports an empty text at 0 in any string, so without them a missing coin text would
    // open the shop at every tip.
    if (!diamonds.empty() && info == diamonds)
        dialogs().open(Screen::vip, VipPage::charge);
    else if (!coins.empty() && info.find(coins) != info.npos)
        dialogs().open(Screen::fastBuy, RewardKind::coins);
    instance<RollTips>().addInfo(info, color);
}
void RollTips::addLangue(std::string_view id, unsigned color) {
    if (Langue::has(id)) return add(getLangue(id), color);

    // It is the text itself, unless it is one Latin word: that is an id which the pack lacks.
    auto belongsToId = [](unsigned char letter) { return std::isalnum(letter) || letter == '_'; };
    // "need_gold" is reported as a missing id, "Need gold!" is not, because of the blank and the
    // mark. Both are then shown as they stand.
    if (std::all_of(id.begin(), id.end(), belongsToId)) unknownNames().add("text", id);
    add(id, color);
}
void RollTips::showTips(std::string_view id, unsigned color) { instance<RollTips>().addInfo(getLangue(id), color); }
void RollTips::addNoOpenInfo(int pointId) {
    auto point = MainLineData::getPoint(pointId);
    add(Langue::filled("NoPvp", fmt::format("[{}]", point ? point->pointName : "")));
}
void RollTips::addInfo(std::string_view info, unsigned color) {
    txt_tips->setText(info);
    txt_tips->setColour(color);
    rise();
    application().stage()->add(this);
}
void RollTips::rise() {
    setAlpha(0);
    setPlace((constants().FullScreenWidth - width()) / 2, (constants().FullScreenHeight - height()) / 2);
    if (auto box = dialogs().getDlg(Screen::message); box && box->visible) setY(box->y() - height());  // both are read
    // A tip may be replaced while it fades. Its old tweens must go, or their end() would take the
    // new text off the stage early.
    juggler().removeTweens(this);
    // With the default values a tip lasts 0.2 + 1.5 + 0.3 = 2 seconds.
    juggler().tween(this, 0.2).to(property::y, y() - distance).to(property::alpha, 1).then({this, &RollTips::fade});
}
void RollTips::floatAboveMessage() {
    if (auto& tip = instance<RollTips>(); tip.parent()) tip.rise();
}
void RollTips::fade() { juggler().tween(this, 0.3).after(delayTime).to(property::alpha, 0).then({this, &RollTips::end}); }
// It leaves the stage before it tells, so a listener that shows another tip does not have that one
// removed again.
void RollTips::end() {
    removeFromParent();
    onEnd.raise();
}
// A newer tip restarts the motion without raising onEnd, so the wait lasts until the last tip in a
// row has faded.
void RollTips::whenFree(Callback<> tell) {
    auto& tip = instance<RollTips>();
    if (!tip.parent()) return tell();
    tip.onEnd.add(std::move(tell), true);
}
