#pragma once
#include <map>
#include "game/player/Message.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/tables/HeroData.h"
#include "game/tables/WidgetData.h"

// How a strengthening went, for those who show the item.
struct StrengthenResult : Record {
    enum { done, failed };  // any other code is a refusal
    bool isSuccess = false;
    int id = 0, code = 0;
    FIELDS(isSuccess, id, code)
    bool wasAttempted() const { return code == done || code == failed; }  // and so the stones are gone
};

// Equips heroes, raises and dismisses them; forges, strengthens and sells items, and sets gems into them.
// Of each of these that changes a hero, of forging and of selling, one waits for its reply at a time; further ones are dropped.
class EquipMessage : public Message {
public:
    static void sendReplaceEquip(int seat, const Ref<HeroData>& hero, int replce_id);  // seat 1 to 5; the item 0 empties it
    static void sendAutoEquip(const Ref<HeroData>& hero, const std::vector<Ref<WidgetData>>& worn);  // the best for every seat
    static void sendForgeGoods(int forgeId);
    static bool sendForge(const std::vector<int>& ids);  // for a screen that tells of the products itself; whether it went out
    static void sendStrengthenCD(int equip_id);
    static int coolingLeft(int equip_id);                                           // in seconds, as far as the server has told
    static void sendStrengthenEquip(int equip_id, const std::vector<int>& stones);  // up to three, by their types
    static void sendInputGem(int equip_id, int gem_id);
    static void sendUnGem(int equip_id, int gem_id);
    static void sendJinjieMessage(const Ref<HeroData>& hero);  // to the next quality
    static void sendStarMessage(const Ref<HeroData>& hero);
    static void sendDissolutionMessage(const Ref<HeroData>& hero);
    static void sendDBuyHeroGridMessage();
    static void sendSellGoods(const Ref<WidgetData>& widget);
    static bool sendSellItems(int tab, const std::vector<int>& itemIds);  // of one bag; whether the request went out
    void clear() override;

protected:
    void addListenerHandler() override;
    void stopWaiting() override;

private:
    static void sendFor(const Ref<HeroData>& hero, const Ref<DataBase>& request);
    static void sendChanges(const Ref<HeroData>& hero, const std::vector<Ref<AotoEquipVO>>& changes);
    Ref<HeroData> answered(int command);  // whom the reply is about; none when nobody waits for it

    void equipped(Ref<SSetEquip> reply);
    void forged(Ref<SForge> reply);
    void coolsDown(Ref<SStrengthenCD> reply);
    void strengthened(Ref<SStrengthen> reply);
    void gemSet(Ref<SEmbed> reply);
    void gemTaken(Ref<SUnembed> reply);
    void qualityRaised(Ref<SPurge> reply);
    void starWon(Ref<SHeroStar> reply);
    void dismissed(Ref<SHeroDismissal> reply);
    void gridBought(Ref<SHeroTab> reply);
    void sold(Ref<SOversellItem> reply);

    std::map<int, Ref<HeroData>> curr_hero;       // by the command that waits for its reply
    std::vector<Ref<AotoEquipVO>> autoEquipList;  // what he was asked to put on
    bool replacesOne = false;                     // in the place of a single other piece
    int curr_forgeId = 0;
    Ref<WidgetData> sell_widget;
    std::vector<int> list_strengthenCD;  // items whose cool-down was asked for: replies come in their order
    struct Cooling {
        int seconds = 0;
        std::int64_t since = 0;
    };
    std::map<int, Cooling> dic_strengthen;  // by item, as last told
    int askedQuality = 0;                   // of the hero who waits for his advance
    int levelAtRisk = 0;                    // of the item that is being strengthened
};
