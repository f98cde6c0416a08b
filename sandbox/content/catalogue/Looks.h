#pragma once
#include "sandbox/content/catalogue/Catalogue.h"
#include "sandbox/content/icons/Icons.h"
#include "sandbox/content/kit/Buttons.h"
#include "sandbox/content/kit/Marks.h"
#include "sandbox/content/kit/Panels.h"

// The looks that the textures of several features share. A function of pen, width and height is a look as it stands.

inline const ButtonLook LIT{.kind = ButtonKind::lit};
inline const ButtonLook SLATE_BUTTON{.kind = ButtonKind::slate};

Look pictured(const std::string& art, double size = 1);              // an icon with its soft shadow, as large as fits
Look pressed(ButtonLook look = {}, const std::string& label = "");   // a button with room for its shadow
Look menuEntry(const std::string& art, const std::string& caption);  // a menu button, 66 by 78
Look lettered(const std::string& words, const std::vector<Colour>& colours = {"#fff6c2", "#ffc545"}, const char* font = SERIF);
Look titled(const std::string& words = "", RibbonKind kind = RibbonKind::red);     // a ribbon
Look blankRibbon(double width, double height, RibbonKind kind = RibbonKind::red);  // of this size without its tails

// The frame of most windows: a side, a middle as wide as wanted, the side again mirrored.
Look window(double wholeWidth, double wholeHeight);

// A picture that has everywhere what the other has at x, so that it fits between a side and its mirror image.
Look levelFrom(double x, Look whole);

// A scene in a thin golden frame, with 8 free on all sides for its shadow.
Look framedScene(Look scene);

// A ground that lies deeper than its panel.
void sunk(Pen pen, double w, double h);

// One row of a list.
void rowGround(Pen pen, double w, double h);

// Behind a text input.
void fieldGround(Pen pen, double w, double h);

void roundPlate(Pen pen, double w, double h);

// Dark, and lets as much of the scene show through as it does not cover.
Look glass(double radius, double cover);

// A darker patch of the parchment, under what is given.
void parchmentPatch(Pen pen, double w, double h);

// What fills a bar.
Look fillOf(Colour colour);

// An empty bar.
void trough(Pen pen, double w, double h);

// A dividing line.
void goldenRule(Pen pen, double w, double h);
Look ruleBeside(double gap);  // with a gap for a heading

// A sunburst as large as fits.
Look halo(Colour colour, double strength);

// Behind a chest that can be claimed: strong enough to show on parchment.
void chestLight(Pen pen, double w, double h);

// The close button.
void closer(Pen pen, double w, double h);

// A round button with an icon.
Look roundIcon(const std::string& art);

// Tabs at the side of a window, and rows of which one is chosen.
Look sideTab(bool chosen);

void arrowRight(Pen pen, Colour colour, double w, double h);
Look arrowButton(Colour colour);

// One star, yellow when it is reached and else grey.
Look loneStar(bool reached, double radius);

// The badge that says "new".
Look badgeOf(const std::string& word);

// A flag for a corner: new, busy, soon.
Look flag(const std::string& word, Colour colour);

// A word in a slanted stamp.
Look stamped(const std::string& word, Colour colour);

Look digit(char c, const std::vector<Colour>& colours, Colour rim);

// A place for an item.
void emptySlot(Pen pen, double w, double h);

void emptyBust(Pen pen, double w, double h);
Look heroSlot(bool withBust);
