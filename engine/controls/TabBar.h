#pragma once
#include "engine/display/Button.h"

// Ready-made buttons of which one is on. Raises "change".
class TabBar : public Sprite {
public:
    void addTab(Ref<Button> button, Ref<Texture> off, Ref<Texture> on);
    int selectedIndex() const { return index; }  // −1: none, as at first
    void setSelectedIndex(int v);

private:
    struct Tab {
        Ref<Button> button;
        Ref<Texture> off, on;
    };
    void tapped(Event& event);
    std::vector<Tab> tabs;
    int index = -1;
};
