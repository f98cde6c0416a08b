/*
 * Rebuilds the markers over the fighters whenever the seats change, and flips them all between job
 * and number on a timer. showsNumbers is the shared phase, so a marker made between two turns is
 * in step with the others.
 */
#include "game/features/formation/EmBattleIndexView.h"
#include "game/features/battle/Position.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Val.h"
#include "game/widgets/HeroLook.h"

namespace {
constexpr double markerRise = 155, markerTurnSeconds = 2;
}  // namespace

EmBattleIndexGrid::EmBattleIndexGrid(const HeroData& unit, int number) {
    if (unit.job <= 0) logWarning("职位错误");
    job->setTexture(HeroLook::jobIcon(std::max(unit.job, 1)));
    txt_number->setText(std::to_string(number));
    Point feet = Position::getPoint(unit.seat);
    // Centres the marker over the feet: for feet at 400, 300 it goes to 400 - 15 = 385 and 300 -
    // 155 = 145.
    setPlace(feet.x - size / 2, feet.y - markerRise);
}
void EmBattleIndexGrid::showNumber(bool v) {
    job->visible = !v;
    disc->visible = v;
    txt_number->visible = v;
}

void EmBattleIndexView::updateSeat(const Formation& formation) {
    removeAll(true);
    markers.clear();
    for (int cell = 0; cell < Val::SEAT_COUNT; ++cell) {
        auto own = formation.unitOn(cell);
        // Helpers are left out here and marked last, so their numbers follow those of both sides'
        // other fighters.
        if (own && !Formation::isHelper(*own)) mark(*own);
        if (auto enemy = instance<HeroDataMgr>().battleHeros.getValue(Val::posC2S(Val::SEAT_COUNT + cell))) mark(*enemy);
    }
    for (auto& helper : formation.helpers())
        mark(*helper);
}
void EmBattleIndexView::mark(const HeroData& unit) {
    markers.push_back(create<EmBattleIndexGrid>(unit, int(markers.size()) + 1));
    markers.back()->showNumber(showsNumbers);
    add(markers.back());
}
void EmBattleIndexView::turn() {
    showsNumbers = !showsNumbers;
    for (auto& marker : markers)
        marker->showNumber(showsNumbers);
    // Each call plans the next, so one call from show keeps the turning going.
    delayCall(&EmBattleIndexView::turn, markerTurnSeconds);
}
