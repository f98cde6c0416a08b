/*
 * Opens a dialog that plays an effect, lets the won icons spring out of it and closes itself. The
 * static show functions fill an AwardEffect and pass it as the dialog's parameter; open() stores
 * it and calls play(). From there the clip drives the rest: one callback brings out the icons, and
 * its end closes the dialog. A tap closes it sooner, but not before the icons are out.
 * STOP_CITY_ANIMATABLE in open() is answered by PLAY_CITY_ANIMATABLE in close().
 */
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "engine/core/Text.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/SoundManager.h"
#include "game/widgets/HeroShow.h"
#include "game/widgets/TitleRibbon.h"

CLASS(GetGoodsAwardEffectDia)

void GetGoodsAwardEffectDia::showAward(Icons icons, double al) {
    auto effect = create<AwardEffect>();
    effect->vector = std::move(icons);
    dialogs().open<GetGoodsAwardEffectDia>(effect, {.al = al});
}

static Ref<AwardEffect> heroEffect(GetGoodsAwardEffectDia::Icons icons, double rise) {
    auto effect = create<AwardEffect>();
    effect->vector = std::move(icons);
    effect->effectName = "effect_037";
    effect->effectSound = "effect_037";
    effect->effectFrame = 854;
    effect->veil = 0.8;
    effect->effectPoint = {Constants::standardWidth / 2, Constants::standardHeight / 2 - rise};
    return effect;
}
void GetGoodsAwardEffectDia::showHero(Icons icons, double rise) {
    dialogs().open<GetGoodsAwardEffectDia>(heroEffect(std::move(icons), rise));
}
void GetGoodsAwardEffectDia::showRecruit(const Ref<HeroData>& hero) {
    auto icon = heroIcon(*hero, fmt::format("Lv {}", hero->level));
    auto effect = heroEffect({icon}, 0);
    effect->recruit = hero;
    dialogs().open<GetGoodsAwardEffectDia>(effect);
}

Point GetGoodsAwardEffectDia::screen() const {
    // Dividing by the scale turns the screen's size into the dialog's units: at scale 2, a width
    // of 1920 becomes 960.
    double scale = constants().dialogScale();
    return {constants().FullScreenWidth / scale, constants().FullScreenHeight / scale};
}
void GetGoodsAwardEffectDia::init() {
    quad = create<Quad>(screen().x, screen().y, 0x03081F);  // a tap anywhere
    quad->setAlpha(0);
    add(quad);
    addClickFun(this, &GetGoodsAwardEffectDia::tapped);
}
void GetGoodsAwardEffectDia::open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) {
    Dialog::open(container, parameter, std::move(okFun), std::move(cancelFun));
    // Must be set before play(), which reads everything from it.
    effect = parameter.as<Ref<AwardEffect>>();
    play();
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
}
void GetGoodsAwardEffectDia::close() {
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
    Dialog::close();
}
void GetGoodsAwardEffectDia::tapped() {
    if (!iconsShown) return;  // a quick tap must not hide what was won
    instance<SoundManager>().stopSound(effect->effectSound);
    quad->removeFromParent();
    close();
}

void GetGoodsAwardEffectDia::play() {
    playSound(effect->effectSound);
    juggler().tween(quad.get(), 0.5).to(property::alpha, effect->veil);
    const Point middle{Constants::standardWidth / 2, Constants::standardHeight / 2};
    const Point at = effect->effectPoint.value_or(middle);
    clip = animations().create(effect->effectName, assetMgr());
    // Effect points are measured in the design space, but the clip is placed on the whole screen.
    // What carries over is the distance from the middle: a point 50 above the design middle lands
    // 50 above the screen's middle, whatever the screen's size.
    clip->setPlace(at.x - middle.x + screen().x / 2, at.y - middle.y + screen().y / 2);
    clip->touchable = false;
    add(clip);
    clip->playLooping(effect->effectName);
    clip->addCallback({this, &GetGoodsAwardEffectDia::showIcons}, effect->effectFrame);
    if (!assetMgr().getTextureAtlas(effect->effectName)) return;  // nothing to see but the icons: they wait for a tap
    auto ended = [this] {
        clip->dispose();
        close();
    };
    clip->animationComplete.add({this, ended}, true);
}
void GetGoodsAwardEffectDia::showIcons() {
    constexpr double iconHeight = 100, belowFigure = 200, rowHeight = 130;
    iconsShown = true;
    if (effect->recruit) showRecruitsFigure();
    const std::span<const Ref<IconData>> rewards = effect->vector;
    // With no icons, size() - 1 below would wrap round to a huge number.
    if (rewards.empty()) return;
    // A row takes as many icons as fit, and the icons are spread evenly over the rows. On a width
    // of 960 nine fit; ten icons then make (10 - 1) / 9 + 1 = 2 rows of (10 - 1) / 2 + 1 = 5, not
    // nine and one.
    const size_t mostInARow = size_t(screen().x / iconStep);
    const size_t rows = (rewards.size() - 1) / mostInARow + 1;
    const size_t rowLength = (rewards.size() - 1) / rows + 1;
    const double middle = std::trunc((screen().y - iconHeight) / 2) + (effect->recruit ? belowFigure : 0);
    // The rows are centred on `middle`: two rows begin 65 above it, three begin 130 above.
    double y = middle - double(rows - 1) * rowHeight / 2;
    for (size_t first = 0; first < rewards.size(); first += rowLength) {
        showRow(rewards.subspan(first, std::min(rowLength, rewards.size() - first)), y);
        y += rowHeight;
    }
}
// All start at one place and spring out to the right and to the left in turn, so that they end as a row in the middle.
void GetGoodsAwardEffectDia::showRow(std::span<const Ref<IconData>> rewards, double y) {
    const double offCentre = rewards.size() % 2 == 0 ? iconStep / 2 : -iconStep / 2;
    for (size_t i = 0; i < rewards.size(); ++i) {
        auto icon = create<BaseIcon>(rewards[i]);
        icon->setPlace(std::trunc((screen().x + offCentre - icon->width()) / 2), y);
        add(icon);
        // Icons 0 and 1 have none before them on their side and travel 50; icons 2 and 3 have one
        // and travel 150. Neighbours therefore end 100 apart.
        const size_t nearerOnItsSide = i / 2;
        const double way = iconStep / 2 + double(nearerOnItsSide) * iconStep;
        const double end = i % 2 == 0 ? icon->x() + way : icon->x() - way;
        juggler().tween(icon.get(), 1).to(property::x, end).ease(ease::outElastic);
    }
}
void GetGoodsAwardEffectDia::showRecruitsFigure() {
    constexpr double feetBelowMiddle = 110, titleAboveMiddle = 280, fullScale = 1.7, leapSeconds = 0.5;
    Point middle{screen().x / 2, screen().y / 2};
    auto figure = make<HeroShow>().at(middle.x, middle.y + feetBelowMiddle).untouchable().it;
    add(figure);
    figure->updateHero(effect->recruit);
    // The tween scales the HeroShow and not the clip inside it, so a figure whose art arrives late
    // appears at the scale reached by then.
    figure->setScale(0.1);
    juggler()
        .tween(figure.get(), leapSeconds)
        .to(property::scaleX, fullScale)
        .to(property::scaleY, fullScale)
        .ease(ease::outBack);
    auto welcome = Langue::filled("heroRecruited", effect->recruit->name);
    add(make<TitleRibbon>(welcome).at(middle.x, middle.y - titleAboveMiddle).untouchable());
    playSound(effect->recruit->sound, true);
}
