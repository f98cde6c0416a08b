/*
 * Shows the prizes of the first purchase from the `FirstPay` table and drives the one button below
 * them. The server's state reply decides whether a tap claims the prizes or opens the page for
 * buying diamonds. The button stays hidden until the first such reply.
 */
#include "game/features/activities/ActivityFirstPay.h"
#include "engine/core/Log.h"
#include "game/framework/CodeError.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/FontJFData.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/Screen.h"
#include "game/player/Message.h"
#include "game/tables/Kinds.h"
#include "game/widgets/PrizeIcon.h"
#include "game/widgets/Res.h"

void ActivityFirstPay::init() {
    changeFontJ2f(*this);
    for (auto& row : FirstPay::hash().values())
        addPrize(*row);
}

void ActivityFirstPay::addPrize(const FirstPay& row) {
    constexpr int across = 4, slots = 8;
    constexpr double left = 65, top = 146, stepX = 153, stepY = 128;
    constexpr int firstOfGoods = 100;  // the types below are currencies, which have the plain frame
    if (row.id < 1 || row.id > slots) return logWarning("The first charge has no place {}.", row.id);
    int column = (row.id - 1) % across;
    int line = (row.id - 1) / across;
    auto slot = make<PrizeIcon>().at(left + stepX * column, top + stepY * line).it;
    add(slot);
    if (row.tid == RewardKind::coins || row.tid == RewardKind::diamonds) return slot->setPrize(row.tid, row.num);

    bool isHero = row.tid == RewardKind::hero;
    // For a hero the second value picks which hero; for other kinds it is the amount.
    auto prize = rewardIcon(row.tid, isHero ? row.heroType : row.num);
    if (!prize) return;
    if (isHero) {
        prize->Name = row.name;
        prize->QualityTrue = Res::getQualityHeroTextures(row.quality);
    } else if (row.tid < firstOfGoods) {
        frameIcon(*prize, QorGlobalDef::QUALITY_ONE);
    }
    slot->setPrize(prize);
}

void ActivityFirstPay::addListenerHandler() {
    addViewListener(Recharge, Event::triggered, &ActivityFirstPay::onRecharge);
    addContextListener(EventType::UPDATE_VIP, &ActivityFirstPay::vipChanged);
    addServerListener(&ActivityFirstPay::showState);
    addServerListener(&ActivityFirstPay::claimed);
}

void ActivityFirstPay::onRecharge() {
    if (isReceive)
        Message::sendMessage(create<CFirstPayPrize>());
    else
        dialogs().open(Screen::vip, VipPage::charge);
}

// The purchase is made above this page, which must not ask for another one afterwards.
void ActivityFirstPay::vipChanged() {
    // Buying changes the VIP state, and the new reply turns the button to claiming. Once it claims
    // there is nothing more to ask.
    if (!isReceive) sendMessage(create<CFirstPayStart>());
}

void ActivityFirstPay::showState(Ref<SFirstPayStart> reply) {
    enum { waits, notCharged, taken };
    Recharge->visible = true;
    // Codes above 2 are errors: they give a tip and leave `isReceive` and the caption as they
    // were.
    if (reply->code > taken) return addTips(codeError(reply->code));
    // Also true when the prizes were taken: a tap then sends the claim, and the server's answer is
    // shown.
    isReceive = reply->code != notCharged;
    auto caption = replyTip(reply->code, {{waits, "okUse"}, {notCharged, "Recharge"}, {taken, "alreadyUse"}});
    Recharge->setText(FontJFData::changeJtFont(getLangue(caption)));
}

void ActivityFirstPay::claimed(Ref<SFirstPayPrize> reply) {
    showClaimResult(reply->code);
    if (reply->code == ReplyCode::ok) Recharge->setText(getLangue("alreadyUse"));
}
