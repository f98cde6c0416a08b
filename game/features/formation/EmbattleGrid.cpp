/*
 * Shows one cell of the formation grid with its hero, and turns taps and drags into changes of
 * seat. A tap sends the cell's index to open the hero strip; a drag carries the stand with the
 * figure away, and the cell it is dropped on calls take, which asks the shared formation. The cell
 * does not redraw itself after that: the event it sends leads to updateView and
 * createAvatarHandler. The formation must be set before a hero is taken.
 */
#include "game/features/formation/EmbattleGrid.h"
#include "engine/core/Text.h"
#include "game/features/battle/BattleAssets.h"
#include "game/features/battle/Position.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Measures.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/HeroIconRender.h"
#include "game/player/MsgDialog.h"
#include "game/tables/HeroData.h"
#include "game/tables/Story.h"
#include "game/tables/Val.h"

namespace {

constexpr double fingerTremble = 10;  // design units that a tap may wander

// Heroes come from the strip or from another cell, and each source has its own format. dragEntered
// does not accept a drag that yields no hero.
Ref<HeroData> heroCarriedBy(const Drag& drag) {
    bool fromStrip = drag.data->has(HeroIconRender::dragFormat);
    return drag.data->get(fromStrip ? HeroIconRender::dragFormat : EmbattleGrid::dragFormat).as<Ref<HeroData>>();
}

}  // namespace

void EmbattleGrid::init() {
    name = std::to_string(index);
    addClickFun(this, &EmbattleGrid::tapped);
}
void EmbattleGrid::addListenerHandler() {
    addViewListener(this, Event::touch, &EmbattleGrid::grabbed);
    addViewListener(this, "dragEnter", &EmbattleGrid::dragEntered);
    addViewListener(this, "dragExit", &EmbattleGrid::dragLeft);
    addViewListener(this, "dragDrop", &EmbattleGrid::dropped);
    addViewListener(this, "dragComplete", &EmbattleGrid::dragEnded);
}
// The cells do not all lie alike round their seats, so what marks the seat is placed by the seat.
void EmbattleGrid::show() {
    auto [x, y] = feet();
    img_chosen->setPlace(x - img_chosen->width() / 2, y - img_chosen->height() / 2);
    btn_add->setX(x - btn_add->width() / 2);
    img_add->setPlace(x - img_add->width() / 2, btn_add->y() - img_add->height());
    body->setPlace(x - body->width() / 2, y - body->height());
    putStandHome();
}
Point EmbattleGrid::feet() const {
    // Turns the seat's place into the cell's own coordinates: a seat at 300, 400 in a cell at 250,
    // 340 gives 50, 60.
    Point seat = Position::getPoint(Val::posC2S(index));
    return {seat.x - x(), seat.y - y()};
}
void EmbattleGrid::putStandHome() {
    stand->setScale(1);
    stand->setPlace(feet().x, feet().y);
    add(stand);
}
void EmbattleGrid::dispose() {
    // dragged is emptied before the cancel, so a dragComplete raised by it finds no hero and
    // unseats nobody. The stand is disposed separately, as it may be away from the cell during a
    // drag.
    if (std::exchange(dragged, nullptr)) dragDrop().cancel();
    stand->dispose();
    EmbattleGridBase::dispose();
}

void EmbattleGrid::updateView(Ref<HeroData> unit) {
    // Set before the early return, because a seat taken elsewhere can fill the formation while
    // this cell keeps the same hero.
    btn_add->visible = !unit && !Formation::isFull();
    img_add->visible = btn_add->visible;
    body->visible = bool(unit);
    if (unit == _curr_hero) return;
    _curr_hero = unit;
    stand->removeAll(true);
    heroAnimation = nullptr;
}
bool EmbattleGrid::lacksArt() const {
    // An empty cell, one whose figure is built and a hero without a look all count as lacking
    // nothing.
    auto look = _curr_hero && !heroAnimation ? RoleShow::hash().getValue(_curr_hero->show) : nullptr;
    if (!look) return false;
    // The figure may be there already for a helper or a foe who looks the same, but has other skills.
    for (int id : {_curr_hero->skill1, _curr_hero->skill2, _curr_hero->skill3}) {
        auto skill = SkillData::getSkill(id);
        if (skill && !skill->ringEffect.empty() && !battleAssets().getTextureAtlas(skill->ringEffect)) return true;
    }
    return !battleAssets().getTextureAtlas(look->avatar);
}
void EmbattleGrid::createAvatarHandler() {
    if (!_curr_hero || heroAnimation) return;
    // The figure gets a copy, so the seat as id, the team and the full hitpoints are not written
    // into the player's own hero.
    auto fighter = clone(_curr_hero);
    fighter->id = fighter->seat;
    fighter->team = Team::own;
    fighter->currenthp = fighter->hp;
    heroAnimation = create<Hero>(fighter);
    heroAnimation->setPlace(0, 0);
    stand->add(heroAnimation);
}

bool EmbattleGrid::take(HeroData& hero) {
    if (formation->place(hero, index)) return true;
    addTips(Langue::filled("EMBATTLE_FOUR", instance<HeroDataMgr>().seatMax()));
    return false;
}

// A dragged hero is put down by his feet, so then only the ground counts.
DisplayObject* EmbattleGrid::hit(Point p) {
    body->touchable = !dragDrop().isDragging();
    return EmbattleGridBase::hit(p);
}
void EmbattleGrid::tapped() {
    // A helper's cell does not react, nor does an empty one when the formation is full. An
    // occupied cell opens the strip even if no hero is free; an empty one then shows a hint
    // instead.
    if (_curr_hero ? Formation::isHelper(*_curr_hero) : Formation::isFull()) return;
    if (_curr_hero || !instance<HeroDataMgr>().getFreeBattleHero().empty()) {
        dispatch(EventType::UPDATE_HERO_LIST_STATUS, index);
    } else if (auto box = dialogs().open<MsgDialog>()) {
        box->setText(getLangue("hero_buy_tip"));
    }
}

void EmbattleGrid::grabbed(Ref<Touch> touch) {
    if (!_curr_hero || dragDrop().isDragging()) return;
    if (Formation::isHelper(*_curr_hero)) {
        if (touch->isPress()) addTips("not_move_hero");
        return;
    }
    double way = ObjectUtil::distance(touch->start, touch->at);
    // A shorter way counts as a tap: at scale 0.8 the finger must move 10 * 0.8 = 8 before the
    // drag starts.
    if (touch->phase != Touch::moved || way < fingerTremble * constants().scale) return;
    dragged = _curr_hero;
    auto carried = create<DragData>();
    carried->set(dragFormat, dragged);
    // The stand leaves the scaled field for the drag, so it takes on the scale itself;
    // putStandHome sets it back to 1.
    stand->setScale(constants().scale);
    dragDrop().start(*this, touch, carried, stand);
}
void EmbattleGrid::dragEntered(Ref<Drag> drag) {
    if (!heroCarriedBy(*drag)) return;
    dragDrop().accept(*this);
    setChosen(!_curr_hero || !Formation::isHelper(*_curr_hero));
}
void EmbattleGrid::dropped(Ref<Drag> drag) {
    setChosen(false);
    auto hero = heroCarriedBy(*drag);
    // Without a seat nothing has changed, so the event goes out only after a success.
    if (take(*hero)) dispatch(EventType::UPDATE_HERO_LIST, hero);
}
void EmbattleGrid::dragEnded(Ref<Drag> drag) {
    auto hero = std::exchange(dragged, nullptr);
    if (!hero) return;
    putStandHome();
    // A hero let go where no cell took him leaves the formation: seat 0 means not placed. After a
    // drop, the seat that take has set must stay.
    if (drag->dropped) return;
    hero->seat = 0;
    dispatch(EventType::UPDATE_HERO_LIST, hero);
}
