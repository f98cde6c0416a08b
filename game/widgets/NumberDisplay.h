#pragma once
#include "engine/display/Image.h"

// A number of one picture a character: the digits, then "-" and "+" where there are such.
class NumberDisplay : public Sprite {
public:
    explicit NumberDisplay(std::vector<Ref<Texture>> texture, double gap = 22) : textures(std::move(texture)), gap(gap) {}
    static Ref<NumberDisplay> create(std::string_view prefixName, double gap = 22);  // of the textures "name0" to "name9"
    const std::string& number() const { return shown; }
    void setNumber(std::string_view v);  // empty: shows nothing
    void setNumber(int v) { setNumber(std::to_string(v)); }

private:
    std::vector<Ref<Texture>> textures;
    double gap;
    std::string shown;
};

// Small digits that overlap, of the level kind unless told otherwise. Shows one less than it is given.
namespace GraphicsNumber {
Ref<Sprite> getNumber(int num, std::string_view textureFirstName = "ui_dengji");
}  // namespace GraphicsNumber
