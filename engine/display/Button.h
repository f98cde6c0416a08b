#pragma once
#include "engine/display/Image.h"
#include "engine/display/TextField.h"

class Touch;

// Raises "triggered" when a finger that came down on it is lifted on it. Without a down skin it shrinks while held.
// Skin and label lie in its first child; whatever is added on top stays when they change.
class Button : public Sprite {
public:
    explicit Button(Ref<Texture> up = nullptr, std::string text = "", Ref<Texture> down = nullptr);
    const Ref<Texture>& upState() const { return up; }
    void setUpState(Ref<Texture> v);  // keeps the size
    void setDownState(Ref<Texture> v);
    const std::string& text() const;
    void setText(std::string_view v);
    void setFormat(const TextFormat& v);                   // of the label
    void setEnabled(bool v);                               // off: greyed, no touches
    void setSkinSize(double w, double h);                  // the picture alone, without the children on top
    void trigger() { raise(Event::triggered, {}, true); }  // as a tap does
    Image& skin() const { return *picture; }
    TextField* label() const { return caption.get(); }
    void setWidth(double v) override;  // without a skin the size is kept for the one to come
    void setHeight(double v) override;
    DisplayObject* hit(Point p) override;  // none while its first child is hidden

protected:
    void construct() override;
    void touched(Event& event);

private:
    void press(bool v);
    void show();  // the skin of the moment, with the label on it
    TextField& madeCaption();
    Ref<Sprite> contents;
    Ref<Image> picture;
    Ref<TextField> caption;
    Ref<Texture> up, down;
    bool pressed = false, enabled = true;
};
