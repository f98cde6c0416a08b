/*
 * Pins down the text helpers by tables of input and expected output, from number formats and
 * encodings to word filter and chat. The later tests load two small tables, an item and a hero,
 * and follow a message from links to names, then to coloured markup or to lines that fit a width.
 * Names with angle brackets check that markup characters in them stay text.
 */
#include <gtest/gtest.h>
#include "engine/display/TextField.h"
#include "game/framework/Charsets.h"
#include "game/framework/ForeignText.h"
#include "game/framework/StringUtil.h"
#include "game/framework/WordFilter.h"
#include "game/player/QorGlobalFunction.h"
#include "tests/tables/Pack.h"

using namespace QorGlobalFunction;

TEST(Texts, pricesAreShort) {
    for (auto [price, text] :
         {std::pair{9999, "9999"}, {10000, "1W"}, {12000, "1.2W"}, {100000, "10W"}, {10'001'000, "1000W"}, {99999999, "9999W"}})
        EXPECT_EQ(StringUtil::changePrice(price), text);
}
// The sign is no digit: -120 has four characters but gets no comma.
TEST(Texts, sumsHaveCommas) {
    for (auto [amount, text] :
         {std::pair{999, "999"}, {1000, "1,000"}, {2'000'000, "2,000,000"}, {-120, "-120"}, {-1200, "-1,200"}})
        EXPECT_EQ(amountText(amount), text);
}
// An ASCII letter counts half and the sum is rounded up, so three letters make 1.5 and then 2. The
// emoji takes two UTF-16 units and counts 2. getChar cuts by the same measure: 0.5 + 1 reaches
// 1.5.
TEST(Texts, countAsWideAsTheyAre) {
    for (auto [text, count] : {std::pair{"ab", 1}, {"abc", 2}, {"赵云", 2}, {"赵云a", 3}, {"😀", 2}, {"", 0}})
        EXPECT_EQ(StringUtil::charCount(text), count) << text;
    EXPECT_EQ(StringUtil::getChar("a赵云", 1.5), "a赵");
}
TEST(Texts, areWhatTheyMustBe) {
    EXPECT_TRUE(StringUtil::hasAccountChar(" a_b-c "));
    for (auto account : {"_abc", "a b", "赵云", "", "a234567890123456789"})
        EXPECT_FALSE(StringUtil::hasAccountChar(account)) << account;
    EXPECT_TRUE(StringUtil::isEmail("hero@city.example.com"));
    EXPECT_FALSE(StringUtil::isEmail("hero@city"));
    EXPECT_TRUE(StringUtil::isURL("HTTP://club.example/a?b"));
    EXPECT_FALSE(StringUtil::isURL("http://club.example/\"><a"));
}

// Empty text counts as a number. The C library's own parser would also take "inf" and "0x1p3",
// which must be refused here.
TEST(Texts, areNumbersInEveryUsualForm) {
    for (auto text : {"", " 12 ", "-.5", "1e-3", "0x1f", "-Infinity"})
        EXPECT_TRUE(StringUtil::isNumber(text)) << text;
    for (auto text : {"0x", "0x1g", "0x1p3", "--1", "-", "1 2", "inf"})
        EXPECT_FALSE(StringUtil::isNumber(text)) << text;
}
// Positions count UTF-16 units, not bytes, and are clamped to the text: -1 adds at the front, 9 at
// the end. Removing from -5 to 3 takes the letter and both halves of the emoji. An end position is
// exclusive.
TEST(Texts, areEditedByCharacters) {
    const std::pair<std::string, const char*> cases[] = {
        {StringUtil::addAt("赵云", "子", 1), "赵子云"},   {StringUtil::addAt("赵云", "!", 9), "赵云!"},
        {StringUtil::addAt("赵云", "!", -1), "!赵云"},    {StringUtil::replaceAt("a赵云b", "-", 1, 3), "a-b"},
        {StringUtil::removeAt("a😀b", -5, 3), "b"},        {StringUtil::remove("a--b--", "--"), "ab"},
        {StringUtil::fixNewlines("a\r\nb\r"), "a\nb\r"},  {std::string(StringUtil::ltrim("\t a ")), "a "},
        {std::string(StringUtil::rtrim(" a\r\n")), " a"},
    };
    for (auto& [edited, expected] : cases)
        EXPECT_EQ(edited, expected);
    EXPECT_TRUE(StringUtil::equalsIgnoreCase("Hero赵", "hERO赵"));
}
// Zero becomes two bytes and an emoji two halves of three bytes each, unlike in standard UTF-8, so
// these bytes must not go to a strict decoder.
TEST(Texts, changeTheirEncoding) {
    const std::pair<std::u16string, std::string> cases[] = {
        {u"aé赵", "aé赵"}, {std::u16string(1, 0), "\xC0\x80"}, {u"😀", "\xED\xA0\xBD\xED\xB8\x80"}};
    for (auto& [units, bytes] : cases) {
        EXPECT_EQ(StringUtil::utf16to8(units), bytes);
        EXPECT_TRUE(StringUtil::utf8to16(bytes) == units) << bytes;
    }
    // Stray and unfinished sequences are dropped, while the letters next to them survive.
    EXPECT_TRUE(StringUtil::utf8to16("\x80x\xF0y\xE8\xB5") == u"xy");
    EXPECT_EQ(StringUtil::encodeCharset("\xD5\xD4\xD4\xC6\xD5", "GBK"), "赵云?");
    // Each input byte takes two in UTF-8, so the result is 600 bytes long, twice the input.
    EXPECT_EQ(textLength(StringUtil::encodeCharset(std::string(300, '\xE9'), "ISO-8859-1")), 300);
    EXPECT_THROW(StringUtil::encodeCharset("a", "runes"), Missing);
}

// All three kinds of line end must give the same text. Two breaks in a row become two spaces, not
// one.
TEST(ForeignText, keepsItsLinesApart) {
    for (auto written : {"勇士，\n你好！\n\n再见", "勇士，\r\n你好！\r\n\r\n再见", "勇士，\r你好！\r\r再见"}) {
        EXPECT_EQ(ForeignText::paragraphs(written, 99), "勇士，\n你好！\n\n再见");
        EXPECT_EQ(ForeignText::line(written), "勇士， 你好！  再见");
    }
}

TEST(WordFilter, masksEveryOccurrence) {
    // Words are not trimmed, so the third keeps its space and the bare character passes. Any hit
    // becomes two stars, whatever its length, and the longer word has to win over the single
    // character it contains.
    wordFilter().init("坏蛋,, 空,蛋");
    EXPECT_EQ(wordFilter().filter("坏蛋和坏蛋,鸡蛋空"), "**和**,鸡**空");
}

struct Chat : testing::Test {
    void SetUp() override {
        loadTables({R"(item.dat [{"type":7,"name":"火<剑","quality":5}])", R"(hero.dat [{"type":3,"name":"赵云","quality":2}])"});
    }
};
// A link without its end is still shown as a name, but an unknown number, a missing one or an
// unknown kind leaves the text as written.
TEST_F(Chat, showsNamesForLinks) {
    for (auto [written, shown] : {std::pair{"我有[{equ,7}]!", "我有火<剑!"},
                                  {"[{hero,3}]和[{equ,7}]和[{equ,7}]}]", "[{hero,3}]和火<剑和[{equ,7}]}]"},
                                  {"[{hero,3", "赵云"},
                                  {"[{equ,99}]", "[{equ,99}]"},
                                  {"[{equ,}]", "[{equ,}]"},
                                  {"[{luck,1}]", "[{luck,1}]"}})
        EXPECT_EQ(parseStrToItem(written), shown);
}
TEST_F(Chat, breaksIntoLinesThatFit) {
    std::string text = "[{equ,7}]";
    for (int i = 0; i < 30; ++i)
        text += "天下😀<b>&amp;";
    std::string joined;
    for (auto& line : parseText(text, 400)) {
        TextField field(2000, 40);
        field.setHtml(toHTMLStyle("#FFFFCC", line));
        // The field must show tags and entities literally, so the markup around the line has to
        // escape them.
        EXPECT_EQ(field.text(), line);
        EXPECT_LE(field.textBounds().w, 401);
        joined += line;
    }
    // Joined again, the lines must give the whole text: breaking neither drops nor adds a
    // character.
    EXPECT_EQ(joined, parseStrToItem(text));
    EXPECT_EQ(parseText("", 400), std::vector<std::string>{""});

    // No row begins with a mark that closes the one before, unless there is nothing else to begin with.
    const double fourCharacters = 4 * 24 + 1;
    // Four characters would fill the first row, but the comma would then begin the second, so the
    // character before it moves down as well.
    EXPECT_EQ(parseText("今天很好，明天呢？！", fourCharacters), (std::vector<std::string>{"今天很", "好，明天", "呢？！"}));
    EXPECT_EQ(parseText("。。。。。", fourCharacters), (std::vector<std::string>{"。。。。", "。"}));
}
TEST_F(Chat, coloursAnnouncements) {
    auto red = [](auto text) { return toHTMLStyle("#EC2B2B", text); };
    auto sword = toHTMLStyle("#ff9900", "火<剑"), name = toHTMLStyle("#33FCFC", "<火");
    auto announce = [](auto text) { return assemblySysMsgColor(parseStrToItem(text, true), "<火"); };
    // Only the first occurrence of the name is coloured; the second stays red with the rest. A
    // message without the name gets it appended.
    EXPECT_EQ(announce("恭喜<火得到[{equ,7}],<火!"), red("恭喜") + name + red("得到") + sword + red(",<火!"));
    EXPECT_EQ(announce("[{equ,7}]是<火的"), sword + red("是") + name + red("的")) << "the item before the name";
    EXPECT_EQ(announce("维护"), red("维护") + name);
    EXPECT_THROW(assemblySysMsgColor("维护", ""), Missing);
}
TEST_F(Chat, countsRowsByWidth) {
    // The Chinese character counts two and each letter one, so the first row is full after "b".
    EXPECT_EQ(bytesToString(toStringBytes("赵abc"), 4), (std::vector<std::string>{"赵ab", "c"}));
    EXPECT_TRUE(toStringBytes("").data.empty());
}
