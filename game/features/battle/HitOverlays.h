#pragma once
#include "engine/controls/Layout.h"
#include "engine/display/Juggler.h"

// A fighter's life: green on the player's side, red on the other. A loss leaves a trail that follows within a second.
class HPBar : public Sprite {
public:
    explicit HPBar(bool own) : fill(own ? "lifebar2x" : "lifebar2x_enemy") {}
    double progress() const { return ratio; }
    void setProgress(double v);  // outside 0 to 1 it is ignored

protected:
    void construct() override;

private:
    Ref<Sprite> addFill(std::string_view texture);
    const char* fill;
    Ref<Sprite> trail, bar;
    double fullWidth = 0, ratio = 1;
};

// What rises from a fighter when something happens to him. It stays a moment, fades and disposes itself.
class RisingMark : public Sprite, public Animatable {
public:
    bool willMeet(const RisingMark& other) const;  // from where both are now, while they can be read
    void giveWayTo(const Box& place);              // ends its way below it
    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    void construct() override;
    void show(Ref<DisplayObject> picture, double lift = 0, double scale = 1);
    void rise(double size = 1);  // after all of it is shown

private:
    struct Pose {
        double y, scale, alpha;
    };
    Pose poseAt(double seconds) const;
    void take(const Pose& pose);
    Box placeAt(double seconds) const;
    double secondsToRead() const;  // that are left

    double rising = 0, holding = 0, fading = 0;  // seconds, at the speed that the battle had when it began
    double age = 0, fullSize = 1;
    Ref<Sprite> carrier = create<Sprite>();
};

// Life that was lost or won, below the mark of a critical hit.
class DropHPNumber : public RisingMark {
public:
    DropHPNumber(int change, bool critical) : change(change), critical(critical) {}
    const int change;

protected:
    void construct() override;

private:
    bool critical;
};

// A critical hit that takes no life.
class BaojiAnimation : public RisingMark {
protected:
    void construct() override;
};

// A blow that was dodged.
class ShanBiAnimation : public RisingMark {
protected:
    void construct() override;
};
