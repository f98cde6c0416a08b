/*
 * Builds each gift card from its class name and keeps it in step with its entry in the server's
 * list. setData finds that entry once, and from then on festValues holds the step and the state. A
 * change made through setState or moveOn ends in refresh, which redraws the prize, the glow and
 * the stamp and then lets the subclass add its own part.
 */
#include "game/features/activities/GiftCard.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/activities/FriendCards.h"
#include "game/features/activities/VisitCards.h"
#include "game/widgets/ScreenEffects.h"

Ref<GiftCard> GiftCard::named(std::string_view showClass) {
    if (showClass == "BindingGoodFriend") return create<BindingGoodFriend>();
    if (showClass == "FriendCode") return create<FriendCode>();
    if (showClass == "FriendLogin") return create<FriendLogin>();
    if (showClass == "TamselChannel") return create<TamselChannel>();
    if (showClass == "FaceBookChannel") return create<FaceBookChannel>();
    if (showClass == "Rating") return create<Rating>();
    return nullptr;
}

GiftCard::GiftCard(std::string_view picture, std::string_view titleId) {
    emblem->setTexture(getTexture(fmt::format("ui_activities_diamond_search_{}", picture)));
    emblem->fitTexture();
    txt_title->setText(getLangue(titleId));
    box->txt_name->visible = false;
    glow = control("glow", loopingEffect(selectionGlow));
    glow->setPlace(box->x() + box->frame->width() / 2, box->y() + box->frame->height() / 2);
}

void GiftCard::addListenerHandler() { addViewListener(receiveButton, Event::triggered, &GiftCard::onReceive); }

void GiftCard::setData(Ref<ActivityNum> row) {
    activity = row;
    // The row needs an entry with its own id, because refresh reads through festValues. Once
    // found, that entry is kept when setData is called again.
    for (auto& entry : row->ids) {
        if (!festValues && entry->id == row->id) festValues = entry;
    }
    contentTxt->setText(row->caption);
    refresh();
}

void GiftCard::setState(int v) {
    festValues->state = v;
    refresh();
    doubleTaps().buttonChanged();
}

// The step is stored first, since setState redraws at once and currentPrize starts from num.
void GiftCard::moveOn(int step, int newState) {
    festValues->num = step;
    setState(newState);
}

Ref<FestPrizeData> GiftCard::prize(int step) const {
    auto key = joined(activity->id, step);
    return FestPrizeData::hash().containsKey(key) ? FestPrizeData::hash().getValue(key) : nullptr;
}

Ref<FestPrizeData> GiftCard::currentPrize() const {
    // With prizes for steps 1 to 4 and num at 5, step 5 finds nothing and step 4 is returned.
    for (int step = festValues->num; step > 0; --step) {
        if (auto found = prize(step)) return found;
    }
    return nullptr;
}

void GiftCard::refresh() {
    if (auto current = currentPrize()) box->setPrize(current->ReceiveType, current->num);
    glow->visible = state() == claimable;
    claimedStamp->visible = state() == claimed;
    showState();
}
