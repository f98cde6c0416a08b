#include "game/widgets/BagWidget.h"
#include "game/widgets/NumberDisplay.h"
#include "game/widgets/Res.h"

BagWidget::BagWidget(const Ref<WidgetData>& widgetData, bool dragable) : item(widgetData) {
    if (!item) return;
    if (auto picture = getTexture(item->picture)) inits(picture, dragable);
}
void BagWidget::setWidgetData(const Ref<Goods>& widgetData) {
    item = dynamic_cast<WidgetData*>(widgetData.get());
    if (auto picture = getTexture(widgetData->picture)) inits(picture, false);
}
void BagWidget::showQuality() {
    if (!quality) quality = create<Image>();
    quality->setTexture(Res::getQualityToolTexture(item->quality));
    add(quality);
}
void BagWidget::WidgetNumberToTextField(int num, double x, double y, std::string_view ago, double size, Align hAlign) {
    count = num;
    if (_textFontNumber) return;
    _textFontNumber = create<TextField>(85, 32, fmt::format("{}{}", ago, num),
                                        TextFormat{.size = size, .outline = 0x1C1020, .outlineWidth = 3});
    _textFontNumber->setAlign(hAlign);
    _textFontNumber->setPlace(x, y);
    _textFontNumber->touchable = false;
    parent()->add(_textFontNumber);
}
void BagWidget::WidgetNumber(int num, double x, double y, std::string_view textureFirstName) {
    if (std::exchange(count, num) == num || digits) return;
    digits = GraphicsNumber::getNumber(num + 1, textureFirstName);
    digits->setPlace(x, y);
    parent()->add(digits);
}
