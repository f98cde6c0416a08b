#pragma once
#include <string>
#include "engine/core/Signal.h"
#include "engine/display/Image.h"

// The first of the game's own code to run: says which store's edition this is and shows its splash picture, when it has one.
class GameStartAndroidBase : public Object {
public:
    GameStartAndroidBase(std::string device, bool isFlashScreen = false);
    void start(Callback<> changeDidiziriv);  // which goes on with the game, also when there is no picture

    // The outer loader tells what it found, after the start.
    static void updateVersion(int version);         // of the design data
    static void updateSwf(const std::string& swf);  // the game module's file

private:
    void showSplash();
    void hideSplash(Ref<Image> picture);
    bool isFlashScreen;
    Callback<> then;
};

class GameStartZarnet : public GameStartAndroidBase {
public:
    GameStartZarnet();
};
