/*
 * Tests how the client reads its game data: the map that holds the rows, errors in a pack, cells
 * with lists and pairs, the conversion between simplified and traditional letters, and the
 * formulas. Most tests load a small pack with loadTables() and then ask the table classes, whose
 * rows are shared by the whole program, so each test loads the rows it needs first. One reads the
 * sandbox's full pack and compares it cell by cell with its source. Several checks join two
 * results into one number or text, so that a single comparison covers both.
 */
#include <gtest/gtest.h>
#include <set>
#include "engine/assets/Files.h"
#include "engine/core/Convert.h"
#include "game/framework/Charsets.h"
#include "game/framework/Constants.h"
#include "game/framework/FontJFData.h"
#include "game/framework/Langue.h"
#include "game/framework/StringUtil.h"
#include "game/tables/Activities.h"
#include "game/tables/Arena.h"
#include "game/tables/ConfigData.h"
#include "game/tables/DataDecompress.h"
#include "game/tables/Forging.h"
#include "game/tables/Formulas.h"
#include "game/tables/Goals.h"
#include "game/tables/Growth.h"
#include "game/tables/Guides.h"
#include "game/tables/HeroData.h"
#include "game/tables/SkillData.h"
#include "game/tables/Stages.h"
#include "game/tables/Story.h"
#include "game/tables/Val.h"
#include "game/tables/Vip.h"
#include "game/tables/WidgetData.h"
#include "sandbox/tables/Pack.h"
#include "sandbox/tables/Table.h"
#include "tests/tables/Pack.h"

// Returns the message of the Missing that a pack causes, or an empty text if it can be read. Any
// other exception passes through and fails the test.
static std::string errorOf(std::initializer_list<std::string_view> members) {
    try {
        loadTables(members);
    } catch (const Missing& error) {
        return error.what();
    }
    return "";
}

TEST(HashMap, keepsOneValueForANumberAndItsText) {
    HashMap<Data> map;
    auto a = create<Data>(), b = create<Data>();
    // put() returns the value it replaces, and null for a new key.
    EXPECT_FALSE(map.put(5, a));
    map.put("x", a);
    // The text "5" finds what was put under the number 5, so a comes back and b takes its place.
    EXPECT_EQ(map.put("5", b), a);
    EXPECT_EQ(map.getValue(5), b);
    EXPECT_EQ(map.keys(), (std::vector<std::string>{"5", "x"}));
    // Putting null removes the key and returns its last value; the next line finds nothing left to
    // remove.
    EXPECT_EQ(map.put(5, nullptr), b);
    EXPECT_FALSE(map.remove(5) || map.containsKey("5"));
    EXPECT_EQ(map.size(), 1);

    auto copy = map.clone();
    // Removes each key while eachKey() is still going through them, which the map has to bear.
    map.eachKey([&](auto& key) { map.remove(key); });
    EXPECT_TRUE(map.isEmpty());
    // The clone has entries of its own: emptying the map leaves them in place, though the records
    // are the same objects.
    EXPECT_TRUE(copy.containsValue(*a));
    EXPECT_FALSE(copy.containsValue(*b)) << "an equal record is not the same";
    copy.eachValue([](auto& row) { row->id = 7; });
    EXPECT_EQ(copy.toString(), "HashMap Content:\nx -> id: 7 name:  \n");
}
TEST(GameData, tellWhichMemberCannotBeRead) {
    // Three ways to be unreadable: a field that the hero's record does not know, a config name
    // that does not exist, and a rate row with an "id".
    std::string broken[] = {errorOf({R"(hero.bin.x [{"type":1},{"colour":2}])"}),
                            errorOf({R"(config [{"id":"tired_maxx","val":1}])"}),
                            errorOf({R"(strenthenRateData [{"level":1,"id":1}])"})};
    // Each message must name both the member and the cause. The member "hero.bin.x" is reported as
    // "hero", without its endings.
    const char* words[][2] = {{"hero:", "colour"}, {"config:", "没有该字段:key"}, {"strenthenRateData:", "id"}};
    for (int i = 0; i < 3; ++i)
        for (auto* word : words[i])
            EXPECT_NE(broken[i].find(word), std::string::npos) << broken[i];
    // A member that no table claims is passed over, and the one behind it is still read.
    EXPECT_EQ(errorOf({R"(unknown [{"any":1}])", R"(exp [{"id":3,"exp":70}])"}), "");
    EXPECT_EQ(ExpData::hash().getValue(3)->exp, 70);
    auto whole = packOf({R"(exp [{"id":3,"exp":70}])"}).data;
    // Every shorter beginning of a good pack must be refused, from the empty one to the one that
    // lacks a single byte.
    for (size_t cut = 0; cut < whole.size(); ++cut) {
        Bytes pack(whole.substr(0, cut));
        EXPECT_THROW(instance<DataDecompress>().decompress(pack), Missing) << cut;
    }
}
TEST(GameData, areTheSameAfterAnotherReading) {
    auto load = [] {
        loadTables(
            {R"(item [{"type":10,"name":"石","sort":7,"magicIndex":3},{"type":11,"enhance_limit":10}])",
             R"(equip [{"type":100001,"name":"剑"}])", R"(robot [{"id":7,"name":"甲"}])", R"(robot1 [{"id":8,"name":"乙"}])",
             R"(produce [{"id":12,"tid":10},{"id":12,"tid":10},{"id":12,"tid":0},{"id":12,"tid":11}])",
             R"(tollgate [{"id":999,"monsters":"{401,5}{402,1}","produce":"{1,12}","consume":"{11,2}{10,9}"},
                                 {"id":1000,"monsters":null,"help_hero":"{1, 5}"}])",
             R"(mainline [{"id":"11","chapterScope":"11,20","pointName":"林"},{"id":"999","chapterScope":""},
                                 {"id":"1","chapterScope":"1,10"}])",
             R"(story [{"index":1,"caption":"a"},{"index":1,"caption":"b"}])", R"(strategy [{"type":1},{"type":2}])",
             R"(attain [{"id":1,"type":1,"values":"{105,3}"},{"id":2,"type":6,"values":500},{"id":3,"type":9,"tollgate":"10-20"}])",
             R"(vip [{"id":1,"tired_buy":2,"fast":10},{"id":2,"tired_buy":5,"fast":15}])",
             R"(newDialog [{"id":1,"photo\r":"p"}])", R"(newGuide [{"client_step":1,"viewParam":"a,b","scene":null}])"});
    };
    // The second round loads the same pack again. Rows must be replaced and not added, or the
    // sizes below would grow.
    for (int round = 0; round < 2; ++round) {
        load();
        // Two rows of item and one of equip, in one map.
        EXPECT_EQ(Goods::goods().size(), 3);
        // The cell magicIndex of 3 is found in boxProps, as text before the key "10". The field
        // magicIndex itself stays 0.
        EXPECT_EQ(Goods::goods().getValue(10)->boxProps + Goods::goods().getValue(10)->key(), "310");
        EXPECT_EQ(Goods::goods().getValue(10)->magicIndex, 0);
        // Row 11 says 10, so row 10, which has no such cell, adds a default of 15.
        EXPECT_EQ(Goods::goods().getValue(10)->enhance_limit + Goods::goods().getValue(11)->enhance_limit, 25);
        // The digit between the dots is the robot's id, looked up in robot and robot1 alike. A
        // name of another form comes back unchanged.
        EXPECT_EQ(Robot::nameOf("^.7.$") + Robot::nameOf("^.8.$") + Robot::nameOf("x.7"), "甲乙x.7");
        auto stage = TollgateData::hash().getValue("999");
        // "{1,12}" leads to the four produce rows with id 12. Their tids are 10, 10, 0 and 11; the
        // repeated one and the 0 drop out, which leaves two.
        EXPECT_EQ(stage->rewardList().size(), 2u);
        EXPECT_EQ(stage->monsters.at(1).first, 402);
        // The first pair of consume, "{11,2}", gives goods 11 with a pile of 2.
        EXPECT_EQ(stage->castNightmareGoods()->pile, 2);
        EXPECT_EQ(Goods::goods().getValue(11)->pile, 0);  // a copy was changed, not the row
        // A pair that begins with 1 names nobody, so "{1, 5}" leaves the list empty.
        EXPECT_TRUE(TollgateData::hash().getValue(1000)->help_hero.empty());
        EXPECT_EQ(TollgateData::tollgateCount(), 1);
        std::string pages;
        // 0 and 10 lie on page 1, 11 and 20 on page 2, and 21, behind the last scope, gives 0.
        // Both ends of a scope belong to it.
        for (int id : {0, 10, 11, 20, 21})
            pages += std::to_string(MainLineData::getPageById(id));
        EXPECT_EQ(pages, "11220");
        // The rows are in the order of their ids, though "1" is written last in the pack: the
        // second is 11, whose scope starts at the place with that name.
        EXPECT_EQ(MainLineData::list().at(1)->chapterScope().at(0)->pointName, "林");
        // Two captions share the index 1 and both are kept; only one strategy has type 1.
        EXPECT_EQ(StoryData::dic(1).size() + StrategyData::list(1).size(), 3u);
        // A pair counts with its first number, 105, and a plain cell with its value, 500.
        EXPECT_EQ(Attain::hash().getValue(1)->values + Attain::hash().getValue(2)->values, 605);
        // "10-20" includes 20 and leaves out 21.
        EXPECT_EQ(Attain::getListByType(9, 20).size() + Attain::getListByType(9, 21).size(), 1u);
        EXPECT_EQ(VipData::list().size(), 2u);
        // 3 gives 1, and 6, which is more than either row's tired_buy, gives 0.
        EXPECT_EQ(VipData::getVipByTiredCount(3) * 10 + VipData::getVipByTiredCount(6), 10);
        // The column's name ends with a carriage return in the pack and must still fill the field
        // photo.
        EXPECT_EQ(NewDialogData::list_dialog().getValue(1)->photo, "p");
        EXPECT_EQ(NewGuideData::list_guide().at(0)->viewParam, (std::vector<std::string>{"a", "b"}));
    }
}
TEST(GameData, readCellsThatHoldMoreThanANumber) {
    loadTables({R"(item [{"type":2001,"name":"石"}])", R"(hero [{"type":3001,"name":"王"}])",
                R"(shop [{"id":1,"type":2001,"count":3,"cost":1.5,"desc":"own"}])",
                R"(forge [{"id":2001,"name":"recipe","materials":"{2001,1}{9,1}{2001,2}{2001,3}{2001,4}"}])",
                R"(luck [{"id":1,"pos":14,"num":5},{"id":1,"pos":2,"num":"{3001,4}"}])",
                R"(first_pay [{"id":1,"num":"{3001,5}"}])", R"(fest_prize [{"id":12,"id2":3,"Receive":"{2,50}"}])",
                R"(vip_reward [{"id":1,"prize":"5,3001|4&9,1&2001,10"},{"id":2,"prize":""}])",
                R"(newColiseum [{"id":2,"total_num":"501-0"},{"id":1,"total_num":"11-50"}])",
                R"(coliseum [{"id":1,"exp":90},{"id":2,"exp":10}])", R"(diamond_shop [{"id":1,"idNume":"\"a\"\"b","double":1}])",
                R"(hero_star [{"id":3001,"star":"{110,125.5}"}])", R"(config [{"id":"diamond_per_min","val":"2"}])"});
    // Three at 1.5 make 4.5, and the price is the whole number 5.
    EXPECT_EQ(ShopData::hash().getValue(1)->price(), 5);
    // The row has no name and takes that of goods 2001, but its own desc stays.
    EXPECT_EQ(ShopData::hash().getValue(1)->name + ShopData::hash().getValue(1)->desc, "石own");
    auto recipe = ForgeData::hash().getValue(2001);
    EXPECT_FALSE(recipe->isCanForge());
    // Five materials are written and four are kept. Goods 9 do not exist, so the second place
    // stays null and the others do not move up.
    EXPECT_EQ(recipe->getForgeList().size(), 4u);
    EXPECT_FALSE(recipe->getForgeList()[1]);
    EXPECT_EQ(recipe->getForgeList()[3]->need_FusionCount, 3);
    // The name of the goods wins over the one in the recipe's row.
    EXPECT_EQ(recipe->name, "石");
    // Position 2 comes before 14, though it is written after it. As 3001 is a hero, the pair fills
    // type1 and quality, and num stays 0.
    EXPECT_EQ(LuckyStarData::LuckGoods(1).at(0)->toString(),
              "id: 1 name:  pos: 2 type: 0 num: 0 type1: 3001 quality: 4 value: 0 ");
    EXPECT_EQ(FirstPay::hash().getValue(1)->toString(), "id: 1 name:  tid: 0 num: 1 heroType: 3001 quality: 5 ");
    // The row is found by both its ids joined, and num is the second number of "{2,50}".
    EXPECT_EQ(FestPrizeData::hash().getValue(joined(12, 3))->num, 50);
    // Prizes are parted by "&". "5,3001|4" is one hero, "9,1" names goods that do not exist and is
    // left out, and "2001,10" is ten stones.
    EXPECT_EQ(VipData::getRewardName(VipData::list_reward(1)), "王x1、石x10");
    // An empty cell and a row that does not exist both give an empty list.
    EXPECT_TRUE(VipData::list_reward(2).empty() && VipData::list_reward(3).empty());
    // Rank 50 lies in "11-50" and earns the 90 of id 1. Rank 5000 earns the 10 of id 2, as "501-0"
    // has no upper end.
    EXPECT_EQ(QorFormulaUtil::getRankHonor(50) + QorFormulaUtil::getRankHonor(5000), 100);
    // The quotes around the text go and a doubled one becomes single. The column "double" is a
    // word of C++, so its field is double_.
    EXPECT_EQ(DiamondShopData::list().at(0)->idNume + std::to_string(DiamondShopData::list().at(0)->double_), "a\"b1");
    // The cell lists only 110 and 125.5; the 100 in front is added by stars().
    EXPECT_EQ(HeroStarData::hash().getValue(3001)->stars(), (std::vector{100.0, 110.0, 125.5}));
    // 90 seconds are 1.5 minutes, at 2 diamonds each.
    EXPECT_EQ(configData().coolDownPrice(90), 3);
    // No row of this pack sets it, so this is the default.
    EXPECT_EQ(configData().luckyGuide, 20);
}
// Every cell of the sandbox's tables, read back from the client's rows by the column's name.
template <class... T>
static void comparePlain(std::initializer_list<const char*> members) {
    auto compare = [](const auto& rows, const std::string& member) {
        auto& table = gameTables().at(member);
        // The loops below use one index for both sides, so the sizes must agree first. A failed
        // assertion leaves only this lambda, and the other tables are still compared.
        ASSERT_EQ(rows.size(), table.cells.size()) << member;
        for (size_t row = 0; row < rows.size(); ++row)
            for (size_t column = 0; column < table.columns.size(); ++column) {
                auto value = rows[row]->get(table.columns[column]);
                auto& cell = table.cells[row][column];
                // Text has to be equal letter by letter. Anything else is compared as a number, so
                // that another way of writing the same number is no difference.
                if (value.template is<std::string>() ? value.text() == cell : toNumber(value) == toNumber(cell)) continue;
                ADD_FAILURE() << member << ", row " << row << ", " << table.columns[column] << ": " << toText(value) << " for "
                              << cell;
                // Stops at the first difference of a table: one shifted column would otherwise
                // report every cell.
                return;
            }
    };
    // The types are taken from left to right, and each takes the next name, so there must be as
    // many names as types.
    auto member = members.begin();
    (compare(tableOf<T>().values(), *member++), ...);
}
TEST(GameData, fillsEveryFieldOfTheSandboxTables) {
    auto texts = create<Xml>();
    texts->document.load_string(R"(<langue><item id="buyMoney" value="金币"/></langue>)");
    Langue::init(texts);
    Bytes pack(gamePack());
    instance<DataDecompress>().decompress(pack);
    // The types and the member names below belong together by their place alone. Whoever adds one
    // must put its partner at the same place in the other list.
    comparePlain<SkillData, HeroStarData, StarData, MonsterData, ExpData, StrengthenData, HeroPriceData, TollgateData,
                 MagicorbsData, RoleShow, BuffData, PurgeData, HeroQualityData, EffectSoundData, ArenaLevel, Convert,
                 StrenthenRateData, SignData, BagsData, ActivityListData, ActivityNum, QorTollgateGIftData, QorPVPRuleData,
                 NewGuideExcuteData, NewDialogData, QorPvpNewRuleData, GamePhotoData, JewelLevData, MercenaryData, DisparkData,
                 HeroTotalData, TaskData>(
        {"skill",          "hero_star",   "hero_starc",        "monster",   "exp",         "strengthen",   "heroPrice",
         "tollgate",       "magicorbs",   "roleshow",          "buff",      "purge",       "heroquality",  "effectSound",
         "arenaLvel",      "new_convert", "strenthenRateData", "sign",      "bags",        "activityList", "activityNum",
         "tollgate_prize", "coliseum",    "newGuideStep",      "newDialog", "newColiseum", "picture",      "jewel_lev",
         "mercenary",      "dispark",     "hero_total",        "task"});
}

TEST(Goods, areClonedAsWhatTheyAre) {
    auto item = create<WidgetData>();
    item->socketsNum = 3;
    item->sockets = {create<MagicBallVO>()};
    // Cloned through the base type on purpose: if only the part of Goods were copied, the casts to
    // WidgetData below would throw.
    auto twin = clone(Ref<Goods>(item));
    EXPECT_EQ(dynamic_cast<WidgetData&>(*twin).socketsNum, 3);
    EXPECT_EQ(dynamic_cast<WidgetData&>(*twin).sockets.size(), 1u);
}

TEST(Cells, holdAPairAlsoWithBlanks) {
    auto pair = pairOf("{3001, 4}").value();
    EXPECT_EQ(pair.first * 10 + pair.second, 30014);
    EXPECT_FALSE(pairOf("3001"));
}

TEST(FontJFData, convertsOnlyInTheTraditionalEdition) {
    FontJFData::init("replace.txt\r\n充:冲\r\n充:储:x\r\n金币:钱\r\njt.txt\r\n发发\r\n\r\n币\r\nft.txt\r\n發髮幣");
    // Before the traditional edition is switched on, both conversions must return their text
    // untouched.
    EXPECT_EQ(FontJFData::changeJ2F("发金币") + FontJFData::changeJtFont("充"), "发金币充");
    constants().isFontFt = true;
    // 发 stands twice in the second list, against 發 and 髮, and the first wins. On the way back both
    // lead to 发.
    EXPECT_EQ(FontJFData::changeJ2F("发金币"), "發金幣") << "by the first place of a character";
    EXPECT_EQ(FontJFData::changeF2J("髮金幣"), "发金币");
    EXPECT_EQ(FontJFData::changeJtFont("充金币"), "储金币") << "by the last line of a character, and never by a word";
}

// All that a character set can write, found by trying each pair of bytes.
static std::set<std::string, std::less<>> lettersOf(const char* charset) {
    constexpr int firstLead = 0xA1, firstTrail = 0x40, last = 0xFE;
    std::string codes;
    // A line break follows each pair, so that bytes which form no letter cannot join with the next
    // pair.
    for (int lead = firstLead; lead <= last; ++lead)
        for (int trail = firstTrail; trail <= last; ++trail)
            codes += {char(lead), char(trail), '\n'};
    const std::string decoded = StringUtil::encodeCharset(codes, charset);
    // Compares without a fixed type, so contains() can look up a letter without making a string of
    // it.
    std::set<std::string, std::less<>> letters;
    for (auto letter : characters(decoded))
        letters.emplace(letter);
    return letters;
}
// A letter that the mainland's character set has and Taiwan's lacks is a simplified one.
TEST(FontJFData, knowsEveryLetterThatIsShown) {
    // Some letters stand for several traditional ones, and the map has room for one: texts do without words that need another.
    const std::pair<const char*, const char*> ambiguous[] = {
        {"干涸", "乾涸"}, {"能干", "能幹"}, {"干掉", "幹掉"}, {"占卜", "占卜"}, {"沉没", "沉沒"}, {"必须", "必須"},
        {"鳄鱼", "鱷魚"}, {"千里", "千里"}, {"故里", "故里"}, {"自制", "自製"}, {"胡子", "鬍子"}, {"向导", "嚮導"},
        {"谷仓", "穀倉"}, {"包扎", "包紮"}, {"标志", "標誌"}, {"席卷", "席捲"}, {"钟表", "鐘錶"}, {"老板", "老闆"},
        {"联系", "聯繫"}, {"关系", "關係"}, {"注意", "注意"}, {"头发", "頭髮"}, {"一只", "一隻"}, {"轻松", "輕鬆"},
        {"准备", "準備"}, {"胡须", "鬍鬚"}, {"点赞", "點讚"}};
    const Folder source(SANDBOX_FOLDER "..");
    const auto simplified = lettersOf("GB2312");
    const auto traditional = lettersOf("BIG5");
    constexpr size_t byteOrderMark = 3;
    // The mark at the start of the file is dropped; left in place, it would become part of the
    // first line.
    FontJFData::init(source.read("sandbox/texts/jf_map_data.txt")->substr(byteOrderMark));
    constants().isFontFt = true;
    for (auto* folder : {"game", "sandbox"}) {
        for (auto& file : source.list(folder)) {
            const auto text = *source.read(file);
            const auto all = characters(text);
            // The set asks for each letter once per file, however often it occurs.
            for (auto letter : std::set(all.begin(), all.end())) {
                // Letters outside the simplified set, and those that both sets share, may stay as
                // they are.
                if (!simplified.contains(letter) || traditional.contains(letter)) continue;
                EXPECT_NE(FontJFData::changeJ2F(letter), letter) << "in " << file;
            }
            for (auto& [word, drawn] : ambiguous) {
                // A word is checked only where a text uses it. A failure here means that the text
                // needs another word, as the map cannot hold both letters.
                const bool isThere = text.find(word) != text.npos;
                EXPECT_TRUE(!isThere || FontJFData::changeJ2F(word) == drawn) << word << " in " << file;
            }
        }
    }
}

// The expected values fix the rounding as well as the formulas. getUpProperty(7, 5) fits 4 percent
// a step: 7 × 1.2 is 8.4 and must be 9. getNextStarDeff(33, 105) is 34.65 and must be 35. The
// positions run in rows of nine from 11 and 21, so 8 becomes 19, 9 becomes 21, and 29 leads back
// to 17.
TEST(Formulas, giveTheSameWholeNumbersEverywhere) {
    using namespace QorFormulaUtil;
    using namespace FunManager;
    // clang-format off
    const std::pair<int, int> cases[] = {
        {getUpProperty(100, 10), 140}, {getUpProperty(33, 1), 35}, {getUpProperty(7, 5), 9}, {getUpProperty(7, 3), 8},
        {getNextPurgeDeff(100, 1.2, 1.5), 126}, {getNextPurgeDeff(70, 1.0, 1.1), 77}, {getNextPurgeDeff(100, 1.1, 1.3), 119},
        {getNextPurgeDeff(1, 0, 1), 0}, {getNextStarDeff(33, 105), 35}, {getNextStarDeff(100, 110), 110},
        {coliseum_buys(0), 30}, {coliseum_buys(4), 240}, {power_buy(2), 140}, {hero_dismissal(9, 9), 50},
        {jewelry_upgrade(10, 3), 39}, {jewelry_upgrade(5, 3), 20}, {jewelry_upgrade(20, 7), 239},
        {Val::posC2S(0), 11}, {Val::posC2S(8), 19}, {Val::posC2S(9), 21}, {Val::posS2C(29), 17}, {Val::posS2C(11), 0}};
    // clang-format on
    for (auto& [value, expected] : cases)
        EXPECT_EQ(value, expected) << "case " << &value - &cases[0].first;
}
