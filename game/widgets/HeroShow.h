#pragma once
#include "game/framework/AssetMgr.h"
#include "game/framework/SpriterClip.h"
#include "game/framework/View.h"
#include "game/tables/HeroData.h"

// A hero's whole figure with his weapon in his hand, feet on the origin. Each tap makes him do the next of four actions.
// The art that it loads is its own and goes with it.
class HeroShow : public View {
public:
    static constexpr const char* animationList[] = {"idle", "attack", "move", "win", "underattack"};

    // Empty while the art loads, and for no hero. With `isTouchable` a tap also opens the hero's card.
    void updateHero(Ref<HeroData> hero, bool isTouchable = false);
    void updataWeapon();
    bool isForeign = false;      // another player's hero, who names his weapon by its kind
    Signal<HeroShow&> complate;  // the figure stands, or there is none to show
    SpriterClip* clip() const { return _viewHero.get(); }

    void stop();
    void play();
    void disposeCurrent();
    void dispose() override;

private:
    std::string avatar() const;
    void load();
    void loading(double progress);
    void createAvatarHandler();
    void loop(const char* animation);
    void figureTouched(Ref<Touch> touch);
    void actionEnded();

    Ref<SpriterClip> _viewHero;
    Ref<HeroData> _heroData;
    bool _isTouchable = false;
    Ref<AssetMgr> _assets = create<AssetMgr>();
    int changeIndex = 0;   // in `animationList`, of the action done last
    bool isChage = false;  // an action plays
};
