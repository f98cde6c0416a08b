/*
 * Picks the equipment that answers a request for one sort and level, lists it, and shows beside
 * the list how the selected piece is won. The request comes in as a parameter and goes out again
 * through backParam with the selected row, in the form that show reads.
 */
#include "game/features/goods/GetBestEquipDlg.h"
#include "game/widgets/NewEquipRender.h"

CLASS(GetBestEquipDlg)

namespace {

// What the guide recommends, then what the ladder gives; of each the highest level first.
std::vector<Ref<Goods>> betterEquipment(const GetGoodsRow& wish) {
    constexpr int lowestBound = 10, recommended = 2, fromLadder = 1;
    // A hero below level 10 is still offered pieces up to level 10: level 4 gives a bound of 10,
    // level 25 stays 25.
    int bound = std::max(wish.level, lowestBound);
    auto pieces = Goods::goods().values();
    std::erase_if(pieces, [&](auto& goods) {
        bool fits = goods->tab == BagTab::equipment && goods->sort == wish.type && goods->limitLevel <= bound;
        return !fits || (goods->isGuide != recommended && goods->isPvp != fromLadder);
    });
    // False sorts before true and the level is negated, so a recommended piece of level 20
    // precedes one of level 10, and both precede a ladder piece of level 30.
    std::ranges::stable_sort(pieces, {},
                             [&](auto& goods) { return std::pair(goods->isGuide != recommended, -goods->limitLevel); });
    return pieces;
}

}  // namespace

void GetBestEquipDlg::init() {
    GoodsListDialog::init();
    list_goods->txt_title->setText(getLangue("goods_BetterEquipment"));
    view_drop = addSidePanel<GoodsDropList>("view_drop");
    view_forge = addSidePanel<GoodsGuideForgeView>("view_forge");
}

void GetBestEquipDlg::show() {
    auto& parameters = _parameter.list();
    if (parameters.size() > 1) firstSelection = parameters[1].whole();
    list_goods->setData(betterEquipment(*parameters.at(0).object<GetGoodsRow>()));
}

// A recipe wins over drop places when a piece has both.
void GetBestEquipDlg::itemSelected(const Ref<Goods>& goods) {
    if (ForgeData::hash().getValue(goods->type)) {
        view_forge->setData(goods);
        showSidePanel(view_forge.get());
    } else if (!goods->drop_location.empty()) {
        view_drop->setData(*goods);
        showSidePanel(view_drop.get());
    } else {
        showSidePanel(nullptr);
    }
}

Value GetBestEquipDlg::backParam() const { return Value::List{_parameter.list().at(0), list_goods->list_equip->selectedIndex()}; }
