#include "game/features/blacksmith/BlacksmithDlg.h"
#include "engine/core/Convert.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/blacksmith/BodyEquipView.h"
#include "game/features/blacksmith/EquipGemView.h"
#include "game/features/blacksmith/FusionView.h"
#include "game/features/blacksmith/NewHeroBodyEquipRender.h"
#include "game/features/blacksmith/StrengthenView.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/ScreenEffects.h"

CLASS(BlacksmithDlg)

namespace {

constexpr int shownSlots = 4;  // the fifth, for the relic, is filled in the hero hall
constexpr Tiles bagTiles{.w = 100, .h = 125, .gapX = 5, .left = 7, .top = 7, .across = 4};
constexpr Tiles slotTiles{.w = 100, .h = 97, .gapX = 5, .left = 7, .top = 7, .across = shownSlots};
constexpr int bagCellsInSight = 2 * bagTiles.across;

// In the bag list, while it is not scrolled.
Point placeOfBagCell(int cell) {
    int column = cell % bagTiles.across;
    int line = cell / bagTiles.across;
    return {bagTiles.left + column * (bagTiles.w + bagTiles.gapX), bagTiles.top + line * bagTiles.h};
}

// Who comes back from a battle finds the hero whom he left, wherever that one stands now.
int placeInStrip(const Value& hero) {
    if (!hero.is<Ref<Object>>()) return toWhole(hero);
    auto& heroes = instance<HeroDataMgr>();
    return heroes.indexByPower(heroes.hash.getValue(hero.object<HeroData>()->id));
}

// What must have opened for a tab. The first is always there.
constexpr std::optional<Feature> tabFeatures[] = {std::nullopt, Feature::forge, Feature::strengthen, Feature::gemInlay};

// A tile of the bag list. It warns of equipment that is above the hero's level, and keeps its mark while it scrolls.
class BlacksmithBagTile : public NewEquipRender {
public:
    explicit BlacksmithBagTile(BlacksmithDlg* blacksmith) : NewEquipRender(true), blacksmith(blacksmith) {}

    void setData(const Value& item) override {
        NewEquipRender::setData(item);
        setSelectedTagStatus(blacksmith->isPicked(goods()));
        auto* owned = dynamic_cast<WidgetData*>(goods().get());
        auto& hero = blacksmith->currHero();
        if (owned && owned->tab == BagTab::equipment && hero && hero->level < owned->limitLevel) {
            txt_needLevel->setText(fmt::format("lv {}", owned->limitLevel));
        }
    }

private:
    Weak<BlacksmithDlg> blacksmith;
};

}  // namespace

DisplayObject* BlacksmithDlg::part(std::string_view name) {
    return name == "view" ? currView.get() : NewBlacksmithDlgBase::part(name);
}

void BlacksmithDlg::init() {
    isVisible = true;
    slotGlow = loopingEffect(selectionGlow);
    list_equip->setRows(slotTiles, [this] { return create<NewHeroBodyEquipRender>(slotGlow); });
    list_equip->setPolicy(Scroller::off, Scroller::off);
    list_bag->setRows(bagTiles, [this] { return create<BlacksmithBagTile>(this); });
    for (int cell = 0; cell < bagCellsInSight; ++cell) {
        Point place = placeOfBagCell(cell);
        freeCells->add(image("ui_gongyong_90wupingkuang").at(place.x, place.y).alpha(0.5));
    }
}

void BlacksmithDlg::addListenerHandler() {
    NewBlacksmithDlgBase::addListenerHandler();
    addViewListener(tabMenu_hero, Event::change, &BlacksmithDlg::tabChanged);
    addViewListener(btn_click, Event::triggered, &BlacksmithDlg::actionPressed);
    addContextListener(EventType::UPDATE_HERO_SELECTED, &BlacksmithDlg::heroSelected);
    addContextListener(EventType::UPDATE_BODYEQUIP_SELECTED, &BlacksmithDlg::slotSelected);
    addContextListener(EventType::NOTIFY_HERO_EQUIP, &BlacksmithDlg::equipmentChanged);
    addContextListener(EventType::UPDATE_BAGEQUIP_SELECTED, &BlacksmithDlg::goodsPicked);
    addContextListener(EventType::NOTIFY_FORGE_EQUIP, &BlacksmithDlg::forged);
    addContextListener(EventType::UN_STONE_SELECTED, &BlacksmithDlg::stoneReturned);
    addContextListener(EventType::NOTIFY_STRENGTHEN, &BlacksmithDlg::strengthened);
    addContextListener(EventType::UPDATE_EQUIP_GEM, &BlacksmithDlg::fillBagList);
    addContextListener(EventType::UPDATE_MONEY, &BlacksmithDlg::showCost);
    addContextListener(EventType::UPDATE_GOODS, &BlacksmithDlg::goodsChanged);
}

void BlacksmithDlg::show() {
    // The guides give their numbers as texts.
    auto parameter = std::exchange(_parameter, {});
    auto numbers = parameter.is<Value::List>() ? parameter.list() : Value::List{};
    auto number = [&](size_t place) { return place < numbers.size() ? std::max(0, toWhole(numbers[place])) : 0; };

    slotIndex = number(2) < shownSlots ? number(2) : 0;
    tabMenu_hero->setSelectedIndex(number(0) < tabCount ? number(0) : EQUIP);
    heroList->setSelectedIndex(numbers.size() > 1 ? std::max(0, placeInStrip(numbers[1])) : 0);

    auto& tabs = tabMenu_hero->tabBtns();
    for (size_t i = 0; i < tabs.size(); ++i)
        disparkControl().addDisplay(fmt::format("equintment_table_{}", i), tabs[i]);
    for (auto feature : tabFeatures)
        if (feature) disparkControl().addDisparkHandler(*feature);
}

Value BlacksmithDlg::backParam() const { return Value::List{int(currTab), curr_hero, slotIndex}; }

void BlacksmithDlg::dispose() {
    if (disposed()) return;
    int heroIndex = instance<HeroDataMgr>().indexByPower(curr_hero);
    slotGlow->dispose();
    for (auto& view : views)
        if (view) view->dispose();
    NewBlacksmithDlgBase::dispose();
    // Only now, for the hero hall answers with events that this dialog would hear too.
    if (heroIndex >= 0) dispatch(EventType::UPDATE_HERO_INDEX, heroIndex);
}

// Tab, hero, slot, entry: each choice narrows the one before.
void BlacksmithDlg::tabChanged() {
    auto chosen = Tab(tabMenu_hero->selectedIndex());
    if (auto feature = tabFeatures[chosen]) {
        if (!disparkControl().isOpenHandler(*feature)) return tabMenu_hero->setSelectedIndex(currTab);
        disparkControl().removeDisparkHandler(*feature);
    }
    if (currView) currView->removeFromParent();
    if (!views[chosen]) {
        views[chosen] = makeView(chosen);
        views[chosen]->setPlace(actionGround->x(), bagGround->y());
        views[chosen]->onCostChanged.add({this, &BlacksmithDlg::updateCostMoney});
    }
    currTab = chosen;
    currView = views[chosen];
    pickedGoods = nullptr;
    updateCostMoney(0, 0);
    showAction();
    add(currView);
    list_bag->setData({});
    fillBagList();
}

Ref<EquipViewBase> BlacksmithDlg::makeView(Tab tab) {
    if (tab == FORGE) return create<FusionView>();
    if (tab == STRENGTHEN) return create<StrengthenView>();
    if (tab == GEM) return create<EquipGemView>();
    return create<BodyEquipView>();
}

void BlacksmithDlg::heroSelected(Ref<HeroData> hero) {
    listSlots(hero);
    currView->resetView();
}

// The selected tile tells of its item at the next layout, which fills the bag list and the tab.
void BlacksmithDlg::listSlots(Ref<HeroData> hero) {
    curr_hero = hero;
    auto slots = hero->getHeroCurrEquipList();
    list_equip->setData({slots.begin(), slots.begin() + shownSlots});
    list_equip->setSelectedIndex(slotIndex);
}

void BlacksmithDlg::slotSelected(Ref<WidgetData> item) {
    slotItem = item;
    slotIndex = std::max(0, list_equip->selectedIndex());
    fillBagList();
}

void BlacksmithDlg::fillBagList() {
    if (!slotItem) return;
    pickedGoods = nullptr;
    auto entries = currView->getEquipList(*slotItem);
    if (currTab == EQUIP) {
        auto wayToMore = create<GetGoodsRow>();
        wayToMore->type = slotItem->sort;
        wayToMore->level = curr_hero->level;
        entries.emplace_back(wayToMore);
    }
    showFreeCells(int(entries.size()));

    list_bag->renewData(std::move(entries));
    currView->setCurrWidget(slotItem);
    showAction();
}

// A short list is filled up with empty cells, and an empty one says so.
void BlacksmithDlg::showFreeCells(int taken) {
    txt_empty->visible = taken == 0;
    for (int cell = 0; cell < bagCellsInSight; ++cell)
        freeCells->at(cell).visible = taken > 0 && cell >= taken;
}

void BlacksmithDlg::goodsPicked(Ref<Goods> goods) {
    if (goods->isLookInfo) return ItemInfo::showSources(*goods);
    pickedGoods = goods;
    currView->setData(goods);
    list_bag->refreshAll();  // the mark has moved, or a stone is one fewer
    showAction();
}

// Stones and orbs are used as they are tapped, and so never stay picked.
bool BlacksmithDlg::isPicked(const Ref<Goods>& goods) const {
    return (currTab == EQUIP || currTab == FORGE) && goods && goods == pickedGoods;
}

// The action row.
void BlacksmithDlg::showAction() {
    actionGround->visible = currTab != GEM;
    btn_click->visible = currTab != GEM;
    btn_click->setText(takesOff() ? getLangue("noreplceNull") : tabMenu_hero->tabBtns()[currTab]->text());
}

void BlacksmithDlg::updateCostMoney(int coins, int diamonds) {
    coinCost = coins;
    diamondCost = diamonds;
    showCost();
}

void BlacksmithDlg::showCost() {
    auto showAmount = [](TextField& amount, Image& icon, int cost, int owned) {
        amount.setText(amountText(cost));
        amount.setColour(owned > cost ? Ink::value : Ink::lacking);
        amount.visible = cost > 0;
        icon.visible = cost > 0;
    };
    showAmount(*txt_money, *tag_money, coinCost, player().coin);
    showAmount(*txt_diamond, *tag_diamond, diamondCost, player().diamond);

    // Where no price stands, the row tells what to do first.
    txt_hint->visible = (currTab == EQUIP || currTab == FORGE) && coinCost == 0 && diamondCost == 0;
    txt_hint->setText(getLangue(currTab == FORGE ? "SELECTED_FORAGE_PROP" : "blacksmithEquipHint"));
}

void BlacksmithDlg::actionPressed() {
    if (currTab == FORGE) {
        static_cast<FusionView&>(*currView).sendForgeGoods();
    } else if (currTab == STRENGTHEN) {
        static_cast<StrengthenView&>(*currView).sendStrengthenEquip();
    } else if (takesOff()) {
        EquipMessage::sendReplaceEquip(slotItem->seat, curr_hero, 0);
    } else {
        putOn();
    }
}

void BlacksmithDlg::putOn() {
    if (!pickedGoods) return addTips("SELECED_EQUIP");
    if (curr_hero->level < pickedGoods->limitLevel) {
        return addTips(getLangue("needLevel") + std::to_string(pickedGoods->limitLevel));
    }
    EquipMessage::sendReplaceEquip(slotItem->seat, curr_hero, pickedGoods->id);
}

// Results. Things are also forged in the dialogs that open above this one, whatever the tab.
void BlacksmithDlg::forged(bool isSuccess) {
    goodsChanged();
    if (currTab == FORGE) static_cast<FusionView&>(*currView).onReturnForgeEquip(isSuccess);
}

// The button that has put an item on takes it off now.
void BlacksmithDlg::equipmentChanged(Ref<HeroData> hero) {
    if (hero != curr_hero) return goodsChanged();  // the reply was late, and another hero is chosen by now
    listSlots(hero);
    doubleTaps().buttonChanged();
}

void BlacksmithDlg::strengthened(Ref<StrengthenResult> result) {
    if (auto item = WidgetData::hash().getValue(result->id)) list_equip->refresh(item);
}

// Servers tell of goods before a reply or after it, and the way to more equipment leads through dialogs above this one, where
// some can be bought. What was picked stays so, to be forged again for one.
void BlacksmithDlg::goodsChanged() {
    if (!curr_hero) return;
    auto picked = isPicked(pickedGoods) ? pickedGoods : nullptr;
    listSlots(curr_hero);
    list_equip->validate();
    if (std::ranges::count(list_bag->data(), Value(picked)) > 0) goodsPicked(picked);
}

// The guides.
DisplayObject* BlacksmithDlg::getGuideDisplay(std::string_view name) {
    auto mentions = [&](std::string_view word) { return name.find(word) != name.npos; };
    if (name == "强化标签") {
        if (currTab == STRENGTHEN) return nullptr;
        addGuideEvent(tabMenu_hero, Event::change);
        return tabMenu_hero->tabBtns()[STRENGTHEN].get();
    }
    if (mentions("强化石") || mentions("背包装备")) {
        Tab listedOn = mentions("强化石") ? STRENGTHEN : EQUIP;
        int cell = toWhole(name.substr(name.rfind(',') + 1));
        return currTab == listedOn ? markCell(cell) : nullptr;
    }
    if (name == "强化按钮" || name == "装备按钮") return waitsForAPick() ? nullptr : btn_click.get();
    if (name == "退出按钮") return _closeButton.get();
    return nullptr;
}

// A rectangle over a cell of the bag list's first line, which stands still from now on. The guide measures and removes it.
// None when the cell holds nothing that could be picked.
DisplayObject* BlacksmithDlg::markCell(int cell) {
    constexpr double markHeight = 120;
    list_equip->validate();
    list_bag->validate();
    auto& entries = list_bag->data();
    auto* goods = cell >= 0 && cell < int(entries.size()) ? dynamic_cast<Goods*>(entries[size_t(cell)].object()) : nullptr;
    if (!goods || (currTab == STRENGTHEN && goods->pile == 0)) return nullptr;

    addGuideContextEvent(EventType::UPDATE_BAGEQUIP_SELECTED);
    list_bag->setPolicy(Scroller::off, Scroller::off);
    auto mark = quad(bagTiles.w, markHeight).alpha(0).untouchable().it;
    Point place = placeOfBagCell(cell);
    mark->setPlace(list_bag->x() + place.x, list_bag->y() + place.y);
    add(mark);
    return mark.get();
}

void BlacksmithDlg::executeGuideFun(std::string_view name) {
    if (name == "英雄之家") close();
}

void BlacksmithDlg::executeViewGuideFun(std::string_view name) {
    if (name == "附魔界面") tabMenu_hero->setSelectedIndex(GEM);
}
