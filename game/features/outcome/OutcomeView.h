#pragma once
#include "game/framework/Dialog.h"
#include "game/framework/SpriterClip.h"

// What the screens after a won and a lost battle have in common. Their parameter is the stage's id, 0 against another player;
// their OK plays the stage again.
class OutcomeView : public Dialog {
public:
    void renew() override {}

protected:
    int stageId() const { return _parameter.whole(0); }

    // The screen stays until the next battle is being loaded: if that is refused, the field has no other way out.
    void onOkBtn() override { _okFunction(_parameter); }

    // The banner loops on top of everything.
    Ref<SpriterClip> announce(std::string_view music, std::string_view banner, Point at);
    // By a point of the layout: the banner's rays reach far beyond what is to be centred.
    void centreOn(Point middle);
};
