#pragma once
#include "game/tables/HeroData.h"

class TollgateData;

// The rules by which the player's heroes take and leave seats while a formation is drawn up. Seats are written into the
// heroes at once, so whatever was not kept is undone when this ends.
class Formation : public Object {
public:
    explicit Formation(Ref<TollgateData> stage);  // none in the arena; where it lends heroes, the player's own begin off the grid

    static bool isHelper(const HeroData& unit) { return unit.id == 0; }  // lent by the stage: he cannot be moved
    const std::vector<Ref<HeroData>>& helpers() const { return lent; }
    Ref<HeroData> unitOn(int cell) const;  // an own hero, a helper or none
    static bool isFull();

    // A seated hero swaps with who stands there, a free one sends him off. False: the formation has no room for one more.
    bool place(HeroData& hero, int cell);
    // Fills up with the strongest free heroes and puts the toughest in front, in the next of four patterns.
    void arrange(bool firstPatternOnly);

    void keep();     // the present seats are those to go back to
    void restore();  // goes back to them
    void begin();    // keeps them, and clears the grid for the stage's helpers
    void dispose() override;

private:
    std::vector<Ref<HeroData>> squad() const;
    bool applyPattern(int pattern);  // whether anything changed

    std::vector<Ref<HeroData>> heroes, lent;
};
