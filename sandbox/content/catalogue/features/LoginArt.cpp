// The art of signing in and choosing a server.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void darkGlass(Pen pen, double w, double h) {  // over bright land
    fill(pen, box(1, 1, w - 2, h - 2, 12), "#07122c", .6);
    glass(pen, w, h);
}

std::vector<Texture> textures() {
    return {
        {"ui_district_transparent_bottom1", 96, 96, darkGlass},
        {"ui_district_transparent_bottom", 330, 56, glass},
        {"ui_yonghuzhuce_wenbentiao", 311, 55, fieldGround},
        {"ui_yonghuzhuce_button2", 230, 84, pressed()},
        {"ui_button_Password_back_Send1", 150, 56, pressed(SLATE_BUTTON)},
        {"ui_button_Password_back_Send2", 90, 32, lettered("发送", {"#ffffcc"}, SANS)},
        {"ui_button_Password_back_Send3", 32, 32, pictured("letter", 1.1)},
        {"ui_district_genghuanxuanqu", 130, 56, pressed(SLATE_BUTTON, "换区")},
        {"ui_district_iocn_xinqu", 60, 36, flag("新区", "#3f9c2a")},
        {"ui_district_iocn_huobao", 60, 36, flag("火爆", "#dd3427")},
        {"ui_district_iocn_jijiangkaifang", 96, 36, flag("即将开放", "#3d63b8")},
        {"ui_yonghuzhuce_yuanquan1", 40, 40, [](Pen pen, double w, double h) { closeButton(pen, w / 2, h / 2, 15); }},
        {"ui_yonghuzhuce_yuanquan2", 40, 40, [](Pen pen, double w, double h) { tick(pen, w / 2, h / 2, .86); }},
    };
}

const ListedAtlas atlas{"ui/ui_login", textures};

// These screens show before the folder ui/ is loaded, so their pack holds a copy of all that they need.
const CopiedAtlas pack{"loginUi/ui",
                       {
                           "ui_district_transparent_bottom",
                           "ui_district_transparent_bottom1",
                           "ui_district_genghuanxuanqu",
                           "ui_district_iocn_xinqu",
                           "ui_district_iocn_huobao",
                           "ui_district_iocn_jijiangkaifang",
                           "ui_yonghuzhuce_button2",
                           "ui_yonghuzhuce_wenbentiao",
                           "ui_yonghuzhuce_yuanquan1",
                           "ui_yonghuzhuce_yuanquan2",
                           "ui_button_tiebaomutouanjian",
                           "ui_button_tiebaomutouanjian_liang",
                           "ui_button_tiebaomutouanjian_chang",
                           "ui_Setup_button_tiebian",
                           "ui_wudixingyunxing_xingxing_goumaikuang1",
                           "ui_wudixingyunxing_xingxing_goumaikuang2",
                           "ui_gongyong_di_9gongge",
                           "ui_Setup_title",
                           "ui_Buyingdiamond_title",
                           "ui_Buyingdiamond_button_guanbi",
                           "ui_gongyong_dianquanheng_di",
                           "ui_gongyong_yibanmubanhentiao",
                           "ui_gongyong_hero_pub_9gongge_article",
                           "ui_button_Password_back_Send1",
                           "ui_button_Password_back_Send2",
                           "ui_button_Password_back_Send3",
                       }};

}  // namespace
