#pragma once
#include "engine/core/Signal.h"
#include "game/protocol/Achievements.h"
#include "game/tables/Goals.h"

// The achievements that the player works on, one of each chain, as the server tells them. It belongs to one login.
class AchievementData : public Object {
public:
    using Entries = std::vector<Ref<AttainInfo>>;
    static constexpr int daily = 2;  // the status of an entry that is never listed; the others are a `RewardState`

    std::optional<Entries> attainInfo;  // none before the first list; entries change in place
    bool isReceive = false;             // a reward waits
    bool isSend = false;                // the dialog has fetched the list itself
    Signal<> onUpate;                   // a claimed entry has made way for the next

    Ref<AttainInfo> getAttainInfoById(int id) const;
    Entries SectionList(int type) const;
    static int getSectionTotals(int type);
    static int getSectionCompletes(const Entries& entries);  // how many are still ahead in their chains
    static int remain(int id);                               // of its chain, itself included

    void claim(int id);
    void showHeldToast();  // of what was completed during a battle
    void dispose() override;

protected:
    void construct() override;

private:
    std::vector<std::pair<int, Callback<const Value&>>> observers();
    void listed(Ref<SAttain_init> reply);
    void completed(Ref<SAttain_send> record);
    void progressed(Ref<SAttaintoday_send> record);
    void dailyChanged(Ref<SAttaintoday> record);
    void claimed(Ref<SAttain_get> reply);
    void showReward() const;
    void receive();  // looks whether a reward waits
    void tell(bool waits);

    int getId = 0;   // the entry whose claim is on its way
    int heldId = 0;  // the completion that waits for a win screen
};
inline AchievementData& achievements() { return instance<AchievementData>(); }
