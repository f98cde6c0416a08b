/*
 * Runs a radio menu. A tap goes from the button to `MenuFactory::focus`, which returns the others
 * to normal and runs the click function, and then the button takes on its selected look. `select`
 * sets the look first and runs no click function.
 */
#include "game/widgets/MenuFactory.h"

void MenuButton::construct() {
    Button::construct();
    listen(Event::triggered, {this, &MenuButton::onClick});
}
void MenuButton::down() {
    if (selectSkin)
        setUpState(selectSkin);
    else
        at(0).visible = false;
}
void MenuButton::select() {
    down();
    if (group) group->focus(*this, false);
}
void MenuButton::focusOut() {
    if (!selectSkin)
        at(0).visible = true;
    else if (isSelected())
        setUpState(normalSkin);
}
void MenuButton::onClick() {
    // This must come before `down`: `focus` asks whether the button was selected already, and
    // after `down` one with a select skin would say yes and never run its click function. One
    // without such a skin runs it at each tap.
    if (group) group->focus(*this, true);
    down();
}

// The buttons hear of it in their order. The list is copied, since a click function may build the menu anew.
void MenuFactory::focus(MenuButton& button, bool tapped) {
    for (auto& b : std::vector(buttons)) {
        if (b != &button) {
            // A click function may have taken buttons of the copied list off the display; those
            // are passed over.
            if (b->parent()) b->focusOut();
        } else if (tapped && !b->isSelected())
            b->onTouchClick(button);
    }
}
void MenuFactory::factory(const std::vector<MenuEntry>& entries) {
    for (auto& b : std::exchange(buttons, {}))
        b->dispose();
    for (auto& entry : entries) {
        auto button = create<MenuButton>(entry.defaultSkin, "", entry.downSkin);
        button->group = this;
        buttons.push_back(button);
        button->setPlace(entry.x, entry.y);
        if (entry.width) button->setWidth(entry.width);
        if (entry.height) button->setHeight(entry.height);
        if (!entry.text.empty()) {
            button->setText(entry.text);
            button->setFormat({.size = entry.size, .colour = entry.color});
        }
        button->onTouchClick = entry.onClick;
        button->name = entry.name;
        add(button);
        // The button must be in the list and have its group by now. If several entries are marked,
        // the last one stays selected.
        if (entry.isSelect) button->select();
        if (entry.scale) button->setScale(entry.scale);
    }
}
void MenuFactory::factory(const std::vector<std::string>& texts, MenuEntry like, double stepX, double stepY) {
    std::vector<MenuEntry> entries;
    for (auto& text : texts) {
        auto& entry = entries.emplace_back(like);
        entry.text = text;
        // The entry is in the list already, hence the 1 less: the name "tab" gives "tab0", then
        // "tab1".
        entry.name += std::to_string(entries.size() - 1);
        entry.isSelect = entries.size() == 1;
        like.x += stepX;
        like.y += stepY;
    }
    factory(entries);
}
DisplayObject* MenuFactory::part(std::string_view name) {
    for (auto& button : buttons)
        if (button->name == name) return button.get();
    return Sprite::part(name);
}
void MenuFactory::setSelectedIndex(int v) {
    // The `Ref` keeps the button alive if its click function builds the menu anew. An index out of
    // range does nothing.
    if (v >= 0 && v < int(buttons.size())) Ref<MenuButton>(buttons[size_t(v)])->trigger();
}
void MenuFactory::dispose() {
    Sprite::dispose();
    buttons.clear();
}
