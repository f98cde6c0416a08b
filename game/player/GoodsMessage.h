#pragma once
#include "game/player/Message.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/protocol/Orbs.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Role.h"
#include "game/tables/WidgetData.h"

// Buys goods and stamina, and feeds potions to heroes. What is bought arrives with the server's changes to the bag.
class GoodsMessage : public Message {
public:
    static void onSendBuyItem(int id);  // a row of the shop; dropped while an earlier one waits for its reply
    static void onBuyTiredClick();      // asks first, and tells why not
    static void onSendBuyTired();
    static void onSendBuyPvpEquip(int type);     // for honor
    static void onSendBuyRow(int tab, int row);  // of cells in a bag
    static void onSendUseExp(int heroId, int goodsid);
    void clear() override;

protected:
    void addListenerHandler() override;
    void init() override;

private:
    void stopWaiting();
    void buyTired();
    void bought(Ref<SShop> reply);
    void rowBought(Ref<SBags> reply);
    void tiredBought(Ref<SBuy_tired> reply);
    void potionUsed(Ref<SHeroPotion> reply);
    void converted(Ref<SColiseumBuy> reply);
    int buy_id = 0;      // the row that waits for its reply
    int hero_level = 0;  // before the last potion

    // For development: Ctrl+E feeds one orb after another until it is of level 5, or the server refuses.
    void autoTest();
    void orbDrawn(Ref<SGetMagicOrbs> reply);
    void orbFed(Ref<SJewelry> reply);
    bool isOpen = false;
    Ref<WidgetData> curr_Goods;
};
