#pragma once
#include <optional>
#include "game/player/ArenaDareData.h"

// The ways into a battle against another player's heroes. `name` is 0 for a rival whom the computer plays, else 1.
class ArenaBattleLoader : public Object {
public:
    static int flagOf(std::string_view rivalName) { return rivalName.starts_with('^') ? 0 : 1; }  // the `name` to give
    static void load(int id, int type, int name = 0);  // of the arena: asks the server first, and tells why not
    static void showBattle(int name, int id, const std::vector<Ref<RivalMessage>>& messages);  // of the ladder
    static bool repeatChallenge();  // the arena's last one; false when there was none, or no challenge is left

protected:
    void construct() override;

private:
    static void start(int name, int id, const std::vector<Ref<RivalMessage>>& heroes, bool ladder);
    void answered(Ref<SArena_RivalFightInfo> reply);
    int _id = 0, _name = 0;
    std::optional<std::pair<int, int>> fightData;  // `id` and `name` of the last challenge
};
