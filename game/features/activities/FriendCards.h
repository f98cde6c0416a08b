#pragma once
#include <array>
#include "game/features/activities/GiftCard.h"

// The cards whose progress the server counts: days, friends who were invited, the friend who invited.

// Four milestones of days on a bar, each with a prize.
class FriendLogin : public GiftCard {
public:
    FriendLogin() : GiftCard("denglu", "activity_login") {}

    CONTROL(track, image("ui_activities_diamond_search_denglu1").at(40, 203).untouchable());
    CONTROL(parImage, image("ui_activities_diamond_search_denglu2").at(48, 205).untouchable());

protected:
    void init() override;
    void addListenerHandler() override;
    void showState() override;
    void onReceive() override;

private:
    struct Milestone {
        Ref<Image> marker;
        Ref<TextField> days;
    };
    void received(Ref<SLoginGetPrize> reply);

    std::array<Milestone, 4> milestones;
};

// The player's own invitation code, and prizes for the friends who have entered it.
class FriendCode : public GiftCard {
public:
    FriendCode() : GiftCard("yaoqingyonghu", "activity_invite") {}

    CONTROL(youCodeTxt, label(18, Ink::paperText).at(30, 174).size(126, 32).bold().right().text(getLangue("youCode")));
    CONTROL(codePlate, Kit::plate(124, 34).at(158, 173));
    CONTROL(codeTxt, label(20, Ink::highlight).at(166, 173).size(108, 34).bold().fit());
    CONTROL(herosTxt, label(18).at(32, 209).size(254, 28).bold());

protected:
    void init() override;
    void addListenerHandler() override;
    void showState() override;
    void onReceive() override;

private:
    void received(Ref<SInviteGetPrize> reply);
};

// A prize for naming the friend who invited the player.
class BindingGoodFriend : public GiftCard {
public:
    BindingGoodFriend() : GiftCard("bangding", "activity_bind") {}

protected:
    void addListenerHandler() override;
    void onReceive() override;

private:
    void bound(Ref<SInviteVerify> reply);
    void received(Ref<SVerifyGetPrize> reply);
};
