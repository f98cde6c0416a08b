/*
 * Checks that what the client keeps about a player stays equal to what the server holds, through
 * replies, lost connections and changes of account. The fixture loads the sandbox's real tables
 * and makes the server's luck adjustable. A test enters with an account, sends requests through
 * the message classes, settles, and then looks at the shared managers or at possessions, a text of
 * all heroes and items. Several tests leave and enter again, since a new login shows the server's
 * own view.
 */
#include <fmt/ranges.h>
#include "game/framework/LocalShareManager.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/EquipMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MailMessage.h"
#include "game/player/QorMessageInfoManager.h"
#include "game/player/QorTollgateInfoManager.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/player/TaskMessage.h"
#include "game/tables/DataDecompress.h"
#include "game/tables/Guides.h"
#include "game/widgets/ShowLoader.h"
#include "tests/player/Online.h"

using sandbox::Json;

namespace {

// A player in the city, with the sandbox's own tables.
class Playing : public Online {
protected:
    Playing() {
        Bytes pack(*Folder(CONTENT_FOLDER "/assets_zarnet/data").read("data_zarnet_1_7_0.dat"));
        instance<DataDecompress>().decompress(pack);
        // The cap keeps the number below the limit: luck 99 gives 99 of 100 but 4 of 5, the worst
        // roll in either case.
        server.random = [this](int limit) { return std::min(luck, limit - 1); };
    }
    void enter(const std::string& account) {
        scenes().changeScene(Screen::login);
        connect();
        constants().username = account;
        constants().password = "secret";
        // An account that the server does not know is registered instead, and both ways lead to
        // the loading scene.
        if (server.player(account))
            ConnectMessage::login();
        else
            ConnectMessage::sendRegisterHandler(account, "secret");
        ASSERT_GE(until([] { return scenes().isScene(Screen::gameLoading); }), 0);
        gameSocket().sendData(create<CRetrieveAllData>());
        ASSERT_GE(until([] { return scenes().isScene(Screen::city); }), 0);
        instance<ConnectMessage>().isAutoLogin = true;
        MailMessage::sendMailList();
        settle();
    }
    void settle() {
        // A reply can set off another request, so one step would not be enough. The record of
        // requests is emptied at the end, and a test then sees only what it sends itself.
        for (int i = 0; i < 6; ++i)
            step();
        ShowLoader::remove();
        server.received.clear();
    }
    static Ref<HeroData> hero(size_t place) { return instance<HeroDataMgr>().hash.values().at(place); }
    static Ref<WidgetData> spare(int tab = 0) {
        // Takes the first item that nobody wears, from any tab when tab is 0, and gives null when
        // there is none.
        for (auto& item : WidgetData::hash().values())
            if ((!tab || item->tab == tab) && !item->equip) return item;
        return nullptr;
    }
    // All that the player owns, as he sees it.
    static std::string possessions() {
        // The set sorts the lines, so two states compare equal even when their items arrived in a
        // different order.
        std::set<std::string> lines;
        for (auto& item : WidgetData::hash().values())
            lines.insert(fmt::format("item {} {} x{} +{} worn by {}: {}\n", item->id, item->type, item->pile, item->level,
                                     item->equip, fmt::join(item->getAllAttribute(), " ")));
        for (auto& hero : instance<HeroDataMgr>().hash.values())
            lines.insert(fmt::format("hero {} {} quality {} stars {} wears {}: {}\n", hero->id, hero->type, hero->quality,
                                     hero->foster, fmt::join(hero->worn(), " "), fmt::join(hero->getPropertys(), " ")));
        return fmt::format("{}", fmt::join(lines, ""));
    }
    int luck = 0;  // 0 the best
};

}  // namespace

TEST_F(Playing, waitForOneReplyOfAKindAndNeverForEver) {
    auto askForAllTwice = [&] {
        auto one = hero(0);
        auto item = spare();
        // The second round asks for the same nine things before any reply can come, so it must
        // send nothing.
        for (int i = 0; i < 2; ++i) {
            GoodsMessage::onSendBuyItem(21);
            EquipMessage::sendForgeGoods(101002);
            EquipMessage::sendSellGoods(item);
            EquipMessage::sendReplaceEquip(1, one, 0);
            EquipMessage::sendJinjieMessage(one);
            EquipMessage::sendStarMessage(one);
            MailMessage::sendDeleteMail(1);
            TaskMessage::getTask(101);
            RoleInfomationMessage::sendeHeroPhoto(3);
        }
        step();
        return requests();
    };
    const char* once = "CShop CForge COversellItem CSetEquip CPurge CHeroStar CDeleteMail CGetTask CRolePictrue";
    enter("advanced");
    server.push("SChat", {{"type", 1}, {"id", 5}, {"name", "艾薇"}, {"content", "你好"}});
    settle();
    EXPECT_EQ(QorMessageInfoManager::getMessages().size(), 1);
    server.silent = true;
    EXPECT_EQ(askForAllTwice(), once);
    // Without replies the waiting lasts beyond a step, and even the first round is now held back.
    EXPECT_EQ(askForAllTwice(), "");

    server.silent = false;
    reconnect();
    // Throws away what the client sent while it signed in again.
    requests();
    server.silent = true;
    EXPECT_EQ(askForAllTwice(), once) << "a new connection ends the waiting";

    // He leaves while nine requests are still unanswered. Neither they nor his goods, chat, mail
    // and tasks may pass to the next account.
    leave();
    server.silent = false;
    EXPECT_EQ(possessions(), "");
    EXPECT_TRUE(QorMessageInfoManager::getMessages().empty());
    EXPECT_TRUE(instance<MailMessage>().emails.empty());
    EXPECT_TRUE(instance<TaskDataMgr>().hash.isEmpty());
    for (auto& feature : DisparkData::hash().values())
        EXPECT_EQ(feature->statue, 0);

    enter("beginner");
    auto& player = *server.player("beginner");
    EXPECT_EQ(instance<HeroDataMgr>().hash.size(), 1);
    EXPECT_EQ(WidgetData::hash().size(), player.equip.size() + player.props.size());
    EXPECT_EQ(instance<MailMessage>().emails.size(), 1);
    // Had the waiting outlived the logout, the new player could not ask for anything here.
    EXPECT_EQ(askForAllTwice(), once);
    settle();
    // The reply to the request to delete mail 1 has removed the only mail.
    EXPECT_TRUE(instance<MailMessage>().emails.empty());
    EXPECT_EQ(instance<GameMgr>().picture, 3);
    EXPECT_EQ(askForAllTwice(), once) << "replies end the waiting too, whatever they say";
}

// The client works much out by itself, and servers differ in what they tell of it before or after their replies. What it shows
// must be what the next login shows.
TEST_F(Playing, changeHeroesAndItemsAsTheServerDoes) {
    using Tells = sandbox::Server::Tells;
    // Each round plays the same story with the server's extra news in another place, so the client
    // may neither miss a change nor count it twice.
    for (auto tells : {Tells::whatIsNeeded, Tells::allBeforeReply, Tells::allAfterReply}) {
        SCOPED_TRACE(int(tells));
        luck = 0;
        server.tells = tells;
        enter("advanced");
        // These are held across the replies, so the client has to change the heroes in place and
        // not put new ones in the list.
        auto one = hero(0), two = hero(1), three = hero(2);
        server.player("advanced")->give(three->type, 99);  // souls for a star
        server.held = true;                                // all replies at once: each must find its own hero
        EquipMessage::sendReplaceEquip(2, one, 0);
        EquipMessage::sendJinjieMessage(two);
        EquipMessage::sendStarMessage(three);
        // Both steps happen while the replies are held, so the three requests are with the server
        // before the first answer goes out.
        step();
        step();
        server.held = false;
        settle();
        EXPECT_EQ(one->seat2, 0);
        EXPECT_EQ(two->quality, 4);
        EXPECT_EQ(three->foster, 1);

        int sword = one->seat1;
        // Ten lucky tries bring the sword from 0 to 10. The eleventh has the worst luck and takes
        // one level away, which leaves 9.
        for (int i = 0; i < 11; ++i) {
            bool fails = i == 10;  // at the tenth level that costs one
            luck = fails ? 99 : 0;
            EquipMessage::sendStrengthenCD(sword);  // it cools down from the last time, which diamonds shorten
            settle();
            EquipMessage::sendStrengthenEquip(sword, fails ? std::vector{101} : std::vector{105, 105, 104});
            settle();
        }
        EXPECT_EQ(WidgetData::hash().getValue(sword)->level, 9);
        // Seat 2 was emptied above and the item is free again, so there is something to put on.
        EquipMessage::sendAutoEquip(one, one->getHeroCurrEquipList());
        settle();
        EXPECT_GT(one->seat2, 0);
        EquipMessage::sendAutoEquip(one, one->getHeroCurrEquipList());
        // The client sees by itself that nothing better is left, and the tip is there without a
        // step.
        EXPECT_EQ(tip(), Langue::getLangue("noreplceEquip"));
        EquipMessage::sendDissolutionMessage(hero(3));
        EquipMessage::sendSellGoods(spare(sandbox::equipment));
        settle();
        EXPECT_EQ(instance<HeroDataMgr>().hash.size(), 7);

        auto shown = possessions();
        leave();
        enter("advanced");
        EXPECT_EQ(possessions(), shown);
        leave();
        // Lets the server take notice of the logout before the account goes. The next round needs
        // a fresh one, since the qualities, stars and levels above are counted from its start.
        step();
        server.players().erase("advanced");
    }
}

TEST_F(Playing, goOnWithTheSameGoodsWhenTheServerComesBack) {
    enter("advanced");
    auto& player = *server.player("advanced");
    auto sold = spare(sandbox::equipment);
    // Refusing comes before the cut, or the client would be connected again at once and no box
    // would appear.
    server.refuse(true);
    server.cut();
    ASSERT_GE(until([] { return !box().empty(); }), 0);
    auto name = instance<GameMgr>().arenaname;
    RoleInfomationMessage::sendArenaRegister("nobody", 1);
    EXPECT_EQ(instance<GameMgr>().arenaname, name) << "nobody was asked";
    sandbox::Player::remove(player.equip, sold->id);  // the news of a sale was lost with the connection
    player.settled();
    // Takes the item away just long enough to note what the player should own, then puts it back,
    // so that the client is out of date when it reconnects.
    WidgetData::hash().remove(sold->id);
    auto before = possessions();
    WidgetData::hash().put(sold->id, sold);
    server.refuse(false);
    // The box takes no touch at first, and a tap before that would be lost.
    until([] { return dialogs().getDlg<MsgDialog>()->touchable; });
    pressOk();
    ASSERT_GE(until([] { return box().empty() && !ShowLoader::shown(); }), 0);
    settle();
    EXPECT_EQ(possessions(), before);
}

TEST_F(Playing, keepMailInOrderAndRememberWhatWasRead) {
    auto& mail = instance<MailMessage>();
    // Lists the ids in the order shown, with an r behind those that were read.
    auto order = [&] {
        std::string ids;
        for (auto& one : mail.emails)
            ids += fmt::format("{}{} ", one->id, one->isRead ? "r" : "");
        return ids;
    };
    enter("advanced");
    EXPECT_EQ(order(), "1 2 3 ");
    auto& box = server.player("advanced")->mail;
    box.push_back({{"id", 4}, {"from", "@"}, {"content", ""}, {"time", 100}});
    // The time of -1 keeps mail 5 out of the list, while mail 4 with 100 is shown.
    box.push_back({{"id", 5}, {"from", "@"}, {"content", ""}, {"time", -1}});
    server.push("SMailNotice");
    settle();
    EXPECT_EQ(order(), "1 2 3 4 ");
    for (int id : {1, 3}) {
        for (auto& one : mail.emails)
            if (one->id == id) one->isRead = true;
        // Setting the flag changes only the mail in memory; this call is what makes the client
        // remember it.
        mail.updateNotice(id);
    }
    MailMessage::sendMailList();
    step();
    EXPECT_EQ(requests(), "") << "nothing is new";
    // Unread mail comes first and both groups keep their order, so 1 2 3 4 with 1 and 3 read
    // becomes 2 4 1 3.
    EXPECT_EQ(order(), "2 4 1r 3r ");

    leave();  // the program ends, and starts again
    // With the object gone from memory, what was read can only come back from the saved file.
    Instances::forget<LocalShareManager>();
    enter("beginner");
    // Mail 1 of this account is unread although the other account has read its own mail 1, so the
    // memory is kept for each account.
    EXPECT_EQ(order(), "1 ");
    leave();
    enter("advanced");
    EXPECT_EQ(order(), "2 4 1r 3r ");
    EXPECT_TRUE(mail.isNotice());

    server.answerWith(26010, [](sandbox::Exchange& now) { now.code(3); });
    // The server gives the same code both times, and the client picks the text by the mail that
    // was asked for. A refusal leaves the mail where it is.
    for (auto [id, text] : {std::pair{2, "MaxHero"}, {1, "clearPack"}}) {
        MailMessage::sendGetMailItmes(id);
        settle();
        EXPECT_EQ(tip(), Langue::getLangue(text));
    }
    EXPECT_EQ(order(), "2 4 1r 3r ");
    MailMessage::sendDeleteMail(2);
    settle();
    EXPECT_EQ(order(), "4 1r 3r ");
}

TEST_F(Playing, keepTheChat) {
    enter("beginner");
    int me = instance<GameMgr>().uid;
    std::string panel;
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_CHAT_PANEL, {&instance<GameMgr>(), [&](const Value& line) {
                                                                                auto& said = *line.object<QorMessageInfo>();
                                                                                panel = said.name + ": " + said.content;
                                                                            }});
    // Gives what the panel was told and empties it, so an empty result means that the panel heard
    // nothing of this line.
    auto say = [&](int type, int id, const char* name, const char* content, int vip = 0) {
        server.push("SChat", {{"type", type}, {"id", id}, {"name", name}, {"content", content}, {"attr", vip}});
        step();
        step();
        return std::exchange(panel, "");
    };
    EXPECT_EQ(say(1, 7, "艾薇", "你好 #1"), "艾薇: 你好 #1");
    // A line that begins with this command is not shown, while the # inside the greeting above
    // does no harm.
    EXPECT_EQ(say(1, 7, "艾薇", "#gold 500"), "");
    // The VIP mark goes before the name and before its first appearance in the text, not before
    // the second.
    EXPECT_EQ(say(4, 7, "艾薇", "艾薇和艾薇", 3), "VIP3艾薇: VIP3艾薇和艾薇");
    // A name that is just the id stands for a player without one and gets a word before it. For
    // the player himself it becomes "I".
    EXPECT_EQ(say(1, 7, "7", "hi"), "玩家7: hi");
    EXPECT_EQ(say(1, 7, "7", "hi", 3), "VIP3玩家7: hi");
    EXPECT_EQ(say(1, me, std::to_string(me).c_str(), "hi"), "我: hi");
    EXPECT_EQ(say(9, 7, "艾薇", "hi"), "");
    EXPECT_EQ(say(3, 0, "", "系统"), "") << "only a panel that shows them hears of notices";
    instance<QorMessageInfoManager>().indexChannel = QorMessageInfoManager::MSG_SYSTEMNOTICE;
    EXPECT_EQ(say(3, 0, "", "系统"), ": 系统");
    // One more than the list holds: the 51st horn pushes out the first, so the list now starts
    // with 2.
    for (int i = 1; i <= 51; ++i)
        say(2, 7, "艾薇", std::to_string(i).c_str());
    auto horns = QorMessageInfoManager::getTypeMessages(QorMessageInfoManager::MSG_HORN);
    EXPECT_EQ(horns.size(), 50);
    EXPECT_EQ(horns[0]->content, "2");
    // The horns have their own limit and push out no other talk. The 5 match the lines that
    // reached the panel before the notices.
    EXPECT_EQ(QorMessageInfoManager::getMessages().size(), 5 + 50);
}

TEST_F(Playing, orderTasksAndClaimThem) {
    auto& tasks = instance<TaskDataMgr>();
    EXPECT_FALSE(tasks.makeOneTask());
    enter("advanced");
    struct {
        // Kinds 1 and 2 share the main group, where state 1 goes before state 0 and then kind 1
        // before kind 2: 3, 4, 2, 1. Level 99 does not hide a main task, but daily task 5 is left
        // out. Kind 9 belongs to no group.
        int id, kind, state, level;
    } given[] = {{1, 2, 0, 99}, {2, 1, 0, 0}, {4, 2, 1, 0}, {3, 1, 1, 99},
                 {5, 4, 0, 99}, {6, 4, 1, 0}, {7, 5, 0, 0}, {8, 9, 0, 0}};
    tasks.hash.clear();
    for (auto& [id, kind, state, level] : given) {
        auto task = create<TaskData>();
        task->TaskId = id;
        task->TaskType = kind;
        task->state = state;
        task->TaskLevel = level;
        task->TaskAward = "{101,3}";
        tasks.hash.put(id, task);
    }
    std::string tree;
    auto root = tasks.getTaskDatas(tasks.hash.values());
    for (auto& group : root->nodes) {
        tree += group->label + ":";
        for (auto& leaf : group->nodes)
            tree += std::to_string(leaf->id);
        tree += " ";
    }
    EXPECT_EQ(tree, "主线任务:3421 每日任务:6 特殊任务:7 ");
    // The task offered is the first one of the tree.
    EXPECT_EQ(tasks.makeOneTask()->TaskId, 3);

    auto absurd = create<TaskData>();
    // The sum is 4294967294, which does not fit into 32 bits, so the parts have to be added as
    // 64-bit numbers.
    for (int part : {INT32_MAX, INT32_MAX}) {
        absurd->taskVector.push_back(create<TaskPlan>());
        absurd->taskVector.back()->number = part;
    }
    EXPECT_EQ(TaskDataMgr::taskProgress(*absurd), 2LL * INT32_MAX);

    server.answerWith(36004, [](sandbox::Exchange& now) { now.code(now.number("id") == 4 ? 0 : 1); });
    tasks.currTaskId = 3;
    TaskMessage::getTask(4);
    // The reply must remove the task that was asked for, 4, and not the one that is chosen when it
    // arrives.
    tasks.currTaskId = 6;  // another one is chosen before the reply
    settle();
    EXPECT_FALSE(tasks.hash.getValue(4));
    EXPECT_TRUE(tasks.hash.getValue(6));
    EXPECT_TRUE(dialogs().isShow(Screen::goodsAward));
    // Code 1 is a refusal, so the task stays and only a tip appears.
    TaskMessage::getTask(3);
    settle();
    EXPECT_EQ(tip(), Langue::getLangue("task_no_complete"));
    EXPECT_TRUE(tasks.hash.getValue(3));
}

TEST_F(Playing, haveAStageGiftWhenTheStageIsCleared) {
    enter("advanced");
    auto& player = instance<GameMgr>();
    auto& gifts = instance<QorTollgateInfoManager>();
    server.push("STollgateNotice", {{"id", 1}});
    settle();
    EXPECT_EQ(gifts.current_TollgateID(), 1);
    int stage = QorTollgateGIftData::getTollgateGift(1)->id2;
    // Standing at the gift's stage means that it is still to be won. Only the next number shows
    // that it was cleared.
    player.tollgateID = stage;
    EXPECT_FALSE(gifts.isGetGift());
    player.tollgateID = stage + 1;
    EXPECT_TRUE(gifts.isGetGift());
    // The refusal carries another id, 3, which must not replace the current gift.
    server.answerWith(13059, [](sandbox::Exchange& now) { now.reply({{"code", 1}, {"id", 3}}); });
    gameSocket().sendData(create<CGet_tollgatePrize>());
    settle();
    EXPECT_EQ(tip(), Langue::getLans("tollgateGift")[1]);
    EXPECT_EQ(gifts.current_TollgateID(), 1);
}
