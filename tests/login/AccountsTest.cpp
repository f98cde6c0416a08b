/*
 * Checks the text rules for account data, the translation of store messages into events, and the
 * tags given to orders. The store tests replace the real extension by one that answers nothing,
 * then raise statuses on it by hand and write down which fields of the resulting event are set.
 * The tag test fixes the clock, since the time is part of the tag.
 */
#include <gtest/gtest.h>
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Config.h"
#include "game/framework/Constants.h"
#include "game/widgets/Verification.h"

// All rules have the same signature, so one table can hold them. The cases mark the limits:
// specialSign takes 6 to 17 characters and no leading underscore; specialUnicodes takes þ but not
// ÿ, the next character, nor a space; isMobile takes 11 digits, with +86 before them or without.
TEST(Verification, knowsWhatAccountsConsistOf) {
    using namespace Verification;
    // clang-format off
    const struct { bool (*rule)(std::string_view); const char* text; bool fits; } cases[] = {
        {specialSign, "abcdef", true},          {specialSign, "abcde", false},         {specialSign, "_abcdef", false},
        {specialSign, "ab-c_d", true},          {specialSign, "abc def", false},       {specialSign, "abcdefghijklmnopq", true},
        {specialSign, "abcdefghijklmnopqr", false},
        {specialUnicodes, "", true},            {specialUnicodes, "þ\t", true},        {specialUnicodes, "ÿ", false},
        {specialUnicodes, "a b", false},        {specialUnicodes, "密", false},
        {isMail, "a-b.c@d.e", true},            {isMail, "a@b", false},                {isMail, ".a@b.c", false},
        {isMail, "my_name+1@d.e", true},        {isMail, "a b@c.d", false},
        {isMobile, "13812345678", true},        {isMobile, "+8613812345678", true},    {isMobile, "12812345678", false},
        {isMobile, "1381234567", false},        {isMobile, "13812345678 ", false},
    };
    // clang-format on
    for (auto& one : cases)
        EXPECT_EQ(one.rule(one.text), one.fits) << one.text;
}

// A store that repeats what a test has it say.
class Talkative : public Extension {
public:
    // Notes only the latest call and answers with an empty value, so the proxy gets nothing back
    // from it.
    Value call(std::string_view function, const Value::List& arguments) override {
        called = std::string(function);
        last = arguments;
        return Value();
    }
    std::string called;
    Value::List last;
};

TEST(Store, readsWhatItIsTold) {
    auto store = create<Talkative>();
    auto proxy = create<VekraProxy>(store);
    using Told = PlumoExtensionEvent;
    // The expected text names each flag that is true and each string that is not empty. A "-"
    // stands for an event with nothing set, and an empty text for no event at all, as with the
    // unknown code.
    const struct {
        const char *code, *level, *fields;
    } cases[] = {
        // the fields that differ from those of a new event
        {Told::INIT_RECEIVED, "InitSuccess&1", "initFlag"},
        {Told::INIT_RECEIVED, "InitSuccess", "-"},
        {Told::AUTHORATION_RECEIVED, "LoginSuccess", "-"},
        {Told::AUTHORATION_RECEIVED, "LoginSuccess&t", "loginFlag access_token=t"},
        {Told::AUTHORATION_RECEIVED, "LoginSuccess&t&7&Ann", "loginFlag id=7 access_token=t name=Ann"},
        {Told::TRANSACTIONS_RECEIVED, "PaySuccess", "-"},
        {Told::TRANSACTIONS_RECEIVED, "Pay&1", "paying"},
        {Told::TRANSACTIONS_RECEIVED, "PaySuccess&o1", "payFlag orderId=o1"},
        {Told::GETTOKEN_RECEIVED, "GetSuccess&x&7&8", "-"},
        {Told::GETTOKEN_RECEIVED, "GetSuccess&x&7&8&9", "getFlag id=7 expires_at=8 expres_in=9"},
        {"another", "PaySuccess&o1", ""},
    };
    for (auto& one : cases) {
        std::string told;
        // Owner of this round's listeners, new for each case. They write to told by reference, so
        // it is declared after told and goes first.
        Object me;
        for (auto& code :
             {Told::INIT_RECEIVED, Told::AUTHORATION_RECEIVED, Told::TRANSACTIONS_RECEIVED, Told::GETTOKEN_RECEIVED, "another"})
            proxy->listen(code, {&me, [&](Event& event) {
                                     auto& record = *event.data.as<Ref<Told>>();
                                     for (auto& field : record.fields()) {
                                         auto value = record.get(field.name);
                                         // Fields still at false or empty are skipped, which
                                         // leaves just what the message filled in: "PaySuccess&o1"
                                         // becomes " payFlag orderId=o1".
                                         if (value.is<bool>() && value.as<bool>()) told += fmt::format(" {}", field.name);
                                         if (value.is<std::string>() && !value.text().empty())
                                             told += fmt::format(" {}={}", field.name, value.text());
                                     }
                                     // Starts with a space like the other entries, because the
                                     // comparison below cuts off the first character.
                                     if (told.empty()) told = " -";
                                 }});
        store->onStatus.raise(one.code, one.level);
        EXPECT_EQ(told.empty() ? "" : told.substr(1), one.fields) << one.level;
    }
    EXPECT_THROW(create<VekraProxy>(nullptr), Missing);
}

TEST(Store, tagsItsOrders) {
    setClock(std::make_unique<SteppedClock>());
    config().device = "a_zarnet";
    constants().SID = 12;
    constants().UID = 77;
    // The tag joins the argument, the SID, the UID behind a letter, and the seconds of the clock.
    // The second call falls in the same second, so its time is raised by one to keep the tags
    // apart.
    EXPECT_EQ(AccountManager::createTag("3"), "3-12-j77-1700000000");
    EXPECT_EQ(AccountManager::createTag("3"), "3-12-j77-1700000001") << "in the same second";
    setClock(nullptr);
}
