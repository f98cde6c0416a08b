#include "sandbox/server/Deeds.h"

namespace sandbox {
namespace {

struct DeedOfRequest {
    Deed deed;
    const char* subject = nullptr;  // the request's field
    const char* outcome = "code";   // the reply's field
    int lastGoodOutcome = 0;
};

// clang-format off
const std::map<int, DeedOfRequest> deedsOfRequests{
    {10005, {Deed::viewNotices}},
    {10011, {Deed::charge}},
    {11027, {Deed::buyStamina}},
    {13003, {Deed::wear}},
    {13005, {.deed = Deed::strengthen, .lastGoodOutcome = 1}},
    {13010, {Deed::embed}},
    {13012, {Deed::forge}},
    {13021, {.deed = Deed::buy, .subject = "id"}},
    {13022, {Deed::drawOrb}},
    {13025, {Deed::feedOrb}},
    {13028, {Deed::sell}},
    {13040, {Deed::spin}},
    {13056, {Deed::signIn}},
    {13062, {Deed::viewGallery}},
    {14010, {Deed::advanceHero}},
    {14022, {Deed::recruit}},
    {14036, {Deed::drinkPotion}},
    {14037, {Deed::addStar}},
    {14039, {.deed = Deed::recruit, .outcome = "state"}},
    {24004, {Deed::takeAttain}},
    {25030, {Deed::share}},
    {25033, {Deed::takeFirstCharge}},
    {26010, {Deed::takeMail}},
    {27010, {Deed::chat}},
    {29010, {Deed::viewRanks}},
    {35020, {Deed::takeVipPrize}},
    {36004, {Deed::takeTask}},
    {36006, {Deed::share}},
};
// clang-format on

}  // namespace

void Deeds::add(Deed deed, int subject, int times) {
    _ever[deed][subject] += times;
    _today[deed][subject] += times;
}

std::map<int, int> Deeds::bySubject(Deed deed) const { return _ever.contains(deed) ? _ever.at(deed) : std::map<int, int>(); }

void Deeds::notice(int command, const Json& request, const Json& reply) {
    auto found = deedsOfRequests.find(command);
    if (found == deedsOfRequests.end()) return;
    const DeedOfRequest& rule = found->second;
    if (reply.value(rule.outcome, 0) > rule.lastGoodOutcome) return;
    add(rule.deed, rule.subject ? request.value(rule.subject, 0) : 0);
}

void Deeds::beginDay() {
    _today.clear();
    add(Deed::loginDay);
}

int Deeds::count(const Counts& counts, Deed deed, int subject) {
    auto found = counts.find(deed);
    if (found == counts.end()) return 0;
    int total = 0;
    for (auto [one, times] : found->second) {
        if (subject == anySubject || subject == one) total += times;
    }
    return total;
}

}  // namespace sandbox
