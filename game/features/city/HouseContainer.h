#pragma once
#include "game/features/city/DragScrollManager.h"
#include "game/framework/SpriterClip.h"

// A building of the town. It shrinks under the finger, and opens unless the finger pulls the town away.
class Building : public Sprite {
public:
    static constexpr int pullLimit = 20;  // pixels to the side; further is no press any more
    Signal<Building&> onClick;
    void pressBy(DisplayObject& object);  // a finger on it presses the building

protected:
    void construct() override { pressBy(*this); }
    virtual void atRest() {}  // let go

private:
    void touched(Event& event);
    void press(const Touch& touch);
    void restore();
    bool mIsDown = false;
    Point before;     // its place
    int _oldPos = 0;  // the finger's x when it came down
};

class House : public Building {  // one that moves
public:
    explicit House(std::string_view animationName);

protected:
    void atRest() override;

private:
    Ref<SpriterClip> clip;
};
class HouseImage : public Building {  // one that stands still
public:
    explicit HouseImage(std::string_view textureName);
};

// Drifts over the town, and comes again on the other side after a while.
class Cloud : public Sprite, public Animatable {
public:
    static constexpr double SPEED = 0.5, Y = 230, DELAY = 10;  // each frame; height of the sky; seconds at most
    Cloud(double width, double height, std::string_view textureName);
    void play();
    void stop();
    void advanceTime(double) override;

private:
    Ref<Image> image;
    double width;
};

// The town: a picture wider than the screen with its buildings, their names, and what lives there.
class HouseContainer : public ScrollDisplayObjectContainer {
public:
    Signal<Building&> onClick;  // of any of its buildings
    double arrow_startX = 0;    // the town's x from which on the arrow stays at the screen's right edge

    Building* house(std::string_view name) const { return dynamic_cast<Building*>(child(name)); }
    double fullWidth() const override { return background->width(); }
    void moveX(double distance, bool fromStart = true) override;

protected:
    void construct() override;

private:
    static void put(DisplayObject& object, std::string_view name, double x, double y);  // there, or where this town has it
    void addHouses();
    void addLabels();
    Ref<SpriterClip> addClip(std::string_view name, double x, double y);
    void nextWord();
    Ref<Image> background;
    Ref<SpriterClip> weibing, arrow;
    int weibing_index = 0;
};
