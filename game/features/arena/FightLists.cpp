/*
 * Fills the pages of reports and bounties and starts the battle that a selected row offers. A
 * reply goes through `fill` into the list, whose rows set their texts and then line them up. A
 * selection comes back through `onSelect` to the page's own `pick`, which calls the battle loader.
 */
#include "game/features/arena/FightLists.h"
#include "game/features/battle/ArenaBattleLoader.h"
#include "game/player/GameMgr.h"
#include "game/tables/Arena.h"

// Uses the measured width of each text, not the size of its field, so it must run after the texts
// are set. Texts 40 and 100 wide put three fields at 82, 130 and 238.
void FightRow::lineUp(std::initializer_list<Ref<TextField>> sentence) {
    constexpr double start = 82, gap = 8;
    double x = start;
    for (auto& field : sentence) {
        field->setX(std::round(x));
        x += field->textBounds().w + gap;
    }
}

BattlefieldItemRender::BattlefieldItemRender() {
    icon->setTexture(getTexture("ui_arena_report"));
    fightButton->setText(Langue::getLangue("Counter"));
}

void BattlefieldItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    otherTxt->setText(Robot::nameOf(v.as<Ref<ReportList>>()->name));
    lineUp({youTxt, otherTxt, loseTxt, captionTxt});
}

RewardItemRender::RewardItemRender() {
    icon->setTexture(getTexture("ui_arena_bounty"));
    fightButton->setText(Langue::getLangue("Bounty"));
}

void RewardItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto bounty = v.as<Ref<ActiveTarget>>();
    myNameTxt->setText(Robot::nameOf(bounty->name1));
    otherNameTxt->setText(Robot::nameOf(bounty->name2));
    lineUp({myNameTxt, beTxt, otherNameTxt, captionTxt});
}

void FightListFace::fill(Value::List rows) {
    // Asked before the rows are moved away.
    txt_empty->visible = rows.empty();
    fights->setData(std::move(rows));
}

void FightListFace::onSelect() {
    Value row = fights->takeSelectedItem();
    if (row.none()) return;
    pick(row);
}

void BattlefieldFace::pick(const Value& row) {
    auto report = row.as<Ref<ReportList>>();
    ArenaBattleLoader::load(report->id, ArenaFight::counterAttack, ArenaBattleLoader::flagOf(report->name));
}

void RewardFace::pick(const Value& row) {
    auto bounty = row.as<Ref<ActiveTarget>>();
    // Whoever is named on either side of a bounty gets a tip and no battle.
    if (player().arenaname == bounty->name1 || player().arenaname == bounty->name2) return addTips("In_Can_List");
    ArenaBattleLoader::load(bounty->id, ArenaFight::bounty, ArenaBattleLoader::flagOf(bounty->name2));
}
