#pragma once
#include <array>
#include <optional>
#include "engine/core/Event.h"
#include "engine/display/DoubleTaps.h"
#include "engine/display/Geometry.h"

class Painter;
class Sprite;
class Stage;

// Four rows (red, green, blue, alpha out) of five: factors of red, green, blue, alpha, and what is added, of 255.
using ColourMatrix = std::array<double, 20>;
inline constexpr ColourMatrix greyed = {0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0,
                                        0.3086, 0.6094, 0.082, 0, 0, 0,      0,      0,     1, 0};
inline std::optional<ColourMatrix> greyedIf(bool grey) { return grey ? std::optional(greyed) : std::nullopt; }

// Anything on the stage. Place and size are in the parent's space.
class DisplayObject : public Dispatcher {
public:
    double x() const { return place.x; }
    double y() const { return place.y; }
    double scaleX() const { return scale.x; }
    double scaleY() const { return scale.y; }
    double rotation() const { return turn; }  // radians, clockwise
    double pivotX() const { return pivot.x; }
    double pivotY() const { return pivot.y; }
    double alpha() const { return _alpha; }
    virtual double width() const;  // of the bounds in the parent's space, own scale included
    virtual double height() const;
    virtual void setX(double v) { place.x = v; }
    virtual void setY(double v) { place.y = v; }
    // Sets the axis to scale 1, measures, and scales to the wanted size; what measures 0 keeps scale 1.
    virtual void setWidth(double v);
    virtual void setHeight(double v);
    virtual void setScaleX(double v) { scale.x = v; }  // replaces what a size had set; −1 mirrors about the own origin
    virtual void setScaleY(double v) { scale.y = v; }
    void setRotation(double v) { turn = v; }
    void setPivotX(double v) { pivot.x = v; }
    void setPivotY(double v) { pivot.y = v; }
    void setAlpha(double v) { _alpha = std::clamp(v, 0.0, 1.0); }
    void setScale(double v) {
        setScaleX(v);
        setScaleY(v);
    }
    void setPlace(double x, double y) {
        setX(x);
        setY(y);
    }
    void setSize(double w, double h) {
        setWidth(w);
        setHeight(h);
    }

    std::string name;
    Value tag;  // for the screen's own use
    bool visible = true;
    bool touchable = true;               // false takes out the whole subtree; touches pass through
    bool pressable = false;              // a mouse over it shows a hand
    std::optional<ColourMatrix> filter;  // on the object with all its children

    // How long after a change of the screen a tap near the last one does nothing here. Shorter for what players tap several times
    // in a row, provided that it never changes what they own; 0 for what always answers at once.
    int doubleTapTime = DoubleTaps::longest;

    Sprite* parent() const { return owner; }
    Stage* stage() const;  // null while it is not on one
    bool onStage() const { return stage() != nullptr; }
    bool inside(const DisplayObject& ancestor) const;  // also true for itself
    void removeFromParent();

    virtual Box content() const { return {}; }            // what it covers in its own space, invisible parts included
    Matrix matrix() const;                                // from the own space to the parent's
    Matrix toStage() const;                               // from the own space to the stage's, or the topmost parent's
    Box bounds(const DisplayObject* in = nullptr) const;  // in another object's space; none: the stage's
    Point localToStage(Point p) const { return toStage() * p; }
    Point stageToLocal(Point p) const { return toStage().inverted() * p; }

    // The topmost visible, touchable object at a point of the own space. Fully transparent ones count.
    virtual DisplayObject* hit(Point p);
    virtual void draw(Painter&) {}  // in the own space; the painter has the matrix, alpha and filter
    void dispose() override;

protected:
    Dispatcher* above() const override;
    // For objects with a box of their own instead of a stretched picture: the side that measures `wanted`, also when mirrored.
    double sideX(double wanted);
    double sideY(double wanted);

private:
    friend class Sprite;
    friend class Painter;
    bool entered = false;  // whether it has heard of its stage
    Point place, scale{1, 1}, pivot;
    double turn = 0, _alpha = 1;
    Sprite* owner = nullptr;  // cleared by the owner, also when it is freed
};
