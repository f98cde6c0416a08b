/*
 * Keeps the chat lines of all channels in one list, in the order they arrived. `said` checks a
 * record, `lineOf` makes a displayable line of it, `keep` stores that, and only then are the
 * listeners and the chat panel told. The getters pick lines out of that list by their type.
 */
#include "game/player/QorMessageInfoManager.h"
#include <algorithm>
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "game/framework/ForeignText.h"
#include "game/framework/Langue.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/WordFilter.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/widgets/RollTips.h"

using Chat = QorMessageInfoManager;

// In characters; all are well above what an honest client or server sends.
static constexpr int longestName = 24, longestLine = 100, longestNotice = 300;

// How many lines a channel keeps: one of horns or notices, and any other.
static constexpr int MAX_MSG_NUM = 50, MAX_CHAT_NUM = 100;

void Chat::initObserver() {
    observe(&Chat::sent);
    observe(&Chat::said);
    observe(&Chat::horns);
}
void Chat::clears() {
    lines.clear();
    draft.clear();
}
void Chat::sent(Ref<SChatSend> reply) { Message::addTips(reply->code, {{1, "chat1"}, {2, "chat2"}, {3, "chat3"}, {4, "chat4"}}); }
void Chat::horns(Ref<SGet_game_horn> record) {
    player().horn = record->horn;
    QorFunctionManager::executeFunction(QorGlobalDef::REFRESH_HORN_NUM);
}

// A sender without a name goes by his number, and the player himself by a word for "me".
static std::string nameless(int id) {
    auto names = Langue::getLans("chat_player_name");
    return id == player().uid ? names.at(0) : names.at(1) + std::to_string(id);
}
static Ref<QorMessageInfo> lineOf(const SChat& record) {
    auto line = create<QorMessageInfo>();
    line->copy(record);
    line->time = systemClock().milliseconds();
    // A name that is just the sender's number means that he has none.
    if (record.name == std::to_string(record.id)) line->name = nameless(record.id);
    if (record.attr > 0) {
        line->name = Langue::getLangue("vip") + std::to_string(record.attr) + line->name;
        // The content may repeat the sender's name as the server wrote it, so that is searched
        // for, and the changed name takes its place.
        line->content = replaceFirst(record.content, record.name, line->name);
    }
    // Cut only now, so the VIP prefix counts towards the 24 characters.
    line->name = ForeignText::line(line->name, longestName);
    const int longest = line->type == Chat::MSG_SYSTEMNOTICE ? longestNotice : longestLine;
    line->content = wordFilter().filter(ForeignText::line(line->content, longest));
    return line;
}
void Chat::keep(const Ref<QorMessageInfo>& line) {
    const int most = line->type == MSG_HORN || line->type == MSG_SYSTEMNOTICE ? MAX_MSG_NUM : MAX_CHAT_NUM;
    auto sameChannel = [&](auto& other) { return other->type == line->type; };
    // Each channel has its own limit. When the 101st line of an ordinary channel comes, the first
    // match, which is its oldest, goes, and the other channels lose nothing.
    if (std::ranges::count_if(lines, sameChannel) >= most) lines.erase(std::ranges::find_if(lines, sameChannel));
    lines.push_back(line);
}
void Chat::said(Ref<SChat> record) {
    if (record->content.starts_with('#')) return;  // a developer's command
    if (record->type < MSG_WORLD || record->type > MSG_SOCIETY)
        return logWarning("A chat line for the unknown channel {}.", record->type);
    auto line = lineOf(*record);
    keep(line);
    if (line->type == MSG_HORN) onHorn.raise(line);
    if (line->type == MSG_SYSTEMNOTICE) onSystemNotice.raise(line);
    // A notice refreshes the panel only while the notice channel is the chosen one; lines of other
    // channels always do.
    if (line->type != MSG_SYSTEMNOTICE || indexChannel == MSG_SYSTEMNOTICE)
        QorFunctionManager::executeFunction(QorGlobalDef::REFRESH_CHAT_PANEL, line);
}

static Chat::Lines those(Chat::Lines lines, auto test) {
    // `lines` is a copy, so erasing from it leaves the stored list whole.
    std::erase_if(lines, [&](auto& line) { return !test(line->type); });
    return lines;
}
Chat::Lines Chat::getTypeMessages(int type) {
    return those(instance<Chat>().lines, [&](int of) { return of == type; });
}
Chat::Lines Chat::getMessages() {
    return those(instance<Chat>().lines, [](int of) { return of != MSG_SYSTEMNOTICE; });
}
// A channel without lines has no entry in the map.
std::map<int, Chat::Lines> Chat::getMap() const {
    std::map<int, Lines> channels;
    for (auto& line : lines)
        channels[line->type].push_back(line);
    return channels;
}
