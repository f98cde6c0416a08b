#pragma once
#include "game/framework/Dialog.h"

// Opens views whose pictures are loaded only for them, and unloads these when the view closes.
class UiManager : public Object {
public:
    static constexpr int ANDROID_PAY = 1, STAGE_WEB = 2, MYCARD_PAY = 3;
    void loadAndOpenView(int viewId, Value parameter = {});
    static Ref<Dialog> openView(int viewId, Value parameter = {});  // none for any other id
};
inline UiManager& uiManager() { return instance<UiManager>(); }
