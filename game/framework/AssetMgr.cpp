#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"

static std::string_view fileName(std::string_view path) { return path.substr(path.find_last_of('/') + 1); }

std::string AssetMgr::sourceOf(std::string_view path) {
    auto& updates = converURL().update_dic;
    if (auto newer = updates.find(fileName(path)); newer != updates.end()) return "stored:" + newer->second;
    std::string key;
    for (char c : path)
        if (c != '/' || !key.ends_with('/')) key += c;  // callers write "a//b" too
    return key;
}
std::string AssetMgr::enqueueWithName(std::string_view path, std::string_view name) {
    auto source = sourceOf(path);
    if (!queued.insert(source).second) return "";
    bool stored = source.starts_with("stored:");
    auto file = fileName(path);
    queue.push_back(
        {std::string(name.empty() ? file.substr(0, file.find_last_of('.')) : name), stored ? source.substr(7) : source, stored});
    return queue.back().name;
}
void AssetMgr::removeUi(std::string_view name, std::string_view home) {
    for (auto extension : {".atf", ".png", ".xml", ".axs"})
        queued.erase(sourceOf(converURL().conver(fmt::format("{}/{}{}", home, name, extension))));
    removeXml(name);
    removeObject(name);
    removeByteArray(name);
    removeTexture(name);
    removeTextureAtlas(name);
}
