#pragma once
#include "sandbox/content/files/Film.h"

// Figures of pieces on joints, posed by angles. A figure stands with its feet on 0, 0 and looks to the left.

constexpr double FIGURE_DETAIL = 1.4;  // pixels a unit: in the hero hall figures are twice as large as in a battle

struct Joint {
    const char *name, *hangsOn;  // the first joint hangs on nothing
    double x, y;                 // on the joint it hangs on
    bool wide = false;           // moves outwards with the figure's bulk
    bool level = false;          // turned against the screen, 0 is upright
};

struct Pose {
    double x, y;                // move of the first joint
    std::vector<double> turns;  // of all joints in their order, degrees clockwise against what each hangs on
    std::string mood = {};      // for pieces that look different in it
};

struct Limb {
    std::string joint, name;  // the piece's name in the texture
    Drawing draw;             // its pivot at 0, 0
    std::map<std::string, Drawing> moods = {};
    Frame frame = {};  // where other pictures take the place of this one
};

// Poses one after another; the figure moves smoothly from one to the next.
struct Action {
    std::string name;
    int length;
    bool loops;
    std::vector<std::pair<int, std::string>> poses;  // each from its time in milliseconds on
};

struct Puppet {
    std::vector<Joint> joints;
    std::vector<Limb> limbs;  // back to front
    std::map<std::string, Pose> poses;
    std::vector<Action> actions;
    double size = 1, bulk = 1;    // bulk stretches widths only
    double shadow = 40;           // half width on the ground
    double faceX = 0, faceY = 0;  // its middle, for the portrait
    Colour ground = "#426a92";    // of the portrait
};

void draw(Pen pen, const Puppet& puppet, const std::string& pose = "idle", bool onGround = true);
Film film(const Puppet& puppet, const std::string& name, double size);  // size is that on the screen
