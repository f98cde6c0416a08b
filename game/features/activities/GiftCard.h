#pragma once
#include "game/features/activities/ActivityPage.h"
#include "game/framework/SpriterClip.h"
#include "game/protocol/Activities.h"
#include "game/tables/Activities.h"
#include "game/widgets/PrizeIcon.h"

// A card of 318 by 385 that offers one prize for doing something. How far the player is stands in its entry of the server's list.
class GiftCard : public ActivityView {
public:
    enum State : int { unearned, claimable, claimed };
    static Ref<GiftCard> named(std::string_view showClass);  // none for a name that is no card

    CONTROL(ground, image("ui_activities_card").untouchable());
    CONTROL(emblem, make<Image>().at(18, 14).untouchable());
    CONTROL(txt_title, label(28, Ink::title).at(116, 36).size(180, 44).bold().left().outline(Ink::outline).fit());
    CONTROL(contentTxt, label(19, Ink::paperText).at(32, 114).size(254, 118).fit());
    CONTROL(box, make<PrizeIcon>().at(27, 264));
    CONTROL(claimedStamp, image("ui_reward_yilingqu").at(30, 282).untouchable());
    CONTROL(receiveButton, Kit::mainButton(getLangue("signRewardReceiveButton")).at(139, 279));

    void setData(Ref<ActivityNum> row);

protected:
    GiftCard(std::string_view picture, std::string_view titleId);
    void addListenerHandler() override;
    virtual void showState() {}    // whatever follows from the entry, besides the prize
    virtual void onReceive() = 0;  // the button, or the prize itself, was tapped

    State state() const { return State(festValues->state); }
    void setState(int v);
    void moveOn(int step, int newState);       // after the prize of a step was taken
    Ref<FestPrizeData> prize(int step) const;  // none where the table has no such step
    Ref<FestPrizeData> currentPrize() const;   // the last one, when all steps are done

    Ref<ActivityNum> activity;
    Ref<FestValues> festValues;

private:
    void refresh();
    Ref<SpriterClip> glow;  // round the prize while it waits
};
