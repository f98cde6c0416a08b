// The art of paying for diamonds.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_danyuange", 491, 121, sideTab(false)},
        {"ui_danyuange_liang", 491, 121, sideTab(true)},
        {"ui_MYCARD", 130, 120, pictured("card")},
        {"ui_chongzhijiekou_01", 90, 90, pictured("coins gold 6")},
        {"ui_chongzhijiekou_02", 90, 90, pictured("card purple")},
        {"ui_chongzhijiekou_03", 90, 90, pictured("card")},
        {"ui_chongzhijiekou_04", 90, 90, pictured("moneyBag")},
    };
}

// The atlas takes the function, not a finished list. The pack below repeats each name above except
// ui_MYCARD, so the two lists have to be kept in step when a texture is renamed. The lit and the
// unlit tab share one size, so that one can replace the other without a shift.
const ListedAtlas atlas{"ui/ui_store", textures};

// This pack comes and goes with the payment screens.
const CopiedAtlas pack{"newUi/chongzhi/chongzhi",
                       {
                           "ui_danyuange",
                           "ui_danyuange_liang",
                           "ui_chongzhijiekou_01",
                           "ui_chongzhijiekou_02",
                           "ui_chongzhijiekou_03",
                           "ui_chongzhijiekou_04",
                       }};

}  // namespace
