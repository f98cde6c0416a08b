#pragma once
#include "game/features/battle/Hero.h"

// The moment before a power skill: the field darkens behind the sponsor and his targets, and his word is shown once.
class PowerSkill : public Object {
public:
    PowerSkill(Ref<Hero> sponsor, const std::vector<int>& targetSeats);
    Signal<> onComplete;
    void putBack();  // ends it without telling: the figures return to the field
    void dispose() override;

protected:
    void construct() override;

private:
    void ended();
    std::vector<Ref<Hero>> lifted;  // the sponsor last
    std::vector<Ref<SpriterClip>> clips;
};
