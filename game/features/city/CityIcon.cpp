/*
 * Fills the strip over the town and connects its buttons. init places what depends on the screen's
 * width, and addListenerHandler ties buttons to dialogs and update events to the methods that
 * redraw single values. show asks the server for fresh figures, and showAll draws everything from
 * the data at hand. Marks on buttons go through tag_dic, with the welfare button's mark standing
 * for several reasons at once.
 */
#include "game/features/city/CityIcon.h"
#include "game/features/city/WelfareView.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/AchievementData.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MailMessage.h"
#include "game/player/Prices.h"
#include "game/protocol/Vip.h"
#include "game/tables/Goals.h"
#include "game/tables/Kinds.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

static constexpr double nearerMarkX = 50;  // on the buttons at the sides of the screen, whose marks must not hang over

void CityIcon::init() {
    double right = constants().virtualWidth - 4;
    for (auto& control : {btn_strategy, btn_help})
        control->setX(right - control->width());
    // Centred, unless that would run into the ground plate at the left. On a screen 960 wide a
    // title of 608 would start at 176, but if the ground ended at 190 it would start there
    // instead.
    view_title->setX(std::max((constants().virtualWidth - view_title->width()) / 2, ground->x() + ground->width()));
    // Taken after the title has its place, since both reward buttons hang below it.
    double below = view_title->y() + view_title->height() + 20;
    btn_reward->setPlace(view_title->x(), below);
    btn_vipReward->setPlace(view_title->x() + 70, below);

    auto glow = loopingEffect("effect_renwutexiao");
    glow->touchable = false;
    glow->setPlace(btn_strategy->x() + btn_strategy->width() / 2, btn_strategy->y() + btn_strategy->height() / 2);
    // Index 0 puts the glow behind the other controls. Its place is read from btn_strategy, which
    // has its final x only after the loop above.
    add(glow, 0);

    for (auto [name, control] : {std::pair{"btn_bag", btn_bag},
                                 {"btn_mail", btn_mail},
                                 {"btn_pic", btn_pic},
                                 {"btn_help", btn_help},
                                 {"btn_welfare", btn_welfare},
                                 {"btn_strategy", btn_strategy}})
        disparkControl().addDisplay(name, control);
}
void CityIcon::dispose() {
    if (disposed()) return;
    // The marks sit on the buttons and are keyed by their addresses, so they go while the buttons
    // still exist.
    tag_dic.clear();
    CityIconBase::dispose();
}

void CityIcon::bindDialogs() {
    // The city opens most of them, and rests meanwhile. `gate`: the feature that must be open.
    enum Way { overCity, direct };
    struct Entry {
        Ref<Button> control;
        std::string_view dialog;
        Value parameter = {};
        Way way = overCity;
        std::optional<Feature> gate = {};
    };
    // clang-format off
    const Entry entries[] = {
        {ico_hero, Screen::settings},
        {view_title->btn_hero, Screen::heroHall},
        {view_title->btn_money, Screen::fastBuy, RewardKind::coins, direct},
        {view_title->btn_diamond, Screen::vip, VipPage::charge},
        {btn_vip, Screen::vip},
        {btn_welfare, Screen::welfare},
        {btn_help, Screen::strategy},
        {btn_strategy, Screen::tasks},
        {btn_notice, Screen::notices},
        {btn_mail, Screen::mail, {}, overCity, Feature::mail},
        {btn_bag, Screen::bag},
        {btn_pic, Screen::heroGallery, {}, overCity, Feature::heroGallery},
        {btn_reward, Screen::achievements, {}, direct},
        {btn_vipReward, Screen::vipGift, {}, direct}};
    // clang-format on
    auto open = [](const Entry& entry) {
        if (entry.gate && !disparkControl().isOpenHandler(*entry.gate)) return;
        // The direct way leaves the town running. The other goes to CityFace::createDialog, which
        // opens the dialog and pauses the town until it is gone.
        if (entry.way == direct)
            dialogs().open(entry.dialog, entry.parameter);
        else
            dispatch(EventType::CREATE_DIALOG, Value::List{entry.dialog, entry.parameter});
    };
    // The listener takes a copy of its entry, because the table is local and ends with this call.
    for (auto& entry : entries)
        addViewListener(entry.control, Event::triggered, [open, entry] { open(entry); });
}
void CityIcon::addListenerHandler() {
    bindDialogs();
    // Stamina is bought through GoodsMessage and not by opening a dialog here, so it has no row in
    // the table.
    addViewListener(view_title->btn_tired, Event::triggered, [] { GoodsMessage::onBuyTiredClick(); });

    addContextListener(EventType::UP_HEROPHOTO, &CityIcon::upHeroPhoto);
    addContextListener(EventType::UPDATE_POWER, &CityIcon::power);
    addContextListener(EventType::UPDATE_MONEY, &CityIcon::money);
    addContextListener(EventType::UPDATE_TIRED, &CityIcon::tired);
    addContextListener(EventType::UPDATE_VIP, &CityIcon::vip);
    addContextListener(EventType::UPDATE_RANK_LEVEL, &CityIcon::rankLevel);
    addContextListener(EventType::UPDATE_SIGN, &CityIcon::sign);
    addContextListener(EventType::UPDATE_NOTICE, &CityIcon::notice);
    addContextListener(EventType::MAIL_BADGE, &CityIcon::mail);
    addContextListener(EventType::NOTIFY_ACHIEVEMENT, &CityIcon::achievement);
}
void CityIcon::show() {
    sendMessage(create<CGet_tired>());
    sendMessage(create<CVipInfo>());  // whether today's gift waits
    // Drawn at once from what is already known, without waiting for the two answers.
    showAll();
}
void CityIcon::showAll() {
    // Also what CityFace::renew runs. Between them money, sign and achievement settle the three
    // reasons for the welfare mark, and achievement goes on to task, so neither needs a call of
    // its own here.
    showAvatar(player().picture);
    power();
    money();
    tired();
    vip();
    rankLevel();
    sign();
    tag_dic.set(*btn_notice, player().hasNotice);
    mail(instance<MailMessage>().isNotice());
    achievement(achievements().isReceive);
}

// What is shown.
void CityIcon::showAvatar(int picture) {
    ico_hero->setUpState(Res::getRolePhoto(picture));
    txt_name->setText(player().arenaname.empty() ? constants().SERVER_NAME : player().arenaname);  // beginners have no name yet
}
void CityIcon::upHeroPhoto(Event& event) { showAvatar(event.data.whole(player().picture)); }  // without an id after a first name
void CityIcon::power() { view_title->txt_ability->setText(amountText(instance<HeroDataMgr>().getPower())); }
void CityIcon::money() {
    view_title->txt_money->setText(amountText(player().coin));
    view_title->txt_diamond->setText(amountText(player().diamond));
    // Checked along with the money, as this is where the "lucky" reason gets renewed.
    welfare("lucky", WelfareView::luckyWaits());
}
void CityIcon::tired() { view_title->txt_tired->setText(staminaText()); }
void CityIcon::vip() {
    txt_vip->setText(std::to_string(player().vip));
    btn_vipReward->visible = WelfareView::vipGiftWaits();
}
void CityIcon::rankLevel() { tag_rankLevel->setTexture(Res::getRankPhoto(player().rankLevel)); }

// What waits.
void CityIcon::sign() { welfare("sign", WelfareView::signWaits()); }
// An event without a value takes the mark away.
void CityIcon::notice(Event& event) { tag_dic.set(*btn_notice, !event.data.none() && event.data.as<bool>()); }
// With y left at 0, AlertMarks::set puts the mark a fifth of the way down the button.
void CityIcon::mail(bool unread) { tag_dic.set(*btn_mail, unread, nearerMarkX); }
void CityIcon::achievement(bool waits) {
    welfare("Achievement", waits);
    task();
}
// The button is marked while an aim of these stages is under way.
void CityIcon::task() {
    constexpr int aimOfStages = 9;  // a type of achievements
    auto isUnderWay = [](auto& aim) {
        // An aim without an entry does not count. With a condition of 5, a count of 3 is under way
        // and a count of 5 is not.
        auto entry = achievements().getAttainInfoById(aim->id);
        return entry && entry->num < aim->condition;
    };
    // Looked up anew at each call, since the list depends on the stage the player has reached.
    auto aims = Attain::getListByType(aimOfStages, player().tollgateID);
    tag_dic.set(*btn_strategy, std::ranges::any_of(aims, isUnderWay), nearerMarkX);
}
// A set and not a counter, so reporting the same reason twice does no harm. With "sign" and
// "lucky" both present, erasing "sign" leaves "lucky" and the mark stays; it goes when the set is
// empty.
void CityIcon::welfare(const char* reason, bool present) {
    if (present)
        reasons.emplace(reason);
    else
        reasons.erase(reason);
    tag_dic.set(*btn_welfare, !reasons.empty());
}
