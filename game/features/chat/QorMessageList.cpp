/*
 * Shows chat lines as rows of markup in a scrolling list of at most 200 rows. show() replaces the
 * whole content and goes to the end. addLine() appends, removes surplus rows at the top, and then
 * either goes to the end or shifts the position by what was removed.
 */
#include "game/features/chat/QorMessageList.h"
#include "game/features/chat/ChatRows.h"

namespace {

constexpr double gapBetweenRows = 1;

std::vector<std::string> panelRows(const SChat& line) {
    const double width = line.type == QorMessageInfoManager::MSG_SYSTEMNOTICE ? 640 : 650;
    return ChatRows::of(line, width, " : ");
}

}  // namespace

void QorTextField::setData(const Value& v) {
    Row::setData(v);
    txt->setHtml(v.none() ? "" : v.text());
}

void QorMessageList::construct() {
    List::construct();
    setRows<QorTextField>(
        {.w = QorTextField::rowWidth, .h = QorTextField::rowHeight, .gapY = gapBetweenRows, .bottom = 4, .atBottom = true});
    setPolicy(off, on);
}

void QorMessageList::show(const QorMessageInfoManager::Lines& lines) {
    Value::List rows;
    for (auto& line : lines)
        for (auto& text : panelRows(*line))
            rows.emplace_back(std::move(text));
    if (std::ssize(rows) > mostRows) rows.erase(rows.begin(), rows.end() - mostRows);
    setData(std::move(rows));
    toNewest();
}

void QorMessageList::addLine(const SChat& line) {
    // Judged before appending, which moves the end. A position up to one row short of it still
    // counts as the end.
    const bool follows = !isScrolling() && verticalPosition() >= maxVerticalPosition() - QorTextField::rowHeight;
    for (auto& text : panelRows(line))
        append(std::move(text));
    int dropped = 0;
    for (; length() > mostRows; ++dropped)
        removeAt(0);

    if (follows) {
        toNewest();
    } else if (dropped > 0) {  // what is being read stays where it is
        // Three dropped rows move the position back by 3 * (28.86 + 1), about 90.
        setVerticalPosition(std::max(0.0, verticalPosition() - dropped * (QorTextField::rowHeight + gapBetweenRows)));
    }
}

void QorMessageList::toNewest() {
    // The end has to be measured anew before it is used, since rows have just changed.
    measure();
    setVerticalPosition(maxVerticalPosition());
}
