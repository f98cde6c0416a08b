#pragma once
#include "engine/controls/Layout.h"

class MenuFactory;

// One button of a radio menu. Selected it shows its select skin; without one it hides its own skin and label, and what the
// screen has drawn beneath shows through.
class MenuButton : public Button {
public:
    explicit MenuButton(Ref<Texture> upState, std::string text = "", Ref<Texture> downState = nullptr)
        : Button(upState, std::move(text), downState), normalSkin(upState), selectSkin(downState) {}
    Callback<MenuButton&> onTouchClick;  // a tap on a button that is not selected yet
    void select();                       // the others return to normal, and no click function runs
    void down();                         // the look alone
    bool isSelected() const { return selectSkin && upState() == selectSkin; }  // never without a select skin

protected:
    void construct() override;

private:
    friend class MenuFactory;
    void onClick();
    void focusOut();
    Weak<MenuFactory> group;
    Ref<Texture> normalSkin, selectSkin;
};

// Describes one button of a menu. A size or scale of 0 keeps that of its skin.
struct MenuEntry {
    Ref<Texture> defaultSkin, downSkin;
    double x = 0, y = 0, width = 0, height = 0;
    std::string text;
    double size = 24;  // of the text
    unsigned color = 0xFFFFFF;
    Callback<MenuButton&> onClick;
    std::string name;
    bool isSelect = false;
    double scale = 0;
};

// A radio menu, built in code.
class MenuFactory : public Sprite {
public:
    void factory(const std::vector<MenuEntry>& entries);  // takes the place of the buttons before
    // Buttons that differ in their texts, one after another; the first is selected. They are named "0", "1", … after the common
    // name.
    void factory(const std::vector<std::string>& texts, MenuEntry like, double stepX, double stepY = 0);
    const std::vector<Ref<MenuButton>>& tableButtons() const { return buttons; }
    void setSelectedIndex(int v);  // the same as a tap on it
    void dispose() override;

protected:
    DisplayObject* part(std::string_view name) override;  // a button by the name of its entry

private:
    friend class MenuButton;
    void focus(MenuButton& button, bool tapped);
    std::vector<Ref<MenuButton>> buttons;
};
