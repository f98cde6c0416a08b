#pragma once
#include "game/framework/SpriterClip.h"
#include "game/protocol/Rewards.h"
#include "game/tables/Stages.h"
#include "game/widgets/IconData.h"
#include "game/widgets/Kit.h"
#include "game/widgets/QorSprite.h"

// The gift in the corner of the world map. It is marked while one can be claimed; a tap opens and closes the gift box.
class QorTollgateGiftICON : public QorSprite {
public:
    void refreshImage();

    CONTROL(btn_giftButton, button("ui_icon_ rewards_quest").at(24, 0));
    CONTROL(mc_markImage, image("ui_zhuxian_zhandoutongguan_new").at(0, 10).size(52, 52).untouchable());

protected:
    void construct() override;

private:
    void toggleBox();
};

// The controls of the gift box. `txt_star` counts the stamina and `txt_tried` the lucky stars.
class QorUIGitTollgate : public QorSprite {
public:
    static constexpr unsigned dark = 0x2E0203;
    static constexpr Box frame{0, 0, 500, 372};
    Box content() const override { return frame; }

    CONTROL(ground, Kit::panel(frame.w, frame.h).touchable());
    CONTROL(sheet, Kit::parchment(460, 332).at(20, 20));
    CONTROL(txt_title, label(28, dark).at(130, 32).size(240, 42).bold().text("关卡奖励"));
    CONTROL(rule, quad(380, 2, 0xC38C47).at(60, 78).untouchable());
    CONTROL(txt_cu_progress, label(24, dark).at(130, 86).size(130, 36).right().text("当前进度"));
    CONTROL(txt_tolltage_num, label(24, Ink::paperValue).at(272, 86).size(130, 36).bold().left());
    CONTROL(halo, image("ui_zhuxian_libao_guang").at(60, 116).untouchable());
    CONTROL(btn_get_giftButton, button("ui_shangcheng_jinxiangziguan").at(80, 140));
    CONTROL(img_mc_icon, image("ui_gongyong_jianglilingqu").at(112, 246).untouchable());  // on the chest, which takes its taps
    CONTROL(diamondRow, image("ui_zhuxian_libao_hang").at(266, 132).untouchable());
    CONTROL(diamondIcon, image("ui_gongyong_zuanshi").at(282, 135).size(40, 40).untouchable());
    CONTROL(txt_diamond, label(22, dark).at(336, 138).size(96, 34).bold().left());
    CONTROL(staminaRow, image("ui_zhuxian_libao_hang").at(266, 186).untouchable());
    CONTROL(staminaIcon, image("ui_tubiao_zhuxianpilaozhi").at(282, 189).size(40, 40).untouchable());
    CONTROL(txt_star, label(22, dark).at(336, 192).size(96, 34).bold().left());
    CONTROL(starRow, image("ui_zhuxian_libao_hang").at(266, 240).untouchable());
    CONTROL(starIcon, image("ui_wudixingyunxing_xingxing").at(282, 243).size(40, 40).untouchable());
    CONTROL(txt_tried, label(22, dark).at(336, 246).size(96, 34).bold().left());
    CONTROL(txt_about, label(24, 0xB83104).at(40, 302).size(420, 36).bold().text("通过关卡就能领取大礼包哦！"));
    CONTROL(btn_close, Kit::closeButton().at(486, 14));
};

// Shows the next gift for the player's progress, and claims it once its stage is passed. Box and icon are pop-ups that leave the
// map usable; there is at most one of each.
class QorGiftTollgateComponent : public QorUIGitTollgate {
public:
    static QorTollgateGiftICON& openGift();
    static void closeGift();
    static QorTollgateGiftICON* getTollageteICON();  // null while there is none

    static QorGiftTollgateComponent& open();
    static void close();
    static QorGiftTollgateComponent* shown();  // null while it is closed
    static void renew();                       // shows the icon, and the box if it is open, as they are now

    void onGetGiftHandler();
    void dispose() override;

protected:
    void construct() override;

private:
    void initialize();
    void setArgs(const QorTollgateGIftData& gift);
    void getTollgateGiftResponse(Ref<SGet_tollgatePrize> reply);
    void onPlayComplete();

    std::vector<Ref<IconData>> dataVector;  // the prizes of the gift that is shown
    bool isClaiming = false;                // from the request until the next gift is shown
    Ref<SpriterClip> sparkle;
};
