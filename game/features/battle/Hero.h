#pragma once
#include <map>
#include "game/features/battle/Command.h"
#include "game/features/battle/HitOverlays.h"
#include "game/features/battle/MoveableEntity.h"
#include "game/framework/SpriterClip.h"
#include "game/tables/HeroData.h"
#include "game/tables/SkillData.h"
#include "game/tables/Story.h"

// A fighter's figure with its shadow, life bar, rings and buffs. It starts idle on the point of its record's seat, and its
// art must be in the battle's assets by then.
class Hero : public MoveableEntity {
public:
    explicit Hero(Ref<HeroData> data);

    const Ref<HeroData> data;
    const Ref<RoleShow> look;  // an empty one when the tables lack it
    Ref<CommandMgr> command;   // what he has still to do
    Signal<> onNextOne;        // his action has shown its outcome: the replay may go on
    Signal<Hero&> onHPChange;

    bool isOwn() const { return data->team == Team::own; }
    int forwards() const { return isOwn() ? 1 : -1; }  // the sign of the way to his enemies
    bool isDown() const { return data->currenthp <= 0; }
    void setHp(int hp);     // with life he is seen again; without, he stays until he has fallen
    void jumpToHp(int hp);  // without life he is gone at once
    void reastPos();        // onto his seat
    bool isOnSeat() const;
    int getDis(const Hero& target) const;  // how far beside a target he stops to strike

    void playIdleAnimation();
    void playMoveAnimation();
    void playAttackAnimation();  // with its sound at the moment of the blow
    void playSkillAnimation();   // the same, silently
    void playUnderAttackAnimation();
    void playWinAnimation();
    void playAttackSound();
    void addFrameCallback(Callback<> blow);      // at the moment of the blow, in the animation that was just begun
    void onAnimationComplete(Callback<> ended);  // once, in place of whoever waited before
    void startAnimation();
    void stopAnimation();

    void updateBuff(const std::vector<int>& buffs);
    void addEffect(const SkillData& skill, Callback<> landed);
    void addHitEffect(std::string_view effect, double y, bool mirrored);

    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    void construct() override;

private:
    void play(std::string_view animation, bool looping);
    void face(int direction);
    void addHpBar();
    void addRings();
    void takeWeapon();
    void addBuff(int id);
    void place(Ref<SpriterClip> effect, int position, Sprite& overBody);

    Ref<Sprite> ringLayer = create<Sprite>(), buffLayer = create<Sprite>(), effectLayer = create<Sprite>();
    Ref<SpriterClip> _spriterClip;
    Ref<HPBar> _hpBar;
    std::map<int, Ref<SpriterClip>> _buff;
};

// A missile on its way from a fighter to his target. It is gone when it arrives.
class MageBall : public MoveableEntity {
public:
    MageBall(Ref<Hero> shooter, Ref<Hero> target) : shooter(shooter), target(target) {}

protected:
    void construct() override;

private:
    Weak<Hero> shooter, target;
};

// The figures of the running battle by their seats.
class BattleHeroMgr : public Object {
public:
    std::map<int, Ref<Hero>> hash;
    Ref<Hero> createHero(Ref<HeroData> data);  // in place of whoever has that seat
    Ref<Hero> at(int seat) const;              // none on an empty seat
    void clear();                              // disposes them all
};
inline BattleHeroMgr& battleFigures() { return instance<BattleHeroMgr>(); }
