#include "game/features/tasks/StrategyDlg.h"
#include "game/framework/DialogMgr.h"
#include "game/player/DisparkControl.h"
#include "game/tables/Goals.h"

CLASS(StrategyDlg)

namespace {

// What a card shows and where it leads. The table has nothing but the title to tell it by.
struct Advice {
    std::string_view title, emblem, dialog;
    Value parameter = {};
    std::optional<Feature> gate = {};
};
std::optional<Advice> adviceOf(const StrategyData& card) {
    constexpr int giftCards = 1;                      // its place among the activities
    constexpr int invitationCard = 1, loginCard = 2;  // their places among the gift cards
    // clang-format off
    const Advice all[] = {
        {"奖励",     "ui_gonglue_jiangli",   Screen::achievements},
        {"签到",     "ui_gonglue_qiandao",   Screen::signIn},
        {"邀请好友", "ui_gonglue_yaoqing",   Screen::activities, Value::List{giftCards, invitationCard}},
        {"好友登录", "ui_gonglue_denglu",    Screen::activities, Value::List{giftCards, loginCard}},
        {"充值",     "ui_gonglue_chongzhi",  Screen::vip,        VipPage::charge},
        {"强化装备", "ui_gonglue_qianghua",  Screen::blacksmith, Value::List{BlacksmithTab::strengthen}, Feature::strengthen},
        {"进阶英雄", "ui_gonglue_jinjie",    Screen::heroHall,   {},                                     Feature::heroAdvance},
        {"镶嵌宝珠", "ui_gonglue_xiangqian", Screen::blacksmith, Value::List{BlacksmithTab::inlay},      Feature::gemInlay},
        {"合成装备", "ui_gonglue_hecheng",   Screen::blacksmith, Value::List{BlacksmithTab::forge},      Feature::forge},
    };
    // clang-format on
    for (auto& advice : all) {
        if (advice.title == card.name) return advice;
    }
    return std::nullopt;
}

}  // namespace

void StrategyRender::construct() {
    Row::construct();
    constexpr double left = 34, top = 188, step = 30, size = 34;
    for (size_t i = 0; i < stars.size(); ++i) {
        double x = left + step * double(i);
        add(image("ui_gongyong_husexingxing").at(x, top).size(size, size).untouchable());
        stars[i] = image("ui_wudixingyunxing_xingxing").at(x, top).size(size, size).untouchable();
        add(stars[i]);
    }
}
void StrategyRender::setData(const Value& v) {
    auto* card = v.object<StrategyData>();
    if (!card) return;
    Row::setData(v);
    txt_name->setText(card->name);
    txt_des->setText(card->des);
    auto advice = adviceOf(*card);
    emblem->setTexture(getTexture(advice ? advice->emblem : "ui_gonglue_tubiao"));
    btn_go->visible = advice.has_value();
    txt_hint->visible = !advice;
    for (size_t i = 0; i < stars.size(); ++i)
        stars[i]->visible = int(i) < card->starNum;
}
void StrategyRender::setSelected(bool v) {
    auto advice = v ? adviceOf(*data().object<StrategyData>()) : std::nullopt;
    if (!advice) return;
    if (!advice->gate || disparkControl().isOpenHandler(*advice->gate)) dialogs().open(advice->dialog, advice->parameter);
}

void StrategyDlg::init() {
    clickBackroundClose();
    list_btn->setRows<StrategyRender>({.order = Tiles::columns, .w = 223, .h = 292, .gapX = 7});
}
void StrategyDlg::addListenerHandler() {
    StrategyDlgBase::addListenerHandler();
    addViewListener(tabMenu_zhil, Event::change, &StrategyDlg::onTabMenuClick);
}
void StrategyDlg::onTabMenuClick() {
    auto cards = StrategyData::list(tabMenu_zhil->selectedIndex() + 1);
    if (!cards.empty()) list_btn->setData(Value::List(cards.begin(), cards.end()));
}
