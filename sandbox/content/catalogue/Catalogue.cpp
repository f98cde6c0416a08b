/*
 * Collects the atlases that constants elsewhere announce and turns them into one checked list of
 * sheets. The constructors of those constants only store a path with a function or with names;
 * nothing is built until catalogue() runs, which must therefore happen after all constants exist.
 * It first builds the listed atlases, then fills the packs with copies from them, and last checks
 * the paths. Any conflict ends in an exception instead of a partial list.
 */
#include "sandbox/content/catalogue/Catalogue.h"

#include <fmt/format.h>
#include <map>
#include <set>
#include <stdexcept>

namespace {

// Multimaps keep a path that is announced twice, so that catalogue() can report it; a plain map
// would drop the second one silently. They also give the sheets an order by path that does not
// depend on who announced first.
struct Announced {
    std::multimap<std::string, std::vector<Texture> (*)()> listed;
    std::multimap<std::string, std::vector<std::string>> copied;
};

// Made at its first use, because the constants of other files announce themselves in any order.
Announced& announced() {
    static Announced atlases;
    return atlases;
}

// The client knows a texture by its name alone, so a second one would silently replace the first.
void refuseDoubles(const std::vector<Sheet>& sheets) {
    std::map<std::string, std::string> homes;
    for (auto& sheet : sheets) {
        for (auto& texture : sheet.textures) {
            // When the name is already known, nothing is inserted and the entry returned is the
            // earlier one, which gives the message both places.
            auto [first, isNew] = homes.try_emplace(texture.name, sheet.path);
            if (isNew) continue;
            throw std::runtime_error(
                fmt::format("the texture \"{}\" stands twice: in {} and in {}", texture.name, first->second, sheet.path));
        }
    }
}

// The first match is the only one among the listed atlases, because refuseDoubles has run before.
Texture copyFor(const std::string& pack, const std::string& name, const std::vector<Sheet>& sheets) {
    for (auto& sheet : sheets) {
        for (auto& texture : sheet.textures) {
            if (texture.name == name) return texture;
        }
    }
    throw std::runtime_error(fmt::format("the pack {} names the texture \"{}\", which no atlas lists", pack, name));
}

}  // namespace

ListedAtlas::ListedAtlas(std::string path, std::vector<Texture> (*textures)()) {
    announced().listed.emplace(std::move(path), textures);
}

CopiedAtlas::CopiedAtlas(std::string path, std::vector<std::string> names) {
    announced().copied.emplace(std::move(path), std::move(names));
}

std::vector<Sheet> catalogue() {
    std::vector<Sheet> sheets;
    for (auto& [path, textures] : announced().listed) {
        sheets.push_back({path, textures()});
    }
    // Must come before the packs are added, since their copies repeat names by design.
    refuseDoubles(sheets);

    for (auto& [path, names] : announced().copied) {
        Sheet pack{path, {}};
        for (auto& name : names) {
            pack.textures.push_back(copyFor(path, name, sheets));
        }
        sheets.push_back(pack);
    }

    std::set<std::string> paths;
    for (auto& sheet : sheets) {
        if (!paths.insert(sheet.path).second) throw std::runtime_error("the atlas " + sheet.path + " stands twice");
    }
    // Empty sheets go only after the check, so an atlas without textures still lays claim to its
    // path.
    std::erase_if(sheets, [](const Sheet& sheet) { return sheet.textures.empty(); });
    return sheets;
}
