#pragma once
#include <fmt/format.h>

#include "engine/assets/AssetManager.h"
#include "engine/core/Text.h"
#include "game/framework/StringUtil.h"

// Every text that a player sees, by its id in the language pack.
class Langue : public Object {
public:
    static void init(Ref<Xml> pack);  // another call replaces it
    static bool ready();
    static bool has(std::string_view id);
    static std::string getLangue(std::string_view id);             // unknown: empty; throws before there is a pack
    static std::vector<std::string> getLans(std::string_view id);  // split at "|"; empty pieces count

    // The text with one value after the other in the places of its "*".
    template <class... Values>
    static std::string filled(std::string_view id, const Values&... values) {
        return StringUtil::replceTag(getLangue(id), "*", {fmt::to_string(values)...});
    }

private:
    std::map<std::string, std::string, std::less<>> texts;
    bool loaded = false;
};
