/*
 * Turns game values into texture names and loads the textures by them. Names are either built from
 * a number or looked up in a small table. Where a table row is looked up first, an unknown key
 * gives a null texture, which the caller has to expect.
 */
#include "game/widgets/Res.h"
#include "engine/display/Image.h"
#include "game/tables/Goods.h"
#include "game/tables/Story.h"

std::string Res::getQualityToolTextures(int quality) {
    // The frames count from 0: quality 4 takes frame 3, while qualities 1 and 0 share frame 0.
    return fmt::format("ui_gongyong_90wupingkuang{}", std::max(quality - 1, 0));
}
std::string Res::getQualityGroundTextures(int quality) {
    return quality > 0 ? fmt::format("ui_item_ground{}", quality) : "ui_gongyong_90wupingkuang";
}
std::string Res::getQualityHeroTextures(int quality) {
    return fmt::format("ui_gongyong_100yingxiongkuang_{}", std::max(quality - 1, 0));
}

static constexpr int largeCoins = 10, largeDiamonds = 11, largeStar = 12;

std::string Res::getCommTextures(int kind) {
    static constexpr std::pair<int, const char*> names[] = {
        {0, "ui_zhandouli02_tubiao"},  // combat power
        {RewardKind::coins, "ui_jinbi01_tubiao"},
        {RewardKind::diamonds, "ui_zuanshi01_tubiao"},
        {RewardKind::luckyStars, "ui_xingyunxing01_tubiao"},
        {RewardKind::stamina, "ui_tili01_tubiao"},
        {RewardKind::horns, "icon_8"},
        {9, "ui_yingxionghun_tubiao_02"},  // hero souls
        {largeCoins, "ui_tubiao_jinbi_da"},
        {largeDiamonds, "ui_tubiao_zuanshi_da"},
        {largeStar, "ui_wudixingyunxing_xingxing"},
        {13, "icon_7"},  // stamina as a reward
    };
    for (auto& [known, name] : names) {
        if (known == kind) return name;
    }
    // An unknown kind gives an empty name, not an error.
    return "";
}
Ref<Texture> Res::getCommTexture(int kind) { return getTexture(kind == largeStar ? "icon_3" : getCommTextures(kind)); }

Ref<Texture> Res::getMedal(int place) {
    constexpr int medals = 3;
    // The range check keeps places such as 0 or 4 from asking for a medal that is not among the
    // three.
    return place >= 1 && place <= medals ? getTexture(fmt::format("ui_icon_charts{}", place)) : nullptr;
}

Ref<Texture> Res::getHeroIcoPhoto(int show) {
    auto row = RoleShow::hash().getValue(show);
    return row ? getTexture(row->photo) : nullptr;
}
Ref<Texture> Res::getGoodIconTexture(int type) {
    auto row = Goods::goods().getValue(type);
    return row ? getTexture(row->picture) : nullptr;
}
Ref<Texture> Res::getVipSpeedPhoto(double speed) {
    // A speed of 2.3 gives "2_3". The tiny addend keeps a product just under a whole number from
    // being cut to the tenth below.
    return getTexture(fmt::format("ui_icon_acceleration{}_{}", int(speed), int(speed * 10 + 1e-9) % 10));
}

// One quality gives two different numbers here: for quality 3 the ground ends in 3 and the frame
// in 2.
void Res::showGoods(const Goods& goods, Image& ground, Image& picture, Image& qualityFrame) {
    ground.setTexture(getQualityGroundTexture(goods.quality));
    picture.setTexture(getTexture(goods.picture));
    qualityFrame.setTexture(getQualityToolTexture(goods.quality));
}
