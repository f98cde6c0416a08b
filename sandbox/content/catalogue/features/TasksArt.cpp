// The art of tasks and achievements.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void honourRow(Pen pen, double w, double h) { listRow(pen, 4, 3, 2 * w, h - 9); }  // the left half of a row

std::vector<Texture> textures() {
    return {
        {"ui_rongyupaizi_di", 325, 104, honourRow},
        {"ui_tubiao_rongyufenleianniu_jingji", 72, 72, pictured("swords")},
        {"ui_wenzi_lijiqianwang", 150, 60, pressed({}, "立即前往")},
        {"ui_butten_rongyufenleianniu1", 200, 90, sideTab(false)},
        {"ui_butten_rongyufenleianniu2", 200, 90, sideTab(true)},
        {"ui_renwu_new1", 52, 52, badgeOf("新")},
        {"ui_renwu_shishibiaoqian", 120, 36, flag("史诗任务", "#8a3fc0")},
        {"ui_renwu_zhuxianbiaoqian", 120, 36, flag("主线任务", "#c8701c")},
        {"ui_yiwancheng", 80, 40, stamped("已完成", "#2f8f22")},
        {"ui_kezhixing", 80, 40, flag("可执行", "#3f9c2a")},
        {"ui_renwu_pass", 130, 80, stamped("完成", "#d02a24")},
        {"ui_icon_ rewards_quest", 80, 80, pictured("gift")},
        {"ui_tubiao_rongyu1", 98, 90, pictured("badge blue 3", 1.05)},
        {"ui_tubiao_rongyufenleianniu_zhonglan", 72, 72, pictured("cup")},
        {"ui_tubiao_rongyufenleianniu_didiziriv", 72, 72, pictured("face")},
        {"ui_tubiao_rongyufenleianniu_zhandong", 72, 72, pictured("swords")},
    };
}

const ListedAtlas atlas{"ui/ui_tasks", textures};

}  // namespace
