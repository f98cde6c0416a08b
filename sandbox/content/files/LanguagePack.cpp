/*
 * Gathers the items of a folder's .xml files under a single root, in the order of the sorted
 * paths, and returns them as indented text. The map from id to the file that first held it lives
 * through the whole loop, so a clash shows up between two files as well as within one.
 */
#include "sandbox/content/files/LanguagePack.h"

#include <fmt/format.h>
#include <map>
#include <pugixml.hpp>
#include <set>
#include <sstream>
#include <stdexcept>

namespace {

// Sorted, so that the pack is the same on every machine.
std::set<std::filesystem::path> xmlFilesIn(const std::filesystem::path& folder) {
    std::set<std::filesystem::path> files;
    for (auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.path().extension() == ".xml") files.insert(entry.path());
    }
    return files;
}

}  // namespace

std::string languagePack(const std::filesystem::path& folder) {
    pugi::xml_document pack;
    pugi::xml_node root = pack.append_child("langue");
    std::map<std::string, std::string> homes;
    for (auto& file : xmlFilesIn(folder)) {
        const std::string name = file.filename().string();
        pugi::xml_document part;
        const pugi::xml_parse_result read = part.load_file(file.c_str());
        if (!read) throw std::runtime_error(fmt::format("{}: {} at byte {}", name, read.description(), read.offset));

        for (pugi::xml_node item : part.child("langue").children("item")) {
            const std::string id = item.attribute("id").value();
            auto [first, isNew] = homes.try_emplace(id, name);
            if (!isNew) {
                throw std::runtime_error(fmt::format("the text \"{}\" stands twice: in {} and in {}", id, first->second, name));
            }
            // The copy is deep, which it must be: part and its nodes are gone at the end of this
            // turn of the loop.
            root.append_copy(item);
        }
    }
    std::ostringstream text;
    pack.save(text, "    ");
    return text.str();
}
