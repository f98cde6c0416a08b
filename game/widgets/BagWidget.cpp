/*
 * Shows the picture of an item or of plain goods, with an optional quality frame and count. The
 * picture and frame are children of the widget, but the counts are added to its parent, so they
 * have to be cleared separately when the item changes. The inherited inits makes the picture and,
 * if asked, the drag listeners.
 */
#include "game/widgets/BagWidget.h"
#include "game/widgets/Kit.h"
#include "game/widgets/NumberDisplay.h"
#include "game/widgets/Res.h"

BagWidget::BagWidget(const Ref<WidgetData>& widgetData, bool dragable) : item(widgetData) {
    if (item) showPicture(*item, dragable);
}

void BagWidget::setWidgetData(const Ref<Goods>& widgetData) {
    // Plain goods fail this cast and leave item null, though their picture is still shown;
    // showQuality must not be called then, as it reads item.
    item = dynamic_cast<WidgetData*>(widgetData.get());
    removeAll();
    if (_textFontNumber) std::exchange(_textFontNumber, nullptr)->dispose();
    if (digits) std::exchange(digits, nullptr)->dispose();
    count = 0;
    if (widgetData) showPicture(*widgetData, false);
}

void BagWidget::showPicture(const Goods& goods, bool dragable) {
    auto found = getTexture(goods.picture);
    if (!found) return;
    inits(found, dragable);
    picture->setSize(side, side);
}

void BagWidget::showQuality() {
    if (!quality) quality = create<Image>();
    quality->setTexture(Res::getQualityToolTexture(item->quality));
    quality->setPlace((side - quality->width()) / 2, (side - quality->height()) / 2);
    add(quality);
}

void BagWidget::WidgetNumberToTextField(int num, double x, double y, std::string_view ago, double size, Align hAlign) {
    count = num;
    if (_textFontNumber) return;
    _textFontNumber = label(size).at(x, y).size(72, 28).bold().fit().outline(Ink::outline).text(fmt::format("{}{}", ago, num));
    _textFontNumber->setAlign(hAlign);
    parent()->add(_textFontNumber);
}

void BagWidget::WidgetNumber(int num, double x, double y, std::string_view textureFirstName) {
    // The count starts at zero, so a first call with zero puts up no digits.
    if (std::exchange(count, num) == num || digits) return;
    digits = GraphicsNumber::getNumber(num + 1, textureFirstName);
    digits->setPlace(x, y);
    parent()->add(digits);
}
