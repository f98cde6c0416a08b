#pragma once
#include "game/protocol/Items.h"
#include "game/tables/Goods.h"
#include "game/tables/Kinds.h"

class HeroData;

// Something that the player owns: a copy of the goods of its type, with the server's values for this piece laid over it.
class WidgetData : public Goods {
public:
    WidgetData() = default;
    explicit WidgetData(const Goods& row) { Record::copy(row); }

    bool hasBestEquip = false;  // the bag holds something better for its wearer
    int position = 0, socketsNum = 0;
    int equip = 0;                          // the hero who wears it
    std::vector<Ref<MagicBallVO>> sockets;  // the orbs set into it
    int gem_value = 0;
    std::string gem_type;
    MORE_FIELDS(Goods, hasBestEquip, position, socketsNum, equip, sockets, gem_value, gem_type)
    void copy(const Record& from) override;  // the orbs too

    static HashMap<WidgetData>& hash() { return tableOf<WidgetData>(); }  // the bag, by the items' own ids

    static int countByType(int type);
    static int pileByType(int type);
    static int pileByTypeNoEquip(int type);
    static int goods(int tab);  // how many places of a bag are taken
    static Ref<WidgetData> getWidgetByType(int type);
    static Ref<WidgetData> getWidgetNoEquipByType(int type, int heroId);  // free, or worn by that hero
    static Ref<WidgetData> getCanEquipWidgetByType(int type);
    static std::vector<Ref<WidgetData>> getBySeat(int seat);
    static std::vector<Ref<WidgetData>> getBySort(int sort, int tab);
    static std::vector<Ref<WidgetData>> getMagicBalls(int sort = GoodsSort::orb, int tab = BagTab::props) {
        return getBySort(sort, tab);
    }

    std::vector<int> getAttribute() const;  // all but attack and hp

    void addOrbs();  // what the orbs add, which the server's values are without

    // A step of strengthening changes attack and hp, not what the first orb on them adds. `rise` is that of the level reached,
    // and when a level is lost that of the level left.
    void addStrengthen(double rise);
    void removeStrengthen(double rise);
    int getStrengthenValue(std::string_view property, double rise) const;  // what a step would add

    Ref<WidgetData> getBestEquipByHero(const HeroData& hero) const;  // something better for this one's slot
    int propertyValue() const;                                       // what this orb adds at its level

private:
    int orbPart(const PropertyKind& property) const;
};
