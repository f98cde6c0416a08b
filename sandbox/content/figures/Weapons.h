#pragma once
#include "sandbox/content/drawing/Paper.h"

#include <variant>

// Weapons and what the other hand holds. The grip is at 0, 0, the head points up. The same drawings serve as pieces of
// figures and as icons.

struct Sword {  // from its point at -length - 3 to its knob at 15
    Colour blade = BLADE, hilt = GOLD, gem = RUBY;
    double length = 60, width = 12;
    enum { straight, sabre, flamed } style = straight;
};
struct Axe {
    Colour blade = BLADE, hilt = GOLD, gem = RUBY;
    double length = 64;
    bool twoSided = false;
};
struct Hammer {
    Colour head = BLADE, hilt = GOLD, gem = SAPPHIRE;
    double length = 58;
};
struct Staff {  // from -length - 33 to tail; its head stands round the orb's colour
    Colour orb = "#44d1ff", wood = "#92562d", hilt = GOLD;
    double length = 70, tail = 34;
    enum { crescent, crystal, sun } head = crescent;
};
struct Bow {  // upright, its belly to the left
    Colour wood = "#b4642a", hilt = GOLD;
    double height = 50;
};
struct Spear {
    Colour blade = BLADE, wood = WOOD, trim = RUBY;
};
struct Claws {
    Colour colour = "#fff7d7";
};
// Reaches from -26, -29 to 26, 32.
struct Shield {
    Colour face = BLUE_CLOTH, rim = BLADE, emblem = GOLD;
};
// Reaches from -19, -23 to 18, 18.
struct Book {
    Colour cover = "#953059", pages = "#fef1ce", emblem = GOLD;
};

void draw(Pen pen, const Sword& look);
void draw(Pen pen, const Axe& look);
void draw(Pen pen, const Hammer& look);
void draw(Pen pen, const Staff& look);
void draw(Pen pen, const Bow& look);
void draw(Pen pen, const Spear& look);
void draw(Pen pen, const Claws& look);
void draw(Pen pen, const Shield& look);
void draw(Pen pen, const Book& look);

// The string of a bow; a pulled one carries an arrow.
void drawString(Pen pen, const Bow& look, double pull = 0);

using Weapon = std::variant<std::monostate, Sword, Axe, Hammer, Staff, Bow, Spear, Claws, Shield, Book>;
void draw(Pen pen, const Weapon& any);

constexpr Sword DAGGER = {.gem = "#a151f9", .length = 34, .width = 9, .style = Sword::sabre};

// What things are made of, from the plainest grade 1 to the most splendid, 7. The glow may be missing.
struct Finish {
    Colour metal, trim, gem, glow;
};
const Finish& finish(int grade);
// What a hero holds when he wears a weapon: 1 sword, 2 axe, 3 hammer, 4 bow, 5 staff, 6 dagger, 7 sabre.
Weapon forged(int sort, int grade);
