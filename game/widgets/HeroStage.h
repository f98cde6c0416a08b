#pragma once
#include "game/widgets/HeroLook.h"
#include "game/widgets/HeroShow.h"
#include "game/widgets/Kit.h"
#include "game/widgets/StarBarRender.h"

// A hero's figure in a framed scene, lit by his quality, with his name on a ribbon, his stars and his job.
class HeroStage : public Sprite {
public:
    // The scene's textures are its name with "_back" and "_front"; the large glow shines between them.
    struct Scene {
        std::string name;
        double w, h;
        double feet, figureScale;
    };
    explicit HeroStage(Scene scene) : scene(std::move(scene)) {}

    void updata(const Ref<HeroData>& hero, bool opensHisCard = false);  // by a tap on the figure
    void setEmpty();                                                    // only his light stays

private:
    static constexpr double rim = 4;  // the golden frame, inside which the glow lies
    static Made<Image> glowStrip(const Scene& scene);
    Scene scene;

public:
    CONTROL(kuang, image(scene.name + "_back"));
    CONTROL(effectbg_2, make<Image>().at(rim, rim).size(scene.w - 2 * rim, scene.h - 2 * rim).untouchable());
    CONTROL(scenery, image(scene.name + "_front").at(-8, -8).untouchable());
    CONTROL(effectbg_1, glowStrip(scene).at(rim, rim));
    CONTROL(effectbg_3, glowStrip(scene).at(rim, scene.h - rim).flipped());
    CONTROL(footShadow, image("ui_hero_shadow").at(scene.w / 2 - 65, scene.feet - 16).untouchable());
    CONTROL(_heroAvatar, make<HeroShow>().at(scene.w / 2 + 4, scene.feet));
    CONTROL(ribbon, image("ui_hero_stage_ribbon").at(scene.w / 2 - 125, -13).untouchable());
    CONTROL(txt_heroName, Kit::title(24).at(scene.w / 2 - 90, -9).size(180, 36).outline(Ink::outline, 2.5));
    CONTROL(stars, make<StarBarRender>().at(scene.w / 2 - 60, 34));
    CONTROL(badge, make<HeroBadge>().at(8, 44));

protected:
    void construct() override;

private:
    void showGlow(int quality);
    void setOccupied(bool occupied);
    Ref<HeroData> shown;
};
