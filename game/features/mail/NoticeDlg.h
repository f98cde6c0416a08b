/*
 * Declares the notice board: a parchment sheet with one scrolling text, requested on show and
 * filled when the reply comes.
 */
#pragma once
#include "game/player/Message.h"
#include "game/protocol/System.h"
#include "game/widgets/FramedDialog.h"

// The controls of the notice board.
class NoticeDlgBase : public WindowDialog {
public:
    NoticeDlgBase() : WindowDialog(818, 520, getLangue("noticeDlgTitle"), "btn_corner") {}
    CONTROL(sheet, Kit::parchment(770, 385).at(24, 48));
    // Lies over the sheet but takes no touches, so it cannot get in their way.
    CONTROL(watermark, image("ui_notice_watermark").at(616, 262).alpha(0.16).untouchable());
    CONTROL(info, make<ScrollText>(722, 349, TextFormat{.font = "方正综艺简体", .size = 20, .colour = 0x4D1F09}).at(48, 66));
    CONTROL(btn_close, Kit::mainButton(getLangue("noticeDlgClose")).at(334, 444));
};

// The notice board. It asks for the notices at every opening.
class NoticeDlg : public NoticeDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    // Names the same command that show sends, so its loader does not outlive the board.
    void hide() override { Message::removeLoader(CNotice::CMD); }

private:
    void listed(Ref<SNotice> reply);
};
