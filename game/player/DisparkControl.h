#pragma once
#include <deque>
#include <map>
#include "engine/display/Image.h"
#include "game/player/Feature.h"
#include "game/protocol/Role.h"
#include "game/tables/Guides.h"

// Features open one after another, as the player clears stages and his heroes grow. Every screen asks here before it opens one.
// One that has just opened is announced by a banner, and carries a badge on the controls that lead to it until it is used.
class DisparkControl : public Object {
public:
    // Whether it is open; if not, a tip has told what it takes.
    bool isOpenHandler(Feature feature);

    // A control that may carry badges. The last one of a name counts.
    void addDisplay(std::string_view name, Ref<Sprite> control);
    void addDisparkHandler(Feature feature);     // puts the badges on, if the feature is open and was never used
    void removeDisparkHandler(Feature feature);  // it is being used now

    void checkMajorOpen() { check(city); }  // badges and banners of what has opened
    void checkBattleOpen() { check(battle); }

    std::deque<Ref<DisparkData>> disparkList;                   // whose banners wait
    void announced(DisparkData& row);                           // its banner begins
    void unseen(const Ref<DisparkData>& row);                   // something hid that banner: it is still to come
    void changeStatues(const std::vector<Ref<funData>>& list);  // as the server keeps them; an empty list forgets all

protected:
    void construct() override;

private:
    enum { city = 0, battle = 1 };  // where it is announced
    enum { unknown = 0, told = 1, done = 2 };
    // The control of a feature. It counts as badged even if its screen has closed since.
    struct Display {
        Weak<Sprite> control;
        bool badged = false;
    };
    void check(int type);
    void report(DisparkData& row, int status);
    void forget();
    static void putBadge(Display& display, double dx, double dy);
    static bool takeBadge(Display& display);
    std::map<std::string, Display, std::less<>> dicDisplay;
};
inline DisparkControl& disparkControl() { return instance<DisparkControl>(); }
