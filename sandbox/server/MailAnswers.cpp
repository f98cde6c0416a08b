#include "sandbox/server/Exchange.h"

#include <algorithm>

// Mail and notices.
namespace sandbox {
namespace {

void showNotices(Exchange& now) {
    now.reply({{"notice",
                {{{"id", 1}, {"msg", "银帆港公告：\n沙盘服务器已开启，祝各位船长一路顺风！\n"}},
                 {{"id", 2}, {"msg", "每日签到可领取丰厚奖励。\n"}}}}});
}

void listMail(Exchange& now) {
    Json mails = Json::array();
    for (const Json& mail : now.player().mail)
        if (mail["id"] > now.in["maxId"]) mails.push_back(mail);
    now.reply({{"mail", mails}});
}

void takeMail(Exchange& now) {
    enum { done, lost, noRoom = 3 };
    Player& player = now.player();
    Json* mail = Player::find(player.mail, now.number("id"));
    if (!mail) return now.code(lost);
    const Json items = mail->value("items", Json::array());
    for (const Json& item : items)
        if (item["type"] == aHero ? player.noPlace() : player.full(item["type"])) return now.code(noRoom);
    for (const Json& item : items)
        player.give(item["type"], item["num"], std::max(1, item.value("custom", 1)));
    Player::remove(player.mail, now.number("id"));
    now.code(done);
}

void deleteMail(Exchange& now) {
    bool there = Player::find(now.player().mail, now.number("id"));
    Player::remove(now.player().mail, now.number("id"));
    now.code(there ? 0 : 1);
}

}  // namespace

// clang-format off
const Answers mailAnswers{
    {10005, showNotices},
    {26005, listMail},
    {26010, takeMail},
    {26015, deleteMail},
};
// clang-format on

}  // namespace sandbox
