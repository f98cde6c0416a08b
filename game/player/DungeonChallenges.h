#pragma once
#include "game/tables/Stages.h"

// Which difficulties of the dungeons the player has challenged, each written "dungeon|difficulty". The server keeps the list, and
// this device a copy.
class DungeonChallenges : public Object {
public:
    static constexpr int serverKey = 1;  // under which the server keeps it

    void saveFbAttack(int fbId, int index);
    std::vector<std::string> getPassFbList();
    void updatePassFbList(const std::vector<std::string>& fromServer);  // maybe nothing yet
    void savePassFbList();                                              // on this device

    // Whether a difficulty, from 0 on, is open after that stage and was not challenged yet.
    static constexpr int lastCleared = -1;
    bool checkPassByIndex(const FBCDData& dungeon, int index, int tollgateID = lastCleared);
    bool checkPass(const FBCDData& dungeon, int tollgateID = lastCleared);  // any of its three
    bool checkFbStatus(int tollgateID);                                     // any of any dungeon

protected:
    void construct() override;

private:
    void load();
    void ask();
    void send();
    std::vector<std::string> list;
    bool loaded = false, asked = false, known = false;  // the local copy was read; that of the server was asked for; it came
};
inline DungeonChallenges& dungeonChallenges() { return instance<DungeonChallenges>(); }
