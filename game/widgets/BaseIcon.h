#pragma once
#include "engine/controls/Layout.h"
#include "game/tables/Goods.h"
#include "game/tables/HeroData.h"
#include "game/widgets/IconData.h"

// Goods, a reward or a hero, wherever one is shown small: ground, picture, frame, sign, count and name, one above the other.
// It can be given another descriptor at any time.
class BaseIcon : public Sprite {
public:
    explicit BaseIcon(Ref<IconData> value = nullptr) : shown(std::move(value)) {}
    void updata(Ref<IconData> value);  // none: empties it
    const Ref<IconData>& data() const { return shown; }

    // Screens may move and restyle these. One that has nothing to show is not there.
    Ref<Image> groundImage, iconImage, qualityImage, heroSignImage;
    Ref<Button> qualityButton;  // the frame when a press acts, else qualityImage
    Ref<TextField> text_Num, text_Name;

protected:
    void construct() override;

private:
    void layer(Ref<Image>& image, std::string_view texture, int index = -1);
    void text(Ref<TextField>& field, std::string_view text, double width, double size, Align align);
    void place();
    void touched(Ref<Touch> touch);
    Ref<IconData> shown;
};
inline Made<BaseIcon> icon(Ref<IconData> data) { return make<BaseIcon>(std::move(data)); }

void frameIcon(IconData& icon, int quality);  // gives it the ground and the frame that goods of this quality have

// What most icons show: the picture and frame of goods, or a hero's portrait, with a text such as "x 5" or "Lv 1".
Ref<IconData> goodsIcon(const Goods& goods, std::string num = "");
Ref<IconData> heroIcon(const HeroData& hero, std::string num = "");
// A reward as the tables name it: a `RewardKind` or a type of goods, and the count or the hero's type. None when no table knows
// it.
Ref<IconData> rewardIcon(int kind, int countOrHero);
Ref<IconData> plainIcon(int kind, std::string picture, std::string name, int count);  // in the frame of the lowest quality
// Coins, diamonds, lucky stars or stamina, large and in the plain frame, whatever the table of goods holds. None for other kinds.
Ref<IconData> largeMoneyIcon(int kind, int count);

// Marks a cell of the bag that is chosen to be sold.
class SelectIcon : public Sprite {
public:
    CONTROL(mark, image("ui_gongyong_kexuanzhuangtai").untouchable());
};

// Goods in their frame that nobody can touch: to fly across the screen.
class ViewWidget : public Sprite {
public:
    explicit ViewWidget(const Ref<Goods>& widgetData, bool quality = true);
    void setData(const Ref<Goods>& v);  // none changes nothing
private:
    Ref<Image> frame, picture = create<Image>();
};

// The look of a row that tells a goal and its reward.
class ListItemRenderBase : public Sprite {
public:
    CONTROL(leftHalf, image("ui_rongyupaizi_di").size(325, 104).untouchable());
    CONTROL(icon, image("ui_tubiao_rongyu1").at(14, 5).size(98, 90).untouchable());
    CONTROL(rightHalf, image("ui_rongyupaizi_di").at(640, 0).size(325, 104).mirrored().untouchable());
    CONTROL(title, label(28, 0xFFFF00).at(165, 8).size(323, 44));
    CONTROL(caption, label(20).at(115, 56).size(423, 36));
    CONTROL(goodsFrame, image("ui_gongyong_90wupingkuang").at(541, 5).size(90, 91).untouchable());
    CONTROL(goodsIcon, image("icon_10101").at(542, 5).size(89, 90).untouchable());
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").at(541, 6).size(90, 91).untouchable());
    CONTROL(values, label(21).at(548, 62).size(87, 32).left());
    CONTROL(okReceive, image("ui_gongyong_jianglilingqu").at(548, 26).size(77, 32).untouchable());
};
