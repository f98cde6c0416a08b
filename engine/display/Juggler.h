#pragma once
#include "engine/core/Animatable.h"
#include "engine/core/Signal.h"
#include "engine/display/Sprite.h"

// A number of an object that a tween can move, written through the object's own setter.
template <class T>
struct Property {
    double (T::*get)() const;
    void (T::*set)(double);
};
namespace property {
inline constexpr Property<DisplayObject> x{&DisplayObject::x, &DisplayObject::setX};
inline constexpr Property<DisplayObject> y{&DisplayObject::y, &DisplayObject::setY};
inline constexpr Property<DisplayObject> width{&DisplayObject::width, &DisplayObject::setWidth};
inline constexpr Property<DisplayObject> height{&DisplayObject::height, &DisplayObject::setHeight};
inline constexpr Property<DisplayObject> scaleX{&DisplayObject::scaleX, &DisplayObject::setScaleX};
inline constexpr Property<DisplayObject> scaleY{&DisplayObject::scaleY, &DisplayObject::setScaleY};
inline constexpr Property<DisplayObject> rotation{&DisplayObject::rotation, &DisplayObject::setRotation};
inline constexpr Property<DisplayObject> alpha{&DisplayObject::alpha, &DisplayObject::setAlpha};
inline constexpr Property<Sprite> clipWidth{&Sprite::clipWidth, &Sprite::setClipWidth};
}  // namespace property

namespace ease {
double linear(double part);
double in(double part);
double out(double part);
double outBack(double part);
double outElastic(double part);

}  // namespace ease

// Moves numbers of one object over time, and ends with it. Start values are read when it begins to run.
class Tween {
public:
    template <class T>
    Tween& to(Property<T> p, double end) {
        auto* o = dynamic_cast<T*>(target.get());
        if (!o) missing("the property of this target");
        moves.push_back({[o, p] { return (o->*p.get)(); }, [o, p](double v) { (o->*p.set)(v); }, 0, end});
        return *this;
    }
    Tween& to(double& number, double end) {  // a plain number that belongs to the target
        moves.push_back({[&number] { return number; }, [&number](double v) { number = v; }, 0, end});
        return *this;
    }
    Tween& after(double seconds) {
        passed = -seconds;
        return *this;
    }
    Tween& ease(double (*curve)(double)) {
        easing = curve;
        return *this;
    }
    // Every pass begins at the start values of the first.
    Tween& repeat(int times) {
        passesLeft = times;
        return *this;
    }
    Tween& each(Callback<> c) {
        step = std::move(c);
        return *this;
    }
    Tween& then(Callback<> c) {
        end = std::move(c);
        return *this;
    }

private:
    friend class Juggler;
    struct Move {
        std::function<double()> get;
        std::function<void(double)> set;
        double from, to;
    };
    Tween(Object* target, double seconds) : target(target), length(seconds) {}
    bool advance(double seconds);  // whether it goes on
    Owner target;
    double length, passed = 0;
    int passesLeft = 1;
    bool begun = false;
    double (*easing)(double) = nullptr;
    std::vector<Move> moves;
    Callback<> step, end;
};

// The frame clock: what stands on it is stepped once a frame, in the order of joining, each in a turn of its own.
// It knows its members and does not hold them. What leaves during a step is not called again, what joins begins with the next.
class Juggler : public Object {
public:
    void add(Object* object);  // an Animatable; twice counts once; starts at the next frame
    void remove(Object* object);
    bool contains(const Object* object) const;
    Tween& tween(Object* target, double seconds);
    void removeTweens(Object* target);        // those waiting too; no end callback runs
    int call(Callback<> what, double delay);  // never inside this call; gives a handle to cancel it
    void cancel(int call);
    void advanceTime(double seconds);
    int frame() const { return frames; }  // a number that no other frame has
    int size() const;                     // all that is still on it
    void dispose() override;              // lets everything go

private:
    // `what` is null for one that left during a step.
    struct Member {
        Owner owner;
        Animatable* what;
    };
    // `id` is 0 for one that has run or was cancelled.
    struct Call {
        int id;
        double secondsLeft;
        Callback<> what;
    };
    void advanceMembers(size_t count, double seconds);
    void advanceTweens(size_t count, double seconds);
    void advanceCalls(size_t count, double seconds);
    void tidy();  // drops what has left or ended; not during a step, which walks the lists by index
    std::vector<Member> members;
    std::vector<std::shared_ptr<Tween>> tweens;
    std::vector<Call> calls;
    int lastCall = 0, frames = 0;
    int depth = 0;  // of steps that are running
};
inline Juggler& juggler() { return instance<Juggler>(); }
