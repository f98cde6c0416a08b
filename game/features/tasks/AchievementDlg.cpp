#include "game/features/tasks/AchievementDlg.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"

CLASS(AchievementDlg)

void AchievementDlg::init() {
    isVisible = true;
    createMenu();
}
void AchievementDlg::createMenu() {
    struct Page {
        const char *name, *icon;
        int section;
    };
    static constexpr Page pages[] = {{"1", "ui_tubiao_rongyufenleianniu_zhonglan", Section::overview},
                                     {"4", "ui_tubiao_rongyufenleianniu_jingji", Section::adventure},
                                     {"5", "ui_tubiao_rongyufenleianniu_didiziriv", Section::collecting},
                                     {"6", "ui_tubiao_rongyufenleianniu_zhandong", Section::fighting}};
    constexpr double step = 119;
    auto names = Langue::getLans("AchievementMenu");
    std::vector<MenuEntry> entries;
    for (auto& page : pages) {
        double y = step * double(entries.size());
        auto caption = names.at(entries.size());
        add(image(page.icon).at(menu->x() + 16, menu->y() + y + 22).untouchable());
        add(label(34).at(menu->x() + 88, menu->y() + y + 32).size(96, 50).bold().fit().text(caption));
        entries.push_back({.defaultSkin = getTexture("ui_butten_rongyufenleianniu1"),
                           .downSkin = getTexture("ui_butten_rongyufenleianniu2"),
                           .y = y,
                           .onClick = {this, [this, page, caption] { section->createSection(page.section, caption); }},
                           .name = page.name,
                           .isSelect = page.section == Section::overview});
    }
    menu->factory(entries);
}
void AchievementDlg::addListenerHandler() {
    AchievementDlgBase::addListenerHandler();
    addViewListener(Recharge, Event::triggered, [] { dialogs().open(Screen::vip, VipPage::charge); });
}
void AchievementDlg::show() { QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE, false); }
void AchievementDlg::close() {
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
    AchievementDlgBase::close();
}

// The guide points at the reward of the first row. The claim's reply moves it on, or this does when there is nothing to claim.
DisplayObject* AchievementDlg::getGuideDisplay(std::string_view name) {
    constexpr Point firstReward{540, 6};  // in the list
    constexpr double secondsToLook = 0.3;
    auto& page = *section->overall;
    if (name.find("成就") == name.npos || !page.visible) return nullptr;
    page.taskList->validate();
    page.taskList->setPolicy(Scroller::off, Scroller::off);
    if (!achievements().isReceive) gotoNext(secondsToLook, true);
    auto hole = quad(92, 91).at(page.taskList->x() + firstReward.x, page.taskList->y() + firstReward.y).alpha(0).untouchable().it;
    page.add(hole);
    return hole.get();
}
