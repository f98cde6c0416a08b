#pragma once
#include <fmt/format.h>
#include <set>
#include "engine/assets/AssetManager.h"

// The game's asset manager: each source is loaded once, and a downloaded copy takes the place of the packaged file of that name.
class AssetMgr : public AssetManager {
public:
    std::string enqueueWithName(std::string_view path, std::string_view name = "") override;  // empty: it was queued before
    void removeUi(std::string_view name, std::string_view home);  // so that the pack can be loaded again
    bool verbose = false;                                         // logs every file that is asked for

private:
    static std::string sourceOf(std::string_view path);  // the key of what is really loaded
    std::set<std::string, std::less<>> queued;
};
inline AssetMgr& assetMgr() { return instance<AssetMgr>(); }
