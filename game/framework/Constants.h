#pragma once
#include "engine/display/DisplayObject.h"

// The screen's metrics and what every screen must know of the running session.
class Constants : public Object {
public:
    static constexpr int standardWidth = 960, standardHeight = 640;  // the design space
    static constexpr int virtualEmbattleWidth = 419;                 // of one side of the battle field
    int FullScreenWidth = 0, FullScreenHeight = 0;                   // device pixels
    double scale = 1;                                                // of scenes, and mostly of dialogs: height / 640
    double scale_x = 1;                                              // width / 960
    int virtualWidth = 0, virtualHeight = 0;                         // the screen in design units
    bool isScaleWidth = false;                                       // narrow screens, where dialogs take scale_x
    bool iOS = false, WINDOWS = false, ANDROID = false;
    bool isFontFt = false;  // the edition in traditional script

    std::string username, password, userPwdMd5;
    std::string IP, SERVER_NAME;
    int PORT = 8100, SID = 0, UID = 0;
    double speed = 1;  // of battles; everything else runs at 1

    void setScreen(int width, int height);
    double dialogScale() const { return isScaleWidth ? scale_x : scale; }
    // The screen in design units, not rounded down: what must reach the last pixel takes this.
    Box wholeScreen() const { return {0, 0, FullScreenWidth / scale, FullScreenHeight / scale}; }
    // Centres in the design space.
    void setToStageCenter(DisplayObject& target, int gapX = 0, int gapY = 0, bool bySize = true) const;
    void setXToStageCenter(DisplayObject& target, int gapX = 0, bool bySize = true) const;
    void fillStageWidth(DisplayObject& picture) const;  // centred; on a screen wider than itself it grows and loses its foot
};
inline Constants& constants() { return instance<Constants>(); }
