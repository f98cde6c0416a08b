/*
 * Turns a class name from the tables into a new page, and the code of a claim into a tip. An
 * unknown name gives null, which the caller must check.
 */
#include "game/features/activities/ActivityPage.h"
#include "game/features/activities/ActivityCodeView.h"
#include "game/features/activities/ActivityFirstPay.h"
#include "game/features/activities/ActivityGifts.h"

void ActivityView::showClaimResult(int code) {
    // The order is the protocol: the server's codes 0 to 3 in turn.
    enum { received, notEarned, receivedBefore, bagFull };
    addTips(code,
            {{received, "signRewardSucceed"}, {notEarned, "notReceive"}, {receivedBefore, "useReceive"}, {bagFull, "packFulls"}});
}

// The names come from tables that are downloaded, so they reach these classes only.
Ref<ActivityPage> ActivityPage::named(std::string_view showClass) {
    if (showClass == "ActivityFirstPay") return create<ActivityFirstPay>();
    if (showClass == "ActivityGifts") return create<ActivityGifts>();
    if (showClass == "ActivityCodeView") return create<ActivityCodeView>();
    return nullptr;
}
