#pragma once
#include "game/tables/WidgetData.h"

// Goods that are offered for honor. It is also the parameter of `Screen::honorExchange`.
struct ExchangeEntry : Object {
    enum Category { weapons = 1, bracelets, necklaces, rings, supplies };  // in the order of the arena's buttons

    Ref<WidgetData> widget;
    Category category = supplies;
    int price = 0;
    int level = 0;  // the worst tier of the ladder that is offered them

    static std::vector<Ref<ExchangeEntry>> all();  // one for each row of the table whose goods are of a category
};
