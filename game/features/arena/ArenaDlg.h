/*
 * Lays out the challenge arena's full screen and declares the dialog that fills it. The base class
 * holds the fixed controls: the player's portrait and rank, the level with its progress bar, the
 * two currencies and the tabs. The derived class connects them to the shared arena state and puts
 * one page at a time beneath the header.
 */
#pragma once
#include "game/player/ArenaDareData.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/GrowthBar.h"

class ArenaDlgBase : public FullScreenDialog {
public:
    ArenaDlgBase() : FullScreenDialog(wholeHeight, "closeButton") {}

    CONTROL(title, make<TitleRibbon>(getLangue("arena_title")).at(480, 14));
    CONTROL(photo, make<Image>().at(47, 55).size(89, 89));
    CONTROL(photoBgImage, image("ui_city_head1").at(39, 47).size(104, 104));
    CONTROL(nameTxt, label(24, Ink::value).at(152, 60).size(170, 36).left().bold().shortened());
    CONTROL(RankNameTxt, label(18, Ink::label).at(152, 104).size(46, 34).left().text(Langue::getLans("rankTitles").at(0)));
    CONTROL(RankTxt, label(26, Ink::highlight).at(198, 102).size(110, 36).left().bold().fit());

    CONTROL(levelIconImage, image("ui_tubiao_duanwei1").at(304, 62));
    CONTROL(badge, make<Image>().at(336, 88).size(36, 36));
    CONTROL(currentLevelNameTxt, label(18, Ink::value).at(410, 72).size(124, 30).left().bold().fit());
    CONTROL(nextLevelNameTxt, label(18, Ink::label).at(540, 72).size(124, 30).right().fit());
    CONTROL(progress, make<GrowthBar>(250).at(412, 108));

    CONTROL(diamondPlate, Kit::plate(178, 34).at(690, 60));
    CONTROL(diamondIcon, image("ui_gongyong_zuanshi").at(691, 60).size(34, 34));
    CONTROL(diamondTxt, label(22, Ink::value).at(726, 60).size(128, 34).bold().fit());
    CONTROL(honorPlate, Kit::plate(178, 34).at(690, 104));
    CONTROL(honorIcon, image("ui_pvp_rongyuzhibiaozhi").at(688, 101).size(40, 40));
    CONTROL(honorTxt, label(22, Ink::value).at(726, 104).size(128, 34).bold().fit());

    CONTROL(menu, Kit::tabs(Langue::getLans("arenaMenuText")).at(102, 555));
};

// The challenge arena: the player's standing above one of five pages, each 878 by 388. A page is built when it is first
// shown, and hears the server only while it is.
class ArenaDlg : public ArenaDlgBase {
public:
    // The values are tab indices, used to select a tab and to look up its text in "arenaMenuText".
    // A new tab must take the same position here, in that list and in the table of pages.
    enum Tab { dareTab, convertTab, battlefieldTab, rankTab, rewardTab };
    // Gives the open tab in the form that show reads from _parameter, so the dialog can come back
    // to the same page.
    Value backParam() const override { return menu->selectedIndex(); }
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    DisplayObject* part(std::string_view name) override;  // "face" is the page that is shown

private:
    void showFace();
    void showValue();
    void showTier();
    void updateMoney();

    Ref<ArenaDareData> state = ArenaDareData::get();
    // Empty until the first tab is shown.
    Ref<DisplayObject> face;
};
