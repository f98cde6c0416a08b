/*
 * Writes an animated puppet as an atlas of its pieces and an scml document that moves them.
 * framesOf measures the pieces, drawn paints each into its frame, and write() numbers them as
 * files before it turns motions into animations. An animation has a mainline, which says which key
 * of each track holds from a given time, and a timeline per track with the keys themselves. The
 * two refer to each other by track and key index, so these must agree.
 */
#include "sandbox/content/Film.h"

#include "sandbox/content/Atlas.h"

#include <algorithm>
#include <cmath>
#include <pugixml.hpp>
#include <set>
#include <sstream>

namespace {

struct Frame { int x, y, width, height; };      // of a piece's texture; x, y is its pivot

Picture drawn(const Film& film, const Drawing& draw, const Frame& frame) {
    Picture picture(frame.width, frame.height);
    Placed pivot(picture, {double(frame.x), double(frame.y), film.detail});
    draw(picture);
    return picture;
}

// The smallest frame that holds every one of the drawings.
Frame frameOf(const Film& film, const std::vector<Drawing>& drawings) {
    // The trial canvas has the pivot in its middle, so ink further out than reach is lost.
    const int reach = film.reach * film.detail;
    int left = 2 * reach, top = 2 * reach, right = 0, foot = 0;
    for (const Drawing& draw : drawings) {
        Ink ink = inkOf(drawn(film, draw, {reach, reach, 2 * reach, 2 * reach}));
        left = std::min(left, ink.left), top = std::min(top, ink.top);
        right = std::max(right, ink.right), foot = std::max(foot, ink.foot);
    }
    // With reach 100 and ink from 80,70 to 130,110, the pivot lies at 20,30 in a frame of 50 by
    // 40.
    return {reach - left, reach - top, right - left, foot - top};
}

std::map<std::string, Frame> framesOf(const Film& film) {
    std::map<std::string, std::vector<Drawing>> families;
    // Pieces that are like the same one share a frame with it, so they can replace each other
    // without a shift of the pivot.
    for (const auto& [name, piece] : film.pieces) families[piece.like.empty() ? name : piece.like].push_back(piece.draw);
    std::map<std::string, Frame> frames;
    for (const auto& [name, drawings] : families) frames[name] = frameOf(film, drawings);
    for (const auto& [name, piece] : film.pieces)
        if (!piece.like.empty()) frames[name] = frames.at(piece.like);
    return frames;
}

// Short numbers keep the documents small.
std::string brief(double value) {
    char digits[32];
    // Adding 0.0 turns a negative zero into a plain one: -.0002 is written as 0, not -0.
    std::snprintf(digits, sizeof digits, "%.6g", std::round(value * 1000) / 1000 + 0.0);
    return digits;
}

void put(pugi::xml_node node, const char* key, double value, double usual) {
    // Both values are compared as written, so 1.0002 counts as the usual 1 and is left out.
    if (std::string text = brief(value); text != brief(usual)) node.append_attribute(key) = text.c_str();
}

pugi::xml_node add(pugi::xml_node parent, const char* name, int id) {
    pugi::xml_node node = parent.append_child(name);
    node.append_attribute("id") = id;
    return node;
}

}  // namespace

void write(const Output& out, const std::string& folder, const Film& film) {
    const std::map<std::string, Frame> frames = framesOf(film);
    const std::string path = folder + "/" + film.name;
    Atlas atlas;
    pugi::xml_document document;
    pugi::xml_node root = document.append_child("spriter_data"), files = add(root, "folder", 0), entity = add(root, "entity", 0);
    std::map<std::string, int> numbers;
    for (const auto& [name, piece] : film.pieces) {
        const Frame& frame = frames.at(name);
        atlas.add(name, drawn(film, piece.draw, frame));
        pugi::xml_node file = add(files, "file", numbers.size());
        // The size before insertion is also the id given to the file above, by which the objects
        // refer to it.
        numbers.emplace(name, numbers.size());
        file.append_attribute("name") = (name + ".png").c_str();
        file.append_attribute("width") = frame.width;
        file.append_attribute("height") = frame.height;
    }
    int number = 0;
    for (const Motion& motion : film.motions) {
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
                if (track.empty()) continue;
                auto next = std::find_if(track.begin(), track.end(), [&](const Key& key) { return key.time > time; });
                pugi::xml_node ref = add(shown, "object_ref", i);
                ref.append_attribute("timeline") = int(i);
                // The key in force is the last one at or before time. With keys at 0, 100 and 250,
                // time 100 gives key 1; a track that starts later gives key 0.
                ref.append_attribute("key") = std::max(0, int(next - track.begin()) - 1);
            }
        }
        for (size_t i = 0; i < motion.tracks.size(); ++i) {
            // An empty track gets a timeline too, which keeps the ids equal to the track indexes.
            pugi::xml_node timeline = add(animation, "timeline", i);
            std::string piece;
            for (const Key& key : motion.tracks[i]) {
                // A key without a piece keeps the one before it. The first key has to name one,
                // since frames.at throws for an unknown name.
                if (!key.piece.empty()) piece = key.piece;
                const Frame& frame = frames.at(piece);
                pugi::xml_node moment = add(timeline, "key", &key - motion.tracks[i].data());
                put(moment, "time", key.time, 0);
                pugi::xml_node object = moment.append_child("object");
                object.append_attribute("folder") = 0;
                object.append_attribute("file") = numbers.at(piece);
                // The client moves only what differs between two keys. What rests after a movement is told by a hair apart,
                // else it would stay where the last frame of the movement left it.
                const double hair = (&key - motion.tracks[i].data()) % 2 * .002;
                // Odd keys get .002 and even ones 0; a much smaller hair would vanish when brief()
                // rounds to thousandths.
                put(object, "x", key.x + hair, 0);
                // The document counts y upward and angles counterclockwise, hence the minus here
                // and at the turn.
                put(object, "y", -key.y - hair, 0);
                // a quarter of a pixel more, as the client cuts the pivot to whole pixels
                object.append_attribute("pivot_x") = (frame.x + .25) / frame.width;
                // The pivot is a share of the height from the lower edge: y 30 of 40 gives 1 -
                // 30.25 / 40, about .244.
                object.append_attribute("pivot_y") = 1 - (frame.y + .25) / frame.height;
                // Pieces are drawn detail times as large, and the scale takes that back: detail 2
                // and scale 1 give .5.
                put(object, "scale_x", key.scaleX / film.detail + hair, 1);
                put(object, "scale_y", key.scaleY / film.detail + hair, 1);
                // The two fmod steps bring a turn of either sign into 0 to 360: at an even key, 30
                // becomes 330 and -400 becomes 40.
                put(object, "angle", std::fmod(std::fmod(-key.turn - hair, 360) + 360, 360), 0);
                put(object, "a", key.alpha, 1);
            }
        }
    }
    std::ostringstream text;
    document.save(text, "");
    atlas.write(out, path);
    out.file(path + ".scml", text.str());
}
