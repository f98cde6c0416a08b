/*
 * Shows the item worn in the picked slot and how far a candidate from the bag differs from it,
 * property by property. The constructor builds the lines once and keeps a pointer to member for
 * each, so worn values and differences are read through the same table. setCurrWidget copies the
 * worn item's properties and setData subtracts that copy from the candidate's, so the slot's item
 * has to be set before a candidate is compared.
 */
#include "game/features/blacksmith/BodyEquipView.h"
#include "game/framework/StringUtil.h"
#include "game/tables/Val.h"

NewBodyEquipViewBase::NewBodyEquipViewBase() {
    struct Names {
        int kind;  // its place in `PROPERTY_LIST`
        const char *value, *difference;
    };
    // clang-format off
    static constexpr Names order[] = {
        {0, "txt_attack",         "txt_attackAdd"},
        {1, "txt_hp",             "txt_hpAdd"},
        {2, "txt_defend",         "txt_defendAdd"},
        {4, "txt_hit",            "txt_hitAdd"},
        {6, "txt_crit",           "txt_critAdd"},
        {8, "txt_anitCrit",       "txt_anitCritAdd"},
        {3, "txt_puncture",       "txt_punctureAdd"},
        {5, "txt_dodge",          "txt_dodgeAdd"},
        {7, "txt_critPercentage", "txt_critPercentageAdd"},
        {9, "txt_toughness",      "txt_toughnessAdd"},
    };
    // clang-format on
    constexpr double left = 170, top = 7, lineHeight = 29;
    add(quad(264, lineHeight * double(std::size(order)), 0x0B1730).at(left, top).alpha(0.7).untouchable());
    auto captions = Langue::getLans("MAGICBALL");
    for (auto& names : order) {
        auto& kind = PROPERTY_LIST[names.kind];
        // The line is added at the end of the pass, so the size is the index of the one being
        // built. The third, index 2, lies at 7 + 29 * 2 = 65 and, being even, gets a pale band.
        double y = top + lineHeight * double(lines.size());
        if (lines.size() % 2 == 0) add(quad(264, lineHeight, Ink::label).at(left, y).alpha(0.09).untouchable());
        add(image(kind.icon).at(left + 4, y + 1).size(28, 28).untouchable());
        add(label(18, Ink::label).at(left + 36, y).size(48, lineHeight).bold().left().text(captions.at(size_t(names.kind))));
        auto value = control(names.value, label(20, Ink::value).at(left + 84, y).size(76, lineHeight).bold().right().fit().it);
        auto difference = control(names.difference, label(20).at(left + 174, y).size(88, lineHeight).bold().left().fit().it);
        lines.push_back({kind.value, value, difference});
    }
}

void BodyEquipView::resetView() {
    worn = {};
    for (auto& line : lines) {
        line.value->setText("");
        line.difference->setText("");
    }
}

Value::List BodyEquipView::getEquipList(const WidgetData& slotItem) {
    auto candidates = WidgetData::getBySeat(slotItem.seat);
    // Only a weapon has to match the sort of the slot's item; for other seats the seat alone
    // decides.
    std::erase_if(candidates, [&](auto& item) {
        bool isForeignWeapon = slotItem.seat == Val::SEAT_WEAPON && item->sort != slotItem.sort;
        return item->equip > 0 || isForeignWeapon;
    });
    // The sort is stable, so items of equal combat power keep the order in which getBySeat gave
    // them.
    std::ranges::stable_sort(candidates, std::greater{}, [](auto& item) { return item->combatPower(); });
    return {candidates.begin(), candidates.end()};
}

void BodyEquipView::setCurrWidget(const Ref<WidgetData>& item) {
    resetView();
    // The item is read at once, so it must not be null; a free slot has to come as an empty item.
    worn = *item;
    for (auto& line : lines)
        line.value->setText(amountText(worn.*line.property));
    curr_equip->setData(item);
    curr_equip->txt_name->setText("");
    txt_level->setText(std::to_string(item->limitLevel));

    int place = 0;
    for (auto& frame : {gem0, gem1, gem2, gem3, gem4})
        frame->showSocket(EquipSocket::of(*item, place++));
}

void BodyEquipView::setData(const Ref<Goods>& candidate) {
    for (auto& line : lines) {
        // With 100 worn, a candidate of 120 gives a gain of 20 and shows "+ 20", while one of 80
        // gives -20, whose sign is left to amountText. An equal value leaves the field blank.
        int gain = (*candidate).*line.property - worn.*line.property;
        std::string text;
        if (gain > 0) text = "+ " + amountText(gain);
        if (gain < 0) text = amountText(gain);
        line.difference->setText(text);
        line.difference->setColour(gain > 0 ? Ink::enough : Ink::lacking);
    }
}
