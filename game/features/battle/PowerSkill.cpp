/*
 * Lifts the figures above a dark cover and gives them back when the word's animation ends.
 * construct() fills the layers and hooks ended() to the word; ended() goes through putBack(),
 * which returns the figures and disposes everything, and then raises onComplete. A caller that
 * uses putBack() directly gets the same cleanup without the signal.
 */
#include "game/features/battle/PowerSkill.h"
#include "game/features/battle/BattleClips.h"
#include "game/features/battle/BattleScene.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/widgets/ScreenEffects.h"

namespace {

constexpr const char* commonWord = "word_50004";
constexpr double wordAboveMiddle = 150;
constexpr Box nameInWord{-170, -150, 340, 102};

Ref<SpriterClip> sharedClip(std::string_view name) {
    auto clip = animations().create(name, assetMgr());
    clip->play(name);
    return clip;
}

}  // namespace

PowerSkill::PowerSkill(Ref<Hero> sponsor, const std::vector<int>& targetSeats) {
    for (int seat : targetSeats)
        lifted.push_back(battleFigures().at(seat));
    // construct() takes the word from lifted.back(), so nothing may be added after the sponsor.
    lifted.push_back(sponsor);
}

void PowerSkill::construct() {
    auto& scene = BattleScene::current();
    auto& ownWord = lifted.back()->data->skillword;
    auto cover = loopingEffect("effect_040");
    auto rays = sharedClip("effect_041");
    auto word = ownWord.empty() ? sharedClip(commonWord) : BattleClips::once(ownWord);
    clips = {cover, rays, word};

    // The cover goes in before the figures, so that it lies behind them.
    scene.addToPowerSkillLayer(cover);
    for (auto& figure : lifted)
        scene.addToPowerSkillLayer(figure);
    const Point middle{constants().virtualWidth / 2.0, constants().virtualHeight / 2.0 - wordAboveMiddle};
    for (auto& clip : {rays, word})
        scene.addEffect(clip, middle.x, middle.y);
    // The box is relative to the word's point: it reaches 170 to either side, and from 150 to 48
    // above it.
    scene.clearOfMarks({middle.x + nameInWord.x, middle.y + nameInWord.y, nameInWord.w, nameInWord.h});
    word->animationComplete.add({this, &PowerSkill::ended}, true);
    BattleClips::playSoundOf(word->name);
}

void PowerSkill::ended() {
    // The figures are back on the field before listeners hear of the end and start what follows.
    putBack();
    onComplete.raise();
}
void PowerSkill::putBack() {
    for (auto& figure : lifted)
        BattleScene::current().addToRoleLayer(figure);
    dispose();
}
void PowerSkill::dispose() {
    lifted.clear();
    // The list is emptied before its clips are disposed, so a second dispose() finds none.
    for (auto& clip : std::exchange(clips, {}))
        clip->dispose();
    Object::dispose();
}
