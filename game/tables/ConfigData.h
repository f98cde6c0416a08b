/*
 * Holds the tuning values as plain members of one shared object, where other tables hold many
 * rows. `init` matches row ids to the names in the field list, so member names are part of the
 * data format.
 */
#pragma once
#include <limits>
#include "engine/core/Text.h"
#include "game/tables/Data.h"

// The numbers by which the game is tuned. Each row of the table sets one of them.
class ConfigData : public Data {
public:
    // Not in the field list, so `init` throws on a row with this id.
    int data_version = 0;  // of the table, set at start
    static constexpr int main_version = 0;

    int tired_max = 0, init_gold = 0, init_diamond = 0, refresh_price = 0, refresh_time = 0, total_exp = 0, charge = 0, qifu = 0,
        qifuxiaohao = 0, fb_cd = 0, free_times = 0, fb_max1 = 0, fb_max2 = 0, fb_max3 = 0, fb_cd1 = 0, fb_cd2 = 0, fb_cd3 = 0,
        arenaCd = 0, arenaBuy = 0, arena_revenge = 0, starCumulative = 0;
    // Until a row sets it, this is not a number, and neither is any price worked out from it;
    // `init` must come before `coolDownPrice`.
    double diamond_per_min = std::numeric_limits<double>::quiet_NaN();  // to shorten a cool-down
    int starBack = 0, tired_power = 0, arena_start = 0, daily = 0;
    std::string version_update, version;
    int arenaBattleMax = 0, materialPageMax = 0, propsPageMax = 0, equipPageMax = 0, maxHero = 0;
    // `luckyGuide` stays 20 when the table has no row for it.
    int purgeGuide = 0, tavernGuide = 0, fbGuide = 0, arenaGuide = 0, tamselShare = 0,
        luckyGuide = 20;  // stages that open features
    int herosoul_cd = 0, herosoul_refresh = 0, herosoul_cq = 0, herosoul_coin_cd = 0, herosoul_coin_count = 0,
        herosoul_cq_times = 0;
    // Kept as the cell has it; `likePage` gives it without the quotes.
    std::string facebook_url;
    int chatTime = 0;
    // A new setting needs its name here as well as a member above, or its row makes `init` throw.
    MORE_FIELDS(Data, tired_max, init_gold, init_diamond, refresh_price, refresh_time, total_exp, charge, qifu, qifuxiaohao,
                fb_cd, free_times, fb_max1, fb_max2, fb_max3, fb_cd1, fb_cd2, fb_cd3, arenaCd, arenaBuy, arena_revenge,
                starCumulative, diamond_per_min, starBack, tired_power, arena_start, daily, version_update, version,
                arenaBattleMax, materialPageMax, propsPageMax, equipPageMax, maxHero, purgeGuide, tavernGuide, fbGuide,
                arenaGuide, tamselShare, luckyGuide, herosoul_cd, herosoul_refresh, herosoul_cq, herosoul_coin_cd,
                herosoul_coin_count, herosoul_cq_times, facebook_url, chatTime)

    std::string likePage() const { return unquoted(facebook_url); }

    static void init(const Rows& rows);
    int coolDownPrice(int seconds) const;  // diamonds that end it now
};
inline ConfigData& configData() { return instance<ConfigData>(); }
