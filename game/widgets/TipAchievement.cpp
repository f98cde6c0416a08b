/*
 * Shows a toast for an achievement near the foot of the screen. open() looks up the record, fills
 * the plate and puts the toast on the stage, while init() lays it out and arranges its end. The
 * plate sets its styles once in construct(), and show() fills in the texts and the reward.
 */
#include "game/widgets/TipAchievement.h"
#include "engine/device/Application.h"
#include "game/framework/Services.h"
#include "game/widgets/Kit.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

void AchievementPlate::construct() {
    ListItemRenderBase::construct();
    okReceive->visible = false;
    okReceive->setPlace(452, 16);  // beside the reward, which it would hide
    title->setColour(Ink::highlight);
    title->setBold(true);
    title->setAutoScale(true);
    caption->setAutoScale(true);
    values->setFormat({.size = 18, .bold = true, .outline = Ink::outline, .outlineWidth = 3});
    values->setWrap(false);
    values->setAlign(Align::right);
    values->setX(quality->x() - 4);
}
void AchievementPlate::show(const Attain& achievement) {
    title->setText(achievement.name);
    caption->setText(achievement.caption);
    const int kind = achievement.goodsType;
    bool isMoney = kind == RewardKind::coins || kind == RewardKind::diamonds || kind == RewardKind::luckyStars;
    auto reward = isMoney ? largeMoneyIcon(kind, achievement.values) : rewardIcon(kind, achievement.values);
    // Without a reward the name and caption stay, and the picture, its quality frame and the
    // amount are hidden together.
    setVisible({goodsIcon, quality, values}, bool(reward));
    if (!reward) return;

    // Lucky stars have another picture here than in a cell of rewards.
    goodsIcon->setTexture(getTexture(kind == RewardKind::luckyStars ? "icon_3" : reward->IconTrue));
    // An empty ground name leaves the frame with the picture it has.
    if (!reward->GroundTrue.empty()) goodsFrame->setTexture(getTexture(reward->GroundTrue));
    quality->setTexture(getTexture(reward->QualityTrue));
    values->setText(reward->Num);
}

// An unknown id shows nothing.
void TipAchievement::open(int id) {
    auto achievement = Attain::hash().getValue(id);
    if (!achievement) return;
    auto toast = create<TipAchievement>();
    toast->plate->show(*achievement);
    // This has to follow show(), which makes the amount visible whenever there is a reward.
    if (achievement->goodsType == RewardKind::hero) toast->plate->values->visible = false;
    application().stage()->add(toast);
}
void TipAchievement::init() {
    constexpr double width = 640, height = 104, aboveFoot = 30, bannerRise = 32, seconds = 3;
    touchable = false;
    setScale(constants().scale);
    // Centred, with its lower edge 30 above the foot. In a space of 960 by 640 it would stand at
    // (960 - 640) / 2 = 160 and 640 - 30 - 104 = 506.
    plate->setPlace((constants().virtualWidth - width) / 2, constants().virtualHeight - aboveFoot - height);
    banner->setPlace(plate->x() + (width - banner->width()) / 2, plate->y() - bannerRise);
    auto rays = loopingEffect("effect_018");
    rays->setPlace(plate->x() + width / 2, plate->y() + height / 2);
    // The rays go beneath the plate, centred on it, so they shine out around its edges and leave
    // the text readable.
    addUnder(rays, *plate);
    playSound("chengjiu");
    delayCall(&TipAchievement::dispose, seconds);
    // The toast ends after three seconds or when the account is left, whichever comes first, so it
    // does not linger into the next account.
    services().accountLeft.add({this, &TipAchievement::dispose});
}
