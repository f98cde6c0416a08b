#pragma once
#include "game/framework/Countdown.h"
#include "game/protocol/Heroes.h"
#include "game/tables/HeroData.h"

// What the server has told the tavern since the login. It outlives the dialog, and its countdowns run on by the clock.
class TavernData : public Object {
public:
    enum SoulState { onWheel, drawn };  // the `type` of a soul

    std::vector<Ref<TavernHeroVo>> heroList;        // the offer, without those who were bought
    std::vector<Ref<GateHero>> MercenaryList;       // in the server's order
    std::vector<Ref<heroSoulList>> heroSoulVector;  // by their places on the wheel
    int leftTimes = 0;                              // draws for coins
    double mercenaryScroll = 0;                     // how far their strip was scrolled

    Ref<countdown::Data> fushData1 = create<countdown::Data>();  // until a new offer is free
    Ref<countdown::Data> fushData2 = create<countdown::Data>();  // until the wheel is filled anew
    Ref<countdown::Data> fushData3 = create<countdown::Data>();  // until the next draw for coins

    // Set from a request until its reply, and by a new connection. The view then fetches anew instead of buying what it no longer
    // shows.
    bool offerInDoubt = true, wheelInDoubt = true;

    int hasSoul() const;                          // how many are still on the wheel
    Ref<TavernHeroVo> offerOnCard(int id) const;  // none when he was bought
    Ref<GateHero> GetMercenarDataById(int id) const;

protected:
    void construct() override;
};
inline TavernData& tavernData() { return instance<TavernData>(); }

// A hero of this type as he would join the player; none for an unknown type.
Ref<HeroData> heroOnOffer(int type, int quality, int stars, int level);
