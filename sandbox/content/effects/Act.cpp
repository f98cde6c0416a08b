/*
 * Turns shows made of acts into a film of keyed tracks. film stores one piece for each act and
 * asks track for as many tracks as the act counts. track samples the act's span of time and adds
 * transparent keys around it, and moment works out a single sample. Nothing is remembered between
 * samples, so the same acts give the same keys.
 */
#include "sandbox/content/effects/Act.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int STEP = 50;  // milliseconds between two samples of a movement
constexpr double DETAIL = 1.25;

// A number from 0 to 1 for each of several, well apart from its neighbours'.
double scattered(int i) { return std::fmod(.3 + i * .618034, 1); }

double easeOut(double t) { return 1 - std::pow(1 - t, 3); }
// Runs from 0 to 1 but passes its goal on the way: near t = .61 it peaks at about 1.07, then
// settles.
double overshoot(double t) { return 1 + 2.4 * std::pow(t - 1, 3) + 1.4 * std::pow(t - 1, 2); }
double wave(double t) { return std::sin(t * TURN); }

// Where the i-th of the act's drawings is after a share t of its time.
Key moment(const Act& act, int i, double t, bool loops) {
    Key key = {.x = act.x, .y = act.y, .scaleX = act.size, .scaleY = act.size, .alpha = 1};
    // Fades in over the first eighth and out over the last fifth: t = .05 gives .4 and t = .9
    // gives .5. A loop stays opaque, or it would blink at its seam.
    const double end = loops || act.solid ? 1 : std::min({1.0, t * 8, (1 - t) * 5}), heading = act.turn * TURN / 360;
    // several of them set out one after another
    const double own = loops            ? std::fmod(t + double(i) / act.count, 1)
                       : act.count == 1 ? t
                                        : std::clamp(t * 1.8 - .8 * i / (act.count - 1), 0.0, 1.0);
    switch (act.way) {
        case Way::still:
            key.alpha = end;
            break;
        case Way::pop:
            key.scaleX *= std::max(0.0, overshoot(std::min(1.0, t * 4)));
            key.alpha = act.to ? std::min(1.0, (1 - t) * 4) : 1;
            break;
        case Way::grow:
            key.scaleX *= .15 + .85 * easeOut(t);
            key.alpha = std::min(1.0, (1 - t) * 1.4) * (loops ? std::min(1.0, t * 8) : 1);
            break;
        case Way::fly: {
            const double angle = heading + TURN * i / act.count, far = act.reach * easeOut(t) * (.75 + .5 * scattered(i));
            key.x += far * std::cos(angle);
            key.y += far * std::sin(angle);
            key.turn = angle * 360 / TURN;
            key.scaleX *= (1 - .5 * t) * (.8 + .4 * scattered(i + 3));
            key.alpha = std::min(1.0, (1 - t) * 2);
            break;
        }
        case Way::rise:
        case Way::fall:
            key.x += act.spread * (2 * scattered(i) - 1);
            key.y += act.way == Way::rise ? -act.reach * own : -act.reach * (1 - own) + (scattered(i + 2) - .5) * act.spread * .5;
            key.turn = act.turn * own;
            key.scaleX *= .75 + .5 * scattered(i + 5);
            // Nothing shows at either end of own, which hides drawings that wait or have arrived,
            // and the jump back in a loop.
            key.alpha = std::min(1.0, act.way == Way::rise ? 1.6 * std::sin(own * TURN / 2) : 8 * std::min(own, 1 - own));
            break;
        case Way::spin:
            key.turn = act.turn * t;
            key.alpha = end;
            break;
        case Way::pulse:
            key.scaleX *= 1 + .05 * wave(t);
            key.alpha = end * (.85 + .15 * wave(t));
            break;
        case Way::breathe:
            key.scaleY *= 1 + .006 * (1 - std::cos(t * TURN));
            // Leaves early, as the line after the switch would overwrite the height with the
            // width.
            return key;
        case Way::swing:
            key.turn = act.turn * (easeOut(t) - .5);
            key.scaleX *= .8 + .2 * easeOut(t);
            key.alpha = std::min({1.0, t * 10, (1 - t) * 2.2});
            break;
        case Way::orbit: {
            const double angle = TURN * (t + double(i) / act.count);
            key.x += act.reach * std::cos(angle);
            key.y += act.reach * .35 * std::sin(angle);
            // Larger on the lower half of the flattened circle, as if nearer.
            key.scaleX *= 1 + .2 * std::sin(angle);
            key.alpha = end;
            break;
        }
        case Way::slide: {
            const double left = act.reach * (1 - own);
            key.x -= left * std::cos(heading);
            key.y -= left * std::sin(heading);
            key.x += act.spread * (2 * scattered(i) - 1);
            key.y += act.spread * .6 * (2 * scattered(i + 4) - 1);
            key.turn = act.turn;
            key.alpha = act.to ? std::min({1.0, own * 6, (1 - own) * 10}) : std::min(1.0, own * 6);
            break;
        }
        case Way::enter: {
            const double left = act.reach * (1 - overshoot(std::min(1.0, t * 4)));
            key.x -= left * std::cos(heading);
            key.y -= left * std::sin(heading);
            key.alpha = act.to ? std::min(1.0, (1 - t) * 6) : 1;
            break;
        }
        case Way::widen:
            key.scaleX *= std::max(.002, t);
            return key;
        case Way::bob:
            key.x += act.reach * wave(t) * std::cos(heading);
            key.y += act.reach * wave(t) * std::sin(heading);
            break;
    }
    key.scaleY = key.scaleX;
    return key;
}

Track track(const Act& act, int i, const Show& show) {
    const int to = act.to ? act.to : show.length;
    // An act with its own start or end plays once, even in a looping show.
    const bool loops = show.loops && !act.from && !act.to;
    Track keys;
    // The last step is cut short to put a key exactly on the end: 0 to 120 gives 0, 50, 100, 120.
    // An act must not end where it begins, as the share divides by its length.
    for (int time = act.from;; time = std::min(time + STEP, to)) {
        keys.push_back(moment(act, i, double(time - act.from) / (to - act.from), loops));
        keys.back().time = time;
        if (time == to) break;
    }
    auto hidden = [](Key key, int time) {
        key.time = time;
        key.alpha = 0;
        return key;
    };
    if (act.from) {
        // An act from 200 gets transparent keys at 0 and 199, so it appears within one
        // millisecond. From 1, both would fall on 0, and one is enough.
        if (act.from > 1) keys.insert(keys.begin(), hidden(keys.front(), act.from - 1));
        keys.insert(keys.begin(), hidden(keys.front(), 0));
    }
    if (to < show.length) {
        keys.push_back(hidden(keys.back(), to + 1));
        if (to + 1 < show.length) keys.push_back(hidden(keys.back(), show.length));
    }
    return keys;
}

}  // namespace

Film film(const std::string& name, const std::vector<Show>& shows) {
    Film film = {.name = name, .detail = DETAIL, .reach = 490};
    for (const Show& show : shows) {
        Motion motion = {show.name, show.length, show.loops};
        for (const Act& act : show.acts) {
            const std::string piece = "p" + std::to_string(film.pieces.size() + 100);
            film.pieces[piece] = {act.draw};
            for (int i = 0; i < act.count; ++i) {
                motion.tracks.push_back(track(act, i, show));
                // Comes after track has put in its hidden keys, so the name lands on the key at
                // time 0.
                motion.tracks.back()[0].piece = piece;
            }
        }
        film.motions.push_back(std::move(motion));
    }
    return film;
}
