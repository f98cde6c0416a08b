/*
 * Shows nine cells on an animated wheel and plays the scenes of a draw: the spin, a light that
 * runs to one cell, the rocking of all cells and the souls flying off. All but the last take a
 * callback and call it at their end, so that a caller can chain them. runLightTo, lightCell and
 * stepLight form a timed loop whose whole state is `light`, so one run must end before the next
 * begins.
 */
#include "game/features/tavern/SoulWheel.h"
#include "engine/core/Clock.h"
#include "game/features/tavern/TavernData.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/QorSession.h"
#include "game/widgets/Res.h"

namespace {

constexpr const char* wheelEffect = "effect_mingyunzhilun";
constexpr Point wheelMiddle{271, 279};
constexpr Point soulCorners[SoulWheel::cellCount] = {{94, 108},  {226, 108}, {358, 108}, {358, 232}, {358, 363},
                                                     {226, 363}, {94, 363},  {94, 232},  {226, 232}};
constexpr double slowestStep = 0.3, stepQuickening = 0.01;

}  // namespace

void SoulWheel::init() {
    constexpr double halfCell = 45;
    touchable = false;
    clip = animations().create(wheelEffect, assetMgr());
    clip->setPlace(wheelMiddle.x, wheelMiddle.y);
    clip->playLooping("round1");
    add(clip);
    for (auto [x, y] : soulCorners) {
        // The corners are top left ones, but a cell's origin is its middle: (94, 108) becomes
        // (139, 153). The names run from heroIcon_0 to heroIcon_8.
        cells.push_back(make<SoulCell>().at(x + halfCell, y + halfCell).named(fmt::format("heroIcon_{}", cells.size())));
        add(cells.back());
    }
}

void SoulWheel::setSouls(const Souls& souls) {
    for (auto& cell : cells)
        setVisible({cell->selectMc, cell->img}, false);
    for (auto& soul : souls) {
        // A soul's `pos` counts from 1 and the cells from 0; at() throws for a position outside 1
        // to 9.
        auto& picture = *cells.at(size_t(soul->pos - 1))->img;
        picture.setTexture(Res::getGoodIconTexture(soul->id));
        picture.visible = soul->type == TavernData::onWheel;
    }
}

void SoulWheel::spin(Callback<> then) {
    clip->playOnce("round2");
    auto turnOn = [this, then] {
        clip->playLooping("round1");
        then();
    };
    clip->animationComplete.add({this, turnOn}, true);

    auto sparks = animations().create(wheelEffect, assetMgr(), true);
    sparks->setPlace(wheelMiddle.x, wheelMiddle.y);
    sparks->playOnce("round3");
    add(sparks, 1);
}

void SoulWheel::runLightTo(int cell, Callback<> then) {
    constexpr int ringCells = cellCount - 1;
    // `cell` counts from 0 here, unlike a soul's `pos`. The start is picked from the outer ring,
    // leaving out the middle cell, the last in order.
    light = {.cell = int(randomReal() * ringCells), .goal = cell, .lapsLeft = 3, .pause = slowestStep, .then = then};
    lightCell();
}

void SoulWheel::lightCell() {
    constexpr double rockSeconds = 1.5;
    auto& cell = cells.at(size_t(light.cell));
    cell->selectMc->visible = true;
    // The goal counts only once no laps are left, so the light passes over it in the earlier
    // rounds.
    if (light.lapsLeft == 0 && light.cell == light.goal) return rock({cell}, rockSeconds, light.then);
    delayCall(&SoulWheel::stepLight, light.pause);
}

// The light gets faster and faster, and begins its last lap slowly again.
void SoulWheel::stepLight() {
    cells.at(size_t(light.cell))->selectMc->visible = false;
    // The pause has to stay above zero until its reset. From cell 0 the third wrap comes at step
    // 27, so the shortest pause is 0.3 - 26 * 0.01 = 0.04 seconds; a fourth quickening lap would
    // take it below zero.
    light.pause -= stepQuickening;
    // A lap ends after the middle cell. From cell 5 to goal 2 the light wraps after 4, 13 and 22
    // steps and stops 2 steps later.
    if (++light.cell == cellCount) {
        light.cell = 0;
        if (--light.lapsLeft == 0) light.pause = slowestStep;
    }
    lightCell();
}

void SoulWheel::rockAll(Callback<> then) {
    constexpr double rockSeconds = 2;
    rock(cells, rockSeconds, then);
}

void SoulWheel::rock(const std::vector<Ref<SoulCell>>& which, double seconds, Callback<> then) {
    std::vector<Ref<RockTween>> rocking;
    for (auto& cell : which) {
        cell->selectMc->visible = true;
        rocking.push_back(create<RockTween>(*cell));
    }
    auto end = [rocking, then] {
        for (auto& one : rocking)
            one->stop();
        then();
    };
    delayCall(end, seconds);
}

void SoulWheel::flyAway(const Souls& won) {
    constexpr Point corner{840, 10};
    constexpr double seconds = 0.5;
    for (auto& soul : won) {
        Box from = cells.at(size_t(soul->pos - 1))->img->bounds();
        // A separate picture on the global layer makes the flight, so the cell itself can change
        // meanwhile; it disposes of itself on arrival.
        auto flying = make<Image>(Res::getGoodIconTexture(soul->id)).at(from.x, from.y).size(from.w, from.h).untouchable().it;
        session().layerGlobal->add(flying);
        juggler()
            .tween(flying.get(), seconds)
            .to(property::x, corner.x * constants().scale)
            .to(property::y, corner.y * constants().scale)
            .then({flying.get(), &Image::dispose});
    }
}
