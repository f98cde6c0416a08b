#pragma once
#include "game/features/tasks/Section.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/MenuFactory.h"
#include "game/widgets/MoneyPlates.h"

class AchievementDlgBase : public FullScreenDialog {
public:
    AchievementDlgBase() : FullScreenDialog(wholeHeight, "btnClose") {}
    CONTROL(title, make<TitleRibbon>(getLangue("AchievementTitle")).at(480, 14));
    CONTROL(motto, image("ui_rongyu_jiangbei").at(40, 42).untouchable());
    CONTROL(money, moneyPlates().at(634, 42));
    CONTROL(Recharge, button("ui_button_chongzhitubiao").at(816, 46).size(64, 64));
    CONTROL(menuFrame, Kit::well(212, 486).at(40, 122));
    CONTROL(contentFrame, Kit::well(656, 486).at(264, 122));
    CONTROL(menu, make<MenuFactory>().at(46, 128));
    CONTROL(section, make<Section>().at(272, 126));
};

// The hall of honour: what the player has achieved and what comes next, and the place where the rewards are claimed.
class AchievementDlg : public AchievementDlgBase {
public:
    void close() override;
    DisplayObject* getGuideDisplay(std::string_view name) override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void createMenu();
};
