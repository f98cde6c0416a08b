#pragma once
#include "game/features/map/StagePanel.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/SpriterClip.h"
#include "game/widgets/TapGuard.h"

// The controls of both maps.
class NewMainWorldBase : public BaseScene {
public:
    static constexpr unsigned seaColour = 0x58B4D8;  // beyond the ends of the land

    CONTROL(sea, quad(constants().wholeScreen().w, constants().virtualHeight, seaColour).untouchable());
    CONTROL(list_map, list(constants().wholeScreen().w, Constants::standardHeight));
    CONTROL(btn_add, button("ui_gongyong_zhucheng_xinxidikuang").at(12, 6).size(200, 55));
    CONTROL(staminaIcon, image("ui_tubiao_zhuxianpilaozhi").at(16, 12).untouchable());
    CONTROL(plus, image("ui_gongyong_lvjiahao").at(172, 17).untouchable());
    CONTROL(txt_power, label(24).at(43, 14).size(141, 36).bold());
    CONTROL(btn_return, button("ui_button_fanhui_iocn").at(0, 14).size(86, 81));
    CONTROL(view_reward, make<StagePanel>().hidden());
    CONTROL(tag_return, image("ui_gongyong_mulianpaizi_lianzi_xiao").size(56, 48).at(0, -20).untouchable());
    CONTROL(view_title, make<StageTitle>().hidden().untouchable());
};

// The map of the main line: the chapters that the player has reached, side by side. He chooses a stage and its mode here, and
// goes into its battle. Its data is the stage to show; none: the next one to clear.
class NewMainWorld : public NewMainWorldBase {
public:
    void setData(const Value& stage) override;
    DisplayObject* getGuideDisplay(std::string_view name) override;
    void executeGuideFun(std::string_view name) override;
    void renew() override;
    void dispose() override;

protected:
    enum class Cause { tap, selection };  // why the mode switch runs

    void init() override;
    void addListenerHandler() override;
    void show() override;
    virtual void listMapScroll();
    void modeTapped();
    virtual void onModleClick(Cause cause);
    virtual void onBattleClick();
    virtual void panelHidden();

    void setUpControls();
    void updateTired();
    void offerStamina();  // if it ran short on the way here
    void hiddenBottomHandler();
    void resetMode();
    void showMode(const char* harderText);  // the panel's texts and the knob follow `isNightmare`
    Ref<TollgateData> stageToFight() const;

    Ref<TollgateData> selected_data;  // none while the panel is away
    bool isNightmare = false;         // the harder mode is on

private:
    void showChapters();
    void onSelectedMainLine(Ref<TollgateData> stage);
    void showStage(const TollgateData& stage);
    void showBottom();
    double shownPanelY() const;
    void playNightmareAnimation(bool on);
    void onReturnClick();

    int goto_tollgateID = 1;
    int list_length = 0;            // pages
    bool isEndMap = false;          // the target lies in the last chapter
    bool isTweeningBottom = false;  // the panel slides
    TapGuard modeTaps;              // the switch goes back with the next tap
    Ref<SpriterClip> effect_nigthMare;
};
