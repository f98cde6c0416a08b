#pragma once
#include "game/features/tavern/PriceButton.h"
#include "game/features/tavern/TavernBooth.h"
#include "game/features/tavern/TavernData.h"

// One hero of the offer, above the button that buys him.
class ExtractCard : public Sprite {
public:
    CONTROL(booth, make<TavernBooth>());
    CONTROL(buyHero, make<PriceButton>().at(53, 330).hidden());

    void setOffer(const Ref<TavernHeroVo>& v);  // none: he was bought

    Ref<TavernHeroVo> offer;
    Ref<HeroData> hero;
    int currency = RewardKind::coins, price = 0;
};

class ExtractViewBase : public View {
public:
    CONTROL(hero_0, make<ExtractCard>().at(40, 134));
    CONTROL(hero_1, make<ExtractCard>().at(338, 134));
    CONTROL(hero_2, make<ExtractCard>().at(636, 134));

    CONTROL(tag_normal, Kit::well(878, 74).at(40, 536));
    CONTROL(text_FreeRefreshCountdown,
            label(21, Ink::label).at(66, 555).size(176, 36).bold().left().text(getLangue("USING_DIAMOND")));
    CONTROL(timePlate, Kit::plate(168, 38).at(240, 554));
    CONTROL(text_time, label(22, Ink::highlight).at(244, 554).size(160, 38).bold().fit());
    CONTROL(text_RefreshConsume, label(21, Ink::label).at(464, 555).size(112, 36).bold().left().text(getLangue("RefreshConsum")));
    CONTROL(pricePlate, Kit::plate(128, 38).at(576, 554));
    CONTROL(diamondIcon, image("ui_gongyong_zuanshi").at(579, 555).size(36, 36).untouchable());
    CONTROL(text_diamond, label(22, Ink::value).at(612, 554).size(80, 38).bold());
    CONTROL(btn_Refresh, Kit::slateButton(getLangue("refresh"), Kit::wide).at(732, 543));
};

// The tavern's first tab: three heroes for sale, and three others for free after a while, or at once for diamonds.
class ExtractView : public ExtractViewBase {
public:
    void initData();  // when the tab is shown

protected:
    void addListenerHandler() override;
    void hide() override;

private:
    enum class Offer { present, fresh };

    std::array<Ref<ExtractCard>, 3> cards() const { return {hero_0, hero_1, hero_2}; }
    void updata();
    void showCountdown();
    void showPrice();
    void showFreeRefresh();

    void askForOffer(Offer which);
    void askToRefresh();
    void refresh();
    void offerCame(Ref<SSearchhero> reply);
    void buy(const ExtractCard& card);
    void bought(Ref<SBuyhero> reply);

    bool loaded = false;
    bool wasInDoubt = true;    // the offer, before the last request for one
    Ref<TavernHeroVo> buying;  // whose purchase waits for its reply
    int refreshPrice = 0;      // that the player agreed to last
};
