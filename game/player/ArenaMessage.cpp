/*
 * Sends arena requests and writes the replies into the shared `ArenaDareData`. Standing and rivals
 * are asked for separately, and each reply sets its own flag, so the state is known only when both
 * have come. Replies with a code leave the state alone when they refuse, except for one case in
 * `rankBoxOpened`.
 */
#include "game/player/ArenaMessage.h"
#include <fmt/format.h>
#include "game/framework/Langue.h"
#include "game/player/ArenaDareData.h"
#include "game/player/GameMgr.h"
#include "game/tables/ConfigData.h"
#include "game/widgets/RollTips.h"

static constexpr int arenaLacksDiamonds = 1;  // the code that refuses a refresh or a purchase

void ArenaMessage::addListenerHandler() {
    addHandler(&ArenaMessage::standingTold);
    addHandler(&ArenaMessage::rivalsTold);
    addHandler(&ArenaMessage::refreshed);
    addHandler(&ArenaMessage::chancesBought);
    addHandler(&ArenaMessage::rowBoxOpened);
    addHandler(&ArenaMessage::rankBoxOpened);
}

void ArenaMessage::askForState() {
    auto state = ArenaDareData::get();
    sendMessage(create<CArena_init>(), !state->isRequestLevel);
    sendMessage(create<CArena_rivalInfo>(), !state->isSend);
}
void ArenaMessage::standingTold(Ref<SArena_init> reply) {
    auto state = ArenaDareData::get();
    state->rank = reply->rank;
    state->point = reply->point;
    state->honor = reply->honor;
    state->level = reply->level;
    state->isRequestLevel = true;

    // Only while the figure is fresh: later it would give back honor that has been spent to the last point.
    if (player().honor == 0) player().honor = reply->honor;
    player().updateMoney();
    // Raised last, so that listeners find rank, points, honor and level already stored.
    state->onUpdate.raise();
}
void ArenaMessage::rivalsTold(Ref<SArena_rivalInfo> reply) {
    auto state = ArenaDareData::get();
    state->setTime(reply->cd);
    state->isSend = true;
    state->number = reply->number;
    state->chance = reply->chance;
    state->rivalList = reply->targets;
    state->team1 = reply->team1;
    state->team2 = reply->team2;
}

void ArenaMessage::refreshed(Ref<SArena_refresh> reply) {
    addTips(reply->code, {{ReplyCode::ok, "refreshSuccess"}, {arenaLacksDiamonds, "diamendNotEnough"}});
    if (reply->code != ReplyCode::ok) return;
    auto state = ArenaDareData::get();
    // `number` and `chance` stay as they are, since a refresh exchanges only the rivals, the
    // chests and the time.
    state->setTime(reply->time);
    state->rivalList = reply->targets;
    state->team1 = reply->team1;
    state->team2 = reply->team2;
}
void ArenaMessage::chancesBought(Ref<SArena_chance> reply) {
    addTips(reply->code, {{ReplyCode::ok, "buySuccess"}, {arenaLacksDiamonds, "diamendNotEnough"}});
    if (reply->code != ReplyCode::ok) return;
    auto state = ArenaDareData::get();
    state->chance = reply->num;
    // Set to the configured amount, not added to what was left.
    state->number = configData().arenaBuy;
}

// The chests. Their gold and honor are only named here: the server sends the new balances.
void ArenaMessage::sendOpenRowBox(int row) {
    auto request = create<CCombat_box>();
    request->type = row;
    // `rowBoxOpened` takes the row from here. It is noted only when the send succeeds, so a failed
    // one does not change the row of a request still awaited.
    if (sendMessage(request)) instance<ArenaMessage>().askedRow = row;
}
void ArenaMessage::rowBoxOpened(Ref<SCombat_box> reply) {
    enum { claimedBefore = 1, rowNotBeaten };
    if (reply->code != ReplyCode::ok) return addTips(reply->code, {{claimedBefore, "okUse"}, {rowNotBeaten, "notUse"}});
    auto words = Langue::getLans("arenaValue");
    RollTips::add(fmt::format("{}：{}{}、{}{}、{}{}", getLangue("obtain"), words.at(ArenaValue::gold), reply->gold,
                              words.at(ArenaValue::honor), reply->honor, words.at(ArenaValue::points), reply->point));
    auto state = ArenaDareData::get();
    // Marked before `score`, which raises `onUpdate`: listeners then see the chest as claimed
    // along with the new points.
    state->boxOf(askedRow) = ArenaDareData::boxClaimedJustNow;
    state->score(reply->point);
}
void ArenaMessage::rankBoxOpened(Ref<SRank_box> reply) {
    enum { claimedToday = 1, notAmongTheBest };
    // A refusal because the chest was claimed earlier today also proves it claimed, so code 1 sets
    // the flag too; code 2 leaves it.
    if (reply->code == ReplyCode::ok || reply->code == claimedToday) ArenaDareData::get()->isOpen = true;
    if (reply->code != ReplyCode::ok) return addTips(reply->code, {{claimedToday, "todayYouUse"}, {notAmongTheBest, "notInran"}});
    auto words = Langue::getLans("arenaValue");
    RollTips::add(fmt::format("{}：{}{}、{}{}", getLangue("obtain"), words.at(ArenaValue::gold), reply->gold,
                              words.at(ArenaValue::honor), reply->honor));
}
