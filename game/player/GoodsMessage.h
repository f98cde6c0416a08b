#pragma once
#include "game/player/Message.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/protocol/Orbs.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Role.h"
#include "game/tables/WidgetData.h"

// Buys goods and stamina, feeds potions to heroes, and orbs to one another. What is bought arrives with the server's changes to
// the bag.
class GoodsMessage : public Message {
public:
    static void onSendBuyItem(int id);  // a row of the shop; dropped while an earlier one waits for its reply
    static void onBuyTiredClick();      // asks first, and tells why not
    static void onSendBuyTired();
    static void onSendBuyPvpEquip(int type);     // for honor
    static void onSendBuyRow(int tab, int row);  // of cells in a bag; one at a time, too
    static void onSendUseExp(int heroId, int goodsid);
    static bool onSendFeedOrb(int orbId, const std::vector<int>& foodIds);  // whether the request went out
    void clear() override;

protected:
    void addListenerHandler() override;
    void stopWaiting() override;
    void init() override;

private:
    void buyTired();
    void bought(Ref<SShop> reply);
    void rowBought(Ref<SBags> reply);
    void tiredBought(Ref<SBuy_tired> reply);
    void potionUsed(Ref<SHeroPotion> reply);
    void orbFed(Ref<SJewelry> reply);
    void converted(Ref<SColiseumBuy> reply);
    int buy_id = 0;      // the row that waits for its reply
    int growing = 0;     // the bag whose row of cells does
    int drinker = 0;     // the hero who got the last potion
    int hero_level = 0;  // his level before it
    int fed_orb = 0;     // the orb that waits for its growth

    // For development: Ctrl+E feeds one orb after another until it is of level 5, or the server refuses.
    void autoTest();
    void orbDrawn(Ref<SGetMagicOrbs> reply);
    bool isOpen = false;
    Ref<WidgetData> curr_Goods;
};
