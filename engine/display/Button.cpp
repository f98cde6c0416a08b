/*
 * Draws a button from a picture and an optional label, and turns touches into a trigger. Both lie
 * in `contents`, which alone is greyed or shrunk. Changes of skin, size, label or pressed state
 * end in `show`, which lays everything out anew from the picture's size.
 */
#include "engine/display/Button.h"
#include "engine/display/Stage.h"

Button::Button(Ref<Texture> up, std::string text, Ref<Texture> down)
    : contents(create<Sprite>()), picture(create<Image>(up)), up(up), down(down) {
    pressable = true;
    contents->add(picture);
    add(contents);
    if (!text.empty()) setText(text);
}
void Button::construct() { listen(Event::touch, {this, &Button::touched}); }

const std::string& Button::text() const {
    static const std::string none;
    return caption ? caption->text() : none;
}
TextField& Button::madeCaption() {
    if (!caption) {
        caption = create<TextField>(0, 0);
        caption->setAutoScale(true);
        contents->add(caption);
        show();
    }
    return *caption;
}
void Button::setText(std::string_view v) {
    // An empty text makes no label, but it does clear one that exists.
    if (caption || !v.empty()) madeCaption().setText(v);
}
void Button::setFormat(const TextFormat& v) { madeCaption().setFormat(v); }

void Button::setUpState(Ref<Texture> v) {
    up = v;
    show();
}
void Button::setDownState(Ref<Texture> v) {
    down = v;
    show();
}
void Button::setEnabled(bool v) {
    enabled = v;
    contents->filter = greyedIf(!v);
    // Otherwise a button that is switched off while held would stay shrunk or in its down skin.
    if (!v) press(false);
}

void Button::setSkinSize(double w, double h) {
    picture->setSize(w, h);
    show();
}
void Button::setWidth(double v) {
    // With a skin the whole button is scaled, children on top included; without one only the empty
    // picture takes the size.
    if (picture->content().w) return Sprite::setWidth(v);
    picture->setWidth(v);
    show();
}
void Button::setHeight(double v) {
    if (picture->content().h) return Sprite::setHeight(v);
    picture->setHeight(v);
    show();
}

void Button::press(bool v) {
    if (std::exchange(pressed, v) != v) show();
}
void Button::show() {
    picture->setTexture(pressed && down ? down : up);
    constexpr double shrunk = 0.9;
    const double w = picture->width();
    const double h = picture->height();
    const double scale = pressed && !down ? shrunk : 1;
    if (caption) {
        // A width of 64 gives an edge of 4 and a label of 56; from 128 on the edge stays 8.
        double edge = std::min(8.0, w / 16);
        caption->setX(edge);
        caption->setSize(w - 2 * edge, h);
        caption->setWrap(h > w);  // an upright one reads downwards
    }
    contents->setScale(scale);
    // Keeps the middle in place: a width of 100 shrinks to 90 and moves by 5.
    contents->setPlace(w * (1 - scale) / 2, h * (1 - scale) / 2);
}

DisplayObject* Button::hit(Point p) { return enabled && contents->visible ? Sprite::hit(p) : nullptr; }

void Button::touched(Event& event) {
    auto& touch = *event.data.object<Touch>();
    press(false);  // so that it is measured as large as it is at rest
    const bool isHeld = bounds().holds(touch.at) && enabled && touch.canTap();
    if (touch.phase != Touch::ended) return press(isHeld);
    if (isHeld) trigger();
}
