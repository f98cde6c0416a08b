#pragma once

#include "sandbox/server/Wire.h"

namespace sandbox {

// What a player does that tasks, achievements and activities ask for. The numbers stand in the file of accounts, so new
// ones go to the end. A remark names the subject, where a deed has one.
enum class Deed {
    loginDay,      // the first sign of life on a day
    battleWon,     // of any kind
    stageWon,      // the stage of the main line
    dungeonWon,    // the dungeon's stage, the hard way too
    nightmareWon,  // the nightmare's stage
    kill,          // the monster's type
    arenaFight,
    arenaWon,
    ladderFight,
    ladderWon,
    recruit,
    drinkPotion,
    advanceHero,
    addStar,
    wear,
    strengthen,  // an attempt that was paid for, whatever came of it
    embed,
    forge,
    drawOrb,
    feedOrb,
    buy,  // the shop's offer
    sell,
    buyStamina,
    charge,
    takeFirstCharge,
    takeVipPrize,
    signIn,
    spin,
    takeAttain,
    takeTask,
    takeMail,
    chat,
    share,
    viewGallery,
    viewRanks,
    viewNotices,
};

// How often a player has done each deed, ever and today.
class Deeds {
public:
    static constexpr int anySubject = -1;

    void add(Deed deed, int subject = 0, int times = 1);
    int ever(Deed deed, int subject = anySubject) const { return count(_ever, deed, subject); }
    int today(Deed deed, int subject = anySubject) const { return count(_today, deed, subject); }
    std::map<int, int> bySubject(Deed deed) const;  // ever

    // Counts the deed that a request was, if its reply says that it was done. Battles count their own.
    void notice(const std::string& request, const Json& fields, const Json& reply);
    void beginDay();

    NLOHMANN_DEFINE_TYPE_INTRUSIVE(Deeds, _ever, _today)

private:
    using Counts = std::map<Deed, std::map<int, int>>;
    static int count(const Counts& counts, Deed deed, int subject);

    Counts _ever, _today;
};

}  // namespace sandbox
