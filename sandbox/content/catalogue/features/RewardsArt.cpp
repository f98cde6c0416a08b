// The art of daily rewards and the lucky stars.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Where the highlight runs over the prizes of a wheel.
void runningFrame(Pen pen, double w, double h) {
    Shape rim = box(13, 13, w - 26, h - 26, 12);
    soft(
        pen, [&](Pen p) { stroke(p, rim, WHITE, 9); }, 5, 0, 0, 1, "#ffd433", CAIRO_OPERATOR_OVER);
    stroke(pen, rim, "#fff6b0", 5);
    stroke(pen, rim, "#ffb21a", 2);
}

std::vector<Texture> textures() {
    return {
        {"ui_xingyunxing_wenzidi1", 300, 32,
         [](Pen pen, double w, double h) { fill(pen, box(0, 1, w, h - 2, 6), "#0a1734", .55); }},
        {"ui_gongyong_xingyunchoujiangkuang", 120, 120, runningFrame},
        {"ui_gongyong_xingyunchoujiangkuang_xuanzhong", 124, 124, runningFrame},
        {"ui_wudixingyunxing_xingxing", 90, 90, pictured("star")},
        {"ui_chaojixingyunxing", 260, 60, lettered("超级幸运星")},
        {"ui_reward_yilingqu", 84, 40, stamped("已领取", "#2f8f22")},
        {"ui_xingyunxing_huojiangmingdan", 150, 36, lettered("获奖名单")},
    };
}

const ListedAtlas atlas{"ui/ui_rewards", textures};

}  // namespace
