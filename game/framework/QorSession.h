#pragma once
#include "engine/display/Sprite.h"

// The layers of the stage, bottom to top. They are never scaled: what goes into one is in device pixels, or scales itself.
class QorSession : public Object {
public:
    Ref<Sprite> layerSence = create<Sprite>();  // the one scene
    Ref<Sprite> layerPanel = create<Sprite>();  // dialogs with their masks, pop-ups
    Ref<Sprite> layerChat = create<Sprite>();
    Ref<Sprite> layerGlobal = create<Sprite>();       // banners, warnings, flying icons
    Ref<Sprite> layerGuideGlobal = create<Sprite>();  // the guides' mask, finger and dialogues
    bool isPvp = false;                               // a fight of the ranked ladder is on
    std::vector<Ref<Sprite>> layers() const { return {layerSence, layerPanel, layerChat, layerGlobal, layerGuideGlobal}; }
};
inline QorSession& session() { return instance<QorSession>(); }
