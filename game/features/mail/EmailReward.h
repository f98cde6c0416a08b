#pragma once
#include "game/protocol/Mail.h"
#include "game/widgets/Kit.h"

// One attachment of a mail in its frame.
class EmailReward : public Sprite {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang").size(90, 90));
    CONTROL(icon, image("ui_button_mail").at(5, 5).size(80, 80));
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").size(90, 90));
    CONTROL(txt_num, label(18).at(6, 60).size(76, 24).right().bold().outline(Ink::outline, 3).fit());

    void showLetter();  // for a mail that brings nothing
    void showItem(const mailItems& item);

private:
    void showHero(int type, int heroQuality);
    void showGoods(int type);
};
