/*
 * Shows the gift cards that the server has open in a list that turns by whole pages. `showCards`
 * joins the ids of the reply with their table rows, and each row builds the card that its class
 * name asks for. Positions count cards from 0 when the page is left or reopened, but the arrows
 * and the number below count pages of two.
 */
#include "game/features/activities/ActivityGifts.h"
#include <cmath>
#include <map>
#include "engine/core/Log.h"

namespace {

// Two cards fill the list's width exactly: 4 + 318 + 8 + 318 + 4 = 652. Change these with the
// list's size, or the pages no longer begin at a card.
constexpr double cardWidth = 318, cardGap = 8;

}  // namespace

void ActivityGiftsItemRender::setData(const Value& v) {
    Row::setData(v);
    auto activity = v.as<Ref<ActivityNum>>();
    if (!activity) return;
    removeAll(true);
    card = GiftCard::named(activity->showClass);
    if (!card) return logWarning("The gift {} has no card.", activity->id);
    card->setData(activity);
    add(card);
}

// The cards are few. All are kept, so that none forgets what was done on it while another page is looked at.
void ActivityGifts::init() {
    cards->setRows<ActivityGiftsItemRender>({.order = Tiles::columns,
                                             .w = cardWidth,
                                             .h = 385,
                                             .gapX = cardGap,
                                             .left = cardGap / 2,
                                             .right = cardGap / 2,
                                             .all = true});
    cards->setPolicy(Scroller::on, Scroller::off);
    cards->setPaging(true);
}

void ActivityGifts::addListenerHandler() {
    addViewListener(btn_left, Event::triggered, [this] { turnPage(-1); });
    addViewListener(btn_right, Event::triggered, [this] { turnPage(1); });
    addViewListener(cards, Event::scroll, &ActivityGifts::showPageNumber);
    addServerListener(&ActivityGifts::showCards);
}

void ActivityGifts::showCards(Ref<SDiamondFest> reply) {
    // Sorted by id, and an id sent twice gives one card.
    std::map<int, Ref<ActivityNum>> open;
    for (auto& entry : reply->ids) {
        if (ActivityNum::hash().containsKey(entry->id))
            open[entry->id] = ActivityNum::hash().getValue(entry->id);
        else
            logWarning("The gift {} is not in the tables.", entry->id);
    }
    Value::List rows;
    for (auto& [id, row] : open) {
        // The row is all that a card is given, so the reply's values travel on it.
        row->ids = reply->ids;
        row->code = reply->code;
        row->loadUrl = reply->loadUrl;
        row->ratingUrl = reply->ratingUrl;
        rows.push_back(row);
    }
    emptyNote->visible = rows.empty();
    cards->setData(std::move(rows));
    // The wish is used up here; a later reply begins at the first card. Card 3 lies at 3 * 326 =
    // 978.
    cards->setHorizontalPosition(std::exchange(firstCard, 0) * (cardWidth + cardGap));
    cards->validate();
    showPageNumber();
}

int ActivityGifts::pageIndex() const { return int(std::round(cards->horizontalPosition() / (cardWidth + cardGap))); }

// The list may have begun between two pages: then the next whole page comes.
void ActivityGifts::turnPage(int by) {
    constexpr double seconds = 0.3;
    if (cards->isScrolling()) return;
    double page = cards->horizontalPosition() / cards->width();
    // At 978 of a width of 652 the page is 1.5: right goes to floor 1 + 1 = 2, left to ceil 2 - 1
    // = 1.
    cards->scrollToPage(int(by > 0 ? std::floor(page) : std::ceil(page)) + by, seconds);
}

void ActivityGifts::showPageNumber() {
    setVisible({btn_left, btn_right, txt_page}, cards->pageCount() > 1);
    btn_left->setEnabled(cards->horizontalPosition() > 0);
    btn_right->setEnabled(cards->horizontalPosition() < cards->maxHorizontalPosition());
    txt_page->setText(fmt::format("{} / {}", cards->pageIndex() + 1, cards->pageCount()));
}
