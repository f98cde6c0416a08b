/*
 * Lays out the upper and lower halves of two hall tabs and keeps the hero whom they show. The
 * equipment and the potions occupy the same well, and selectEquimp makes one of them visible at a
 * time.
 */
#pragma once
#include "game/features/heroes/HeroBodyEquipRender.h"
#include "game/framework/View.h"
#include "game/tables/HeroData.h"
#include "game/widgets/GrowthBar.h"
#include "game/widgets/PropertyPanel.h"
#include "game/widgets/ScreenEffects.h"

class EquimentViewBase : public View {
public:
    CONTROL(expBar, make<GrowthBar>(286).at(628, 126));
    CONTROL(fieldView, make<PropertyPanel>(566, 146).at(352, 168));
    CONTROL(well, Kit::well(566, 108).at(352, 326));
    CONTROL(list_equip, list(420, 108).at(352, 326));
    CONTROL(rule, quad(1, 80, Ink::slateRule).at(783, 340).untouchable());
    // Stands outside list_equip and is made without the glow. Its taps go to chooseTreasure
    // instead of the list's selection.
    CONTROL(seat5, make<HeroBodyEquipRender>().at(806, 335));
    CONTROL(list_exp, list(536, 108).at(367, 326).hidden());
    // This button and btn_atuo get their listeners from HeroDialog, not from this view.
    CONTROL(btn_blacksmith, Kit::mainButton(getLangue("strengthen"), Kit::wide).at(358, 446));
    CONTROL(btn_atuo, Kit::mainButton(getLangue("autoMakeup"), Kit::wide).at(547, 446));
    CONTROL(upgradeBtn, Kit::slateButton(getLangue("dismissHero"), Kit::wide).at(736, 446));
};

// Two tabs of the hero hall: a hero's experience and properties, above either what he wears or the potions that he can drink.
class EquimentView : public EquimentViewBase {
public:
    void updata(const Ref<HeroData>& hero);
    void selectEquimp(bool equipment);  // else the potions
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void showExperience();
    void showEquipment();
    void chooseTreasure();
    void dismiss();
    // Null until the first updata, which must come before any method that reads it.
    Ref<HeroData> currheroData;
    // Shared by every slot that list_equip creates, and disposed of with the view.
    Ref<SpriterClip> slotGlow = loopingEffect(selectionGlow);
};
