/*
 * Runs the map of the main line: it fills the list with chapters up to a target stage and turns
 * choices, scrolling and mode taps into a sliding panel and a battle. `setData` gives the target
 * that `show` reads. A tag's SELECTED_MAINLINE fills the panel and slides it in; a scroll or
 * MAINLINE_HIDDEN sends it away. `isTweeningBottom` bars both ways until a slide ends, and
 * `selected_data` with `isNightmare` decides which stage is fought. The scroll place outlives the
 * scene in `WorldMapPlace`.
 */
#include "game/features/map/NewMainWorld.h"
#include "engine/core/Convert.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/map/NewMainWorldRender.h"
#include "game/features/map/QorGiftTollgateComponent.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/Prices.h"

CLASS(NewMainWorld)

namespace {

constexpr int list_width = Constants::standardWidth;  // of a chapter's page
constexpr double slideSeconds = 0.3;
constexpr const char* mapMusic = "worldmap_bgm";

// Where the player left the world map.
class WorldMapPlace : public Object {
public:
    std::optional<int> curr_pos;  // none: this account has not seen the map yet
    int curr_page = -1;           // how many pages it had

protected:
    void construct() override {
        // Clearing the position is enough: without one, `showChapters` works out a new place
        // whatever the page count says.
        services().accountLeft.add({this, [this] { curr_pos.reset(); }});
    }
};

// On a narrow screen the panel shrinks, but never further than the dialogs do, and always until it is whole.
double stagePanelScale() {
    auto& screen = constants();
    if (!screen.isScaleWidth) return 1;
    double least = double(screen.virtualWidth) / Constants::standardWidth;
    double most = screen.virtualWidth / (StagePanel::fullWidth + 16);
    // `std::clamp` needs `least` to be no more than `most`, which holds while
    // `StagePanel::fullWidth` plus 16 does not exceed the standard width.
    return std::clamp(double(Constants::standardWidth) / screen.FullScreenWidth, least, most);
}

}  // namespace

void NewMainWorld::init() {
    setUpControls();
    list_map->setRows({.order = Tiles::columns, .w = list_width, .h = list_map->height()}, [] {
        auto column = create<NewMainWorldRender>();
        column->setClipRect(Box{0, 0, list_width, Constants::standardHeight});
        return Ref<Row>(column);
    });
    // A player under guidance cannot drag the map away from the stage the guide points at.
    list_map->setPolicy(guide().isGuide ? Scroller::off : Scroller::on, Scroller::off);
    QorGiftTollgateComponent::openGift();
}
void NewMainWorld::setUpControls() {
    constexpr double returnMargin = 50;
    dialogs().closeAllDialog();
    instance<SoundManager>().playMusic(mapMusic);

    double screenWidth = constants().virtualWidth;
    btn_return->setX(screenWidth - btn_return->width() - returnMargin);
    tag_return->setX(btn_return->x() + (btn_return->width() - tag_return->width()) / 2);
    view_reward->setScale(stagePanelScale());
    // The panel waits right below the screen and the title right above it. `hiddenBottomHandler`
    // slides them back to these same places, so the two must agree.
    view_reward->setPlace(screenWidth / 2, constants().virtualHeight);
    view_title->setPlace(screenWidth / 2, -view_title->height());
    resetMode();
    disparkControl().addDisplay("tag_modle", view_reward->knob);
}
void NewMainWorld::addListenerHandler() {
    addContextListener(EventType::SELECTED_MAINLINE, &NewMainWorld::onSelectedMainLine);
    addContextListener(EventType::UPDATE_TIRED, &NewMainWorld::updateTired);
    addContextListener(EventType::MAINLINE_HIDDEN, &NewMainWorld::hiddenBottomHandler);
    addViewListener(list_map, Event::scroll, &NewMainWorld::listMapScroll);
    addViewListener(btn_return, Event::triggered, &NewMainWorld::onReturnClick);
    addViewListener(btn_add, Event::triggered, [] { GoodsMessage::onBuyTiredClick(); });
    addViewListener(view_reward->btn_modle, Event::triggered, &NewMainWorld::modeTapped);
    addViewListener(view_reward->btn_battle, Event::triggered, &NewMainWorld::onBattleClick);
}
void NewMainWorld::setData(const Value& stage) {
    int target = stage.whole(player().tollgateID);
    // With a count of 100, a target of 150 becomes 99 and 0 becomes 1. The outer `max` wins, so
    // even a tiny table gives 1.
    goto_tollgateID = std::max(1, std::min(target, TollgateData::tollgateCount() - 1));
}

void NewMainWorld::show() {
    updateTired();
    showChapters();
    offerStamina();
    // Taken and cleared in one step, so that the drop places are offered once for a shortage and
    // not at each later visit.
    int shortOfGoods = std::exchange(player().buy_goods, -1);
    if (auto stage = TollgateData::hash().getValue(shortOfGoods)) dialogs().open(Screen::dropPlaces, stage->castNightmareGoods());
}
void NewMainWorld::showChapters() {
    auto& chapters = MainLineData::list();
    int chapter = MainLineData::getPageById(goto_tollgateID);
    // One page more than the target's chapter, as far as there are any. Of ten chapters, a target
    // in the third gives four pages and no end map; a target in the tenth gives ten pages, and
    // `isEndMap` is true.
    list_length = std::min(chapter + 1, int(chapters.size()));
    isEndMap = chapter == list_length;
    list_map->setData({chapters.begin(), chapters.begin() + list_length});

    auto& place = instance<WorldMapPlace>();
    int screenWidth = constants().virtualWidth;
    // A first look at the last chapter starts at the right end of the map.
    if (!place.curr_pos && isEndMap) {
        place.curr_pos = list_length * list_width - screenWidth;
    } else if (!place.curr_pos || list_length != place.curr_page) {
        // Centres the target's chapter. If pages were 1000 wide and the screen 1200, chapter 3
        // would give 2000 - 100 = 1900, with 100 to spare on either side. An unchanged page count
        // keeps the place where the player left the map.
        place.curr_pos = int((chapter - 1) * list_width - (screenWidth - list_width) / 2.0);
    }
    // On a wide screen the first chapter would come out negative, -100 in those numbers.
    place.curr_pos = std::max(0, *place.curr_pos);
    place.curr_page = list_length;
    list_map->setHorizontalPosition(*place.curr_pos);
}
void NewMainWorld::listMapScroll() {
    // The last page is there only to fill a screen that is wider than the chapters before it.
    int limit = (list_length - 1) * list_width - constants().virtualWidth;
    // Four pages of 1000 on a screen of 1200 stop at 1800. Two pages give -200, which becomes 0.
    if (!isEndMap && list_map->horizontalPosition() >= limit) list_map->setHorizontalPosition(std::max(0, limit));

    auto& curr_pos = instance<WorldMapPlace>().curr_pos;
    // An event without a new position must not close the panel; the place set by `showChapters` is
    // already stored and so ends here too.
    if (list_map->horizontalPosition() == curr_pos) return;
    curr_pos = int(list_map->horizontalPosition());
    hiddenBottomHandler();
}
void NewMainWorld::updateTired() { txt_power->setText(staminaText()); }
void NewMainWorld::offerStamina() {
    if (std::exchange(player().buy_tired, false)) GoodsMessage::onBuyTiredClick();
}

void NewMainWorld::onSelectedMainLine(Ref<TollgateData> stage) {
    // A second tap on the chosen stage changes nothing, and a choice made during a slide is
    // dropped, not kept for later.
    if (!stage || stage == selected_data || isTweeningBottom) return;
    selected_data = stage;
    // Without this, `stageToFight` would give null for a stage that has no harder version while
    // that mode is on.
    if (!stage->nightmareData()) resetMode();
    showStage(*stage);
    // The cause `selection` leaves the mode as it is and replaces the normal stage's texts, just
    // shown, with those of the nightmare stage.
    if (isNightmare) onModleClick(Cause::selection);
    // A panel already up only changes its contents.
    if (!view_reward->visible) showBottom();
}
void NewMainWorld::showStage(const TollgateData& stage) {
    view_reward->showStage(stage);
    view_title->text->setText(stage.tollgateName());
}
double NewMainWorld::shownPanelY() const {
    constexpr double belowScreen = 20;
    // The lower edge ends 20 below the screen: a height of 640 and a panel of 300 give 360.
    return constants().virtualHeight - view_reward->height() + belowScreen;
}
void NewMainWorld::showBottom() {
    isTweeningBottom = true;
    QorGiftTollgateComponent::close();
    QorGiftTollgateComponent::closeGift();
    view_reward->visible = true;
    view_title->visible = true;
    // Until this runs, the panel accepts neither a new stage nor its dismissal.
    auto arrived = [this] { isTweeningBottom = false; };
    juggler().tween(view_reward.get(), slideSeconds).to(property::y, shownPanelY()).then({this, arrived});
    juggler().tween(view_title.get(), slideSeconds).to(property::y, 0);
    disparkControl().addDisparkHandler(Feature::nightmare);
    doubleTaps().screenChanged();
}
void NewMainWorld::hiddenBottomHandler() {
    if (isTweeningBottom || !view_reward->visible) return;
    isTweeningBottom = true;
    // Cleared when the slide begins, not when it ends: the battle button then finds no stage on
    // the way down, and the same stage can be chosen again afterwards.
    selected_data = nullptr;
    // Only the effect stops. `isNightmare` stays, so the next stage that has a nightmare version
    // opens in that mode again.
    playNightmareAnimation(false);
    // Hiding waits for the end of the slide, or the panel would vanish at once. `panelHidden`
    // comes last, when the flag is already down.
    auto gone = [this] {
        view_reward->visible = false;
        view_title->visible = false;
        isTweeningBottom = false;
        panelHidden();
    };
    juggler().tween(view_reward.get(), slideSeconds).to(property::y, constants().virtualHeight).then({this, gone});
    juggler().tween(view_title.get(), slideSeconds).to(property::y, -view_title->height());
}
void NewMainWorld::panelHidden() { QorGiftTollgateComponent::openGift(); }

void NewMainWorld::modeTapped() {
    if (modeTaps.accepts()) onModleClick(Cause::tap);
}
void NewMainWorld::onModleClick(Cause cause) {
    if (cause == Cause::tap) {
        if (!disparkControl().isOpenHandler(Feature::nightmare) || view_reward->knob->isTweening()) return;
        // Refused before the switch is flipped, so the mode stays as it was.
        if (selected_data && !selected_data->nightmareData()) return addTips("no_nightmare");
        isNightmare = !isNightmare;
    }
    showMode("nightmare_mode");
    disparkControl().removeDisparkHandler(Feature::nightmare);
}
void NewMainWorld::showMode(const char* harderText) {
    if (auto stage = stageToFight()) showStage(*stage);
    // The texts above have changed already. A knob on its way keeps its own callback, which reads
    // `isNightmare` only on arrival.
    if (view_reward->knob->isTweening()) return;
    auto arrived = [this, harderText] {
        // The panel may have been sent away while the knob slid; then no stage is chosen and the
        // effect must stay off.
        playNightmareAnimation(isNightmare && selected_data);
        view_reward->txt_des2->setText(getLangue(isNightmare ? harderText : "normal_modle"));
    };
    view_reward->knob->slide(isNightmare, {this, arrived});
}
void NewMainWorld::resetMode() {
    isNightmare = false;
    view_reward->knob->reset();
    view_reward->txt_des2->setText(getLangue("normal_modle"));
    playNightmareAnimation(false);
}
void NewMainWorld::playNightmareAnimation(bool on) {
    if (!on) {
        // Detached and kept for the next time; `dispose` ends it.
        if (effect_nigthMare) effect_nigthMare->removeFromParent();
        return;
    }
    if (!effect_nigthMare) effect_nigthMare = animations().create("effect_028", assetMgr());
    constexpr double wideClip = 1136;
    bool wide = constants().FullScreenWidth > Constants::standardWidth;
    effect_nigthMare->play(wide ? "effect_028_1" : "effect_028_0");
    // Stretches the clip over the whole width: a screen of 1420 scales the wide one by 1420 / 1136
    // = 1.25.
    effect_nigthMare->setScaleX(constants().wholeScreen().w / (wide ? wideClip : Constants::standardWidth));
    effect_nigthMare->touchable = false;
    addUnder(effect_nigthMare, *btn_add);  // over the land, and under all that must stay readable
}

Ref<TollgateData> NewMainWorld::stageToFight() const {
    return selected_data && isNightmare ? selected_data->nightmareData() : selected_data;
}
void NewMainWorld::onBattleClick() {
    auto stage = stageToFight();
    if (!stage) return;
    // The stars asked for are those of the normal stage, even though `stage` is the nightmare one
    // here.
    if (isNightmare && !selected_data->hasAllStars()) return addTips("no_star_nightmare");
    GameMessage::gotoTollgateData(stage->id);
}
void NewMainWorld::onReturnClick() {
    scenes().changeScene(Screen::city);
    disparkControl().checkMajorOpen();
}

DisplayObject* NewMainWorld::getGuideDisplay(std::string_view name) {
    if (name.find("第一关入口") != name.npos) {
        auto comma = name.rfind(',');
        // The number after the last comma picks the tag, as in "第一关入口,2"; without a comma it is
        // the first.
        int index = comma == name.npos ? 0 : toWhole(std::string(name.substr(comma + 1)));
        list_map->validate();
        auto* column = dynamic_cast<NewMainWorldRender*>(list_map->row(0));
        auto* stageTag = column ? column->getMapByIndex(index) : nullptr;
        // Locked and passed stages give null, because a tap on them would open no panel.
        return stageTag && stageTag->isOpen && !stageTag->isPass ? stageTag->button.get() : nullptr;
    }
    if (name == "布阵") {
        if (!selected_data) return nullptr;
        // The guide needs the button at rest, so the panel jumps to its end. Removing the tween
        // also drops its callback, hence the flag is cleared by hand.
        juggler().removeTweens(view_reward.get());
        isTweeningBottom = false;
        view_reward->setY(shownPanelY());
        view_reward->visible = true;
        return view_reward->btn_battle.get();
    }
    if (name == "关卡礼包") return QorGiftTollgateComponent::openGift().btn_giftButton.get();
    if (name == "领取按钮") return QorGiftTollgateComponent::open().btn_get_giftButton.get();
    return nullptr;
}
void NewMainWorld::executeGuideFun(std::string_view name) {
    if (name == "跳转主城" || name == "主城界面") scenes().changeScene(Screen::city);  // the gift box leaves with the map
    if (name == "礼包界面") QorGiftTollgateComponent::open();
    if (name == "领取") QorGiftTollgateComponent::open().onGetGiftHandler();
}

void NewMainWorld::renew() { QorGiftTollgateComponent::renew(); }
void NewMainWorld::dispose() {
    if (disposed()) return;
    selected_data = nullptr;
    if (effect_nigthMare) effect_nigthMare->dispose();
    NewMainTag::disposeSelectEffect();
    QorGiftTollgateComponent::close();
    QorGiftTollgateComponent::closeGift();
    instance<SoundManager>().tweenVolumeSmall(mapMusic, 0, 1);
    NewMainWorldBase::dispose();
    // Last, because the columns detach their pages in their own `dispose` and must not be left
    // holding pages that have ended.
    NewMainWorldRender::disDic();
}
