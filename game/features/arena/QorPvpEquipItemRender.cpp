#include "game/features/arena/QorPvpEquipItemRender.h"
#include "game/features/arena/ExchangeEntry.h"
#include "game/widgets/Res.h"

void QorPvpEquipItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto entry = v.as<Ref<ExchangeEntry>>();
    goods_Icon->setTexture(Res::getGoodIconTexture(entry->widget->type));
    quality->setTexture(Res::getQualityToolTexture(entry->widget->quality));
    txt_name->setText(entry->widget->name);
    txt_horn->setText(std::to_string(entry->price));
    equipLv->setTexture(Res::getRankPhoto(entry->level));
}
