#include "game/features/battle/NewBattleWords.h"
#include <algorithm>
#include "game/features/battle/BattleAssets.h"
#include "game/tables/HeroData.h"

namespace {

constexpr int nobodySpeaks = -1, speaksOnTheRight = 2;
constexpr double portraitFoot = 515;
constexpr double slideSeconds = 0.5, pauseBeforeNewSpeaker = 0.6;

int charactersOf(std::string_view text) {
    return int(std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; }));
}

}  // namespace

void NewBattleWords::init() {
    auto& screen = constants();
    add(quad(screen.virtualWidth, screen.virtualHeight).alpha(0));
    for (auto& part : std::initializer_list<Ref<DisplayObject>>{portrait, bgButton, namePlate, nameTxt, captionTxt, goOn})
        container->add(part);
    container->touchable = false;
    add(container);

    // On a narrow screen all of it shrinks towards the bottom edge.
    double fit = std::min(1.0, screen.virtualWidth / double(Constants::standardWidth));
    container->setScale(fit);
    container->setY(screen.virtualHeight * (1 - fit));
    usableWidth = screen.virtualWidth / fit;
    addClickFun(this, &NewBattleWords::tapped);
}

void NewBattleWords::nextLine() {
    if (next == lines.size()) {
        dispose();
        return onComplement();
    }
    auto& line = *lines[next++];
    bool right = line.pos == speaksOnTheRight;
    bool changesSide = std::exchange(lastPos, line.pos) != line.pos;
    placeBar(right);
    showSpeaker(line, right, changesSide);

    isEnd = goOn->visible = false;
    typed = 0;
    captionTxt->setText(line.caption);
    captionTxt->showFirst(0);
    typingStart = delayCall([this] { juggler().add(this); }, changesSide ? pauseBeforeNewSpeaker : 0);
}
void NewBattleWords::placeBar(bool right) {
    double left = right ? usableWidth - bgButton->width() : 0;
    bgButton->setX(left);
    captionTxt->setX(left + (right ? 61 : 41));
    nameTxt->setX(left + (right ? 100 : 623));
    namePlate->setX(nameTxt->x() + (nameTxt->width() - namePlate->width()) / 2);
    goOn->setPlace(left + 906, 596);
}
void NewBattleWords::showSpeaker(const StoryData& line, bool right, bool slides) {
    juggler().removeTweens(portrait.get());
    portrait->visible = namePlate->visible = false;
    nameTxt->setText("");
    if (line.target == nobodySpeaks) return;

    Ref<HeroData> speaker = HeroData::hero().getValue(line.target_photo);
    if (line.target > 0) speaker = MonsterData::monster().getValue(line.target);
    auto look = speaker ? RoleShow::hash().getValue(speaker->show) : nullptr;
    auto picture = look ? battleAssets().getTexture(look->half_photo) : nullptr;
    if (!picture) return logWarning("The speaker {} of story {} has no portrait.", line.target, line.index);

    nameTxt->setText(speaker->name);
    portrait->visible = namePlate->visible = true;
    portrait->setTexture(picture);
    portrait->fitTexture();
    double width = portrait->width();
    double place = right ? usableWidth - width : width;
    portrait->setScaleX(right ? 1 : -1);
    portrait->setPlace(place, portraitFoot - portrait->height());
    if (!slides) return;
    portrait->setX(right ? usableWidth : -width);
    juggler().tween(portrait.get(), slideSeconds).to(property::x, place).ease(ease::outBack);
}

void NewBattleWords::advanceTime(double) {
    captionTxt->showFirst(++typed);
    if (typed >= charactersOf(captionTxt->text())) endTyping();
}
void NewBattleWords::endTyping() {
    juggler().cancel(typingStart);
    juggler().remove(this);
    captionTxt->showFirst(-1);
    isEnd = goOn->visible = true;
}
void NewBattleWords::tapped() {
    if (isEnd) return nextLine();
    endTyping();
}
