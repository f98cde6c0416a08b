/*
 * Builds the list of item cards and the dialog that moves it aside for a second panel. The list
 * starts in the middle, and its first row is selected when the opening tween is complete. A
 * selected card reports over the bus to itemSelected, which the derived dialog answers.
 */
#include "game/features/goods/GoodsListDialog.h"
#include "game/features/goods/GoodsGuideListRender.h"

void GoodsGuideList::setData(const std::vector<Ref<Goods>>& items, const Ref<HeroData>& hero) {
    using Card = GoodsGuideListRender;
    Tiles cards{.w = Card::cardWidth, .h = Card::cardHeight, .gapY = 8, .left = 4, .top = 4, .bottom = 4};
    // The factory holds its own reference to the hero for cards made later.
    list_equip->setRows(cards, [hero] { return Ref<Row>(create<Card>(hero)); });
    txt_empty->setText(getLangue("goods_NoEquipment"));
    showRows({items.begin(), items.end()});
}

void GoodsGuideList::select(int index) {
    // An index past the end takes the last row: 7 of 5 rows becomes 4.
    index = std::min(index, list_equip->length() - 1);
    list_equip->scrollToItem(index);
    list_equip->setSelectedIndex(index);
}

void GoodsListDialog::init() {
    GoodsDialog::init();
    transition = ease::out;
    list_goods = addPanel<GoodsGuideList>("list_goods");
    list_goods->setX(middleX);
    btn_close->setX(middleX + GoodsPanel::panelWidth - closeInset);
}

void GoodsListDialog::addListenerHandler() {
    GoodsDialog::addListenerHandler();
    addContextListener(EventType::SELECTED_TITLE_GOODS_GUIDE, [this](Event& event) { itemSelected(event.data.object<Goods>()); });
}

void GoodsListDialog::showSidePanel(const GoodsPanel* panel) {
    auto slide = [](DisplayObject& what, double x) {
        constexpr double seconds = 0.3;
        // A slide still running would pull the same x elsewhere.
        juggler().removeTweens(&what);
        juggler().tween(&what, seconds).to(property::x, x).ease(ease::out);
    };
    double sideX = panel ? secondPanelX : middleX;
    slide(*list_goods, panel ? 0 : middleX);
    slide(*btn_close, sideX + GoodsPanel::panelWidth - closeInset);
    // Hidden panels slide along too, so each is already in place when its turn comes.
    for (auto& side : sidePanels) {
        side->visible = side.get() == panel;
        slide(*side, sideX);
    }
}
