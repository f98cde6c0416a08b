#include "engine/display/Juggler.h"

namespace ease {
double linear(double part) { return part; }
double in(double part) { return part * part * part; }
double out(double part) { return 1 - in(1 - part); }
double outBack(double part) {  // passes the end by a tenth and comes back
    constexpr double s = 1.70158;
    double rest = part - 1;
    return rest * rest * ((s + 1) * rest + s) + 1;
}
double outElastic(double part) {  // swings around the end
    if (part <= 0 || part >= 1) return part;
    constexpr double period = 0.3, pi = 3.14159265358979;
    return std::pow(2, -10 * part) * std::sin((part - period / 4) * 2 * pi / period) + 1;
}
double (*named(std::string_view name))(double) {
    static constexpr std::pair<std::string_view, double (*)(double)> all[] = {
        {"easeIn", in}, {"easeOut", out}, {"easeOutBack", outBack}, {"easeOutElastic", outElastic}};
    for (auto& [known, curve] : all)
        if (known == name) return curve;
    return linear;
}
}  // namespace ease

bool Tween::advance(double seconds) {
    passed += seconds;
    if (passed < 0) return true;
    if (!std::exchange(begun, true))
        Turn::run("a tween", target.get(), [&] {
            for (auto& m : moves)
                m.from = m.get();
        });
    for (; length > 0 && passed >= length && left > 1; --left)
        passed -= length;  // what a round leaves belongs to the next
    double part = length > 0 ? std::min(passed / length, 1.0) : 1, bent = easing && part < 1 ? easing(part) : part;
    Turn::run("a tween", target.get(), [&] {
        for (auto& m : moves)
            m.set(part < 1 ? m.from + (m.to - m.from) * bent : m.to);
    });
    if (!step.owner.ended())
        Turn::run("a tween's step", step.owner.get(), [&] { step(); });  // its error must not keep the end from coming
    return part < 1;
}

void Juggler::add(Object* object) {
    auto& what = dynamic_cast<Animatable&>(*object);
    if (!contains(object)) members.push_back({object, &what});
}
void Juggler::remove(Object* object) {
    for (auto& m : members)
        if (m.owner.get() == object) m.what = nullptr;
    if (!depth) tidy();
}
bool Juggler::contains(const Object* object) const {
    return std::any_of(members.begin(), members.end(),
                       [&](auto& m) { return m.what && m.owner.get() == object && !m.owner.ended(); });
}

Tween& Juggler::tween(Object* target, double seconds) { return *tweens.emplace_back(new Tween(target, seconds)); }
void Juggler::removeTweens(Object* target) {
    for (auto& t : tweens)
        if (t && t->target.get() == target) t = nullptr;
    if (!depth) tidy();
}
int Juggler::call(Callback<> what, double delay) {
    calls.push_back({++lastCall, delay, std::move(what)});
    return lastCall;
}
void Juggler::cancel(int call) {
    for (auto& c : calls)
        if (c.id == call) c.id = 0;
    if (!depth) tidy();
}

void Juggler::advanceTime(double seconds) {
    Turn turn;
    ++depth;
    size_t inMembers = members.size(), inTweens = tweens.size(), inCalls = calls.size();  // those that join now begin later
    for (size_t i = 0; i < inMembers; ++i) {
        auto* what = members[i].what;
        if (what && !members[i].owner.ended()) Turn::run("a frame", members[i].owner.get(), [&] { what->advanceTime(seconds); });
    }
    for (size_t i = 0; i < inTweens; ++i) {
        auto tween = tweens[i];  // stays whole while its own callbacks remove it
        if (!tween || tween->target.ended()) continue;
        bool more = tween->advance(seconds);
        if (!tweens[i] || more || tween->target.ended()) continue;
        tweens[i] = nullptr;
        if (!tween->end.owner.ended()) Turn::run("a tween's end", tween->end.owner.get(), [&] { tween->end(); });
    }
    for (size_t i = 0; i < inCalls; ++i)
        calls[i].left -= seconds;
    for (;;) {  // after a long frame the earliest comes first
        size_t next = inCalls;
        for (size_t i = 0; i < inCalls; ++i)
            if (calls[i].id && calls[i].left <= 1e-9 && (next == inCalls || calls[i].left < calls[next].left)) next = i;
        if (next == inCalls) break;
        calls[next].id = 0;
        auto what = std::move(calls[next].what);
        if (!what.owner.ended()) Turn::run("a delayed call", what.owner.get(), [&] { what(); });
    }
    if (!--depth) tidy();
}
void Juggler::tidy() {
    std::erase_if(members, [](auto& m) { return !m.what || m.owner.ended(); });
    std::erase_if(tweens, [](auto& t) { return !t || t->target.ended(); });
    std::erase_if(calls, [](auto& c) { return !c.id || c.what.owner.ended(); });
}
int Juggler::size() const {
    return int(std::count_if(members.begin(), members.end(), [](auto& m) { return m.what && !m.owner.ended(); }) +
               std::count_if(tweens.begin(), tweens.end(), [](auto& t) { return t && !t->target.ended(); }) +
               std::count_if(calls.begin(), calls.end(), [](auto& c) { return c.id && !c.what.owner.ended(); }));
}
void Juggler::dispose() {
    for (auto& m : members)
        m.what = nullptr;
    for (auto& t : tweens)
        t = nullptr;
    for (auto& c : calls)
        c.id = 0;
    if (!depth) tidy();
    Object::dispose();
}
