/*
 * Loads queued files a few per turn and gives out their contents by name. Paths go into the queue;
 * each turn of `loadNext` takes files from its front, and `load` sorts the contents by extension
 * into one map per kind. Textures may also pass through `decoding` on their way to the GPU. Atlas
 * XML waits in `regions` until the queue is empty, because the texture it describes may load after
 * it. Only then are the atlases joined and the waiting callers told 1. Look-ups read these maps,
 * so a name gives nothing before its file has had its turn.
 */
#include "engine/assets/AssetManager.h"
#include <algorithm>
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Codec.h"
#include "engine/core/Log.h"
#include "engine/core/Timer.h"
#include "engine/core/UnknownNames.h"
#include "engine/display/Page.h"
#include "engine/display/Painter.h"
#include "engine/display/Script.h"
#include "engine/display/TextField.h"

// An unknown name gives an empty value, for a `Ref` a null one. The value comes back as a copy, so
// a `Ref` holds on to its object even if the entry is removed later.
template <class Map>
static auto find(const Map& in, std::string_view name) {
    auto at = in.find(name);
    return at == in.end() ? typename Map::mapped_type() : at->second;
}
template <class Map>
static void erase(Map& from, std::string_view name) {
    if (auto at = from.find(name); at != from.end()) from.erase(at);
}
// Relies on the map's order, where names with one prefix stand side by side. With "btn" in {bar,
// btn1, btn2, cat} it starts at btn1 and stops at cat. An empty prefix takes the whole map.
template <class Map, class F>
static void eachFrom(const Map& in, std::string_view prefix, F take) {
    for (auto at = in.lower_bound(prefix); at != in.end() && at->first.starts_with(prefix); ++at)
        take(at->first, at->second);
}

TextureAtlas::TextureAtlas(Ref<Texture> whole, const pugi::xml_document& document) {
    for (auto part : document.document_element().children("SubTexture")) {
        auto number = [&](const char* name, double otherwise = 0) { return part.attribute(name).as_double(otherwise); };
        Box box{number("x"), number("y"), number("width"), number("height")};
        // Written as a negated "all is well", so that a NaN, for which each comparison is false,
        // is refused too. An absent width or height reads as 0 and is refused as well; the other
        // regions still go in.
        if (!(box.x >= 0 && box.y >= 0 && box.w > 0 && box.h > 0 && box.right() <= whole->part.w &&
              box.bottom() <= whole->part.h)) {
            logWarning("The region {} lies outside its texture {}", part.attribute("name").value(), whole->name);
            continue;
        }
        bool turned = part.attribute("rotated").as_bool();
        Box frame{number("frameX"), number("frameY"), number("frameWidth"), number("frameHeight")};
        auto region = Texture::region(whole, box, frame, turned);
        region->name = part.attribute("name").value();
        regions[region->name] = region;
    }

    // Words in a picture cannot be converted: a region "script:NAME" shows those of NAME in the other script.
    constexpr std::string_view twin = "script:";
    // The names are copied out first, so taking entries from the map cannot disturb the walk. With
    // a `Script` instance, "script:play" takes the place of "play"; without one it is dropped, and
    // "play" stays as it was. Either way no name with the prefix is left in the map.
    for (auto& name : getNames(twin)) {
        auto region = regions.extract(name).mapped();
        region->name = name.substr(twin.size());
        if (Instances::has<Script>()) regions[region->name] = region;
    }
}
Ref<Texture> TextureAtlas::getTexture(std::string_view name) const { return find(regions, name); }
std::vector<Ref<Texture>> TextureAtlas::getTextures(std::string_view prefix) const {
    std::vector<Ref<Texture>> found;
    eachFrom(regions, prefix, [&](auto&, auto& texture) { found.push_back(texture); });
    return found;
}
std::vector<std::string> TextureAtlas::getNames(std::string_view prefix) const {
    std::vector<std::string> found;
    eachFrom(regions, prefix, [&](auto& name, auto&) { found.push_back(name); });
    return found;
}

// The queue.
static std::string_view extension(std::string_view path) {
    auto file = path.substr(path.rfind('/') + 1);
    auto dot = file.rfind('.');
    return dot == file.npos ? "" : file.substr(dot + 1);
}
void AssetManager::enqueue(std::string_view path) {
    while (path.ends_with('/'))
        path.remove_suffix(1);
    if (!applicationFolder().isFolder(path)) {
        enqueueWithName(path);
        return;
    }
    // Goes through the virtual `enqueueWithName` for each file, so a derived manager can rename or
    // skip files of a folder too.
    for (auto& file : applicationFolder().list(path))
        enqueueWithName(file);
}
std::string AssetManager::enqueueWithName(std::string_view path, std::string_view name) {
    return keep({std::string(name), std::string(path)});
}
std::string AssetManager::keep(const Source& source) {
    queue.push_back(source);
    auto& name = queue.back().name;
    // An empty name is made from the path: "ui/menu.png" becomes "menu". Two files that differ
    // only in folder thus share a name, and within one kind the later one replaces the earlier.
    if (name.empty()) {
        auto file = std::string_view(source.path).substr(source.path.rfind('/') + 1);
        name = file.substr(0, file.rfind('.'));
    }
    return name;
}

void AssetManager::loadQueue(Callback<double> progress) {
    waiting.push_back({std::move(progress)});
    loadSoon();
}
// However many callers ask within one turn, one `loadNext` is scheduled. It clears the flag at its
// start, so that it can schedule its own successor.
void AssetManager::loadSoon() {
    if (!std::exchange(soon, true)) later({this, &AssetManager::loadNext});
}
void AssetManager::loadNext() {
    soon = false;
    const size_t loadedBefore = loaded;
    constexpr int enough = 8;  // milliseconds in one turn: progress shows and the client stays awake
    const auto begun = systemClock().milliseconds();
    auto hasTime = [&] { return systemClock().milliseconds() - begun < enough; };
    while (!queue.empty() && hasTime()) {
        // Counted before loading, so that a broken file moves the progress on as well. It has also
        // left the queue by then and is not tried again.
        ++loaded;
        auto source = std::move(queue.front());
        queue.pop_front();
        try {
            load(source);
        } catch (const std::exception& e) {
            logWarning("The file {} is left out: {}", source.path, e.what());
        }
    }
    // The end takes at least two turns. The turn that loads the last file, or still hands over
    // textures, schedules another and tells nothing; the first turn that finds no work joins the
    // atlases and tells 1. The time check comes before each step, so a single slow file can still
    // overrun the limit.
    if (queue.empty()) {
        const bool hasWorked = loaded > loadedBefore || !decoding.empty();
        while (!decoding.empty() && hasTime())
            handOverAllBut(decoding.size() - 1);
        if (hasWorked) return loadSoon();  // the callers build their screens in a turn of their own
        joinAtlases();
    }
    tell();
    if (isLoading()) loadSoon();
}
// What a caller does on hearing 1 may queue and load again, or dispose this manager.
void AssetManager::tell() {
    // With 3 files loaded and 1 waiting the part is 3 / 4 = 0.75. While the queue holds something
    // it stays below 1, so 1 is told only at the end.
    double part = queue.empty() ? 1 : double(loaded) / double(loaded + queue.size());
    // The copy keeps the old `told` values for the comparison below, while `waiting` already gets
    // the new ones. At the end `waiting` is emptied before anyone is called, so a `loadQueue` from
    // inside a callback starts a new round and is not wiped out.
    auto callers = waiting;
    if (queue.empty()) {
        waiting.clear();
        loaded = 0;
    } else
        for (auto& w : waiting)
            w.told = std::max(w.told, part);
    // If 0.75 was told and 4 more files join, the part falls to 3 / 8; the caller hears nothing
    // until it passes 0.75 again. Whether the manager is disposed is asked anew for each caller,
    // since the one before may have done it.
    for (auto& caller : callers)  // never back, though others may have queued more
        if (part > caller.told && !disposed() && !caller.progress.owner.ended())
            Turn::run("load progress", [&] { caller.progress(part); });
}
// Throws when the file is absent or broken; `loadNext` catches that and goes on. The extension is
// compared as it is written, so "PNG" would end up among the byte arrays.
void AssetManager::load(const Source& source) {
    auto read = (source.stored ? storageFolder() : applicationFolder()).read(source.path);
    if (!read) missing("the file");
    auto kind = extension(source.path);
    if (kind == "png" || kind == "atf") {
        auto texture = (kind == "png" ? Texture::fromImage : Texture::fromCompressed)(*read, source.path);
        if (Painter::preparing()) prepare(texture);
        addTexture(source.name, texture);
    } else if (kind == "axs")
        addObject(source.name, decodeObject(*read));
    else if (kind == "ttf" || kind == "otf")
        registerFont((source.stored ? storageFolder() : applicationFolder()).path() + "/" + source.path);
    else if (kind == "xml" || kind == "scml") {
        auto xml = create<Xml>();
        if (auto result = xml->document.load_buffer(read->data(), read->size()); !result)
            missing(fmt::format("sound XML at byte {}: {}", result.offset, result.description()).c_str());
        (xml->document.document_element().name() == std::string_view("TextureAtlas") ? regions : documents)[source.name] = xml;
    } else
        addByteArray(source.name, std::move(*read));
}
// Textures are decoded, several side by side, and go to the GPU while the progress shows, not in the first frame of a screen.
void AssetManager::prepare(Ref<Texture> texture) {
    constexpr size_t sideBySide = 8;  // each holds megabytes until the GPU has it
    // Makes room before adding: at most 7 stay, and the new one is the eighth.
    handOverAllBut(sideBySide - 1);
    texture->page->makeAhead();
    decoding.push_back(std::move(texture));
}
void AssetManager::handOverAllBut(size_t count) {
    // The oldest goes first, as it has had the longest time to decode. When no painter is
    // preparing any more, the textures just leave the list.
    while (decoding.size() > count) {
        if (auto* painter = Painter::preparing()) painter->prepare(*decoding.front());
        decoding.pop_front();
    }
}
void AssetManager::joinAtlases() {
    // Taking the whole map out leaves `regions` empty, so a later round does not join the same
    // descriptions again. An atlas finds its texture by its own file name: "ui.xml" needs "ui.png"
    // or "ui.atf", or a texture added as "ui".
    for (auto& [name, xml] : std::exchange(regions, {})) {
        if (auto texture = find(textures, name))
            addTextureAtlas(name, create<TextureAtlas>(texture, xml->document));
        else
            logWarning("The atlas {} has no texture of its name", name);
    }
}

// By name.
Ref<Texture> AssetManager::getTexture(std::string_view name) const {
    if (auto single = find(textures, name)) return single;
    auto region = allRegions().find(name);
    return region == allRegions().end() ? nullptr : region->second;
}
// A screen asks for dozens of pictures at once, and there are dozens of atlases: they are not searched one after the other.
const AssetManager::RegionsByName& AssetManager::allRegions() const {
    if (knownRegions) return *knownRegions;
    knownRegions.emplace();
    for (auto& [key, atlas] : atlases)
        for (auto& [name, region] : atlas->regions)
            knownRegions->try_emplace(name, region.get());
    // `try_emplace` above keeps the first entry: if the atlases "a" and "b" both have a region
    // "ok", that of "a" is found.
    return *knownRegions;
}
std::vector<Ref<Texture>> AssetManager::getTextures(std::string_view prefix) const {
    // The map sorts by name and keeps the first of equal names. Single textures go in before
    // regions, so they win here just as in `getTexture`.
    std::map<std::string, Ref<Texture>> found;
    eachFrom(textures, prefix, [&](auto& name, auto& texture) { found.emplace(name, texture); });
    for (auto& [key, atlas] : atlases)
        for (auto& name : atlas->getNames(prefix))
            found.emplace(name, atlas->getTexture(name));
    std::vector<Ref<Texture>> all;
    for (auto& [name, texture] : found)
        all.push_back(texture);
    return all;
}
Ref<TextureAtlas> AssetManager::getTextureAtlas(std::string_view name) const { return find(atlases, name); }
Ref<Xml> AssetManager::getXml(std::string_view name) const { return find(documents, name); }
Value AssetManager::getObject(std::string_view name) const { return find(objects, name); }
// The pointer leads into the map: it holds until the entry is removed or the manager purged, and
// adding under the same name changes the string behind it.
const std::string* AssetManager::getByteArray(std::string_view name) const {
    auto at = bytes.find(name);
    return at == bytes.end() ? nullptr : &at->second;
}
void AssetManager::addTexture(std::string name, Ref<Texture> v) { textures[std::move(name)] = std::move(v); }
void AssetManager::addTextureAtlas(std::string name, Ref<TextureAtlas> v) {
    knownRegions.reset();
    atlases[std::move(name)] = std::move(v);
}
void AssetManager::addXml(std::string name, Ref<Xml> v) { documents[std::move(name)] = std::move(v); }
void AssetManager::addObject(std::string name, Value v) { objects[std::move(name)] = std::move(v); }
void AssetManager::addByteArray(std::string name, std::string v) { bytes[std::move(name)] = std::move(v); }
void AssetManager::removeTexture(std::string_view name) { erase(textures, name); }
void AssetManager::removeTextureAtlas(std::string_view name) {
    knownRegions.reset();
    erase(atlases, name);
}
void AssetManager::removeXml(std::string_view name) { erase(documents, name); }
void AssetManager::removeObject(std::string_view name) { erase(objects, name); }
void AssetManager::removeByteArray(std::string_view name) { erase(bytes, name); }
// Callers of `loadQueue` stay: the next turn finds nothing to do and tells them 1. `dispose`
// clears them too, so they hear nothing more.
void AssetManager::purge() {
    queue.clear();
    decoding.clear();
    regions.clear();
    textures.clear();
    knownRegions.reset();
    atlases.clear();
    documents.clear();
    objects.clear();
    bytes.clear();
}
void AssetManager::dispose() {
    Object::dispose();
    purge();
    waiting.clear();
}

// The managers are asked in list order and the first that knows the name wins. A name that none of
// them has is noted in `unknownNames`.
Ref<Texture> getTexture(std::string_view name) {
    auto& main = instance<MainAssets>();
    for (auto& manager : main.managers)
        if (auto found = manager->getTexture(name)) return found;
    unknownNames().add("texture", name);
    return nullptr;
}
