#pragma once
#include "game/framework/View.h"

// The floating tip: one line that rises in the middle of the screen, stays a moment and fades. A newer one replaces it.
class RollTips : public View {
public:
    static constexpr unsigned yellow = 0xFAFF7E;
    static void add(std::string_view info, unsigned color = yellow);      // a shortage also opens where more is sold
    static void addLangue(std::string_view id, unsigned color = yellow);  // the id itself when it has no text
    static void showTips(std::string_view id, unsigned color = yellow);   // never opens anything
    static void addNoOpenInfo(int pointId);                               // a feature that this stage opens later
    static void floatAboveMessage();        // its box has just opened, and the words of both are to be read
    static void whenFree(Callback<> tell);  // at once, or after the tip that floats: for news that nobody waits for

    double delayTime = 1.5;  // seconds it stays
    int distance = 20;       // pixels it rises

protected:
    void init() override;

private:
    void addInfo(std::string_view info, unsigned color);
    void rise();
    void fade();
    void end();
    Signal<> onEnd;
    Ref<Image> strip;
    Ref<TextField> txt_tips;
};
