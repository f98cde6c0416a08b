/*
 * Draws the controls over a replay and keeps them in step with the fight. The scene creates the
 * view once the figures stand, so `init` can bind the player's heroes to portraits and listen to
 * the figures. After that, a life change or a power skill is led to its portrait by way of
 * `slotOf`. The chosen speed lives in `constants().speed`, and the rage bars divide their
 * durations by it through `battleSeconds`.
 */
#include "game/features/battle/BattleUI.h"
#include "game/features/battle/BattleTime.h"
#include "game/features/battle/CommandSet.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Val.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

namespace {

constexpr double rageWidth = 95, rageHeight = 20;
constexpr double sideMargin = 15, footMargin = 10;
constexpr Point badgeFromCorner{70, 34};
constexpr double rageDrainSeconds = 2;

// The table of ranks gives speeds in tenths.
double speedOf(int tenths) { return tenths / 10.0; }

// The base row goes before the player's own, which serves when there is none.
const VipData& vipRow() {
    auto& own = *player().vipData;
    return own.baseVip ? *own.baseVip : own;
}

}  // namespace

void BattlePortrait::construct() {
    Sprite::construct();
    face->add(image("ui_gongyong_100yingxiongkuang_kong1").size(100, 100));
    angerBar->add(image("ui_zhandou_nuqitiao"));
    // The bar starts with no width; `moveBar` widens this clip up to `rageWidth` and leaves the
    // height alone.
    angerBar->setClipRect(Box{0, 0, 0, rageHeight});
}
void BattlePortrait::setHero(Ref<HeroData> hero) {
    shown = hero;
    face->add(make<Image>(Res::getHeroIcoPhoto(hero->show)).at(5.5, 5.5).size(89, 89));
    face->add(make<Image>(Res::getQualityHeroTexture(hero->quality)).size(100, 100));
    auto stars = create<StarBarRender>();
    stars->updataStar(hero->foster, 0.5);
    stars->standOn(50, 96);
    face->add(stars);
}

void BattlePortrait::lifeChanged() {
    if (shown->currenthp <= 0) {
        face->filter = Val::filter;
        endGlow();
        moveBar(0);
        return;
    }
    face->filter.reset();
    // The flag drops when the bar is full, so later life changes neither add a second set of
    // flames nor move the bar.
    if (!shown->isCanSkill) return;
    // At 40 percent the fraction is 0.4 and the bar 38 wide; values above 100 stay at the full 95.
    double rage = std::clamp(HeroDataMgr::heroSpPercent(*shown) / 100.0, 0.0, 1.0);
    moveBar(rage);
    if (rage < 1) return;
    shown->isCanSkill = false;
    auto flames = animations().create("effect_yingxiongdazhao", assetMgr());
    flames->playLooping("NewAnimation");
    flames->setPlace(-6, -4);
    glow->add(flames);
}
// The fallen are seen, too, while they take the revenge that their death has set off.
void BattlePortrait::spendRage() {
    face->filter.reset();
    moveBar(1).then({this, &BattlePortrait::drain});
}
void BattlePortrait::drain() {
    // Filling the bar has already used 0.1 seconds of the time to the blow. A callback at 1500
    // leaves a wait of 1.4 seconds, or 0.7 at double speed; one below 100 leaves none.
    double untilTheBlow = std::max(0.0, shown->callbackFrame() / 1000.0 - barStepSeconds);
    moveBar(0, rageDrainSeconds).after(battleSeconds(untilTheBlow)).then({this, &BattlePortrait::calmDown});
}
void BattlePortrait::calmDown() {
    endGlow();
    // `spendRage` lifted the filter, so a hero who is dead by now gets it back.
    if (shown->currenthp <= 0) face->filter = Val::filter;
}
Tween& BattlePortrait::moveBar(double fraction, double seconds) {
    // A new target replaces the running tween, or two would pull at the same width.
    juggler().removeTweens(angerBar.get());
    return juggler().tween(angerBar.get(), battleSeconds(seconds)).to(property::clipWidth, rageWidth * fraction);
}

void BattleUI::init() {
    double right = constants().virtualWidth, bottom = constants().virtualHeight;
    battleView->setPlace(std::floor((right - battleView->width()) / 2), bottom - battleView->Bg->height() + footMargin);
    for (auto& speed : {tag_speed1, tag_speed2})
        speed->setPlace(sideMargin, bottom - footMargin - speed->height());
    tag_pass->setPlace(right - sideMargin - tag_pass->width(), bottom - footMargin - tag_pass->height());
    showRound(1);
    fillSlots();
    // `videoArrived` clears `sBattle`, so what follows is for videos.
    if (player().sBattle) return;
    auto badge = loopingEffect("effect_video");
    badge->setPlace(right - badgeFromCorner.x, badgeFromCorner.y);
    add(badge);
    tag_pass->visible = true;
}
void BattleUI::fillSlots() {
    auto& slots = battleView->slots;
    size_t taken = 0;
    for (auto& [seat, figure] : battleFigures().hash) {
        // Enemies are listened to as well, because their life changes also bring the round up to
        // date.
        figure->onHPChange.add({this, &BattleUI::lifeChanged});
        if (figure->data->isSelfBattleHero() && taken < slots.size()) slots[taken++]->setHero(figure->data);
    }
    // With three heroes and four open seats, the fourth slot stays blank and the fifth names its
    // stage. An occupied slot never gets that text.
    auto open = std::max(taken, size_t(instance<HeroDataMgr>().seatTollgeteId()));
    for (size_t i = open; i < slots.size(); ++i) {
        int stage = HeroDataMgr::getOpenTollgateId(int(i) + 1);
        slots[i]->textPoints->setText(Langue::filled("past_first_Open", stage));
    }
}
void BattleUI::addListenerHandler() {
    addViewListener(tag_pass, Event::triggered, &BattleUI::pass);
    addViewListener(tag_speed1, Event::triggered, &BattleUI::speedUp);
    addViewListener(tag_speed2, Event::triggered, [this] { chooseSpeed(1); });
    addContextListener(EventType::BATTLE_GAME_OVER, &BattleUI::removeBattlePanel);
}
void BattleUI::show() {
    auto stored = localData().get(SPEED);
    // A missing, foreign or too small value falls back to 1; zero would otherwise become a divisor
    // in `battleSeconds`.
    bool usable = (stored.is<int>() || stored.is<double>()) && stored.real() >= 1;
    applySpeed(usable ? stored.real() : 1);
}

Ref<BattlePortrait> BattleUI::slotOf(const HeroData& hero) const {
    for (auto& slot : battleView->slots) {
        // Compared by address, which works because `setHero` keeps the very object that the figure
        // holds.
        if (slot->hero() == &hero && !slot->disposed()) return slot;
    }
    return nullptr;
}
void BattleUI::showRound(int round) {
    bossPercent->setText(fmt::format("{} {} / {}", getLangue("fight_num"), round, CommandSet::endCount));
}
void BattleUI::lifeChanged(Hero& figure) {
    // At -1 the last round shown stays.
    if (int round = commandSet().getIndexCount(); round != -1) showRound(round);
    if (auto slot = slotOf(*figure.data)) slot->lifeChanged();
}
void BattleUI::freeSkill(const HeroData& hero) {
    if (auto slot = slotOf(hero)) slot->spendRage();
}

// A `fast` of 15 gives 1.5, and anything below 10 gives 1.
void BattleUI::speedUp() { chooseSpeed(std::max(1.0, speedOf(vipRow().fast))); }
void BattleUI::chooseSpeed(double speed) {
    if (!speedTaps.accepts()) return;
    // The hint accompanies a return to single speed, too, and the choice is still stored and
    // applied.
    if (auto faster = vipRow().getNextVipBySpeed(); faster && speed == 1) {
        addTips(Langue::filled("vip_speed", fmt::format("{:g}", speedOf(faster->speed_values)), faster->id));
    }
    localData().save(SPEED, speed);
    applySpeed(speed);
}
void BattleUI::applySpeed(double speed) {
    constants().speed = speed;
    tag_speed1->visible = speed == 1;
    tag_speed2->visible = speed != 1;
    if (speed == 1) return;

    // A stored choice stays when the player's rank offers another, so the button looks for the rank that gives this speed.
    auto& ranks = VipData::list();
    auto rank = std::ranges::find(ranks, speed, [](auto& rank) { return speedOf(rank->fast); });
    // `fast` finds the rank, but `speed_values` names the picture; a speed without a rank names
    // itself.
    const double named = rank == ranks.end() ? speed : speedOf((*rank)->speed_values);
    if (auto picture = Res::getVipSpeedPhoto(named)) tag_speed2->setUpState(picture);
}

void BattleUI::pass() {
    if (!player().isGameover) raise(PASS);
}
void BattleUI::removeBattlePanel() {
    // The round display is not in this list and stays.
    for (auto& control : std::initializer_list<Ref<DisplayObject>>{battleView, tag_speed1, tag_speed2, tag_pass})
        control->dispose();
}
