#pragma once
#include "engine/controls/Layout.h"
#include "game/player/QorMessageInfoManager.h"

// One row of the chat. Its item is its markup.
class QorTextField : public Row {
public:
    static constexpr double rowWidth = 696, rowHeight = 404.0 / 14;
    CONTROL(txt, label(24).size(rowWidth, rowHeight).left().set(&TextField::setWrap, false));
    void setData(const Value& v) override;
};

// The newest rows of the chat, the last at the bottom. It follows new ones, unless the player has scrolled back to read.
class QorMessageList : public List {
public:
    static constexpr int mostRows = 200;
    QorMessageList() : List(QorTextField::rowWidth, 402) {}
    void show(const QorMessageInfoManager::Lines& lines);
    void addLine(const SChat& line);

protected:
    void construct() override;

private:
    void toNewest();
};
