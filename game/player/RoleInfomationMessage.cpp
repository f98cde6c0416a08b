#include "game/player/RoleInfomationMessage.h"
#include <set>
#include "engine/device/Application.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Guide.h"
#include "game/framework/Langue.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/AchievementData.h"
#include "game/player/Bags.h"
#include "game/player/ConnectMessage.h"
#include "game/player/DisparkControl.h"
#include "game/player/DungeonChallenges.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MailMessage.h"
#include "game/player/MsgDialog.h"
#include "game/player/Payments.h"
#include "game/player/TaskMessage.h"
#include "game/tables/Kinds.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/RollTips.h"

using Role = RoleInfomationMessage;

// A level that the table does not know has the rights of the nearest one that it does.
static Ref<VipData> vipRow(int level) {
    auto& levels = VipData::list();
    if (levels.empty()) missing("the table of VIP levels");
    return levels[size_t(std::clamp(level, 0, int(levels.size()) - 1))];
}

void Role::init() { services().activated.add({this, &Role::activated}); }
void Role::addListenerHandler() {
    addHandler(&Role::tired);
    addHandler(&Role::signWaits);
    addHandler(&Role::dayClaimed);
    addHandler(SNewNotice::CMD, &Role::newNotice);
    addHandler(&Role::heroPhoto);
    addHandler(&Role::roleInfo);
    addHandler(&Role::vipInfo);
    addHandler(SVipSend::CMD, &Role::sendGetVipInfo);
    addHandler(&Role::vipReward);
    addHandler(&Role::arenaRegister);
    addHandler(EventType::OPEN_ARENA, &Role::openLadder);
    addHandler(&Role::diamondShop);
    addHandler(EventType::CONNNECT, &Role::connected);
    addHandler(&Role::gameData);
    addHandler(&Role::allData);
    addHandler(SAttain_init::CMD, &Role::caughtUp);
    addHandler(&Role::login);
    addHandler(&Role::firstHero);
    addHandler(&Role::allGoods);
    addHandler(&Role::allHeroes);
    addHandler(&Role::diamondDouble);
    addHandler(&Role::sign);
    addHandler(&Role::features);
    addHandler(EventType::NO_REPLY, &Role::refusedByMessage);
}
void Role::clear() {
    stopWaiting();
    heroRequests = 0;
    buyDiamondSuccess = bagIsOld = hasAllData = catchingUp = screensAreOld = false;
}
void Role::stopWaiting() {
    my_photo_id = -1;
    registration = nullptr;
    sendMessageList.clear();
}
void Role::connected() {
    bagIsOld = true;
    sendGetAllGoods();
    catchingUp = hasAllData && !scenes().isScene(Screen::gameLoading);  // which asks by itself
    if (!catchingUp) return;
    sendMessage(create<CRetrieveAllData>(), false);
    showLoader(SAttain_init::CMD);  // the last of all that is asked for
}

// Requests.
enum InfoAction { saveInfo = 1, readInfo = 2, eraseInfo = 3 };
void Role::sendGetAllGoods() {
    auto request = create<CAllgoods>();
    request->type = SAllgoods::wholeBag;
    sendMessage(request);
}
void Role::sendeSaveRoleInfo(int key, const std::string& value) {
    instance<Role>().storeRoleInfo(value.empty() ? eraseInfo : saveInfo, key, value, true);
}
void Role::sendeGetSaveRoleInfo(int key) { instance<Role>().storeRoleInfo(readInfo, key, "", false); }
void Role::storeRoleInfo(int type, int key, const std::string& value, bool isShowloader) {
    auto request = create<CClientInfoStore>();
    request->type = type;
    request->key = key;
    request->value = value;
    if (sendMessage(request, isShowloader)) sendMessageList.push_back(key);
}
void Role::sendeHeroPhoto(int photo_id) {
    if (photo_id == 0 || awaits(CRolePictrue::CMD)) return;
    auto request = create<CRolePictrue>();
    request->id = photo_id;
    if (sendMessage(request)) instance<Role>().my_photo_id = photo_id;
}
void Role::sendGetVipInfo() { sendMessage(create<CVipInfo>(), false); }
void Role::sendGetVipReward() { sendMessage(create<CVipPrize>()); }
static void takeLadderName(const std::string& name, int picture) {
    player().arenaname = name;
    player().picture = picture;
}
static void giveLadderNameBack() { takeLadderName("", 0); }
void Role::sendArenaRegister(const std::string& name, int picture) {
    auto request = create<CColiseumRegister>();
    request->name = name;
    request->picture = picture;
    if (!sendMessage(request)) return;
    instance<Role>().registration = request;
    takeLadderName(name, picture);
}
void Role::refusedByMessage() {
    sendMessageList.clear();  // or a later reply would be taken for an earlier one
    const bool isNoted = registration && registration->name == player().arenaname;
    if (isNoted && !awaits(CColiseumRegister::CMD)) giveLadderNameBack();
}
void Role::sendDiamondDouble() { sendMessage(create<CPayDouble>()); }

// From the login into the city.
void Role::login(Ref<SZUMQLogin> reply) { isCreate = reply->progress; }
// Whoever is given his first hero is new, whatever progress the server has stored.
void Role::firstHero(Ref<SGivehero> reply) {
    if (reply->code != ReplyCode::ok) return;
    isCreate = SZUMQLogin::newRole;
    guide().start_index = 1;
}
void Role::gameData(Ref<SGet_game_data> record) {
    auto& to = player();
    auto& from = *record;
    to.diamond = from.diamond;
    to.coin = from.coin;
    to.tollgateID = std::max(from.tollgateid, 0);
    to.tired = from.tired;
    to.bagequ = from.bagequ;
    to.bagmat = from.bagmat;
    to.bagprop = from.bagprop;
    to.arenaname = from.arenaname;
    to.picture = from.picture;
    to.rankLevel = from.level;
    to.code = from.verify;
    to.star = from.lucknum;
    to.horn = from.horn;
    to.chatTime = from.chattime;
    to.hero_gridCount = from.herotab;
    to.vip = from.viplev;
    to.firstpay = from.firstpay;
    to.tollgateprize = from.tollgateprize;
    to.vipData->baseVip = vipRow(from.viplev);
}
static void dropOthers(const SAllgoods& record) {
    std::set<int> there;
    for (auto& entry : record.equip)
        there.insert(entry->id);
    for (auto& entry : record.props)
        there.insert(entry->id);
    for (auto& item : WidgetData::hash().values())
        if (!there.contains(item->id)) Bags::drop(item->id);
}
void Role::allGoods(Ref<SAllgoods> record) {
    if (record->type != SAllgoods::wholeBag) return;  // changes, which are the business of `PossessionsManager`
    if (std::exchange(bagIsOld, false)) dropOthers(*record);
    Bags::createProps(record->props);
    Bags::createEquip(record->equip);
}
void Role::allHeroes(Ref<SGet_all_hero> record) {
    auto& heroes = instance<HeroDataMgr>();
    if (!catchingUp) return heroes.init(record->heroes);

    // Open screens hold the heroes, so each is changed in place.
    std::set<int> there;
    for (auto& hero : record->heroes) {
        heroes.create(*hero);
        there.insert(hero->id);
    }
    for (auto& hero : heroes.hash.values())
        if (!there.contains(hero->id)) heroes.hash.remove(hero->id);
}
void Role::features(Ref<SSendFunData> record) { disparkControl().changeStatues(record->list); }
// Who has passed a stage has heroes, though the server may tell of them later.
static bool isWithoutHero() {
    constexpr int firstStage = 1;
    return instance<HeroDataMgr>().hash.isEmpty() && player().tollgateID <= firstStage;
}
void Role::allData(Ref<SRetrieveAllData> reply) {
    // Replies come in the order of their requests, and that to the login is missing: the server takes nobody now.
    if (gameSocket().awaits(CZUMQLogin::CMD)) return gameSocket().getMsgDialog();

    const bool isRefused = reply->code >= ReplyCode::error;
    if (catchingUp && !isRefused) return catchUp();

    // Nobody enters the city without a hero. The new one comes with all the rest; the second request is for a server that tells
    // of heroes only after its reply.
    constexpr int mostHeroRequests = 2;
    const bool needsHero = !isRefused && isWithoutHero();
    if (needsHero && heroRequests < mostHeroRequests) {
        ++heroRequests;
        ConnectMessage::sendCreateRole();
        sendMessage(create<CRetrieveAllData>(), false);
        return;
    }
    const bool hasNoPlayer = isCreate < SZUMQLogin::newRole;  // the server knows the account, but nobody who could enter the city
    if (isRefused || needsHero || hasNoPlayer) {
        addTips("loginError");
        return services().logout();
    }
    hasAllData = true;
    if (isCreate == SZUMQLogin::newRole) {
        ConnectMessage::sendCreateRole();
    } else {
        addTips("loginSuccess");
        dialogs().closeAllDialog();
    }
    scenes().changeScene(Screen::city);
    sendMessage(create<CSign>());
    TaskMessage::requestTask();
    GameMessage::getFbNightmareInfo();
}
// After a lost connection the player stays where he is. All else that may have been on its way is asked for too. Replies come
// in the order of their requests: with the last one, what is open shows itself afresh.
void Role::catchUp() {
    sendMessage(create<CGet_tired>(), false);
    MailMessage::sendMailList();
    sendGetVipInfo();
    sendDiamondDouble();
    TaskMessage::requestTask();
    GameMessage::getFbNightmareInfo();
    achievements();  // they must exist to hear the reply
    sendMessage(create<CAttain_init>(), false);
}
void Role::caughtUp() {
    if (!std::exchange(catchingUp, false)) return;
    screensAreOld = true;
    showAfresh();
}
// No dialog opens while the app rests in the background. The new-player guide holds on to the screen that it leads through.
void Role::showAfresh() {
    if (application().stopped() || !std::exchange(screensAreOld, false) || guide().isGuide) return;
    dialogs().renew();
    if (auto scene = scenes().getCurScene()) scene->renew();
}
void Role::sign(Ref<SSign> reply) {
    bool waits = std::ranges::any_of(reply->days, [](auto& day) { return day->state == RewardState::claimable; });
    if (waits && !guide().isGuide) dialogs().open(Screen::signIn, reply);
}

// What changes later.
void Role::tired(Ref<SGet_tired> record) {
    player().buy_tired_count = record->num;
    player().tired = record->tired;
    player().time = record->time;
    dispatch(EventType::UPDATE_TIRED);
}
void Role::signWaits(Ref<SSend_sign> record) { player().sign_reward = record->code; }
// Whether another reward of the calendar waits. With a full bag the day is settled, too.
void Role::dayClaimed(Ref<SGet_sign> reply) {
    enum { claimed, bagFull = 3 };
    if (reply->code == claimed) player().sign_reward = reply->state;
    if (reply->code == bagFull) player().sign_reward = 0;
    dispatch(EventType::UPDATE_SIGN);
}
void Role::newNotice() { player().hasNotice = true; }
void Role::heroPhoto(Ref<SRolePictrue> reply) {
    int id = std::exchange(my_photo_id, -1);
    addTips(reply->code, {{1, "ArenaToContinueTheGame"}, {ReplyCode::error, "operatorError"}});
    if (reply->code || id < 0) return;
    addTips("replaceAvatarSuccess");
    player().picture = id;
    dispatch(EventType::UP_HEROPHOTO, id);
}
void Role::roleInfo(Ref<SClientInfoStore> reply) {
    if (sendMessageList.empty()) return;
    int key = sendMessageList.front();
    sendMessageList.pop_front();
    if (key != DungeonChallenges::serverKey || (reply->code && reply->custom.empty())) return;
    if (reply->custom.empty()) return dungeonChallenges().updatePassFbList({});
    dungeonChallenges().updatePassFbList(split(reply->custom, ','));
    dispatch(EventType::UPDATE_PASS_FB);
}
void Role::vipInfo(Ref<SVipInfo> reply) {
    auto& own = *player().vipData;
    auto row = vipRow(reply->lev);
    const bool hasRisen = hasAllData && reply->lev != player().vip && reply->lev > 0;
    if (hasRisen) addTips(Langue::filled("upgrade_vip", reply->lev));
    player().vip = own.id = reply->lev;
    own.tired_buy = reply->tired;
    own.jingji_buy = reply->coli_buy;
    own.fb_buy = reply->fb_buy;
    own.diamond = reply->diamond;
    own.free = reply->free;
    own.chat = reply->chattime;
    own.dayPrize = reply->prize;
    own.fast = reply->fast;
    own.baseVip = row;
    player().chatTime = row->chat;
    dispatch(EventType::UPDATE_VIP, player().vipData);
}
void Role::vipReward(Ref<SVipPrize> reply) {
    addTips(reply->code, {{0, "signRewardSucceed"}, {1, "alreadyUse"}, {3, "packFulls"}});
    sendGetVipInfo();
}
// From above any scene. Who has no name there yet takes one first.
void Role::openLadder(const Value& dropPlace) {
    if (!disparkControl().isOpenHandler(Feature::ladder)) return;
    dialogs().open(player().arenaname.empty() ? Screen::ladderRegistration : Screen::ladder, dropPlace);
}
void Role::arenaRegister(Ref<SColiseumRegister> reply) {
    const auto asked = std::exchange(registration, nullptr);
    if (reply->code == ReplyCode::ok) {
        if (asked) takeLadderName(asked->name, asked->picture);  // a message may have seemed to refuse him
        dialogs().closeDialog(Screen::ladderRegistration);
        dialogs().open(Screen::ladder);
        return dispatch(EventType::UP_HEROPHOTO, player().picture);
    }
    addTips(reply->code, {{1, "nameUse"}}, "Not_Complete_level_umber");
    if (asked) giveLadderNameBack();
}
void Role::diamondDouble(Ref<SPayDouble> reply) {
    auto& products = DiamondShopData::list();
    for (size_t i = 0; i < std::min(products.size(), reply->doubleids.size()); ++i)
        products[i]->double_ = reply->doubleids[i];
    dispatch(EventType::UPDATE_DIAMOND_DOUBLE);
}

void Role::diamondShop(Ref<SDiamondshop> reply) {
    payments().serverAnswered(reply->code);
    if (reply->code == SDiamondshop::creditedBefore) return;
    bool success = reply->code == SDiamondshop::credited;
    if (!application().stopped())
        dialogs().open<MsgDialog>(getLangue(success ? "buyDiamondSuccess" : "buyDiamondFail"));
    else if (success)
        buyDiamondSuccess = true;
}
void Role::activated() {
    showAfresh();
    if (std::exchange(buyDiamondSuccess, false)) dialogs().open<MsgDialog>(getLangue("buyDiamondSuccess"));
}
