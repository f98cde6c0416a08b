/*
 * Makes one looping film of the people in the town, with a track for each entry of CITIZENS in the
 * order of the table. Those with a toX walk there and back through the four pictures of PACE; the
 * others stand with a single picture that is stretched a little to breathe. Both kinds of track
 * end as they began, so the loop has no jump in place.
 */
#include "sandbox/content/figures/Townspeople.h"

#include "sandbox/content/figures/Figures.h"
#include "sandbox/content/figures/Heroes.h"

namespace {

constexpr int LOOP = 19200, STEP = 160;  // milliseconds; a quarter of two paces
const char* const PACE[] = {"step", "pass", "stride", "cross"};

// Where they stand; strollers go to the other place and back.
struct Citizen {
    // A key of HEROES, and also the name of the pieces, so two entries with the same number would
    // share their pictures.
    int hero;
    double x, y, size;
    bool mirror = false;
    double toX = 0, toY = 0;
};
const Citizen CITIZENS[] = {
    // the farthest first
    {101, 1480, 322, .2},
    {30012, 1262, 446, .28, true},
    {30015, 1432, 440, .28},
    {30013, 1790, 452, .29, true},
    {30024, 334, 446, .28, true},
    {30027, 760, 442, .28, false, 970, 428},
    {30031, 694, 448, .27},
    {30020, 640, 590, .32, false, 588, 490},
    {30009, 1236, 602, .33},
    {30003, 492, 582, .32},
    {30006, 1452, 598, .34, true},
    {30016, 1650, 596, .33},
    {30018, 850, 612, .33, false, 680, 620},
    {30005, 1412, 630, .33, false, 1344, 604},  // stays below the guard's words, which are drawn first
};

Track strolling(const Citizen& who, const std::string& piece) {
    Track keys;
    for (int time = 0; time <= LOOP; time += STEP) {
        // Rises from 0 to 1 in the first half and falls back in the second: a quarter and three
        // quarters through the loop both give .5.
        const double part = double(time) / LOOP, way = part < .5 ? part * 2 : 2 - part * 2;
        const bool right = (who.toX > who.x) == (part < .5);
        keys.push_back({.time = time,
                        .x = std::lerp(who.x, who.toX, way),
                        .y = std::lerp(who.y, who.toY, way),
                        .scaleX = right ? -1. : 1.,
                        .piece = piece + PACE[time / STEP % 4]});
    }
    return keys;
}
Track standing(const Citizen& who, const std::string& piece) {  // breathing, each at his own moment
    Track keys;
    const int late = int(who.x) % 5 * STEP;
    // A key every 800 milliseconds makes 24 intervals. As that is even, the alternating height is
    // the same at the end as at the start.
    for (int time = 0; time <= LOOP; time += STEP * 5)
        keys.push_back({.time = time,
                        .x = who.x,
                        .y = who.y,
                        .scaleX = who.mirror ? -1. : 1.,
                        .scaleY = (time + late) / (STEP * 5) % 2 ? 1.025 : 1});
    keys[0].piece = piece;
    return keys;
}

}  // namespace

Film townspeople(const std::string& name) {
    Film film = {.name = name, .detail = 1.6};
    Motion motion = {"idle", LOOP, true};
    for (auto& who : CITIZENS) {
        const std::string piece = "c" + std::to_string(who.hero);
        // Holding who by reference is fine after the return, because CITIZENS lives as long as the
        // program.
        auto draws = [&who](const char* pose) {
            return [&who, pose](Pen pen) {
                Placed here(pen, {.scale = who.size});
                draw(pen, figure(HEROES.at(who.hero)), pose);
            };
        };
        if (who.toX) {
            for (auto* pose : PACE)
                film.pieces[piece + pose] = {draws(pose), pose == PACE[0] ? "" : piece + PACE[0]};
            motion.tracks.push_back(strolling(who, piece));
        } else {
            film.pieces[piece] = {draws("idle")};
            motion.tracks.push_back(standing(who, piece));
        }
    }
    film.motions.push_back(std::move(motion));
    return film;
}
