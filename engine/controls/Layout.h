#pragma once
#include "engine/assets/AssetManager.h"
#include "engine/controls/List.h"
#include "engine/controls/TextInput.h"
#include "engine/display/Button.h"
#include "engine/display/Image.h"
#include "engine/display/TextField.h"

// A control on its way into a layout: what it is, then its place and look, in one line.
template <class T> class Made {
public:
    template <class... A> explicit Made(std::in_place_t, A&&... a) : it(create<T>(std::forward<A>(a)...)) {}
    Made at(double x, double y) { it->setPlace(x, y); return *this; }
    Made size(double w, double h) { it->setSize(w, h); return *this; }
    Made mirrored() { it->setScaleX(-1); return *this; }        // reaches back from its x; written after the size
    Made flipped() { it->setScaleY(-1); return *this; }
    Made turned(double degrees) { it->setRotation(degrees * 3.14159265358979 / 180); return *this; }
    Made alpha(double v) { it->setAlpha(v); return *this; }
    Made untouchable() { it->touchable = false; return *this; }
    Made hidden() { it->visible = false; return *this; }
    Made named(std::string v) { it->name = std::move(v); return *this; }
    Made left() { it->setAlign(Align::left); return *this; }    // texts
    Made right() { it->setAlign(Align::right); return *this; }
    Made top() { it->setVAlign(VAlign::top); return *this; }
    Made bold() { it->setBold(true); return *this; }
    Made fit() { it->setAutoScale(true); return *this; }        // the font shrinks until the text fits
    Made text(std::string_view v) { it->setText(v); return *this; }
    Made font(double size, unsigned colour, bool bold = true) { it->setFormat({.size = size, .colour = colour, .bold = bold}); return *this; }
    Made down(std::string_view texture) { it->setDownState(getTexture(texture)); return *this; }
    Made sharp() { it->smooth = false; return *this; }          // images: the nearest pixel
    template <class U> requires std::convertible_to<T*, U*> operator Ref<U>() const { return it; }     // for `add`
    Ref<T> it;
};

inline Made<Image> image(std::string_view texture) { return Made<Image>(std::in_place, getTexture(texture)); }
inline Made<NineSlice> nineSlice(std::string_view texture, Box centre) { return Made<NineSlice>(std::in_place, getTexture(texture), centre); }
inline Made<Button> button(std::string_view texture, std::string text = "") { return Made<Button>(std::in_place, getTexture(texture), std::move(text)); }
inline Made<Quad> quad(double w, double h, unsigned colour = 0) { return Made<Quad>(std::in_place, w, h, colour); }
inline Made<TextField> label(double size, unsigned colour = 0xFFFFFF) { return Made<TextField>(std::in_place, 100, 30, "", TextFormat{.size = size, .colour = colour}); }
inline Made<List> list(double w, double h) { return Made<List>(std::in_place, w, h); }
inline Made<TextInput> input(double w, double h, TextFormat format = {}) { return Made<TextInput>(std::in_place, w, h, format); }
inline Made<Sprite> group() { return Made<Sprite>(std::in_place); }

// Declares a control: its name once, then what it is. In the order of declaration they lie one above the other.
#define CONTROL(name, ...) decltype((__VA_ARGS__).it) name = control(#name, (__VA_ARGS__).it)
