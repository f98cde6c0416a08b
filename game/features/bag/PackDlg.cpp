/*
 * Runs the bag as a cycle of modes: browsing, marking, selling while a reply is awaited, flying
 * while the sold pictures travel, and browsing again. A change of tab, page or goods leads to
 * `bagChanged`, which takes a new snapshot and redraws the page, except during selling.
 * `selectList` holds the marks, and `widgetList` the ids of the sale under way. The guide's
 * methods at the end lead a new player through buying a row.
 */
#include "game/features/bag/PackDlg.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/EquipMessage.h"
#include "game/player/GoodsMessage.h"
#include "game/protocol/Orbs.h"
#include "game/widgets/BaseIcon.h"

CLASS(PackDlg)

namespace {

// Indexed by tab, so its order must follow that of `tabs`; its size is also the limit in
// `tabAskedFor`.
constexpr int bagOfTab[] = {BagTab::equipment, BagTab::props, BagTab::materials};
constexpr int forward = 1, backward = -1;

// The guide teaches the first purchase of a row, and no other.
bool hasBoughtARow() {
    constexpr int cellsOfABeginner = 16;
    return Bags::openCells(BagTab::equipment) > cellsOfABeginner;
}

// The guide's script gives its numbers as texts.
int tabAskedFor(const Value& parameter) {
    // A list is unwrapped to its first element, and an empty one means the first tab. A number out
    // of range does too: 2 opens the materials, 3 falls back to 0.
    if (parameter.is<Value::List>()) return parameter.list().empty() ? 0 : tabAskedFor(parameter.list().front());
    int tab = toWhole(parameter);
    return tab >= 0 && tab < int(std::size(bagOfTab)) ? tab : 0;
}

}  // namespace

void PackDlg::init() {
    isVisible = true;
    tabs->tabBtns().at(1)->name = "goods";
    currentPage = &dynamic_cast<PackGrids&>(pageList->page());
    seller->onPress.add({this, &PackDlg::onSell});
    seller->onCancel.add({this, &PackDlg::onCancelSelect});
    // A coming page is filled while `currentPageNumber` still holds the old one; the number moves
    // in `pageTurned`. `currentNext` and `Prev` step forward, `currentPrev` and `Next` backward.
    pageList->currentNext.add({this, [this](Sprite& page) { pageComes(page, forward); }});
    pageList->currentPrev.add({this, [this](Sprite& page) { pageComes(page, backward); }});
    pageList->Prev.add({this, [this](Sprite& page) { pageTurned(page, forward); }});
    pageList->Next.add({this, [this](Sprite& page) { pageTurned(page, backward); }});
}

void PackDlg::addListenerHandler() {
    PackDlgBase::addListenerHandler();
    addViewListener(tabs, Event::change, &PackDlg::showTab);
    addViewListener(pageList, Event::triggered, &PackDlg::onSelect);
    addViewListener(Recharge, Event::triggered, [] { dialogs().open(Screen::vip, VipPage::charge); });
    // A missing reply has to end the selling mode, in which `onSell` and `bagChanged` do nothing.
    addContextListener(EventType::NO_REPLY, &PackDlg::keepMarked);
    addContextListener(EventType::NOTIFY_FORGE_EQUIP, &PackDlg::showTab);

    // Sales, forging, the feeding of orbs and the purchase of rows go on in the dialogs above.
    for (auto change : {EventType::UPDATE_GOODS, EventType::SELL_GOODS})
        addContextListener(change, &PackDlg::bagChanged);
    for (int change : {SJewelry::CMD, SBags::CMD})
        addServerListener(change, &PackDlg::bagChanged);
}

void PackDlg::initObserver() { observe(&PackDlg::sold); }

void PackDlg::show() { tabs->setSelectedIndex(tabAskedFor(_parameter)); }

DisplayObject* PackDlg::part(std::string_view name) { return name == "page" ? currentPage.get() : PackDlgBase::part(name); }

// What is shown.

void PackDlg::showTab() {
    // Only the type is set here; the items follow when `onCancelSelect` reaches `bagChanged`.
    bag.type = bagOfTab[tabs->selectedIndex()];
    currentPageNumber = 1;
    onCancelSelect();
}

void PackDlg::showPage() {
    // The cells come first because the marks are checked against them; the marks and the status
    // then use the shortened list.
    currentPage->addGoodIcon(bag.items, bag.openGrid(), currentPageNumber);
    std::erase_if(selectList, [this](int id) { return !currentPage->cellOf(id); });  // nothing is sold unseen
    currentPage->showMarks(selectList);
    rockWhileMarking(*currentPage);
    showPageMarks();
    showStatus();
}

void PackDlg::rockWhileMarking(PackGrids& page) const {
    page.stopTween();
    if (mode == Mode::marking) page.tween();
}

void PackDlg::showPageMarks() {
    constexpr double markGap = 12;
    auto marks = create<PageView>(bag.pageCount(), markGap);
    marks->setSelectedIndex(currentPageNumber - 1);
    // Centres the marks on their group, whose x of 479 is the middle of the well: 40 + 878 / 2.
    marks->setX(-marks->width() / 2);
    if (pageMarks->count() > 0) pageMarks->at(0).dispose();
    pageMarks->add(marks);
}

void PackDlg::showStatus() {
    bool hasMarks = !selectList.empty();
    seller->showMarked(hasMarks);
    _closeButton->touchable = !hasMarks;  // they are sold or given up first
    txt_used->setText(fmt::format("{}{} / {}", getLangue("bag_Used"), bag.items.size(), bag.openGrid()));
    txt_hint->setColour(hasMarks ? Ink::paperValue : Ink::paperText);
    txt_hint->setBold(hasMarks);
    if (hasMarks) {
        txt_hint->setText(Langue::filled("bag_Marked", selectList.size(), amountText(bag.worth(selectList))));
    } else if (mode != Mode::marking) {
        txt_hint->setText(getLangue(bag.items.empty() ? "bag_Empty" : "bag_Browsing"));
    } else {
        txt_hint->setText(getLangue("bag_Marking"));
    }
}

void PackDlg::bagChanged() {
    // The server takes what is sold before it answers; the items stay in their cells until they fly from there.
    if (mode == Mode::selling) return;
    // The page number and the marks are kept; `showPage` drops the marks whose items are gone.
    bag = BagContents::of(bag.type);
    showPage();
}

// Wraps around at both ends. Of 4 pages, forward from 4 gives 8 % 4 + 1 = 1, and backward from 1
// gives 3 % 4 + 1 = 4. Adding the page count keeps the dividend from going negative, and the count
// is at least 1.
int PackDlg::pageBeside(int step) const { return (currentPageNumber - 1 + step + bag.pageCount()) % bag.pageCount() + 1; }

void PackDlg::pageComes(Sprite& page, int step) {
    auto& coming = dynamic_cast<PackGrids&>(page);
    coming.addGoodIcon(bag.items, bag.openGrid(), pageBeside(step));
    rockWhileMarking(coming);
}

void PackDlg::pageTurned(Sprite& page, int step) {
    // The old page is stilled while `currentPage` still points to it. The new one must be in place
    // before `onCancelSelect`, which drops the marks and redraws the current page.
    currentPage->stopTween();
    currentPage = &dynamic_cast<PackGrids&>(page);
    currentPageNumber = pageBeside(step);
    onCancelSelect();
}

void PackDlg::onSelect(Event& event) {
    auto* cell = dynamic_cast<PackGrid*>(dynamic_cast<DisplayObject&>(*event.target).parent());
    // The cell is the parent of what was tapped; any other parent gives null. Taps during a slide
    // are ignored.
    if (!cell || pageList->isTriggered() || pageList->isSliding()) return;
    // A locked cell offers a row in every mode. Items answer only while browsing or marking, and
    // an empty open cell does nothing.
    if (cell->isOff()) {
        offerRow();
    } else if (cell->data() && mode == Mode::marking) {
        toggleMark(*cell->data());
    } else if (cell->data() && mode == Mode::browsing) {
        isVisible = true;
        dialogs().open(Screen::itemInfo, cell->data());
    }
}

// Once a row is bought the bag no longer stays beneath other dialogs: too few diamonds lead to the charge page.
Ref<PackTips> PackDlg::offerRow() {
    isVisible = true;
    auto question = PackTips::offerRow(bag.type);
    // There may be no question to ask; callers then get null.
    if (question) question->onOk.add({this, [this] { isVisible = false; }}, true);
    return question;
}

// Selling several items at once.

void PackDlg::onSell() {
    if (mode == Mode::browsing)
        startMarking();
    else if (mode == Mode::marking)
        sellMarked();
}

void PackDlg::startMarking() {
    // Marks are confined to the page shown, so an empty page has nothing to mark, even if others
    // are full.
    if (currentPage->isEmpty()) return addTips("currentPageNogoods");
    mode = Mode::marking;
    seller->setMarking(true);
    showPage();
}

void PackDlg::toggleMark(const WidgetData& item) {
    if (item.Price == 0) return addTips("cantSell");
    // Nothing erased means that the item was not marked yet, so it is added; otherwise the tap has
    // taken its mark away.
    if (std::erase(selectList, item.id) == 0) selectList.push_back(item.id);
    currentPage->showMarks(selectList);
    showStatus();
}

void PackDlg::sellMarked() {
    if (selectList.empty()) {
        addTips("noSelectSellGoods");
        return onCancelSelect();
    }
    // While an earlier sale waits, or if sending fails, the mode and the marks stay as they are.
    if (!widgetList.empty() || !EquipMessage::sendSellItems(bag.type, selectList)) return;
    // A copy, so that `selectList` survives a refusal and `keepMarked` can show the same marks
    // again.
    widgetList = selectList;
    mode = Mode::selling;
    currentPage->stopTween();
}

// The tips and the sound come from the equipment handler, which hears every sale.
void PackDlg::sold(Ref<SOversellItem> reply) {
    // Emptied before any return: a change of tab may have ended the selling mode, and `sellMarked`
    // refuses the next sale until this list is empty.
    auto ids = std::exchange(widgetList, {});
    if (mode != Mode::selling) return;
    if (reply->code != ReplyCode::ok) return keepMarked();
    for (int id : ids) {
        if (auto* cell = currentPage->cellOf(id)) flyToSeller(*cell);
    }
    // The pictures have been copied from the cells by now, so these may be refilled. The mode has
    // to change before `bagChanged`, which would otherwise return at once.
    mode = Mode::flying;
    selectList.clear();
    bagChanged();
    auto landed = [this] {
        // The player may have changed tab or page during the flight; the mode is then no longer
        // flying, and there is nothing left to finish.
        if (mode == Mode::flying) seller->finish({this, &PackDlg::onCancelSelect});
    };
    delayCall(landed, BatchSaleButton::flightSeconds);
}

void PackDlg::keepMarked() {
    widgetList.clear();
    // Outside a sale the marks and the page are left alone.
    if (mode != Mode::selling) return;
    mode = Mode::marking;
    bagChanged();
}

void PackDlg::flyToSeller(const PackGrid& cell) {
    auto icon = create<BagWidget>();
    icon->setWidgetData(cell.data());
    icon->showQuality();
    // Measured in the dialog's coordinates, since the copy is added to the dialog and not to the
    // cell.
    Box from = cell.picture->bounds(this);
    icon->setPlace(from.x, from.y);
    add(icon);
    seller->collect(*icon, BagWidget::side);
}

void PackDlg::onCancelSelect() {
    // Set first, because `bagChanged` below does nothing while the mode is selling.
    mode = Mode::browsing;
    selectList.clear();
    seller->setMarking(false);
    bagChanged();
}

// The new-player guide.

DisplayObject* PackDlg::getGuideDisplay(std::string_view name) {
    if (hasBoughtARow()) return nullptr;
    // The row's number follows the comma in the name.
    if (name.find("背包行") != name.npos) return rowForGuide(toWhole(name.substr(name.find(',') + 1)));
    if (name != "确认按钮") return nullptr;
    // A question already open is used again; otherwise it is asked now.
    auto question = dialogs().isShow(Screen::bagConfirm) ? dialogs().getDlg<PackTips>() : offerRow();
    return question ? question->btn_ok.get() : nullptr;
}

DisplayObject* PackDlg::rowForGuide(int row) {
    // Rows count from 1 and cells from 0: row 1 starts at cell 0, row 2 at `cellsARow`. A row
    // beyond the page gives null.
    int first = (row - 1) * Bags::cellsARow;
    if (first < 0 || first >= Bags::cellsAPage) return nullptr;
    addGuideEvent(pageList, Event::triggered);
    auto placeOf = [this](int cell) { return currentPage->cells()[size_t(cell)]->ground->bounds(currentPage.get()); };
    Box whole = placeOf(first).united(placeOf(first + Bags::cellsARow - 1));

    // The finger points at the middle of the row, which lies between two cells.
    auto gaps = create<Button>();
    gaps->add(quad(whole.w, whole.h).at(whole.x, whole.y).alpha(0));
    // Index 0 puts it beneath the cells, so it fills only the gaps between them.
    currentPage->add(gaps, 0);

    // Never seen; it only gives the guide the bounds of the whole row.
    auto outline = quad(whole.w, whole.h).at(whole.x, whole.y).hidden().it;
    currentPage->add(outline);
    return outline.get();
}

void PackDlg::executeGuideFun(std::string_view name) {
    // `offerRow` clears `isVisible` once its question is confirmed, so the purchase is not sent a
    // second time here.
    bool isConfirmedAlready = !isVisible;
    if (name != "购买格子" || hasBoughtARow() || isConfirmedAlready) return;
    GoodsMessage::onSendBuyRow(BagTab::equipment, Bags::nextRow(BagTab::equipment));
    dialogs().deleteDlgByClass(Screen::bagConfirm);
}
