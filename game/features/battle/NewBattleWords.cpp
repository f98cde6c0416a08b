/*
 * Plays a story as a loop of lines. nextLine() sets up the bar, the speaker and an empty caption,
 * then a delayed call puts this object into the juggler, whose advanceTime() reveals the text.
 * endTyping() closes that phase, whether the text ran out or a tap cut it short, and sets isEnd,
 * by which tapped() chooses between completing the line and calling nextLine().
 */
#include "game/features/battle/NewBattleWords.h"
#include "engine/core/Text.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/battle/BattleAssets.h"
#include "game/tables/HeroData.h"

namespace {

constexpr int nobodySpeaks = -1, speaksOnTheRight = 2;
constexpr double slideSeconds = 0.5, pauseBeforeNewSpeaker = 0.6;

}  // namespace

void NewBattleWords::init() {
    auto& screen = constants();
    add(quad(screen.virtualWidth, screen.virtualHeight).alpha(0));
    standOnBottomEdge();
    addClickFun(this, &NewBattleWords::tapped);
}

void NewBattleWords::nextLine() {
    if (next == lines.size()) {
        dispose();
        doubleTaps().screenChanged();
        return onComplement();
    }
    auto& line = *lines[next++];
    bool right = line.pos == speaksOnTheRight;
    // lastPos starts at -1, so the opening line counts as a change of side unless its own pos is
    // -1.
    bool changesSide = std::exchange(lastPos, line.pos) != line.pos;
    placeBar(right);
    showSpeaker(line, right, changesSide);

    isEnd = false;
    goOn->visible = false;
    typed = 0;
    captionTxt->setText(line.caption);
    captionTxt->showFirst(0);
    typingStart = delayCall([this] { juggler().add(this); }, changesSide ? pauseBeforeNewSpeaker : 0);
}
void NewBattleWords::showSpeaker(const StoryData& line, bool right, bool slides) {
    // A slide from the line before may still be running and would go on moving the portrait after
    // it has been placed anew.
    juggler().removeTweens(portrait.get());
    setVisible({portrait, namePlate}, false);
    nameTxt->setText("");
    if (line.target == nobodySpeaks) return;

    Ref<HeroData> speaker = HeroData::hero().getValue(line.target_photo);
    // A positive target replaces the hero with a monster; 0 keeps the hero found through
    // target_photo.
    if (line.target > 0) speaker = MonsterData::monster().getValue(line.target);
    auto look = speaker ? RoleShow::hash().getValue(speaker->show) : nullptr;
    auto picture = look ? battleAssets().getTexture(look->half_photo) : nullptr;
    if (!picture) return logWarning("The speaker {} of story {} has no portrait.", line.target, line.index);

    nameTxt->setText(speaker->name);
    namePlate->visible = true;
    placePortrait(picture, right);
    if (!slides) return;
    // placePortrait() has set the final x, which must be read before the portrait is moved out of
    // sight.
    double place = portrait->x();
    portrait->setX(right ? usableWidth : -portrait->width());
    juggler().tween(portrait.get(), slideSeconds).to(property::x, place).ease(ease::outBack);
}

void NewBattleWords::advanceTime(double) {
    // One character per call, whatever time has passed. An empty caption ends at the first call,
    // as 1 >= 0.
    captionTxt->showFirst(++typed);
    if (typed >= int(characters(captionTxt->text()).size())) endTyping();
}
void NewBattleWords::endTyping() {
    // A tap can come during the pause, before typing has begun. Without the cancel, the delayed
    // call would start typing a line that is already complete.
    juggler().cancel(typingStart);
    juggler().remove(this);
    captionTxt->showFirst(-1);
    isEnd = true;
    goOn->visible = true;
}
void NewBattleWords::tapped() {
    if (isEnd) return nextLine();
    endTyping();
}
