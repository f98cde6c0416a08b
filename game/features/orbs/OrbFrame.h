#pragma once
#include "game/framework/SpriterClip.h"
#include "game/widgets/Kit.h"

// An orb in the frame of its quality with a short note at its foot, or the empty frame.
class OrbFrame : public Sprite {
public:
    static constexpr double side = 90;

    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    CONTROL(picture, make<Image>().at(5, 5).size(80, 80).untouchable().hidden());
    CONTROL(rim, image("ui_gongyong_90wupingkuang0").untouchable().hidden());
    CONTROL(txt_note, label(19).at(10, 57).size(72, 28).bold().left().fit().outline(Ink::outline));

    void showOrb(int type, std::string_view note = "");  // a type that is no goods empties it
    void setGlowing(bool glowing);

private:
    Ref<SpriterClip> glow;
};
