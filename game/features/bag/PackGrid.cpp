#include "game/features/bag/PackGrid.h"
#include "game/widgets/Res.h"

namespace {

std::string cellLabel(const WidgetData& item) {
    bool isStack = item.pile != 0 && item.tab != BagTab::equipment;
    if (isStack) return item.isOrb() ? fmt::format("Lv {}", item.level) : fmt::format("x {}", item.pile);
    return item.level > 0 ? fmt::format("+ {}", item.level) : "";
}

}  // namespace

void PackGrid::setData(const Ref<WidgetData>& widget) {
    item = widget;
    locked = false;
    setMarked(false);
    ground->visible = bool(item);
    if (item) ground->setTexture(Res::getQualityGroundTexture(item->quality));
    picture->setTexture(item ? getTexture(item->picture) : nullptr);
    frame->setUpState(item ? Res::getQualityToolTexture(item->quality) : getTexture("ui_gongyong_90wupingkuang"));
    txt_count->setText(item ? cellLabel(*item) : "");
}

void PackGrid::off() {
    setData(nullptr);
    locked = true;
    frame->setUpState(getTexture("ui_beibao_beibaoshangsuozhuangtai"));
}

void PackGrid::setMarked(bool marked) {
    mark->visible = marked;
    rim->visible = marked;
    picture->setAlpha(marked ? 0.4 : 1);  // so that the tick stands out
}
