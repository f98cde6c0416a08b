#pragma once
#include "game/framework/View.h"
#include "game/protocol/Rewards.h"
#include "game/widgets/Kit.h"
#include "game/widgets/MenuFactory.h"

// The two lists beside the wheel. Each asks the server for its rows when it appears.

class RichItemRender : public Row {
public:
    CONTROL(strip, image("ui_xingyunxing_wenzidi1"));
    CONTROL(text_name, label(21).at(2, 0).size(132, 32).fit());
    CONTROL(text_star, label(21).at(136, 0).size(72, 32).fit());
    CONTROL(text_values, label(21).at(208, 0).size(92, 32).fit());
    void setData(const Value& v) override;
};

// Who has spent the most stars: in this issue, or ever.
class RichList : public View {
public:
    CONTROL(tabs, make<MenuFactory>());
    CONTROL(rows, list(305, 260).at(0, 96));
    CONTROL(nobody, Kit::emptyNote(getLangue("luckyNobody"), 300, 260).at(0, 96));

protected:
    void init() override;
    void show() override { ask(thisIssue); }
    void initObserver() override { observe(&RichList::told); }

private:
    enum Period { thisIssue, ever };
    void ask(Period period);
    void told(Ref<SLuck_rank> reply);
};

class LastItemRender : public Row {
public:
    CONTROL(strip, image("ui_xingyunxing_wenzidi1"));
    CONTROL(text_name, label(21).at(2, 0).size(116, 32).fit());
    CONTROL(text_award, label(21).at(120, 0).size(178, 32).fit());
    void setData(const Value& v) override;
};

// Who has won what of late.
class LastList : public View {
public:
    CONTROL(rows, list(305, 98));
    CONTROL(nobody, Kit::emptyNote(getLangue("luckyNobody"), 300, 98));

protected:
    void init() override { rows->setRows<LastItemRender>({.gapY = 1}); }
    void show() override;
    void initObserver() override { observe(&LastList::told); }

private:
    void told(Ref<SLuck_rebate> reply);
};
