/*
 * Counts what a player does, by deed and subject, in two maps: one that lasts and one that is
 * emptied when a day begins. Requests become deeds through a table: notice looks up the request's
 * name, reads the reply for success and hands the deed to add. Reading sums over the subjects and
 * creates no entries.
 */
#include "sandbox/server/Deeds.h"

namespace sandbox {
namespace {

struct DeedOfRequest {
    Deed deed;
    const char* subject = nullptr;  // the request's field
    const char* outcome = "code";   // the reply's field
    // The highest outcome that still counts: with 1, as for CStrengthen, the outcomes 0 and 1
    // count and 2 does not.
    int lastGoodOutcome = 0;
};

// clang-format off
const std::map<std::string, DeedOfRequest> deedsOfRequests{
    {"CNotice", {Deed::viewNotices}},
    {"CDiamondshop", {Deed::charge}},
    {"CBuy_tired", {Deed::buyStamina}},
    {"CSetEquip", {Deed::wear}},
    {"CStrengthen", {.deed = Deed::strengthen, .lastGoodOutcome = 1}},
    {"CEmbed", {Deed::embed}},
    {"CForge", {Deed::forge}},
    {"CShop", {.deed = Deed::buy, .subject = "id"}},
    {"CGetMagicOrbs", {Deed::drawOrb}},
    {"CJewelry", {Deed::feedOrb}},
    {"COversellItem", {Deed::sell}},
    {"CLuck_start", {Deed::spin}},
    {"CGet_sign", {Deed::signIn}},
    {"CPictorialial", {Deed::viewGallery}},
    {"CPurge", {Deed::advanceHero}},
    {"CBuyhero", {Deed::recruit}},
    {"CHeroPotion", {Deed::drinkPotion}},
    {"CHeroStar", {Deed::addStar}},
    {"CHeroBuy", {.deed = Deed::recruit, .outcome = "state"}},
    {"CAttain_get", {Deed::takeAttain}},
    {"CTamselShare", {Deed::share}},
    {"CFirstPayPrize", {Deed::takeFirstCharge}},
    {"CGetMailItems", {Deed::takeMail}},
    {"CChatSend", {Deed::chat}},
    {"CRankList", {Deed::viewRanks}},
    {"CVipPrize", {Deed::takeVipPrize}},
    {"CGetTask", {Deed::takeTask}},
    {"CPlatformShare", {Deed::share}},
};
// clang-format on

}  // namespace

void Deeds::add(Deed deed, int subject, int times) {
    _ever[deed][subject] += times;
    _today[deed][subject] += times;
}

std::map<int, int> Deeds::bySubject(Deed deed) const { return _ever.contains(deed) ? _ever.at(deed) : std::map<int, int>(); }

void Deeds::notice(const std::string& request, const Json& fields, const Json& reply) {
    auto found = deedsOfRequests.find(request);
    if (found == deedsOfRequests.end()) return;
    const DeedOfRequest& rule = found->second;
    // An outcome that the reply lacks reads as 0 and so counts as success.
    if (reply.value(rule.outcome, 0) > rule.lastGoodOutcome) return;
    add(rule.deed, rule.subject ? fields.value(rule.subject, 0) : 0);
}

void Deeds::beginDay() {
    // Clearing comes first, or the login counted next would be lost.
    _today.clear();
    add(Deed::loginDay);
}

int Deeds::count(const Counts& counts, Deed deed, int subject) {
    auto found = counts.find(deed);
    if (found == counts.end()) return 0;
    int total = 0;
    for (auto [one, times] : found->second) {
        // With 2 under subject 3 and 1 under subject 7, anySubject gives 3 and subject 7 gives 1.
        if (subject == anySubject || subject == one) total += times;
    }
    return total;
}

}  // namespace sandbox
