#pragma once
#include <deque>
#include "engine/controls/Layout.h"
#include "game/player/QorMessageInfoManager.h"

// A bar near the top of the screen through which one text runs from right to left. Touches pass through it.
class QorUIMessageNotice : public Sprite, public Animatable {
public:
    static constexpr double barWidth = 723, barHeight = 38;
    CONTROL(bar, image("ui_chat_bottom"));
    CONTROL(window, group().set(&Sprite::setClipRect, Box{14, 0, barWidth - 28, barHeight}));
    Ref<Sprite> moving = group().at(barWidth, 0);
    Ref<TextField> txt_noticeTxt = label(24).size(1200, 37).left().shortened();

    void addIcon(std::string_view texture);  // runs ahead of the text
    void run(std::string_view markup, Callback<> done);
    void advanceTime(double) override;  // keeps clear of the city's money and of the dialogs' tabs
    bool givesWay = false;              // runs below the system's banner while that shows

protected:
    void construct() override;
};

// Shows lines of one channel over whatever screen is open, one after another.
class ChatBanner : public Object {
public:
    const Ref<QorUIMessageNotice>& shown() const { return notice; }  // none while it rests

protected:
    void construct() override;
    virtual void initMessage(QorUIMessageNotice& bar, const SChat& line, Callback<> done) = 0;
    virtual void showNext() = 0;
    void show(const SChat& line);
    Ref<QorMessageInfo> takeOldest();
    static bool inGame();  // neither at the login nor loading
    std::deque<Ref<QorMessageInfo>> messages;

private:
    void passed();
    void close();
    void forgetAll();  // logout: what waits was meant for the account
    Ref<QorUIMessageNotice> notice;
};

// What players call out by horn. What they call while the game loads is only in the chat.
class QorMessageHornComponent : public ChatBanner {
protected:
    void construct() override;
    void initMessage(QorUIMessageNotice& bar, const SChat& line, Callback<> done) override;
    void showNext() override;

private:
    void open(Ref<QorMessageInfo> line);
};

// The system's notices. Those that come while the game loads wait for the city.
class QorMessageSystemComponent : public ChatBanner {
public:
    static void checkMsg() { instance<QorMessageSystemComponent>().showNext(); }

protected:
    void construct() override;
    void initMessage(QorUIMessageNotice& bar, const SChat& line, Callback<> done) override;
    void showNext() override;

private:
    void open(Ref<QorMessageInfo> line);
};
