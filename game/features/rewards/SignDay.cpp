/*
 * Draws the days of the sign-in calendar and the rewards of a day. A SignDay creates the pictures
 * of all its states once, hidden, and setState() merely switches between them, so nothing but the
 * caption shows on the leaf's face before the first call. PlayersAwardList instead creates its
 * glow anew at each selection.
 */
#include "game/features/rewards/SignDay.h"
#include "game/framework/Langue.h"
#include "game/widgets/Kit.h"
#include "game/widgets/ScreenEffects.h"

SignDay::SignDay(int number)
    : Button(getTexture(number == week ? "ui_qiandao_rili_dajiang" : "ui_qiandao_rili")), number(number) {
    // Names count from 0: day 1 is "0", day 7 is "6".
    name = std::to_string(number - 1);
}
void SignDay::construct() {
    Button::construct();
    auto put = [this](State state, const char* name, Made<Image> picture) {
        pictures.emplace_back(state, control(name, picture.hidden().untouchable().it));
    };
    put(CAN_RECEIVE, "light", image("ui_qiandao_guangmang").at(2, 40));
    put(RECEIVED, "openBox", image("ui_shangcheng_jinxiangzi1").at(17, 52).size(90, 84));
    put(Not_AVAILABLE, "closeBox1", image("ui_shangcheng_jinxiangzi2").at(17, 52).size(90, 84));
    put(CAN_RECEIVE, "closeBox", image("ui_shangcheng_jinxiangzi").at(17, 52).size(90, 84));
    put(Not_AVAILABLE, "Lock", image("ui_world_nandusuo").at(45, 130).size(35, 40));
    auto caption = Langue::getLangue(fmt::format("signRewardDayText{}", number));
    control("text_Day", ::label(21, Ink::button).at(12, 14).size(100, 32).bold().text(caption).it);
    put(CAN_RECEIVE, "CanReceive", image("ui_gongyong_jianglilingqu").at(24, 136));
    put(RECEIVED, "stopReceive", image("ui_reward_yilingqu").at(20, 130));
}
void SignDay::setState(int v) {
    _state = v;
    // The value is kept even when unknown, so state() returns it although the old pictures still
    // stand.
    if (v < Not_AVAILABLE || v > RECEIVED) return;
    for (auto& [state, picture] : pictures)
        picture->visible = state == v;
}
void SignDay::setChosen(bool v) {
    constexpr double left = 8, up = 16, enlarged = 1.1;
    // The shift is relative, so calls with true and false must alternate: a second true would move
    // the leaf by another 8 and 16.
    double way = v ? -1 : 1;
    setScale(v ? enlarged : 1);
    setPlace(x() + way * left, y() + way * up);
}

void PlayersAwardList::setData(const Value& v) {
    Row::setData(v);
    icon->setPrize(v.as<Ref<IconData>>());
}
void PlayersAwardList::setSelected(bool v) {
    Row::setSelected(v);
    // The old glow goes first, so selecting twice does not stack two.
    if (selectIco) std::exchange(selectIco, nullptr)->dispose();
    if (!v) return;
    selectIco = loopingEffect(selectionGlow);
    selectIco->setPlace(icon->frame->width() / 2, icon->frame->height() / 2);
    add(selectIco);
}
