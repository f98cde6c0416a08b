#include "game/features/formation/Formation.h"
#include <algorithm>
#include "game/framework/Services.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Stages.h"
#include "game/tables/Val.h"

namespace {

// The cells that each pattern fills, in this order. Cells 0 to 2 are the front column.
// clang-format off
constexpr int EMBATTLE[][5] = {
    {1, 3, 4, 5, 7},
    {0, 2, 3, 4, 5},
    {0, 1, 3, 4, 7},
    {3, 4, 5, 6, 8},
};
// clang-format on

// Which pattern comes next. It goes on from battle to battle, until the player signs out.
class PatternTurn : public Object {
public:
    int seat_index = 0;

protected:
    void construct() override {
        services().accountLeft.add({this, [this] { seat_index = 0; }});
    }
};

}  // namespace

Formation::Formation(Ref<TollgateData> stage) : heroes(instance<HeroDataMgr>().hash.values()) {
    if (stage) lent = stage->helpHeroList();
    begin();
}
void Formation::begin() {
    keep();
    if (lent.empty()) return;
    for (auto& hero : heroes)
        hero->seat = 0;
}
void Formation::keep() {
    for (auto& hero : heroes)
        hero->oldseat = hero->seat;
}
void Formation::restore() {
    for (auto& hero : heroes)
        hero->seat = hero->oldseat;
}
void Formation::dispose() {
    restore();
    heroes.clear();
    Object::dispose();
}

Ref<HeroData> Formation::unitOn(int cell) const {
    for (auto* units : {&lent, &heroes})
        for (auto& unit : *units)
            if (unit->seat == Val::posC2S(cell)) return unit;
    return nullptr;
}
bool Formation::isFull() {
    auto& roster = instance<HeroDataMgr>();
    return roster.getOnBattleHeroCount() >= roster.seatMax();
}

bool Formation::place(HeroData& hero, int cell) {
    auto other = unitOn(cell);
    if (!other && hero.seat == 0 && isFull()) return false;
    if (other && isHelper(*other)) return true;
    if (other) other->seat = hero.seat;
    hero.seat = Val::posC2S(cell);
    return true;
}

void Formation::arrange(bool firstPatternOnly) {
    int& turn = instance<PatternTurn>().seat_index;
    if (firstPatternOnly) turn = 0;
    // A press should always show a change, so a pattern that moves nobody is passed over.
    for (size_t tries = 0; tries < std::size(EMBATTLE); ++tries) {
        bool changed = applyPattern(turn++ % int(std::size(EMBATTLE)));
        if (changed || firstPatternOnly) return;
    }
}
std::vector<Ref<HeroData>> Formation::squad() const {
    auto& roster = instance<HeroDataMgr>();
    auto members = roster.getOnBattleHero();
    for (auto& hero : roster.byPower())
        if (hero->seat == 0 && int(members.size()) < roster.seatMax()) members.push_back(hero);
    std::ranges::stable_sort(members, std::greater(), [](auto& hero) { return hero->hp; });
    return members;
}
bool Formation::applyPattern(int pattern) {
    auto members = squad();
    auto next = members.begin();
    bool changed = members.empty();  // with nobody to move there is nothing to try again for
    for (int cell : EMBATTLE[pattern]) {
        if (next == members.end()) break;
        int seat = Val::posC2S(cell);
        changed |= (*next)->seat != seat;
        bool isLent = std::ranges::any_of(lent, [seat](auto& helper) { return helper->seat == seat; });
        if (!isLent) (*next++)->seat = seat;
    }
    for (; next != members.end(); ++next)
        (*next)->seat = 0;
    return changed;
}
