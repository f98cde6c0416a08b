#pragma once
#include "game/widgets/Kit.h"

// A wide button that bears its price, or else is grey and says why nothing is for sale. Its "triggered" bubbles.
class PriceButton : public Sprite {
public:
    enum Look { warm, slate };
    explicit PriceButton(Look look = warm) : look(look) {}
    void showPrice(int currency, int amount);
    void showState(std::string_view words);

private:
    Look look;

public:
    CONTROL(face, look == warm ? Kit::mainButton(" ", Kit::wide) : Kit::slateButton(" ", Kit::wide));
    CONTROL(icon, make<Image>().at(22, 10).size(36, 36).untouchable());
    CONTROL(price, label(24, Ink::button).at(56, 8).size(100, 38).bold().fit().outline(Ink::outline, 1.5));
};
