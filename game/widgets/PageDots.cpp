/*
 * Shows a centred row of dots for a list's pages and marks the current one after each scroll and
 * each rebuild.
 */
#include "game/widgets/PageDots.h"

void PageDots::construct() {
    Sprite::construct();
    pagedList->listen(Event::scroll, {this, &PageDots::markPage});
}

void PageDots::showPages(int count) {
    if (dots) dots->dispose();
    dots = create<PageView>(count, gap);
    dots->setX(-dots->width() / 2);
    add(dots);
    markPage();
}

void PageDots::markPage() {
    if (dots) dots->setSelectedIndex(pagedList->pageIndex());
}
