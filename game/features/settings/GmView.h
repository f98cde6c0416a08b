#pragma once
#include "engine/controls/TabBar.h"
#include "game/framework/Dialog.h"
#include "game/widgets/Kit.h"

// What a command is told: a caption and a field.
class GmField : public Sprite {
public:
    explicit GmField(std::string_view caption) { txt_caption->setText(caption); }
    CONTROL(txt_caption, label(20, Ink::label).size(60, 40));
    CONTROL(frame, nineSlice("ui_yonghuzhuce_wenbentiao", {24, 20, 263, 15}).at(60, 0).size(150, 44).untouchable());
    CONTROL(txt_input, input(130, 40, {.size = 22, .colour = Ink::paperTitle}).at(70, 2));
};

class GmViewBase : public Dialog {
public:
    static Made<Button> query(const char* name, int place) {
        return button("ui_button_tiebaomutouanjian_chang", name)
            .at(24 + place * 147, 152)
            .set(&Button::setSkinSize, 141, 48)
            .font(20, Ink::button);
    }
    static Made<GmField> field(const char* name, double x) { return make<GmField>(name).at(x, 90).hidden(); }

    Box content() const override { return {0, 0, 930, 560}; }  // without the shadow
    CONTROL(ground, Kit::panel(930, 560).untouchable());
    CONTROL(plate, nineSlice("ui_gongyong_di_9gongge", {20, 20, 45, 43}).at(24, 264).size(882, 272).untouchable());
    CONTROL(info, make<ScrollText>(850, 252, TextFormat{.size = 20, .colour = Ink::value}).at(40, 274));
    CONTROL(tabMenu_hero, make<TabBar>());
    CONTROL(view_type, field("类型", 24));
    CONTROL(view_num, field("数量", 254));
    CONTROL(view_quality, field("品质", 254));
    CONTROL(btn_ok, button("ui_button_tiebaomutouanjian", "发送")
                        .at(756, 86)
                        .set(&Button::setSkinSize, 150, 52)
                        .font(24, Ink::button)
                        .hidden());
    CONTROL(btn_lookgoods, query("查询材料", 0));
    CONTROL(btn_lookHero, query("查询英雄", 1));
    CONTROL(btn_lookstrengthen, query("查询强化石", 2));
    CONTROL(btn_lookGem, query("查询宝珠", 3));
    CONTROL(btn_lookjingjie, query("查询净化", 4));
    CONTROL(btn_lookEquip, query("查询装备", 5));
    CONTROL(txt_des13, label(20, Ink::label).at(24, 212).size(60, 40).text("过滤"));
    CONTROL(filterFrame, nineSlice("ui_yonghuzhuce_wenbentiao", {24, 20, 263, 15}).at(84, 210).size(300, 44).untouchable());
    CONTROL(txt_filter, input(280, 40, {.size = 22, .colour = Ink::paperTitle}).at(94, 212));
    CONTROL(btn_arena, query("挑战竞技场", 5).at(759, 208));
};

// The developer's console, on desktops only: has the server give money, goods, heroes and progress, and finds their ids.
// It is also the only door to the challenge arena.
class GmView : public GmViewBase {
public:
    void renew() override {}  // keeps what was typed
    struct Entry {            // of a list: what the filter looks at, and what is shown
        std::string name, text;
    };

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override { setToCenter(); }

private:
    void chooseTab();
    void send();
    void openArena();
    void list(std::vector<Entry> entries);
    void showList();
    std::optional<std::vector<Entry>> lastList;
};
