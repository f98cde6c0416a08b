#pragma once
#include "game/features/tavern/PriceButton.h"
#include "game/features/tavern/SoulWheel.h"

class DestinyViewBase : public View {
public:
    CONTROL(wheel, make<SoulWheel>().at(38, 108).set(&SoulWheel::setScale, 0.92));
    CONTROL(tag_normal, Kit::parchment(366, 92).at(552, 124));
    CONTROL(desTxt, label(19, Ink::paperText).at(572, 132).size(328, 76).left().fit().text(getLangue("DESTINY_RULE_DES")));

    CONTROL(goldWell, Kit::well(366, 112).at(552, 228));
    CONTROL(buyTitle_2, label(23, Ink::highlight).at(568, 238).size(160, 34).bold().left().text(getLangue("Gold_extraction")));
    CONTROL(leftTmiesTitle,
            label(17, Ink::label).at(568, 274).size(90, 26).bold().left().text(getLangue("Gold_extraction_times")));
    CONTROL(leftTmies, label(18, Ink::value).at(654, 274).size(78, 26).bold().left().fit());
    CONTROL(buyTimeTitle, label(17, Ink::label).at(568, 302).size(90, 26).bold().left().text(getLangue("Activation_countdown")));
    CONTROL(buyTimeNum, label(18, Ink::value).at(654, 302).size(78, 26).bold().left().fit());
    CONTROL(buyBtn_2, make<PriceButton>().at(734, 254));

    CONTROL(diamondWell, Kit::well(366, 80).at(552, 348));
    CONTROL(buyTitle_1, label(23, Ink::highlight).at(568, 371).size(160, 34).bold().left().text(getLangue("Diamond_extraction")));
    CONTROL(buyBtn_1, make<PriceButton>().at(734, 358));

    CONTROL(allWell, Kit::well(366, 80).at(552, 436));
    CONTROL(buyTitle_0, label(23, Ink::highlight).at(568, 459).size(160, 34).bold().left().text(getLangue("A_key_extraction")));
    CONTROL(buyBtn_0, make<PriceButton>().at(734, 446));

    CONTROL(refreshWell, Kit::well(366, 86).at(552, 524));
    CONTROL(fushTitle, label(23, Ink::value).at(568, 534).size(160, 34).bold().left().text(getLangue("refresh")));
    CONTROL(fushTimeTitle, label(17, Ink::label).at(568, 570).size(90, 26).bold().left().text(getLangue("Auto_Refresh")));
    CONTROL(fushTime, label(18, Ink::value).at(654, 570).size(78, 26).bold().left().fit());
    CONTROL(fushBtn, make<PriceButton>(PriceButton::slate).at(734, 537));
};

// The tavern's third tab: nine souls on a wheel, drawn one at a time for coins or diamonds, or all at once.
class DestinyView : public DestinyViewBase {
public:
    Signal<bool> onRunning;  // while the wheel runs for the player, he is to see it out
    void initData();         // when the tab is shown

protected:
    void addListenerHandler() override;
    void hide() override;

private:
    enum class Draw { gold = 1, diamond, all };
    enum class Wheel { present, fresh };
    enum class Motion { none, byItself, byPlayer };  // what has set the wheel going

    void updata();
    void showDrawsLeft();
    void showCountdowns();
    void setRunning(Motion v);

    void askForWheel(Wheel which, Motion cause = Motion::none);
    void askForDraws();
    void refreshTapped();
    void buyRefresh();
    void wheelRanOut();
    void wheelCame(Ref<SHerosoul> reply);

    void wheelSpun();
    void askToDraw(Draw kind);
    bool mayDraw(Draw kind);
    void drawn(Ref<SGetherosoul> reply);
    void showAllDrawn();
    void showOneDrawn(int pos);
    void lightStopped();
    void showWinnings();

    SoulWheel::Souls flyList;  // won, and still shown in their cells
    bool isInitData = false;
    bool wasInDoubt = true;     // the wheel, before the last request for one
    bool wantsAnother = false;  // he has tapped for one, and the server is still to tell of the present one
    Motion running = Motion::none;
    Motion refresh = Motion::none;  // the wheel that was asked for replaces one that the player sees
    bool expiryWatched = false;     // the wheel's countdown was seen running, so its end calls for a new wheel
    Draw _type = Draw::gold;        // the reply does not repeat it
};
