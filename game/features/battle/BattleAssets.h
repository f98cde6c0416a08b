#pragma once
#include "engine/assets/AssetManager.h"

// Holds what is loaded for one battle: field, music, figures, effects, portraits. Each file is loaded once, a downloaded copy
// takes the place of the packaged one, and the sound player finds its sounds.
class BattleAssets : public AssetManager {
public:
    std::string enqueueWithName(std::string_view path, std::string_view name = "") override;
    void dispose() override;

    // Lets go of everything, running loads too; the next battle begins with an empty manager.
    static void release();

protected:
    void construct() override;

private:
    std::set<std::string> queued;  // "name.extension"
};
inline BattleAssets& battleAssets() { return instance<BattleAssets>(); }
