#pragma once
#include "game/framework/View.h"
#include "game/widgets/BagWidget.h"
#include "game/widgets/Kit.h"
#include "game/widgets/MenuFactory.h"

// An `ExchangeEntry` on the arena's exchange page.
class ConvertItemRender : public Row {
public:
    static constexpr double cellWidth = 125, cellHeight = 169;

    CONTROL(plate, Kit::row(cellWidth, cellHeight));
    CONTROL(nameTxt, label(20, Ink::value).at(8, 5).size(109, 30).bold().fit());
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(17, 37));
    CONTROL(goodsIcon, make<BagWidget>().at(22, 42));
    CONTROL(pricePlate, Kit::plate(105, 34).at(10, 129));
    CONTROL(honorMark, image("ui_pvp_rongyuzhibiaozhi").at(10, 128).size(36, 36));
    CONTROL(priceTxt, label(18, Ink::highlight).at(42, 129).size(64, 34).bold().fit());

    void setData(const Value& v) override;
};

// All that honor buys, whatever the player's tier, in five categories. Each has a list of its own, which stays where it was
// scrolled to.
class ConvertFace : public Clickable {
public:
    CONTROL(well, Kit::well(780, 388));
    CONTROL(txt_empty, Kit::emptyNote(getLangue("arena_no_goods"), 780, 388));
    CONTROL(menu, make<MenuFactory>().at(790, 0));

protected:
    void init() override;
    DisplayObject* part(std::string_view name) override;  // "list" is the one that is shown

private:
    void showCategory(int category);
    Ref<List> createList(int category);
    void goodsChosen();

    std::map<int, Ref<List>> lists;
    Ref<List> shown;
};
