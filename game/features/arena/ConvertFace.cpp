/*
 * Offers the goods that honor buys, sorted into categories with a button for each. Choosing a
 * category hides the list on view and shows its own, which is built on first use and then kept. A
 * tapped cell passes its ExchangeEntry to the purchase dialog.
 */
#include "game/features/arena/ConvertFace.h"
#include "game/features/arena/ExchangeEntry.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/widgets/Res.h"

void ConvertItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto entry = v.as<Ref<ExchangeEntry>>();
    nameTxt->setText(entry->widget->name);
    ground->setTexture(Res::getQualityGroundTexture(entry->widget->quality));
    goodsIcon->setWidgetData(entry->widget);
    goodsIcon->showQuality();
    priceTxt->setText(amountText(entry->price));
}

void ConvertFace::init() {
    using enum ExchangeEntry::Category;
    constexpr double step = 78;
    std::vector<MenuEntry> buttons;
    for (int category = weapons; category <= supplies; ++category) {
        auto& entry = buttons.emplace_back();
        entry.name = std::to_string(category);
        entry.defaultSkin = getTexture("ui_arena_category" + entry.name);
        entry.downSkin = getTexture("ui_arena_category_lit" + entry.name);
        // Counts from the first category, so the buttons stand at 0, 78, 156 and so on.
        entry.y = (category - weapons) * step;
        entry.isSelect = category == weapons;
        entry.onClick = {this, [this, category] { showCategory(category); }};
    }
    menu->factory(buttons);
    showCategory(weapons);
}

DisplayObject* ConvertFace::part(std::string_view name) { return name == "list" ? shown.get() : Clickable::part(name); }

void ConvertFace::showCategory(int category) {
    // Hidden rather than removed, which is how a list keeps its scroll position.
    if (shown) shown->visible = false;
    if (!lists.contains(category)) lists[category] = createList(category);
    shown = lists[category];
    shown->visible = true;
    txt_empty->visible = shown->length() == 0;
}

Ref<List> ConvertFace::createList(int category) {
    auto entries = ExchangeEntry::all();
    std::erase_if(entries, [=](auto& entry) { return entry->category != category; });
    // Cheapest first; goods of equal price keep the order in which ExchangeEntry::all gave them.
    std::ranges::stable_sort(entries, {}, [](auto& entry) { return entry->price; });

    auto made = create<List>(780, 388);
    // Five cells of 125 with four gaps of 20 take 705, and from the left edge of 37 they end at
    // 742 of the 780. A wider cell or gap can cost a column.
    made->setRows<ConvertItemRender>({.w = ConvertItemRender::cellWidth,
                                      .h = ConvertItemRender::cellHeight,
                                      .gapX = 20,
                                      .gapY = 20,
                                      .left = 37,
                                      .top = 14,
                                      .bottom = 14});
    made->setPolicy(Scroller::off, Scroller::on);
    made->setData({entries.begin(), entries.end()});
    made->listen(Event::change, {this, &ConvertFace::goodsChosen});
    add(made);
    return made;
}

void ConvertFace::goodsChosen() {
    // The selection is taken out of the list, so the same goods can be tapped again later. An
    // empty one opens nothing.
    Value entry = shown->takeSelectedItem();
    if (entry.none()) return;
    dialogs().open(Screen::honorExchange, entry);
}
