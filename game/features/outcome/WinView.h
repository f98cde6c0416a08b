#pragma once
#include "game/features/outcome/OutcomeView.h"
#include "game/widgets/Kit.h"

// The honor that a fight against another player has brought, on a plate like that of the gold.
class HonorPrize : public Sprite {
public:
    CONTROL(plate, Kit::plate(220, 40));
    CONTROL(mark, image("ui_pvp_rongyuzhibiaozhi").at(-6, -5).size(52, 52));
    CONTROL(amount, label(30, Ink::highlight).at(40, -4).size(164, 48).bold().fit());
};

// The controls of the win screen. They stand round x 286, where the stars have their middle.
class NewWinViewBase : public OutcomeView {
public:
    CONTROL(ground, Kit::panel(660, 494).at(-44, 56));
    CONTROL(emblem, image("ui_outcome_emblem").at(221, 90));  // in place of the stars, where there are none to win
    CONTROL(goldPlate, Kit::plate(220, 40).at(176, 222));
    CONTROL(ico_gold, image("ui_gongyong_jinbi1").at(172, 220));
    CONTROL(txt_gold, label(30, Ink::highlight).at(216, 218).size(164, 48).bold().fit());
    CONTROL(honor, make<HonorPrize>().at(298, 222).hidden());
    CONTROL(heroPlaces, group().at(1, 272));
    CONTROL(list_hero, list(600, 170).at(1, 272));
    CONTROL(rule, image("ui_jiesuan_hengtiao").at(-14, 421).size(600, 14));
    CONTROL(goodsPlaces, group().at(3, 436));
    CONTROL(list_goods, list(600, 90).at(3, 436));
    CONTROL(btn_replay, button("ui_button_chongfu_iocn").at(163, 554).hidden());
    CONTROL(btn_return, button("ui_button_fanhui_iocn").at(323, 554).hidden());
};

// Closes a won battle: the stars one by one, then the heroes' experience, the goods, and at last the ways on.
class WinView : public NewWinViewBase {
public:
    DisplayObject* getGuideDisplay(std::string_view) override { return btn_return.get(); }
    void executeGuideFun(std::string_view name) override;
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    struct Star {
        Point at;
        const char* sound;
    };
    void grantExperience();
    void showPrize();
    void leaveOutGoods();
    void prepareStars();
    void showNextStar();
    void showHeroes();
    void showGoods();
    void showButtons();
    bool offersReplay() const;
    void showHeldMessage();
    void replay();
    void leave();

    std::vector<Star> starsToCome;
    Value::List gains;
};
