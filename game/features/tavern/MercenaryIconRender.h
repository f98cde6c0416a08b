#pragma once
#include "game/widgets/Kit.h"
#include "game/widgets/StarBarRender.h"

// The `state` of a `GateHero`.
namespace MercenaryState {
inline constexpr int forHire = 0, locked = 1, hired = 2;
}  // namespace MercenaryState

// What the entries of the language list "Mercenary_Icon_Value" are.
enum class MercenaryWord { forHire, hired, stage, joined };
std::string mercenaryWord(MercenaryWord word);

// A mercenary in the strip, and whether he can be hired. Its data is a `GateHero` whom the tables know.
class MercenaryIconRender : public Row {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(5, 5));
    CONTROL(imageIcon, make<Image>().at(5, 5).size(89, 89));
    CONTROL(stateGround, quad(89, 27, Ink::outline).at(5, 5).alpha(0.6));
    CONTROL(starGround, quad(89, 21, Ink::outline).at(5, 73).alpha(0.6));
    CONTROL(qualitybg, make<Image>().size(100, 100));
    CONTROL(stars, make<StarBarRender>());
    CONTROL(lockShade, image("ui_atlas_bottom_hero_zhezhao").size(100, 100).alpha(0.8));
    CONTROL(lock, image("ui_world_nandusuo").at(33, 34).size(34, 40));
    CONTROL(txt_state, label(19).at(6, 5).size(88, 28).bold().fit().outline(Ink::outline, 3));

    void setData(const Value& v) override;

private:
    void showState(int state, int stage);
};
