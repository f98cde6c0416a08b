#pragma once
#include "engine/controls/Layout.h"

// A tab reacts at the press, not at the release, and raises "triggered". It accepts children above its own.
class TabButton : public Sprite {
public:
    TabButton(Ref<Texture> upState, Ref<Texture> downState, std::string text = "");
    const std::string& text() const;
    void setText(std::string_view v);
    const TextFormat& format() const;
    void setFormat(const TextFormat& v);
    Box textBounds() const { return bounds_; }
    void setTextBounds(Box v);
    bool selected() const { return selected_; }
    void setSelected(bool v);     // the look alone
    bool selected_click = false;  // reacts also while it is selected

private:
    void touched(Event& event);
    TextField& field();  // made when something about the label is first written
    Ref<Texture> up, down;
    Ref<Image> background;
    Ref<TextField> caption;
    Box bounds_;
    bool selected_ = false;
};

// A strip of tabs, of which one is on. Raises a bubbling "change" for every new selection; a screen that refuses a tab
// writes the index before it back inside that event.
class TabMenu : public Sprite {
public:
    explicit TabMenu(std::vector<Ref<TabButton>> buttons = {});
    const std::vector<Ref<TabButton>>& tabBtns() const { return tabs; }
    void setTabBtns(std::vector<Ref<TabButton>> v);  // the menu moves to the first; they keep their places on the screen
    int selectedIndex() const { return index; }      // 0 also before anything is selected
    void setSelectedIndex(int v);
    Ref<TabButton> selectedButton() const { return selected; }
    void setSelectedButton(Ref<TabButton> v);
    void registerAutoClick() { autoClick = true; }  // selecting the selected tab counts too

protected:
    DisplayObject* part(std::string_view name) override;  // "tab_1": the first tab

private:
    void triggered(Event& event);
    std::vector<Ref<TabButton>> tabs;
    Ref<TabButton> selected;
    int index = 0;
    bool autoClick = false;
};

inline Made<TabButton> tab(std::string_view up, std::string_view down, std::string text = "") {
    return make<TabButton>(getTexture(up), getTexture(down), std::move(text));
}
inline Made<TabMenu> tabMenu(std::vector<Ref<TabButton>> tabs) { return make<TabMenu>(std::move(tabs)); }
