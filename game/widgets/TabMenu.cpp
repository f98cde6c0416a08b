/*
 * Tabs that react to a press, and a strip that keeps one of them selected. A pressed tab marks
 * itself and raises an event that bubbles up to the strip, which clears the tab before it,
 * remembers the new one and raises a change. Selecting from code joins that path at
 * setSelectedButton(), so it raises the change as well.
 */
#include "game/widgets/TabMenu.h"
#include "game/framework/View.h"

TabButton::TabButton(Ref<Texture> upState, Ref<Texture> downState, std::string text)
    : up(upState), down(downState), background(create<Image>(upState)) {
    pressable = true;
    add(background);
    bounds_ = background->content();
    if (!text.empty()) setText(text);
    listen(Event::touch, {this, &TabButton::touched});
}
TextField& TabButton::field() {
    if (!caption) {
        caption = create<TextField>(bounds_.w, bounds_.h, "", TextFormat{.size = 12, .colour = 0});
        caption->setPlace(bounds_.x, bounds_.y);
        caption->setAutoScale(true);
        caption->touchable = false;
        // Index 1 lies just above the background, which was added first.
        add(caption, 1);  // beneath the marks that others put on the tab
    }
    return *caption;
}
// Reading does not create the label. The static empty string gives the returned reference
// something lasting to point to.
const std::string& TabButton::text() const {
    static const std::string none;
    return caption ? caption->text() : none;
}
const TextFormat& TabButton::format() const {
    static const TextFormat none{.size = 12, .colour = 0};
    return caption ? caption->format() : none;
}
void TabButton::setText(std::string_view v) { field().setText(v); }
void TabButton::setFormat(const TextFormat& v) { field().setFormat(v); }
void TabButton::setTextBounds(Box v) {
    bounds_ = v;
    field().setPlace(v.x, v.y);
    field().setSize(v.w, v.h);
}
void TabButton::setSelected(bool v) {
    selected_ = v;
    background->setTexture(v ? down : up);
}
void TabButton::touched(Event& event) {
    // Leaves before the event is stopped, so a touch on the selected tab still reaches whoever
    // listens further up.
    if (selected_ && !selected_click) return;
    event.stopped = true;
    if (!event.data.object<Touch>()->isPress()) return;
    setSelected(true);
    Clickable::playSound("UI_click");
    raise(Event::triggered, {}, true);
}

TabMenu::TabMenu(std::vector<Ref<TabButton>> buttons) {
    setTabBtns(std::move(buttons));
    listen(Event::triggered, {this, &TabMenu::triggered});
}
void TabMenu::setTabBtns(std::vector<Ref<TabButton>> v) {
    tabs = std::move(v);
    for (auto& tab : tabs) {
        // A tab that is already in the strip has coordinates relative to it, and subtracting the
        // place again would move it.
        if (tab->parent() == this) continue;
        if (tab == tabs.front()) setPlace(tab->x(), tab->y());
        // With new tabs at 100 and 180, the strip moves to 100 and the tabs get 0 and 80, so they
        // look unmoved.
        tab->setPlace(tab->x() - x(), tab->y() - y());
        add(tab);
    }
}
void TabMenu::setSelectedIndex(int v) {
    if (v >= 0 && v < int(tabs.size())) setSelectedButton(tabs[size_t(v)]);
}
void TabMenu::setSelectedButton(Ref<TabButton> tab) {
    auto at = std::find(tabs.begin(), tabs.end(), tab);
    // A tab that is not in the strip is ignored, and so is the selected one unless autoClick is
    // set.
    if (at == tabs.end() || (tab == selected && !autoClick)) return;
    if (selected) selected->setSelected(false);
    selected = tab;
    index = int(at - tabs.begin());
    tab->setSelected(true);
    // Raised last, when the selection and the index are already new. A listener can read them, or
    // select another tab from inside the event, which raises a change of its own.
    raise(Event::change, {}, true);
}
void TabMenu::triggered(Event& event) {
    // Other children may raise the same event, so the cast lets only tabs through.
    if (auto* tab = dynamic_cast<TabButton*>(event.target.get()); tab && touchable) setSelectedButton(tab);
}

DisplayObject* TabMenu::part(std::string_view name) {
    for (size_t i = 0; i < tabs.size(); ++i) {
        if (name == "tab_" + std::to_string(i + 1)) return tabs[i].get();
    }
    return Sprite::part(name);
}
