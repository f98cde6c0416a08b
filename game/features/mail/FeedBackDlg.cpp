/*
 * Lets the player pick a subject, write a text and send both as a CFeedback. The answer arrives in
 * answered, which tells the result and closes the form only on success.
 */
#include "game/features/mail/FeedBackDlg.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/Message.h"

CLASS(FeedBackDlg)

void FeedBackDlg::init() {
    constexpr int mostCharacters = 280;
    enableTween = false;
    textArea->maxChars = mostCharacters;
    textArea->setPrompt(getLangue("feedbackDlgInitInfo"));
    dialogs().closeAllDialog();  // this one is not among them yet
}
void FeedBackDlg::addListenerHandler() {
    FeedBackDlgBase::addListenerHandler();
    addViewListener(suggsetionImage, Event::triggered, [this] { choose(suggestion); });
    addViewListener(bugImage, Event::triggered, [this] { choose(bug); });
    addViewListener(textArea, "focusIn", [this] { textArea->selectAll(); });
    addViewListener(submit, Event::triggered, &FeedBackDlg::send);
    addServerListener(&FeedBackDlg::answered);
}
// Takes away the loader that belongs to the request, in case the form goes before the answer has
// come.
void FeedBackDlg::hide() { Message::removeLoader(CFeedback::CMD); }

void FeedBackDlg::choose(Subject chosen) {
    auto look = [](bool lit) { return getTexture(lit ? "ui_Feedback_button1" : "ui_Feedback_button2"); };
    // Set first, because both tabs are drawn by comparing with it; exactly one ends up lit.
    subject = chosen;
    suggsetionImage->setUpState(look(subject == suggestion));
    bugImage->setUpState(look(subject == bug));
}

void FeedBackDlg::send() {
    const auto words = StringUtil::trim(textArea->text());
    // Writes the trimmed text back, so the field shows exactly what is sent.
    textArea->setText(words);
    // The prompt's own words count as nothing written.
    if (words.empty() || words == getLangue("feedbackDlgInitInfo")) return addTips("feedbackDlgSubmitEmpty");
    auto request = create<CFeedback>();
    request->type = subject;
    request->content = words;
    Message::sendMessage(request);
}
void FeedBackDlg::answered(Ref<SFeedback> reply) {
    // Any code other than ok falls back to the error text.
    addTips(reply->code, {{ReplyCode::ok, "feedbackDlgSubmitSucceed"}}, "feedbackDlgSubmitError");
    if (reply->code == ReplyCode::ok) close();  // else the player may try again with what he has written
}
