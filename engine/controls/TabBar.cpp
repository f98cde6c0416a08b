/*
 * Keeps an index into a list of buttons; a tap and a write by code both end in setSelectedIndex(),
 * which swaps the textures and raises "change" if the index differs.
 */
#include "engine/controls/TabBar.h"

void TabBar::addTab(Ref<Button> button, Ref<Texture> off, Ref<Texture> on) {
    if (!button->parent()) add(button);
    button->setUpState(off);
    tabs.push_back({button, off, on});
    button->listen(Event::triggered, {this, &TabBar::tapped});
}
void TabBar::setSelectedIndex(int v) {
    // With three tabs, 3 or −5 becomes −1.
    v = v >= 0 && v < int(tabs.size()) ? v : -1;
    if (v == index) return;
    index = v;
    for (int i = 0; i < int(tabs.size()); ++i)
        tabs[size_t(i)].button->setUpState(i == index ? tabs[size_t(i)].on : tabs[size_t(i)].off);
    raise(Event::change);
}
void TabBar::tapped(Event& event) {
    for (int i = 0; i < int(tabs.size()); ++i)
        if (event.current == tabs[size_t(i)].button.get()) return setSelectedIndex(i);
}
