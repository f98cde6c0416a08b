#include "game/tables/WidgetData.h"
#include <cmath>
#include "engine/core/Convert.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Formulas.h"

using Items = std::vector<Ref<WidgetData>>;

template <class Test>
static Items all(Test test) {
    Items items;
    for (auto& item : WidgetData::hash().values())
        if (test(*item)) items.push_back(item);
    return items;
}
template <class Test>
static Ref<WidgetData> first(Test test) {
    auto items = all(test);
    return items.empty() ? nullptr : items.front();
}
static int sumOfPiles(const Items& items) {
    int sum = 0;
    for (auto& item : items)
        sum += item->pile;
    return sum;
}
static Ref<WidgetData> newItem(int type) {
    auto row = Goods::goods().getValue(type);
    return row ? create<WidgetData>(*row) : create<WidgetData>();
}

void WidgetData::copy(const Record& from) {
    Record::copy(from);
    auto* orbs = from.fields().find("sockets");
    if (!orbs) return;
    sockets.clear();
    for (auto& orb : from.get("sockets").list())
        sockets.push_back(clone(*orb.object<MagicBallVO>()));
}
void WidgetData::createProps(const std::vector<Ref<GoodsVO>>& records) {
    for (auto& record : records) {
        auto item = newItem(record->type);
        item->copy(*record);
        hash().put(item->id, item);
    }
}
void WidgetData::createEquip(const std::vector<Ref<EquipVO>>& records) {
    auto& heroes = instance<HeroDataMgr>().hash;
    for (auto& record : records) {
        auto item = hash().getValue(record->id);
        if (!item) item = newItem(record->type);
        if (auto wearer = heroes.getValue(item->equip)) wearer->subEquipProperty(item->id);
        item->pile = 1;
        item->copy(*record);
        hash().put(item->id, item);
        for (auto& orb : item->sockets)
            if (auto row = Goods::goods().getValue(orb->id); row && row->adds()) (*item).*(row->adds()->value) += orb->value;
        if (auto wearer = heroes.getValue(item->equip)) wearer->updataEquipProperty(item->id);
    }
}
void WidgetData::drop(int id) {
    auto item = hash().getValue(id);
    if (auto wearer = item ? instance<HeroDataMgr>().hash.getValue(item->equip) : nullptr) wearer->subEquipProperty(id);
    hash().remove(id);
}

int WidgetData::countByType(int type) {
    return int(all([&](auto& i) { return i.type == type; }).size());
}
int WidgetData::pileByType(int type) {
    return sumOfPiles(all([&](auto& i) { return i.type == type; }));
}
int WidgetData::pileByTypeNoEquip(int type) {
    return sumOfPiles(all([&](auto& i) { return i.type == type && !i.equip; }));
}
int WidgetData::goods(int tab) {
    return int(all([&](auto& i) { return i.tab == tab && !i.equip; }).size());
}
Ref<WidgetData> WidgetData::getWidgetByType(int type) {
    return first([&](auto& i) { return i.type == type; });
}
Ref<WidgetData> WidgetData::getWidgetNoEquipByType(int type, int heroId) {
    return first([&](auto& i) { return i.type == type && (!i.equip || i.equip == heroId); });
}
Ref<WidgetData> WidgetData::getCanEquipWidgetByType(int type) {
    return first([&](auto& i) { return i.type == type && !i.equip; });
}
Items WidgetData::getBySeat(int seat) {
    return all([&](auto& i) { return i.seat == seat; });
}
Items WidgetData::getBySort(int sort, int tab) {
    return all([&](auto& i) { return i.sort == sort && i.tab == tab; });
}

std::vector<int> WidgetData::getAttribute() const {
    auto values = getAllAttribute();
    return {values.begin() + 2, values.end()};
}

int WidgetData::orbPart(const PropertyKind& property) const {
    for (auto& orb : sockets)
        if (auto row = Goods::goods().getValue(orb->id); row && row->adds() == &property) return orb->value;
    return 0;
}
// The order of the operations decides the whole number.
static int gain(int value, double rise) { return toWhole(std::ceil(value * rise - value)); }
static int loss(int value, double rise) { return toWhole(std::ceil(value - value / rise)); }

void WidgetData::addStrengthen(double rise) {
    for (int i : {0, 1}) {
        auto& p = PROPERTY_LIST[i];
        this->*p.value += gain(this->*p.value - orbPart(p), rise);
    }
}
void WidgetData::removeStrengthen(double rise) {
    for (int i : {0, 1}) {
        auto& p = PROPERTY_LIST[i];
        this->*p.value -= loss(this->*p.value - orbPart(p), rise);
    }
}
int WidgetData::getStrengthenValue(std::string_view property, double rise) const {
    for (auto& p : PROPERTY_LIST)
        if (p.name == property) return gain(this->*p.value - orbPart(p), rise);
    missing("a property");
}

Ref<WidgetData> WidgetData::getBestEquipByHero(const HeroData& hero) const {
    Ref<WidgetData> best;
    int power = combatPower();
    for (auto& c : hash().values()) {
        if (c->limitLevel > hero.level || c->type < equipment || c->seat != seat) continue;
        if (seat == 1 && c->sort != hero.weapon) continue;
        if (seat == 5 && c->type == type) continue;
        if (c->equip && c->equip != hero.id) continue;
        if (c->combatPower() > power) {
            best = c;
            power = c->combatPower();
        }
    }
    return best;
}
int WidgetData::propertyValue() const { return FunManager::jewelry_upgrade(control2, level); }
