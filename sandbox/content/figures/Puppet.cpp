/*
 * Places a puppet's pieces for a pose and turns its actions into a film. spots() walks the joints
 * from the first one outwards and gives each a place and a turn. draw() uses that for a still
 * picture; film() uses it for a key every STEP milliseconds, with poseAt() blending the two poses
 * around that time. Places stay in the figure's own units until draw() or film() applies
 * puppet.size.
 */
#include "sandbox/content/figures/Puppet.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <utility>

namespace {

constexpr int STEP = 50;  // milliseconds between two samples of a movement

// A place, and a turn in degrees.
struct Spot {
    double x, y, turn;
};

// Where each joint is and how it is turned.
std::vector<Spot> spots(const Puppet& puppet, const Pose& pose) {
    std::vector<Spot> found;
    for (size_t i = 0; i < puppet.joints.size(); ++i) {
        const Joint& joint = puppet.joints[i];
        const double turn = pose.turns[i], x = joint.x * (joint.wide ? puppet.bulk : 1);
        if (!joint.hangsOn) {
            found.push_back({x + pose.x, joint.y + pose.y, turn});
            continue;
        }
        // The parent's index also serves for found, so the parent must stand earlier in the list;
        // at() throws if it comes later or does not exist.
        auto parent = std::find_if(puppet.joints.begin(), puppet.joints.end(),
                                   [&](const Joint& other) { return other.name == std::string_view(joint.hangsOn); });
        const Spot& from = found.at(parent - puppet.joints.begin());
        const double angle = from.turn * TURN / 360, sine = std::sin(angle), cosine = std::cos(angle);
        found.push_back(
            {from.x + x * cosine - joint.y * sine, from.y + x * sine + joint.y * cosine, joint.level ? turn : from.turn + turn});
    }
    return found;
}

size_t jointOf(const Puppet& puppet, const Limb& limb) {
    for (size_t i = 0; i < puppet.joints.size(); ++i)
        if (puppet.joints[i].name == limb.joint) return i;
    throw std::out_of_range("no joint " + limb.joint);
}

// The pose between two, a share of the way; movements begin and end gently.
Pose between(const Pose& from, const Pose& to, double share) {
    // Smooths the share at both ends: .25 becomes .0625 * 2.5 = .156, while 0, .5 and 1 stay as
    // they are.
    share = share * share * (3 - 2 * share);
    Pose pose = {std::lerp(from.x, to.x, share), std::lerp(from.y, to.y, share), from.turns, from.mood};
    for (size_t i = 0; i < pose.turns.size(); ++i)
        pose.turns[i] = std::lerp(from.turns[i], to.turns[i], share);
    return pose;
}

Pose poseAt(const Puppet& puppet, const Action& action, int time) {
    // Finds the first pose after this time, so an action must begin with a pose at 0 or there
    // would be none before it. At 250 in an attack of 200 "wind-up" and 300 "strike" the share is
    // .5. From the last pose's time on, that pose holds.
    auto next = std::find_if(action.poses.begin(), action.poses.end(), [&](auto& step) { return step.first > time; });
    const auto& [start, from] = *std::prev(next);
    if (next == action.poses.end()) return puppet.poses.at(from);
    return between(puppet.poses.at(from), puppet.poses.at(next->second), double(time - start) / (next->first - start));
}

std::string pieceOf(const Limb& limb, const std::string& mood) {
    return limb.moods.contains(mood) ? limb.name + "_" + mood : limb.name;
}

}  // namespace

void draw(Pen pen, const Puppet& puppet, const std::string& name, bool onGround) {
    const Pose& pose = puppet.poses.at(name);
    const std::vector<Spot> places = spots(puppet, pose);
    Placed sized(pen, {.scale = puppet.size});
    // Follows the pose sideways only; pose.y is left out so that the shadow stays on the ground
    // when the figure jumps.
    if (onGround) groundShadow(pen, 4 + pose.x, 1, puppet.shadow * puppet.bulk, .23, FIGURE_SHADOW);
    for (const Limb& limb : puppet.limbs) {
        const Spot& spot = places[jointOf(puppet, limb)];
        Placed joint(pen, {.x = spot.x, .y = spot.y, .turn = spot.turn * TURN / 360});
        auto other = limb.moods.find(pose.mood);
        (other == limb.moods.end() ? limb.draw : other->second)(pen);
    }
}

Film film(const Puppet& puppet, const std::string& name, double size) {
    Film film = {.name = name, .detail = FIGURE_DETAIL};
    for (const Limb& limb : puppet.limbs) {
        film.pieces[limb.name] = {limb.draw, "", limb.frame};
        for (const auto& [mood, draw] : limb.moods)
            film.pieces[limb.name + "_" + mood] = {draw, limb.name};
    }
    const double scale = size * puppet.size;
    for (const Action& action : puppet.actions) {
        Motion motion = {action.name, action.length, action.loops, std::vector<Track>(puppet.limbs.size())};
        // The last step is cut short to end exactly on the length: for 760 the samples run 700,
        // 750, 760.
        for (int time = 0;; time = std::min(time + STEP, action.length)) {
            const Pose pose = poseAt(puppet, action, time);
            const std::vector<Spot> places = spots(puppet, pose);
            for (size_t i = 0; i < puppet.limbs.size(); ++i) {
                const Spot& spot = places[jointOf(puppet, puppet.limbs[i])];
                motion.tracks[i].push_back({.time = time,
                                            .x = spot.x * scale,
                                            .y = spot.y * scale,
                                            .turn = spot.turn,
                                            .scaleX = scale,
                                            .scaleY = scale,
                                            .piece = pieceOf(puppet.limbs[i], pose.mood)});
            }
            if (time == action.length) break;
        }
        // Names a piece only where it changes. A golem's body in "underattack" has "body_hurt" at
        // 0, nothing up to 400 and "body" at 420, because between() keeps the mood of the earlier
        // pose.
        for (Track& track : motion.tracks) {
            std::string shown;
            for (Key& key : track)
                if (std::string now = std::exchange(key.piece, ""); now != shown) key.piece = shown = now;
        }
        film.motions.push_back(std::move(motion));
    }
    return film;
}
