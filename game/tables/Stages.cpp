/*
 * Answers questions about stages, the chapters of the map and their rewards. `MainLineData::init`
 * fills the table of points and picks the chapters out of it, while `initReward` builds the reward
 * lists that `rewardList` later reads by number. Both start from empty tables, so they can run
 * again on new rows. The goods table has to be filled before `initReward`, which looks its goods
 * up at once.
 */
#include "game/tables/Stages.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "game/tables/HeroData.h"
#include "game/tables/Kinds.h"
#include "game/tables/Val.h"

int TollgateData::tollgateCount() {
    return int(std::ranges::count_if(hash().values(), [](auto& stage) { return isMainLine(stage->id); }));
}
void TollgateData::reset() {
    for (auto& stage : hash().values())
        stage->nightmare_star = 0;
}
const std::vector<Ref<HeroData>>& TollgateData::helpHeroList() {
    // An empty list is built anew at each call. Once filled it is handed out as it is, so all
    // callers share the same heroes.
    if (!lent.empty()) return lent;
    for (auto& [type, cell] : help_hero) {
        auto row = MonsterData::monster().getValue(type);
        if (!row) continue;
        // The copy gets its own life, side and seat, and the row in the table of monsters keeps
        // its own.
        auto hero = clone(row);
        hero->currenthp = hero->hp;
        hero->team = Team::own;
        // The table counts places from 1 and `posC2S` from 0: place 1 becomes seat 11, place 9
        // seat 19.
        hero->seat = Val::posC2S(cell - 1);
        lent.push_back(hero);
    }
    return lent;
}
Ref<Goods> TollgateData::castNightmareGoods() const {
    // Only the first pair counts. An unknown kind gives null, just as an empty list does.
    auto row = consume.empty() ? nullptr : Goods::goods().getValue(consume[0].first);
    if (!row) return nullptr;
    auto goods = clone(row);
    goods->pile = consume[0].second;
    return goods;
}
std::string TollgateData::tollgateName() const {
    auto point = MainLineData::getPoint(id);
    return point ? point->pointName : "";
}
std::vector<Ref<Goods>> TollgateData::rewardList() const {
    if (produce.empty()) return {};
    // From "{1,2,305}" this takes "305}", and the next line cuts it to 305. Without a comma
    // `rfind` gives `npos`, which plus 1 is 0, so the whole text is taken.
    auto last = produce.substr(produce.rfind(',') + 1);
    return MainLineData::list_reward(toWhole(last.substr(0, last.find('}'))));
}

namespace {
struct Chapters : Object {
    std::vector<Ref<MainLineData>> list;
    std::map<int, std::vector<Ref<Goods>>> rewards;
};
}  // namespace

// The table's column has another name than the field, so it is renamed before the common `set`
// looks for it.
void MainLineData::setCell(std::string_view column, const Value& cell) {
    set(column == "chapterScope" ? "chapterScopeId" : column, cell);
}
void MainLineData::init(const Rows& rows) {
    auto& points = tableOf<MainLineData>();
    auto& chapters = instance<Chapters>().list;
    chapters.clear();
    points.clear();
    addRows(points, rows);
    for (auto& chapter : points.values()) {
        // Only rows with both a first and a last point are chapters. `getPageById` relies on this
        // when it reads the second entry without a check.
        if (chapter->chapterScopeId.size() < 2) continue;
        chapter->startIndex = toWhole(chapter->chapterScopeId[0]);
        chapters.push_back(chapter);
    }
    // `getPageById` needs the chapters in ascending order, as it stops at the first one that ends
    // late enough.
    std::ranges::stable_sort(chapters, {}, [](auto& chapter) { return chapter->startIndex; });
}
std::vector<Ref<MainLineData>> MainLineData::chapterScope() const {
    std::vector<Ref<MainLineData>> points;
    if (chapterScopeId.size() < 2) return points;
    for (int id = startIndex; id <= toWhole(chapterScopeId[1]); ++id)
        points.push_back(getPoint(id));
    return points;
}
void MainLineData::initReward(const Rows& rows) {
    auto& rewards = instance<Chapters>().rewards;
    rewards.clear();
    for (auto& row : rows) {
        auto goods = Goods::goods().getValue(toWhole(row->get("tid")));
        auto& list = rewards[toWhole(row->get("id"))];
        // Unknown goods, goods of type 0 and repeats are left out. The list itself exists by then,
        // so it may stay empty.
        if (goods && goods->type && !std::ranges::count(list, goods)) list.push_back(goods);
    }
}
const std::vector<Ref<MainLineData>>& MainLineData::list() { return instance<Chapters>().list; }
std::vector<Ref<Goods>> MainLineData::list_reward(int id) {
    auto& rewards = instance<Chapters>().rewards;
    auto at = rewards.find(id);
    return at == rewards.end() ? std::vector<Ref<Goods>>() : at->second;
}
int MainLineData::getPageById(int id) {
    // With chapters ending at 10 and 20, point 15 gives 2 and point 21 gives 0. Only the ends are
    // compared, so a number in a gap counts towards the chapter after it.
    for (size_t i = 0; i < list().size(); ++i)
        if (id <= toWhole(list()[i]->chapterScopeId[1])) return int(i) + 1;
    return 0;
}

Ref<QorTollgateGIftData> QorTollgateGIftData::getTollgateGift(int tollgate) {
    Ref<QorTollgateGIftData> next;
    if (tollgate == 0) return next;
    // The rows may come in any order, as the smallest number that is not below the wanted one is
    // kept: of 5, 20 and 10, a search for 6 gives 10.
    for (auto& gift : hash().values())
        if (gift->id1 >= tollgate && (!next || gift->id1 < next->id1)) next = gift;
    return next;
}
