#pragma once

// A colour of the drawings. One made of nothing is none: the thing it would paint is left out or takes another's colour.
class Colour {
public:
    constexpr Colour() = default;
    constexpr Colour(double red, double green, double blue) : r(red), g(green), b(blue), set(true) {}
    constexpr Colour(const char* hex) {  // "#rrggbb", or "" for none
        if (*hex) *this = {channel(hex + 1), channel(hex + 3), channel(hex + 5)};
    }
    constexpr explicit operator bool() const { return set; }
    constexpr Colour or_(Colour other) const { return set ? *this : other; }

    double r = 0, g = 0, b = 0;  // from 0 to 1

private:
    static constexpr int digit(char c) { return c <= '9' ? c - '0' : (c | 32) - 'a' + 10; }
    static constexpr double channel(const char* hex) { return (digit(hex[0]) * 16 + digit(hex[1])) / 255.0; }
    bool set = false;
};

Colour mix(Colour first, Colour second, double share);  // the first with a share of the second
Colour light(Colour colour, double amount);             // where the lamp meets it
Colour shade(Colour colour, double amount);             // in shadow: rosy if it is warm, blue if it is cool, never grey
Colour tone(Colour colour, double step);                // lit by a positive step, shaded by a negative one
Colour leafLight(Colour colour, double amount);         // of leaves or grass where the lamp meets them

// Colours that several pictures share. A colour of one thing alone stands in the table of that thing.
inline constexpr Colour WHITE = "#ffffff";
inline constexpr Colour INK = "#341926";             // the line round everything that can be touched or fights
inline constexpr Colour DEEP_SHADOW = "#271043";     // every shaded tone leans towards it
inline constexpr Colour LAMP_LIGHT = "#fff8be";      // every lit tone leans towards it
inline constexpr Colour LEAF_LIGHT = "#fbf666";      // the same for leaves and grass
inline constexpr Colour SOFT_SHADOW = "#0d031a";     // blurred shadows of plates, buttons and icons
inline constexpr Colour INSIDE_SHADOW = "#280a30";   // under eaves and chins
inline constexpr Colour PICTURE_SHADOW = "#010615";  // blurred shadow of icons on slate

// materials
inline constexpr Colour GOLD = "#fab128";
inline constexpr Colour BLADE = "#b9cbda";
inline constexpr Colour STEEL = "#a8bbcd";
inline constexpr Colour WOOD = "#925628";
inline constexpr Colour LEATHER = "#824027";
inline constexpr Colour DARK_LEATHER = "#6f3a26";
inline constexpr Colour RED_CLOTH = "#e02b30";
inline constexpr Colour BLUE_CLOTH = "#3468b8";
inline constexpr Colour ROOF_BLUE = "#3467c2";
inline constexpr Colour RUBY = "#f42a2f";
inline constexpr Colour SAPPHIRE = "#46bffc";
inline constexpr Colour EMERALD = "#38cc67";
inline constexpr Colour GRASS_EDGE = "#ffffcc";
inline constexpr Colour TEETH = "#fffff3";
inline constexpr Colour MOUTH = "#861929";

// windows
inline constexpr Colour SLATE[3] = {"#33507a", "#1c3052", "#101e39"};      // top, middle at 35 %, bottom
inline constexpr Colour GOLD_EDGE[3] = {"#fff4a6", "#f8b131", "#a55e13"};  // light, middle, dark
inline constexpr Colour PARCHMENT[3] = {"#fff5d0", "#f9e0a6", "#e3bb77"};  // top, middle, foot
inline constexpr Colour GREY_MARK = "#56637c";                             // what is not reached yet
inline constexpr Colour STAR_YELLOW = "#ffcc0f";
inline constexpr Colour SUN_YELLOW = "#ffcb18";
inline constexpr Colour CROWN_YELLOW = "#ffd62b";
inline constexpr Colour PLUS_GREEN[3] = {"#b7f354", "#55b124", "#2f7f18"};
inline constexpr Colour PARCHMENT_RULE = "#c38c47";
inline constexpr Colour SLATE_RULE = "#e6a73a";

// white, green, blue, purple, orange, red, yellow: on rims and grounds, and as glow
inline constexpr Colour QUALITY[7] = {"#e8eff7", "#69dd34", "#3f7cff", "#bc58f2", "#ff9f0f", "#ff386b", "#ffe72f"};
inline constexpr Colour QUALITY_GLOW[7] = {"#ffffff", "#66ff33", "#3333ff", "#9933cc", "#ff9900", "#ff3366", "#ffff00"};

// bars
inline constexpr Colour OWN_LIFE = "#62e633", ENEMY_LIFE = "#ff442d", EXPERIENCE = "#46bfff", RAGE = "#ff8511";

// type
inline constexpr Colour ON_RIBBON = "#fff0c8";
inline constexpr Colour ON_BUTTON = "#ffffcc";
inline constexpr Colour ON_TAB = "#ffe7d0";
inline constexpr Colour ON_CONFIRM = "#e7ffca";
inline constexpr Colour LABEL_ON_SLATE = "#b9cbe6";
inline constexpr Colour VALUE_ON_SLATE = "#fff3dc";
inline constexpr Colour KEY_VALUE = "#ffd76a";
inline constexpr Colour CHOSEN_ROW = "#ffe48a";
inline constexpr Colour TITLE_ON_PARCHMENT = "#3d2c1c";
inline constexpr Colour TEXT_ON_PARCHMENT = "#4a2f1c";
inline constexpr Colour VALUE_ON_PARCHMENT = "#8a3a1c";
inline constexpr Colour NUMBER_RIM = "#18091d";
