/*
 * Declares the mercenary tab in two layers: the base class places the controls at fixed
 * coordinates, and the derived class adds requests, replies and selection. The booth and the price
 * button stand on the left, the hero's facts in the middle, his story and skills on the right, and
 * the strip of offers runs below the latter two. A selected offer becomes `chosen`, and it is also
 * kept in `hiring` once its purchase has been sent.
 */
#pragma once
#include "game/features/tavern/PriceButton.h"
#include "game/features/tavern/TavernBooth.h"
#include "game/features/tavern/TavernData.h"
#include "game/player/HeroVoice.h"
#include "game/tables/Arena.h"
#include "game/widgets/ScreenEffects.h"
#include "game/widgets/SkillRow.h"

class EngageViewBase : public View {
public:
    CONTROL(heroPanel, make<TavernBooth>().at(40, 134));
    CONTROL(tag_normal, Kit::plate(282, 42).at(40, 476));
    CONTROL(text_Competence, label(20, Ink::value).at(50, 476).size(262, 42).bold().fit());
    CONTROL(btn_diamond, make<PriceButton>().at(93, 540).hidden());

    CONTROL(factsWell, Kit::well(246, 332).at(338, 124));
    // Spotlight, frame and well share the middle x = 461 (373 + 88, 411 + 50, 338 + 123), so
    // moving one means moving all, with the icon inside the frame.
    CONTROL(spotlight, image("ui_spotlight").at(373, 126).size(176, 176).untouchable());
    CONTROL(heroIcon, make<Image>().at(416, 169).size(89, 89).untouchable());
    CONTROL(heroFrame, make<Image>().at(411, 164).size(100, 100).untouchable());
    CONTROL(text_heroName, Kit::title(28).at(350, 286).size(222, 42).outline(Ink::outline, 2.5));
    CONTROL(factsRule, quad(198, 1, Ink::slateRule).at(362, 342).untouchable());
    CONTROL(text_expert, label(21, Ink::label).at(400, 358).size(70, 36).bold().left().text(getLangue("Expert_Location")));
    CONTROL(text_expertValue, label(23, Ink::value).at(472, 358).size(100, 36).bold().left().fit());
    CONTROL(text_HabitWeapon, label(21, Ink::label).at(400, 402).size(70, 36).bold().left().text(getLangue("Usual_Weapons")));
    CONTROL(text_HabitWeaponValue, label(23, Ink::value).at(472, 402).size(100, 36).bold().left().fit());

    CONTROL(storySheet, Kit::parchment(322, 178).at(596, 124));
    CONTROL(text_heroPresent, label(24, Ink::paperTitle).at(616, 134).size(282, 36).bold().text(getLangue("Hero_Introduction")));
    CONTROL(storyRule, quad(278, 1, Ink::paperRule).at(618, 176).untouchable());
    CONTROL(text_heroInfo, label(21, Ink::paperText).at(618, 182).size(278, 106).left().fit());
    CONTROL(skillWell, Kit::well(322, 142).at(596, 314));
    CONTROL(text_heroSkill, label(21, Ink::label).at(616, 320).size(282, 34).bold().text(getLangue("heroSkill")));
    CONTROL(skills, make<SkillRow>(SkillRow::Places{{710}, {656, 758}, {612, 710, 807}}, SkillIcon::Side::left).at(7, 360));

    CONTROL(stripWell, Kit::well(580, 142).at(338, 468));
    CONTROL(leftArrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(368, 524).size(28, 30).mirrored().untouchable());
    CONTROL(rightArrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(888, 524).size(28, 30).untouchable());
    // The width holds five of the tiles set up in init: 4 + 5 * 100 + 4 * 3 = 516 of 520. The
    // right arrow begins where the strip ends, at 368 + 520 = 888.
    CONTROL(list_mercenary, list(520, 120).at(368, 479));
};

// The tavern's second tab: mercenaries, whom passed stages unlock and who are hired once.
class EngageView : public EngageViewBase {
public:
    void initData();  // when the tab is shown
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void offersCame(Ref<SIsHeroBuy> reply);
    void offerChosen();
    void showOffer(Ref<GateHero> offer);
    void showHero(const Ref<HeroData>& hero);
    void showTerms();
    void hire();
    void hired(Ref<SHeroBuy> reply);

    // Set by the first reply and not reset afterwards, so this view stops asking once it has an
    // answer.
    bool fetched = false;
    Ref<GateHero> chosen, hiring;  // `hiring` waits for its reply
    HeroVoice voice;
    // One clip serves the whole strip; offerChosen hangs it on whichever row is selected.
    Ref<SpriterClip> glow = loopingEffect(selectionGlow);
};
