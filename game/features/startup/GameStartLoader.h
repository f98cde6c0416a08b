#pragma once
#include <optional>
#include "engine/display/Juggler.h"
#include "game/framework/ConverURL.h"

// What "update.txt" says: a version of the game's files, who knows whether it is current, and the files with their digests.
struct UpdateDescriptor {
    std::optional<int> version;  // none: it is no number, and nothing may be concluded from it
    std::string check;
    std::vector<ConverURL::Listed> files;
    static UpdateDescriptor parse(std::string_view text);  // without the files that may not be stored
    static constexpr const char* fileName = "update.txt";
};

// Runs before the game in packages that bring an update descriptor. It asks whether the client's files are current and leaves
// behind which of them were downloaded, and which have to be.
class GameStartLoader : public Sprite, public Animatable {
public:
    static bool hasDescriptor();
    void start(Callback<> startLoaderMain);  // called once, when the game may start
    int version_data = 0;
    void advanceTime(double seconds) override;  // turns the circle

private:
    void readLocal();
    static bool sweepsAway(const UpdateDescriptor& descriptor);
    void checkUpdate();
    void answered(const struct HttpReply& reply);
    void registerStored();
    void descriptorCame(const std::string& text);
    void descriptorFailed();
    std::string checkAddress() const;
    void failed(const std::string& message);
    void finish();
    UpdateDescriptor local;
    Callback<> then;
};
