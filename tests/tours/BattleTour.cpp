/*
 * Plays battles from records that the tests write themselves, and checks what the figures, the
 * dialogs and the player's data make of them. recordOf turns a list of actions into the server's
 * answer, enterShow registers it before the formation opens, and startBattle asks for it; replay
 * and waitForHp then follow the fight on the figures. Other tests withhold, delay, refuse or push
 * a record, to see that the battle is still shown or counted and that the player finds his way
 * back. An answer must be registered before the tap that asks for it.
 */
#include <pthread.h>
#include <thread>
#include "game/features/battle/ArenaBattleLoader.h"
#include "game/features/battle/BattleAssets.h"
#include "game/features/battle/BattleScene.h"
#include "game/features/battle/CommandSet.h"
#include "game/framework/Config.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MsgDialog.h"
#include "game/protocol/Account.h"
#include "game/protocol/Role.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

namespace {

using sandbox::Json;
using Lives = std::map<int, int>;  // by seat

// What one action leaves behind at one seat. hp is what remains after it, not the damage: seat 21
// goes from 1000 to 700, 300 and 0 in the record below. state is a single value of Val, or 0.
struct Outcome {
    int seat, hp, state = 0;
    std::vector<int> buffs = {};
};
struct Action {
    int bout, sponsor, skill;
    std::vector<Outcome> targets;
    // Buffs of the sponsor himself, sent beside the targets; those in an Outcome belong to the
    // target.
    std::vector<int> buffs = {};
};
using Actions = std::vector<Action>;

// The advanced player's knight 11, swordsman 12, mage 14, healer 15 and archer 18 against a goblin 21, his archer 22, a shaman
// 24 and their chief 28.
constexpr int showStage = 40;
// recordOf sends these nine seats with every record, whatever its actions are. A seat that is not
// listed, such as 13, has nobody in it.
const Lives livesAtStart{{11, 1000}, {12, 1000}, {14, 1000}, {15, 1000}, {18, 1000},
                         {21, 1000}, {22, 1000}, {24, 1000}, {28, 3000}};
// The tests wait for single values of this record in its order: 700, 300 and 0 at seat 21, then 0
// at 12, 1500 at 28 and 300 at 12. Whoever changes a number or the order must change those waits
// and livesAtEnd too.
const Actions everything{
    {1, 11, 0, {{21, 700}}},
    {1, 21, 0, {{11, 1000, Val::SB}}},
    {1, 18, 0, {{21, 300, Val::BJ}}},
    {1, 22, 0, {{18, 600}}},
    {1, 15, 0, {{18, 850, Val::ZL}}},
    {2, 11, 903, {{22, 500}}},
    {2, 18, 902, {{21, 0}, {22, 200}, {24, 600, Val::BJ}, {28, 2600}}},
    {2, 28, 0, {{14, 400, Val::FH}}},  // killed and raised by one blow
    {2, 24, 0, {{15, 250}, {18, 250}}},
    {2, 24, 0, {{18, 200}}},  // must not be overtaken by the slower of the two shots before it
    {3, 15, 931, {{11, 1000, Val::ZL}, {18, 600, Val::ZL}, {15, 650, Val::ZL}, {14, 900, Val::ZL}}},
    {3, 11, 912, {{11, 1000, 0, {9}}}, {9}},
    {3, 28, 0, {{12, 0}}},
    {3, 12, 927, {{28, 1500}}},  // the fallen strikes back
    {4, 15, 934, {{12, 300, Val::FH}}},
    {4, 14, 924, {{22, 0}}},
    {4, 18, 0, {{24, 0, Val::BJ}}},
    {4, 11, 0, {{28, 0}}, {9}},
};
// The last hp that the record gives each seat. The archer 18 goes 1000, 600, 850, 250, 200, 600,
// and the chief 28 goes 3000, 2600, 1500, 0.
const Lives livesAtEnd{{11, 1000}, {12, 300}, {14, 900}, {15, 650}, {18, 600}, {21, 0}, {22, 0}, {24, 0}, {28, 0}};

// Builds the whole answer to CBattle. The fixed 77 under "tried" is read back by a test as the
// player's tired; tests that need another stage or value overwrite the fields in the Json that
// they get.
Json recordOf(const Actions& actions, bool won) {
    // Both are made as arrays at once, so that a record without actions still carries an empty
    // list of commands.
    Json start = Json::array(), commands = Json::array();
    for (auto [seat, hp] : livesAtStart)
        start.push_back({{"pos", seat}, {"hp", hp}, {"power", 100}});
    for (auto& action : actions) {
        Json targets = Json::array();
        for (auto& one : action.targets)
            targets.push_back({{"id", one.seat}, {"hp", one.hp}, {"state", one.state}, {"buffid", one.buffs}});
        commands.push_back({{"bout", action.bout},
                            {"sponsor", action.sponsor},
                            {"skill", action.skill},
                            {"buffid", action.buffs},
                            {"targets", targets}});
    }
    return {{"tried", 77}, {"currentCheckPoint", 59}, {"success", won}, {"battleHeroes", start}, {"battleCommands", commands}};
}

// While it lives no thread can be started, as beyond a user's limit: there is no room for a stack of this size.
class NoMoreThreads {
public:
    NoMoreThreads() {
        // The default attributes belong to the whole process and std::thread starts with them, so
        // its request for 2^50 bytes of stack fails and it throws std::system_error. Threads that
        // run already are not touched.
        pthread_getattr_default_np(&usual);
        pthread_attr_t huge = usual;
        pthread_attr_setstacksize(&huge, size_t(1) << 50);
        pthread_setattr_default_np(&huge);
    }
    // Puts the saved default back, or the tests that follow in the same process could start no
    // thread either.
    ~NoMoreThreads() { pthread_setattr_default_np(&usual); }

private:
    pthread_attr_t usual;
};

class BattleTour : public Tour {
protected:
    void enter(int stage) {
        GameMessage::gotoTollgateData(stage);
        ASSERT_TRUE(waitForDialog(Screen::formation));
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
    // Prepares a battle with the given record and stops at the open formation; startBattle must
    // follow. It needs a player who is signed in, because it changes his heroes as well as the
    // table of the stage.
    void enterShow(const Actions& actions, bool won = true) {
        // The second numbers 1, 2, 4 and 8 answer to the seats 21, 22, 24 and 28 of the records.
        // The entry of the table is changed in place and is not put back here.
        TollgateData::hash().getValue(showStage)->monsters = {{40201, 1}, {40101, 2}, {40301, 4}, {40901, 8}};
        for (auto& hero : instance<HeroDataMgr>().getOnBattleHero()) {
            // Skill 927 is the one with which seat 12 strikes back after his fall in the records,
            // so the hero there must own it before the battle begins.
            if (hero->seat == 12) hero->skill3 = 927;
        }
        // The record is built once and kept by value in the handler, which outlives this call.
        // Each CBattle that reaches the handler gets the same one.
        server->answerWith(CBattle::CMD, [record = recordOf(actions, won)](sandbox::Exchange& now) { now.reply(record); });
        enter(showStage);
    }

    // Seconds from the first action to the end of the replay.
    double replay() {
        // isGameover is false only while the replay runs. If it runs already, this wait ends at
        // once and the result covers just the rest; if it has ended before the call, the wait
        // fails.
        EXPECT_TRUE(waitFor([] { return !player().isGameover; }));
        int frames = 0;
        // The first half of the condition is true each time and is there to count. Every call is
        // taken as one frame of thirty to the second, so 450 calls give 15.0 seconds.
        EXPECT_TRUE(waitFor([&] { return ++frames > 0 && player().isGameover; }, 120));
        return frames / 30.0;
    }
    // Checks only the seats that are named. A fallen one passes as soon as he is hidden or no
    // longer fully opaque; a living one must stand on his seat again, so the last to act needs
    // time to walk back first.
    static void expectField(const Lives& lives) {
        for (auto [seat, hp] : lives) {
            auto figure = battleFigures().at(seat);
            EXPECT_EQ(figure->data->currenthp, hp) << "seat " << seat;
            EXPECT_EQ(figure->visible && figure->alpha() == 1, hp > 0) << "seat " << seat;
            EXPECT_TRUE(hp == 0 || figure->isOnSeat()) << "seat " << seat;
        }
    }
    // On the fighter, under or above him.
    static bool isSeenAt(int seat, std::string_view effect) {
        auto figure = battleFigures().at(seat);
        for (int i = 0; i < figure->count(); ++i) {
            // Children of the figure that are no Sprite give null here and are passed over. A
            // hidden clip of that name does not end the search, since another layer may hold a
            // visible one.
            auto* layer = dynamic_cast<Sprite*>(&figure->at(i));
            auto* clip = layer ? layer->child(effect) : nullptr;
            if (clip && clip->visible) return true;
        }
        return false;
    }
    // The name of a great skill is the largest picture of its clip.
    static Box nameIn(const DisplayObject& word) {
        auto& pictures = dynamic_cast<const Sprite&>(dynamic_cast<const Sprite&>(word).at(0));
        Box name;
        for (int i = 0; i < pictures.count(); ++i) {
            const Box box = pictures.at(i).bounds();
            // Width alone decides, and of two equally wide pictures the first one stays.
            if (box.w > name.w) name = box;
        }
        return name;
    }
    // Asks for exactly this value, not for this or less. A number that the record never gives the
    // seat runs into the time limit and returns false.
    bool waitForHp(int seat, int hp) {
        return waitFor([=] { return battleFigures().at(seat)->data->currenthp == hp; });
    }
    // The heights at which the field stands one after the other, for half a second.
    std::vector<double> jolts() {
        // A height is noted only when it differs from the one before, so 0, -16, -16, 16, -12, 0
        // in successive frames become {0, -16, 16, -12, 0}, and a field at rest gives {0}. The 15
        // frames have to begin right after the blow, or the first jolts are missed.
        std::vector<double> heights{0};
        for (int frame = 0; frame < 15; ++frame) {
            wait(1 / 30.0);
            if (double height = find("field")->y(); height != heights.back()) heights.push_back(height);
        }
        return heights;
    }
    // The slot is not the seat: seat 12 is read at slot 1 and seat 14 at slot 2. Any filter on the
    // face counts as grey.
    bool isGrey(int slot) const { return find(fmt::format("uiLayer,hud,battleView,slot_{},face", slot))->filter.has_value(); }
    void tapThrough(std::string_view story) {
        // One line may take two taps, one to complete it and one to go on, so 40 taps are enough
        // for twenty lines. A story that is still there afterwards is not reported here.
        for (int taps = 0; taps < 40 && find(story)->onStage(); ++taps)
            tap(story);
    }

    // A kind of battle, and what leads to its formation.
    struct Kind {
        const char* name;
        std::function<void()> load;
    };
    // Also registers the answer about the rival, without which the arena would have nothing
    // prepared to load. The plain stage must stay first, because several tests take
    // kinds().front() for it.
    std::vector<Kind> kinds() {
        constexpr int dungeon = 1001, bigBoss = 9, rival = 7;
        const int nightmareWithAKey = TollgateData::hash().getValue(bigBoss)->nightmare;
        server->answerWith(CArena_RivalFightInfo::CMD, [](sandbox::Exchange& now) {
            now.reply({{"code", 0}, {"messege", Json{{{"type", 30010}, {"level", 5}, {"hp", 900}, {"seat", 22}}}}});
        });
        return {{"a stage", [] { GameMessage::loaderGame(showStage); }},
                {"a dungeon", [] { GameMessage::loaderGame(dungeon); }},
                {"a nightmare that costs a key", [=] { GameMessage::loaderGame(nightmareWithAKey); }},
                {"a rival in the arena", [] { ArenaBattleLoader::load(rival, 1, 1); }}};
    }
    // Goes as far as the request and, unlike startBattle, does not wait for the battle to appear,
    // so the record may be withheld or refused.
    void askForBattle(const Kind& kind) {
        kind.load();
        ASSERT_TRUE(waitForDialog(Screen::formation));
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        wait(0.5);
        // Forgets earlier requests just before the tap. From here on requests("CBattle") counts
        // for this battle alone, which the tests rely on when they expect 1 or 2.
        server->received.clear();
        tap("view_Fighting,btn_battle");
        ASSERT_TRUE(waitFor([this] { return requests("CBattle") > 0; }));
    }
    void readTheMessage() {
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(0.5);
        tap("okButton");
    }
};

TEST_F(BattleTour, aBeginnerFightsHisFirstStage) {
    start();
    signIn();
    // Not by way of enter, which would wait for the formation and so miss the picture of the
    // loading scene.
    GameMessage::gotoTollgateData(1);
    ASSERT_TRUE(scenes().isScene(Screen::battleLoading));
    picture("loading");
    startBattle();

    // A tap completes the line; the next one goes on.
    auto first = text("uiLayer,story,captionTxt");
    tap("uiLayer,story");
    EXPECT_EQ(text("uiLayer,story,captionTxt"), first);
    tap("uiLayer,story");
    EXPECT_NE(text("uiLayer,story,captionTxt"), first);
    wait(1.5);
    picture("story-left");
    tap("uiLayer,story");
    wait(1.5);
    picture("story-right");
    EXPECT_TRUE(player().isGameover) << "The replay waits for the story.";
    tapThrough("uiLayer,story");
    wait(0.7);
    picture("versus");

    // Called for its waiting alone, and only after the story is tapped away, since the replay does
    // not begin before.
    replay();
    tapThrough("ending,story");
    wait(2.5);
    picture("chest");
    EXPECT_FALSE(dialogs().isShow(Screen::battleWon)) << "The chest waits for a tap.";
    tap("ending,chest");
    ASSERT_TRUE(waitForDialog(Screen::battleWon));
    EXPECT_EQ(player().tollgateID, 2);
    leaveResult();
    EXPECT_TRUE(scenes().isScene(Screen::worldMap));
    // The assets of the battle are held by an instance of their own, which must be gone once the
    // world map is back.
    EXPECT_FALSE(Instances::has<BattleAssets>());
}

TEST_F(BattleTour, loadsWhereNoThreadCanBeStarted) {
    start();
    signIn(true);
    NoMoreThreads here;
    // Proves that the obstacle works. Without this check the loading below could succeed simply
    // because threads were still to be had.
    EXPECT_THROW(std::thread([] {}).join(), std::system_error);
    enter(showStage);
}

TEST_F(BattleTour, aRecordIsShownAsItWasFought) {
    start();
    signIn(true);
    enterShow(everything);
    startBattle();
    EXPECT_EQ(text("uiLayer,hud,bossPercent"), "回合 1 / 30");

    ASSERT_TRUE(waitForHp(21, 700));
    auto knight = battleFigures().at(11), goblin = battleFigures().at(21);
    EXPECT_FALSE(knight->isMove());
    EXPECT_LT(goblin->x() - knight->x(), 120) << "He arrives before he strikes.";
    // Both are children of one parent, and the one who strikes must stand later in its list than
    // the one he strikes.
    EXPECT_GT(knight->parent()->indexOf(*knight), knight->parent()->indexOf(*goblin));
    wait(0.1);
    picture("blow");
    ASSERT_TRUE(waitForHp(21, 300));
    // The blow that left 300 is marked Val::BJ in the record. Nothing may be waited for between
    // that hp and this call.
    EXPECT_EQ(jolts(), (std::vector<double>{0, -16, 16, -12, 0})) << "A critical blow shakes the field.";
    ASSERT_TRUE(waitForHp(21, 0));
    wait(0.35);
    picture("rain-of-arrows");

    // From here until hp 300 the hero of seat 12 is at 0, but the record still lets him strike
    // back and then raises him. His portrait must not turn grey at any of the three looks.
    ASSERT_TRUE(waitForHp(12, 0));
    EXPECT_FALSE(isGrey(1)) << "He is seen while he takes his revenge.";
    EXPECT_EQ(text("uiLayer,hud,bossPercent"), "回合 3 / 30");
    ASSERT_TRUE(waitForHp(28, 1500));
    EXPECT_FALSE(isGrey(1));
    ASSERT_TRUE(waitForHp(12, 300));
    EXPECT_FALSE(isGrey(1));
    wait(0.6);
    picture("power-skill");
    // The replay is long under way, so this only waits for its end; the seconds that it returns
    // would not be those of the whole fight.
    replay();
    EXPECT_TRUE(BattleScene::current().battleUI->skip) << "He has passed this stage before.";
    wait(0.8);  // the last one walks back
    expectField(livesAtEnd);
    // The last action names buff 9 for its sponsor 11 once more, so it must still be on him at the
    // end.
    EXPECT_TRUE(isSeenAt(11, "buff_9"));
    watchBattle();
    EXPECT_TRUE(dialogs().isShow(Screen::battleWon));

    // Nobody raises the fallen.
    enterShow({{1, 28, 0, {{14, 0}}}, {1, 28, 0, {{12, 0}}}, {1, 12, 927, {{28, 1500}}}});
    startBattle();
    ASSERT_TRUE(waitForHp(14, 0));
    EXPECT_TRUE(isGrey(2));
    ASSERT_TRUE(waitForHp(28, 1500));
    // Seat 14 has no further action and turns grey with his fall. Seat 12 still has his blow at
    // the chief to come, so he turns grey only after it, within four seconds.
    EXPECT_FALSE(isGrey(1));
    EXPECT_TRUE(waitFor([this] { return isGrey(1); }, 4));
}

TEST_F(BattleTour, theSpeedSwitchHalvesTheTimeAndIsRemembered) {
    start();
    signIn(true);
    enterShow(everything, false);
    startBattle();
    double slow = replay();
    ASSERT_TRUE(waitForDialog(Screen::battleLost)) << "A lost battle has no chest.";

    enterShow(everything, false);
    startBattle();
    tap("uiLayer,hud,tag_speed1");
    ASSERT_EQ(constants().speed, 2);
    // The tolerance is a part of the slow time: if that was 30 seconds, the fast replay must take
    // between 12.6 and 17.4. The shorter time may not change the outcome, hence the same field as
    // before.
    EXPECT_NEAR(replay() / slow, 0.5, 0.08);
    expectField(livesAtEnd);
    // The speed in force returns to 1 with the end of the replay. The choice is kept apart from
    // it, as the next battle shows by starting with 2.
    EXPECT_EQ(constants().speed, 1);

    // The choice stays when his VIP level offers more.
    stop();
    // Set before the sign-in that follows, so that the new session starts with the higher level.
    account().base["viplev"] = 8;
    start(2340, 1080);
    signIn(true);
    enterShow(everything);
    startBattle();
    EXPECT_EQ(constants().speed, 2);
    EXPECT_EQ(control<Button>("uiLayer,hud,tag_speed2").upState(), getTexture("ui_icon_acceleration2_0"));
    ASSERT_TRUE(waitForHp(21, 300));
    wait(0.35);
    picture("wide");

    // Who logs out in mid-battle takes nothing of it along.
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    // Anything that the battle had left to run would show itself in these five seconds: as a speed
    // other than 1, as figures, or as a result dialog over the login.
    wait(5);
    EXPECT_EQ(constants().speed, 1);
    EXPECT_TRUE(battleFigures().hash.empty());
    EXPECT_FALSE(dialogs().isShow(Screen::battleWon));
}

TEST_F(BattleTour, whatRisesFromTheFightersCanBeReadAtEverySpeed) {
    constexpr double frame = 1 / 30.0, timeToRead = 0.35, blankRim = 7;
    auto signsOf = [](const DisplayObject& picture) {
        Box box = picture.bounds();
        // Takes the rim off above and below only: a picture 40 high at y 100 counts as 26 high at
        // y 107.
        return Box{box.x, box.y + blankRim, box.w, box.h - 2 * blankRim};
    };
    auto covers = [](const Box& one, const Box& other) {
        constexpr double noticed = 0.1;
        auto common = one.cut(other);
        // The common part is measured against the picture that was there first. If that is 100 by
        // 20, an overlap of 20 by 10 is just a tenth and still passes; anything larger fails.
        return common.w * common.h > noticed * other.w * other.h;
    };
    start();
    signIn(true);
    for (double speed : {1.0, 1.5, 2.0, 2.5, 3.0}) {
        SCOPED_TRACE(fmt::format("at the speed of {}", speed));
        std::map<DisplayObject*, double> secondsSeen;
        std::vector<Ref<DisplayObject>> held;  // or a later mark could have the place in memory of an earlier one
        enterShow(everything, false);
        startBattle();
        ASSERT_TRUE(waitFor([] { return !player().isGameover; }));
        for (; !player().isGameover; wait(frame)) {
            // Set again in every frame, so that the battle's own setting cannot take over during
            // the replay. This also allows speeds such as 1.5 without a button for them.
            constants().speed = speed;
            std::vector<Box> shown;
            auto& effects = control<Sprite>("effectLayer");
            for (int i = 0; i < effects.count(); ++i) {
                // The names of great skills are collected before the marks, so that each mark is
                // compared with all of them and with the marks before it in the layer.
                if (effects.at(i).name.starts_with("word_")) shown.push_back(nameIn(effects.at(i)));
            }
            auto& marks = control<Sprite>("markLayer");
            for (int i = 0; i < marks.count(); ++i) {
                auto& mark = dynamic_cast<Sprite&>(marks.at(i)).at(0);
                // A mark that is more than half faded neither covers anything nor gains time to be
                // read.
                if (mark.alpha() < 0.5) continue;
                const Box place = signsOf(mark);
                for (auto& other : shown)
                    EXPECT_FALSE(covers(place, other)) << "in round " << commandSet().getIndexCount();
                shown.push_back(place);
                // Must come before the next line, whose operator[] would insert the mark and make
                // it look known.
                if (!secondsSeen.contains(&marks.at(i))) held.emplace_back(&marks.at(i));
                secondsSeen[&marks.at(i)] += frame;
            }
        }
        // Keeps the loop below from passing with little to check. The record names 25 outcomes, so
        // more than 20 marks can be expected.
        EXPECT_GT(secondsSeen.size(), 20u);
        for (auto& [mark, seconds] : secondsSeen)
            EXPECT_GT(seconds, timeToRead);
        watchBattle();
    }
}

TEST_F(BattleTour, aDamagedRecordStillEndsAsItSays) {
    start(1024, 768);
    signIn(true);
    // Each entry spoilt here is used by one action of the record below: skill 903 by seat 11,
    // skill 905 and buff 9 by seat 14. All of it must be done before the battle reads the tables.
    SkillData::getSkill(903)->skillEffectPosition = 9;
    SkillData::getSkill(905)->skillEffect = "";
    BuffData::hash().getValue(9)->position = 7;
    enterShow({
        {1, 11, 0, {}},
        {1, 13, 0, {{21, 900}}},                // nobody sits there
        {1, 18, 0, {{99, 5}, {22, 800}}},       // nor there
        {1, 11, 4711, {{24, 700}}},             // an unknown skill
        {1, 11, 903, {{28, 2000, 0, {4711}}}},  // nowhere to show it, and an unknown buff
        {1, 14, 905, {{28, 1900, 0, {9}}}},     // no effect, and a buff at no place
        {1, 14, 916, {{21, -50}}},              // its art is not loaded
        {1, 21, 0, {{11, 400}}},                // the dead walk
        {1, 22, 0, {{12, 0}}},
        {1, 22, 0, {{12, 500, Val::FH}, {12, 300}}},  // raised while he still flinches, and struck again
    });
    startBattle();
    // This value belongs to the fourth action, so the replay has got past an action without
    // targets, a sponsor who does not exist and a target who does not exist.
    ASSERT_TRUE(waitForHp(24, 700));
    picture("narrow");
    EXPECT_LT(replay(), 10) << "Nothing had to be cut short.";
    // The -50 of seat 21 must be held as 0. Seat 11 is at 400 although the one who struck him had
    // fallen before, and seat 12 ends at 300 after his fall, his return and one more blow.
    expectField({{11, 400}, {12, 300}, {21, 0}, {22, 800}, {24, 700}, {28, 1900}});
    EXPECT_FALSE(isSeenAt(28, "buff_9"));
    expectUnknown("clip skill_916");
    expectUnknown("sound skill_sound_poison");
    watchBattle();

    // One who never arrives holds nobody up for good.
    enterShow({{1, 11, 0, {{28, 0}}}, {1, 18, 0, {{21, 1}}}});
    startBattle();
    // The figures exist only once the battle has begun, so the speed is taken from him here. He
    // never reaches the chief, yet the blow must count and the archer after him must have his
    // turn.
    battleFigures().at(11)->speed = 0;
    EXPECT_LT(replay(), 13);
    expectField({{28, 0}, {21, 1}});
    watchBattle();

    config().isWarPass = true;
    enterShow(everything);
    startBattle();
    watchBattle();
    // The record would bring seat 21 down to 0. That he still has 1000 shows that the result came
    // without any action being played.
    EXPECT_EQ(battleFigures().at(21)->data->currenthp, 1000) << "An edition without replays shows no blow.";
    config().isWarPass = false;

    // The program may end in the middle of a power skill.
    enterShow({{1, 14, 924, {{22, 0}}}});
    startBattle();
    ASSERT_TRUE(waitFor([] { return !player().isGameover; }));
    // Makes sure that the skill is really being shown when the program is stopped; the fighter is
    // moved to this layer for it.
    EXPECT_EQ(battleFigures().at(14)->parent(), find("field,powerSkillLayer"));
    stop();
}

TEST_F(BattleTour, troubleWithTheServerLeavesAUsableGame) {
    start();
    signIn(true);

    // The record is overdue: back to the formation. When it comes after all, it is shown.
    enterShow({});
    // Replaces the answer that enterShow has just registered: the request is received and nothing
    // comes back.
    server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
    tap("view_Fighting,btn_battle");
    wait(1);
    EXPECT_TRUE(ShowLoader::shown());
    ASSERT_TRUE(waitForDialog(Screen::message));
    EXPECT_FALSE(ShowLoader::shown());
    server->push("SBattle", recordOf(everything, true));
    ASSERT_TRUE(waitForHp(21, 700));
    // where() names the open dialogs as well, so the bare scene means that both the message and
    // the formation are gone.
    EXPECT_EQ(where(), "BattleScene");
    EXPECT_EQ(player().tired, 77);
    watchBattle();

    // The same when only the formation was answered late, or a video came so.
    enterShow(everything);
    // Nothing is answered until held is false again. The message opens in the meantime, and the
    // battle must begin all the same once the answers are let go.
    server->held = true;
    tap("view_Fighting,btn_battle");
    ASSERT_TRUE(waitForDialog(Screen::message));
    server->held = false;
    ASSERT_TRUE(waitForHp(21, 700));
    EXPECT_EQ(where(), "BattleScene");
    watchBattle();
    enter(45);
    server->held = true;
    GameMessage::sendBattleRankVideoInfo(1, 45);
    ASSERT_TRUE(waitForDialog(Screen::message));
    server->held = false;
    ASSERT_TRUE(waitFor([] { return !player().isGameover; }));
    EXPECT_EQ(where(), "BattleScene");

    // The line breaks before the record is there.
    enterShow({});
    server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
    tap("view_Fighting,btn_battle");
    wait(1);
    server->cut();
    ASSERT_TRUE(waitForDialog(Screen::message));
    tap("okButton");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::message) && !ShowLoader::shown(); }));
    wait(1);

    // This time it comes well after the figures. The line is cut while it plays, which is told only at the end.
    tap("view_Fighting,btn_battle");
    wait(2);
    // These three actions end with 300 at seat 21, so the wait for that value below marks the last
    // blow of the replay.
    server->push("SBattle", recordOf({everything.begin(), everything.begin() + 3}, false));
    ASSERT_TRUE(waitForHp(21, 700));
    // Has to precede the cut. Otherwise the game could connect again during the replay and there
    // would be nothing left to tell at its end.
    server->refuse(true);
    server->cut();
    ASSERT_TRUE(waitForHp(21, 300));
    // The last blow has just fallen and the broken line is not mentioned yet; the message comes
    // afterwards, together with the result.
    EXPECT_FALSE(dialogs().isShow(Screen::message));
    ASSERT_TRUE(waitForDialog(Screen::message));
    EXPECT_TRUE(dialogs().getDlg(Screen::battleLost));

    // The result outlasts the new connection, and leads back.
    server->refuse(false);
    wait(0.5);
    tap("okButton");
    ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::message) && !ShowLoader::shown(); }));
    leaveResult();
    EXPECT_TRUE(waitForScene(Screen::worldMap));
}

// Only its record decides about a battle. Whatever else the server says, the player sees what he has paid for.
TEST_F(BattleTour, aMessageBesideTheRecordCostsNobodyHisBattle) {
    constexpr int atOnce = 1, afterTheBattle = 2;
    constexpr int reasons[] = {1003, 1004, 1009, 1010};
    const Json record = recordOf({}, true);
    auto says = [this](int type, int code) {
        // Only the message is sent, never a record. Each moment below brings the record itself,
        // when its turn has come.
        server->answerWith(CBattle::CMD, [=](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", type}, {"code", code}}); });
    };
    auto bringRecord = [&] { server->push("SBattle", record); };
    const std::pair<const char*, std::function<void()>> moments[] = {
        {"with the message", bringRecord},
        {"while the player reads",
         [&] {
             EXPECT_TRUE(waitForDialog(Screen::message));
             wait(3);
             bringRecord();
         }},
        {"when he would confirm once more",
         [&] {
             EXPECT_TRUE(waitForDialog(Screen::message));
             // Held from before the second confirmation until the record has been pushed, so that
             // no answer to it is out earlier. The request for the battle must still have been
             // made only once.
             server->held = true;
             readTheMessage();
             wait(0.5);
             tap("view_Fighting,btn_battle");
             wait(0.5);
             bringRecord();
             server->held = false;
         }},
        {"when the formation has stood there for long",
         [&] {
             readTheMessage();
             wait(15);
             EXPECT_EQ(where(), "BattleScene, EmBattleDlg");
             bringRecord();
         }},
        {"when he tries again",
         [&] {
             readTheMessage();
             wait(0.5);
             // The record goes out ahead of the usual answer to the formation, and so arrives
             // before the player can have asked for a second battle.
             server->answerWith(CEmbattle::CMD, [&](sandbox::Exchange& now) {
                 now.push("SBattle", record);
                 now.usual();
             });
             tap("view_Fighting,btn_battle");
         }},
    };
    start();
    signIn(true);
    size_t turn = 0;
    for (auto& kind : kinds()) {
        for (auto& [when, comes] : moments) {
            // The index runs on over all 20 turns. With five moments and four reasons, each kind
            // starts one reason further than the last, so every moment meets all four reasons: the
            // first one takes 1003, 1004, 1009 and 1010 in turn.
            const int reason = reasons[turn++ % std::size(reasons)];
            SCOPED_TRACE(fmt::format("{}: {}, and the record comes {}", kind.name, reason, when));
            says(atOnce, reason);
            askForBattle(kind);
            comes();
            ASSERT_TRUE(waitFor([this] { return find("uiLayer,hud") && where() == "BattleScene"; })) << where();
            watchBattle();
            EXPECT_FALSE(dialogs().isShow(Screen::message));
            EXPECT_EQ(requests("CBattle"), 1);
            // Takes back the answer of the last moment, or the next formation would bring a record
            // by itself.
            server->answerWith(CEmbattle::CMD, {});
        }
    }

    // What is meant for the end of the battle waits for it.
    says(afterTheBattle, 1003);
    askForBattle(kinds().front());
    // For three seconds nothing may open over the scene, although the message is there already. It
    // has to appear only after the result.
    wait(3);
    EXPECT_EQ(where(), "BattleScene");
    bringRecord();
    watchBattle();
    ASSERT_TRUE(dialogs().getDlg<MsgDialog>());
    EXPECT_EQ(dialogs().getDlg<MsgDialog>()->text(), Langue::getLangue("serverFull"));
}

TEST_F(BattleTour, aRecordThatWasDueWhenTheLineBrokeIsShownOnTheNextOne) {
    const Json record = recordOf({}, true);
    auto loseTheLine = [&](const Kind& kind) {
        server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
        askForBattle(kind);
        // askForBattle returns once the request has reached the server, so the line breaks after
        // the battle was asked for and before any record.
        server->cut();
        readTheMessage();
    };
    auto expectBattle = [this] {
        ASSERT_TRUE(waitFor([this] { return find("uiLayer,hud") && where() == "BattleScene"; })) << where();
        watchBattle();
    };
    start();
    signIn(true);
    for (auto& kind : kinds()) {
        SCOPED_TRACE(kind.name);
        server->answerWith(CZUMQLogin::CMD, [&](sandbox::Exchange& now) {
            // The login is answered first and the record follows right behind it on the new
            // connection. In the other order it would come before the player is signed in there.
            now.usual();
            now.push("SBattle", record);
        });
        loseTheLine(kind);
        expectBattle();
    }
    // The last case goes without that record: the new line brings back only the formation, and the
    // record comes three seconds later.
    server->answerWith(CZUMQLogin::CMD, {});

    loseTheLine(kinds().front());
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(3);
    server->push("SBattle", record);
    expectBattle();
}

// A server that fights beside its other answers may be asked again before the first record comes. Then two come.
TEST_F(BattleTour, everyBattleThatWasFoughtCounts) {
    const int next = account().base["tollgateid"];
    start();
    signIn(true);
    server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", 1004}}); });
    askForBattle({"the next stage", [next] { GameMessage::loaderGame(next); }});
    readTheMessage();
    wait(0.5);
    server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
    tap("view_Fighting,btn_battle");
    // Two, because nothing has been cleared since askForBattle. Only now are two records due.
    ASSERT_TRUE(waitFor([this] { return requests("CBattle") == 2; }));

    auto& hero = *instance<HeroDataMgr>().getOnBattleHero().front();
    Json record = recordOf({}, false);
    record["currentCheckPoint"] = next - 1;
    server->push("SBattle", record);
    // The second record may go out only when the first battle is on the screen, since this is
    // about a record that arrives during another battle.
    ASSERT_TRUE(waitFor([this] { return bool(find("uiLayer,hud")); }));
    record["success"] = 1;
    record["currentCheckPoint"] = next;
    record["tried"] = 55;
    record["upgrade"] = {{{"id", hero.seat}, {"level", hero.level + 1}, {"exp", 7}}};
    // hero refers to the live data, which the next push changes, so the old level is kept as a
    // number before it.
    const int level = hero.level;
    server->push("SBattle", record);
    wait(0.5);
    // The second record is not shown, but all that it says must take effect: the stage won, the 55
    // and the new level.
    EXPECT_EQ(player().tollgateID, next + 1);
    EXPECT_EQ(player().tired, 55);
    EXPECT_EQ(hero.level, level + 1);
    watchBattle();
    EXPECT_TRUE(dialogs().isShow(Screen::battleLost)) << "It is the first one that he sees.";
}

TEST_F(BattleTour, whoeverIsRefusedABattleTriesAgainOrLeaves) {
    auto refuses = [](sandbox::Exchange& now) { now.refuse(sandbox::Notice::serverFull); };
    start();
    signIn(true);
    for (auto& kind : kinds()) {
        SCOPED_TRACE(kind.name);
        server->answerWith(CBattle::CMD, refuses);
        askForBattle(kind);
        wait(1);
        picture("refused");
        readTheMessage();
        ASSERT_EQ(where(), "BattleScene, EmBattleDlg");
        // Registered before the formation is confirmed again. The same formation must now lead
        // into a battle, without the stage being loaded anew.
        server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.reply(recordOf({}, false)); });
        startBattle();
        watchBattle();

        server->answerWith(CBattle::CMD, refuses);
        askForBattle(kind);
        readTheMessage();
        wait(0.5);
        tap("btn_close");
        wait(0.5);
        EXPECT_FALSE(scenes().isScene(Screen::battle));
    }

    // It is refused while the app rests in the background, where no dialog opens.
    server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
    askForBattle(kinds().front());
    application().stop();
    // Sent while the app is stopped. After its return the test asks for the formation alone, so
    // the refusal must not leave the player waiting for a battle.
    server->push("SMsgCode", {{"type", 1}, {"code", 1003}});
    wait(1);
    application().start();
    services().activated.raise();
    ASSERT_TRUE(waitForDialog(Screen::formation));

    // The record was only slow. The player has left, but the stage is won.
    const int next = player().tollgateID;
    server->answerWith(CBattle::CMD, refuses);
    askForBattle({"the next stage", [next] { GameMessage::loaderGame(next); }});
    readTheMessage();
    wait(0.5);
    tap("btn_close");
    wait(0.5);
    Json record = recordOf({}, true);
    record["currentCheckPoint"] = next;
    record["tried"] = 66;
    server->push("SBattle", record);
    wait(0.5);
    // No battle is shown for this record, as the player has closed the formation. The won stage
    // and the 66 must be taken over nevertheless.
    EXPECT_EQ(player().tollgateID, next + 1);
    EXPECT_EQ(player().tired, 66);
}

// He fills the middle of the screen, where the reason for a new beginning is told.
TEST_F(BattleTour, theBossEntersWhenNothingIsLeftToRead) {
    constexpr int bossStage = 21;
    auto isThere = [this] {
        // He counts as present only while both effects are there, one in the global layer and one
        // in the effect layer; as soon as either is gone he counts as gone.
        return session().layerGlobal->child("effect_007") && control<Sprite>("effectLayer").child("effect_006");
    };
    auto isRefused = [this] {
        server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.refuse(sandbox::Notice::serverFull); });
        tap("view_Fighting,btn_battle");
    };
    auto isLate = [this] {
        server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
        tap("view_Fighting,btn_battle");
    };
    start();
    signIn(true);
    enter(bossStage);
    for (auto& beginsAnew : std::vector<std::function<void()>>{isRefused, isLate}) {
        // In the second turn this is the check that he came back after the message was confirmed.
        // The last turn has no successor, so the same check stands once more behind the loop.
        EXPECT_TRUE(waitFor(isThere, 1));
        ASSERT_TRUE(waitFor([&] { return !isThere(); }, 5));
        wait(0.5);
        beginsAnew();
        ASSERT_TRUE(waitForDialog(Screen::message));
        // Ten looks, a tenth of a second apart: he must stay away for as long as the message is
        // open.
        for (int i = 0; i < 10; ++i, wait(0.1))
            EXPECT_FALSE(session().layerGlobal->child("effect_007"));
        tap("okButton");
    }
    EXPECT_TRUE(waitFor(isThere, 1));

    // No dialog opens while the app rests, and he comes with the formation.
    scenes().changeScene(Screen::worldMap);
    GameMessage::gotoTollgateData(bossStage);
    application().stop();
    ASSERT_TRUE(waitForScene(Screen::battle));
    application().start();
    services().activated.raise();
    ASSERT_TRUE(waitForDialog(Screen::formation));
    EXPECT_TRUE(waitFor(isThere, 1));
}

TEST_F(BattleTour, aVideoCanBePassedAndLeadsIntoItsStage) {
    start();
    signIn(true);
    enter(45);
    wait(0.9);
    picture("boss");
    tap("view_rank,btn_menu");
    wait(1);
    tap("view_rank,row0,btn_look");
    ASSERT_TRUE(waitFor([] { return !player().isGameover; }));
    wait(1);
    picture("video");
    tap("uiLayer,hud,tag_pass");
    // Passing the video does not lead to a result but to the formation of the same stage, from
    // which a battle of the player's own can start.
    ASSERT_TRUE(waitForDialog(Screen::formation));

    // A lent hero fights, and has no portrait.
    startBattle();
    // The id 0 marks a figure that stands for none of the player's own heroes; it must get through
    // the battle like the others.
    EXPECT_EQ(battleFigures().at(19)->data->id, 0);
    EXPECT_FALSE(find("uiLayer,hud,tag_pass")->visible);
    watchBattle();

    // An answer without any content: there is no video to show, so the player must end up on the
    // world map and not in an empty battle.
    server->answerWith(CVideoInfo::CMD, [](sandbox::Exchange& now) { now.reply(); });
    enter(44);
    GameMessage::sendBattleRankVideoInfo(1, 44);
    EXPECT_TRUE(waitForScene(Screen::worldMap));
}

TEST_F(BattleTour, loadersTellWhyNotAndLeadBack) {
    start();
    signIn(true);
    GameMessage::loaderGame(999);
    EXPECT_TRUE(dialogs().isShow(Screen::message));
    EXPECT_TRUE(scenes().isScene(Screen::worldMap));

    player().tired = 0;  // the server knows better
    GameMessage::loaderGame(2);
    ASSERT_TRUE(waitForDialog(Screen::formation));

    // Now the server says 0 as well, where its usual answer let the stage before go ahead. The
    // dungeon must therefore stay closed and the player be asked on its map.
    server->answerWith(CGet_tired::CMD, [](sandbox::Exchange& now) { now.reply({{"tired", 0}}); });
    player().tired = 0;
    GameMessage::loaderGame(1001);
    ASSERT_TRUE(waitForScene(Screen::dungeonMap));
    EXPECT_FALSE(guide().isLoading);
    EXPECT_TRUE(waitForDialog(Screen::confirm));

    Json rivals{{{"type", 30010}, {"level", 5}, {"hp", 900}, {"seat", 22}}};
    // The refusal comes first, because code 0 leads into the battle scene, where the rest of the
    // test goes on.
    for (int code : {3, 0}) {
        server->answerWith(CArena_RivalFightInfo::CMD, [=](sandbox::Exchange& now) {
            now.reply({{"code", code}, {"messege", rivals}});
        });
        ArenaBattleLoader::load(7, 1, 1);
        wait(1);
        EXPECT_EQ(scenes().isScene(Screen::battle), code == 0);
    }
    server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) {
        // The request must name the rival with whom load was called, 7, as its currentCheckPoint.
        // The check runs inside the handler, so it has to be registered before startBattle sends
        // the request.
        EXPECT_EQ(now.in, (Json{{"type", 3}, {"currentCheckPoint", 7}, {"pos", 0}}));
        now.reply(recordOf({{1, 11, 0, {{22, 0}}}}, true));
    });
    startBattle();
    ASSERT_TRUE(waitForHp(22, 0));
    picture("arena");
    watchBattle();
    leaveResult();
    // The way back from the arena is the city, not the world map as after a stage.
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

}  // namespace
