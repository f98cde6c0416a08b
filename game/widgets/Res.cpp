#include "game/widgets/Res.h"
#include "engine/display/Image.h"
#include "game/tables/Goods.h"
#include "game/tables/Story.h"

std::string Res::getQualityToolTextures(int quality) {
    return fmt::format("ui_gongyong_90wupingkuang{}", std::max(quality - 1, 0));
}
std::string Res::getQualityGroundTextures(int quality) {
    return quality > 0 ? fmt::format("ui_item_ground{}", quality) : "ui_gongyong_90wupingkuang";
}
std::string Res::getQualityHeroTextures(int quality) {
    return fmt::format("ui_gongyong_100yingxiongkuang_{}", std::max(quality - 1, 0));
}

std::string Res::getCommTextures(int kind) {
    static constexpr const char* names[] = {"ui_zhandouli02_tubiao",
                                            "ui_jinbi01_tubiao",
                                            "ui_zuanshi01_tubiao",
                                            "ui_xingyunxing01_tubiao",
                                            "",
                                            "",
                                            "",
                                            "ui_tili01_tubiao",
                                            "icon_8",
                                            "ui_yingxionghun_tubiao_02",
                                            "ui_tubiao_jinbi_da",
                                            "ui_tubiao_zuanshi_da",
                                            "ui_wudixingyunxing_xingxing",
                                            "icon_7"};
    return kind >= 0 && kind < int(std::size(names)) ? names[kind] : "";
}
Ref<Texture> Res::getCommTexture(int kind) { return getTexture(kind == 12 ? "icon_3" : getCommTextures(kind)); }

Ref<Texture> Res::getMedal(int place) {
    constexpr int medals = 3;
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
    return getTexture(fmt::format("ui_icon_acceleration{}_{}", int(speed), int(speed * 10 + 1e-9) % 10));
}

void Res::showGoods(const Goods& goods, Image& ground, Image& picture, Image& qualityFrame) {
    ground.setTexture(getQualityGroundTexture(goods.quality));
    picture.setTexture(getTexture(goods.picture));
    qualityFrame.setTexture(getQualityToolTexture(goods.quality));
}
