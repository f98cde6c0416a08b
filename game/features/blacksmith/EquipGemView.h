#pragma once
#include "game/features/blacksmith/EquipViewBase.h"
#include "game/features/blacksmith/SocketFrame.h"
#include "game/widgets/NewEquipRender.h"

// A socket as a row: its frame, and what its orb adds. A tap raises "triggered".
class NewEquipGemRender : public Row {
public:
    CONTROL(ground, Kit::row(262, 64));
    CONTROL(frame, make<SocketFrame>().at(8, 2));
    CONTROL(txt_name, label(22, Ink::value).at(80, 14).size(70, 36).bold().left());
    CONTROL(txt_value, label(22, Ink::highlight).at(150, 14).size(96, 36).bold().right().fit());
    CONTROL(txt_tips, label(20, Ink::label).at(80, 14).size(166, 36).left());
    CONTROL(lockedShade, Kit::well(262, 64));

    const EquipSocket& socket() const { return shown; }
    void showSocket(const EquipSocket& socket);

private:
    EquipSocket shown;
};

// The controls of the gem tab. It has no action row, and takes that room too.
class NewEquipGemViewBase : public EquipViewBase {
public:
    CONTROL(ground, image("ui_blacksmith_bench").untouchable());
    CONTROL(light, image("ui_blacksmith_light").at(2, 59).size(164, 164).untouchable());
    CONTROL(ico_weapon, make<NewEquipRender>().at(39, 98).untouchable());
    CONTROL(txt_hint, label(17, Ink::label).at(12, 312).size(144, 60).text(getLangue("blacksmithGemHint")));
    CONTROL(gem0, make<NewEquipGemRender>().at(168, 14));
    CONTROL(gem1, make<NewEquipGemRender>().at(168, 88));
    CONTROL(gem2, make<NewEquipGemRender>().at(168, 162));
    CONTROL(gem3, make<NewEquipGemRender>().at(168, 236));
    CONTROL(gem4, make<NewEquipGemRender>().at(168, 310));
};

// The gem tab: sets a tapped orb into the worn item, and takes a tapped one out again. Both ask first, with their price.
class EquipGemView : public NewEquipGemViewBase {
public:
    Value::List getEquipList(const WidgetData&) override;  // the player's orbs, the best first
    void setCurrWidget(const Ref<WidgetData>& item) override;
    void setData(const Ref<Goods>& orb) override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    std::string getTipMsg(const Goods& orb) const;  // the id of what keeps this orb out, or nothing
    void socketTapped(const EquipSocket& socket);
    void ask(std::string_view questionId, const std::string& price, std::function<void()> request);
    void confirmed() { asked(); }
    void gemsChanged();

    Ref<WidgetData> curr_equip;
    std::function<void()> asked;  // sends what the latest question was about
};
