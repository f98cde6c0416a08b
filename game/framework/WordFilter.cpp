/*
 * Masks the words of a list in a text, which needs `init` before `filter` has anything to mask,
 * and puts names together from random pieces of an XML list.
 */
#include "game/framework/WordFilter.h"
#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "game/framework/Assets.h"
#include "game/framework/FontJFData.h"

void WordFilter::init(std::string_view wordList) {
    keyWords = split(FontJFData::changeJ2F(wordList), ',');
    // An empty entry would match everywhere, and as each match inserts a mask, the loop in
    // `filter` would never end.
    std::erase(keyWords, "");
}
std::string WordFilter::filter(std::string_view words) const {
    static constexpr std::string_view mask = "**";
    std::string text(words);
    // Words are looked for in the script of the list, whichever script was typed. Both texts have the same places.
    auto converted = FontJFData::changeJ2F(words);
    for (auto& word : keyWords) {
        // The search goes on behind the mask, so a word such as "*" is not found again in its own
        // replacement.
        for (size_t at = 0; (at = converted.find(word, at)) != converted.npos; at += mask.size()) {
            converted.replace(at, word.size(), mask);
            text.replace(at, word.size(), mask);
        }
    }
    return text;
}

PlayerName::PlayerName() {
    auto list = assets().getXML("Username");
    auto pieces = [&](const char* id) {
        auto item = list->document.child("username").find_child_by_attribute("item", "id", id);
        return split(FontJFData::changeF2J(item.attribute("value").value()), '|');
    };
    _firstname = pieces("firstname");
    _boy = pieces("men");
    _girl = pieces("women");
}
std::string PlayerName::name(const std::vector<std::string>& given) const {
    // Needs a filled list: with 50 pieces a random 0.99 gives 49.5, cut to index 49.
    auto any = [](const std::vector<std::string>& list) { return list[size_t(randomReal() * double(list.size()))]; };
    return any(_firstname) + any(given) + any(given);
}
