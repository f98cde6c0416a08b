#pragma once
#include "game/widgets/HeroLook.h"
#include "game/widgets/HeroShow.h"
#include "game/widgets/Kit.h"
#include "game/widgets/StarBarRender.h"

// A hero's figure in a framed scene, lit by his quality, with his name on a ribbon, his stars and his job.
class HeroStage : public Sprite {
public:
    // The scene's textures are its name with "_back" and "_front"; the light shines between them.
    struct Scene {
        std::string name;
        double w, h;
        double feet, figureScale;
    };
    explicit HeroStage(Scene scene) : scene(std::move(scene)) {}

    void updata(const Ref<HeroData>& hero, bool opensHisCard = false);  // by a tap on the figure
    void setEmpty();                                                    // only his light stays

private:
    Scene scene;

public:
    CONTROL(kuang, image(scene.name + "_back"));
    CONTROL(effectbg, make<Image>().at(5, 5).size(scene.w - 10, scene.h - 10).untouchable());
    CONTROL(scenery, image(scene.name + "_front").at(-8, -8).untouchable());
    CONTROL(_heroAvatar, make<HeroShow>().at(scene.w / 2 + 4, scene.feet));
    CONTROL(ribbon, image("ui_hero_stage_ribbon").at(scene.w / 2 - 125, -13).untouchable());
    CONTROL(txt_heroName, label(24).at(scene.w / 2 - 90, -9).size(180, 36).bold().fit().outline(Ink::outline, 2.5));
    CONTROL(missingStars, make<StarBarRender>().at(scene.w / 2 - 60, 34));
    CONTROL(stars, make<StarBarRender>().at(scene.w / 2 - 60, 34));
    CONTROL(badge, make<HeroBadge>().at(8, 44));

protected:
    void construct() override;

private:
    void setOccupied(bool occupied);
    Ref<HeroData> shown;
};
