#pragma once
#include "engine/controls/DragDrop.h"
#include "game/features/battle/Hero.h"
#include "game/features/formation/Formation.h"
#include "game/framework/View.h"

// The controls of a cell of the formation.
class EmbattleGridBase : public View {
public:
    CONTROL(empty_ico, quad(120, 90).alpha(0));
    CONTROL(img_chosen, image("ui_formation_chosen").untouchable().hidden());
    CONTROL(btn_add, button("ui_wenzi_tianjiayingxiong").at(21, 30));
    CONTROL(img_add, image("ui_gongyong_lvjiahao").untouchable());
    CONTROL(body, quad(64, 85).alpha(0));   // a player takes hold of the figure, not of the ground under it
    CONTROL(stand, group().untouchable());  // carries the figure, also while a finger drags it
};

// One of the player's nine places on the field. It shows who stands there, and lets him be dragged away or replaced.
// It tells of a tap with UPDATE_HERO_LIST_STATUS and of changed seats with UPDATE_HERO_LIST.
class EmbattleGrid : public EmbattleGridBase {
public:
    static constexpr const char* dragFormat = "hero_change";
    explicit EmbattleGrid(int index) : index(index) {}

    Weak<Formation> formation;
    Ref<HeroData> data() const { return _curr_hero; }
    void updateView(Ref<HeroData> unit);  // his figure comes with `createAvatarHandler`
    bool lacksArt() const;                // the figure waits for files that are not loaded
    void createAvatarHandler();
    void setChosen(bool v) { img_chosen->visible = v; }
    bool take(HeroData& hero);  // false, and a tip says so, when the formation is full

    DisplayObject* hit(Point p) override;
    void dispose() override;

protected:
    void addListenerHandler() override;
    void init() override;
    void show() override;

private:
    void tapped();
    void grabbed(Ref<Touch> touch);
    void dragEntered(Ref<Drag> drag);
    void dragLeft() { setChosen(false); }
    void dropped(Ref<Drag> drag);
    void dragEnded(Ref<Drag> drag);
    void putStandHome();
    Point feet() const;

    const int index;
    Ref<HeroData> _curr_hero;
    Ref<Hero> heroAnimation;
    Ref<HeroData> dragged;  // by a drag that began here
};
