/*
 * Draws one cell of the bag as filled, empty or locked. `setData` clears the lock and the mark
 * before it shows an item, so both have to be set after it; `off` does so by emptying the cell
 * first and locking it then.
 */
#include "game/features/bag/PackGrid.h"
#include "game/widgets/Res.h"

void PackGrid::setData(const Ref<WidgetData>& item) {
    locked = false;
    setMarked(false);
    ground->visible = bool(item);
    if (item) ground->setTexture(Res::getQualityGroundTexture(item->quality));
    picture->setWidgetData(item);
    frame->setUpState(item ? Res::getQualityToolTexture(item->quality) : getTexture("ui_gongyong_90wupingkuang"));
    if (item) showCount(*item);
}

// An orb's level, the size of a stack, or how far a piece is strengthened.
void PackGrid::showCount(const WidgetData& item) {
    auto show = [this](std::string_view unit, int number) {
        constexpr double x = 10, y = 57, size = 19;
        picture->WidgetNumberToTextField(number, x, y, unit, size, Align::left);
    };
    // Equipment never counts as a stack, whatever its pile. A pile of 12 shows "x 12", an orb of
    // level 3 "Lv 3", and a piece of level 0 no number.
    bool isStack = item.pile != 0 && item.tab != BagTab::equipment;
    if (isStack && item.isOrb())
        show("Lv ", item.level);
    else if (isStack)
        show("x ", item.pile);
    else if (item.level > 0)
        show("+ ", item.level);
}

DisplayObject* PackGrid::part(std::string_view name) {
    return name == "txt_count" ? picture->_textFontNumber.get() : Sprite::part(name);
}

void PackGrid::off() {
    setData(nullptr);
    locked = true;
    frame->setUpState(getTexture("ui_beibao_beibaoshangsuozhuangtai"));
}

void PackGrid::setMarked(bool marked) {
    mark->visible = marked;
    if (marked) add(mark);  // over the count
    // The rim and the dimmed picture follow the tick both ways, so unmarking restores full
    // opacity.
    rim->visible = marked;
    picture->setAlpha(marked ? 0.4 : 1);  // so that the tick stands out
}
