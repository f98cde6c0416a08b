#pragma once
#include "game/features/city/CityIcon.h"
#include "game/features/city/HouseContainer.h"
#include "game/framework/ObjectUtil.h"
#include "game/framework/SceneMgr.h"

// The town: the hub from which the player reaches everything. It rests while another screen covers it.
class CityFace : public BaseScene {
public:
    CONTROL(town, make<HouseContainer>());
    CONTROL(icon, make<CityIcon>());

    void onExpedition();  // to the world map
    Building* getHouseByName(std::string_view name) const { return town->house(name); }

    DisplayObject* getGuideDisplay(std::string_view name) override;
    void executeGuideFun(std::string_view name) override;
    DisplayObject* getViewGuideDisplay(std::string_view name) override;
    void renew() override { icon->showAll(); }
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    Building* guideToHouse(std::string_view name, void (*gotoNext)());
    void bringIntoSight(const Building& house);
    void onTouch(Building& building);
    void onPvp();
    void createDialog(Event& event);
    bool openAssignDialog(std::string_view dialog, const Value& parameter = {}, bool visible = false);
    void onStopAnimatable(const Value& visible);  // none: the resting town stays visible
    void onPlayAnimatable();
    bool isCovered() const;
    Ref<DragScrollManager> _scroller;
    std::string cover;  // the screen of the house that was entered last, which hides the town
    ObjectUtil::Paused _animationList;
};
