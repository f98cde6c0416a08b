#pragma once
#include "game/features/tasks/Section.h"
#include "game/player/MoneyPlates.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/MenuFactory.h"

class AchievementDlgBase : public FullScreenDialog {
public:
    AchievementDlgBase() : FullScreenDialog(wholeHeight, "btnClose") {}
    CONTROL(title, screenTitle(getLangue("AchievementTitle")));
    CONTROL(motto, image("ui_rongyu_jiangbei").at(362, 42).untouchable());
    CONTROL(money, moneyPlates());
    CONTROL(Recharge, button("ui_button_chongzhitubiao").at(612, 46));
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
