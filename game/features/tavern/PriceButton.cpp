/*
 * Switches a button between two faces: a price enables it and a state disables it, and each clears
 * what the other had shown.
 */
#include "game/features/tavern/PriceButton.h"
#include "game/framework/StringUtil.h"
#include "game/widgets/Res.h"

void PriceButton::showPrice(int currency, int amount) {
    face->setEnabled(true);
    face->setText("");
    icon->visible = true;
    icon->setTexture(Res::getGoldPhoto(currency));
    price->setText(amountText(amount));
}

void PriceButton::showState(std::string_view words) {
    face->setEnabled(false);
    face->setText(words);
    icon->visible = false;
    price->setText("");
}
