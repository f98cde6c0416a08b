/*
 * Checks that the client's records and the server's table lay out each message alike. Made-up
 * values are encoded by the table, read into a client record, compared field by field as JSON,
 * then written back and compared byte for byte. Commands that AddCmd knows are found by counting
 * through the numbers, while requests have to be listed by type. The last three tests feed records
 * odd names, random bytes and secrets, to see what they clean up, how they fail and what they
 * print.
 */
#include <gtest/gtest.h>
#include "game/protocol/Account.h"
#include "game/protocol/Achievements.h"
#include "game/protocol/Activities.h"
#include "game/protocol/AddCmd.h"
#include "game/protocol/Arena.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/protocol/Mail.h"
#include "game/protocol/Orbs.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Ranks.h"
#include "game/protocol/Rewards.h"
#include "game/protocol/Role.h"
#include "game/protocol/System.h"
#include "game/protocol/Tasks.h"
#include "game/protocol/Video.h"
#include "game/protocol/Vip.h"
#include "sandbox/server/Wire.h"

// The client's records against the sandbox server's table of the wire, which was written without them.
namespace {
using sandbox::Json;
using sandbox::Wire;

// Another value for each field, near the ends of what its width holds.
Json valueOf(const std::string& type, int& seed) {
    // The counter is shared through the whole recursion, so neighbouring fields get different
    // values and two fields read in swapped order show up as a mismatch.
    ++seed;
    // Stays between 156 and 255 for a small seed, above what a signed byte holds, so a reader that
    // sign-extends is caught.
    if (type == "u8") return 255 - seed % 100;
    if (type == "i16") return -32768 + seed;
    if (type == "i32") return -2147483647 + seed;
    // The accent takes two bytes in UTF-8, so a length counted in characters instead of bytes
    // would not fit.
    if (type == "utf") return "é" + std::to_string(seed);
    Json nested = Json::object();
    // A type that is none of the four above is taken as the name of a record. A list gets two
    // entries, since a single one would not show whether the second starts at the right byte.
    for (auto& f : Wire::table().record(type).fields)
        nested[f.name] = f.list ? Json{valueOf(f.type, seed), valueOf(f.type, seed)} : valueOf(f.type, seed);
    return nested;
}
// Declared ahead because the two overloads call each other for nested records.
Json seen(const Record& record);
Json seen(const Value& v) {
    if (v.is<int>()) return v.as<int>();
    if (v.is<std::string>()) return v.text();
    // What is neither number, text nor list is taken for a nested record, so a new kind of value
    // needs its own test above this line.
    if (!v.is<Value::List>()) return seen(*v.object<Record>());
    Json list = Json::array();
    for (auto& item : v.list())
        list.push_back(seen(item));
    return list;
}
Json seen(const Record& record) {
    Json fields = Json::object();
    for (auto& f : record.fields())
        fields[std::string(f.name)] = seen(record.get(f.name));
    return fields;
}
void agrees(DataBase& record, const std::string& name) {
    int seed = 0;
    auto fields = valueOf(name, seed);
    // These bytes come from the server's table alone. Bytes written by the client would let the
    // same mistake in read and write cancel out.
    Bytes bytes(Wire::table().encode(name, fields));
    record.read(bytes);
    // Bytes left over mean that the record knows fewer or shorter fields than the table.
    EXPECT_EQ(bytes.left(), 0u) << name;
    EXPECT_EQ(seen(record), fields) << name;
    Bytes again;
    record.write(again);
    EXPECT_EQ(again.data, bytes.data) << name;
}
// The fold runs the check on one fresh record after the other, in the order listed. The check is a
// plain function pointer, so a lambda passed here cannot capture anything.
template <class... Requests>
void eachRequest(void (*check)(DataBase&)) {
    (check(*create<Requests>()), ...);
}
}  // namespace

TEST(Records, decodeWhatTheServerSends) {
    std::vector<std::string> skipped;
    // Goes through the whole range of an unsigned 16-bit number, so a command known to just one
    // side is noticed as well.
    for (int command = 0; command < 65536; ++command) {
        auto* sent = Wire::table().answer(command);
        auto make = AddCmd::getClassByModule(command);
        if (make) {
            auto record = make();
            EXPECT_EQ(record->getCmd(), command);
            // Stops the test here, because the next line reads the name through this pointer.
            ASSERT_TRUE(sent) << command;
            agrees(*record, sent->name);
        } else if (sent) {
            skipped.push_back(sent->name);
        }
    }
    // The names are compared in order of their commands, as the loop collects them. An answer
    // added to the table without a client record makes this list longer and fails the test.
    EXPECT_EQ(skipped, (std::vector<std::string>{"SCreate_role", "SColiseumInit"})) << "all others are understood";
}
TEST(Records, sendWhatTheServerReads) {
    eachRequest<CNotice, CFeedback, CDiamondshop, CZUMQLogin, CGet_tired, CSetGrowth, CSetfunData, CPingSocket, CBuy_tired,
                CRetrieveAllData, CGetVerifyCode, CResetPassword, CAllgoods, CSetEquip, CStrengthen, CStrengthenCD, CEmbed,
                CUnembed, CForge, CShop, CGetMagicOrbs, CMagicOrbsState, CJewelry, CBags, COversellItem, CLuck_start,
                CLuck_rebate, CLuck_rank, CLuckInitInfo, CSign, CGet_sign, CGet_tollgatePrize, CPictorialial, CRolePictrue,
                CClientInfoStore, CHerosoul, CGetherosoul, CEmbattle, CPurge, CSearchhero, CBuyhero, CGivehero, CHeroTab,
                CHeroDismissal, CHeroPotion, CHeroStar, CIsHeroBuy, CHeroBuy, CBattle, CFbNightmareInfo, CFbNightmare,
                CArena_init, CArena_report, CArena_rivalInfo, CArena_rank, CArena_bonus, CArena_refresh, CArena_chance,
                CArena_RivalFightInfo, CRank_box, CCombat_box, CAttain_get, CAttain_init, CStartFest, CDiamondFest, CTamselShare,
                CTamselSharePrize, CFirstPayStart, CFirstPayPrize, CInviteGetPrize, CGrade, CGradeGetPrize, CLoginGetPrize,
                CInviteVerify, CVerifyGetPrize, CActivateKey, CPayDouble, CMailList, CGetMailItems, CDeleteMail, CChatSend,
                CRankList, CRankHero, CColiseumRegister, CColiseumBuy, CColiseumReport, CColiseumChance, CColiseumRivalFightInfo,
                CColiseumRivalHero, CColiseumRankInfo, CVideoRank, CVideoInfo, CVipInfo, CVipPrize, CGetTask, CInitTask,
                CPlatformShare>([](DataBase& request) {
        // A failed ASSERT leaves just this lambda, so the remaining requests are still checked.
        ASSERT_TRUE(Wire::table().request(request.getCmd())) << request.getCmd();
        agrees(request, Wire::table().request(request.getCmd())->name);
    });
}
TEST(Records, bringNamesThatAreFitToShow) {
    // The direction override, the zero-width space and the combining stroke have to vanish, and
    // the line break has to become a space.
    const std::string sent = "\u202EAnn\u200B\u0338a\n", shown = "Anna ";
    int names = 0;
    for (int command : {SArena_rivalInfo::CMD, SArena_refresh::CMD, SArena_report::CMD, SArena_bonus::CMD, SArena_rank::CMD,
                        SColiseumRankInfo::CMD, SColiseumReport::CMD, SRankList::CMD, SVideoRank::CMD}) {
        auto& wire = *Wire::table().answer(command);
        int seed = 0;
        auto fields = valueOf(wire.name, seed);
        // In these answers the rows are the last field. The reference lets the loop below change
        // the first row in place, before the answer is encoded.
        auto& row = fields[wire.fields.back().name][0];
        for (auto& value : row) {
            if (!value.is_string()) continue;
            value = sent;
            ++names;
        }
        auto record = AddCmd::getClassByModule(command)();
        Bytes bytes(Wire::table().encode(wire.name, fields));
        record->read(bytes);
        const Json arrived = seen(*record)[wire.fields.back().name][0];
        for (auto& value : arrived) {
            if (value.is_string()) {
                EXPECT_EQ(value, shown) << wire.name;
            }
        }
    }
    // Guards against a test that passes because it found no text to replace: nine answers bring
    // ten texts.
    EXPECT_EQ(names, 10);
}
TEST(Records, surviveBrokenPayloads) {
    unsigned chance = 1;
    for (int command = 0; command < 65536; ++command)
        if (auto make = AddCmd::getClassByModule(command))
            for (int round = 0; round < 90; round += 6 + round % 5) {
                Bytes noise;
                // The unsigned product wraps around by definition and starts from a fixed number,
                // so a failure comes back on the next run. Odd lengths hold bytes of the full
                // range, even ones just 0 to 3.
                for (int i = 0; i < round; ++i)
                    noise.u8(int((chance = chance * 1103515245 + 12345) >> 16) & (round % 2 ? 255 : 3));
                try {
                    // Missing is the one exception a read may end with; another would fail the
                    // test. Either way the position must not have passed the end of the data.
                    make()->read(noise);
                } catch (const Missing&) {}
                EXPECT_LE(noise.at, noise.data.size());
            }
}
TEST(Records, keepSecretsOutOfTheLog) {
    auto login = create<CZUMQLogin>();
    login->account = "anna";
    login->password = "geheim";
    login->signature = "5f4dcc";
    // The account stays legible, while password and signature are replaced by stars.
    EXPECT_EQ(login->toString(), "type: 0 rand: 0 sid: 0 platform:  account: anna password: *** signature: *** ");
    for (auto& record : std::initializer_list<Ref<DataBase>>{login, create<CDiamondshop>(), create<CResetPassword>()})
        EXPECT_TRUE(record->fields().secret());
}
