/*
 * Checks the helpers of the framework: array and option functions, screen measures, colours,
 * vectors, deep copies, containers, shaking, pooling and the list of instances. Most tests feed a
 * table of inputs and expected results to one helper, or follow a few objects through a series of
 * calls whose order matters. The fixture puts in a stepped clock before each test and takes it out
 * afterwards. Time passes for the juggler only through frame, so nothing here waits for real
 * seconds.
 */
#include <gtest/gtest.h>
#include <numeric>
#include "engine/core/InstanceNames.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "game/framework/ArrayUtil.h"
#include "game/framework/Choices.h"
#include "game/framework/Colours.h"
#include "game/framework/DeepObjects.h"
#include "game/framework/Measures.h"
#include "game/framework/ObjectUtil.h"
#include "game/framework/Pool.h"
#include "game/framework/Vector2D.h"

namespace {

using Numbers = std::vector<int>;

// The seal is listed through secret, so a dump shows it as *** while the id stays readable.
struct Letter : Record {
    explicit Letter(int id = 0) : id(id) {}
    int id;
    std::string seal = "wax";
    FIELDS(id, secret(seal))
};
// Holds its letters by Ref, so a shallow copy would share them with the original; the copy test
// depends on that.
struct Bundle : Record {
    std::vector<Ref<Letter>> letters;
    FIELDS(letters)
};

class PooledRow : public Pooled<Sprite> {};

// Gives 0 to count - 1: upTo(4) is 0, 1, 2, 3 and upTo(0) is empty. A negative count would turn
// into a huge size and throw.
Numbers upTo(int count) {
    Numbers all(static_cast<size_t>(count));
    std::iota(all.begin(), all.end(), 0);
    return all;
}

// Runs on a clock of its own, with the same chances each time.
struct Toolkit : testing::Test {
    Toolkit() { setClock(std::make_unique<SteppedClock>()); }
    ~Toolkit() override { setClock(nullptr); }
    // The cast holds only while the fixture's clock is in place. The clock moves first, so
    // whatever the juggler calls already reads the new time.
    static void frame(double seconds) {
        static_cast<SteppedClock&>(systemClock()).advance(seconds);
        juggler().advanceTime(seconds);
    }
};

}  // namespace

TEST_F(Toolkit, findsTheLastMatchOfAField) {
    auto first = create<Letter>(7);
    auto second = create<Letter>(7);
    // Two letters share the id 7 and the list ends in null, so the search has to pass over the
    // null and still prefer the later match.
    std::vector<Ref<Letter>> letters{first, second, nullptr};
    EXPECT_EQ(ArrayUtil::getIndexByField(letters, 8, &Letter::id), ArrayUtil::notFound);
    EXPECT_EQ(ArrayUtil::deleteArrayByField(letters, 7, &Letter::id), second);

    // Adding the same object again changes nothing, and a letter with the new id 8 is appended.
    // Adding second by its id finds the 7 already there and takes that one out, which leaves 8.
    letters = {first};
    ArrayUtil::addArray(letters, first);
    ArrayUtil::addArray(letters, create<Letter>(8), &Letter::id);
    EXPECT_EQ(ArrayUtil::change2Array(letters, &Letter::id), (Numbers{7, 8}));
    ArrayUtil::addArray(letters, second, &Letter::id);
    EXPECT_EQ(ArrayUtil::change2Array(letters, &Letter::id), (Numbers{8})) << "with a field it toggles";

    // Each listed value removes one occurrence, the earliest: the two 1s turn 1, 2, 1, 1 into 2,
    // 1. The 5 is not found and is passed over.
    Numbers numbers{1, 2, 1, 1};
    EXPECT_EQ(ArrayUtil::removeValuesFromArray(numbers, {1, 1, 5}), (Numbers{2, 1}));
}

TEST_F(Toolkit, cutsPages) {
    // Pages count from 1 and hold two items of 0 to 4, so page 3 has just the 4. A page past the
    // end gives the whole list, while 0 and negative pages give nothing.
    const std::pair<int, Numbers> cases[] = {{1, {0, 1}}, {3, {4}}, {4, upTo(5)}, {0, {}}, {-1, {}}};
    for (auto& [page, items] : cases)
        EXPECT_EQ(ArrayUtil::getPageSizeDatas(page, 2, upTo(5)), items) << page;
}

TEST_F(Toolkit, stepsThroughOptions) {
    // The options are 0 to 3. The 9 is not among them and behaves as if it stood at position -1:
    // next gives the first option, and prev with loop goes to -2, which wraps to 2.
    const struct {
        int current;
        bool loop;
        int next, prev;
    } cases[] = {{1, true, 2, 0},  {3, true, 0, 2}, {3, false, 3, 2}, {0, true, 1, 3},
                 {0, false, 1, 0}, {9, true, 0, 2}, {9, false, 0, 0}};
    for (auto& one : cases) {
        EXPECT_EQ(ObjectUtil::next(one.current, upTo(4), one.loop), one.next) << one.current;
        EXPECT_EQ(ObjectUtil::prev(one.current, upTo(4), one.loop), one.prev) << one.current;
    }
    // With a single option, adding the length once to -2 would give -1, still outside the list, so
    // the wrap has to go all the way to 0.
    EXPECT_EQ(ObjectUtil::prev(9, upTo(1)), 0);
    EXPECT_EQ(ObjectUtil::swap(1, 1, 2), 2);

    auto shuffled = upTo(10);
    ObjectUtil::shuffle(shuffled);
    // A shuffle may by chance return the old order; the fixed chances of the fixture keep this
    // line from failing now and then.
    EXPECT_NE(shuffled, upTo(10));
    EXPECT_TRUE(std::ranges::is_permutation(shuffled, upTo(10)));
}

TEST_F(Toolkit, measuresOnTheScreen) {
    const Box box{0, 0, 10, 10};
    auto placed = create<Sprite>();
    // Angles run against the clock on a screen whose y grows downwards, so 90 degrees at distance
    // 5 from 20, 20 is 20, 15. The clamp with margin 2 then allows x only up to 18 - 2 = 16.
    ObjectUtil::angleXY(*placed, 90, 5, {20, 20});
    ObjectUtil::clampInRect(*placed, {0, 0, 18, 30}, 2);
    // Distances join the gaps on both axes: gaps of 3 and 4 give 5, and overlapping or touching
    // shapes give 0. The bounds of clamp may come reversed. The angle for 1e-20 must be 0,
    // although a tiny negative angle plus 360 rounds to 360.
    const std::pair<double, double> cases[] = {
        {ObjectUtil::angle({0, 0}, {0, 10}), 270},
        {ObjectUtil::angle({0, 0}, {10, 0}), 0},
        {ObjectUtil::angle({0, 0}, {1, 1e-20}), 0},
        {ObjectUtil::distanceRects(box, {5, 5, 10, 10}), 0},
        {ObjectUtil::distanceRects(box, {5, -9, 10, 2}), 7},
        {ObjectUtil::distanceRects({13, 14, 1, 1}, box), 5},
        {ObjectUtil::distanceRectPoint({10, 10}, box), 0},
        {ObjectUtil::distanceRectPoint({-3, 14}, box), 5},
        {ObjectUtil::clamp(15, 10, 0), 10},
        {ObjectUtil::scale(15, 0, 10, 100, 0), -50},
        {ObjectUtil::scaleClamp(15, 0, 10, 100, 0), 0},
        {ObjectUtil::sign(NAN), 0},
        {placed->x(), 16},
        {placed->y(), 15},
    };
    for (auto& one : cases)
        EXPECT_NEAR(one.first, one.second, 1e-9) << "case " << &one - cases;
}

TEST_F(Toolkit, mixesColours) {
    // Hue is a fraction of the circle: 0.125 lies three quarters into the first sixth, so green is
    // 0.75 * 255 = 191.25, cut to 0xBF. A negative hue gives black.
    const std::pair<double, unsigned> hues[] = {{0, 0xFF0000},     {0.125, 0xFFBF00}, {0.25, 0x7FFF00},
                                                {0.375, 0x00FF3F}, {0.5, 0x00FFFF},   {0.75, 0x7F00FF},
                                                {0.875, 0xFF00BF}, {1, 0xFF0000},     {-0.5, 0}};
    for (auto [hue, colour] : hues)
        EXPECT_EQ(ObjectUtil::getColorHSV(hue, 1, 1), colour) << hue;
    // Channels are cut, not rounded: red is 0.5 * 255 = 127.5, green 0.4375 * 255 = 111.56 and
    // blue 0.25 * 255 = 63.75.
    const unsigned pale = ObjectUtil::getColorHSV(0.125, 0.5, 0.5);
    EXPECT_EQ(ObjectUtil::getRed(pale), 127u);
    EXPECT_EQ(ObjectUtil::getGreen(pale), 111u);
    EXPECT_EQ(ObjectUtil::getBlue(pale), 63u);
}

TEST_F(Toolkit, turnsAndScalesVectors) {
    auto vector = [](double x, double y) { return Vector2D{{x, y}}; };
    // A zero vector has no direction and normalizes to 1, 0. Truncate only shortens: 6, 8 has
    // length 10 and is halved, while 3, 4 with length 5 is left alone by a limit of 9.
    const std::pair<Vector2D, const char*> cases[] = {
        {vector(0, 0).normalize(), "[Vector2D (x:1, y:0)]"},   {vector(0, -5).normalize(), "[Vector2D (x:0, y:-1)]"},
        {vector(6, 8).truncate(5), "[Vector2D (x:3, y:4)]"},   {vector(3, 4).truncate(9).reverse(), "[Vector2D (x:-3, y:-4)]"},
        {vector(3, 4).perp() / 2, "[Vector2D (x:-2, y:1.5)]"},
    };
    for (auto& [result, text] : cases)
        EXPECT_EQ(result.toString(), text);
    EXPECT_EQ(vector(1, 0).sign(vector(1, -1)), -1);
    EXPECT_NEAR(Vector2D::angleBetween(vector(2, 0), vector(0, 3)), std::numbers::pi / 2, 1e-9);
    // For equal vectors rounding can lift the cosine just above 1, where acos gives NaN, and NaN
    // fails this check. The tolerance is wide because acos magnifies tiny errors close to 1.
    for (int y : upTo(30))
        EXPECT_NEAR(Vector2D::angleBetween(vector(1, y), vector(1, y)), 0, 1e-7) << y;

    auto graphics = create<Sprite>();
    vector(30, 40).draw(*graphics);
    EXPECT_NEAR(graphics->width(), 30, 1);
    EXPECT_NEAR(graphics->height(), 40, 1);
}

TEST_F(Toolkit, copiesAndDumpsInDepth) {
    auto bundle = create<Bundle>();
    bundle->letters = {create<Letter>(7)};
    auto copy = ObjectUtil::baseClone(*bundle);
    // Changes the original after the copy was made; a shared letter would show the 8 in both.
    bundle->letters[0]->id = 8;
    EXPECT_EQ(copy->letters.at(0)->id, 7);

    auto plain = create<Plain>();
    plain->set("list", Value::List{1, "b"});
    EXPECT_EQ(ObjectUtil::deepObjectToString(ObjectUtil::clone(plain)), "[list] => 1,b {\n\t[0] => 1\n\t[1] => b\n}\n");
    EXPECT_EQ(ObjectUtil::deepObjectToString(copy->letters[0]), "[id] => 7\n[seal] => ***\n");

    // The object now contains itself, so the dump has to stop at a depth of its own, here after 20
    // opening braces.
    plain->set("list", plain);
    EXPECT_EQ(std::ranges::count(ObjectUtil::deepObjectToString(plain), '{'), 20) << "a cycle ends";
    // Breaks the ring of references again.
    plain->remove("list");
}

TEST_F(Toolkit, stacksAndEmptiesContainers) {
    auto container = create<Sprite>();
    auto low = create<Sprite>();
    auto high = create<Sprite>();
    // The lower sprite is added first, so the sort has to move it: a greater y comes later among
    // the children and is drawn on top.
    low->setY(100);
    high->setY(99);
    low->add(create<Quad>());
    container->add(low);
    container->add(high);
    ObjectUtil::sortY(*container);
    EXPECT_EQ(ObjectUtil::getDeth(*low), 1);
    ObjectUtil::removeAllChildren(*container, true);
    // The sum is 0 only if both are empty, which shows that the removal went down into low as
    // well. The sprite itself stays usable.
    EXPECT_EQ(container->count() + low->count(), 0);
    EXPECT_FALSE(low->disposed());
}

TEST_F(Toolkit, shakesAnObjectBackToItsPlace) {
    auto target = create<Sprite>();
    target->setPlace(50.5, 80);
    ObjectUtil::shakeObj(*target);
    ObjectUtil::shakeObj(*create<Sprite>());  // gone before its first jolt
    // Four frames of 0.1 seconds stay within the shake; the 0.2 after them end it at 0.6 in all.
    for (int i = 0; i < 4; ++i) {
        frame(0.1);
        EXPECT_NE(target->y(), 80);
        EXPECT_NEAR(target->y(), 80, 6);
        ObjectUtil::shakeObj(*target);  // would take the jolted place for its home
    }
    frame(0.2);
    // The x of 50.5 comes back as the whole number 50.
    EXPECT_EQ(target->x(), 50);
    EXPECT_EQ(target->y(), 80);
    // Also proves that the shake of the vanished sprite left nothing behind in the juggler.
    EXPECT_EQ(juggler().size(), 0);
}

TEST_F(Toolkit, poolsObjectsUntilTheyAreDeleted) {
    auto list = create<Sprite>();
    auto a = create<PooledRow>();
    auto b = create<PooledRow>();
    // Disposing a pooled row puts it into the pool, and disposing its parent does the same for b.
    // The second dispose of a must not enter it twice: the pool hands out b, then a, then nothing.
    a->dispose();
    list->add(b);
    list->dispose();
    a->dispose();
    EXPECT_EQ(objectPool().getObj<PooledRow>(), b);
    EXPECT_EQ(objectPool().getObj<PooledRow>(), a);
    EXPECT_FALSE(objectPool().getObj<PooledRow>());
    EXPECT_FALSE(a->disposed() || b->disposed());

    auto effect = create<Sprite>();
    objectPool().setObj(effect, "spark");
    // As a child of a, b returns to the pool along with it. Deleting the class then disposes both
    // for good but leaves the sprite stored under a name.
    a->add(b);
    a->dispose();
    objectPool().delObjs<PooledRow>();
    EXPECT_TRUE(a->disposed() && b->disposed());
    EXPECT_FALSE(objectPool().getObj<PooledRow>() || effect->disposed());
    objectPool().delAllObjs();
    EXPECT_TRUE(effect->disposed());
}

TEST_F(Toolkit, namesTheInstancesInTheirOrder) {
    objectPool();
    juggler();
    EXPECT_EQ(instanceNameList(), (std::vector<std::string>{"Pool", "Juggler"}));
    // A forgotten instance is made anew at its next use and so moves to the end of the list.
    Instances::forget<Pool>();
    objectPool();
    EXPECT_EQ(instanceNameList(), (std::vector<std::string>{"Juggler", "Pool"}));
}
