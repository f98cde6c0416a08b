#pragma once
#include <deque>
#include <map>
#include <optional>
#include <pugixml.hpp>
#include <set>
#include <unordered_map>
#include "engine/core/Signal.h"
#include "engine/core/Value.h"
#include "engine/display/Texture.h"

// A texture with named regions.
class TextureAtlas : public Object {
public:
    TextureAtlas(Ref<Texture> whole, const pugi::xml_document& regions);
    Ref<Texture> getTexture(std::string_view name) const;                  // none when it has no such region
    std::vector<Ref<Texture>> getTextures(std::string_view prefix) const;  // in name order
    std::vector<std::string> getNames(std::string_view prefix) const;

private:
    friend class AssetManager;
    std::map<std::string, Ref<Texture>, std::less<>> regions;
};

// A loaded XML file; `document.document_element()` is its root.
class Xml : public Object {
public:
    pugi::xml_document document;
};

// Loads files by the queue and gives them out by name: the file name without extension. Several live side by side;
// disposing one lets go of all it loaded. A file that is missing or broken is logged, and the rest goes on.
class AssetManager : public Object {
public:
    void enqueue(std::string_view path);  // a file or a folder of the application's files
    // Takes one file of the queue; a manager may name it otherwise, take another source or leave it out. Gives its name.
    virtual std::string enqueueWithName(std::string_view path, std::string_view name = "");
    // Tells the progress from 0 to 1, between frames; 1 exactly once, after all is in: for an empty queue too, and for each of
    // several callers. Nobody is told after his owner's or the manager's end.
    void loadQueue(Callback<double> progress);
    bool isLoading() const { return !waiting.empty(); }

    Ref<Texture> getTexture(std::string_view name) const;                  // single ones first, then the regions of all atlases
    std::vector<Ref<Texture>> getTextures(std::string_view prefix) const;  // in name order
    Ref<TextureAtlas> getTextureAtlas(std::string_view name) const;
    Ref<Xml> getXml(std::string_view name) const;
    Value getObject(std::string_view name) const;                  // a pre-built set, decoded
    const std::string* getByteArray(std::string_view name) const;  // null when unknown; also sounds, in their file form
    void addTexture(std::string name, Ref<Texture> v);
    void addTextureAtlas(std::string name, Ref<TextureAtlas> v);
    void addXml(std::string name, Ref<Xml> v);
    void addObject(std::string name, Value v);
    void addByteArray(std::string name, std::string bytes);
    void removeTexture(std::string_view name);
    void removeTextureAtlas(std::string_view name);
    void removeXml(std::string_view name);
    void removeObject(std::string_view name);
    void removeByteArray(std::string_view name);
    void purge();  // lets go of everything, the queue too
    void dispose() override;

protected:
    // A file that waits to be loaded. A `stored` one lies in the storage folder, not in the application's.
    struct Source {
        std::string name, path;
        bool stored = false;
    };
    std::deque<Source> queue;
    std::string keep(const Source& source);

private:
    struct Waiting {
        Callback<double> progress;
        double told = 0;
    };
    using RegionsByName = std::unordered_map<std::string_view, Texture*>;
    void loadSoon();
    void loadNext();
    void load(const Source& source);
    void prepare(Ref<Texture> texture);
    void handOverAllBut(size_t count);
    void joinAtlases();
    void tell();
    const RegionsByName& allRegions() const;
    std::vector<Waiting> waiting;
    std::deque<Ref<Texture>> decoding;  // on other cores, the oldest first
    bool soon = false;
    size_t loaded = 0;  // files since the queue was last empty
    std::map<std::string, Ref<Texture>, std::less<>> textures;
    std::map<std::string, Ref<TextureAtlas>, std::less<>> atlases;
    mutable std::optional<RegionsByName> knownRegions;                // of all atlases, until these change
    std::map<std::string, Ref<Xml>, std::less<>> documents, regions;  // regions: of atlases whose texture may still come
    std::map<std::string, Value, std::less<>> objects;
    std::map<std::string, std::string, std::less<>> bytes;
};

// The managers that look-ups by bare name go through, the newest last. The game puts its own here.
class MainAssets : public Object {
public:
    std::vector<Ref<AssetManager>> managers;
};
Ref<Texture> getTexture(std::string_view name);  // none when no main manager has it
