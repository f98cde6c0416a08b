#pragma once
#include "game/widgets/PageList.h"

// The dots under a list that turns by pages. They follow its page by themselves, and are placed by the middle of their upper
// edge.
class PageDots : public Sprite {
public:
    PageDots(Ref<List> pagedList, double gap) : pagedList(std::move(pagedList)), gap(gap) {}
    void showPages(int count);
    void showPages(int itemCount, int itemsAPage) { showPages((itemCount + itemsAPage - 1) / itemsAPage); }

protected:
    void construct() override;

private:
    void markPage();

    Ref<List> pagedList;
    double gap;
    Ref<PageView> dots;
};
