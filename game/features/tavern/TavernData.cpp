/*
 * Keeps the tavern's state in one shared instance, which is forgotten when the account is left. A
 * new connection puts both the offer and the wheel in doubt, and the lookups by id give null when
 * nothing matches.
 */
#include "game/features/tavern/TavernData.h"
#include "game/framework/EventType.h"
#include "game/framework/Services.h"

void TavernData::construct() {
    services().accountLeft.add({this, [] { Instances::forget<TavernData>(); }});
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, [this] { offerInDoubt = wheelInDoubt = true; }});
}

int TavernData::hasSoul() const {
    return int(std::ranges::count_if(heroSoulVector, [](auto& soul) { return soul->type == onWheel; }));
}

Ref<TavernHeroVo> TavernData::offerOnCard(int id) const {
    auto found = std::ranges::find_if(heroList, [id](auto& offer) { return offer->id == id; });
    return found == heroList.end() ? nullptr : *found;
}

Ref<GateHero> TavernData::GetMercenarDataById(int id) const {
    auto found = std::ranges::find_if(MercenaryList, [id](auto& offer) { return offer->id == id; });
    return found == MercenaryList.end() ? nullptr : *found;
}

Ref<HeroData> heroOnOffer(int type, int quality, int stars, int level) {
    auto row = HeroData::hero().getValue(type);
    if (!row) return nullptr;
    // A copy, because the next lines write quality, stars and level, and the table's own row must
    // keep its values.
    auto hero = clone(row);
    hero->quality = std::max(quality, 1);
    hero->foster = stars;
    hero->level = level;
    return hero;
}
