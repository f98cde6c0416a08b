/*
 * Lays out the formation dialog as nested groups: the grid of cells, the bar at the foot, and the
 * dialog that holds both beside the hero list, title and rank. Only controls are declared here, so
 * listeners and changing values must come from the code that uses them. Each cell gets its own
 * index, which has to agree with the cell numbers in the formation patterns. Positions count from
 * the parent, so a group moves as one.
 */
#pragma once
#include "game/features/formation/BattleVideoRank.h"
#include "game/features/formation/EmbattleGrid.h"
#include "game/features/formation/EmBattleIndexView.h"
#include "game/framework/Dialog.h"
#include "game/player/HeroStrip.h"
#include "game/widgets/TitleRibbon.h"

// The nine cells in the units of the battle field, row by row so that nearer figures cover farther ones.
class FormationCells : public Sprite {
public:
    // The index is column times three plus row, with column 0 at the right: cell 5 is column 1,
    // row 2, and stands at 125, 375. Each row down adds 90 to y and takes 26 to 30 from x, which
    // slants the grid.
    CONTROL(pos1, make<EmbattleGrid>(0).at(320, 195));
    CONTROL(pos4, make<EmbattleGrid>(3).at(178, 195));
    CONTROL(pos7, make<EmbattleGrid>(6).at(40, 195));
    CONTROL(pos2, make<EmbattleGrid>(1).at(291, 285));
    CONTROL(pos5, make<EmbattleGrid>(4).at(151, 285));
    CONTROL(pos8, make<EmbattleGrid>(7).at(13, 285));
    CONTROL(pos3, make<EmbattleGrid>(2).at(264, 375));
    CONTROL(pos6, make<EmbattleGrid>(5).at(125, 375));
    CONTROL(pos9, make<EmbattleGrid>(8).at(-17, 375));
    CONTROL(view_index, make<EmBattleIndexView>());

    // Ordered by cell, not by drawing, so list_grid[3] is pos4, made with index 3. It must stay
    // below the controls, because members are initialised in order of declaration.
    std::vector<Ref<EmbattleGrid>> list_grid{pos1, pos2, pos3, pos4, pos5, pos6, pos7, pos8, pos9};
};

// The bar at the foot of the formation. Its origin is the middle of its upper edge.
class FormationBar : public Clickable {
public:
    static constexpr double fullWidth = 910, fullHeight = 145, panelHeight = 137;
    CONTROL(ground, Kit::panel(fullWidth, panelHeight).at(-fullWidth / 2, 0));
    // Spans x from -431 to 75, and the figures have to end within it: the last text starts at -58,
    // is 120 wide and ends at 62. The buttons begin at 93.
    CONTROL(well, Kit::well(506, 97).at(-431, 20));

    CONTROL(txt_des1, label(20, Ink::label).at(-415, 28).size(52, 38).bold().left().fit());
    CONTROL(txt_count, label(24, Ink::value).at(-357, 28).size(96, 38).bold().left());
    CONTROL(txt_des3, label(20, Ink::label).at(-244, 28).size(52, 38).bold().left().fit());
    CONTROL(ico_power, image("ui_zhandouli02_tubiao").at(-192, 29).size(36, 36));
    CONTROL(txt_des5, label(20, Ink::label).at(-152, 28).size(90, 38).bold().left().fit());
    CONTROL(txt_power, label(26, Ink::highlight).at(-58, 28).size(120, 38).bold().left().fit());

    CONTROL(txt_des2, label(20, Ink::label).at(-415, 71).size(52, 38).bold().left().fit());
    CONTROL(ico_tired, image("ui_tubiao_zhuxianpilaozhi").at(-362, 74).size(32, 32));
    CONTROL(txt_tired, label(24, Ink::value).at(-326, 71).size(66, 38).bold().left());
    CONTROL(txt_des4, label(20, Ink::label).at(-244, 71).size(52, 38).bold().left().fit());
    CONTROL(ico_power1, image("ui_zhandouli02_tubiao").at(-192, 72).size(36, 36));
    CONTROL(txt_des6, label(20, Ink::label).at(-152, 71).size(90, 38).bold().left().fit());
    CONTROL(txt_power1, label(26, Ink::value).at(-58, 71).size(120, 38).bold().left().fit());

    CONTROL(btn_auto, Kit::slateButton(getLangue("autoEmbattle")).at(93, 39));
    CONTROL(btn_battle, Kit::mainButton(getLangue("Into_battle"), Kit::wide).at(255, 39));
};

// The controls of the formation. What keeps to an edge or to the middle of the screen is placed when the dialog is built.
class NewEmBattleDlgBase : public Dialog {
public:
    CONTROL(mask, make<Clickable>());
    CONTROL(field, make<FormationCells>());
    CONTROL(view_Fighting, make<FormationBar>());
    CONTROL(view_list, Kit::panel(FormationBar::fullWidth, FormationBar::panelHeight));
    CONTROL(list_hero, make<NewHeroList>(true).size(860, 112));
    CONTROL(view_title, make<TitleRibbon>().at(0, 14));
    CONTROL(btn_tired, button("ui_formation_stamina").at(8, 10));
    CONTROL(txt_tired, label(22, Ink::value).at(52, 18).size(114, 32).bold().fit());
    CONTROL(view_rank, make<BattleVideoRank>().at(BattleVideoRank::closedX, 65));
    CONTROL(btn_close, Kit::closeButton().at(0, 38));
};
