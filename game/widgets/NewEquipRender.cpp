/*
 * Fills an item tile from a record whose kind is found by casts: an item of the bag, a recipe,
 * other goods or the row that leads to better pieces. `setData` sets the controls anew for each
 * record, so nothing of the one before remains, and a selection goes out over the dispatcher as
 * the goods themselves.
 */
#include "game/widgets/NewEquipRender.h"
#include "game/framework/DialogMgr.h"
#include "game/tables/Forging.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Res.h"

Ref<Goods> NewEquipRender::goods() const {
    auto* shown = dynamic_cast<Goods*>(data().object());
    // Goods with a type of 0 or less stand for an empty place and are treated as none.
    return shown && shown->type > 0 ? shown : nullptr;
}

void NewEquipRender::setData(const Value& item) {
    constexpr double emptyFrameAlpha = 0.3;
    // Comes first, since `goods` reads the data of the row.
    Row::setData(item);
    auto shown = goods();
    // A cast of null gives null, so an empty place is neither owned nor a recipe.
    auto* owned = dynamic_cast<WidgetData*>(shown.get());
    auto* recipe = dynamic_cast<ForgeData*>(shown.get());

    txt_needLevel->setText("");
    txt_get->setText(dynamic_cast<GetGoodsRow*>(item.object()) ? Langue::getLangue("get_goods") : "");
    txt_name->setText(shown ? shown->name : "");
    txt_count->setText("");
    if (shown) showCount(*shown);

    tag_isEquip->visible = owned && owned->equip != 0;
    tag_fusion->visible = recipe && recipe->isCanForge();
    // The mark is not kept with the data; whoever fills a tile that is selected has to set it
    // again.
    tag_selected->visible = false;
    ico_equip->visible = shown && !shown->picture.empty();
    if (ico_equip->visible) ico_equip->setTexture(getTexture(shown->picture));
    int quality = shown ? shown->quality : 0;
    ground->setTexture(Res::getQualityGroundTexture(quality));
    auto frame = Res::getQualityToolTexture(quality);
    tag_bg->setUpState(frame);
    tag_bg->setDownState(frame);
    tag_bg->setAlpha(shown ? 1 : emptyFrameAlpha);
}

void NewEquipRender::showCount(const Goods& goods) {
    auto show = [this](const std::string& text, unsigned colour) {
        txt_count->setText(text);
        txt_count->setColour(colour);
    };
    bool isEquipment = goods.tab == BagTab::equipment;
    // A recipe for equipment shows no count at all.
    if (isEquipment && dynamic_cast<const ForgeData*>(&goods)) return;

    if (isEquipment && dynamic_cast<const WidgetData*>(&goods)) {
        // Worn or stored equipment shows its level instead of a pile, and nothing at level 0.
        if (goods.level > 0) show(fmt::format("+ {}", goods.level), Ink::value);
    } else if (goods.need_FusionCount > 0) {
        // With 3 in the pile and 5 needed this reads "3 / 5" in the lacking colour; from 5 on it
        // turns to the other. It is asked before the orbs, so an orb with a needed count shows
        // that and not its level.
        show(fmt::format("{} / {}", goods.pile, goods.need_FusionCount),
             goods.pile >= goods.need_FusionCount ? Ink::enough : Ink::lackingOnPicture);
    } else if (goods.isOrb()) {
        show(fmt::format("Lv {}", goods.level), goods.level > 0 ? Ink::enough : Ink::lackingOnPicture);
    } else {
        show(fmt::format("x {}", goods.pile), goods.pile > 0 ? Ink::enough : Ink::lackingOnPicture);
    }
}

void NewEquipRender::setSelected(bool selected) {
    if (data().none() || (owner && owner->isScrolling())) return;
    if (selected && dynamic_cast<GetGoodsRow*>(data().object())) {
        // It is a door and no choice: what the player has picked stays picked.
        dialogs().open(Screen::betterEquipment, Value::List{data()});
        return;
    }
    setSelectedTagStatus(selected);
    // An empty place that has data sends no event, though the row itself is still told below.
    if (selected && goods()) ViewDispatcher::dispatch(EventType::UPDATE_BAGEQUIP_SELECTED, goods());
    Row::setSelected(selected);
}

void NewEquipRender::setSelectedTagStatus(bool shown) { tag_selected->visible = shown && canSelect && goods(); }
