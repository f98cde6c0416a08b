/*
 * Two confirm dialogs get their texts and button handling here. The first turns a tap into a
 * signal and then closes; ask() opens it and hangs the caller's callbacks on those signals. The
 * second builds its panel on request and ties the buttons straight to the caller's callbacks,
 * without closing itself on a tap.
 */
#include "game/widgets/ResignDlg.h"
#include "game/framework/DialogMgr.h"

CLASS(ResignDlg)
CLASS(TipPanelDlg)

void ResignDlg::init() {
    enableTween = true;
    txt_title->setText(getLangue("signRewardResignMsgTitleText"));
    txt_info->setText(getLangue("signRewardResignMsgInfoText"));
    txt_ok->setText(getLangue("signRewardResignMsgOKText"));
    txt_close->setText(getLangue("signRewardResignMsgCloseText"));
}
void ResignDlg::addListenerHandler() {
    ResignDlgBase::addListenerHandler();
    addViewListener(btn_ok, Event::triggered, &ResignDlg::onOKButtonClick);
    addViewListener(btn_close, Event::triggered, &ResignDlg::onCloseButtonClick);
}
// The signal goes out before close(), because dispose() empties both signals and whoever listens
// would hear nothing after that.
void ResignDlg::onOKButtonClick() {
    onResign.raise();
    close();
}
// renew() comes through here too, so renewing an open question answers it with no.
void ResignDlg::onCloseButtonClick() {
    onClose.raise();
    close();
}
void ResignDlg::dispose() {
    onResign.removeAll();
    onClose.removeAll();
    ResignDlgBase::dispose();
}
// When no dialog opens, neither callback is called, so a caller must not count on getting an
// answer.
void ResignDlg::ask(std::string_view question, Callback<> yes, Callback<> no) {
    auto dialog = dialogs().open<ResignDlg>();
    if (!dialog) return;  // the app rests in the background
    dialog->setText(question);
    dialog->onResign.add(std::move(yes), true);
    if (no) dialog->onClose.add(std::move(no), true);
}

namespace {
constexpr const char *middle = "ui_wudixingyunxing_xingxing_goumaikuang2", *side = "ui_wudixingyunxing_xingxing_goumaikuang1",
                     *plank = "ui_button_tiebaomutouanjian", *slatePlank = "ui_kit_button_slate_150";
// The controls of that panel, in the design space.
class TipPanelVerifyBase : public Sprite {
public:
    CONTROL(b1Image, image(middle).at(339, 177).size(302, 301));
    // The left side ends at 268 + 79 = 347 and the middle begins at 339, so they overlap by 8 and
    // leave no seam.
    CONTROL(leftSide, image(side).at(268, 177).size(79, 301));
    CONTROL(rightSide, image(side).at(710, 177).size(79, 301).mirrored());
    CONTROL(captionTxt, label(30).at(292, 295).size(394, 84).bold().fit());
    CONTROL(titleTxt, Kit::title(40).at(293, 217).size(394, 62));
    CONTROL(rule, image("ui_card_rule").at(339, 241).untouchable());
    CONTROL(cancelButton, button(slatePlank).at(299, 390).size(156, 68));
    CONTROL(okButton, button(plank).at(506, 390).size(156, 68));
    Box content() const override { return {0, 0, Constants::standardWidth, Constants::standardHeight}; }
};

// The listener holds its own copy of the callback, because the reference is good only during this
// call. An empty callback adds no listener, and the button just gets its caption.
void bindVerifyButton(Button& button, const char* textId, const Callback<>& pressed) {
    button.setFormat({.size = 30, .bold = true});
    button.setText(Langue::getLangue(textId));
    if (pressed) button.listen(Event::triggered, {pressed.owner.get(), [pressed] { pressed(); }});
}

}  // namespace

void TipPanelDlg::createVerify(std::string_view caption, Callback<> okFun, Callback<> cancelFun) {
    auto panel = create<TipPanelVerifyBase>();
    panel->captionTxt->setText(caption);
    panel->titleTxt->setText(getLangue("tips_title"));
    bindVerifyButton(*panel->okButton, "OK", okFun);
    bindVerifyButton(*panel->cancelButton, "CANCEL", cancelFun);
    control("verify", panel);
    setToCenter();
}
