#pragma once
#include "game/framework/View.h"
#include "game/tables/Stages.h"

// Brings a stage's button to life: gives it the look of the player's progress and answers its taps.
// The tag itself lies over the button and holds its signs: the stars of a big boss, the tick of what is passed.
class NewMainTag : public Clickable {
public:
    NewMainTag(Ref<MainLineData> point, Ref<Button> button);

    const Ref<Button> button;
    const bool isOpen;
    const bool isPass;  // only plain stages of the main line are ever done with

    void setSelected(bool v);  // moves the ring here and tells of the stage, unless it is locked or passed
    static void tellLocked(const MainLineData& point);  // names the stage that opens it
    static void disposeSelectEffect();                  // the one ring that all tags share
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    std::string texture() const;
    void addStars();
    void updateStars();
    void tapped();

    const Ref<MainLineData> point;
    std::vector<Ref<Image>> stars;
};
