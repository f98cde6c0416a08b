#pragma once
#include "sandbox/content/drawing/Paper.h"

// What the player presses. x, y is the upper left unless said otherwise.

enum class ButtonKind { warm, lit, slate, green, off };
enum class ButtonState { up, down };
struct ButtonLook {
    ButtonKind kind = ButtonKind::warm;   // lit: a chosen tab, its rim burns
    ButtonState state = ButtonState::up;  // up it stands on a lip, down it has sunk
    double radius = 0;                    // chosen by the height when missing
    bool studs = true;
};
void button(Pen pen, double x, double y, double w, double h, const ButtonLook& look = {});
void labelledButton(Pen pen, double x, double y, double w, double h, const std::string& label, double size,
                    const ButtonLook& look = {});

void closeButton(Pen pen, double x, double y, double radius);  // red, round, with a cross; centred on x, y
void roundButton(Pen pen, double x, double y, double radius, const Drawing& picture);  // warm, round, with a picture
void plusMark(Pen pen, double x, double y, double radius = 11.5);                      // green disc with a plus, centred on x, y

// Slate disc of radius 27 round x, y; the picture stands out of it at the top, the caption crosses its foot.
void menuButton(Pen pen, double x, double y, const Drawing& picture, const std::string& caption, double scale = 1);
