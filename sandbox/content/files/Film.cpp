/*
 * Turns a film, that is drawn pieces and the motions that move them, into an atlas and a Spriter
 * document. framesOf first settles how large each piece is and where its pivot lies; reelOf then
 * draws the pieces into the atlas and writes the motions with numbers that refer to them. write
 * puts the results into separate files, while packOf joins them into one compressed string.
 */
#include "sandbox/content/files/Film.h"

#include "sandbox/content/files/Atlas.h"
#include "sandbox/content/files/Blocks.h"
#include "sandbox/content/files/ReadyMade.h"
#include "sandbox/tables/Amf3.h"

#include <zlib.h>
#include <algorithm>
#include <cmath>
#include <pugixml.hpp>
#include <set>
#include <sstream>

namespace {

// The smallest frame that holds every one of the drawings.
Frame frameOf(const Film& film, const std::vector<Drawing>& drawings) {
    const int reach = film.reach * film.detail;
    int left = 2 * reach, top = 2 * reach, right = 0, foot = 0;
    for (const Drawing& draw : drawings) {
        Ink ink = inkOf(drawn(draw, {reach, reach, 2 * reach, 2 * reach}, film.detail));
        left = std::min(left, ink.left);
        top = std::min(top, ink.top);
        right = std::max(right, ink.right);
        foot = std::max(foot, ink.foot);
    }
    return {reach - left, reach - top, right - left, foot - top};
}

// Pieces that are like another form a family with one frame, large enough for all of them, so size
// and pivot stay the same when one gives way to another. A frame given by hand replaces the
// measured one.
std::map<std::string, Frame> framesOf(const Film& film) {
    std::map<std::string, std::vector<Drawing>> families;
    for (const auto& [name, piece] : film.pieces)
        families[piece.like.empty() ? name : piece.like].push_back(piece.draw);
    std::map<std::string, Frame> frames;
    for (const auto& [name, drawings] : families)
        frames[name] = frameOf(film, drawings);
    for (const auto& [name, piece] : film.pieces) {
        if (piece.frame.width) frames[name] = piece.frame;
        if (!piece.like.empty()) frames[name] = frames.at(piece.like);
    }
    return frames;
}

// Leaves out the keys that lie on the way between their neighbours anyway.
Track thinned(const Track& track) {
    struct Value {
        double Key::*value, tolerance;
    };
    static constexpr Value VALUES[] = {{&Key::x, .12},       {&Key::y, .12},       {&Key::turn, .25},
                                       {&Key::scaleX, .004}, {&Key::scaleY, .004}, {&Key::alpha, .01}};
    Track kept;
    for (size_t i = 0, from = 0; i < track.size(); ++i) {
        auto onTheWay = [&](const Key& key) {
            const Key &a = track[from], &b = track[i + 1];
            const double share = double(key.time - a.time) / (b.time - a.time);
            return std::all_of(std::begin(VALUES), std::end(VALUES), [&](const Value& v) {
                return std::abs(std::lerp(a.*v.value, b.*v.value, share) - key.*v.value) < v.tolerance;
            });
        };
        // Checks again all keys dropped since the last one kept, because the line changes with its
        // far end and small errors could add up. With x at 0, 5.1 and 10 at even times, the middle
        // key is .1 off the line and goes, as the tolerance is .12.
        const bool dispensable = i && i + 1 < track.size() && track[i].piece.empty() &&
                                 std::all_of(track.begin() + from + 1, track.begin() + i + 1, onTheWay);
        if (!dispensable) {
            kept.push_back(track[i]);
            from = i;
        }
    }
    return kept;
}

// Short numbers keep the documents small.
std::string brief(double value) {
    char digits[32];
    // Adding 0.0 turns a negative zero into a plain one, so that no "-0" is written.
    std::snprintf(digits, sizeof digits, "%.6g", std::round(value * 10000) / 10000 + 0.0);
    return digits;
}

void put(pugi::xml_node node, const char* key, double value, double usual) {
    // Compares the texts, not the numbers, so a value that would be written just like the usual
    // one is left out.
    if (std::string text = brief(value); text != brief(usual)) node.append_attribute(key) = text.c_str();
}

// The client moves only what differs between two keys. A value that rests after a movement is therefore told a hair apart,
// else it would stay where the last frame of the movement left it.
double told(const Track& track, const Key& key, double Key::*value) {
    bool moves = std::any_of(track.begin(), track.end(), [&](const Key& other) { return other.*value != track[0].*value; });
    return key.*value + (moves ? (&key - track.data()) % 2 * .0003 : 0);
}

pugi::xml_node add(pugi::xml_node parent, const char* name, int id) {
    pugi::xml_node node = parent.append_child(name);
    node.append_attribute("id") = id;
    return node;
}

}  // namespace

// The drawing has its pivot at 0, 0, which is moved to the frame's x, y and enlarged by the
// detail.
Picture drawn(const Drawing& draw, const Frame& frame, double detail) {
    Picture picture(frame.width, frame.height);
    Placed pivot(picture, {double(frame.x), double(frame.y), detail});
    draw(picture);
    return picture;
}

namespace {

struct Reel {
    Atlas atlas;
    pugi::xml_document motions;
};

std::string textOf(const pugi::xml_document& document) {
    std::ostringstream text;
    document.save(text, "");
    return text.str();
}

Reel reelOf(const Film& film) {
    const std::map<std::string, Frame> frames = framesOf(film);
    Reel reel;
    auto& [atlas, document] = reel;
    pugi::xml_node root = document.append_child("spriter_data"), files = add(root, "folder", 0), entity = add(root, "entity", 0);
    std::map<std::string, int> numbers;
    for (const auto& [name, piece] : film.pieces) {
        const Frame& frame = frames.at(name);
        const Drawing& drawing = piece.draw;
        atlas.add(name, inBothScripts([&] { return drawn(drawing, frame, film.detail); }));
        pugi::xml_node file = add(files, "file", numbers.size());
        // Numbers follow the order of the file nodes, as objects refer to pieces by them.
        numbers.emplace(name, numbers.size());
        file.append_attribute("name") = (name + ".png").c_str();
        file.append_attribute("width") = frame.width;
        file.append_attribute("height") = frame.height;
    }
    int number = 0;
    // A copy, as the tracks are thinned in place. This comes first because the key numbers below,
    // and the odd and even ones in told, count the keys that are left.
    for (Motion motion : film.motions) {
        for (Track& track : motion.tracks)
            track = thinned(track);
        pugi::xml_node animation = add(entity, "animation", number++);
        animation.append_attribute("name") = motion.name.c_str();
        animation.append_attribute("length") = motion.length;
        if (!motion.loops) animation.append_attribute("looping") = "false";
        pugi::xml_node mainline = animation.append_child("mainline");

        // a piece that gives way to another needs a new selection of what is shown
        std::set<int> changes = {0, motion.length};
        for (const Track& track : motion.tracks)
            for (const Key& key : track)
                if (!key.piece.empty()) changes.insert(key.time);
        int id = 0;
        for (int time : changes) {
            pugi::xml_node shown = add(mainline, "key", id++);
            shown.append_attribute("time") = time;
            for (size_t i = 0; i < motion.tracks.size(); ++i) {
                const Track& track = motion.tracks[i];
                // An empty track shows nothing, but its number is still used up, so that i fits
                // the timelines below.
                if (track.empty()) continue;
                auto next = std::find_if(track.begin(), track.end(), [&](const Key& key) { return key.time > time; });
                pugi::xml_node ref = add(shown, "object_ref", i);
                ref.append_attribute("timeline") = int(i);
                // The last key at or before the time: with keys at 0, 200 and 400, time 200 gives
                // key 1. A track that starts later gives its first key.
                ref.append_attribute("key") = std::max(0, int(next - track.begin()) - 1);
            }
        }
        for (size_t i = 0; i < motion.tracks.size(); ++i) {
            pugi::xml_node timeline = add(animation, "timeline", i);
            const Track& track = motion.tracks[i];
            std::string piece;
            for (const Key& key : track) {
                // A key without a piece keeps that of the key before, so the first key of a track
                // has to name one.
                if (!key.piece.empty()) piece = key.piece;
                const Frame& frame = frames.at(piece);
                pugi::xml_node moment = add(timeline, "key", &key - track.data());
                put(moment, "time", key.time, 0);
                pugi::xml_node object = moment.append_child("object");
                object.append_attribute("folder") = 0;
                object.append_attribute("file") = numbers.at(piece);
                put(object, "x", told(track, key, &Key::x), 0);
                // The document counts y upwards and angles the other way round, so both change
                // sign.
                put(object, "y", -told(track, key, &Key::y), 0);
                // a quarter of a pixel more, as the client cuts the pivot to whole pixels
                object.append_attribute("pivot_x") = brief((frame.x + .25) / frame.width).c_str();
                // Measured from the foot. For x = 20 in a width of 70 the plain share .2857 would
                // give 19.999 and be cut to 19; 20.25 gives .2893, which comes back as 20.
                object.append_attribute("pivot_y") = brief(1 - (frame.y + .25) / frame.height).c_str();
                // The pictures are larger by the detail, so at detail 2 a scale of 1 is written as
                // .5.
                put(object, "scale_x", told(track, key, &Key::scaleX) / film.detail, 1);
                put(object, "scale_y", told(track, key, &Key::scaleY) / film.detail, 1);
                // Brings the angle into 0 to 360: a turn of 30 becomes -30, then 330.
                put(object, "angle", std::fmod(std::fmod(-told(track, key, &Key::turn), 360) + 360, 360), 0);
                put(object, "a", key.alpha, 1);
            }
        }
    }
    return reel;
}

}  // namespace

void write(const Output& out, const std::string& folder, const Film& film, bool ready) {
    auto [atlas, motions] = reelOf(film);
    const std::string path = folder + "/" + film.name;
    atlas.write(out, path);
    if (ready)
        out.file(path + ".axs", readyMade(motions.document_element()));
    else
        out.file(path + ".scml", textOf(motions));
}

std::string packOf(const Film& film) {
    auto [atlas, motions] = reelOf(film);
    // Blocks need the power-of-two height that packed keeps only when told so.
    auto [sheet, places] = atlas.packed(film.name, /*inBlocks=*/true);
    std::string pack;
    for (const auto& [ending, bytes] : {std::pair(".atf", blocksOf(sheet)), {".xml", places}, {".scml", textOf(motions)}}) {
        const std::string name = film.name + ending;
        // Each entry is the length of its name in 2 bytes, the name, the length of the content in
        // 4 bytes and the content.
        pack += bigEndian(name.size(), 2) + name + bigEndian(bytes.size(), 4) + bytes;
    }
    // Room for the worst case; compress then sets size to what it used, and the string is cut to
    // that.
    uLongf size = compressBound(pack.size());
    std::string packed(size, 0);
    compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(pack.data()), pack.size());
    packed.resize(size);
    return packed;
}
