/*
 * Gathers the textures by subject into sheets, one atlas each, and holds looks that they share. A
 * look is a closure: it fixes its art, words and colours when it is made and gets pen and size
 * only when its atlas is drawn. catalogue() ends by building packs out of copies from the sheets,
 * matched by name.
 */
#include "sandbox/content/Catalogue.h"

#include "sandbox/content/Icons.h"

#include <algorithm>
#include <map>
#include <set>

Look pictured(const std::string& art, double size) {
    // The icon is fetched once, when the look is made. The origin moves to the middle and the
    // scale follows the shorter side: 72 by 72 at size 1 gives 72 / 76, about .95.
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        Placed here(pen, {w / 2, h / 2, std::min(w, h) / 76 * size});
        soft(pen, draw, 2.4, 1, 2, .45, PICTURE_SHADOW);
        draw(pen);
    };
}

Look pressed(ButtonLook look, const std::string& label) {
    return [=](Pen pen, double w, double h) {
        // A lit button keeps 5 pixels free at each side, the others 3. A plain one in 150 by 64
        // becomes 144 by 57 and leaves 5 below.
        const double side = look.kind == ButtonKind::lit ? 5 : 3;
        if (label.empty()) button(pen, side, 2, w - 2 * side, h - 7, look);
        else labelledButton(pen, side, 2, w - 2 * side, h - 7, label, (h - 7) * .42, look);
    };
}

Look menuEntry(const std::string& art, const std::string& caption) {
    return [=, draw = icon(art)](Pen pen, double w, double) { menuButton(pen, w / 2, 36, draw, caption); };
}

Look lettered(const std::string& words, const std::vector<Colour>& colours, const char* font) {
    return [=](Pen pen, double w, double h) {
        // The height sets the size unless the words are too long. 90 by 32 allows 23.04 by height;
        // words that measure 2 at size 1 would fit up to 42.44, so 23.04 wins. The h * .16 taken
        // off the width leaves room for the rim.
        const double size = std::min(h * .72, (w - h * .16) / textWidth(pen, words, 1, {.font = font}));
        text(pen, words, w / 2, h / 2, size, {.colour = colours, .font = font, .rim = "#4f1c0c", .rimWidth = size * .15});
    };
}

Look titled(const std::string& words, RibbonKind kind) {
    return [=](Pen pen, double w, double h) { ribbon(pen, w / 2, 3, w - 48, h * .76, words, h * .42, kind); };
}

Look partOf(double x, double y, double wholeWidth, double wholeHeight, Look whole) {
    return [=](Pen pen, double, double) {
        // The shift brings the point x, y of the whole to the texture's corner; the texture's
        // edges cut off the rest.
        Placed here(pen, {-x, -y});
        whole(pen, wholeWidth, wholeHeight);
    };
}

std::vector<Sheet> catalogue() {
    std::vector<Sheet> sheets{
        {"ui/ui_frames", frameTextures()}, {"ui/ui_boards", boardTextures()}, {"ui/ui_buttons", buttonTextures()},
        {"ui/ui_signs", signTextures()}, {"ui/ui_city", cityTextures()}, {"ui/ui_cards", cardTextures()},
        {"ui/ui_activities", activityTextures()}, {"ui/ui_map", mapTextures()}, {"ui/ui_worldmap", worldTextures()},
        {"fight/ui_fight", battleTextures()}};
    // Packs that come and go with their screens hold copies of what these need.
    static const std::map<std::string, std::set<std::string>> packs{
        {"loginUi/ui",
         {"ui_district_transparent_bottom", "ui_district_transparent_bottom1", "ui_district_genghuanxuanqu",
          "ui_district_iocn_xinqu", "ui_district_iocn_huobao", "ui_district_iocn_jijiangkaifang", "ui_yonghuzhuce_button2",
          "ui_yonghuzhuce_wenbentiao", "ui_yonghuzhuce_yuanquan1", "ui_yonghuzhuce_yuanquan2", "ui_button_tiebaomutouanjian",
          "ui_button_tiebaomutouanjian_liang", "ui_button_tiebaomutouanjian_chang", "ui_Setup_button_tiebian", "ui_wudixingyunxing_xingxing_goumaikuang1",
          "ui_wudixingyunxing_xingxing_goumaikuang2", "ui_gongyong_di_9gongge", "ui_Setup_title", "ui_Buyingdiamond_title",
          "ui_Buyingdiamond_button_guanbi", "ui_gongyong_dianquanheng_di", "ui_gongyong_yibanmubanhentiao",
          "ui_gongyong_hero_pub_9gongge_article", "ui_button_Password_back_Send1", "ui_button_Password_back_Send2",
          "ui_button_Password_back_Send3"}},
        {"newUi/chongzhi/chongzhi",
         {"ui_dimian", "ui_danyuange", "ui_kahaoshurudi", "ui_chongzhijiekou_01", "ui_chongzhijiekou_02", "ui_chongzhijiekou_03",
          "ui_chongzhijiekou_04", "ui_Buyingdiamond_button_guanbi", "ui_button_tiebaomutouanjian"}}};
    // Packs draw only on the sheets present here. If finished packs counted too, a texture that
    // both packs name, such as ui_Buyingdiamond_button_guanbi, would come twice into the second.
    const size_t whole = sheets.size();
    for (auto& [path, names] : packs) {
        Sheet pack{path, {}};
        for (size_t i = 0; i < whole; ++i) {
            for (auto& texture : sheets[i].textures) {
                // A name that no sheet holds is passed over without an error.
                if (names.contains(texture.name)) pack.textures.push_back(texture);
            }
        }
        sheets.push_back(pack);
    }
    return sheets;
}
