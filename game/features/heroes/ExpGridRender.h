#pragma once
#include "game/widgets/Kit.h"

class ExpGridRenderBase : public Row {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(13, 9).untouchable());
    CONTROL(icon, make<Button>().at(18, 14).size(80, 80));
    CONTROL(addGround, quad(80, 22, Ink::outline).at(18, 14).alpha(0.65).untouchable());
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").at(13, 9).untouchable());
    CONTROL(txt_add, label(16, Ink::enough).at(21, 14).size(74, 24).bold().fit().outline(Ink::outline, 2.5));
    CONTROL(txt_count, label(18).at(20, 69).size(76, 26).bold().right().fit().outline(Ink::outline, 2.5));
};

// A kind of experience potion, with what one gives and how many the player has. A tap raises USE_EXP with its goods row.
class ExpGridRender : public ExpGridRenderBase {
public:
    void setData(const Value& v) override;

protected:
    void construct() override;
};
