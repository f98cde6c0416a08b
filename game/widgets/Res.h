#pragma once
#include <fmt/format.h>
#include "engine/assets/AssetManager.h"
#include "game/tables/Kinds.h"

class Goods;
class Image;

// Which texture shows a quality, a rank, a currency or a kind of goods. Those whose name ends in "Textures" give the name itself.
namespace Res {
std::string getQualityToolTextures(int quality);    // the frame of goods
std::string getQualityGroundTextures(int quality);  // what lies under their picture; the empty slot for quality 0
std::string getQualityHeroTextures(int quality);
std::string getCommTextures(int kind = RewardKind::coins);  // of a currency; 10 to 12: coins, diamonds, lucky stars as rewards
Ref<Texture> getCommTexture(int kind = RewardKind::coins);  // another one for the lucky stars among the rewards
Ref<Texture> getHeroIcoPhoto(int show);
Ref<Texture> getGoodIconTexture(int type);
Ref<Texture> getMedal(int place);  // none but for the first three
Ref<Texture> getVipSpeedPhoto(double speed);

void showGoods(const Goods& goods, Image& ground, Image& picture, Image& qualityFrame);

inline Ref<Texture> getQualityToolTexture(int quality) { return getTexture(getQualityToolTextures(quality)); }
inline Ref<Texture> getQualityGroundTexture(int quality) { return getTexture(getQualityGroundTextures(quality)); }
inline Ref<Texture> getQualityHeroTexture(int quality) { return getTexture(getQualityHeroTextures(quality)); }
inline Ref<Texture> getRolePhoto(int picture) { return getTexture(fmt::format("ui_pvp_renwutouxiang{}", picture)); }
inline Ref<Texture> getRankPhoto(int level) { return getTexture(fmt::format("ui_iocn_qualifying{}", level ? level : 6)); }
inline Ref<Texture> getGoldPhoto(int type) {
    return getTexture(type == RewardKind::coins ? "ui_gongyong_money" : "ui_gongyong_zuanshi");
}
}  // namespace Res
