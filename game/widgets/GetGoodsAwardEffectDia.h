#pragma once
#include <span>
#include "game/framework/Dialog.h"
#include "game/framework/SpriterClip.h"
#include "game/widgets/BaseIcon.h"

// What is celebrated, and how.
class AwardEffect : public Object {
public:
    std::vector<Ref<IconData>> vector;
    std::optional<Point> effectPoint;  // in the design space; none: the middle
    std::string effectName = "effect_036", effectSound = "xingyunxin";
    double veil = 0;        // how much the screen below darkens beyond the usual mask
    Ref<HeroData> recruit;  // steps out of the effect together with the icons
    int effectFrame = 299;  // milliseconds into the effect when the icons come out
};

// Celebrates a gain: an effect with its sound, and out of it fly the icons of what was won. Ends with the effect, or at a tap.
class GetGoodsAwardEffectDia : public Dialog {
public:
    using Icons = std::vector<Ref<IconData>>;
    static void showAward(Icons icons, double al = 1);
    static void showHero(Icons icons, double rise = 0);  // the effect of heroes that come and go, so much above the middle
    static void showRecruit(const Ref<HeroData>& hero);  // the same effect, and he stands in its light

    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;
    void close() override;
    void renew() override {}

protected:
    void init() override;

private:
    static constexpr double iconStep = 100;  // from one icon to the next
    void play();
    void showIcons();  // in as many rows as the screen needs
    void showRow(std::span<const Ref<IconData>> rewards, double y);
    void showRecruitsFigure();
    void tapped();
    Point screen() const;  // its size in the dialog's units
    Ref<Quad> quad;
    Ref<SpriterClip> clip;
    Ref<AwardEffect> effect;
    bool iconsShown = false;
};
