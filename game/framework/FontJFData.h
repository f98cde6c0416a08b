#pragma once
#include <map>
#include "engine/core/Object.h"

class Sprite;

// Turns simplified script into the traditional one and back, in editions that use it; in others every text stays as it is.
class FontJFData : public Object {
public:
    static void init(std::string_view map);                  // sections "replace.txt", "jt.txt", "ft.txt"
    static std::string changeJ2F(std::string_view text);     // simplified to traditional
    static std::string changeF2J(std::string_view text);     // and back
    static std::string changeJtFont(std::string_view text);  // whole characters by the replacement lines

private:
    using Map = std::map<std::string, std::string, std::less<>>;
    static std::string change(std::string_view text, Map FontJFData::*map);
    Map toTraditional, toSimplified, replaced;
};

// Passes the texts and captions of its own children, not of theirs, through `changeJtFont`.
void changeFontJ2f(Sprite& container);
