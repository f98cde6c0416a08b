#pragma once
#include "engine/assets/AssetManager.h"
#include "engine/core/Text.h"

// Every text that a player sees, by its id in the language pack.
class Langue : public Object {
public:
    static void init(Ref<Xml> pack);  // another call replaces it
    static bool ready();
    static bool has(std::string_view id);
    static std::string getLangue(std::string_view id);             // unknown: empty; throws before there is a pack
    static std::vector<std::string> getLans(std::string_view id);  // split at "|"; empty pieces count

private:
    std::map<std::string, std::string, std::less<>> texts;
    bool loaded = false;
};
