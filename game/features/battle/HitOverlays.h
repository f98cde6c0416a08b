#pragma once
#include "engine/controls/Layout.h"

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
class RisingMark : public Sprite {
protected:
    void rise(Ref<DisplayObject> mark, double size = 1, double lift = 0);

private:
    void fade();
    Ref<Sprite> carrier = create<Sprite>();
};

// Life that was lost or won.
class DropHPNumber : public RisingMark {
public:
    DropHPNumber(int change, bool critical) : change(change), critical(critical) {}
    const int change;

protected:
    void construct() override;

private:
    bool critical;
};

// A critical hit; it stands above the number.
class BaojiAnimation : public RisingMark {
protected:
    void construct() override;
};

// A blow that was dodged.
class ShanBiAnimation : public RisingMark {
protected:
    void construct() override;
};
