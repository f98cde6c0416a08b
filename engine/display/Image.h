#pragma once
#include "engine/core/Animatable.h"
#include "engine/display/Sprite.h"
#include "engine/display/Texture.h"

// Draws a texture, or nothing while it has none. It has the first texture's size and keeps its drawn size when another comes.
class Image : public DisplayObject {
public:
    explicit Image(Ref<Texture> texture = nullptr);
    const Ref<Texture>& texture() const { return picture; }
    virtual void setTexture(Ref<Texture> v);
    virtual void fitTexture();         // takes the texture's own size
    void setWidth(double v) override;  // without a texture the size is kept for the one to come
    void setHeight(double v) override;
    Box content() const override { return {0, 0, box.x, box.y}; }
    void draw(Painter&) override;
    bool smooth = true;  // bilinear; off: the nearest pixel
    unsigned tint = 0xFFFFFF;

protected:
    Point box;  // the size at scale 1
    Ref<Texture> picture;
};

// Keeps its corners when it is stretched: its size is a box, not a scale. Any size down to 0.
class NineSlice : public Image {
public:
    NineSlice(Ref<Texture> texture, Box centre) : Image(texture), centre(centre) {}
    void setWidth(double v) override;
    void setHeight(double v) override;
    void draw(Painter&) override;
    Box centre;  // in pixels of the texture
};

// A plain coloured area; also fully transparent it takes touches.
class Quad : public DisplayObject {
public:
    Quad(double w = 1, double h = 1, unsigned colour = 0xFFFFFF) : colour(colour), box{w, h} {}
    void setWidth(double v) override;
    void setHeight(double v) override;
    Box content() const override { return {0, 0, box.x, box.y}; }
    void draw(Painter&) override;
    unsigned colour;

private:
    Point box;
};

// Pictures in turn, at so many a second, while it stands on the juggler.
class FlipBook : public Image, public Animatable {
public:
    explicit FlipBook(std::vector<Ref<Texture>> frames, double perSecond = 12);
    void setFrames(std::vector<Ref<Texture>> v);  // also while it runs
    void setFrame(int index);
    int frame() const { return current; }
    void advanceTime(double seconds) override;
    bool looping = true;

private:
    std::vector<Ref<Texture>> frames;
    double perSecond, passed = 0;
    int current = 0;
};
