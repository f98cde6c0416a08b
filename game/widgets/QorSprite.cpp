/*
 * Puts grounds behind panels: a single dimmed picture whose tap can be passed to
 * onCloseBackground, or a fixed carpet of tiles. The tiles read one shared touch setting while
 * they are made, so it has to be set before the backdrop is created.
 */
#include "game/widgets/QorSprite.h"
#include "engine/assets/AssetManager.h"
#include "engine/display/Stage.h"
#include "game/framework/Assets.h"
#include "game/framework/Constants.h"
#include "game/framework/QorSession.h"

void QorSprite::showBackground(bool isClickColse, double x, double y, double maxWidth, double maxHeight) {
    // A repeated call replaces the ground, so dimmed layers do not pile up.
    if (background) background->dispose();
    auto* stage = session().layerChat->stage();
    if (!stage) missing("the stage");
    const auto& screen = constants();
    const Point doubled{stage->stageWidth() * 2, stage->stageHeight() * 2};
    background = assets().getImage("Alpha_Backgroud");
    background->setAlpha(0.5);
    background->setWidth(maxWidth != 0 ? maxWidth * screen.scale : doubled.x);
    background->setHeight(maxHeight != 0 ? maxHeight * screen.scale : doubled.y);
    // Centres the doubled ground: with a screen and a stage both 1000 wide it starts at (1000 -
    // 2000) / 2 = -500.
    if (x == 0) background->setX((screen.FullScreenWidth - doubled.x) / 2);
    if (y == 0) background->setY((screen.FullScreenHeight - doubled.y) / 2);
    add(background, 0);
    background->touchable = isClickColse;
    if (isClickColse) background->listen(Event::touch, {this, &QorSprite::touched});
}
void QorSprite::touched(Event& event) {
    auto& touch = *event.data.object<Touch>();
    // Reacts to the release only, and only if the touch still counts as a tap.
    if (touch.phase == Touch::ended && touch.canTap()) onCloseBackground();
}
void QorSprite::setToCenter() {
    auto& c = constants();
    setPlace((c.FullScreenWidth - width()) / 2 * c.scale, (c.FullScreenHeight - height()) / 2 * c.scale);
}

bool& QorUIBackGround::isTouchable() {
    struct Setting : Object {
        bool on = false;
    };
    return instance<Setting>().on;
}
QorUIBackGround::QorUIBackGround() {
    // Steps of at most 164 down and 320 across stay below the tile size of 165 by 321, so
    // neighbours overlap and leave no gaps.
    for (double y : {-156, 1, 165, 320, 480, 638})
        for (double x : {-316, 0, 320, 640, 956}) {
            auto tile = create<Image>(getTexture("ui_gongyong_dianquanheng_di"));
            tile->setPlace(x, y);
            tile->setSize(321, 165);
            tile->touchable = isTouchable();
            add(tile);
        }
}
