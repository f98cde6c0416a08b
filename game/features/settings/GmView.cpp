/*
 * Turns a tab and a few typed figures into a chat command for the server, and lists goods and
 * heroes with their ids. The table of commands drives the first part: init() makes a tab from each
 * row in order, chooseTab() shows the fields that row needs, and send() composes the text from the
 * fields that are visible. For the second part, a query button has its entries gathered by
 * heroEntries() or goodsEntries() and kept in lastList, from which showList() writes those that
 * pass the filter. Both parts write to the same info text.
 */
#include "game/features/settings/GmView.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/player/Message.h"
#include "game/player/QorMessageInfoManager.h"
#include "game/protocol/Chat.h"
#include "game/tables/Forging.h"
#include "game/tables/HeroData.h"

CLASS(GmView)

namespace {

enum Needs { nothing, aNumber, goodsAndNumber, heroAndQuality };
struct GmCommand {
    const char *tab, *caption, *word;
    Needs needs;
};
// clang-format off
constexpr GmCommand commands[] = {
    {"tab_exp",     "经验", "#exp",      aNumber},
    {"tab_tired",   "疲劳", "#power",    aNumber},
    {"tab_mail",    "邮件", "",          nothing},
    {"tab_goods",   "物品", "#item",     goodsAndNumber},
    {"tab_guan",    "关卡", "#tollgate", aNumber},
    {"tab_diamond", "钻石", "#diamond",  aNumber},
    {"tab_money",   "金币", "#gold",     aNumber},
    {"tab_hero",    "英雄", "#hero",     heroAndQuality},
    {"tab_vip",     "vip",  "#vip",      aNumber},
};
// clang-format on

// Columns in a font whose letters differ in width: four blanks are about as wide as a character, and one as a digit.
std::string filled(const std::string& text, int width, int blanks) {
    // Text longer than the column is neither cut nor padded. A name of 3 characters in a column of
    // 8 gets 5 * 4 = 20 blanks, an id of 5 digits in the same width 3.
    return text + std::string(size_t(std::max(0, width - textLength(text)) * blanks), ' ');
}
std::string nameColumn(const std::string& name, int width) { return filled(name, width, 4); }
std::string idColumn(int id, int width) { return filled(std::to_string(id), width, 1); }

bool isMaterial(const Goods& goods) { return goods.tab == BagTab::materials; }
bool isEquipment(const Goods& goods) { return goods.tab == BagTab::equipment; }
bool isOrb(const Goods& goods) { return goods.isOrb(); }
bool isStrengtheningStone(const Goods& goods) {
    return std::ranges::count(StrenthenRateData::stoneList(), goods.type, [](auto& rate) { return rate->stone; }) > 0;
}
bool raisesQuality(const Goods& goods) {
    // One step of the purge table that asks for this kind of goods among its materials is enough;
    // the amount in the pair plays no part.
    auto takes = [&](auto& advance) { return std::ranges::count(advance.materials, goods.type, &Pair::first) > 0; };
    return !PurgeData::hash().where(takes).empty();
}

// What a button lists of the goods.
struct GoodsList {
    std::string_view button;
    bool (*holds)(const Goods&);
    // With an id width of 0 the id gets no padding. The row for equipment sets both widths itself.
    int nameWidth = 8, idWidth = 0;
};
constexpr GoodsList goodsLists[] = {
    {"btn_lookgoods", isMaterial},
    {"btn_lookstrengthen", isStrengtheningStone},
    {"btn_lookGem", isOrb},
    {"btn_lookjingjie", raisesQuality},
    {.button = "btn_lookEquip", .holds = isEquipment, .nameWidth = 6, .idWidth = 8},
};

std::vector<GmView::Entry> heroEntries() {
    constexpr int nameWidth = 8;
    std::vector<GmView::Entry> entries;
    for (auto& hero : HeroData::hero().values())
        entries.push_back({hero->name, fmt::format("{}{} ", nameColumn(hero->name, nameWidth), hero->type)});
    return entries;
}
std::vector<GmView::Entry> goodsEntries(const GoodsList& list) {
    std::vector<GmView::Entry> entries;
    for (auto& goods : Goods::goods().values()) {
        if (!list.holds(*goods)) continue;
        auto text = fmt::format("{}  {}     ", nameColumn(goods->name, list.nameWidth), idColumn(goods->type, list.idWidth));
        entries.push_back({goods->name, text});
    }
    return entries;
}

}  // namespace

void GmView::init() {
    clickBackroundClose();
    auto off = getTexture("ui_button_tiebaomutouanjian"), on = getTexture("ui_button_tiebaomutouanjian_liang");
    constexpr double tabStep = 98;
    double x = 24;
    // The order of the table is the order of the tabs, and selectedIndex() is used as an index
    // into it. So a tab added elsewhere would shift every command after it. The ninth begins at 24
    // + 8 * 98 = 808 and ends at 902, within the panel's 930.
    for (auto& command : commands) {
        auto tab = make<Button>(off, command.caption).at(x, 24).set(&Button::setSkinSize, 94, 52).font(22, Ink::tab).it;
        x += tabStep;
        control(command.tab, tab);
        tabMenu_hero->addTab(tab, off, on);
    }
    for (auto& field : {view_type, view_num}) {
        field->txt_input->restrict = "0-9";
        // Nine digits reach 999,999,999 at most, which still fits an int of 32 bits.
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
    addViewListener(btn_lookHero, Event::triggered, [this] { list(heroEntries()); });
    // The handler keeps a reference to the row, which is sound because the table lives as long as
    // the program.
    for (auto& goods : goodsLists)
        addViewListener(&control<Button>(goods.button), Event::triggered, [this, &goods] { list(goodsEntries(goods)); });
    addViewListener(txt_filter, Event::change, &GmView::showList);
    for (auto& field : {view_type, view_num, view_quality}) {
        // Entering a field empties it, so the preset quality of 1 is gone too once someone clicks
        // there.
        addViewListener(field->txt_input, "focusIn", [input = field->txt_input.get()] { input->setText(""); });
        addViewListener(field->txt_input, "enter", &GmView::send);
    }
}

void GmView::chooseTab() {
    auto needs = commands[tabMenu_hero->selectedIndex()].needs;
    view_type->visible = needs == goodsAndNumber || needs == heroAndQuality;
    view_num->visible = needs == aNumber || needs == goodsAndNumber;
    view_quality->visible = needs == heroAndQuality;
    // The send button, once shown by another tab, stays visible here; send() turns such a command
    // away itself.
    if (needs == nothing) return;
    // A lone number takes the first place, at 24. Beside an id it moves to 254, the place of the
    // quality, which is never shown together with it.
    view_num->setX(needs == aNumber ? view_type->x() : view_quality->x());
    view_num->txt_input->setText("");
    view_quality->txt_input->setText("1");
    auto& first = needs == aNumber ? view_num : view_type;
    first->txt_input->setText("");
    first->txt_input->setFocus(true);
    btn_ok->visible = true;
}
void GmView::send() {
    auto& command = commands[tabMenu_hero->selectedIndex()];
    int id = toWhole(view_type->txt_input->text());
    int number = toWhole(view_num->txt_input->text());
    int quality = toWhole(view_quality->txt_input->text());
    if (command.needs == nothing) return;
    // Zero counts as not filled in, so no command can set a value to 0.
    if (view_quality->visible && quality == 0) return addTips("请输入品质!");
    if (view_num->visible && number == 0) return addTips("请输入数量!");
    if (command.needs == goodsAndNumber && !Goods::goods().containsKey(id)) return addTips("没有此物品");
    if (command.needs == heroAndQuality && !HeroData::hero().containsKey(id)) return addTips("没有此英雄");

    auto request = create<CChatSend>();
    request->type = QorMessageInfoManager::MSG_WORLD;
    request->content = command.word;
    // What is visible decides the form: "#gold 500" for a number, "#item 1001 5" for goods and
    // "#hero 12 3" for a hero with his quality.
    if (view_type->visible) request->content += fmt::format(" {}", id);
    request->content += fmt::format(" {}", view_quality->visible ? quality : number);
    // The newest command goes on top of what was there. The line tells that the request went out,
    // not that the server carried it out.
    if (Message::sendMessage(request, false)) info->setText(request->content + "发送成功\n" + info->text());
}

void GmView::openArena() {
    if (!scenes().isScene(Screen::city)) return addTips("请先回到主城");
    // Must come before open(), or the arena would be closed along with the rest.
    dialogs().closeAllDialog();
    dialogs().open(Screen::arena);
}

void GmView::list(std::vector<Entry> entries) {
    lastList = std::move(entries);
    showList();
}
void GmView::showList() {
    constexpr int entriesALine = 3;
    // Until a first query there is nothing to filter, and typing in the filter leaves the info
    // text alone.
    if (!lastList) return;
    std::string text;
    int listed = 0;
    for (auto& entry : *lastList) {
        // Looks at the name alone, not at the id, and minds upper and lower case. An empty filter
        // lets every entry through.
        if (entry.name.find(txt_filter->text()) == std::string::npos) continue;
        text += entry.text;
        // Counts listed entries only, so lines stay full under a filter: 7 hits make lines of 3, 3
        // and 1.
        if (++listed % entriesALine == 0) text += '\n';
    }
    info->setText(text);
}
