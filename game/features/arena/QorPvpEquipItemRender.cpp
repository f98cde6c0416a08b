/*
 * Fills one offer from its entry: picture, name, price and the image of the tier in `level`; a
 * none value leaves the row untouched.
 */
#include "game/features/arena/QorPvpEquipItemRender.h"
#include "game/features/arena/ExchangeEntry.h"
#include "game/framework/StringUtil.h"
#include "game/widgets/Res.h"

void QorPvpEquipItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto entry = v.as<Ref<ExchangeEntry>>();
    Res::showGoods(*entry->widget, *ground, *goods_Icon, *quality);
    txt_name->setText(entry->widget->name);
    txt_horn->setText(amountText(entry->price));
    equipLv->setTexture(Res::getRankPhoto(entry->level));
}
