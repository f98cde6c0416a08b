#include "game/framework/AssetMgr.h"
#include "engine/assets/Files.h"
#include "engine/core/Log.h"
#include "game/framework/ConverURL.h"

static constexpr std::string_view storedMark = "stored:";  // before the path of a downloaded copy

static std::string_view fileName(std::string_view path) { return path.substr(path.find_last_of('/') + 1); }

// The downloaded copy of this very file, or else one of its name. Two packaged files may share a name, as the packs "ui" do:
// the copy of one never stands in for the other.
static const std::string* storedCopyOf(std::string_view path) {
    auto& files = converURL();
    if (path.starts_with(files.AssetsRoot)) path.remove_prefix(files.AssetsRoot.size());
    auto copy = files.update_dic.find(path);
    if (copy != files.update_dic.end()) return &copy->second;
    copy = files.update_dic.find(fileName(path));
    if (copy == files.update_dic.end() || applicationFolder().exists(files.conver(copy->second))) return nullptr;
    return &copy->second;
}

std::string AssetMgr::sourceOf(std::string_view path) {
    std::string key;
    for (char c : path)
        if (c != '/' || !key.ends_with('/')) key += c;  // callers write "a//b" too
    auto* copy = storedCopyOf(key);
    return copy ? std::string(storedMark) + *copy : key;
}
std::string AssetMgr::enqueueWithName(std::string_view path, std::string_view name) {
    const auto file = fileName(path);
    if (name.empty()) name = file.substr(0, file.find_last_of('.'));
    if (verbose) logDebug("Enqueuing '{}'", name);
    auto source = sourceOf(path);
    if (!queued.insert(source).second) return "";
    const bool stored = source.starts_with(storedMark);
    if (stored) source.erase(0, storedMark.size());
    queue.push_back({std::string(name), source, stored});
    return queue.back().name;
}
void AssetMgr::removeUi(std::string_view name, std::string_view home) {
    for (auto extension : {".atf", ".png", ".xml", ".axs"}) {
        auto file = fmt::format("{}{}", name, extension);
        queued.erase(sourceOf(converURL().conver(fmt::format("{}/{}", home, file))));
        // What goes is known by its name alone, so a pack of that name from another folder is gone too.
        std::erase_if(queued, [&](auto& source) { return fileName(source) == file; });
    }
    removeXml(name);
    removeObject(name);
    removeByteArray(name);
    removeTexture(name);
    removeTextureAtlas(name);
}
