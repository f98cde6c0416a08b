#pragma once
#include "engine/controls/Layout.h"
#include "game/tables/Properties.h"

// A hero's ten properties on a parchment, in two columns: attack and life in a large first line, the others below.
// Its texts are found by the property's name: "attackValue", and "attackAddValue" for what a step of growth would add.
class PropertyPanel : public Sprite {
public:
    enum class Gains { none, shown };  // whether there is a column for them behind each value

    // From 300 by 146 on; with gains from 500 wide on.
    PropertyPanel(double width, double height, Gains gains = Gains::none);
    void setValues(const Properties& values);
    void setGains(const std::vector<int>& gains);  // in the order of PROPERTY_LIST
    void setNoGains(std::string_view word);        // the same word in place of each, for a hero at the top

protected:
    DisplayObject* part(std::string_view name) override { return child(name); }

private:
    struct Line {
        Ref<TextField> value, gain;
    };
    void addLine(const PropertyKind& property, std::string_view title, Box place, double gainWidth);
    std::vector<Line> lines;
};
