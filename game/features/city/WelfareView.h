#pragma once
#include "game/features/city/AlertMarks.h"
#include "game/widgets/FramedDialog.h"

// Five small cards in the upper row and two wide ones below. Each is a button, with a picture and a word on what it gives.
class WelfareViewBase : public WindowDialog {
public:
    WelfareViewBase() : WindowDialog(632, 356, getLangue("Game_Welfare")) {}
    static Made<Button> smallCard(int column, std::string_view picture, std::string_view noteId);
    static Made<Button> wideCard(int column, std::string_view picture, std::string_view noteId);

    CONTROL(btn_lucky, smallCard(0, "ui_button_city_choujiang", "welfare_lucky"));
    CONTROL(btn_vip, smallCard(1, "ui_button_city_viplibao", "welfare_vip"));
    CONTROL(btn_rank, smallCard(2, "ui_button_city_paihang", "welfare_rank"));
    CONTROL(btn_month, smallCard(3, "ui_iocn_month_card", "welfare_month"));
    CONTROL(btn_reward, smallCard(4, "ui_button_city_chengjiu", "welfare_reward"));
    CONTROL(btn_sign, wideCard(0, "ui_button_city_qiandao", "welfare_sign"));
    CONTROL(btn_first, wideCard(1, "ui_button_city_shouchong", "welfare_first"));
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
    void mark(Button& card, bool waits);
    void achievement(bool waits) { mark(*btn_reward, waits); }
    void lucky() { mark(*btn_lucky, luckyWaits()); }
    void sign() { mark(*btn_sign, signWaits()); }
    void vip() { mark(*btn_vip, vipGiftWaits()); }
    AlertMarks tag_dic;
};
