#pragma once
#include "game/tables/WidgetData.h"
#include "game/widgets/DragSource.h"

// An item's picture, as large as the frames of cells leave room for. What it counts stands on the widget's parent, which it must
// have by then.
class BagWidget : public DragSource {
public:
    static constexpr double side = 80;

    explicit BagWidget(const Ref<WidgetData>& widgetData = nullptr, bool dragable = true);
    const Ref<WidgetData>& widget() const { return item; }  // none for goods that are nobody's
    void setWidgetData(const Ref<Goods>& widgetData);       // none: empty; the count of the item before goes too
    void showQuality();                                     // with the frame of its quality

    // Keeps its text until the owner takes `_textFontNumber` away, or shows something else.
    void WidgetNumberToTextField(int num, double x = 0, double y = 0, std::string_view ago = "", double size = 21,
                                 Align hAlign = Align::center);
    void WidgetNumber(int num, double x = 90, double y = 90, std::string_view textureFirstName = "ui_shuzi");
    Ref<TextField> _textFontNumber;

private:
    void showPicture(const Goods& goods, bool dragable);
    Ref<WidgetData> item;
    Ref<Image> quality;
    Ref<Sprite> digits;
    int count = 0;
};
