#include "game/features/activities/ActivityPage.h"
#include "game/features/activities/ActivityCodeView.h"
#include "game/features/activities/ActivityFirstPay.h"
#include "game/features/activities/ActivityGifts.h"
#include "game/framework/CodeError.h"
#include "game/protocol/GameSocket.h"
#include "game/widgets/RollTips.h"

void ActivityView::showClaimResult(int code) {
    addTips(code, {{ReplyCode::ok, "signRewardSucceed"}, {1, "notReceive"}, {2, "useReceive"}, {3, "packFulls"}},
            codeErrorTip(code));
}

// The names come from tables that are downloaded, so they reach these classes only.
Ref<ActivityPage> ActivityPage::named(std::string_view showClass) {
    if (showClass == "ActivityFirstPay") return create<ActivityFirstPay>();
    if (showClass == "ActivityGifts") return create<ActivityGifts>();
    if (showClass == "ActivityCodeView") return create<ActivityCodeView>();
    return nullptr;
}
