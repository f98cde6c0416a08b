/*
 * Builds the town's picture and turns touches on it into clicks on buildings. construct adds
 * things from back to front: sky and clouds, houses, guard and arrow, then the labels, which need
 * the houses to exist. A Building shrinks while it is pressed and raises its onClick when let go;
 * the container passes that on through its own onClick, to which CityFace listens. moveX extends
 * the scrolling so that the arrow stays in view.
 */
#include "game/features/city/HouseContainer.h"
#include "engine/core/Clock.h"
#include "engine/display/TextField.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/Constants.h"
#include "game/framework/Langue.h"
#include "game/player/DisparkControl.h"

namespace {

constexpr double arrowX = 960 + 750, arrowY = 577, arrowGap = 40;

// In drawing order. `label` is the place of its name in the list of names. Another picture of the town brings a list of its own
// places, "town_places".
struct Place {
    // Serves as texture or animation name, as the control's name and as the key CityFace compares,
    // so a change must be made in all these places.
    const char* name;
    // Chooses between an animated House and a still HouseImage.
    bool moves;
    double x, y;
    int label;
    double labelX, labelY;
};
// clang-format off
constexpr Place places[] = {
    {"effcet_society_house", false, 110, 146, 1, 258, 173},
    {"effcet_lion_house", false, 623, 150, 4, 617, 255},
    {"effcet_pvp_house", false, 929, 230, 6, 1137, 272},
    {"effcet_transcript_house", true, 1416, 154, 8, 1614, 248},
    {"effcet_shop_house", true, 23, 330, 0, 147, 395},
    {"effcet_magicball_house", true, 271, 387, 2, 448, 416},
    {"effcet_hecheng", true, 603, 478, 3, 591, 491},
    {"effcet_hero_house", true, 845, 419, 5, 1074, 442},
    {"effcet_tavern_house", true, 1219, 407, 7, 1382, 442},
    {"effcet_mainline_house", true, 1542, 427, 9, 1608, 434},
};
// clang-format on

constexpr const char* labelNames[] = {"house_label_0", "house_label_1", "house_label_2", "house_label_3", "house_label_4",
                                      "house_label_5", "house_label_6", "house_label_7", "house_label_8", "house_label_9"};

}  // namespace

void Building::pressBy(DisplayObject& object) { object.listen(Event::touch, {this, &Building::touched}); }
void Building::touched(Event& event) {
    auto& touch = *event.data.object<Touch>();
    if (touch.phase == Touch::began && !mIsDown) return press(touch);
    if (!mIsDown) return;
    // Pulled too far to be a tap. restore() clears mIsDown, so the later end of this touch is
    // ignored and raises no click.
    if (touch.phase == Touch::moved && std::abs(int(touch.at.x) - _oldPos) > pullLimit) restore();
    if (touch.phase != Touch::ended) return;
    restore();
    if (!touch.cancelled) onClick.raise(*this);
}
void Building::press(const Touch& touch) {
    mIsDown = true;
    _oldPos = int(touch.at.x);
    // Kept so that restore() can put back the exact place instead of reckoning it from the
    // shrunken one.
    before = {x(), y()};
    auto box = content();
    constexpr double shrink = 0.05;  // toward the middle of its foot
    setScale(1 - shrink);
    // Scaling works from the object's origin, so the house is shifted to keep its foot about where
    // it stood.
    setPlace(x() + (box.x + width() / 2) * shrink, y() + (box.y + height()) * shrink);
}
void Building::restore() {
    mIsDown = false;
    setScale(1);
    setPlace(before.x, before.y);
    atRest();
}

House::House(std::string_view animationName) {
    auto atlas = assetMgr().getTextureAtlas(animationName);
    // A house without an atlas of its own takes its pictures from the shared one.
    if (!atlas) atlas = assetMgr().getTextureAtlas("town");
    clip = create<SpriterClip>(animations().getAnimationData(animationName, assetMgr()), atlas);
    // Set before atRest(), which plays the animation of this name.
    clip->name = animationName;
    clip->touchable = true;
    add(clip);
    atRest();
    clip->letTouchesThroughHaze();  // a chimney's smoke drifts over what stands beside the house
    juggler().add(clip.get());
}
void House::atRest() { clip->playLooping(clip->name); }
HouseImage::HouseImage(std::string_view textureName) { add(create<Image>(getTexture(textureName))); }

Cloud::Cloud(double width, double height, std::string_view textureName)
    : image(create<Image>(getTexture(textureName))), width(width) {
    // Starts at a random place, so the clouds are spread over the sky from the beginning.
    image->setPlace(randomReal() * width, randomReal() * Y);
    add(image);
    setClipRect(Box{0, 0, width, height});
    touchable = false;
    play();
}
void Cloud::play() { juggler().add(this); }
void Cloud::stop() { juggler().remove(this); }
void Cloud::advanceTime(double) {
    if (image->x() > width) {
        // Past the right edge the cloud goes back to just outside the left one, and leaves the
        // juggler for a random part of DELAY before it drifts in again.
        image->setPlace(-image->width(), std::trunc(randomReal() * Y));
        stop();
        juggler().call({this, &Cloud::play}, randomReal() * DELAY);
    }
    image->setX(image->x() + SPEED);
}

void HouseContainer::construct() {
    background = create<Image>(getTexture("town_bg"));
    add(background);
    for (auto* texture : {"town_cloud_layer1", "town_cloud_layer2", "town_cloud_layer1", "town_cloud_layer2"})
        add(create<Cloud>(background->width(), background->height(), texture));
    addHouses();
    weibing = addClip("effect_weibing", 1580, 577);
    // Connected before the first play, as the end of "idle" is what sets off the chain of sayings.
    weibing->animationComplete.add({this, &HouseContainer::nextWord});
    weibing->play("idle");
    arrow = addClip("effect_zhuxianjiantou", arrowX, arrowY);
    arrow->playLooping("effect_zhuxianjiantou");
    addLabels();
    addClip("role_100", 0, 0)->play("idle");
}
void HouseContainer::put(DisplayObject& object, std::string_view name, double x, double y) {
    auto own = assetMgr().getXml("town_places");
    auto place =
        own ? own->document.document_element().find_child_by_attribute("name", std::string(name).c_str()) : pugi::xml_node();
    // Each value falls back by itself: an entry for the shop that gives just an x of 50 keeps the
    // y of 330. Without a list or an entry both defaults hold.
    object.setPlace(place.attribute("x").as_double(x), place.attribute("y").as_double(y));
}
void HouseContainer::addHouses() {
    for (auto& place : places) {
        Ref<Building> house;
        if (place.moves)
            house = create<House>(place.name);
        else
            house = create<HouseImage>(place.name);
        house->name = place.name;
        put(*house, place.name, place.x, place.y);
        house->onClick.add({this, [this](Building& one) { onClick.raise(one); }});
        control(place.name, house);
    }
}
void HouseContainer::addLabels() {
    auto names = Langue::getLans("TOWN_HOUSE_NAME");
    for (auto& place : places) {
        auto label = create<Sprite>();
        auto plate = create<Image>(getTexture("house_label"));
        label->add(plate);
        // The list of names must have at least ten entries, as the labels run from 0 to 9.
        label->add(create<TextField>(plate->width(), plate->height(), names.at(size_t(place.label)),
                                     TextFormat{.size = 24, .colour = 0xFFB400, .bold = true}));
        auto* name = labelNames[place.label];
        put(*label, name, place.labelX, place.labelY);
        // A tap on the label presses its house, so the house shrinks and gets the click.
        house(place.name)->pressBy(*label);
        control(name, label);
        disparkControl().addDisplay(name, label);
    }
}
Ref<SpriterClip> HouseContainer::addClip(std::string_view name, double x, double y) {
    auto clip = animations().create(name, assetMgr());
    put(*clip, name, x, y);
    // The clips may lie over houses, which must still get the taps.
    clip->touchable = false;
    add(clip);
    return clip;
}

void HouseContainer::nextWord() {
    constexpr int sayings = 5;  // of the guard, who rests after the last one
    // Runs 0, 1, 2, 3, 4, 5 and back to 0, where 0 is "idle" and the others are "word1" to
    // "word5". Each clip's end calls this method again.
    weibing_index = (weibing_index + 1) % (sayings + 1);
    weibing->playOnce(weibing_index ? fmt::format("word{}", weibing_index) : "idle");
}
void HouseContainer::moveX(double distance, bool fromStart) {
    ScrollDisplayObjectContainer::moveX(distance, fromStart);
    // While the screen ends left of the arrow's own place, the arrow keeps 40 pixels inside the
    // right edge: with a width of 960 and the town at -700 it stands at 960 + 700 - 40 = 1620.
    // Further along it stays at 1710 in the town.
    arrow->setX(x() >= arrow_startX ? constants().virtualWidth - x() - arrowGap : arrowX);
}
