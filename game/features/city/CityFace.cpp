/*
 * Runs the town scene. A tap on a building reaches onTouch and a wish from the icon strip reaches
 * createDialog. Where these lead to a dialog, they meet in openAssignDialog, which notes in
 * `cover` whether the dialog hides the town, pauses the animations and has them resumed once the
 * dialog is gone. The guides ask here for the object to point at, and a building is scrolled into
 * sight before it is handed out.
 */
#include "game/features/city/CityFace.h"
#include "engine/core/Convert.h"
#include "game/features/chat/Banners.h"
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/features/guide/NewGuide2Manager.h"
#include "game/features/guide/ViewGuideManager.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/AchievementData.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Achievements.h"
#include "game/widgets/ShowLoader.h"

CLASS(CityFace)

namespace {

// What the first city after a login does once.
class CityGuides : public Object {
public:
    // Kept outside the scene, so that coming back to the town does not repeat the start. show()
    // sets it in the same step that reads it, and leaving the account clears it, so the next login
    // begins anew.
    bool begun = false;

protected:
    void construct() override {
        services().accountLeft.add({this, [this] { begun = false; }});
    }
};

// The buildings that open a dialog over the hidden town. `gate`: the feature that must be open.
struct Door {
    std::string_view house, dialog;
    std::optional<Feature> gate;
};
// clang-format off
constexpr Door doors[] = {
    {"effcet_shop_house", Screen::shop, Feature::shop},
    {"effcet_magicball_house", Screen::orbs, Feature::orbs},
    {"effcet_hero_house", Screen::heroHall},
    {"effcet_tavern_house", Screen::tavern, Feature::tavern},
    {"effcet_hecheng", Screen::blacksmith},
    {"effcet_lion_house", Screen::ranks},
};
// clang-format on

}  // namespace

void CityFace::init() {
    town->onClick.add({this, &CityFace::onTouch});
    _scroller = create<DragScrollManager>();
    _scroller->createSroll(town);
    // createSroll must come first, as it works out limitRight. The town starts where a released
    // drag would settle at the right end, so nothing has to spring back.
    _scroller->setPosition(town->limitRight + _scroller->limitOffset);
    constexpr double arrowLeavesAt = 1750;  // in the town: when the screen ends left of this, the arrow goes along with its edge
    // Compared with the town's x in HouseContainer::moveX. With a virtual width of 960 and no
    // offset it is 960 - 1750 = -790. There the travelling arrow stands at 960 + 790 - 40 = 1710,
    // which is its resting place, so it changes over without a jump.
    town->arrow_startX = constants().virtualWidth + _scroller->limitOffset - arrowLeavesAt;
    instance<SoundManager>().playMusic("city_bgm");
    QorChatControllerComponent::open();
    ShowLoader::remove();
}
void CityFace::addListenerHandler() {
    QorFunctionManager::registerFunction(QorGlobalDef::STOP_CITY_ANIMATABLE, {this, &CityFace::onStopAnimatable});
    QorFunctionManager::registerFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE, {this, &CityFace::onPlayAnimatable});
    QorFunctionManager::registerFunction(QorGlobalDef::SHOW_CHAT_PANEL, {this, [] { QorChatControllerComponent::open(); }});
    addContextListener(EventType::CREATE_DIALOG, &CityFace::createDialog);
}
void CityFace::show() {
    achievements();  // they must exist to hear the reply
    if (!std::exchange(instance<CityGuides>().begun, true)) {
        sendMessage(create<CAttain_init>());
        NewGuide2Manager::start();
        ViewGuideManager::checkViewGuide();
    }
    QorMessageSystemComponent::checkMsg();
    disparkControl().checkMajorOpen();
}
void CityFace::dispose() {
    if (disposed()) return;
    QorChatControllerComponent::close();
    // Before the base class takes the scene apart: the scroller unlistens from the town's parent
    // and needs it still in place.
    _scroller->dispose();
    instance<SoundManager>().stopAllSounds();
    BaseScene::dispose();
}

// Ways into the features.
void CityFace::onTouch(Building& building) {
    if (!touchable) return;
    auto& house = building.name;
    if (house == "effcet_mainline_house") return onExpedition();
    if (house == "effcet_pvp_house") return onPvp();
    if (house == "effcet_society_house") return addTips("functionWait");
    if (house == "effcet_transcript_house") {
        if (disparkControl().isOpenHandler(Feature::dungeon)) scenes().changeScene(Screen::dungeonMap);
        return;
    }
    // The name is compared first, so isOpenHandler is asked about the tapped house alone. Houses
    // without a gate open at once.
    for (auto& door : doors) {
        if (house != door.house || (door.gate && !disparkControl().isOpenHandler(*door.gate))) continue;
        // Orbs are taken off the dispark list after their dialog has really opened. An empty gate
        // compares unequal here.
        if (openAssignDialog(door.dialog) && door.gate == Feature::orbs) disparkControl().removeDisparkHandler(Feature::orbs);
    }
}
void CityFace::onExpedition() {
    dialogs().closeAllDialog();
    scenes().changeScene(Screen::worldMap);
    disparkControl().checkMajorOpen();
}
void CityFace::onPvp() {
    if (!disparkControl().isOpenHandler(Feature::ladder)) return;
    // Without an arena name the player must register first. That dialog leaves the town visible
    // behind it, while the ladder itself hides it.
    if (instance<GameMgr>().arenaname.empty())
        openAssignDialog(Screen::ladderRegistration, {}, true);
    else
        openAssignDialog(Screen::ladder);
}
void CityFace::createDialog(Event& event) {
    // The list must hold two items, the dialog's name and its parameter. CityIcon sends an empty
    // value where there is no parameter.
    auto& wish = event.data.list();
    openAssignDialog(wish.at(0).text(), wish.at(1), true);
}
bool CityFace::openAssignDialog(std::string_view name, const Value& parameter, bool visible) {
    // A dialog that fails to open changes nothing. Otherwise `cover` has to be set before
    // onStopAnimatable, which reads it through isCovered.
    if (!dialogs().open(name, parameter, {.gone = {this, &CityFace::onPlayAnimatable}})) return false;
    cover = visible ? "" : name;
    onStopAnimatable(visible);
    return true;
}

// An award or a hero's card above a house stops and resumes the town too. That must not wake it while the house is open.
bool CityFace::isCovered() const { return bool(dialogs().getDlg(cover)); }
void CityFace::onStopAnimatable(const Value& visibleNow) {
    // A call without a value pauses the town but leaves it in view, unless a house's dialog covers
    // it: then it stays hidden whatever the value says.
    visible = !isCovered() && (visibleNow.none() || visibleNow.as<bool>());
    ObjectUtil::stopAnimation(_animationList, *this);
}
void CityFace::onPlayAnimatable() {
    // Returning early keeps the paused list as it is, for the call that comes when the covering
    // dialog is gone.
    if (isCovered()) return;
    visible = true;
    ObjectUtil::resumeAnimation(_animationList);
}

// What the guides point at, by the names in their tables.
DisplayObject* CityFace::getGuideDisplay(std::string_view name) {
    if (name == "下拉列表") return icon.get();
    if (name == "福利") return icon->btn_welfare.get();
    if (name == "背包按钮") return icon->btn_bag.get();
    // These two buttons belong to the welfare dialog, so there is nothing to point at until it is
    // open.
    if (name == "签到按钮" || name == "成就按钮") {
        auto welfare = dialogs().getDlg(Screen::welfare);
        return welfare ? welfare->find(name == "签到按钮" ? "btn_sign" : "btn_reward") : nullptr;
    }
    if (name != "主线按钮" && name != "英雄之家") return nullptr;
    return guideToHouse(name == "主线按钮" ? "effcet_mainline_house" : "effcet_hero_house", [] { guide().gotoNext(); });
}
Building* CityFace::guideToHouse(std::string_view name, void (*gotoNext)()) {
    auto* house = getHouseByName(name);
    if (!house) return nullptr;
    // The guide moves on when the house itself is tapped. This listener comes on top of the one
    // that opens the house.
    house->onClick.add({&guide(), gotoNext}, true);
    bringIntoSight(*house);
    return house;
}
void CityFace::bringIntoSight(const Building& house) {
    Box place = house.bounds(town.get());
    // The x of the town that puts the house in the middle of the screen. With a width of 960 and a
    // house centred at 1319 it is 480 - 1319 = -839. The clamp keeps houses near the ends from
    // pulling the town past its resting range, and needs its lower bound not to exceed the upper.
    double middle = constants().virtualWidth / 2.0 - (place.x + place.w / 2);
    _scroller->setPosition(
        std::clamp(middle, town->limitRight + _scroller->limitOffset, town->limitLeft - _scroller->limitOffset));
    // setPosition sets x directly and so passes by HouseContainer::moveX, which places the arrow.
    // A move by zero makes up for that.
    town->moveX(0, false);  // the arrow keeps its place on the screen
}
void CityFace::executeGuideFun(std::string_view name) {
    auto parts = split(name, ',');
    // The stage follows a comma: "加载关卡,12" goes to stage 12. Names without this command are
    // ignored, but with it the number is required.
    if (parts[0].find("加载关卡") != std::string::npos) GameMessage::gotoTollgateData(toWhole(parts.at(1)));
}
DisplayObject* CityFace::getViewGuideDisplay(std::string_view name) {
    static constexpr std::pair<std::string_view, const char*> houses[] = {{"宝珠商店", "effcet_magicball_house"},
                                                                          {"英雄酒馆", "effcet_tavern_house"},
                                                                          {"铁匠铺", "effcet_hecheng"},
                                                                          {"竞技场", "effcet_pvp_house"}};
    if (name == "活动按钮") return icon->btn_welfare.get();
    for (auto& [target, house] : houses)
        if (name == target) return guideToHouse(house, &ViewGuideManager::gotoNext);
    return nullptr;
}
