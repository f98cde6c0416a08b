/*
 * Shows the rank list and the chest beside it. `show` draws the chest from the shared `state` at
 * once and asks for the ranks, which fill the list when they arrive. A tap on the chest only sends
 * a request; its reply redraws the chest.
 */
#include "game/features/arena/RankFace.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/tables/Arena.h"
#include "game/widgets/Res.h"

namespace {
constexpr int lastPlaceWithBox = 100;
}  // namespace

void RankItemRender::setData(const Value& v) {
    Row::setData(v);
    auto entry = v.none() ? Ref<RankList>() : v.as<Ref<RankList>>();
    auto texts = Langue::getLans("rankTitles");
    // The titles stay in place for the heading; an entry replaces all four, in the order of the
    // fields below.
    if (entry)
        texts = {std::to_string(entry->index), Robot::nameOf(entry->name), amountText(entry->exp), amountText(entry->fighting)};
    for (size_t column = 0; auto& field : {noTxt, nameTxt, expTxt, FightingTxt}) {
        field->setText(texts.at(column++));
        field->setColour(entry ? Ink::value : Ink::label);
    }
    auto earned = entry ? Res::getMedal(entry->index) : nullptr;
    medal->setTexture(earned);
    // A medal takes the place of the number. The heading has none, so its first title stays
    // visible.
    noTxt->visible = !earned;
    plate->visible = bool(entry);
    // The player's own row is told by its id and gets the other texture.
    plate->setTexture(Kit::rowTexture(entry && entry->id == player().uid));
}

void RankFace::init() {
    ranks->setRows<RankItemRender>(
        {.w = RankItemRender::rowWidth, .h = RankItemRender::rowHeight, .gapY = 8, .left = 6, .bottom = 8});
    ranks->setPolicy(Scroller::off, Scroller::on);
}

void RankFace::addListenerHandler() {
    addViewListener(boxButton, Event::triggered, &RankFace::onBox);
    addServerListener(&RankFace::ranksArrived);
    addServerListener(SRank_box::CMD, &RankFace::showBox);
}

void RankFace::show() {
    showBox();
    Message::sendMessage(create<CArena_rank>());
}

void RankFace::ranksArrived(Ref<SArena_rank> reply) {
    // One none value comes first, which `setData` of the row turns into the heading; an empty
    // reply still shows it.
    Value::List rows(1);  // the heading
    rows.insert(rows.end(), reply->lists.begin(), reply->lists.end());
    ranks->setData(std::move(rows));
}

void RankFace::showBox() {
    boxButton->setUpState(getTexture(state->isOpen ? "ui_arena_chest3_open" : "ui_arena_chest3"));
    // Place 100 still lights an unopened chest, place 101 does not; `onBox` keeps the same limit.
    light->visible = !state->isOpen && state->rank <= lastPlaceWithBox;
}

// Whether it was opened today is for the server to say, who has a calendar of his own.
void RankFace::onBox() {
    if (state->rank > lastPlaceWithBox) return addTips("notInran");
    Message::sendMessage(create<CRank_box>());
}
