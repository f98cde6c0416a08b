/*
 * Runs the screen on which heroes are seated before a battle. Taps, drags and the guide change
 * seats through the one Formation that all cells share, and onUpdateHeroList then redraws cells,
 * figures, markers and numbers from it. OK only sends the formation; the server's answer either
 * restores the old seats or starts the exit through clearField and slideAway. isTweening is set at
 * that exit and not reset here, so the handlers that check it ignore whatever comes late.
 */
#include "game/features/formation/EmBattleDlg.h"
#include "game/features/battle/BattleAssets.h"
#include "game/framework/Guide.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/Prices.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/tables/Val.h"
#include "game/widgets/FighterFiles.h"
#include "game/widgets/ShowLoader.h"

CLASS(EmBattleDlg)

namespace {

constexpr int formationRefused = 1;
constexpr double barSlideSeconds = 0.3;

// The two numbers of a guide's target, as in "英雄,2-4".
std::optional<std::pair<int, int>> numbersOfTarget(std::string_view name) {
    // The numbers follow the comma: "英雄,2-4" gives the pair 2 and 4. Without a comma, find returns
    // npos, npos + 1 wraps to 0, and the whole name is read. A name without two numbers gives
    // nullopt.
    int first = 0, second = 0;
    std::string numbers(name.substr(name.find(',') + 1));
    if (std::sscanf(numbers.c_str(), "%d-%d", &first, &second) != 2) return std::nullopt;
    return std::pair(first, second);
}

}  // namespace

void EmBattleDlg::init() {
    isVisible = true;
    _closeButton = btn_close;
    _okButton = view_Fighting->btn_battle;

    constexpr size_t heroesLabel = 0, costLabel = 8;
    auto labels = Langue::getLans("heroLableName");
    // A list with fewer than nine labels is filled up with empty ones, so that index 8 can be
    // read.
    labels.resize(std::max(labels.size(), costLabel + 1));
    view_Fighting->txt_des1->setText(labels[heroesLabel]);
    view_Fighting->txt_des2->setText(labels[costLabel]);
    view_Fighting->txt_des3->setText(getLangue("Our_fighting_force"));
    view_Fighting->txt_des4->setText(getLangue("Enemy_combat_fighting"));
    view_Fighting->txt_des5->setText(getLangue("Team_fighting"));
    view_Fighting->txt_des6->setText(getLangue("Recom_fighting"));

    fitToScreen();
    mask->addClickFun(this, &EmBattleDlg::backgroundTapped);
    showStrip(false);
    isLockAutoSeat = guide().isGuide;
    // getGuideDisplay turns touch on again at its first call, whatever target it is asked for.
    touchable = !isLockAutoSeat;  // until the guide points at something
}
void EmBattleDlg::fitToScreen() {
    // Dialog units are screen size divided by the dialog's scale: a width of 960 at scale 0.8
    // makes 1200 units. The places below are counted in these units.
    double scale = constants().dialogScale();
    double virtualWidth = constants().FullScreenWidth / scale;
    virtualHeight = constants().FullScreenHeight / scale;
    double barTop = virtualHeight - FormationBar::fullHeight;
    // On a narrow screen dialogs are smaller than scenes, but the cells must lie on the scene's seats.
    field->setScale(constants().scale / scale);
    // An invisible sheet over the whole dialog area gives the mask something to be tapped on.
    mask->add(quad(virtualWidth, virtualHeight).alpha(0));
    view_Fighting->setPlace(virtualWidth / 2, barTop);
    view_list->setPlace((virtualWidth - FormationBar::fullWidth) / 2, barTop);
    list_hero->setPlace(view_list->x() + 30, barTop + 19);
    view_title->setX(virtualWidth / 2);
    btn_close->setX(virtualWidth - 38);
}
void EmBattleDlg::addListenerHandler() {
    NewEmBattleDlgBase::addListenerHandler();
    addViewListener(view_Fighting->btn_auto, Event::triggered, &EmBattleDlg::autoEmbattle);
    addViewListener(btn_tired, Event::triggered, [] { GoodsMessage::onBuyTiredClick(); });
    addContextListener(EventType::UPDATE_HERO_LIST_STATUS, &EmBattleDlg::onShowHeroListVisible);
    addContextListener(EventType::UPDATE_HERO_LIST, &EmBattleDlg::onUpdateHeroList);
    addContextListener(EventType::UPDATE_HERO_SELECTED, &EmBattleDlg::onHeroListSelected);
    addContextListener(EventType::UPDATE_TIRED, &EmBattleDlg::updateTired);
    addContextListener(EventType::NO_REPLY, &EmBattleDlg::refusedByMessage);
    addServerListener(&EmBattleDlg::formationAnswered);
    addServerListener(SVideoInfo::CMD, &EmBattleDlg::videoArrived);
}
void EmBattleDlg::show() {
    // The cells get the formation before onUpdateHeroList runs, because that asks it who sits on
    // each seat, and each cell seats heroes through it.
    tollgateData = _parameter.as<Ref<TollgateData>>();
    formation = create<Formation>(tollgateData);
    for (auto& grid : field->list_grid)
        grid->formation = formation;
    list_hero->rewind();
    onUpdateHeroList();
}
void EmBattleDlg::dispose() {
    NewEmBattleDlgBase::dispose();
    stopWaiting();
    // There is no formation yet if the dialog goes before show has run.
    if (formation) formation->dispose();
}

// Everything that is shown follows from the heroes' seats.
void EmBattleDlg::onUpdateHeroList() {
    // Once the exit has begun the cells are empty, and a late update would put the heroes back
    // into them.
    if (isTweening) return;
    for (int index = 0; index < Val::SEAT_COUNT; ++index)
        cell(index).updateView(formation->unitOn(index));
    // Must follow updateView: a cell judges by its present hero whether art is lacking.
    loadFigures();
    list_hero->list_hero->refreshAll();
    field->view_index->updateSeat(*formation);
    updateText();
}
void EmBattleDlg::loadFigures() {
    for (auto& grid : field->list_grid) {
        // Cells whose art is there get their figures now. The others queue their files, and
        // figuresLoaded goes over all cells once more when the loading is done; a cell that has
        // its figure then keeps it.
        if (grid->lacksArt()) {
            loadHeroRes(*grid->data(), battleAssets());
            loadHeroSkillRes(*grid->data(), battleAssets());
            waitsForFigures = true;
        } else {
            grid->createAvatarHandler();
        }
    }
    if (!waitsForFigures) return;
    ShowLoader::add();
    loadQueued({this, &EmBattleDlg::figuresLoaded}, battleAssets());
}
void EmBattleDlg::figuresLoaded() {
    stopWaiting();
    for (auto& grid : field->list_grid)
        grid->createAvatarHandler();
}
void EmBattleDlg::stopWaiting() {
    // The flag is cleared as it is read, so figuresLoaded followed by dispose takes the overlay
    // away only once.
    if (std::exchange(waitsForFigures, false)) ShowLoader::remove();
}
// A duel costs no stamina. The rival's power is known only from the part of the ladder that the player has seen.
void EmBattleDlg::showRival() {
    // When no rival is known, the label says so and the number stays empty, since a 0 would read
    // as a real power.
    auto rival = session().isPvp ? instance<QorPvpInfoManager>().enemy_info : nullptr;
    view_Fighting->txt_tired->setText("0");
    view_Fighting->txt_des6->setText(getLangue(rival ? "Team_fighting" : "formation_power_unknown"));
    view_Fighting->txt_power1->setText(rival ? amountText(rival->power) : "");
}
void EmBattleDlg::updateText() {
    auto& roster = instance<HeroDataMgr>();
    auto& bar = *view_Fighting;
    bar.txt_count->setText(fmt::format("{} / {}", roster.getOnBattleHeroCount(), roster.seatMax()));
    bar.txt_power->setText(amountText(roster.getPower()));
    if (tollgateData) {
        bar.txt_power1->setText(amountText(tollgateData->power));
        bar.txt_tired->setText(std::to_string(tollgateData->tired));
    } else {
        showRival();
    }
    view_title->visible = bool(tollgateData);
    if (tollgateData) view_title->setText(tollgateData->tollgateName());
    updateTired();
}
void EmBattleDlg::updateTired() { txt_tired->setText(staminaText()); }

// The same event opens and closes the strip: a tap on a cell while it is open shuts it.
void EmBattleDlg::onShowHeroListVisible(int chosenCell) { showStrip(!list_hero->visible, chosenCell); }
// The strip and the fighting bar take the same place at the lower edge, so one is shown when the
// other is hidden. Closing leaves no cell highlighted, since a cell is chosen only while the strip
// is shown.
void EmBattleDlg::showStrip(bool shown, int chosenCell) {
    click_pos = chosenCell;
    list_hero->visible = shown;
    view_list->visible = shown;
    view_Fighting->visible = !shown;
    list_hero->setSelectedIndex(-1);  // so that any card can be tapped
    for (int index = 0; index < Val::SEAT_COUNT; ++index)
        cell(index).setChosen(shown && index == click_pos);
}
void EmBattleDlg::onHeroListSelected(Ref<HeroData> hero) {
    if (!list_hero->visible || dragDrop().isDragging()) return;
    // A seat above 0 means that the hero is already placed; the selection is dropped and the strip
    // stays open.
    if (hero->seat > 0) {
        list_hero->setSelectedIndex(-1);
        return addTips("EMBATTLE_ERROR1");
    }
    if (click_pos >= 0) {
        // The cell has told the player why it refused. The strip stays open, and the same card can
        // be tapped again.
        if (!cell(click_pos).take(*hero)) return list_hero->setSelectedIndex(-1);
        HeroStrip::stopAllSound();
        playSound(hero->sound);
        onUpdateHeroList();
    }
    showStrip(false);
}
// Puts away whatever lies over the field. guideToButton uses it too, so that neither strip nor
// drawer covers the button it points at.
void EmBattleDlg::backgroundTapped() {
    if (isTweening) return;
    showStrip(false);
    if (view_rank->isOpen) view_rank->onTweenClick();
}

// With the drawer open this only closes it and calls itself again after 0.3 + 0.05 = 0.35 seconds.
// The extra 0.05 lets the slide finish first; a call during the slide would return at the check
// above and seat nobody.
void EmBattleDlg::autoEmbattle() {
    if (isTweening || view_rank->isTweening || battleAssets().isLoading()) return;
    if (view_rank->isOpen) {
        view_rank->onTweenClick(false);
        constexpr double afterTheSlide = BattleVideoRank::slideSeconds + 0.05;
        delayCall(&EmBattleDlg::autoEmbattle, afterTheSlide);
        return;
    }
    formation->arrange(isLockAutoSeat);
    onUpdateHeroList();
}

void EmBattleDlg::onOkBtn() {
    if (isTweening) return;
    // Each early way out from here on tells the guide that no battle comes, because
    // getGuideDisplay has set isLoading when it pointed at this button.
    if (view_rank->isTweening || list_hero->visible) return guide().battleFellThrough();
    if (instance<HeroDataMgr>().getOnBattleHeroCount() == 0) {
        addTips("NO_HERO");
        return guide().battleFellThrough();
    }
    // The stage was paid for before, but its record was lost on the way.
    if (tollgateData && player().tired < tollgateData->tired) {
        GoodsMessage::onBuyTiredClick();
        return guide().battleFellThrough();
    }
    // Nothing is cleared yet. The field stays as it is until formationAnswered knows the result.
    GameMessage::sendEmBattle();
}
void EmBattleDlg::oncancelBtn() {
    if (isTweening) return;
    formation->restore();  // first: the screen that comes next shows the formation's power
    NewEmBattleDlgBase::oncancelBtn();
}
void EmBattleDlg::formationAnswered(Ref<SEmbattle> reply) {
    if (isTweening) return;
    // The dialog stays open after a refusal, so the cells are redrawn from the restored seats and
    // the player can try again.
    if (reply->status == formationRefused || reply->status >= ReplyCode::error) {
        addTips(reply->status, {{formationRefused, "operatorError"}});
        formation->restore();
        formation->begin();
        onUpdateHeroList();
        return guide().battleFellThrough();
    }
    formation->keep();
    // Empties only what the cells show. The heroes keep their seats, so getOnBattleHero can still
    // list them for the event below. It also sets isTweening, before _okFunction and the event can
    // call back into this dialog.
    clearField();
    _okFunction(_parameter);
    if (guide().isGuide) guide().isLoading = true;  // a message may have led the player back to an earlier step
    gotoNext(0, true);
    auto heroes = instance<HeroDataMgr>().getOnBattleHero();
    dispatch(EventType::UPDATE_BATTLE_STATUS, Value::List(heroes.begin(), heroes.end()));
    slideAway();
}
void EmBattleDlg::refusedByMessage() {
    if (!isTweening) guide().battleFellThrough();
}
// Takes the same way out as an accepted formation, but without _okFunction, the guide's next step
// or the event with the heroes.
void EmBattleDlg::videoArrived() {
    if (isTweening) return;
    // What the player has drawn up waits for his own try. An empty grid must not become his formation.
    if (instance<HeroDataMgr>().getOnBattleHeroCount() > 0) formation->keep();
    clearField();
    slideAway();
}
void EmBattleDlg::clearField() {
    isTweening = true;
    showStrip(false);
    field->visible = false;
    for (auto& grid : field->list_grid)
        grid->updateView(nullptr);
}
// The bar sinks from its place to virtualHeight, just below the lower edge, and the dialog closes
// when it gets there. The drawer is closed with false, so the next formation opens it again if the
// player had left it open.
void EmBattleDlg::slideAway() {
    if (view_rank->isOpen) view_rank->onTweenClick(false);
    juggler().tween(view_Fighting.get(), barSlideSeconds).to(property::y, virtualHeight).then({this, &EmBattleDlg::close});
}

DisplayObject* EmBattleDlg::getGuideDisplay(std::string_view name) {
    touchable = true;
    if (name == "自动布阵按钮") return guideToButton(view_Fighting->btn_auto);
    if (name == "开始战斗按钮") {
        if (instance<HeroDataMgr>().getOnBattleHeroCount() == 0)
            autoEmbattle();  // the lesson leaves no other way to place anybody
        guide().isLoading = true;
        return guideToButton(_okButton);
    }
    // "布阵,0-1" asks for cell 0 with the hero from cell 1; "英雄,2-4" asks for card 2 of the strip,
    // meant for cell 4. A name that fits neither gives nullptr.
    auto numbers = numbersOfTarget(name);
    if (numbers && name.find("布阵") != name.npos) return guideToCell(numbers->first, numbers->second);
    if (numbers && name.find("英雄") != name.npos) return guideToCard(numbers->first, numbers->second);
    return nullptr;
}
DisplayObject* EmBattleDlg::guideToButton(const Ref<Button>& target) {
    backgroundTapped();
    return target.get();
}
DisplayObject* EmBattleDlg::guideToCell(int to, int from) {
    // Only the moves from cell 1 to 0 and from 4 to 3 are taught by dragging. For another pair the
    // player is to tap the cell, which sends UPDATE_HERO_LIST_STATUS.
    bool teachesDragging = (to == 0 && from == 1) || (to == 3 && from == 4);
    if (!teachesDragging) {
        addGuideContextEvent(EventType::UPDATE_HERO_LIST_STATUS);
        return &cell(to);
    }
    auto hero = cell(from).data();
    if (!hero) return nullptr;
    // The hole in the guide's veil takes in both cells; wherever the finger lets go, the hero ends where the lesson wants him.
    auto& ground = *cell(to).empty_ico;
    auto area = quad(ground.width(), 2 * ground.height()).at(cell(to).x(), cell(to).y()).alpha(0).untouchable().it;
    field->add(area);
    addGuideContextEvent(EventType::UPDATE_HERO_LIST, [this, hero, to] {
        cell(to).take(*hero);
        onUpdateHeroList();
    });
    return area.get();
}
DisplayObject* EmBattleDlg::guideToCard(int card, int to) {
    auto* target = list_hero->getChildItem(card);
    if (!target) return nullptr;
    // In this lesson the card is to be tapped, so dragging it is switched off. The strip is opened
    // with the target cell already chosen.
    target->isDragEnable = false;
    showStrip(true, to);
    // The hero is kept in the lambda, not looked up on the card again. One with id 0 or below is
    // not seated, but the view is still redrawn.
    addGuideContextEvent(EventType::UPDATE_HERO_SELECTED, [this, hero = target->hero(), to] {
        if (hero->id > 0) cell(to).take(*hero);
        onUpdateHeroList();
    });
    return target;
}
void EmBattleDlg::executeGuideFun(std::string_view name) {
    if (name != "跳转主城") return;
    // As on cancelling, the seats are restored before the next scene is called.
    formation->restore();
    scenes().changeScene(Screen::city);
    close();
}
