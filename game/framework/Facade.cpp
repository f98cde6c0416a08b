#include "game/framework/Facade.h"
#include <algorithm>

void Facade::addObserver(int command, RecordListener observer) {
    auto& list = observers[command];
    if (std::find(list.begin(), list.end(), observer) == list.end()) list.push_back(std::move(observer));
}
void Facade::removeObserver(int command, const RecordListener& observer) {
    auto at = observers.find(command);
    if (at == observers.end()) return;
    std::erase(at->second, observer);
    if (at->second.empty()) observers.erase(at);
}
bool Facade::notifyObserver(int command, const Value& record) {
    auto at = observers.find(command);
    if (at == observers.end()) return false;
    Turn turn;
    auto listening = at->second;
    for (auto one = listening.rbegin(); one != listening.rend(); ++one) {
        auto now = observers.find(command);
        if (now == observers.end()) break;
        if (std::find(now->second.begin(), now->second.end(), *one) == now->second.end() || one->owner.ended()) continue;
        Turn::run(std::to_string(command), one->owner.get(), [&] { (*one)(record); });
    }
    return true;
}
