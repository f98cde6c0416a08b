#pragma once
#include "game/framework/View.h"
#include "game/player/HeroIconRender.h"

// The player's heroes as a row of cards, strongest first, then his free slots and the offer of one more. It fills itself
// when it enters the stage, and tells of a chosen hero with UPDATE_HERO_SELECTED. Screens use one of the two kinds below.
class HeroStrip : public View {
public:
    static constexpr double glowRoom = 6;  // the list begins so far before the cards, or it would cut off their glow
    CONTROL(list_hero, list(850, 110).at(-glowRoom, -glowRoom));

    void setWidth(double v) override { list_hero->setWidth(v); }
    void setHeight(double v) override { list_hero->setHeight(v + glowRoom); }

    // Fills the strip anew where it is scrolled to. The glow stays with its hero, and nothing is raised.
    void updateHeroList();
    void updateHeroList(const std::vector<Ref<HeroData>>& heroes);
    void updateItem(const Ref<HeroData>& hero) { list_hero->refresh(hero); }
    void removeItem(const Ref<HeroData>& hero) { list_hero->removeAt(indexOf(hero)); }

    int selectedIndex() const { return _selectedIndex; }  // of the hero chosen last
    void setSelectedIndex(int v);                         // tells of him also when he was chosen already; −1: nobody
    int indexOf(const Ref<HeroData>& hero) const;         // −1 when he has no card

    HeroIconRender* getChildItem(int index);  // null when there is none
    void validate() { list_hero->validate(); }
    void rewind();  // to the first card, also for the next strip of this kind
    static void stopAllSound();
    static void buyHeroGrid();
    void dispose() override;

protected:
    HeroStrip(bool isDragEnable, double cardHeight);
    virtual double& POSTION() = 0;  // how far the last strip of this kind was scrolled
    void addListenerHandler() override;
    void show() override;

private:
    void selectionChanged();
    void scrolled() { POSTION() = list_hero->horizontalPosition(); }
    void slotBought() { updateHeroList(); }

    int _selectedIndex = 0;
    Ref<SpriterClip> selectedAnimation;
};

// The strip of the hero hall.
class HeroListRender : public HeroStrip {
public:
    explicit HeroListRender(bool isDragEnable = false) : HeroStrip(isDragEnable, 101) {}

protected:
    double& POSTION() override;
};

// The strip of the blacksmith and of the formation.
class NewHeroList : public HeroStrip {
public:
    explicit NewHeroList(bool isDragEnable = false) : HeroStrip(isDragEnable, 100) {}

protected:
    double& POSTION() override;
};
