/*
 * Searches the player's bag and works out the values of a single piece. The static lookups filter
 * the shared table behind hash(), in which an equip of zero means that nobody wears the piece.
 * Strengthening expects values that already hold the orbs: copy fills the piece, addOrbs raises
 * its properties, and each step then leaves out the part that orbPart finds before it scales the
 * rest.
 */
#include "game/tables/WidgetData.h"
#include <cmath>
#include <span>
#include "engine/core/Convert.h"
#include "game/tables/Formulas.h"
#include "game/tables/HeroData.h"
#include "game/tables/Val.h"

using Items = std::vector<Ref<WidgetData>>;

// Attack and hp, which lead the list of properties, are all that strengthening changes.
static constexpr auto strengthened = std::span(PROPERTY_LIST).first<2>();

static Ref<WidgetData> firstOf(const Items& items) { return items.empty() ? nullptr : items.front(); }
static int sumOfPiles(const Items& items) {
    int sum = 0;
    for (auto& item : items)
        sum += item->pile;
    return sum;
}
static const PropertyKind* raisedBy(const MagicBallVO& orb) {
    auto row = Goods::goods().getValue(orb.id);
    return row ? row->adds() : nullptr;
}

void WidgetData::copy(const Record& from) {
    Record::copy(from);
    // A record without this field leaves the present orbs alone, whereas an empty list removes
    // them.
    if (!from.fields().find("sockets")) return;
    sockets.clear();
    for (auto& orb : from.get("sockets").list())
        sockets.push_back(clone(*orb.object<MagicBallVO>()));
}
int WidgetData::countByType(int type) {
    return int(hash().where([&](auto& item) { return item.type == type; }).size());
}
// Adds up the piles: two of 5 and 3 give 8 here, but 2 in countByType.
int WidgetData::pileByType(int type) {
    return sumOfPiles(hash().where([&](auto& item) { return item.type == type; }));
}
int WidgetData::pileByTypeNoEquip(int type) {
    return sumOfPiles(hash().where([&](auto& item) { return item.type == type && !item.equip; }));
}
int WidgetData::goods(int tab) {
    return int(hash().where([&](auto& item) { return item.tab == tab && !item.equip; }).size());
}
Ref<WidgetData> WidgetData::getWidgetByType(int type) {
    return firstOf(hash().where([&](auto& item) { return item.type == type; }));
}
Ref<WidgetData> WidgetData::getWidgetNoEquipByType(int type, int heroId) {
    return firstOf(hash().where([&](auto& item) { return item.type == type && (!item.equip || item.equip == heroId); }));
}
Ref<WidgetData> WidgetData::getCanEquipWidgetByType(int type) {
    return firstOf(hash().where([&](auto& item) { return item.type == type && !item.equip; }));
}
Items WidgetData::getBySeat(int seat) {
    return hash().where([&](auto& item) { return item.seat == seat; });
}
Items WidgetData::getBySort(int sort, int tab) {
    return hash().where([&](auto& item) { return item.sort == sort && item.tab == tab; });
}

std::vector<int> WidgetData::getAttribute() const {
    auto values = getAllAttribute();
    // Relies on getAllAttribute putting attack and hp first and returning at least those two
    // values.
    return {values.begin() + strengthened.size(), values.end()};
}

// Adds to the current values, so a second call without fresh ones would count the orbs twice. An
// orb without a row in the goods table adds nothing.
void WidgetData::addOrbs() {
    for (auto& orb : sockets)
        if (auto* property = raisedBy(*orb)) this->*property->value += orb->value;
}
int WidgetData::orbPart(const PropertyKind& property) const {
    // Compares addresses, so adds() has to point into PROPERTY_LIST itself, not to a copy of an
    // entry.
    for (auto& orb : sockets)
        if (raisedBy(*orb) == &property) return orb->value;
    return 0;
}
// The order of the operations decides the whole number.
static int gain(int value, double rise) { return toWhole(std::ceil(value * rise - value)); }
// Takes back what gain added: at a rise of 1.5, 15 gains ceil(7.5) = 8 and becomes 23, which loses
// ceil(7.67) = 8 and is 15 again.
static int loss(int value, double rise) { return toWhole(std::ceil(value - value / rise)); }

void WidgetData::addStrengthen(double rise) {
    // With attack 120, of which an orb gives 20, a rise of 1.5 adds gain(100) = 50 and makes it
    // 170.
    for (auto& p : strengthened)
        this->*p.value += gain(this->*p.value - orbPart(p), rise);
}
void WidgetData::removeStrengthen(double rise) {
    for (auto& p : strengthened)
        this->*p.value -= loss(this->*p.value - orbPart(p), rise);
}
int WidgetData::getStrengthenValue(std::string_view property, double rise) const {
    for (auto& p : PROPERTY_LIST)
        if (p.name == property) return gain(this->*p.value - orbPart(p), rise);
    missing("a property");
}

static bool canReplace(const WidgetData& item, const WidgetData& worn, const HeroData& hero) {
    if (item.type < Goods::equipment || item.seat != worn.seat || item.limitLevel > hero.level) return false;
    if (item.seat == Val::SEAT_WEAPON && item.sort != hero.weapon) return false;
    if (item.seat == Val::SEAT_RELIC && item.type == worn.type) return false;
    return !item.equip || item.equip == hero.id;
}
Ref<WidgetData> WidgetData::getBestEquipByHero(const HeroData& hero) const {
    Ref<WidgetData> best;
    int power = combatPower();
    for (auto& item : hash().values()) {
        // Only strictly greater power wins, so among equals the first one found stays, and the
        // result is null when nothing beats this piece.
        if (!canReplace(*item, *this, hero) || item->combatPower() <= power) continue;
        best = item;
        power = item->combatPower();
    }
    return best;
}
int WidgetData::propertyValue() const { return FunManager::jewelry_upgrade(control2, level); }
