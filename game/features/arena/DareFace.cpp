/*
 * Runs the page on which the player challenges rivals, opens a chest for each beaten row and
 * refreshes the list. ArenaDareData holds the rivals, the challenges left and the countdown, and
 * showRivalInfo redraws all of it after each of the server's replies. A tap made with no
 * challenges left is remembered in wanted while the server is asked, and rivalsTold then either
 * starts the fight or offers to sell a challenge.
 */
#include "game/features/arena/DareFace.h"
#include "game/features/battle/ArenaBattleLoader.h"
#include "game/framework/StringUtil.h"
#include "game/player/ArenaMessage.h"
#include "game/player/GameSocket.h"
#include "game/tables/Arena.h"
#include "game/widgets/Res.h"
#include "game/widgets/ResignDlg.h"

void RivalBanner::setRival(const RivalInfo* rival) {
    visible = rival != nullptr;
    if (!rival) return;
    const bool beaten = rival->beat != 0;
    photo->setTexture(Res::getRolePhoto(rival->picture));
    photo->filter = greyedIf(beaten);
    nameTxt->setText(Robot::nameOf(rival->name));
    beatBand->visible = beaten;
    beatTxt->setText(beaten ? Langue::getLangue("lose") : "");
}

void RivalRow::update(ArenaDareData& state) {
    // Each row shows its own stretch of the one rival list. With five banners to a row, row 1
    // would begin at place 0 and row 2 at place 5. Places past the end of the list hide their
    // banners.
    size_t place = size_t(row - 1) * banners.size();
    for (auto& banner : banners) {
        banner->setRival(place < state.rivalList.size() ? state.rivalList[place].get() : nullptr);
        ++place;
    }
    // The chest has three looks: closed and without text until the row is beaten, lit while it can
    // be opened, then open and unlit.
    const bool earned = state.isBeaten(row);
    const bool claimed = earned && state.boxOf(row) != ArenaDareData::boxClosed;
    light->visible = earned && !claimed;
    orbBoxButton->setUpState(getTexture(fmt::format("ui_arena_chest{}{}", row, claimed ? "_open" : "")));
    receiveTxt->setText(earned ? Langue::getLangue(claimed ? "alreadyUse" : "okUse") : "");
    receiveTxt->setColour(claimed ? Ink::lacking : Ink::enough);
}

void DareFace::init() {
    state->onTimeEnd.add({this, [this] { showCountdown(false); }});
}

void DareFace::show() {
    // A tap from an earlier visit must not start a fight on this one.
    wanted = nullptr;
    if (state->isSend) return showRivalInfo();

    // What an earlier visit left may have been fought since.
    state->rivalList.clear();
    // With the list cleared, this hides the old banners until the server's reply fills them again.
    row1->update(*state);
    row2->update(*state);
    showCountdown(false);
}

void DareFace::addListenerHandler() {
    // The count runs on from the first row into the second, so a banner's place is also its
    // rival's index in rivalList.
    size_t place = 0;
    for (auto& line : {row1, row2}) {
        addViewListener(line->orbBoxButton, Event::triggered, [this, row = line->row] { openBox(row); });
        for (auto& banner : line->banners) {
            addViewListener(banner, Event::triggered, [this, place] { rivalTapped(place); });
            ++place;
        }
    }
    addViewListener(RefreshButton, Event::triggered, &DareFace::refresh);
    addServerListener(SArena_rivalInfo::CMD, &DareFace::rivalsTold);
    // Without an answer the remembered tap is dropped, or a much later reply would act on it.
    addContextListener(EventType::NO_REPLY, [this] { wanted = nullptr; });
    for (int told : {SArena_refresh::CMD, SArena_chance::CMD, SCombat_box::CMD})
        addServerListener(told, &DareFace::showRivalInfo);
}

void DareFace::dispose() {
    if (disposed()) return;
    state->dispose();  // lets go of the countdown's text
    Clickable::dispose();
}

void DareFace::showRivalInfo() {
    dareTxt->setText(std::to_string(state->number));
    showCountdown(true);
    state->cdTime(cdTxt);
    row1->update(*state);
    row2->update(*state);
}

void DareFace::showCountdown(bool running) {
    cdCaption->visible = running;
    cdPlate->visible = running;
}

// Who seems to have no challenge left may have been given some by a new day, so the server is asked before any are offered.
void DareFace::rivalTapped(size_t place) {
    if (state->number > 0) return challenge(place);
    // The rival is kept rather than the place, because the reply may bring another list.
    wanted = state->rivalList.at(place);
    // If the same request is already under way, its reply will serve this tap too, so only the
    // loader is shown.
    if (gameSocket().awaits(CArena_rivalInfo::CMD))
        Message::showLoader(CArena_rivalInfo::CMD);
    else
        Message::sendMessage(create<CArena_rivalInfo>());
}

void DareFace::challenge(size_t place) {
    constexpr int beatenForGood = 1;
    auto rival = state->rivalList.at(place);
    if (rival->beat == beatenForGood) return addTips("arenaSuccess");
    // The state counts positions from 1, the banners from 0: the first rival is position 1.
    state->pos = int(place) + 1;
    ArenaBattleLoader::load(rival->id, ArenaFight::challenge, ArenaBattleLoader::flagOf(rival->name));
}

void DareFace::rivalsTold() {
    showRivalInfo();
    // Cleared as it is read, so one tap is acted on once and later replies only redraw.
    const auto tapped = std::exchange(wanted, nullptr);
    if (!tapped) return;
    if (state->number <= 0) {
        auto buy = [] { Message::sendMessage(create<CArena_chance>()); };
        return ResignDlg::ask(Langue::filled("arenaNumBuy", state->chancePrice()), {this, buy});
    }
    const auto& rivals = state->rivalList;
    // The id alone does not decide; the name must match too. A rival who has left the list is not
    // challenged.
    auto isTapped = [&](auto& rival) { return rival->id == tapped->id && rival->name == tapped->name; };
    const auto place = std::ranges::find_if(rivals, isTapped);
    if (place != rivals.end()) challenge(size_t(place - rivals.begin()));
}

void DareFace::refresh() {
    if (!state->isSend) return ArenaMessage::askForState();
    auto send = [] { Message::sendMessage(create<CArena_refresh>()); };
    // Once the countdown is over the refresh is sent at once. Before that, the same request goes
    // out only after the player agrees to the price.
    if (state->time() <= 0) return send();
    ResignDlg::ask(Langue::filled("arenaBuy", state->refreshPrice()), {this, send});
}

void DareFace::openBox(int row) {
    // Checked here so that a chest not yet earned, or already opened, gets a tip instead of a
    // request.
    if (!state->isBeaten(row)) return addTips("notUse");
    if (state->boxOf(row) != ArenaDareData::boxClosed) return addTips("alreadyUse");
    ArenaMessage::sendOpenRowBox(row);
}
