/*
 * Holds the screens a player can open from the city as plain data, so that one loop can go through
 * all of them. An entry opens itself through the scene manager or the dialog manager by its kind,
 * and isOpen asks the same manager. After a visit, backToCity restores the start for the next one.
 */
#pragma once
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Screen.h"
#include "game/tables/Kinds.h"

// A screen that can be opened from the city, for the tours and figures that go through all of them.
struct Visit {
    enum Kind { dialog, scene };
    std::string_view name;
    Kind kind = dialog;
    std::optional<int> parameter = {};

    void open() const {
        if (kind == scene)
            scenes().changeScene(name);
        else
            dialogs().open(name, parameter ? Value(*parameter) : Value());
    }
    bool isOpen() const { return kind == scene ? scenes().isScene(name) : dialogs().isShow(name); }
    // Dialogs go first, then the scene changes, so it serves after either kind of visit.
    static void backToCity() {
        dialogs().closeAllDialog();
        scenes().changeScene(Screen::city);
    }
};

// An entry with a name alone is a dialog opened with an empty Value.
inline constexpr Visit everyScreen[] = {
    {Screen::city, Visit::scene},
    {Screen::worldMap, Visit::scene},
    {Screen::dungeonMap, Visit::scene},
    {Screen::settings},
    {Screen::avatarChoice},
    {Screen::fastBuy, Visit::dialog, RewardKind::coins},
    {Screen::welfare},
    {Screen::heroHall},
    {Screen::heroGallery},
    {Screen::tavern},
    {Screen::shop},
    {Screen::blacksmith},
    {Screen::bag},
    {Screen::orbs},
    {Screen::tasks},
    {Screen::achievements},
    {Screen::signIn},
    {Screen::luckyStar},
    {Screen::strategy},
    {Screen::mail},
    {Screen::notices},
    {Screen::feedback},
    {Screen::ranks},
    {Screen::ladder},
    {Screen::arena},
    {Screen::vip},
    {Screen::vipGift},
    {Screen::activities},
};
