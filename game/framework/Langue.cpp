/*
 * Fills a table of texts from the language pack and answers by id. `FontJFData::init` has to come
 * before `init`, since the texts pass through its table as they are stored.
 */
#include "game/framework/Langue.h"
#include "engine/core/UnknownNames.h"
#include "game/framework/FontJFData.h"

void Langue::init(Ref<Xml> pack) {
    auto& self = instance<Langue>();
    // Texts are appended below, so without this a second pack would be joined to the first.
    self.texts.clear();
    for (auto item : pack->document.child("langue").children("item"))
        if (auto id = item.attribute("id"))  // one id twice: both texts, joined
            self.texts[id.value()] += FontJFData::changeF2J(item.attribute("value").value());
    self.loaded = true;
}
bool Langue::ready() { return instance<Langue>().loaded; }
std::string Langue::getLangue(std::string_view id) {
    auto& self = instance<Langue>();
    if (!self.loaded) throw Missing("语言包未初始化");
    auto at = self.texts.find(id);
    if (at != self.texts.end()) return at->second;
    unknownNames().add("text", id);
    return "";
}
bool Langue::has(std::string_view id) { return instance<Langue>().texts.contains(id); }
std::vector<std::string> Langue::getLans(std::string_view id) { return split(getLangue(id), '|'); }
