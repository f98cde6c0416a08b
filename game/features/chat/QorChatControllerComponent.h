#pragma once
#include "engine/core/Timer.h"
#include "engine/display/Sprite.h"

// Holds the mini box or the full panel of the chat, and the pause between two lines to the world. It lives in the chat layer,
// above the dialogs, so it makes room whenever one of them opens.
class QorChatControllerComponent : public Sprite {
public:
    static QorChatControllerComponent* current();  // null while there is none
    static void open();
    static void close();

    Timer& getTimer() const { return *timer; }
    bool timerRunning() const { return timer->running(); }
    int getInterval() const { return pause - timer->count(); }  // the seconds of the pause that are left
    void resetTimer();                                          // a pause of the whole length begins
    void dispose() override;

protected:
    void construct() override;
    DisplayObject* part(std::string_view name) override;  // "mini" or "panel", whichever shows

private:
    void showMiniBox();
    void showPanel();
    void replaceView(Ref<Sprite> by, const char* viewName);
    Ref<Sprite> view;
    Ref<Timer> timer;
    int pause = 0;  // in seconds
};
