/*
 * Covers the screen during a wait, with one shared overlay for all callers. init() builds the
 * parts, start() lays them out for the present stage size and sets them moving, and remove() ends
 * both tweens and takes the overlay off the stage. Calls are not counted: a second add() starts
 * afresh, and one remove() ends it.
 */
#include "game/widgets/ShowLoader.h"
#include <numbers>
#include "engine/device/Application.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/Assets.h"
#include "game/widgets/RollTips.h"

void ShowLoader::init() {
    veil = assets().getImage("Alpha_Backgroud");
    veil->setAlpha(0.6);
    ground = assets().getImage("WaitingBG");
    ground->setScale(constants().scale);
    label = create<TextField>(200, 24, "", TextFormat{.size = 18});
    label->touchable = false;
    label->setScale(constants().scale);
    load = create<Sprite>();
    load->touchable = false;
    load->setScale(constants().scale);
    auto circle = assets().getImage("LoadingICO");
    // The picture is moved back by half its size, so the origin of its holder is the middle of the
    // circle and turning the holder spins it on the spot.
    circle->setPlace(-circle->width() / 2, -circle->height() / 2);
    load->add(circle);
    Sprite::add(veil);
    Sprite::add(ground);
    Sprite::add(label);
    Sprite::add(load);

    // The input beneath keeps its focus, and would send its form once more.
    auto holdBackEnter = [](Key& key) {
        if (shown() && key.code == Key::enter) key.handled = true;
    };
    // The handler stays registered while the overlay is hidden, which is why it asks shown()
    // before it swallows the key.
    application().onKeyDown.add({this, holdBackEnter});
}
void ShowLoader::add(std::string_view text) {
    // Ends the tweens of an overlay that is still up. Otherwise a second turn and a second fade
    // would run beside the first ones.
    remove();
    instance<ShowLoader>().start(text);
}
void ShowLoader::start(std::string_view text) {
    auto stage = application().stage();
    const double x = stage->stageWidth() / 2;
    const double y = stage->stageHeight() / 2 - label->height();
    veil->setSize(constants().FullScreenWidth, constants().FullScreenHeight);
    label->setText(text);
    load->setRotation(0);
    load->setPlace(x, y);
    label->setPlace(x - label->width() / 2, y + load->height() / 2);
    stage->add(this);
    if (auto& tip = instance<RollTips>(); tip.parent()) stage->addUnder(this, tip);  // which can still be read
    doubleTaps().screenChanged();                                                    // a near server answers between the halves

    // The ground comes only when the wait is long enough to be noticed. Else it would flash with every request.
    constexpr double noticedAfter = 0.3, fadeSeconds = 0.2;
    // The middle between the top of the circle and the foot of the text. With the circle at 300,
    // 60 high, and a text 24 high, that is (270 + 354) / 2 = 312.
    const double middle = (load->y() - load->height() / 2 + label->y() + label->height()) / 2;
    ground->setPlace(x - ground->width() / 2, middle - ground->height() / 2);
    ground->setAlpha(0);
    juggler().tween(ground.get(), fadeSeconds).after(noticedAfter).to(property::alpha, 1);

    constexpr double secondsATurn = 1.5;
    constexpr int endless = 99999;
    // At 1.5 seconds a turn this lasts more than 41 hours, so in practice remove() is what ends
    // it.
    juggler().tween(load.get(), secondsATurn).to(property::rotation, 2 * std::numbers::pi).repeat(endless);
}
void ShowLoader::remove() {
    if (!shown()) return;
    auto& self = instance<ShowLoader>();
    juggler().removeTweens(self.load.get());
    juggler().removeTweens(self.ground.get());
    self.removeFromParent();
}
// Asks whether the overlay exists before fetching it, so a mere question or a needless remove()
// does not build one.
bool ShowLoader::shown() { return Instances::has<ShowLoader>() && instance<ShowLoader>().parent(); }
