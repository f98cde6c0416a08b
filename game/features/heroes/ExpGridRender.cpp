/*
 * Draws one kind of potion with its gift and the number owned, and announces a tap on it.
 */
#include "game/features/heroes/ExpGridRender.h"
#include "game/framework/EventType.h"
#include "game/framework/StringUtil.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Res.h"

void ExpGridRender::construct() {
    Row::construct();
    // Attached once here, because setData runs again on the same row. The goods are read at the
    // moment of the tap.
    icon->listen(Event::triggered, {this, [this] { ViewDispatcher::dispatch(EventType::USE_EXP, data()); }});
}

void ExpGridRender::setData(const Value& v) {
    Row::setData(v);
    auto potion = v.as<Ref<Goods>>();
    if (!potion) return;
    int owned = WidgetData::pileByType(potion->type);
    icon->setUpState(Res::getGoodIconTexture(potion->type));
    ground->setTexture(Res::getQualityGroundTexture(potion->quality));
    quality->setTexture(Res::getQualityToolTexture(potion->quality));
    txt_add->setText("+ " + amountText(potion->magicIndex));
    txt_count->setText(fmt::format("x {}", owned));
    // A potion that has run out changes colour but can still be tapped; HeroDialog then answers
    // with a tip.
    txt_count->setColour(owned > 0 ? 0xFFFFFF : Ink::lackingOnPicture);
}
