#include "game/features/heroes/HeroDialog.h"
#include "game/features/battle/BattleAssets.h"
#include "game/features/heroes/Dismissal.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/DisparkControl.h"
#include "game/player/EquipMessage.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/protocol/Items.h"
#include "game/widgets/ScreenEffects.h"

CLASS(HeroDialog)

namespace {

// What must be open for each tab.
constexpr std::optional<Feature> hallGates[] = {std::nullopt, Feature::heroCultivate, Feature::heroAdvance, Feature::expPotion};

// The features whose badges stand on the hall's tabs and buttons.
constexpr Feature hallBadges[] = {Feature::heroAdvance, Feature::heroCultivate, Feature::heroDismissal, Feature::expPotion,
                                  Feature::strengthen,  Feature::forge,         Feature::gemInlay};

// Where the player stood when he went off to win a material: the hall opens there again after the battle.
struct HallPlace : Object {
    HeroDialog::Tab tab = HeroDialog::HERO;
    int heroId = 0;
};

}  // namespace

void HeroDialog::init() {
    isVisible = true;
    for (size_t i = 0; i < tabs->tabBtns().size(); ++i)
        disparkControl().addDisplay(fmt::format("hero_table_{}", i), tabs->tabBtns()[i]);
    for (auto feature : hallBadges)
        disparkControl().addDisparkHandler(feature);
}

void HeroDialog::addListenerHandler() {
    HeroDialogBase::addListenerHandler();
    addViewListener(tabs, Event::change, &HeroDialog::tabChosen);
    addViewListener(equimentView->btn_atuo, Event::triggered, &HeroDialog::autoEquip);
    addViewListener(equimentView->btn_blacksmith, Event::triggered, [this] { openBlacksmith(0); });

    addContextListener(EventType::UPDATE_HERO_SELECTED, &HeroDialog::heroSelected);
    addContextListener(EventType::UPDATE_BODYEQUIP_SELECTED, &HeroDialog::slotChosen);
    addContextListener(EventType::UPDATE_HERO_INDEX, &HeroDialog::refillStrip);
    addContextListener(EventType::UPDATE_GOODS, &HeroDialog::redraw);
    addContextListener(EventType::NOTIFY_HERO_EQUIP, &HeroDialog::redraw);
    addContextListener(EventType::UPDATE_HERO_EQUIP, &HeroDialog::redraw);
    addContextListener(EventType::NOTIFY_FORGE_EQUIP, &HeroDialog::redraw);  // a material may be forged above the hall
    addContextListener(EventType::NOTIFY_HERO_PURGE, [this](Event& e) { heroGrew(e.data.as<Ref<HeroData>>(), "effect_016"); });
    addContextListener(EventType::NOTIFY_HERO_STAR, [this](Event& e) { heroGrew(e.data.as<Ref<HeroData>>(), "effect_037"); });
    addContextListener(EventType::REMOVE_HERO, &HeroDialog::heroLeft);
    addContextListener(EventType::USE_EXP, &HeroDialog::usePotion);
    addContextListener(EventType::PLAY_HERO_ANIMATION, &HeroDialog::levelRose);
    addContextListener(EventType::UPDATE_HERO_INFO, &HeroDialog::potionDrunk);
    addServerListener(&HeroDialog::heroChanged);
}

void HeroDialog::open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) {
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    Dialog::open(container, parameter, std::move(okFun), std::move(cancelFun));
    if (auto* place = parameter.is<Ref<Object>>() ? dynamic_cast<HallPlace*>(parameter.object()) : nullptr) {
        auto hero = instance<HeroDataMgr>().hash.getValue(place->heroId);
        if (hero) heroListPanle->setSelectedIndex(heroListPanle->indexOf(hero));
        return selectPanel(place->tab);
    }
    int asked = parameter.is<int>() ? parameter.whole() : HERO;
    selectPanel(asked >= HERO && asked <= EXP ? Tab(asked) : HERO);
}

Value HeroDialog::backParam() const {
    auto place = create<HallPlace>();
    place->tab = _lablePage;
    place->heroId = _currData ? _currData->id : 0;
    return place;
}

void HeroDialog::close() {
    HeroDialogBase::close();
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
    dispatch(EventType::UPDATE_POWER);  // stars, potions and dismissals change it too
}

void HeroDialog::tabChosen() {
    auto tab = Tab(tabs->selectedIndex());
    if (auto gate = hallGates[tab]) {
        if (!disparkControl().isOpenHandler(*gate)) return selectPanel(_lablePage);
        disparkControl().removeDisparkHandler(*gate);
    }
    _lablePage = tab;
    redraw();
}

void HeroDialog::heroSelected(Ref<HeroData> hero) {
    if (!hero || battleAssets().isLoading()) return;
    _currData = hero;
    voice.play(*hero);
    redraw();
}

void HeroDialog::redraw() {
    txt_noHero->visible = !_currData;
    if (!_currData) return;

    heroStage->visible = true;
    heroStage->updata(_currData);
    skills->setHero(*_currData);
    powerTitle->setText(getLangue("heroPower"));
    txt_power->setText(amountText(_currData->getPower()));
    textLv->setText(fmt::format("Lv.{}", _currData->level));

    equimentView->visible = _lablePage == HERO || _lablePage == EXP;
    aultivateView->visible = _lablePage == UPGRADE;
    advanceView->visible = _lablePage == JINHUA;
    equimentView->selectEquimp(_lablePage == HERO);
    if (equimentView->visible) equimentView->updata(_currData);
    if (aultivateView->visible) aultivateView->updata(_currData);
    if (advanceView->visible) advanceView->updata(_currData);
}

// Equipment.
void HeroDialog::autoEquip() {
    selectPanel(HERO);
    EquipMessage::sendAutoEquip(_currData, _currData->getHeroCurrEquipList());
}

void HeroDialog::slotChosen(Ref<WidgetData> item) {
    if (!dialogs().isShow(Screen::blacksmith)) openBlacksmith(item->seat - 1);  // the blacksmith's slots raise it too
}

void HeroDialog::openBlacksmith(int slot) {
    // The blacksmith's strip is sorted anew, while the hall's keeps the order in which it was filled.
    int place = instance<HeroDataMgr>().indexByPower(_currData);
    isVisible = false;
    dialogs().open(Screen::blacksmith, Value::List{BlacksmithTab::equip, place, slot});
    isVisible = true;
}

// After the blacksmith, whose choices the hall has followed. The hero who is shown stays chosen.
void HeroDialog::refillStrip() {
    heroListPanle->updateHeroList();
    heroListPanle->setSelectedIndex(std::max(heroListPanle->indexOf(_currData), 0));
}

// Growth.
void HeroDialog::heroGrew(const Ref<HeroData>& hero, std::string_view effect) {
    heroListPanle->updateItem(hero);
    if (hero != _currData) return;
    constexpr double fitsTheStage = 0.65;
    auto light = playEffectOver(*heroStage->kuang, *heroStage, effect);
    light->setScale(fitsTheStage);
    heroStage->addUnder(light, *heroStage->_heroAvatar);
    redraw();
}

// What the server changes by itself, or tells only after its reply.
void HeroDialog::heroChanged(Ref<SNewhero> record) {
    auto hero = instance<HeroDataMgr>().hash.getValue(record->id);
    heroListPanle->updateItem(hero);
    if (hero == _currData) redraw();
}

// A dismissal is announced twice, and only the second time with the hero.
void HeroDialog::heroLeft(Ref<HeroData> hero) {
    if (!hero) return;
    Dismissal::showAward(*hero);
    if (hero == _currData) {
        int neighbour = std::max(heroListPanle->indexOf(hero) - 1, 0);
        heroListPanle->updateHeroList();
        heroListPanle->setSelectedIndex(neighbour);
    } else {
        refillStrip();  // the reply was late, and another hero is chosen by now
    }

    // The tip would stand just where the refund is shown.
    auto award = dialogs().getDlg(Screen::goodsAward);
    if (!award) return addTips("heroDismissal");
    award->listen(Event::close, {this, [] { addTips("heroDismissal"); }});
}

void HeroDialog::usePotion(Ref<Goods> potion) {
    auto item = WidgetData::getWidgetByType(potion->type);
    if (!item) return addTips("materialNotEnough");
    if (!potionTaps.accepts()) return;
    drinker = _currData;
    GoodsMessage::onSendUseExp(drinker->id, item->id);
    doubleTaps().screenRestored();  // the next potion need not wait as long as other requests
}

void HeroDialog::levelRose() {
    if (drinker) playOnFigure("effect_52004");
}

void HeroDialog::potionDrunk() {
    if (!drinker) return;
    playOnFigure("skill_111");
    heroListPanle->updateItem(drinker);
    redraw();
}

void HeroDialog::playOnFigure(std::string_view effect) {
    constexpr double aboveFeet = 10;
    if (drinker != _currData) return;
    auto& figure = *heroStage->_heroAvatar;
    animations().createSecneEffect(effect, figure.x(), figure.y() - aboveFeet, *heroStage);
}
