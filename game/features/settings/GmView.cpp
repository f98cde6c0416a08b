#include "game/features/settings/GmView.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Message.h"
#include "game/tables/Goods.h"
#include "game/tables/HeroData.h"

CLASS(GmView)

namespace {

enum Needs { nothing, aNumber, goodsAndNumber, heroAndQuality };
// clang-format off
constexpr struct { const char *tab, *caption, *word; Needs needs; } commands[] = {
    {"tab_exp", "经验", "#exp", aNumber},         {"tab_tired", "疲劳", "#power", aNumber},       {"tab_mail", "邮件", "", nothing},
    {"tab_goods", "物品", "#item", goodsAndNumber}, {"tab_guan", "关卡", "#tollgate", aNumber},    {"tab_diamond", "钻石", "#diamond", aNumber},
    {"tab_money", "金币", "#gold", aNumber},      {"tab_hero", "英雄", "#hero", heroAndQuality}, {"tab_vip", "vip", "#vip", aNumber}};
// clang-format on

// Columns of a font whose letters differ in width: four blanks are about as wide as a character.
std::string filled(const std::string& text, int width, int blanks) {
    return text + std::string(size_t(std::max(0, width - textLength(text)) * blanks), ' ');
}

}  // namespace

void GmView::init() {
    clickBackroundClose();
    auto off = getTexture("ui_button_tiebaomutouanjian"), on = getTexture("ui_button_tiebaomutouanjian_liang");
    for (auto& command : commands) {
        auto tab = button("ui_button_tiebaomutouanjian", command.caption)
                       .at(24 + (&command - commands) * 98, 24)
                       .size(94, 52)
                       .font(22, 0xFFE7D0)
                       .it;
        control(command.tab, tab);
        tabMenu_hero->addTab(tab, off, on);
    }
    for (auto& field : {view_type, view_num}) {
        field->txt_input->restrict = "0-9";
        field->txt_input->maxChars = 9;
    }
    view_quality->txt_input->restrict = "1-7";
    view_quality->txt_input->maxChars = 1;
}
void GmView::addListenerHandler() {
    GmViewBase::addListenerHandler();
    addViewListener(tabMenu_hero, Event::change, &GmView::chooseTab);
    addViewListener(btn_ok, Event::triggered, &GmView::send);
    addViewListener(btn_arena, Event::triggered, &GmView::openArena);
    for (auto& button : {btn_lookgoods, btn_lookHero, btn_lookstrengthen, btn_lookGem, btn_lookjingjie, btn_lookEquip})
        addViewListener(button, Event::triggered, [this, button = button.get()] { list(button); });
    addViewListener(txt_filter, Event::change, [this] {
        if (lastList) list(lastList);
    });
    for (auto& field : {view_type, view_num, view_quality}) {
        addViewListener(field->txt_input, "focusIn", [input = field->txt_input.get()] { input->setText(""); });
        addViewListener(field->txt_input, "enter", &GmView::send);
    }
}

void GmView::chooseTab() {
    auto needs = commands[tabMenu_hero->selectedIndex()].needs;
    view_type->visible = needs == goodsAndNumber || needs == heroAndQuality;
    view_num->visible = needs == aNumber || needs == goodsAndNumber;
    view_quality->visible = needs == heroAndQuality;
    if (needs == nothing) return;
    view_num->setX(needs == aNumber ? view_type->x() : view_quality->x());
    view_num->txt_input->setText("");
    view_quality->txt_input->setText("1");
    (needs == aNumber ? view_num : view_type)->txt_input->setText("");
    (needs == aNumber ? view_num : view_type)->txt_input->setFocus(true);
    btn_ok->visible = true;
}
void GmView::send() {
    auto& command = commands[tabMenu_hero->selectedIndex()];
    int id = toWhole(view_type->txt_input->text()), number = toWhole(view_num->txt_input->text()),
        quality = toWhole(view_quality->txt_input->text());
    if (command.needs == nothing) return;
    if (view_quality->visible && quality == 0) return addTips("请输入品质!");
    if (view_num->visible && number == 0) return addTips("请输入数量!");
    if (command.needs == goodsAndNumber && !Goods::goods().containsKey(id)) return addTips("没有此物品");
    if (command.needs == heroAndQuality && !HeroData::hero().containsKey(id)) return addTips("没有此英雄");

    auto request = create<CChatSend>();
    request->type = 1;
    request->content = command.word;
    if (view_type->visible) request->content += fmt::format(" {}", id);
    request->content += fmt::format(" {}", view_quality->visible ? quality : number);
    if (Message::sendMessage(request, false)) info->setText(request->content + "发送成功\n" + info->text());
}

void GmView::openArena() {
    if (!scenes().isScene(Screen::city)) return addTips("请先回到主城");
    dialogs().closeAllDialog();
    dialogs().open(Screen::arena);
}

void GmView::list(Ref<Button> asked) {
    lastList = asked;
    std::string text;
    int rows = 0;
    auto add = [&](const std::string& name, const std::string& row) {
        if (name.find(txt_filter->text()) == name.npos) return;
        text += row;
        if (++rows % 3 == 0) text += '\n';
    };
    if (asked == btn_lookHero) {
        for (auto& hero : HeroData::hero().values())
            add(hero->name, filled(hero->name, 8, 4) + std::to_string(hero->type) + " ");
        return info->setText(text);
    }
    const struct {
        Ref<Button> button;
        int tab, sort, nameWidth, idWidth;
    } lists[] = {{btn_lookgoods, 1, 0, 8, 0},
                 {btn_lookstrengthen, 2, 1, 8, 0},
                 {btn_lookGem, 2, 4, 8, 0},
                 {btn_lookjingjie, 2, 6, 8, 0},
                 {btn_lookEquip, 5, 0, 6, 8}};
    for (auto& one : lists) {
        if (one.button != asked) continue;
        for (auto& goods : Goods::goods().values())
            if (goods->tab == one.tab && (!one.sort || goods->sort == one.sort))
                add(goods->name,
                    filled(goods->name, one.nameWidth, 4) + "  " + filled(std::to_string(goods->type), one.idWidth, 1) + "     ");
    }
    info->setText(text);
}
