#pragma once
#include "game/features/activities/GiftCard.h"
#include "game/player/Message.h"

// Holds the card of a row of `ActivityNum`.
class ActivityGiftsItemRender : public Row {
public:
    void setData(const Value& v) override;

protected:
    DisplayObject* part(std::string_view name) override { return card ? card->find(name) : nullptr; }

private:
    Ref<GiftCard> card;
};

// The gift cards that the server has open, two to a page.
class ActivityGifts : public ActivityPage {
public:
    CONTROL(cards, list(652, 385).at(14, 24));
    CONTROL(btn_left, button("ui_button_next").size(53, 50).at(268, 417).mirrored().hidden());
    CONTROL(txt_page, label(22, Ink::value).at(280, 425).size(120, 34).bold());
    CONTROL(btn_right, button("ui_button_next").size(53, 50).at(412, 417).hidden());
    CONTROL(emptyNote, Kit::emptyNote(getLangue("activity_none"), 679, 480));

    void scrollToPageIndex(int card) override { firstCard = card; }  // counts cards, not pages
    int pageIndex() const override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override { Message::sendMessage(create<CDiamondFest>()); }

private:
    void showCards(Ref<SDiamondFest> reply);
    void turnPage(int by);
    void showPageNumber();

    int firstCard = 0;
};
