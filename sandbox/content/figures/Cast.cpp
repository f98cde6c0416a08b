/*
 * Queues the drawing of figures, heads, weapons and clips as closures in a task list, which
 * makeFigures or makeClips then hands to doAll. A task runs after the function that queued it has
 * returned, so it copies what would be gone by then and keeps a reference only to the Output and
 * to entries of the hero and monster tables. The films come from figure, acting or the effect
 * functions and reach their folder through writeFolder.
 */
#include "sandbox/content/figures/Cast.h"

#include "sandbox/content/effects/Effects.h"
#include "sandbox/content/effects/Lights.h"
#include "sandbox/content/figures/Figures.h"
#include "sandbox/content/figures/Heroes.h"
#include "sandbox/content/figures/Monsters.h"
#include "sandbox/content/figures/Portraits.h"
#include "sandbox/content/figures/Townspeople.h"
#include "sandbox/content/files/Atlas.h"
#include "sandbox/content/files/Work.h"

#include <algorithm>

namespace {

const std::string ASSETS = "assets_zarnet/";
using Tasks = std::vector<std::function<void()>>;

void writeFolder(const Output& out, const std::string& folder, const Film& film) {
    write(out, ASSETS + folder + "/" + film.name, film);
}

// ---- fighters ----

// The arc that a blade leaves in the air: it follows the weapon down, round the shoulder, and fades after the blow.
void addSweep(Film& fighter, double size) {
    fighter.pieces["sweep"] = {[](Pen pen) {
        Placed leftwards(pen, {.mirror = true});
        sweep("#ffb02a", 112, 100, 40)(pen);
    }};
    // Relies on the figure having a motion named "attack"; the actions for striking, shooting and
    // casting all bear that name.
    auto attack = std::ranges::find(fighter.motions, "attack", &Motion::name);
    // The arc stays unseen until 215, is at full strength at 300, when the blow falls, and has
    // gone by 470. The last key stretches the track to the end of the motion.
    const struct {
        int time;
        double turn, alpha;
    } moments[] = {{0, 30, 0},     {215, 30, 0},  {255, -5, .9},           {300, -48, 1},
                   {370, -56, .8}, {470, -60, 0}, {attack->length, -60, 0}};
    Track track;
    for (auto [time, turn, alpha] : moments) {
        // The place scales with the figure so that the arc stays at the shoulder: at size .66 it
        // is -18.48, -51.48.
        track.push_back({.time = time, .x = -28 * size, .y = -78 * size, .turn = turn, .scaleX = size, .scaleY = size});
        track.back().alpha = alpha;
    }
    // Only the first key names the piece; the later ones just move and fade it.
    track.front().piece = "sweep";
    attack->tracks.push_back(track);
}

void addFighters(const Output& out, Tasks& tasks) {
    auto add = [&](int type, auto puppet, double height, double cut, bool swings) {
        // Copies type, puppet and the numbers, since add has returned by the time this runs. The
        // puppet is built anew wherever puppet() is called, so the sweep added to the film never
        // shows in the portrait.
        tasks.push_back([=, &out] {
            const std::string number = std::to_string(type);
            Film fighter = film(puppet(), "role_" + number, BATTLE_SIZE);
            if (swings) addSweep(fighter, BATTLE_SIZE * puppet().size);
            writeFolder(out, "role", fighter);
            Picture portrait(520, 430);
            Placed foot(portrait, {305, 430});  // right of the middle, for the weapon is held out to the left
            halfLength(portrait, puppet(), height, cut);
            out.png(ASSETS + "portrait/portrait_" + number + "/portrait_" + number + ".png", portrait.surface());
        });
    };
    for (const auto& [type, hero] : HEROES) {
        // Holds a reference to the table's own entry, not to a loop variable, so it is still valid
        // when the task runs.
        const auto puppet = [&hero = hero] { return figure(hero); };
        // The same test as in attackOf: bows shoot and staffs cast, and neither leaves an arc.
        const bool swings = !std::holds_alternative<Bow>(hero.weapon) && !std::holds_alternative<Staff>(hero.weapon);
        // Lower numbers get no battle figure here; hero 100, for one, is the guard whom addPeople
        // writes.
        if (type > 1000) add(type, puppet, 2.45, 46, swings);
    }
    for (const auto& [type, monster] : MONSTERS) {
        const auto puppet = [&monster = monster] { return monster; };
        add(type, puppet, 2.2, 0, false);
    }
}

// One task for all the heads, because they share an atlas that can be written only when the last
// head is in it. Unlike addFighters it takes the heroes with low numbers too.
void addPhotos(const Output& out, Tasks& tasks) {
    tasks.push_back([&out] {
        Atlas atlas;
        auto add = [&](int number, const Sitter& sitter) {
            Picture picture(89, 89);
            portrait(picture, sitter, 89, 8);
            atlas.add("photo_" + std::to_string(number), picture);
        };
        for (const auto& [type, hero] : HEROES)
            add(type, sitter(hero));
        for (const auto& [type, monster] : MONSTERS)
            add(type, sitter(monster));
        // what layouts show until they know whom
        for (auto [number, type] : {std::pair(501, 30005), {504, 30006}, {525, 30005}})
            add(number, sitter(HEROES.at(type)));
        atlas.write(out, ASSETS + "photo/photos");
    });
}

void addWeapons(const Output& out, Tasks& tasks) {
    tasks.push_back([&out] {
        Atlas atlas;
        // The number carries sort and level: sort 3 at level 45 is weapon_103045 of grade 4, and
        // its weapon of honour is weapon_203050 of grade 7. The shared frame gives all pictures
        // the same bounds.
        auto add = [&](int type, int sort, int grade) {
            atlas.add("weapon_" + std::to_string(type), drawn(inHand(forged(sort, grade)), WEAPON_FRAME, FIGURE_DETAIL));
        };
        for (int sort = 1; sort <= 7; ++sort) {
            // Starts again for each sort, so the six levels get grades 1 to 6 and honour gets 7.
            int grade = 0;
            for (int level : {1, 15, 30, 45, 60, 75})
                add(100000 + 1000 * sort + level, sort, ++grade);
            add(200000 + 1000 * sort + 50, sort, ++grade);  // of honour
        }
        atlas.write(out, ASSETS + "weapon/weapons", true);
    });
}

// ---- people of the town and of the loading screens ----

// A figure that does only some of what it can, under names of their own.
Film acting(const Hero& hero, const std::string& name, double size, const std::map<std::string, std::string>& names, double x = 0,
            double y = 0) {
    Film whole = film(figure(hero), name, size);
    std::vector<Motion> motions;
    // Motions that the map does not name are dropped; the others keep the film's order, not the
    // map's.
    for (Motion& motion : whole.motions)
        if (auto other = names.find(motion.name); other != names.end()) {
            motion.name = other->second;
            for (Track& track : motion.tracks)
                for (Key& key : track) {
                    // Each key of each track gets the same offset, so the figure shifts as a whole
                    // without changing its movement.
                    key.x += x;
                    key.y += y;
                }
            motions.push_back(std::move(motion));
        }
    // The motions that were kept have been moved out of the old list, so it is replaced and not
    // used again.
    whole.motions = std::move(motions);
    return whole;
}

// Words in a bubble whose tip is at 0, 0.
void bubble(Pen pen, const std::string& words) {
    // Leaves 16 on either side of the words: a text 100 wide gives a half width of 66.
    const double half = textWidth(pen, words, 20) / 2 + 16;
    // Goes clockwise from the tip. cairo_arc draws a straight line from the last point to its own
    // start, so only the corners are spelled out. The body spans -56 to -14, which puts the middle
    // of the words at -35.
    const Shape shape = [=](Pen p) {
        cairo_move_to(p, 0, 0);
        cairo_line_to(p, -8, -14);
        cairo_arc(p, 10 - half, -24, 10, TURN / 4, TURN / 2);
        cairo_arc(p, 10 - half, -46, 10, TURN / 2, TURN * 3 / 4);
        cairo_arc(p, half - 10, -46, 10, -TURN / 4, 0);
        cairo_arc(p, half - 10, -24, 10, 0, TURN / 4);
        cairo_line_to(p, 8, -14);
        cairo_close_path(p);
    };
    shadow(pen, shape, 3, 0, 2, .45);
    cut(pen, shape, "#fff6dc", 2, 0, 1);
    text(pen, words, 0, -35, 20, {.colour = {TEXT_ON_PARCHMENT}});
}

// The guard at the gate stands still and now and then says something.
Film guard() {
    const char* const speeches[] = {"欢迎来到银帆港！", "城外的怪物越来越多了……", "往右走就能开始冒险！", "酒馆里来了新的英雄。",
                                    "装备记得常去铁匠铺强化！"};
    Film film = acting(HEROES.at(100), "effect_weibing", .42, {{"idle", "idle"}});
    // A copy, not a reference: the loop below appends to the motions, which may move them in
    // memory.
    const Motion still = film.motions[0];
    film.motions[0].loops = false;
    for (int i = 0; i < 5; ++i) {
        const std::string piece = "words" + std::to_string(i + 1);
        // Captures this speech's pointer by value; the array of pointers is gone when the piece is
        // drawn, but the literals stay.
        film.pieces[piece] = {[speech = speeches[i]](Pen pen) { bubble(pen, speech); }};
        // 2800 is twice the 1400 of the idle motion, which leaves room for two breaths. The two
        // lengths have to change together.
        Motion speech = {"word" + std::to_string(i + 1), 2800, false, still.tracks};
        for (Track& track : speech.tracks)  // breathes twice while it speaks
            for (size_t key = 0, count = track.size(); key < count; ++key)
                if (track[key].time) {
                    track.push_back(track[key]);
                    track.back().time += still.length;
                }
        Track words;
        // The bubble springs up past its size to 1.08, settles at 180 and fades during the last
        // 200.
        for (auto [time, size, alpha] : {std::tuple(0, .3, 0.), {120, 1.08, 1.}, {180, 1., 1.}, {2600, 1., 1.}, {2800, 1., 0.}})
            words.push_back({.time = time, .x = -4, .y = -86, .scaleX = size, .scaleY = size, .alpha = alpha});
        words[0].piece = piece;
        speech.tracks.push_back(words);
        film.motions.push_back(std::move(speech));
    }
    return film;
}

void addPeople(const Output& out, Tasks& tasks) {
    tasks.push_back([&out] { writeFolder(out, "effect", guard()); });
    tasks.push_back([&out] { write(out, ASSETS + "effect/role_100", townspeople("role_100"), true); });  // ready-made
    // Only the walk is asked for, so attack, win and the rest do not get into this clip.
    tasks.push_back([&out] { writeFolder(out, "fight", acting(HEROES.at(30013), "loader", .9, {{"move", "loader"}})); });
    tasks.push_back([&out] {
        writeFolder(out, "effect",
                    acting(HEROES.at(30031), "effect_Newbieguide", 1.25, {{"idle", "effect_Newbieguide"}}, 50, 90));
    });
}

void addEffects(const Output& out, Tasks& tasks) {
    for (const Film& film : skillEffects())
        tasks.push_back([&out, film] { writeFolder(out, "skill", film); });
    for (const Film& film : skillWords())
        tasks.push_back([&out, film] { writeFolder(out, "word", film); });
    for (const Film& film : screenEffects()) {
        tasks.push_back([&out, film] {
            // The progress bar goes out packed into a single file instead of a folder; of the
            // other films one belongs to "fight" and the rest to "effect".
            if (film.name == "progressbar_home")
                out.file("embedded/progressbar_data.dat", packOf(film));
            else
                writeFolder(out, film.name == "loadingzhouyou" ? "fight" : "effect", film);
        });
    }
}

}  // namespace

// The tasks refer to out, so none of them may outlive this call.
void makeFigures(const Output& out) {
    Tasks tasks;
    for (auto add : {addPhotos, addWeapons, addFighters, addPeople})
        add(out, tasks);
    doAll(tasks);
}

void makeClips(const Output& out) {
    Tasks tasks;
    addEffects(out, tasks);
    doAll(tasks);
}
