/*
 * Builds a hero's properties from base values, level and worn items, and reports on his equipment,
 * quality frames and rage skill. updataPropertys() first overwrites each property with the grown
 * base value and then adds the items; the other way round, growth would wipe the items out. What
 * he wears is held as ids, looked up in the shared WidgetData table.
 */
#include "game/tables/HeroData.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "game/tables/Formulas.h"
#include "game/tables/Kinds.h"
#include "game/tables/SkillData.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"

using namespace QorFormulaUtil;

void HeroData::init(const Rows& rows) {
    hero().clear();
    addRows(hero(), rows);
    for (auto& row : hero().values())
        row->useIcon = "ui_yingxiongshengdian_wuqikuangbiaozhi" + std::to_string(row->weapon);
}
std::vector<std::string> HeroData::getAttributes() const {
    std::vector<std::string> names;
    for (auto& p : PROPERTY_LIST)
        names.push_back(p.name);
    return names;
}

// Quality 7 gives frame 1 and quality 1 gives frame 7. A 0 is written back as 1 first, since it
// would give frame 8.
int HeroData::getQualityImageId() {
    if (quality == 0) quality = 1;
    return highestQuality + 1 - quality;
}
int HeroData::getNextQualityImageID() {
    int image = getQualityImageId();
    return image >= 2 ? image - 1 : image;
}

void HeroData::wear(int itemId, int sign) {
    auto item = itemId > 0 ? WidgetData::hash().getValue(itemId) : nullptr;
    if (!item) return;
    // Negative item values count as 0 both ways, so taking an item off undoes putting it on,
    // provided its values have not changed in between.
    for (auto& p : PROPERTY_LIST)
        this->*p.value = toWhole(double(this->*p.value) + sign * std::max((*item).*p.value, 0));
}
void HeroData::updataEquipProperty(int itemId) {
    if (itemId > 0 && !WidgetData::hash().containsKey(itemId)) logDebug("装备添加属性错误");
    wear(itemId, 1);
}
void HeroData::subEquipProperty(int itemId) { wear(itemId, -1); }
void HeroData::updataLvPropertys(const HeroData& base) {
    // The level comes from `base` too. If `base` were the hero himself, each call would grow him
    // again: 100 at level 10 becomes 140, then 196.
    for (auto& p : PROPERTY_LIST)
        this->*p.value = getUpProperty(base.*p.value, base.level);
}
void HeroData::updataEquipPropertys(const HeroData& base) {
    for (int item : base.worn())
        updataEquipProperty(item);
}
void HeroData::updataPropertys(const HeroData& base) {
    updataLvPropertys(base);
    updataEquipPropertys(base);
}

// Writes slot, sort and hasBestEquip into the table's own item records. A slot without a known
// item gets a new blank, which only seat and sort tie to its slot, so they are set before the
// search for a better item.
std::vector<Ref<WidgetData>> HeroData::getHeroCurrEquipList() {
    const int sorts[Val::SEAT_MAX] = {weapon, EquipSort::necklace, EquipSort::ring, EquipSort::bracelet, EquipSort::relic};
    std::vector<Ref<WidgetData>> list;
    for (int slot = 1; slot <= Val::SEAT_MAX; ++slot) {
        auto item = WidgetData::hash().getValue(worn()[size_t(slot - 1)]);
        if (!item) item = create<WidgetData>();
        item->seat = slot;
        item->sort = sorts[slot - 1];
        auto best = item->getBestEquipByHero(*this);
        item->hasBestEquip = best && best->id != item->id;
        list.push_back(item);
    }
    return list;
}
// An itemId of 0 matches an empty slot.
bool HeroData::wears(int itemId) const {
    return itemId == seat1 || itemId == seat2 || itemId == seat3 || itemId == seat4 || itemId == seat5;
}
// Only the items are marked as free; the hero's seats and properties stay as they were.
void HeroData::unAllEquip() const {
    for (int id : worn())
        if (auto item = WidgetData::hash().getValue(id)) item->equip = 0;
}

// The skill that a loss of life wakes.
const SkillData* HeroData::rageSkill() const {
    // The first waking skill in this order decides for both addSp() and callbackFrame(); without
    // one, both give 0.
    for (int id : {skill1, skill2, skill3})
        if (auto skill = SkillData::getSkill(id); skill && skill->wakes()) return skill.get();
    return nullptr;
}
int HeroData::addSp() const {
    auto* skill = rageSkill();
    return skill ? skill->wakesAt() : 0;
}
int HeroData::callbackFrame() const {
    auto* skill = rageSkill();
    return skill ? skill->callbackFrame : 0;
}
