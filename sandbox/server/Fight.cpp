#include "sandbox/server/Fight.h"

#include <algorithm>

namespace sandbox {

constexpr int turnsMax = 30;

Fight::Fight(std::function<int(int)> random, std::vector<Fighter> fighters)
    : _random(std::move(random)), _fighters(std::move(fighters)) {
    // Both sides take turns by the place they stand in.
    std::ranges::sort(_fighters, {}, [](const Fighter& fighter) { return fighter.seat % 10 * 2 + fighter.side(); });
}

void Fight::run() {
    for (_turn = 1; _turn <= turnsMax; ++_turn)
        for (Fighter& fighter : _fighters) {
            if (!stands(1) || !stands(2)) return;
            if (fighter.hp > 0) act(fighter);
        }
}

bool Fight::stands(int side) const {
    return std::ranges::any_of(_fighters, [side](const Fighter& fighter) { return fighter.side() == side && fighter.hp > 0; });
}

int Fight::fallen(int side) const {
    auto lies = [side](const Fighter& fighter) { return fighter.side() == side && fighter.hp <= 0; };
    return static_cast<int>(std::ranges::count_if(_fighters, lies));
}

void Fight::act(Fighter& actor) {
    std::erase_if(actor.buffs, [this](auto& buff) { return buff.second < _turn; });
    perform(actor, choose(actor, "wake"));
    for (size_t i = 0; i < _fighters.size(); ++i)  // who fell may have a last word
        if (Fighter& other = _fighters[i]; other.hp <= 0 && stands(3 - other.side()))
            if (int skill = choose(other, "die")) perform(other, skill);
}

// A great skill comes once, when its moment has come; any other now and then; 0 is a plain blow.
int Fight::choose(Fighter& actor, const std::string& moment) {
    for (int skill : actor.skills) {
        Row row = findRow("skill", {{"id", skill}});
        std::string trigger = row.text("trigger");
        bool great = row.real("type") == 3 || row.real("type") == 6;
        bool now = great || moment == "die" ? trigger.starts_with(moment) : trigger.empty();
        if (!row || !now || aim(actor, row.number("skillEffectPosition", target)).empty()) continue;
        int share = trigger.starts_with("wake") ? atoi(trigger.c_str() + 4) : 100;
        if (great ? actor.hp * 100 <= actor.most * share && actor.used.insert(skill).second : _random(100) < 35) return skill;
    }
    return 0;
}

std::vector<Fight::Fighter*> Fight::aim(const Fighter& actor, int place) {
    std::vector<Fighter*> found;
    bool friends = place == friend_ || place == fallenFriend || place == blessing;
    for (Fighter& fighter : _fighters)
        if ((fighter.side() == actor.side()) == friends && (fighter.hp > 0) == (place != fallenFriend)) found.push_back(&fighter);
    if (found.empty()) return found;
    if (place == friend_) {
        std::erase_if(found, [](auto* fighter) { return fighter->hp * 10 > fighter->most * 8; });
        std::ranges::sort(found, {}, [](auto* fighter) { return fighter->hp; });
    } else if (place == column) {
        int first = found[0]->column();
        std::erase_if(found, [first](auto* fighter) { return fighter->column() != first; });
    } else if (place != wholeSide) {
        found = {found[place == target ? 0 : static_cast<size_t>(_random(static_cast<int>(found.size())))]};
    }
    return found;
}

void Fight::perform(Fighter& actor, int skill) {
    Row row = findRow("skill", {{"id", skill}});
    int place = skill ? row.number("skillEffectPosition", target) : target;
    if (!skill && actor.heals && !aim(actor, friend_).empty()) place = friend_;
    std::vector<Fighter*> targets = aim(actor, place);
    if (targets.empty()) return;
    if (!skill) targets = {targets.front()};
    int buff = 0, turns = 0;
    if (sscanf(row.text("cmd").c_str(), "set_buff,%d,%d", &buff, &turns) == 2)
        for (Fighter* one : targets)
            one->buffs[buff] = _turn + turns;
    Json outcomes = Json::array();
    for (Fighter* one : targets) {
        double strength = !skill ? 1 : place == wholeSide || place == column ? 0.8 : 1.5;
        if (place == blessing)
            outcomes.push_back({{"id", one->seat}, {"hp", one->hp}, {"buffid", buffs(*one)}});
        else if (place == friend_ || place == fallenFriend)
            outcomes.push_back(heal(actor, *one, place == friend_ ? healed : revived));
        else
            outcomes.push_back(hit(actor, *one, strength));
    }
    _actions.push_back(
        {{"bout", _turn}, {"sponsor", actor.seat}, {"buffid", buffs(actor)}, {"targets", outcomes}, {"skill", skill}});
}

Json Fight::hit(const Fighter& actor, Fighter& target, double strength) {
    int state = _random(100) < 8 ? dodged : _random(100) < 12 ? critical : 0;
    double damage = actor.attack * strength * (0.9 + _random(21) / 100.0) * 300 / (300 + target.defend);
    if (state != dodged)
        target.hp = std::max(0, target.hp - std::max(1, static_cast<int>(state == critical ? damage * 1.6 : damage)));
    if (target.hp == 0) target.buffs.clear();
    return {{"id", target.seat}, {"hp", target.hp}, {"state", state}, {"buffid", buffs(target)}};
}

Json Fight::heal(const Fighter& actor, Fighter& target, int state) {
    target.hp = std::min(target.most, target.hp + (state == revived ? target.most * 3 / 10 : actor.attack * 3 / 2));
    return {{"id", target.seat}, {"hp", target.hp}, {"state", state}, {"buffid", buffs(target)}};
}

Json Fight::buffs(const Fighter& fighter) const {
    Json ids = Json::array();
    for (auto [buff, end] : fighter.buffs)
        ids.push_back(buff);
    return ids;
}

}  // namespace sandbox
