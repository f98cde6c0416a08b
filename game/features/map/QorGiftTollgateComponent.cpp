/*
 * Keeps a gift icon in the lower right corner of the screen, opens a gift box from it and claims
 * the gift by message. The static functions find both pop-ups through the shared GiftPopUps
 * instance, so opening one that is already up returns the same object. The box fills itself from
 * currentGift(), sends the claim and holds isClaiming while it waits. A good reply starts the
 * chest effect and the award dialog, and the effect's callback then fills the box for the next
 * gift and refreshes the icon.
 */
#include "game/features/map/QorGiftTollgateComponent.h"
#include "engine/controls/PopUps.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/player/QorTollgateInfoManager.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/Res.h"

namespace {

// Weak references, so that remembering a pop-up here does not keep it alive once it has been
// removed.
struct GiftPopUps : Object {
    Weak<QorTollgateGiftICON> tollgateIcon;
    Weak<QorGiftTollgateComponent> box;
};

// Pop-ups may also be ended by others, at a logout for one.
template <class T>
T* ifAlive(const Weak<T>& popUp) {
    // A weak reference may still reach an object that is already disposed, so both states count as
    // gone.
    return popUp && !popUp->disposed() ? popUp.get() : nullptr;
}

Ref<QorTollgateGIftData> currentGift() {
    return QorTollgateGIftData::getTollgateGift(QorTollgateInfoManager::current_TollgateID());
}

}  // namespace

void QorTollgateGiftICON::construct() {
    QorSprite::construct();
    btn_giftButton->listen(Event::triggered, {this, &QorTollgateGiftICON::toggleBox});
    refreshImage();
}
void QorTollgateGiftICON::toggleBox() {
    if (QorGiftTollgateComponent::shown()) {
        QorGiftTollgateComponent::close();
    } else {
        QorGiftTollgateComponent::open();
    }
}
void QorTollgateGiftICON::refreshImage() {
    visible = bool(currentGift());
    mc_markImage->visible = QorTollgateInfoManager::isGetGift();
}

QorTollgateGiftICON* QorGiftTollgateComponent::getTollageteICON() { return ifAlive(instance<GiftPopUps>().tollgateIcon); }
QorTollgateGiftICON& QorGiftTollgateComponent::openGift() {
    if (auto* icon = getTollageteICON()) return *icon;
    auto& screen = constants();
    double margin = 10 * screen.scale;
    auto icon = create<QorTollgateGiftICON>();
    icon->setScale(screen.scale);
    // With a screen 1280 wide, a scale of 1 and an icon 100 wide, x is 1280 - 100 - 10 = 1170.
    icon->setPlace(screen.FullScreenWidth - icon->width() - margin, screen.FullScreenHeight - icon->height() - margin);
    popUps().add(icon, false, false);
    icon->parent()->add(icon, 0);  // under a dialog that opened while the stage panel was sliding away
    instance<GiftPopUps>().tollgateIcon = icon;
    return *icon;
}
void QorGiftTollgateComponent::closeGift() {
    if (auto* icon = getTollageteICON()) popUps().remove(*icon);
}

QorGiftTollgateComponent* QorGiftTollgateComponent::shown() { return ifAlive(instance<GiftPopUps>().box); }
QorGiftTollgateComponent& QorGiftTollgateComponent::open() {
    if (auto* box = shown()) return *box;
    auto box = create<QorGiftTollgateComponent>();
    box->setScale(constants().dialogScale());
    popUps().add(box, false, true);
    doubleTaps().screenChanged();
    instance<GiftPopUps>().box = box;
    return *box;
}
void QorGiftTollgateComponent::close() {
    if (!shown()) return;
    popUps().remove(*shown());
    doubleTaps().screenChanged();
}

// The box is rebuilt rather than updated. close() has to come first, since open() hands back a box
// that is still shown. The new box starts with isClaiming false.
void QorGiftTollgateComponent::renew() {
    if (auto* icon = getTollageteICON()) icon->refreshImage();
    if (!shown()) return;
    close();
    open();
}

void QorGiftTollgateComponent::construct() {
    QorUIGitTollgate::construct();
    initialize();
    btn_get_giftButton->listen(Event::triggered, {this, &QorGiftTollgateComponent::onGetGiftHandler});
    btn_close->listen(Event::triggered, {this, [] { close(); }});
    QorFunctionManager::registerFunction(QorGlobalDef::GET_TOLLGATE_GIFT,
                                         {this, &QorGiftTollgateComponent::getTollgateGiftResponse});
    // Without this, a claim that gets no reply would leave isClaiming set and the button dead
    // until the box is reopened.
    instance<ViewDispatcher>().listen(EventType::NO_REPLY, {this, [this] { isClaiming = false; }});
}
void QorGiftTollgateComponent::initialize() {
    for (auto& count : {txt_diamond, txt_star, txt_tried})
        count->setText("x 0");
    bool claimable = QorTollgateInfoManager::isGetGift();
    img_mc_icon->visible = claimable;
    btn_get_giftButton->touchable = claimable;
    auto gift = currentGift();
    // The player's tollgateID is one past the stages counted here, and the count is capped at the
    // goal: with id2 5, a tollgateID of 4 gives "3/5" and one of 9 gives "5/5".
    txt_tolltage_num->setText(gift ? fmt::format("{}/{}", std::min(player().tollgateID - 1, gift->id2), gift->id2) : "");
    if (gift) setArgs(*gift);
}
void QorGiftTollgateComponent::setArgs(const QorTollgateGIftData& gift) {
    const struct {
        int kind;
        TextField& count;
        const char *picture, *name;
    } rows[] = {{RewardKind::diamonds, *txt_diamond, "ui_tubiao_zuanshi_da", "buyDiamond"},
                {RewardKind::luckyStars, *txt_tried, "icon_3", "buyLucky"},
                {RewardKind::stamina, *txt_star, "icon_7", "buyFatigue"}};
    // initialize() runs again for each next gift, so the prizes of the last one must go first.
    dataVector.clear();
    for (auto [kind, count] : gift.prize) {
        for (auto& row : rows) {
            // A prize of a kind without a row is left out of both the texts and dataVector. A kind
            // without a prize keeps the "x 0" from initialize().
            if (row.kind != kind) continue;
            auto icon = plainIcon(kind, row.picture, Langue::getLangue(row.name), count);
            row.count.setText(icon->Num);
            dataVector.push_back(icon);
        }
    }
}

void QorGiftTollgateComponent::onGetGiftHandler() {
    if (isClaiming || !QorTollgateInfoManager::isGetGift()) return;  // a double tap would take the next gift unseen
    // When sendMessage() returns false the flag stays clear, and the next tap can try again.
    isClaiming = Message::sendMessage(create<CGet_tollgatePrize>());
}
void QorGiftTollgateComponent::getTollgateGiftResponse(Ref<SGet_tollgatePrize> reply) {
    constexpr const char* effect = "effect_baoxiangshanguang";
    constexpr int nextGiftAfter = 500;  // milliseconds
    img_mc_icon->visible = false;
    // A refused claim frees the button here. A good one keeps the flag until onPlayComplete(),
    // which turns away taps during the effect.
    isClaiming = reply->code == ReplyCode::ok;
    if (!isClaiming) return;

    auto& chest = *btn_get_giftButton;
    sparkle = animations().create(effect, assetMgr(), true);
    sparkle->name = "giftAminition";
    sparkle->setPlace(chest.x() + chest.width() / 2, chest.y() + chest.height() / 2);
    addUnder(sparkle, chest);
    sparkle->play(effect);
    sparkle->addCallback({this, &QorGiftTollgateComponent::onPlayComplete}, nextGiftAfter);
    chest.setUpState(getTexture("ui_shangcheng_jinxiangzikai"));
    auto award = create<AwardEffect>();
    // Handed over now, because initialize() refills dataVector with the next gift when the
    // effect's callback comes.
    award->vector = dataVector;
    award->veil = 0.75;  // the box's own texts lie right behind the prizes
    dialogs().open<GetGoodsAwardEffectDia>(award);
}
void QorGiftTollgateComponent::onPlayComplete() {
    isClaiming = false;
    initialize();
    if (auto* icon = getTollageteICON()) icon->refreshImage();
    sparkle->dispose();
    btn_get_giftButton->setUpState(getTexture("ui_shangcheng_jinxiangziguan"));
}

void QorGiftTollgateComponent::dispose() {
    // A second call must not unregister the handler or dispose the base again.
    if (disposed()) return;
    QorFunctionManager::removeFunction(QorGlobalDef::GET_TOLLGATE_GIFT,
                                       {this, &QorGiftTollgateComponent::getTollgateGiftResponse});
    QorUIGitTollgate::dispose();
    if (auto* icon = getTollageteICON()) icon->refreshImage();
}
