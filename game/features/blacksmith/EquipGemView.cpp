/*
 * Puts orbs into the sockets of the current item and takes them out, in both cases after the
 * player has agreed to a price. A tap in the bag list arrives in setData and a tap on a socket row
 * in socketTapped. Both end in ask, which keeps the request until confirmed runs it. The item is
 * not altered here: the request goes out through EquipMessage, and the rows change when
 * setCurrWidget is given the item again.
 */
#include "game/features/blacksmith/EquipGemView.h"
#include "game/framework/StringUtil.h"
#include "game/player/EquipMessage.h"
#include "game/tables/Forging.h"
#include "game/widgets/ResignDlg.h"
#include "game/widgets/ScreenEffects.h"

void NewEquipGemRender::showSocket(const EquipSocket& socket) {
    shown = socket;
    frame->showSocket(socket);
    lockedShade->visible = !socket.isOpen;

    // The magicIndex counts from 1 and the captions from 0, so an index of 1 takes the first
    // caption. An orb that adds nothing is never looked up.
    bool addsSomething = socket.gem && socket.gem->adds();
    txt_name->setText(addsSomething ? Langue::getLans("MAGICBALL").at(size_t(socket.gem->magicIndex - 1)) : "");
    txt_value->setText(socket.value > 0 ? fmt::format("+ {}", socket.value) : "");
    // The tip starts at the same spot as the name, so it is emptied as soon as there is an orb.
    txt_tips->setText(socket.gem ? "" : Langue::getLangue(socket.isOpen ? "blacksmithSocketFree" : "blacksmithSocketLocked"));
}

// The piece lies on the anvil, so its name stands above it.
void EquipGemView::init() {
    constexpr double aboveTheFrame = -36;
    ico_weapon->txt_name->setY(aboveTheFrame);
}

void EquipGemView::addListenerHandler() {
    // The pointer is captured because the loop's reference ends with the loop. The socket is read
    // at the tap, so it is the one shown then.
    for (auto& cell : {gem0, gem1, gem2, gem3, gem4})
        addViewListener(cell, Event::triggered, [this, tapped = cell.get()] { socketTapped(tapped->socket()); });
    addContextListener(EventType::UPDATE_EQUIP_GEM, &EquipGemView::gemsChanged);
}

Value::List EquipGemView::getEquipList(const WidgetData&) {
    auto orbs = WidgetData::getMagicBalls();
    // Tuples compare from the left: quality 3 at level 1 comes before quality 2 at level 9.
    std::ranges::stable_sort(orbs, std::greater{}, [](auto& orb) { return std::tuple(orb->quality, orb->level, orb->type); });
    return {orbs.begin(), orbs.end()};
}

void EquipGemView::setCurrWidget(const Ref<WidgetData>& item) {
    curr_equip = item;
    ico_weapon->setData(item);
    int place = 0;
    for (auto& cell : {gem0, gem1, gem2, gem3, gem4})
        cell->showSocket(EquipSocket::of(*item, place++));
}

std::string EquipGemView::getTipMsg(const Goods& orb) const {
    if (!curr_equip || curr_equip->id == 0) return "SELECED_EQUIP_TIPS";
    if (orb.pile == 0) return "NOT_ENOUGH_GEM";
    int filled = int(curr_equip->sockets.size());
    // Three orbs with a socketsNum of 3 are refused, since 3 >= min(3, 5). A larger socketsNum
    // still ends at five.
    if (filled >= std::min(curr_equip->socketsNum, EquipSocket::MAX_COUNT)) return "GEM_STONE_FULL";
    for (int place = 0; place < filled; ++place)
        if (auto gem = EquipSocket::of(*curr_equip, place).gem; gem && gem->name == orb.name) return "NOT_SAME_GEM";
    return "";
}

void EquipGemView::setData(const Ref<Goods>& orb) {
    if (auto refusal = getTipMsg(*orb); !refusal.empty()) return addTips(refusal);
    auto prices = MagicorbsData::hash().getValue(orb->quality);
    // Both ids are copied now, so the answer concerns the item and orb of the question even if
    // another slot has been picked meanwhile.
    ask("REPLACE_ENCHANTING", prices ? amountText(prices->coinCount1) : "",
        [item = curr_equip->id, orbId = orb->id] { EquipMessage::sendInputGem(item, orbId); });
}

void EquipGemView::socketTapped(const EquipSocket& socket) {
    if (!socket.gem) return;
    ask("REPLACE_ENCHANTING_ROUND", MagicorbsData::dic_cost(socket.gem->quality),
        [item = curr_equip->id, type = socket.gem->type] { EquipMessage::sendUnGem(item, type); });
}

// Nothing is spent at a price that the player could not be told.
void EquipGemView::ask(std::string_view questionId, const std::string& price, std::function<void()> request) {
    if (price.empty()) return addTips("ENCHANTING_LOSE_ERROR");
    // There is room for one request, so a new question replaces the one before it.
    asked = std::move(request);
    ResignDlg::ask(Langue::filled(questionId, price), {this, &EquipGemView::confirmed});
}

// The blacksmith hears of it too, and hands over the changed item.
void EquipGemView::gemsChanged() { playEffectOver(*ico_weapon->ground, *this, "effect_022"); }
