#pragma once
#include "sandbox/content/figures/Weapons.h"

enum class Species { human, fox, skull };
enum class Ears { round, elf, orc };
enum class Lids { open, closed, pressed };
enum class Mouth { smile, grin, firm, cry, gasp, none };
enum class Dress { plate, leather, fur, robe };

// Everything that tells one figure from another. Hair, beards and hats are named as in Wardrobe.cpp.
struct Hero {
    // head
    Species species = Species::human;
    Colour skin = "#ffc391";
    Ears ears = Ears::round;
    Colour hair = "#5e2e15";
    std::string front = {}, back = {};  // hair round the face and behind the head
    Colour tie = "#e6a61f";
    std::string beard = {};
    Colour beardColour = {};  // as the hair if none
    std::string hat = {};
    Colour hatColour = "#8130a9", hatGem = RUBY, plume = RUBY, trim = GOLD;
    Colour eyes = "#2c81d3";  // a skull's eyes glow in this colour
    Lids lids = Lids::open;
    Colour brows = {};                 // as the hair, darker, if none
    double browWidth = 3, mood = .22;  // mood tilts the brows: anger above 0, sorrow below
    Mouth mouth = Mouth::smile;
    Colour blush = "#ff674c";
    std::string paint = {};  // outlines of the war paint, parted by /
    Colour mask = {};        // cloth over nose and mouth
    bool tusks = false;
    Colour ground = "#426a92";  // of the portrait
    // body
    Dress dress = Dress::plate;
    Colour cloth = "#5469a5", shoulders = STEEL;  // and other armour
    Colour skirt = {};                            // as the cloth if none
    Colour belt = LEATHER, beltGem = SAPPHIRE, trousers = "#5a465a", boots = DARK_LEATHER, gloves = LEATHER;
    bool gloved = false;  // plate always is
    Colour hand = {};     // as the skin if none
    Colour cape = {};
    double bulk = 1, size = 1, headSize = .98;  // bulk stretches widths only
    Weapon weapon = Sword{};
    double weaponSize = 1.22;
    Weapon offHand = {};
    double offHandX = 0, offHandY = 0;
};
