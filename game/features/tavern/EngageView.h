#pragma once
#include "game/features/tavern/PriceButton.h"
#include "game/features/tavern/TavernBooth.h"
#include "game/features/tavern/TavernData.h"
#include "game/tables/Arena.h"
#include "game/widgets/ScreenEffects.h"
#include "game/widgets/SkillRow.h"

class EngageViewBase : public View {
public:
    CONTROL(heroPanel, make<TavernBooth>().at(40, 134));
    CONTROL(tag_normal, Kit::plate(282, 42).at(40, 480));
    CONTROL(text_Competence, label(20, Ink::value).at(50, 480).size(262, 42).bold().fit());
    CONTROL(btn_diamond, make<PriceButton>().at(93, 542).hidden());

    CONTROL(factsWell, Kit::well(246, 344).at(338, 124));
    CONTROL(heroIcon, make<Image>().at(402, 157).size(118, 118).untouchable());
    CONTROL(heroFrame, make<Image>().at(395, 150).size(132, 132).untouchable());
    CONTROL(text_heroName, label(26).at(350, 292).size(222, 40).bold().fit().outline(Ink::outline, 2.5));
    CONTROL(factsRule, quad(198, 1, Ink::slateRule).at(362, 346).untouchable());
    CONTROL(text_expert, label(21, Ink::label).at(386, 364).size(70, 36).bold().left().text(getLangue("Expert_Location")));
    CONTROL(text_expertValue, label(23, Ink::value).at(462, 364).size(108, 36).bold().left().fit());
    CONTROL(text_HabitWeapon, label(21, Ink::label).at(386, 410).size(70, 36).bold().left().text(getLangue("Usual_Weapons")));
    CONTROL(text_HabitWeaponValue, label(23, Ink::value).at(462, 410).size(108, 36).bold().left().fit());

    CONTROL(storySheet, Kit::parchment(322, 190).at(596, 124));
    CONTROL(text_heroPresent, label(24, Ink::paperTitle).at(616, 132).size(282, 36).bold().text(getLangue("Hero_Introduction")));
    CONTROL(storyRule, quad(278, 1, Ink::paperRule).at(618, 172).untouchable());
    CONTROL(text_heroInfo, label(20, Ink::paperText).at(618, 184).size(278, 118).left().top().fit());
    CONTROL(skillWell, Kit::well(322, 142).at(596, 326));
    CONTROL(text_heroSkill, label(21, Ink::label).at(616, 332).size(282, 34).bold().text(getLangue("heroSkill")));
    CONTROL(skills, make<SkillRow>(SkillRow::Places{{710}, {656, 758}, {612, 710, 807}}, SkillIcon::Side::left).at(7, 372));

    CONTROL(stripWell, Kit::well(580, 130).at(338, 480));
    CONTROL(leftArrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(370, 560).size(28, 30).turned(180).untouchable());
    CONTROL(rightArrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(888, 530).size(28, 30).untouchable());
    CONTROL(list_mercenary, list(520, 120).at(368, 485));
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
    void showHero(const Ref<HeroData>& hero);
    void showTerms();
    void hire();
    void hired(Ref<SHeroBuy> reply);

    bool fetched = false;
    Ref<GateHero> chosen, hiring;  // `hiring` waits for its reply
    std::string sound;             // the voice that was heard last
    Ref<SpriterClip> glow = loopingEffect(selectionGlow);
};
