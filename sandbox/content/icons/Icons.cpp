/*
 * Turns a phrase such as "potion green 2" into a drawing: the first word picks a shape from three
 * tables, the second a tint, the third a grade, and a closure with all three is returned.
 */
#include "sandbox/content/icons/Icons.h"

#include <map>
#include <sstream>
#include <stdexcept>

Colour colourNamed(const std::string& name) {
    static const std::map<std::string, Colour> colours{
        {"white", "#dfe8f2"},  {"green", "#4fd23a"},  {"blue", "#3f86ff"},  {"purple", "#a858f2"}, {"orange", "#ff8f1a"},
        {"red", "#f4364a"},    {"yellow", "#ffd72e"}, {"cyan", "#38d8e6"},  {"pink", "#ff7ac0"},   {"black", "#4a4356"},
        {"brown", "#a3622c"},  {"dark", "#6f4426"},   {"gold", GOLD},       {"silver", "#d5dfec"}, {"bronze", "#c97a3a"},
        {"copper", "#d87f45"}, {"iron", "#8894a3"},   {"steel", "#a9c0d6"}, {"wood", "#b55d2a"},   {"grey", GREY_MARK}};
    auto found = colours.find(name);
    if (found == colours.end()) throw std::runtime_error("no colour " + name);
    return found->second;
}

Drawing icon(const std::string& art) {
    std::istringstream words(art);
    std::string name, colour;
    int grade = 1;
    words >> name >> colour >> grade;
    // A missing grade or a word that is no number both end as 1.
    if (words.fail()) grade = 1;
    for (auto* shapes : {&GEAR, &GOODS, &SIGNS}) {
        for (auto& shape : *shapes) {
            if (name != shape.name) continue;
            // The colour is looked up here, so an unknown one throws now and not when the picture
            // is drawn.
            return [=, tint = colour.empty() ? shape.usual : colourNamed(colour)](Pen pen) { shape.draw(pen, tint, grade); };
        }
    }
    throw std::runtime_error("no icon " + name);
}
