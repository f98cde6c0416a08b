/*
 * Checks text on its way from markup to pixels: how it is read, changed by the script in use,
 * measured, broken into lines and drawn. Many checks need no painting and compare a field's layout
 * with widths measured apart from it. Those about sharp edges and staying inside the box paint a
 * stage of 200 by 100 and look at its pixels.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>
#include "engine/assets/AssetManager.h"
#include "engine/controls/TextInput.h"
#include "engine/core/UnknownNames.h"
#include "engine/device/Application.h"
#include "engine/display/Painter.h"
#include "engine/display/RichText.h"
#include "engine/display/Script.h"

TEST(RichText, readsTheMarkupOfTheGame) {
    // clang-format off
    struct { const char *markup, *text, *runs; } cases[] = {
        {"a<FONT COLOR='#ff0000' SIZE=\"30\">b<font  color = '#00FF00'>c</font>d</FONT>e", "abcde", "0:ffffff,20 1:ff0000,30 2:00ff00,30 3:ff0000,30 4:ffffff,20 "},
        {"<b>x</b>y", "xy", "0:ffffff,20b 1:ffffff,20 "},
        {"<i>a</i><P>b</P><BR/>c", "ab\nc", "0:ffffff,20 "},
        {"1 &lt; 2 &amp;&amp; 3 &#62; &#x4E2D;", "1 < 2 && 3 > 中", "0:ffffff,20 "},
        {"a < b, c <, &, &x; </font>", "a < b, c <, &, &x; ", "0:ffffff,20 "},
        {"<font color='nonsense' size='-900'>a", "a", "0:ffffff,20 "},
        {"<font color='#ff00", "<font color='#ff00", "0:ffffff,20 "},
    };
    // clang-format on
    for (auto& c : cases) {
        auto rich = RichText::fromMarkup(c.markup, {.size = 20});
        std::string runs;
        // A run that starts at the end of the text covers no letter, as after a last closing tag,
        // and is left out.
        for (auto& r : rich.runs)
            if (r.start < rich.text.size())
                runs += fmt::format("{}:{:06x},{}{} ", r.start, r.look.colour, r.look.size, r.look.bold ? "b" : "");
        EXPECT_EQ(rich.text, c.text);
        EXPECT_EQ(runs, c.runs) << c.markup;
    }
}

TEST(Text, isDrawnInTheScriptUnlessItIsTyped) {
    // Each byte becomes a W, which is much wider than an i, so the width tells which text was laid
    // out while text() still gives the original.
    Script::use([](std::string_view text) { return std::string(text.size(), 'W'); });
    TextField field(1000, 40, "iii");
    EXPECT_EQ(field.text(), "iii");
    EXPECT_NEAR(field.textBounds().w, textWidth("WWW", {}), 0.5);

    auto input = create<TextInput>(1000, 40);
    auto& typed = dynamic_cast<TextField&>(*input->child(Script::asTyped));
    typed.setText("iii");
    EXPECT_NEAR(typed.textBounds().w, textWidth("iii", {}), 0.5);

    // The inner field leaves its text as it is, so the prompt has to be changed before it is put
    // there. That is why text() gives "WW" here.
    input->setPrompt("ii");
    auto stage = create<Stage>(1000, 40);
    stage->add(input);
    stage->tap(*input);
    EXPECT_EQ(typed.text(), "WW") << "a prompt is the game's text";
    stage->dispose();
}

TEST(Text, inPicturesFollowsTheScript) {
    pugi::xml_document regions;
    regions.load_string(R"(<TextureAtlas><SubTexture name="script:word" width="2" height="1"/>
                                         <SubTexture name="word" width="1" height="1"/></TextureAtlas>)");
    auto load = [&] { return create<TextureAtlas>(Texture::fromPixels(2, 1, std::vector<std::uint8_t>(8)), regions); };
    EXPECT_EQ(load()->getTexture("word")->part.w, 1);
    EXPECT_EQ(load()->getNames(""), std::vector<std::string>{"word"});
    // This function changes nothing; that one is in use is enough for the "script:" picture, 2
    // wide, to be taken under the plain name.
    Script::use([](std::string_view text) { return std::string(text); });
    EXPECT_EQ(load()->getTexture("word")->part.w, 2);
}

TEST(Text, isMeasuredAsItIsDrawn) {
    for (bool bold : {false, true})
        for (auto* text : {"确定", "AVATAR To Wave 12,345", "等级 45 / 60", "混合 mixed, fi-ligature"}) {
            TextFormat format{.size = 24, .bold = bold};
            TextField field(1000, 40, text, format);
            EXPECT_NEAR(field.textBounds().w, textWidth(text, format), 0.1) << text;
        }
    TextFormat format{.size = 20};
    std::string line = "中文abc";
    // At size 20 each of the two characters is 20 wide, so 39.9 holds only the first, which takes
    // 3 bytes in UTF-8.
    EXPECT_EQ(fittingBytes(line, format, 39.9), 3u) << "never through a character";
    EXPECT_EQ(fittingBytes(line, format, 1000), line.size());
    EXPECT_EQ(textWidth("\xFF\xE4", format) > 0, true) << "broken bytes";
}

TEST(Text, knowsTheSerifFaceAndFallsBackForOthers) {
    const double usual = textWidth("Title", {});
    EXPECT_NE(textWidth("Title", {.font = serifFont}), usual);
    EXPECT_EQ(textWidth("Title", {.font = "Nobody's Face"}), usual);
    // The set is compared whole: the serif face must not be in it, nor any name noted earlier.
    EXPECT_EQ(unknownNames().all, (std::set<std::string, std::less<>>{"font Nobody's Face"}));
}

TEST(Text, fitsItsBox) {
    // Ten characters of 20 need 200, so they break into two lines of 24. Together these are 48
    // high in a box of 30, and the text starts at 0 instead of being centred.
    TextField field(100, 30, "一二三四五六七八九十", {.size = 20});
    EXPECT_EQ(field.textBounds(), (Box{0, 0, 100, 48})) << "wrapped, and shown from its beginning";
    EXPECT_FALSE(field.fits());
    field.setWrap(false);
    EXPECT_NEAR(field.textBounds().w, 200, 0.1);
    field.setAutoScale(true);
    EXPECT_LE(field.textBounds().w, 100);
    EXPECT_GT(field.textBounds().w, 98);
    field.setWrap(true);
    EXPECT_LE(field.textBounds().w, 100);
    EXPECT_GT(field.textBounds().h, 24) << "two smaller lines use the box better than one";
    field.setAlign(Align::right);
    field.setText("一");
    // One character of 20 by 24 at the right of a box of 100 by 30 starts at x = 80 and, centred,
    // at y = 3.
    EXPECT_EQ(field.textBounds(), (Box{80, 3, 20, 24}));
    EXPECT_EQ(field.caretBox(3), (Box{100, 3, 0, 24}));
    // The middle of the character is at 90: a point left of it gives the byte before the
    // character, one right of it the byte after, 3.
    EXPECT_EQ(field.byteAt({85, 10}), 0u);
    EXPECT_EQ(field.byteAt({95, 10}), 3u);
}

TEST(Text, staysInsideItsBox) {
    application().open({.width = 200, .height = 100, .window = false});
    auto& stage = *application().stage();
    std::string endless;
    for (int i = 0; i < 20000; ++i)
        endless += "国";
    auto field = create<TextField>(100, 30, endless, TextFormat{.size = 20});
    field->setPlace(50, 30);
    stage.add(field);
    // Paints anew and counts the pixels that are not black and whose centres lie inside the
    // field's bounds, or outside them.
    auto lit = [&](bool inside) {
        application().paint();
        auto pixels = application().painter().pixels();
        int count = 0;
        for (int i = 0; i < 200 * 100; ++i)
            count += pixels[size_t(i) * 4] > 0 && field->bounds().holds({i % 200 + 0.5, i / 200 + 0.5}) == inside;
        return count;
    };
    // Wrapping is turned off and the other two are turned on. Nothing is put back, so each round
    // adds to the one before.
    for (auto change : {&TextField::setWrap, &TextField::setAutoScale, &TextField::setShortened}) {
        ((*field).*change)(change != &TextField::setWrap);
        EXPECT_GT(lit(true), 0);
        EXPECT_EQ(lit(false), 0);
    }
    EXPECT_TRUE(field->fits()) << "shortened";
    // Even at this scale 20000 characters are far too many for the box, so it is the shortening
    // that makes them fit.
    EXPECT_EQ(field->shrunkBy(), 0.75);
}

TEST(Text, isSharpAgainWhenItsZoomEnds) {
    application().open({.width = 200, .height = 100, .window = false});
    auto field = create<TextField>(100, 40, "国", TextFormat{.size = 32});
    application().stage()->add(field);
    auto painted = [&](double scale, bool inMotion) {
        field->setScale(scale);
        auto& painter = application().painter();
        painter.inMotion = inMotion;
        painter.paint(*application().stage(), 200, 100, 0);
        return painter.pixels();
    };
    painted(1, true);
    // The order matters, as each painting leaves its letters to the next. The first at 1.5 still
    // uses those made for scale 1; the second finds the scale unchanged and is sharp even though
    // inMotion is still set.
    auto zooming = painted(1.5, true), resting = painted(1.5, true), sharp = painted(1.5, false);
    EXPECT_FALSE(zooming == sharp) << "the letters that it had are stretched";
    EXPECT_TRUE(resting == sharp);
}

TEST(Text, isSharpAtEveryScale) {
    application().open({.width = 200, .height = 100, .window = false});
    auto& stage = *application().stage();
    auto field = create<TextField>(100, 40, "一", TextFormat{.size = 32});
    stage.add(field);
    // The one stroke of this character has two edges; a blurred one has more half-tones than a sharp one.
    auto halfTones = [&] {
        application().painter().paint(stage, 200, 100, 0);
        auto pixels = application().painter().pixels();
        int x = std::min(199, int(50 * field->scaleX())), count = 0, full = 0;
        for (int y = 0; y < 100; ++y) {
            int v = pixels[size_t(y * 200 + x) * 4];
            count += v > 0 && v < 255;
            full += v == 255;
        }
        return full ? count : 99;
    };
    for (auto [x, y] : {Point{1, 1}, {1.125, 1.125}, {1.5, 1.5}, {2, 2}, {1.3, 1.7}}) {  // the last: a stretched button's label
        field->setScaleX(x);
        field->setScaleY(y);
        EXPECT_LE(halfTones(), 2) << x;
    }
    // These are the scales at the ends of a zoom.
    for (double scale : {0.001, 30.0}) {
        field->setScale(scale);
        halfTones();
    }
    field->setScale(1);
    field->setFontSize(0);
    halfTones();
    // With the size restored, the 99 below can only come from showing no letters.
    field->setFontSize(32);
    field->showFirst(0);
    EXPECT_EQ(halfTones(), 99);
}

TEST(LaidText, breaksALongWordWithoutAHyphen) {
    // There is no space to break at, so the word is cut between letters, and all 40 must still be
    // there with none added.
    auto laid = LaidText::of({std::string(40, 'W'), {{0, {}}}}, 200);
    EXPECT_GT(laid.lines.size(), 1u);
    EXPECT_EQ(laid.letters.size(), 40u);
}
