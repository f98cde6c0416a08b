/*
 * Opens and closes dialogs by tapping and reads the awards that pop up, with waits that let each
 * step settle. Tour is a virtual base, so a test that joins several such step classes has one
 * client and one server.
 */
#pragma once
#include "game/player/GameMgr.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/RollTips.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

// What the tours of tasks and rewards have in common.
class RewardSteps : public virtual Tour {
protected:
    using Texts = std::vector<std::string>;

    void openByTap(std::string_view button, std::string_view dialog) {
        tap(button);
        ASSERT_TRUE(dialogs().isShow(dialog)) << button;
        wait(0.8);
    }
    // Replies are held, so the second tap falls while the first is still unanswered; a button that
    // does not guard itself would send twice.
    void tapTwiceBeforeTheReply(std::string_view button) {
        server->held = true;
        tap(button);
        tap(button);
        server->held = false;
    }
    void closeByTap(std::string_view button) {
        tap(button);
        wait(0.4);
    }

    // Waits for the celebration, reads its icons as "name count" and taps it away.
    Texts takeAward(std::string_view pictureName = "") {
        Texts shown;
        // A text instead of an empty list, so that a comparison with the expected award says what
        // went wrong.
        if (!waitForDialog(Screen::goodsAward)) return {"no award"};
        wait(0.9);
        if (!pictureName.empty()) picture(pictureName);
        auto award = dialogs().getDlg(Screen::goodsAward);
        for (int i = 0; i < award->count(); ++i)
            if (auto* one = dynamic_cast<BaseIcon*>(&award->at(i))) shown.push_back(one->data()->Name + " " + one->data()->Num);
        application().stage()->tap({480, 100});
        wait(0.1);
        return shown;
    }

    bool shows(std::string_view path) const { return find(path) && find(path)->visible; }
    bool hasAlertMark(std::string_view button) const { return control<Sprite>(button).child("tag"); }
};
