#pragma once
#include "game/framework/EventType.h"
#include "game/framework/Services.h"
#include "game/tables/Goals.h"

// The issue of the lottery that runs, as the server told it when the wheel was first opened after the last connection.
class LuckyStarIssue : public Object {
public:
    bool isSend = false;  // the server has told it
    int id = 1;
    int values = 0;  // the diamonds in the pot
    std::vector<Ref<LuckyStarData>> goodsList() const { return LuckyStarData::LuckGoods(id); }

protected:
    void construct() override {
        services().accountLeft.add({this, [] { Instances::forget<LuckyStarIssue>(); }});
        instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, [this] { isSend = false; }});
    }
};
inline LuckyStarIssue& luckyStarIssue() { return instance<LuckyStarIssue>(); }
