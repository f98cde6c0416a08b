/*
 * Fills an item's card, greys it when the hero has no such piece at hand, and tells the bus when
 * it is selected. Texts and visibility are set before arrangeLines, which judges by them how many
 * lines there are to centre. showSource may come later, since it arranges the lines again. hero
 * and isDrak are read during setData, so a change to them shows only after the next call.
 */
#include "game/features/goods/GoodsGuideListRender.h"
#include "engine/core/Convert.h"
#include "game/framework/EventType.h"
#include "game/tables/Forging.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Res.h"

namespace {

// The id of the text that says how goods are won.
const char* sourceKind(const Goods& goods) {
    constexpr int lastOfMainLine = 1000;
    auto& places = goods.drop_location;
    // A recipe outweighs every drop place, and the ladder is named only if all places belong to
    // it. Of the rest, one place above 1000 is enough: "900,1200" gives "fb", while "900,1000"
    // gives "mainLine".
    if (ForgeData::hash().getValue(goods.type)) return "forgeGoods";
    if (places.empty()) return "system";
    auto isLadder = [](auto& place) { return place == Val::DROP_PVP || place == Val::DROP_PVP_GET; };
    if (std::ranges::all_of(split(places, ','), isLadder)) return "pvp";
    for (auto& place : split(places, ',')) {
        if (toWhole(place) > lastOfMainLine) return "fb";
    }
    return "mainLine";
}

// sort counts from 1, so 1 takes the first name. A value outside the list gives an empty text.
std::string slotName(const Goods& goods) {
    auto names = Langue::getLans("Equip_type");
    return goods.sort >= 1 && goods.sort <= int(names.size()) ? names[size_t(goods.sort - 1)] : "";
}

}  // namespace

int typeInFifthSeat(const HeroData& hero) {
    // The seat holds the key of a single piece, which has to be looked up to learn its type.
    auto worn = WidgetData::hash().getValue(hero.seat5);
    return worn ? worn->type : 0;
}

void GoodsGuideListRender::setData(const Value& item) {
    Row::setData(item);
    auto* goods = item.object<Goods>();
    if (!goods) return;
    bool isEquipment = goods->tab == BagTab::equipment;
    // Only a WidgetData can show a strengthening; the level of a plain Goods is ignored.
    bool isStrengthened = isEquipment && dynamic_cast<WidgetData*>(goods) && goods->level > 0;

    Res::showGoods(*goods, *ground, *ico_equip, *ico_quality);
    txt_name->setText(goods->name);
    txt_part->setText(slotName(*goods));
    txt_drop->setText(Langue::getLangue(sourceKind(*goods)));
    txt_level->setText(goods->limitLevel > 0 ? std::to_string(goods->limitLevel) + Langue::getLangue("level") : "");
    txt_strengthen->setText(isStrengthened ? fmt::format("+{}", goods->level) : "");
    txt_des1->visible = isEquipment;
    txt_part->visible = isEquipment;
    arrangeLines();
    if (hero) showForHero(*goods);
}

void GoodsGuideListRender::showSource(bool shown) {
    txt_get->visible = shown;
    txt_drop->visible = shown;
    arrangeLines();
}

// A card of fewer than three lines has them in its middle.
void GoodsGuideListRender::arrangeLines() {
    constexpr double nameY = 7, sourceY = 63, halfALine = 12;
    bool hasMiddleLine = txt_part->visible || !txt_level->text().empty();
    // Each missing line moves name and source half a line inwards. Without the middle line the
    // name goes from 7 to 19 and the source from 63 to 51.
    int missingLines = (hasMiddleLine ? 0 : 1) + (txt_get->visible ? 0 : 1);
    txt_name->setY(nameY + missingLines * halfALine);
    txt_get->setY(sourceY - missingLines * halfALine);
    txt_drop->setY(txt_get->y());
}

void GoodsGuideListRender::showForHero(const Goods& goods) {
    txt_level->setColour(hero->level >= goods.limitLevel ? Ink::enough : Ink::lacking);
    bool atHand = typeInFifthSeat(*hero) == goods.type || WidgetData::getCanEquipWidgetByType(goods.type);
    bool isGrey = isDrak && !atHand;
    ico_quality->visible = !isGrey;

    // The mark of the selection and the level keep their colours: they still have something to tell.
    const Ref<DisplayObject> faded[] = {tag_normal, ground, ico_equip, txt_name, txt_part, txt_drop};
    // The filter is set in both cases, so that a card filled again does not keep the grey of its
    // former item.
    for (auto& part : faded)
        part->filter = greyedIf(isGrey);
}

void GoodsGuideListRender::setSelected(bool selected) {
    Row::setSelected(selected);
    tag_selected->visible = selected;
    // A row that gets its selection back while the list scrolls was not tapped, so it stays
    // silent.
    bool scrolledBackIntoView = owner && owner->isScrolling();
    if (selected && !scrolledBackIntoView) ViewDispatcher::dispatch(EventType::SELECTED_TITLE_GOODS_GUIDE, data());
}
