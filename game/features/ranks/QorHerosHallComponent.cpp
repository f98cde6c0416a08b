/*
 * Shows a player's heroes in a strip and the chosen one in the two panels above it. showPlayer
 * fills the strip, a change of selection reaches heroChosen, and that calls showHero through the
 * function registered in init. The lit mark is kept in the hero data itself, so the rows have to
 * be refreshed after it moves.
 */
#include "game/features/ranks/QorHerosHallComponent.h"
#include "game/features/ranks/HeroItemRender.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"

CLASS(QorHerosHallComponent)

void QorHerosHallComponent::init() {
    title->caption->setShortened(true);
    list_hero->setRows<HeroItemRender>({.order = Tiles::columns, .w = 100, .h = 100, .gapX = 8});
    list_hero->setPolicy(Scroller::on, Scroller::off);
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_HERO_EQUIPMENT, {this, &QorHerosHallComponent::showHero});
}

void QorHerosHallComponent::addListenerHandler() {
    QorUIHeroBackground::addListenerHandler();
    addViewListener(list_hero, Event::change, &QorHerosHallComponent::heroChosen);
}

void QorHerosHallComponent::showPlayer(const std::string& name, std::vector<Ref<HeroData>> heroes) {
    constexpr size_t MAX_HERO_NUM = 9;  // the strip is filled up to so many places
    title->setText(name);
    // The negated power puts the strongest first, and the lower id wins a tie: powers 300 (id 7),
    // 500 (id 2) and 300 (id 4) come out as ids 2, 4, 7.
    std::ranges::sort(heroes, {}, [](auto& hero) { return std::pair{-hero->getPower(), hero->id}; });
    // Done after the sort, so that the blanks stand last. Four heroes get five blanks; more than
    // nine are all kept.
    while (heroes.size() < MAX_HERO_NUM)
        heroes.push_back(create<HeroData>());
    list_hero->setData({heroes.begin(), heroes.end()});
    list_hero->setSelectedIndex(0);
}

void QorHerosHallComponent::heroChosen() {
    if (list_hero->selectedIndex() < 0) return;
    // The old mark goes out before the new one is set, so choosing the same hero again leaves him
    // lit.
    if (chosen) chosen->selectStaut = HeroItemRender::unlit;
    chosen = list_hero->selectedItem().as<Ref<HeroData>>();
    chosen->selectStaut = HeroItemRender::lit;
    list_hero->refreshAll();
    QorFunctionManager::executeFunction(QorGlobalDef::REFRESH_HERO_EQUIPMENT, chosen);
}

void QorHerosHallComponent::showHero(Ref<HeroData> hero) {
    equipPanel->refreshUI(hero);
    propertys->refresh(*hero);
}
