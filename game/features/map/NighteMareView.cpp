/*
 * Fills a dialog about one kind of goods: a row compares the amount owned with the amount needed,
 * and up to four lines name stages that drop it. `showPlace` writes the stage's id into the line's
 * name, and `lineTouched` reads it back to start the battle or to tell what opens the stage.
 */
#include "game/features/map/NighteMareView.h"
#include "engine/core/Convert.h"
#include "game/features/map/NewMainTag.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Res.h"

CLASS(NighteMareView)

void NighteMareRender::setData(const Value& item) {
    Row::setData(item);
    auto goods = item.as<Ref<Goods>>();
    if (!goods) return;
    int owned = WidgetData::pileByType(goods->type);
    // Exactly the needed amount is enough: 5 of 5 passes, 4 of 5 does not.
    bool enough = owned >= goods->pile;
    icon->setTexture(Res::getGoodIconTexture(goods->type));
    ground->setTexture(Res::getQualityGroundTexture(goods->quality));
    quality->setTexture(Res::getQualityToolTexture(goods->quality));
    txt_name->setText(goods->name);
    txt_tag->setText(Langue::getLangue(enough ? "nightmare_ok" : "nightmare_ko"));
    txt_tag->setColour(enough ? Ink::enough : Ink::lacking);
    txt_count->setText(std::to_string(owned));
    txt_count->setColour(enough ? Ink::value : Ink::lacking);
    txt_needCount->setText(fmt::format(" / {}", goods->pile));
}

void NighteMareView::init() {
    _okButton = btn_ok;
    list_reward->setRows<NighteMareRender>({.order = Tiles::columns, .w = 140, .h = 120});
    list_reward->setPolicy(Scroller::off, Scroller::off);
    clickBackroundClose();
}
void NighteMareView::show() {
    auto goods = _parameter.as<Ref<Goods>>();
    if (!goods) {
        // Without goods the dialog hides at once, so nothing empty is seen before the delayed
        // close.
        visible = false;
        delayCall([this] { close(); }, 0);  // nobody hears it close while it is still being opened
        return;
    }
    list_reward->setData({goods});
    const Ref<TextField> lines[] = {txt_drop0, txt_drop1, txt_drop2, txt_drop3};
    auto drops = goods->getDropLocationList();
    // Six places show the first four; two leave the last lines blank. A drop without a point
    // leaves its own line empty, and later ones do not move up.
    for (size_t i = 0; i < std::min(drops.size(), std::size(lines)); ++i) {
        if (drops[i].point) showPlace(*lines[i], *drops[i].point);
    }
}
void NighteMareView::showPlace(TextField& line, const MainLineData& point) {
    // The plate copies the line's place and size and goes beneath it, so that the text stays
    // readable.
    addUnder(Kit::row(line.width(), line.height()).at(line.x(), line.y()).untouchable().it, line);
    line.name = std::to_string(point.id);
    line.setText(point.pointName);
    line.setColour(player().tollgateID >= point.pointID ? Ink::enough : Ink::lacking);
    line.pressable = true;
    // Listened to only here, so lines without a place do not react although they are touchable.
    addViewListener(&line, Event::touch, &NighteMareView::lineTouched);
}
void NighteMareView::lineTouched(Ref<Touch> touch) {
    // Counts only when the finger lifts, the touch still passes for a tap, and it ends within the
    // line; sliding off cancels it.
    if (touch->phase != Touch::ended || !touch->canTap() || !touch->target->bounds().holds(touch->at)) return;
    auto point = MainLineData::getPoint(toWhole(touch->target->name));
    // The same comparison that coloured the line: a point equal to the player's `tollgateID` is
    // already open.
    if (player().tollgateID < point->pointID) return NewMainTag::tellLocked(*point);
    GameMessage::gotoTollgateData(point->id);
}
