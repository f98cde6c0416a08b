#pragma once
#include "game/framework/SpriterClip.h"
#include "game/framework/View.h"
#include "game/protocol/Heroes.h"
#include "game/widgets/RockTween.h"

// A place for a soul, 90 by 90 round its origin, about which it rocks.
class SoulCell : public Sprite {
public:
    CONTROL(selectMc, image("ui_gongyong_xingyunchoujiangkuang_xuanzhong").at(-62, -62).hidden());
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(-45, -45));
    CONTROL(img, make<Image>().at(-40, -40).size(80, 80).hidden());
    CONTROL(frame, image("ui_gongyong_90wupingkuang0").at(-45, -45));
};

// The wheel of souls and its shows: eight cells clockwise from the top left, and the ninth in the middle.
class SoulWheel : public Clickable {
public:
    static constexpr int cellCount = 9;
    using Souls = std::vector<Ref<heroSoulList>>;

    void setSouls(const Souls& souls);  // and puts all lights out
    void spin(Callback<> then);
    void runLightTo(int cell, Callback<> then);  // three times round, then that cell rocks
    void rockAll(Callback<> then);
    void flyAway(const Souls& won);  // to the corner of the screen

protected:
    void init() override;
    DisplayObject* part(std::string_view name) override { return child(name); }

private:
    void lightCell();
    void stepLight();
    void rock(const std::vector<Ref<SoulCell>>& which, double seconds, Callback<> then);

    Ref<SpriterClip> clip;
    std::vector<Ref<SoulCell>> cells;

    struct RunningLight {
        int cell = 0, goal = 0;
        int lapsLeft = 0;
        double pause = 0;  // seconds on this cell
        Callback<> then;
    } light;
};
