/*
 * Turns the data of one stage and its button on the page into a tag that draws progress and passes
 * on a choice. The constructor fixes `isOpen` and `isPass` from the player's `tollgateID`;
 * texture, stars and taps all rest on these two, so progress made later needs a new tag. Choosing
 * an open, unpassed stage puts the shared ring behind its button and dispatches SELECTED_MAINLINE,
 * which the map scene answers with its panel.
 */
#include "game/features/map/NewMainTag.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/player/GameMgr.h"
#include "game/widgets/RollTips.h"

namespace {

constexpr Point giftCorner{860, 540};

// The three stars of a big boss. Their tops are measured from the lower edge of his button.
struct StarRow {
    double scale, step, middleTop, outerTop;
};
constexpr StarRow underTheMark{0.4, 50, 0, -20}, onTheRim{0.3, 28, -38, -46};

struct MarkLook {
    const char* locked;
    const char* ring;
};
const MarkLook& lookOf(const MainLineData& point) {
    static constexpr MarkLook looks[] = {{"ui_zhuxian_wenhao", "effect_031_xiao"},
                                         {"ui_zhuxian_boss_wenhao", "effect_031_zhong"},
                                         {"ui_zhuxian_bigboss_wenhao", "effect_031_da"}};
    // A boss type out of range takes the look of the nearer end. The looks must therefore stand in
    // the order of the type values, starting at `plainStage`.
    return looks[std::clamp<int>(point.boss_type, MainLineData::plainStage, MainLineData::bigBoss) - MainLineData::plainStage];
}

struct SelectionRing : Object {
    Ref<SpriterClip> select_effect;
};

}  // namespace

// At a `tollgateID` of 12, point 12 is open but not passed, 13 is locked, and 11 is passed if
// `isFoughtOnce` agrees.
NewMainTag::NewMainTag(Ref<MainLineData> point, Ref<Button> button)
    : button(button),
      isOpen(point->pointID <= player().tollgateID),
      isPass(point->isFoughtOnce() && point->pointID < player().tollgateID),
      point(point) {}

void NewMainTag::init() {
    touchable = false;  // the stars overlap the button
    setPlace(button->x(), button->y());
    button->setUpState(getTexture(texture()));
    button->listen(Event::triggered, {this, &NewMainTag::tapped});
    if (isPass) add(image("ui_zhuxian_tongguan"));
    if (isOpen && point->boss_type == MainLineData::bigBoss) addStars();
}
void NewMainTag::addListenerHandler() { addContextListener(EventType::UPDATE_MAINLINE_STAR, &NewMainTag::updateStars); }

std::string NewMainTag::texture() const {
    if (isOpen) return point->points_ico;
    return point->isFb() ? point->points_ico + "_off" : lookOf(*point).locked;
}

void NewMainTag::addStars() {
    // The map comes to rest with the gift in the page's lower right corner. There the stars close up, or it would hide them.
    bool inGiftCorner = x() + button->width() > giftCorner.x && y() + button->height() > giftCorner.y;
    const StarRow& row = inGiftCorner ? onTheRim : underTheMark;
    // Left to right, so that `stars.back()` is the rightmost one, on which the overhang is
    // measured.
    for (int side : {-1, 0, 1}) {
        Ref<Image> star = image("ui_fright_star");
        star->setScale(row.scale);
        // With a button 100 wide, a star width of 40 and a step of 50, the stars start at -20, 30
        // and 80.
        star->setX((button->width() - star->width()) / 2 + side * row.step);
        star->setY(button->height() + (side ? row.outerTop : row.middleTop));
        add(star);
        stars.push_back(star);
    }
    // The edge of the page would cut the last one.
    double overhang = std::max(0.0, x() + stars.back()->x() + stars.back()->width() - Constants::standardWidth);
    // The whole row moves left by the same amount, which keeps its spacing; it stays put when the
    // last star fits.
    for (auto& star : stars)
        star->setX(star->x() - overhang);
    updateStars();
}
void NewMainTag::updateStars() {
    auto stage = point->tollgateData();
    if (!stage) return;
    for (size_t i = 0; i < stars.size(); ++i) {
        // One bit for each star, the lowest for the left one: 5 lights the first and the third.
        bool won = stage->nightmare_star & (1 << i);
        stars[i]->setTexture(getTexture(won ? "ui_fright_star" : "ui_fright_star1"));
    }
}

void NewMainTag::tellLocked(const MainLineData& point) {
    auto before = MainLineData::getPoint(point.pointID - 1);
    RollTips::add(getLangue("onOpen") + (before ? before->pointName : ""));
}
// No early return is needed for locked and passed stages, because `setSelected` turns both away
// itself.
void NewMainTag::tapped() {
    if (!isOpen) tellLocked(*point);
    if (isPass) RollTips::addLangue("onPass");
    setSelected(true);
}
void NewMainTag::setSelected(bool v) {
    // Deselecting does nothing: the ring leaves a stage when another takes it or when a tag is
    // disposed.
    if (!v || !isOpen || isPass) return;
    auto& ring = instance<SelectionRing>().select_effect;
    if (!ring) ring = animations().create("effect_031", assetMgr());
    // Must come before `indexOf` below: a ring already on this page would shift the button's
    // index.
    ring->removeFromParent();
    ring->touchable = false;
    ring->play(lookOf(*point).ring);
    ring->setPlace(button->x() + button->width() / 2, button->y() + button->height() / 2);
    auto& page = *button->parent();
    // The page adds its mask and ground before the buttons, so the index stays above zero and the
    // ring above the ground.
    page.add(ring, page.indexOf(*button) - 1);  // also under the stage before, which may stand close
    dispatch(EventType::SELECTED_MAINLINE, point->tollgateData());
}

void NewMainTag::disposeSelectEffect() {
    if (auto ring = std::exchange(instance<SelectionRing>().select_effect, nullptr)) ring->dispose();
}
void NewMainTag::dispose() {
    if (disposed()) return;
    // Only detached, not disposed, since the next chosen tag uses the same ring.
    if (auto& ring = instance<SelectionRing>().select_effect) ring->removeFromParent();
    Clickable::dispose();
}
