/*
 * Starts each handler of messages and sends for all of them. construct() listens for a new
 * connection, lets the subclass add its handlers, and calls init() last. Requests sent with the
 * overlay note their command in one shared set, which removeLoader() empties reply by reply.
 */
#include "game/player/Message.h"
#include <set>
#include "game/framework/CodeError.h"
#include "game/framework/Langue.h"
#include "game/player/GameSocket.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

namespace {
// The requests for which the waiting overlay was shown.
struct Awaited : Object {
    std::set<int> commands;
};
}  // namespace

void Message::construct() {
    addHandler(EventType::CONNNECT, [this] { stopWaiting(); });
    addListenerHandler();
    init();
}

bool Message::sendMessage(const Ref<DataBase>& request, bool isShowloader) {
    if (isShowloader) showLoader(request->getCmd());
    if (gameSocket().sendData(request)) return true;
    instance<Awaited>().commands.erase(request->getCmd());
    return false;
}
void Message::showLoader(int cmd) {
    instance<Awaited>().commands.insert(cmd);
    ShowLoader::add(getLangue("load_connect"));
}
void Message::removeLoader(int cmd) {
    auto& awaited = instance<Awaited>().commands;
    // erase() gives 0 for a command that was not noted, so the reply to a silent request cannot
    // take away another's overlay. With two commands noted, the first reply leaves it up.
    if (awaited.erase(cmd) && awaited.empty()) ShowLoader::remove();
}
void Message::forgetLoaders() {
    instance<Awaited>().commands.clear();
    ShowLoader::remove();
}
bool Message::awaits(int cmd) { return gameSocket().awaits(cmd); }

void Message::addTips(std::string_view id) { RollTips::addLangue(id); }
void Message::addTips(int code, ReplyTips tips) { addTips(code, tips, codeErrorTip(code)); }
void Message::addTips(int code, ReplyTips tips, std::string_view otherwise) {
    auto tip = replyTip(code, tips, otherwise);
    if (!tip.empty()) addTips(tip);
}
std::string Message::getLangue(std::string_view id) { return Langue::getLangue(id); }
