/*
 * Answers requests for notices, feedback and mail, and lets other handlers deliver goods by
 * letter. A letter lies in player.mail with its goods as items: postLetter adds it and tells the
 * client, takeMail hands out the items and removes it. giveOrPost tries the bag first and falls
 * back on a letter; both ways use the room check of giveIfThereIsRoom.
 */
#include "sandbox/server/Exchange.h"

#include <algorithm>

// Mail, notices and feedback.
namespace sandbox {
namespace {

// The client runs the notices together, so each brings its own line breaks.
void showNotices(Exchange& now) {
    constexpr int secondsAHint = 10 * 60;
    constexpr const char* hints[] = {"前排放上能扛的英雄，后排才能安心输出。", "关卡打不过时，先去铁匠铺强化一下装备。",
                                     "体力满了就不再恢复，记得常回来看看。"};
    // The hint changes every ten minutes. At 1300 seconds the quotient is cut to 2, the third
    // hint; at 1800 it is 3, and 3 % 3 starts over with the first.
    const std::string hint = hints[static_cast<size_t>(now.server.seconds() / secondsAHint) % std::size(hints)];
    const std::string notices[] = {
        "【开服公告】\n银帆港的大门已经敞开！召集您的英雄，从港口出发，穿过迷雾林地，去世界的尽头看一看。祝各位船长一路顺风！\n"
        "\n",
        "【每日福利】\n1. 每日签到可领取金币、钻石和英雄。\n2. 完成每日任务可获得体力和强化石。\n3. "
        "邮件过期后附件无法找回，请及时领取。\n\n",
        "【冒险小贴士】\n" + hint + "\n\n",
        "【文明游戏】\n请友善发言。有问题或想法，请点击头像，在“意见反馈”中告诉我们。",
    };
    Json list = Json::array();
    for (const std::string& notice : notices)
        list.push_back({{"id", list.size() + 1}, {"msg", notice}});
    now.reply({{"notice", list}});
}

// The answer comes by mail, with what was written.
void takeFeedback(Exchange& now) {
    enum { taken, refused };
    const std::string words = now.in.at("content");
    if (words.empty()) return now.code(refused);
    now.code(taken);
    postLetter(now.server, now.player(), systemSender, "我们已收到您的反馈，谢谢！\n\n" + words);
}

// Sends just the letters above the highest id the client names, which relies on postLetter giving
// rising ids.
void listMail(Exchange& now) {
    Json mails = Json::array();
    for (const Json& mail : now.player().mail)
        if (mail["id"] > now.in["maxId"]) mails.push_back(mail);
    now.reply({{"mail", mails}});
}

// All or nothing: the items are checked together before the first is given, so a false leaves the
// player unchanged. For a hero, "num" holds the type and "custom" the quality, which is at least
// 1.
bool giveIfThereIsRoom(Player& player, const Json& items) {
    Player::Gifts gifts;
    for (const Json& item : items)
        gifts.emplace_back(item["type"], item["num"]);
    if (!player.fits(gifts)) return false;
    for (const Json& item : items)
        player.give(item["type"], item["num"], std::max(1, item.value("custom", 1)));
    return true;
}

void takeMail(Exchange& now) {
    enum { done, lost, noRoom = 3 };
    Player& player = now.player();
    Json* mail = Player::find(player.mail, now.number("id"));
    if (!mail) return now.code(lost);
    const Json items = mail->value("items", Json::array());
    // The letter is removed only after its items were given, so a full bag keeps it for another
    // try. A letter without items always fits and simply goes.
    if (!giveIfThereIsRoom(player, items)) return now.code(noRoom);
    Player::remove(player.mail, now.number("id"));
    now.code(done);
}

void deleteMail(Exchange& now) {
    enum { deleted, expired };
    // Looked up before the removal, since remove does not tell whether it found anything.
    bool there = Player::find(now.player().mail, now.number("id"));
    Player::remove(now.player().mail, now.number("id"));
    now.code(there ? deleted : expired);
}

}  // namespace

void postLetter(Server& server, Player& to, const std::string& from, const std::string& content, Json items) {
    constexpr int firstId = 1000;  // above the letters that an account begins with
    // Letters share the running number with goods and heroes: a lastId of 41 gives letter 1042.
    to.mail.push_back({{"id", firstId + ++to.lastId},
                       {"from", from},
                       {"content", content},
                       {"time", 3 * Server::secondsADay},
                       {"items", std::move(items)}});
    server.push("SMailNotice", Json::object(), &to);
}

// False means that the items wait in a letter, not that they are lost.
bool giveOrPost(Exchange& now, const Json& items) {
    if (giveIfThereIsRoom(now.player(), items)) return true;
    postLetter(now.server, now.player(), systemSender, "您的奖励暂时放不下，我们先替您保管。腾出位置后再来领取吧！", items);
    return false;
}

// clang-format off
const Answers mailAnswers{
    {"CNotice", showNotices},
    {"CFeedback", takeFeedback},
    {"CMailList", listMail},
    {"CGetMailItems", takeMail},
    {"CDeleteMail", deleteMail},
};
// clang-format on

}  // namespace sandbox
