/*
 * Unpacks the game data and hands each member to the loader of its table. `decompress` walks
 * through the pack, `loaderOf` finds the loader by the member's name, and `rowsOf` decodes the
 * body into rows of columns and cells. Members load in the order of the pack, not of the list
 * here. That order matters where a loader looks into another table: recipes and shop offers copy
 * from the goods, which must be there already.
 */
#include "game/tables/DataDecompress.h"
#include "engine/core/Log.h"
#include "game/tables/Activities.h"
#include "game/tables/Arena.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Forging.h"
#include "game/tables/Goals.h"
#include "game/tables/Growth.h"
#include "game/tables/Guides.h"
#include "game/tables/HeroData.h"
#include "game/tables/SkillData.h"
#include "game/tables/Stages.h"
#include "game/tables/Story.h"
#include "game/tables/Vip.h"

namespace {
template <class T>
void fill(const Rows& rows) {
    // Emptied first, so that a second load leaves no rows of the one before.
    tableOf<T>().clear();
    addRows(tableOf<T>(), rows);
}

// Two members feed this table. `fill` would wipe the robots of the first when the second arrives,
// so this only adds, and `decompress` does the clearing.
void addRobots(const Rows& rows) { addRows(Robot::hash(), rows); }

using Loader = void (*)(const Rows& rows);
struct Member {
    const char* key;
    Loader load;
};
// Keys are member names up to the first dot. Tables whose rows go in as they are use `fill`; the
// others bring their own loader. A member with no entry is logged and skipped.
constexpr Member members[] = {
    {"skill", fill<SkillData>},
    {"item", Goods::init},
    {"equip", Goods::init},
    {"dialog", fill<BattleWordVO>},
    {"hero", HeroData::init},
    {"hero_star", fill<HeroStarData>},
    {"hero_starc", fill<StarData>},
    {"monster", fill<MonsterData>},
    {"exp", fill<ExpData>},
    {"strengthen", fill<StrengthenData>},
    {"embed", fill<EmbedData>},
    {"shop", ShopData::init},
    {"forge", ForgeData::init},
    {"heroPrice", fill<HeroPriceData>},
    {"config", ConfigData::init},
    {"tollgate", fill<TollgateData>},
    {"produce", MainLineData::initReward},
    {"magicorbs", fill<MagicorbsData>},
    {"roleshow", fill<RoleShow>},
    {"fbCD", fill<FBCDData>},
    {"mainline", MainLineData::init},
    {"buff", fill<BuffData>},
    {"purge", fill<PurgeData>},
    {"heroquality", fill<HeroQualityData>},
    {"effectSound", fill<EffectSoundData>},
    {"fb_monsters", fill<FbMonsters>},
    {"heroSelect", fill<HeroSelect>},
    {"arenaLvel", fill<ArenaLevel>},
    {"new_convert", fill<Convert>},
    {"robot", addRobots},
    {"robot1", addRobots},
    {"luck", fill<LuckyStarData>},
    {"attain", fill<Attain>},
    {"fightDlg", fill<FightDlgData>},
    {"story", StoryData::init},
    {"story_config", StoryConfigData::init},
    {"strenthenRateData", fill<StrenthenRateData>},
    {"fbDrop", fill<FbDropData>},
    {"sign", fill<SignData>},
    {"bags", fill<BagsData>},
    {"activityList", fill<ActivityListData>},
    {"first_pay", fill<FirstPay>},
    {"activityNum", fill<ActivityNum>},
    {"fest_prize", fill<FestPrizeData>},
    {"tollgate_prize", fill<QorTollgateGIftData>},
    {"coliseum", fill<QorPVPRuleData>},
    {"newGuide", NewGuideData::init},
    {"newGuideStep", fill<NewGuideExcuteData>},
    {"newDialog", fill<NewDialogData>},
    {"newViewGuide", ViewGuideData::init},
    {"newViewGuideStep", fill<ViewGuideDataStep>},
    {"newColiseum", fill<QorPvpNewRuleData>},
    {"jewel_pick", MagicorbsData::parseCost},
    {"hero_tab", HeroGrid::initGridCostList},
    {"picture", fill<GamePhotoData>},
    {"strategy", StrategyData::init},
    {"vip", VipData::init},
    {"vip_dayReward", VipData::initDayReward},
    {"vip_reward", VipData::initReward},
    {"mcard", VipData::initMonthCard},
    {"jewel_lev", fill<JewelLevData>},
    {"mercenary", fill<MercenaryData>},
    {"dispark", fill<DisparkData>},
    {"hero_total", fill<HeroTotalData>},
    {"task", fill<TaskData>},
};

Loader loaderOf(const std::string& key) {
    for (auto& member : members)
        if (key == member.key) return member.load;
    return nullptr;
}

Rows rowsOf(const std::string& body) {
    Rows rows;
    for (auto& row : decodeObject(body).list())
        rows.emplace_back(row.object<Plain>());
    return rows;
}
}  // namespace

void DataDecompress::decompress(Bytes& pack) {
    Goods::goods().clear();  // these two are filled by two members each
    Robot::hash().clear();
    // Stands in the error message when unpacking fails before any name has been read.
    std::string key = "?";
    try {
        pack.inflate();
        while (pack.left()) {
            auto name = pack.text();
            // "hero.json" gives "hero"; a name without a dot is taken whole.
            key = name.substr(0, name.find('.'));
            // The length comes first, then that many bytes. They are taken even when nobody
            // handles the member, so that reading goes on at the start of the next one.
            auto body = pack.raw(pack.u32());
            // The name of this member varies at run time, so it cannot stand in the constant list.
            // It is compared first and would win over an entry of the same name.
            if (Loader load = key == ShopDataType ? DiamondShopData::init : loaderOf(key))
                load(rowsOf(body));
            else
                logWarning("配置文件没有处理:{}", key);
        }
    } catch (const std::exception& error) {
        // Adds the member's name to the cause. Tables loaded before the failure stay filled.
        throw Missing("the game data cannot be read at the member " + key + ": " + error.what());
    }
    // Reached only on success, as a failure leaves by the throw above.
    pack.clear();
}
