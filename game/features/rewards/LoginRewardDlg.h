#pragma once
#include <array>
#include "game/features/rewards/SignDay.h"
#include "game/protocol/Rewards.h"
#include "game/widgets/FramedDialog.h"

class LoginRewardDlgBase : public WindowDialog {
public:
    LoginRewardDlgBase() : WindowDialog(924, 516, getLangue("SIGNIN"), "closes") {}
    CONTROL(bunting, image("ui_qiandao_caiqi").at(12, 12).untouchable());
    CONTROL(text_currDay, label(24, Ink::value).at(278, 58).size(200, 40).bold().right().text(getLangue("signRewardTips1Txt")));
    CONTROL(text_currDayNum, label(40, Ink::highlight).at(480, 46).size(46, 58).bold().outline(Ink::outline));
    CONTROL(Day, label(24, Ink::value).at(528, 58).size(80, 40).bold().left().text(getLangue("laveDay")));
    CONTROL(awardPanel, Kit::well(876, 172).at(24, 320));
    CONTROL(awardRule, image("ui_qiandao_fengexian").at(142, 334).untouchable());
    CONTROL(awardTitle, label(22, Ink::highlight).at(382, 324).size(160, 32).bold());
    CONTROL(list_award, list(820, 140).at(94, 350));
    CONTROL(btn_day1, make<SignDay>(1).at(28, 122));
    CONTROL(btn_day2, make<SignDay>(2).at(152, 122));
    CONTROL(btn_day3, make<SignDay>(3).at(276, 122));
    CONTROL(btn_day4, make<SignDay>(4).at(400, 122));
    CONTROL(btn_day5, make<SignDay>(5).at(524, 122));
    CONTROL(btn_day6, make<SignDay>(6).at(648, 122));
    CONTROL(btn_day7, make<SignDay>(7).at(772, 122));
};

// The calendar of seven days: a tap on a day shows its rewards, and claims them if they wait. Its parameter may be the server's
// calendar; otherwise it asks for that.
class LoginRewardDlg : public LoginRewardDlgBase {
public:
    void close() override;
    Value backParam() const override { return {}; }  // a calendar of before a battle may be out of date
    DisplayObject* getGuideDisplay(std::string_view name) override;
    void executeGuideFun(std::string_view name) override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void initObserver() override;

private:
    std::array<Ref<SignDay>, SignDay::week> days() const;
    void askForCalendar();
    void updateUserData(Ref<SSign> calendar);
    void onDayButtonClick(SignDay& day);
    void showRewards(int day);
    void centreRewards();
    void receiveRewards(SignDay& day);
    void updateReceive(Ref<SGet_sign> reply);

    bool isTold = false;   // the server has told the calendar
    int _curSignType = 0;  // the plan of rewards
    Ref<SignDay> _curButton, claimedDay;
    std::vector<Ref<IconData>> dataVector;  // the rewards in the list
};
