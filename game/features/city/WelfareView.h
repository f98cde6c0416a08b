#pragma once
#include "game/features/city/AlertMarks.h"
#include "game/framework/Dialog.h"
#include "game/widgets/Kit.h"

class WelfareViewBase : public Dialog {
public:
    CONTROL(leftSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(0, 20).size(102, 318).untouchable());
    CONTROL(middle, image("ui_wudixingyunxing_xingxing_goumaikuang2").at(101, 20).size(418, 318).untouchable());
    CONTROL(rightSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(620, 20).size(102, 318).mirrored().untouchable());
    CONTROL(inner, nineSlice("ui_gongyong_di_9gongge", {21, 21, 43, 41}).at(30, 82).size(560, 226).untouchable());
    CONTROL(plate, image("ui_Setup_title").at(170, 0).size(280, 62).untouchable());
    CONTROL(txt_title, Kit::title(28).at(190, 5).size(240, 42));
    CONTROL(btn_lucky, button("ui_button_city_choujiang").at(82, 104));
    CONTROL(btn_vip, button("ui_button_city_viplibao").at(212, 104));
    CONTROL(btn_rank, button("ui_button_city_paihang").at(342, 104));
    CONTROL(btn_month, button("ui_iocn_month_card").at(472, 104));
    CONTROL(btn_reward, button("ui_button_city_chengjiu").at(147, 208));
    CONTROL(btn_sign, button("ui_button_city_qiandao").at(277, 208));
    CONTROL(btn_first, button("ui_button_city_shouchong").at(407, 208));
    CONTROL(btn_close, button("ui_Buyingdiamond_button_guanbi").at(576, 6).size(52, 51));
};

// The small panel with all that is given to the player.
class WelfareView : public WelfareViewBase {
public:
    static bool luckyWaits();  // the player has lucky stars to spend
    static bool signWaits();
    static bool vipGiftWaits();
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void openTweenComplete() override;

private:
    void achievement(bool waits) { tag_dic.set(*btn_reward, "btn_reward", waits); }
    void lucky() { tag_dic.set(*btn_lucky, "btn_lucky", luckyWaits()); }
    void sign() { tag_dic.set(*btn_sign, "btn_sign", signWaits()); }
    void vip() { tag_dic.set(*btn_vip, "btn_vip", vipGiftWaits()); }
    AlertMarks tag_dic;
};
