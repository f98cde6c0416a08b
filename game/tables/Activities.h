#pragma once
#include "game/protocol/Activities.h"
#include "game/tables/Data.h"

// The pages of the activities dialog and what they give.

// A prize of the first charge, by its place on the page.
class FirstPay : public Data {
public:
    int tid = 0, num = 0, heroType = 0, quality = 0;
    MORE_FIELDS(Data, tid, num, heroType, quality)
    void setCell(std::string_view column, const Value& cell) override;
    static HashMap<FirstPay>& hash() { return tableOf<FirstPay>(); }
};

// A gift card, with what the server says about it.
class ActivityNum : public Data {
public:
    std::string tableName, showClass, caption;
    std::vector<Ref<FestValues>> ids;
    std::string loadUrl, ratingUrl;  // to share, to rate
    int code = 0;                    // the player's own invitation code
    MORE_FIELDS(Data, tableName, showClass, caption, ids, loadUrl, ratingUrl, code)
    static HashMap<ActivityNum>& hash() { return tableOf<ActivityNum>(); }
};

// A step of a gift card, by the card's id and the step.
class FestPrizeData : public Data {
public:
    int id2 = 0, ReceiveType = 0, num = 0, condition = 0;
    MORE_FIELDS(Data, id2, ReceiveType, num, condition)
    void setCell(std::string_view column, const Value& cell) override;
    static HashMap<FestPrizeData>& hash() { return tableOf<FestPrizeData>(); }
    std::string key() const override { return joined(id, id2); }
};

class ActivityListData : public Data {
public:
    std::string Icon, tableName, showClass;  // the page's class is found by name
    MORE_FIELDS(Data, Icon, tableName, showClass)
    static HashMap<ActivityListData>& hash() { return tableOf<ActivityListData>(); }
    HashMapBase* getValues() const;  // the table that the page shows
};
