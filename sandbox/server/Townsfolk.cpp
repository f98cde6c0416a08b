#include "sandbox/server/Townsfolk.h"

#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <span>

namespace sandbox {
namespace {

// The first three are the chat's channels.
enum class Stir { world = 1, horn = 2, system = 3, letter, notice };

struct Happening {
    int secondsAfter;  // the one before
    Stir kind;
    int robot;          // 0: nobody
    const char* words;  // "*" stands for his name in the system's lines
};

// clang-format off
constexpr Happening talk[] = {
    {20, Stir::world,  2,  "今天港口的风真不错，适合出海！"},
    {12, Stir::world,  6,  "新人报到，请大家多多关照～"},
    {9,  Stir::world,  1,  "欢迎！先把主线打到第十关，酒馆里的伙伴很有用。"},
    {55, Stir::notice, 0,  ""},
    {25, Stir::world,  4,  "刚打出一把[{equ,101030}]，值得强化吗？"},
    {11, Stir::world,  13, "值得，强化到十级能用很久。"},
    {35, Stir::letter, 2,  "出海回来多带了些东西，分你一份。\n改天一起去角斗场！"},
    {95, Stir::world,  12, "每天记得签到，第七天有英雄送。"},
    {95, Stir::world,  14, "迷雾林地的首领太难了，有没有推荐的阵容？"},
    {15, Stir::world,  11, "前排放个能扛的，后排带上祭司，再看看别人的录像。"},
    {90, Stir::world,  10, "体力又用完了，先去歇一会儿。"},
};

// The client runs these over whatever the player looks at, so they come seldom. What is said to them comes at once.
constexpr int aWhile = 25 * 60;
constexpr Happening calls[] = {
    {aWhile, Stir::system, 7, "恭喜*在酒馆招募到了[{hero,30011}]！"},
    {10,     Stir::world,  8, "哇，这运气也太好了吧"},
    {aWhile, Stir::horn,   3, "角斗场等一个对手，谁敢来？"},
    {14,     Stir::world,  5, "等我吃完夜宵就来"},
    {aWhile, Stir::system, 0, "请妥善保管账号，任何人都不会向您索要密码。"},
};
// clang-format on

constexpr int firstRobotId = 900000;  // clear of the accounts
constexpr size_t fullMailbox = 6;     // nobody writes to a player who leaves so many letters lying

void happen(Server& server, const Happening& what) {
    const std::string name = what.robot ? findRow("robot", {{"id", what.robot}}).text("name") : "";
    std::string words = what.words;
    if (what.kind == Stir::notice) return server.push("SNewNotice");
    if (what.kind == Stir::letter) {
        for (auto& [account, player] : server.players())
            if (player->mail.size() < fullMailbox) postLetter(server, *player, name, words, Json::array({mailItem(coins, 200)}));
        return;
    }
    if (auto mark = words.find('*'); mark != words.npos) words.replace(mark, 1, name);
    const int id = what.robot ? firstRobotId + what.robot : 0;
    server.push("SChat", {{"type", static_cast<int>(what.kind)}, {"id", id}, {"name", name}, {"content", words}});
}

}  // namespace

Townsfolk::Townsfolk(Server& server) : _server(server), _talk{server.seconds()}, _calls{server.seconds()} {}

void Townsfolk::step() {
    auto goOn = [this](Series& series, std::span<const Happening> happenings) {
        const Happening& what = happenings[series.next];
        series.last = std::min(series.last, _server.seconds());  // the clock may have been set back
        if (_server.seconds() < series.last + what.secondsAfter) return;
        series.last = _server.seconds();
        series.next = (series.next + 1) % happenings.size();
        happen(_server, what);
    };
    goOn(_talk, talk);
    goOn(_calls, calls);
}

}  // namespace sandbox
