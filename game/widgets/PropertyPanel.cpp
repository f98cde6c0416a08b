/*
 * Builds a sheet of property lines once, in the constructor, and afterwards only changes their
 * texts. Each line is laid out from its index in PROPERTY_LIST and stored in the same order, so
 * the setters match lines and properties by index alone. The column for gains takes its width from
 * the value's field and exists only if it was asked for at construction.
 */
#include "game/widgets/PropertyPanel.h"
#include <fmt/format.h>
#include "game/framework/Langue.h"
#include "game/framework/StringUtil.h"
#include "game/widgets/Kit.h"

namespace {
constexpr unsigned gainInk = 0x1E7A12, topInk = 0xC05A00;
}  // namespace

PropertyPanel::PropertyPanel(double width, double height, Gains gains) {
    constexpr double top = 6, headHeight = 37, foot = 10, gainWidth = 82;
    const double margin = width < 400 ? 14 : 22;
    const double columnWidth = width / 2 - 2 * margin;
    // Four lines share what the head leaves: at a height of 146 each gets (146 - 6 - 37 - 10) / 4
    // = 23.25.
    const double lineHeight = (height - top - headHeight - foot) / 4;
    touchable = false;

    add(Kit::parchment(width, height));
    add(quad(width - 2 * margin, 1, Ink::paperRule).at(margin, top + headHeight));
    add(quad(1, height - 24, Ink::paperRule).at(width / 2, 12).alpha(0.7));

    const auto titles = Langue::getLans("MAGICBALL");
    for (size_t i = 0; i < std::size(PROPERTY_LIST); ++i) {
        // Even entries go left and odd ones right. The tall first line goes by index but its icons
        // by property, so attack and life must stay the first two of the list.
        const int column = int(i % 2), line = int(i / 2);
        Box place{margin + column * width / 2, top, columnWidth, headHeight};
        if (line > 0) {
            place.y += headHeight + 2 + (line - 1) * lineHeight;
            place.h = lineHeight;
        }
        addLine(PROPERTY_LIST[i], titles.at(i), place, gains == Gains::shown ? gainWidth : 0);
    }
}

void PropertyPanel::addLine(const PropertyKind& property, std::string_view title, Box place, double gainWidth) {
    constexpr double roomForIconAndTitle = 170;
    const std::string name = property.name;
    const bool isHead = property.value == &Properties::attack || property.value == &Properties::hp;
    const double larger = place.h >= 50 ? 4 : 0;  // the type of lines that have room for it
    double titleWidth = 40 + 2 * larger;
    if (isHead) {
        auto icon = property.value == &Properties::attack ? "ui_tubiao_gongjilitubiao" : "ui_tubiao_xueliangtubiao";
        add(image(icon).at(place.x - 4, place.y + 2));
        titleWidth = 30;
        if (place.w >= roomForIconAndTitle) {
            add(label(20, Ink::paperText).at(place.x + 32, place.y).size(44, place.h).bold().left().text(title));
            titleWidth = 76;
        }
    } else {
        add(label(17 + larger, Ink::paperText).at(place.x, place.y - 2).size(titleWidth, place.h + 4).left().text(title));
    }

    // The value fills what title and gain leave: at x 14, 122 wide, with an icon of 30 and no
    // gain, it gets 136 - 14 - 30 = 92.
    const double fontSize = isHead ? 22 : 18 + larger, valueEnd = place.x + place.w - gainWidth;
    auto number = [&](double left, double width) {
        return label(fontSize, Ink::paperValue).at(left, place.y - 2).size(width, place.h + 4).bold().right().fit();
    };
    Line line;
    line.value = number(place.x + titleWidth, valueEnd - place.x - titleWidth).named(name + "Value");
    add(line.value);
    if (gainWidth > 0) {
        line.gain = number(valueEnd, gainWidth).named(name + "AddValue");
        add(line.gain);
    }
    lines.push_back(line);
}

void PropertyPanel::setValues(const Properties& values) {
    for (size_t i = 0; i < lines.size(); ++i)
        lines[i].value->setText(amountText(values.*PROPERTY_LIST[i].value));
}

// Needs a panel made with Gains::shown, as the lines have no gain field otherwise, and one entry
// for each line, or `at` throws.
void PropertyPanel::setGains(const std::vector<int>& gains) {
    for (size_t i = 0; i < lines.size(); ++i) {
        lines[i].gain->setText("+ " + amountText(gains.at(i)));
        // Set again on each call, because setNoGains may have left its own colour here.
        lines[i].gain->setColour(gainInk);
    }
}

void PropertyPanel::setNoGains(std::string_view word) {
    for (auto& line : lines) {
        line.gain->setText(word);
        line.gain->setColour(topInk);
    }
}
