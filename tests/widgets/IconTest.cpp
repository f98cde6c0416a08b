/*
 * Checks how icons and bag widgets change when they are given new data, without a stage or a
 * running game. The fixture registers blank textures of different sizes under short names, and the
 * tests read positions, sizes and child counts to see which picture is in use and what was left
 * behind.
 */
#include <gtest/gtest.h>
#include "game/widgets/BagWidget.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/Res.h"

struct Icons : testing::Test {
    void SetUp() override {
        auto assets = create<AssetManager>();
        // The sizes differ so that a position tells which picture was centred on the 90 wide
        // ground. Four bytes go to a pixel.
        for (auto [name, size] : {std::pair{"ground", 90}, {"sword", 80}, {"frame", 90}, {"hero", 100}, {"sign", 30}})
            assets->addTexture(name, Texture::fromPixels(size, size, std::vector<std::uint8_t>(size_t(size * size * 4))));
        instance<MainAssets>().managers = {assets};
    }
    static Ref<IconData> data(const char* picture, const char* frame, const char* sign, const char* num, const char* name,
                              bool button) {
        auto icon = create<IconData>();
        icon->GroundTrue = "ground";
        icon->IconTrue = picture;
        icon->QualityTrue = frame;
        icon->HeroSignTrue = sign;
        icon->Num = num;
        icon->Name = name;
        icon->ButtonModel = button;
        return icon;
    }
};

TEST_F(Icons, areRebuiltInPlace) {
    auto icon = create<BaseIcon>(data("hero", "frame", "sign", "Lv 3", "赵云", true));
    // Centred on the ground: (90 - 100) / 2 = -5. The sword below gives (90 - 80) / 2 = 5.
    EXPECT_EQ(icon->iconImage->x(), -5);
    EXPECT_TRUE(icon->qualityButton->visible && icon->touchable);
    auto picture = icon->iconImage;

    icon->updata(data("sword", "frame", "", "", "剑", false));
    EXPECT_EQ(icon->iconImage, picture);
    // A point serves here to compare two unrelated numbers in one check, the left edge and the
    // width.
    EXPECT_EQ((Point{picture->x(), picture->width()}), (Point{5, 80}));
    EXPECT_FALSE(icon->heroSignImage);
    EXPECT_TRUE(icon->qualityImage->visible && !icon->qualityButton->visible && !icon->touchable);
    EXPECT_EQ(icon->text_Num->text(), "Lv 3") << "stays until there is another";
    EXPECT_EQ((Point{icon->text_Num->y(), icon->text_Name->x()}), (Point{55, -25}));

    icon->updata(data("unknown", "", "", "x 2", "", true));
    EXPECT_FALSE(icon->qualityButton);
    // Null data empties the icon altogether, and the next data must build every part again.
    icon->updata(nullptr);
    EXPECT_EQ(icon->count(), 0);
    icon->updata(data("sword", "frame", "sign", "x 2", "剑", false));
    EXPECT_EQ(icon->count(), 7);
}
TEST_F(Icons, keepTheirCountUntilItIsTakenAway) {
    auto cell = create<Sprite>();
    auto widget = create<BagWidget>();
    cell->add(widget);
    auto sword = create<Goods>();
    sword->picture = "sword";
    widget->setWidgetData(sword);
    EXPECT_EQ(widget->width(), 80);
    EXPECT_FALSE(widget->widget()) << "goods are nobody's item";
    for (int count : {3, 5})
        widget->WidgetNumberToTextField(count, 10, 55, "x ");
    EXPECT_EQ(widget->_textFontNumber->text(), "x 3");
    std::exchange(widget->_textFontNumber, nullptr)->dispose();
    widget->WidgetNumberToTextField(5, 10, 55, "x ");
    EXPECT_EQ(widget->_textFontNumber->text(), "x 5");
    // The number is a child of the cell, beside the widget and not inside it. New data for the
    // widget must therefore take it out of the cell as well.
    EXPECT_EQ(cell->count(), 2);

    auto unseen = create<Goods>();
    unseen->picture = "unknown";
    widget->setWidgetData(unseen);
    EXPECT_EQ(widget->width(), 0) << "nothing stays of the sword";
    EXPECT_EQ(cell->count(), 1);

    widget->WidgetNumber(4);
    EXPECT_EQ(cell->count(), 2);
    widget->setWidgetData(sword);
    EXPECT_EQ(cell->count(), 1);
}
