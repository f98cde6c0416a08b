#pragma once
#include "game/protocol/System.h"
#include "game/widgets/FramedDialog.h"

// The controls of the feedback form: two upright tabs beside the place to write.
class FeedBackDlgBase : public WindowDialog {
public:
    FeedBackDlgBase() : WindowDialog(668, 480, getLangue("feedbackDlgTitle")) {}
    CONTROL(tips1, label(21, Ink::value).at(98, 50).size(540, 32).left().text(getLangue("feedbackDlgTips1")));
    CONTROL(suggsetionImage, button("ui_Feedback_button1").at(20, 88));
    CONTROL(text_suggestion, label(24, Ink::value).at(38, 96).size(32, 112).bold().text(getLangue("feedbackDlgSuggestion")));
    CONTROL(bugImage, button("ui_Feedback_button2").at(20, 224));
    CONTROL(text_bug, label(24, Ink::value).at(38, 232).size(32, 112).bold().text(getLangue("feedbackDlgBug")));
    CONTROL(well, Kit::well(550, 266).at(94, 90));
    CONTROL(textArea, make<TextArea>(534, 250, TextFormat{.size = 24}).at(102, 98));
    CONTROL(tips2, label(21, Ink::highlight).at(24, 363).size(620, 32).text(getLangue("feedbackDlgTips2")));
    CONTROL(submit, Kit::mainButton(getLangue("feedbackDlgSubmit")).at(259, 404));
};

// Sends the makers a suggestion, or tells them of a fault.
class FeedBackDlg : public FeedBackDlgBase {
public:
    void renew() override {}  // keeps what was typed

protected:
    void init() override;
    void addListenerHandler() override;
    void hide() override;

private:
    enum Subject { suggestion = 1, bug = 2 };
    void choose(Subject chosen);
    void send();
    void answered(Ref<SFeedback> reply);
    Subject subject = suggestion;
};
