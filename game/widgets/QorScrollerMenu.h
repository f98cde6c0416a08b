#pragma once
#include "engine/controls/Layout.h"

// A category button: its item is the text "label:name", and the name chooses the icon.
class QorMenuButton : public Row {
public:
    CONTROL(normalSkin, image("ui_butten_rongyufenleianniu1"));
    CONTROL(pressedSkin, image("ui_butten_rongyufenleianniu2").hidden());
    CONTROL(label, ::label(26, 0xFFF0C8).at(86, 31).size(94, 54).bold().fit());
    void setData(const Value& v) override;
    void setSelected(bool v) override;
    void setDownSkin();
    void recoverDefaultSkin();

private:
    Ref<Image> icon;
};

// A list whose taps call a function with the item and leave no selection behind.
class QorScrollerMenu : public List {
public:
    using RowClass = std::function<Ref<Row>()>;  // none: QorMenuButton
    using ItemCallback = Callback<const Value&>;
    QorScrollerMenu();  // for a layout, whose screen fills it later
    explicit QorScrollerMenu(RowClass itemRenderer, ItemCallback onMouseClick = {}, Value::List itemDataList = {});
    static Ref<QorScrollerMenu> createScrollerMenu(RowClass itemRenderer = {}, ItemCallback onMouseClick = {},
                                                   Value::List itemDataList = {}) {
        return create<QorScrollerMenu>(std::move(itemRenderer), std::move(onMouseClick), std::move(itemDataList));
    }

    // The one list that is reached from everywhere.
    static void show(Sprite& parent, RowClass itemRenderer = {}, ItemCallback onMouseClick = {}, Value::List itemDataList = {});
    static Ref<QorScrollerMenu> getInstance();  // none while it is not shown
    static void hide();
    static void localToGlobal(Point point);
    static void initializeDefualtMenu();  // its first item shows as pressed

    void reset(RowClass itemRenderer, Value::List itemDataList);
    void resetItemClass(RowClass itemRenderer);  // of rows made from now on
    void resetItemInfoList(Value::List itemDataList);
    void push(Value item) { append(std::move(item)); }
    Value shift();                                   // takes the first; an empty list is an error
    void registerScroller();                         // remembers its position for the next list
    static int& scrollerV();                         // the position remembered last
    void setRectange(const DisplayObject& display);  // takes its place and size

    // Each makes a layout for `changeLayout` and sets what a finger may scroll.
    Tiles getDefaultLayout(double gap = 1, double paddingTop = 5);
    Tiles getTildedRowsLayout(double gap = 1, double paddingTop = 5);
    Tiles getAutoTildedRowsLayout(double gap = 1, double paddingTop = 5);
    Tiles getAutoTiledColumnsLayout(double gap = 8);
    Tiles getTiledColumnsLayout(double gap = 8);
    void changeLayout(Tiles layout);
    void dispose() override;

protected:
    void arrange() override;

private:
    void itemChanged();
    void remember();
    RowClass itemClass;
    ItemCallback callback;
    bool initialised = false;  // a selection that is made before the list is first shown calls nobody, and stays
};
