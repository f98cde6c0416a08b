#pragma once
#include <array>
#include "game/widgets/FramedDialog.h"

// A card of advice with its rating. It keeps no selection: every tap on it leads to where the advice is followed.
class StrategyRender : public Row {
public:
    CONTROL(ground, nineSlice("ui_gongyong_xianrenzhilu_di_9gongge", {49, 48, 40, 40}).size(223, 292));
    CONTROL(txt_name, label(24, 0xF8DEBD).at(5, 7).size(213, 36).bold().fit());
    CONTROL(emblem, image("ui_gonglue_tubiao").at(52, 48).untouchable());
    CONTROL(txt_des, label(17, 0xF8DEBD).at(18, 124).size(188, 66).fit());
    CONTROL(btn_go, button("ui_wenzi_lijiqianwang").at(36, 222));
    CONTROL(txt_hint, label(20, Ink::label).at(36, 232).size(150, 36).bold().text(Langue::getLangue("Strategy_hint")));
    void setData(const Value& v) override;
    void setSelected(bool v) override;
    std::array<Ref<Image>, 5> stars;

protected:
    void construct() override;
};

class StrategyDlgBase : public WindowDialog {
public:
    StrategyDlgBase() : WindowDialog(784, 456, getLangue("Strategy_title")) {}
    CONTROL(tabMenu_zhil, Kit::tabs({getLangue("Rich_Raiders"), getLangue("Strongman_Guide")}).at(240, 48));
    CONTROL(inner, Kit::well(736, 316).at(24, 116));
    CONTROL(list_btn, list(720, 300).at(32, 128));
};

// The board of advice: how to get rich, and how to get strong. Its parameter may be the tab to open on.
class StrategyDlg : public StrategyDlgBase {
public:
    Value backParam() const override { return tabMenu_zhil->selectedIndex(); }

protected:
    void init() override;
    void addListenerHandler() override;
    void openTweenComplete() override { tabMenu_zhil->setSelectedIndex(_parameter.whole(0)); }

private:
    void onTabMenuClick();
};
