#pragma once
#include "game/widgets/Kit.h"

class ExpGridRenderBase : public Row {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(13, 9).untouchable());
    CONTROL(icon, make<Button>().at(18, 14).size(80, 80));
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").at(13, 9).untouchable());
    CONTROL(txt_add, label(17, Ink::enough).at(20, 12).size(80, 24).bold().left().fit().outline(Ink::outline, 2.5));
    CONTROL(txt_count, label(18).at(20, 69).size(76, 26).bold().right().fit().outline(Ink::outline, 2.5));
};

// A kind of experience potion, with what one gives and how many the player has. A tap raises USE_EXP with its goods row.
class ExpGridRender : public ExpGridRenderBase {
public:
    void setData(const Value& v) override;

protected:
    void construct() override;
};
