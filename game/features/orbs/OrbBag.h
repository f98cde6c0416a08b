#pragma once
#include "game/features/orbs/MagicRender.h"
#include "game/player/Bags.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/PageList.h"

// The player's orbs, best first, on five pages of 24 cells. One orb has the focus; while the bag is marking, taps tick
// orbs instead of moving it. A tap on a lock offers the next row of cells.
class OrbBag : public View {
public:
    static constexpr int perRow = Bags::cellsARow, perPage = Bags::cellsAPage, pages = Bags::mostPages;

    CONTROL(ground, Kit::well(878, 340));
    CONTROL(list_bag, list(870, 320).at(4, 0));
    CONTROL(dots, make<PageView>(pages, 8).at(373, 316).untouchable());
    CONTROL(emptyGround, Kit::plate(300, 44).at(289, 140).hidden());
    CONTROL(txt_empty, Kit::emptyNote(getLangue("orbBagEmpty"), 300, 44).at(289, 140));

    Signal<> onFocus;                    // the focus has moved, or the cells were made anew
    Signal<const GetMagicOrbs&> onTick;  // a tap has ticked this cell, or taken its tick away

    void rebuild();                        // from what the player owns now, on the page of the focus
    void welcome(int orbId);               // the same, but on the page of a new orb, which flashes
    void focusOn(int orbId);               // and rebuilds; the first orb stands in for one that cannot have the focus
    int focusId() const { return focus; }  // 0: none
    bool isEmpty() const { return cells.empty() || !cells.front()->hasOrb(); }

    enum Marking { off, forSale, asFood };  // the orb with the focus cannot be food
    Marking marking() const { return mode; }
    void setMarking(Marking marking);  // takes all ticks away
    std::vector<Ref<GetMagicOrbs>> ticked() const;
    std::vector<int> tickedIds() const;

    // A loose picture of an orb, at the place that its cell has on its page; none for an orb that the cells do not know.
    Ref<ViewWidget> pictureOf(int orbId) const;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void makeCells();
    int indexOf(int orbId) const;  // -1: none
    void showStates();
    void showPage();
    void cellTapped(Ref<GetMagicOrbs> cell);
    void toggle(const Ref<GetMagicOrbs>& cell);
    void moveFocus(int orbId);
    void rowBought();

    std::vector<Ref<GetMagicOrbs>> cells;
    int focus = 0;
    Marking mode = off;
};
