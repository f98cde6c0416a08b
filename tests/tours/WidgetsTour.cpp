#include "engine/assets/Files.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/QorSession.h"
#include "game/tables/DataDecompress.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/HeroSkillDialog.h"
#include "game/widgets/PageList.h"
#include "game/widgets/QorFastBuyComponent.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/TabMenu.h"
#include "tests/tours/Tour.h"

// What comes up on every screen.
class WidgetsTour : public Tour {
protected:
    void SetUp() override {
        Tour::SetUp();
        start();
        for (auto folder : {"ui", "icon", "other", "photo", "effect/effect_036", "effect/effect_037"}) assetMgr().enqueue(std::string("assets_zarnet/") + folder);
        bool loaded = false;
        assetMgr().loadQueue({&assetMgr(), [&](double progress) { loaded = progress == 1; }});
        ASSERT_TRUE(waitFor([&] { return loaded; }));
        Langue::init(assetMgr().getXml("languagepack"));
        Bytes pack(*applicationFolder().read("assets_zarnet/data/data_zarnet_1_7_0.dat"));
        instance<DataDecompress>().decompress(pack);
    }
    static Ref<IconData> goods(int type, const char* num) { return goodsIcon(*Goods::goods().getValue(type), num); }
};

TEST_F(WidgetsTour, sellsCoinsWhenTheyRunShort) {
    RollTips::add(Langue::getLangue("notEnoughCoin"));
    ASSERT_TRUE(dialogs().isShow("QorFastBuyComponent"));
    wait(0.5);
    picture("tip");
    wait(2.5);
    picture("packs");
    tap("back");
    wait(0.5);
    EXPECT_TRUE(dialogs().isEmpty());
    for (int kind : {QorFastBuyComponent::FAST_BUY_STAR, QorFastBuyComponent::FAST_BUY_HORN}) {
        dialogs().open<QorFastBuyComponent>(kind);
        wait(0.5);
        picture("kind");
        application().stage()->tap({5, 5});
        wait(0.5);
        EXPECT_TRUE(dialogs().isEmpty());
    }
}

TEST_F(WidgetsTour, letsRewardsFlyIn) {
    GetGoodsAwardEffectDia::showAward({goods(101, "x 5"), goods(201, "x 1"), goods(304, "x 2")});
    wait(0.25);
    picture("effect");
    for (int i = 0; i < 6; ++i) wait(0.15), picture("icons");
    application().stage()->tap({300, 600});
    EXPECT_TRUE(dialogs().isEmpty());

    GetGoodsAwardEffectDia::showHero({heroIcon(*HeroData::hero().values()[0], "Lv 1")});
    wait(1.8);
    picture("hero");
    EXPECT_TRUE(waitFor([&] { return dialogs().isEmpty(); })) << "it ends with its effect";
}

TEST_F(WidgetsTour, showsAHeroWithHisSkills) {
    for (auto& hero : HeroData::hero().values()) {
        if (hero->skill1 + hero->skill2 == 0) continue;
        dialogs().open<HeroSkillDialog>(hero);
        wait(0.5);
        picture("card");
        break;
    }
    application().stage()->tap({5, 5});
    EXPECT_TRUE(dialogs().isEmpty());
}
