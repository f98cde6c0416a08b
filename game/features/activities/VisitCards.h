#pragma once
#include "game/features/activities/GiftCard.h"

// The cards that send the player out of the game: to share it, to like its page, to rate it. The first press does that and
// reports it, the second claims the prize.

// Shares an invitation. After a prize, a clock runs until the next share counts.
class TamselChannel : public GiftCard {
public:
    TamselChannel() : GiftCard("tamsel", "activity_share") { contentTxt->setHeight(88); }

    CONTROL(cdTxt, label(19, Ink::paperValue).at(32, 202).size(254, 32).bold());

protected:
    void addListenerHandler() override;
    void show() override { startClock(festValues->val); }
    void showState() override;
    void onReceive() override;

private:
    void share();
    void received(Ref<STamselSharePrize> reply);
    void startClock(int seconds);
    void updateTime();
    int secondsLeft() const;

    std::int64_t readyAt = 0;  // milliseconds of the system's clock
    int nextTick = 0;
};

// Leads to the game's page in the social network.
class FaceBookChannel : public GiftCard {
public:
    FaceBookChannel() : GiftCard("facebook", "activity_like") {}

protected:
    void addListenerHandler() override;
    void showState() override;
    void onReceive() override;

private:
    void reported(Ref<STamselShare> reply);
    void received(Ref<STamselSharePrize> reply);
    void answered(int id, int code, State reached);
};

// Leads to the page where the game is rated.
class Rating : public GiftCard {
public:
    Rating() : GiftCard("pingxing", "activity_rate") {}

protected:
    void addListenerHandler() override;
    void showState() override;
    void onReceive() override;

private:
    void reported(Ref<SGrade> reply);
    void received(Ref<SGradeGetPrize> reply);
};
