#pragma once
#include "game/framework/Countdown.h"
#include "game/protocol/Arena.h"

// Why a rival is fought, as the request for his team says it.
namespace ArenaFight {
inline constexpr int challenge = 1, counterAttack = 2, bounty = 3;
}  // namespace ArenaFight

// The entries of the text list "arenaValue".
namespace ArenaValue {
enum { gold, points, honor };
}  // namespace ArenaValue

// What the client knows of the challenge arena, from its first opening to the logout. Its time is that until other rivals are
// free; `isSend` says that the rivals are known.
class ArenaDareData : public countdown::Data {
public:
    static constexpr const char* key = "dare";
    static constexpr int rivalsInARow = 4;
    enum BoxState { boxClosed, boxClaimed, boxClaimedJustNow };

    static Ref<ArenaDareData> get() { return countdown::create<ArenaDareData>(key); }

    std::vector<Ref<RivalInfo>> rivalList;
    int number = 0, chance = 0;  // challenges left, and how often more were bought
    int team1 = boxClosed, team2 = boxClosed;
    int pos = 0;  // the place, from 1 on, of the rival who was challenged last
    int rank = 0, point = 0, honor = 0, level = 0;
    int type = 0;                 // the `ArenaFight` that was started last
    bool isRequestLevel = false;  // the standing is known
    bool isOpen = false;          // today's box of the best has been claimed
    Signal<> onUpdate;            // the standing has changed

    int& boxOf(int row) { return row == 1 ? team1 : team2; }  // the rows are 1 and 2
    bool isBeaten(int row) const;
    void RestRivalList();  // the rival at `pos` is beaten
    int chancePrice() const { return chance * 15 + chance * chance + 5; }
    int refreshPrice() const;
    void score(int points);

    // What is known is shown until the server has answered anew. After a fight or a lost connection it is too old for that.
    void fought();
    void outdate() { isSend = isRequestLevel = false; }
    bool isKnown() const { return isSend && isRequestLevel; }
    void followCalendar();  // another day has another chest for the best

protected:
    void construct() override;

private:
    int day = -1;
};
