#pragma once
#include "game/features/goods/GoodsGuideGrid.h"
#include "game/features/goods/GoodsPanel.h"
#include "game/protocol/Items.h"
#include "game/tables/Forging.h"

// What forging costs.
class RecipePrice : public Sprite {
public:
    CONTROL(txt_cost, label(20, Ink::label).at(56, 322).size(70, 34).right().text(Langue::getLangue("goods_Forge_price")));
    CONTROL(plate, Kit::plate(150, 34).at(130, 322));
    CONTROL(ico_money, image("ui_gongyong_money").at(131, 322).size(34, 34));
    CONTROL(txt_price, label(20, Ink::value).at(166, 322).size(102, 34).bold().fit());
};

// The same of an orb, whose composing can fail: it is told here as in the orb tower.
class OrbRecipePrice : public Sprite {
public:
    CONTROL(rateCaption, label(18, Ink::label).at(30, 314).size(76, 28).left().text(Langue::getLangue("blacksmithRate") + "："));
    CONTROL(txt_SuccessRate, label(20, Ink::highlight).at(106, 314).size(64, 28).bold().left());
    CONTROL(txt_cost, label(18, Ink::label).at(186, 314).size(60, 28).right().text(Langue::getLangue("goods_Forge_price")));
    CONTROL(ico_money, image("ui_gongyong_money").at(248, 314).size(28, 28));
    CONTROL(txt_price, label(20, Ink::value).at(280, 314).size(50, 28).bold().left().fit());
    CONTROL(txt_Prompt, label(17, Ink::value).at(20, 341).size(310, 24).fit().text(Langue::getLangue("magicPrompt")));
};

// What only the recipe shows: the product, the way from the materials to it, and the price.
class GoodsRecipeArea : public Sprite {
public:
    CONTROL(well, Kit::well(310, 262).at(20, 50));
    CONTROL(halo, image("ui_goods_halo").at(95, 27).untouchable());
    CONTROL(grid, make<GoodsGuideGrid>().at(120, 62).untouchable());
    CONTROL(arrow, image("ui_goods_forge_arrow").at(45, 184).untouchable());
    CONTROL(price, make<RecipePrice>());
    CONTROL(orbPrice, make<OrbRecipePrice>());
};

// The places of one material, under a pointer to its cell.
class GoodsDropArea : public Sprite {
public:
    CONTROL(tag, image("ui_gongyong_hero_pub_9gongge_article1").at(0, 2).untouchable());
    CONTROL(well, Kit::well(310, 268).at(0, 20));
    CONTROL(list_drop, list(310, 264).at(0, 22));
    CONTROL(txt_empty, Kit::emptyNote(Langue::getLangue("goods_NoSource"), 310, 268).at(0, 20));
};

// The controls of the forge view.
class GoodsGuideForgeViewBase : public GoodsPanel {
public:
    CONTROL(txt_title, label(22, Ink::title).at(45, 15).size(260, 32).bold().fit());
    CONTROL(view_recipe, make<GoodsRecipeArea>());
    CONTROL(btn_ok, Kit::mainButton(getLangue("magicReform"), Kit::widest).at(25, 366));
    CONTROL(list_equip, list(310, 92).at(20, 0));
    CONTROL(dropWindow, group().at(20, 138).set(&Sprite::setClipRect, Box{-2, 0, 314, 292}));
    CONTROL(view_drop, make<GoodsDropArea>());
};

// How an item is forged, with the button that does it. A tap on a material shows where it drops instead, until the view is
// given an item again.
class GoodsGuideForgeView : public GoodsGuideForgeViewBase {
public:
    void setData(const Ref<Goods>& product);
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void showProduct(const Ref<Goods>& product);
    void showPrice();
    void forge();
    void forged(Ref<SForge> reply);
    void materialTapped(Event& event);
    void slideToDropMode();
    Ref<ForgeData> curr_forgeData;
};
