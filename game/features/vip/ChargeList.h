#pragma once
#include "game/tables/Vip.h"
#include "game/widgets/Kit.h"
#include "game/widgets/TapGuard.h"

// One offer of a charge list, 162 by 240.
class PackBox : public Button {
public:
    explicit PackBox(std::string_view picture);

    CONTROL(glow, image("ui_recharge_glow").at(8, 40).untouchable());
    CONTROL(goods, make<Image>().at(16, 48).untouchable());
    CONTROL(itemNum, ::label(22, Ink::value).at(10, 14).size(142, 34).bold().outline(Ink::outline).fit());
    CONTROL(txt_reward, ::label(16, Ink::highlight).at(10, 146).size(142, 28).bold().outline(Ink::outline, 3).fit());
    CONTROL(priceTag, image("ui_recharge_price").at(15, 175).untouchable());
    CONTROL(itemPrice, ::label(23, Ink::button).at(27, 179).size(108, 36).bold().fit());
};

// The diamonds on sale, in a row that scrolls sideways: the month card first, then the packs.
class ChargeList : public Scroller {
public:
    static Ref<ChargeList> ofEdition();
    ChargeList() : Scroller(760, 270) {}

protected:
    void construct() override;
    virtual void describe(PackBox& box, const DiamondShopData& pack) = 0;
    virtual void buy(Ref<DiamondShopData> pack) = 0;
    Ref<PackBox> addBox(std::string name, std::string_view picture);                         // at the end of the row
    DisplayObject* part(std::string_view name) override { return viewPort()->child(name); }  // "box0" is the table's first pack

private:
    void addPack(size_t index, std::string_view picture);
    MoneyGuard guard;
};

// The list of the editions whose store takes the money: a tap hands the pack to it.
class VipChargeTessunRender : public ChargeList {
protected:
    void describe(PackBox& box, const DiamondShopData& pack) override;
    void buy(Ref<DiamondShopData> pack) override;
};

// The list of the publisher's edition: a tap asks how the pack is to be paid. Prepaid cards have a box in front.
class VipChargeView_Kelv_FT : public ChargeList {
protected:
    void construct() override;
    void describe(PackBox& box, const DiamondShopData& pack) override;
    void buy(Ref<DiamondShopData> pack) override;
};
