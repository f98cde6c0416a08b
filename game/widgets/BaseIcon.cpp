/*
 * Draws an icon from a descriptor and builds descriptors for goods, heroes and rewards. The
 * builders fill an IconData, and updata turns it into display objects: layer and text make, change
 * or drop the parts, then place arranges them by their final sizes. Parts are kept between
 * updates, so a new descriptor reuses what is already there. The descriptor's ButtonModel decides
 * whether the icon takes touches, and touched reads the same descriptor to choose what a press
 * opens.
 */
#include "game/widgets/BaseIcon.h"
#include "engine/display/Stage.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/framework/View.h"
#include "game/tables/Story.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/Res.h"

static constexpr double nameWidth = 140;

void BaseIcon::construct() {
    listen(Event::touch, {this, &BaseIcon::touched});
    // The constructor only stores the descriptor; this is where it is first drawn.
    updata(shown);
}
void BaseIcon::updata(Ref<IconData> value) {
    shown = value;
    if (!value) {
        removeAll(true);
        // The references have to go along with the children, since layer and text make a part only
        // when its reference is null and would otherwise change objects that are no longer on
        // display.
        for (auto* image : {&groundImage, &iconImage, &qualityImage, &heroSignImage})
            *image = nullptr;
        qualityButton = nullptr;
        text_Num = nullptr;
        text_Name = nullptr;
        return;
    }
    layer(groundImage, value->GroundTrue, 0);
    layer(iconImage, value->IconTrue);
    bool hadFrame = bool(qualityImage);
    layer(qualityImage, value->QualityTrue);
    if (qualityImage) {
        // The button exists exactly as long as the frame image does. It is made when the frame
        // first appears, takes over its texture and size on each update, and goes when the frame
        // goes. Just one of the two is visible, depending on ButtonModel.
        if (!hadFrame) {
            qualityButton = create<Button>();
            addUnder(qualityButton, *qualityImage);
        }
        qualityButton->setUpState(qualityImage->texture());
        qualityButton->setSkinSize(qualityImage->width(), qualityImage->height());
        qualityButton->visible = value->ButtonModel;
        qualityImage->visible = !value->ButtonModel;
    } else if (hadFrame)
        std::exchange(qualityButton, nullptr)->dispose();
    layer(heroSignImage, value->HeroSignTrue);
    text(text_Num, value->Num, 100, 21, Align::left);
    text(text_Name, value->Name, nameWidth, 16, Align::center);
    touchable = value->ButtonModel;
    // Has to come last, because it measures the parts that were made or resized above.
    place();
}
void BaseIcon::layer(Ref<Image>& image, std::string_view texture, int index) {
    if (texture.empty()) {
        if (image) std::exchange(image, nullptr)->dispose();
        return;
    }
    if (!image) {
        image = create<Image>();
        add(image, index);
    }
    // The texture may differ in size from the one before, so the image is fitted to it again;
    // place depends on that size.
    image->setTexture(getTexture(texture));
    image->fitTexture();
}
void BaseIcon::text(Ref<TextField>& field, std::string_view text, double width, double size, Align align) {
    if (text.empty()) return;  // an earlier text stays
    if (!field) {
        field = create<TextField>(width, 30, "",
                                  TextFormat{.size = size, .colour = 0xE6E5D1, .outline = 0x1C1020, .outlineWidth = 3});
        field->setAlign(align);
        field->touchable = false;
        add(field);
    }
    field->setText(text);
}
void BaseIcon::place() {
    constexpr double usualSide = 90;
    if (heroSignImage) heroSignImage->setPlace(40, 38);
    if (!iconImage) {
        if (text_Num) text_Num->setPlace(3, 60);
        if (text_Name) text_Name->setPlace(-26, 86);
        return;
    }
    // Centres the picture in the frame, or in a square of the usual side without one. A picture of
    // 80 by 80 in a frame of 90 by 90 goes to (5, 5); the name, 140 wide, then starts at 5 + (80 -
    // 140) / 2 = -25 and so is centred under the picture.
    const Point frame = qualityImage ? Point{qualityImage->width(), qualityImage->height()} : Point{usualSide, usualSide};
    iconImage->setPlace(std::floor((frame.x - iconImage->width()) / 2), std::floor((frame.y - iconImage->height()) / 2));
    const Box picture = iconImage->bounds(this);
    if (text_Num) text_Num->setPlace(3, picture.bottom() - text_Num->height());
    if (text_Name) text_Name->setPlace(picture.x + std::floor((picture.w - nameWidth) / 2), picture.bottom() - 1);
}

void BaseIcon::touched(Ref<Touch> touch) {
    if (!touch->isPress() || !shown || !shown->ButtonModel) return;
    if (shown->IconType == IconData::ofHero) Clickable::addTips("HERO_PROPERTY_INFO");
    // Goods have an IconType of zero; for other types IconId is no goods type and must not be
    // looked up here. An id that the goods table lacks opens nothing.
    auto row = shown->IconType ? nullptr : Goods::goods().getValue(shown->IconId);
    if (row) ItemInfo::show(*row);
}

void frameIcon(IconData& icon, int quality) {
    icon.GroundTrue = Res::getQualityGroundTextures(quality);
    icon.QualityTrue = Res::getQualityToolTextures(quality);
}
Ref<IconData> goodsIcon(const Goods& goods, std::string num) {
    auto data = create<IconData>();
    data->IconId = goods.type;
    data->IconTrue = goods.picture;
    frameIcon(*data, goods.quality);
    data->Name = goods.name;
    data->Num = std::move(num);
    return data;
}
Ref<IconData> heroIcon(const HeroData& hero, std::string num) {
    auto data = create<IconData>();
    auto look = RoleShow::hash().getValue(hero.show);
    data->IconType = IconData::ofHero;
    data->IconId = hero.type;
    // Without a row for the hero's look the picture name stays empty, so layer makes no picture
    // and place falls back on its fixed positions.
    data->IconTrue = look ? look->photo : "";
    data->QualityTrue = Res::getQualityHeroTextures(hero.quality);
    data->Name = hero.name;
    data->Num = std::move(num);
    return data;
}
Ref<IconData> rewardIcon(int kind, int countOrHero) {
    if (kind == RewardKind::hero) {
        auto hero = HeroData::hero().getValue(countOrHero);
        return hero ? heroIcon(*hero, "x 1") : nullptr;
    }
    // The goods table comes first, and the built-in currency pictures serve only for kinds it
    // lacks. The result can be null, which updata takes as an order to empty the icon.
    auto goods = Goods::goods().getValue(kind);
    return goods ? goodsIcon(*goods, "x " + amountText(countOrHero)) : largeMoneyIcon(kind, countOrHero);
}
Ref<IconData> plainIcon(int kind, std::string picture, std::string name, int count) {
    auto data = create<IconData>();
    data->IconId = kind;
    data->IconTrue = std::move(picture);
    frameIcon(*data, QorGlobalDef::QUALITY_ONE);
    data->Name = std::move(name);
    data->Num = "x " + amountText(count);
    return data;
}
Ref<IconData> largeMoneyIcon(int kind, int count) {
    static constexpr struct {
        int kind;
        const char *picture, *name;
    } currencies[] = {
        {RewardKind::coins, "ui_tubiao_jinbi_da", "buyMoney"},
        {RewardKind::diamonds, "ui_tubiao_zuanshi_da", "buyDiamond"},
        {RewardKind::luckyStars, "ui_wudixingyunxing_xingxing", "buyLucky"},
        {RewardKind::stamina, "icon_7", "buyFatigue"},
    };
    for (auto& known : currencies) {
        if (known.kind == kind) return plainIcon(kind, known.picture, Langue::getLangue(known.name), count);
    }
    return nullptr;
}

ViewWidget::ViewWidget(const Ref<Goods>& widgetData, bool quality) {
    // Added before the picture so that it lies beneath it, and made before setData, which gives it
    // its texture. Without the quality flag it stays null.
    if (quality) add(frame = create<Image>());
    add(picture);
    touchable = false;
    setData(widgetData);
}
void ViewWidget::setData(const Ref<Goods>& v) {
    if (!v) return;
    if (frame) frame->setTexture(Res::getQualityToolTexture(v->quality));
    picture->setTexture(getTexture(v->picture));
}
