/*
 * Keeps the observers of each command number in the order they joined and hands a record to them
 * in reverse. A number has an entry only while somebody is registered for it, so `notifyObserver`
 * can answer from the lookup alone.
 */
#include "game/framework/Facade.h"
#include <algorithm>

void Facade::addObserver(int command, RecordListener observer) {
    if (!isRegistered(command, observer)) observers[command].push_back(std::move(observer));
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
    // A copy, because an observer may change the real list while it is being told.
    const auto listening = at->second;
    for (auto one = listening.rbegin(); one != listening.rend(); ++one) {
        if (!isRegistered(command, *one)) continue;
        Turn::run(std::to_string(command), one->owner.get(), [&] { (*one)(record); });
    }
    return true;
}

bool Facade::isRegistered(int command, const RecordListener& observer) const {
    auto at = observers.find(command);
    return at != observers.end() && std::find(at->second.begin(), at->second.end(), observer) != at->second.end();
}
