/*
 * Shows the wheel of prizes and starts its turns, while LuckySpin runs them and outlives the
 * dialog. init() builds the cells and listens to LuckySpin and to the player's money; show() then
 * draws the issue kept in luckyStarIssue(), or asks the server for it when it has not come yet.
 * The answer lands in issueTold(), which fills that shared record before anything is drawn from
 * it. start() hands a turn to LuckySpin, whose signals come back as showPrizes(), light() and
 * setReady().
 */
#include "game/features/rewards/LuckyStarDlg.h"
#include "game/features/rewards/LuckyLists.h"
#include "game/framework/DialogMgr.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/LuckyStarIssue.h"
#include "game/player/Message.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Kinds.h"
#include "game/widgets/DialogBackground.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

CLASS(LuckyStarDlg)

void PrizeCell::show(const IconData& prize) {
    icon->visible = true;
    icon->setTexture(getTexture(prize.IconTrue));
    ground->setTexture(getTexture(prize.GroundTrue));
    quality->setTexture(getTexture(prize.QualityTrue));
    text_num->setText(prize.Num);
    text_name->setText(prize.Name);
}
void PrizeCell::clear() {
    constexpr int noQuality = 0;
    // A hidden icon is what showsEveryPrize() takes for an empty cell, so show() has to bring it
    // back.
    icon->visible = false;
    ground->setTexture(Res::getQualityGroundTexture(noQuality));
    quality->setTexture(Res::getQualityToolTexture(noQuality));
    text_num->setText("");
    text_name->setText("");
}

void LuckyStarDlg::init() {
    isVisible = true;
    background = create<DialogBackground1Base>();
    layOutCells();
    writeTexts();

    potNumber = NumberDisplay::create("ui_gongyong_xingyunxingshuzi", 35);
    add(potNumber);
    startEffect = loopingEffect("effect_011");
    startEffect->setPlace(btn_Start->x() + btn_Start->width() / 2, btn_Start->y() + btn_Start->height() / 2 - 2);
    startEffect->visible = false;
    add(startEffect);

    player().onUpateMoney.add({this, &LuckyStarDlg::showStars});
    instance<LuckySpin>().onStart.add({this, &LuckyStarDlg::showPrizes});
    instance<LuckySpin>().onStep.add({this, &LuckyStarDlg::light});
    instance<LuckySpin>().onEnd.add({this, [this] { setReady(true); }});
}
void LuckyStarDlg::layOutCells() {
    constexpr int columns = 5, startPlace = 7;
    constexpr double stepX = 106, stepY = 106;
    // Places 0 to 14 without number 7, which is left to the button, make 14 cells. From there on
    // index and place differ by one: cells[6] is place 6, but cells[7] is place 8, in row 1 and
    // column 3, at 318, 106.
    for (int place = 0; place <= LuckySpin::cells; ++place) {
        if (place == startPlace) continue;
        int row = place / columns, column = place % columns;
        cells.push_back(make<PrizeCell>().at(stepX * column, stepY * row));
        wheel->add(cells.back());
    }
}
void LuckyStarDlg::writeTexts() {
    // The two parts stand around a number or on two lines; at() demands that the text has both.
    auto writeParts = [](std::string_view id, TextField& first, TextField& second) {
        auto parts = Langue::getLans(id);
        first.setText(parts.at(0));
        second.setText(parts.at(1));
    };
    writeParts("justYouUseOneLuckyStar", *no1_1, *no1_3);
    writeParts("fromVolumeStart", *no2_1, *no2_3);
    writeParts("selectVolume", *no3_1, *no3_2);
    no1_2->setText(std::to_string(configData().starCumulative));
    no2_2->setText(std::to_string(configData().starBack));
    startC->setText(Langue::getLans("start").at(0));
    text_name->setText(Langue::getLans("rankTitles").at(1));
    text_name1->setText(text_name->text());
}
void LuckyStarDlg::addListenerHandler() {
    LuckyStarDlgBase::addListenerHandler();
    addViewListener(btn_Start, Event::triggered, &LuckyStarDlg::start);
    addViewListener(buyButton, Event::triggered, [] { dialogs().open(Screen::fastBuy, RewardKind::luckyStars); });
}
void LuckyStarDlg::initObserver() { observe(&LuckyStarDlg::issueTold); }
void LuckyStarDlg::show() {
    constexpr double listsAfter = 0.2;  // seconds
    showStars();
    delayCall(&LuckyStarDlg::addLists, listsAfter);
    if (luckyStarIssue().isSend) {
        showPrizes();
        // A turn begun before the dialog was last closed may still be running; the button then
        // waits for onEnd.
        setReady(!instance<LuckySpin>().busy());
    } else {
        askForIssue();
    }
}
void LuckyStarDlg::askForIssue() { Message::sendMessage(create<CLuckInitInfo>()); }
void LuckyStarDlg::addLists() {
    control("richList", make<RichList>().at(621, 48).it);
    control("lastList", make<LastList>().at(621, 506).it);
}
void LuckyStarDlg::close() {
    disparkControl().removeDisparkHandler(Feature::luckyStar);
    LuckyStarDlgBase::close();
}

// What is shown.
void LuckyStarDlg::showStars() { text_diamond->setText(std::to_string(player().star)); }
// A great pot shrinks until it fits its box.
void LuckyStarDlg::showPot() {
    potNumber->setNumber(luckyStarIssue().values);
    // Back to full size first, or the new scale would be worked out from a width that is already
    // shrunk. A number 296 wide gets scale 0.5 in the box of 148; one 100 wide stays whole and is
    // centred, 24 in from the left.
    potNumber->setScale(1);
    potNumber->setScale(std::min(1.0, get_diamond->width() / potNumber->width()));
    potNumber->setPlace(get_diamond->x() + (get_diamond->width() - potNumber->width()) / 2,
                        get_diamond->y() + (get_diamond->height() - potNumber->height()) / 2);
}
void LuckyStarDlg::showPrizes() {
    showPot();
    for (auto& cell : cells)
        cell->clear();
    for (auto& prize : luckyStarIssue().goodsList()) {
        auto icon = LuckySpin::prizeIcon(*prize);
        // A prize that no table knows, or whose pos is outside 1 to 14, is left out. Its cell
        // stays empty, and start() then refuses the turn.
        if (icon && prize->pos >= 1 && prize->pos <= LuckySpin::cells) cells[size_t(prize->pos - 1)]->show(*icon);
    }
}
bool LuckyStarDlg::showsEveryPrize() const {
    return std::ranges::all_of(cells, [](auto& cell) { return cell->icon->visible; });
}
void LuckyStarDlg::setReady(bool ready) {
    startEffect->visible = ready;
    btn_Start->setEnabled(ready);
}
void LuckyStarDlg::light(int cell) {
    constexpr double rim = 15;
    // The cell's place counts from the wheel, and the frame begins 15 before it: cell 7, at 318,
    // 106, puts it at 365, 215. An index outside 0 to 13 makes at() throw.
    auto& lit = *cells.at(size_t(cell));
    turnMC->visible = true;
    turnMC->setPlace(wheel->x() + lit.x() - rim, wheel->y() + lit.y() - rim);
}
void LuckyStarDlg::issueTold(Ref<SLuckInitInfo> reply) {
    auto& issue = luckyStarIssue();
    issue.isSend = true;
    issue.id = reply->id;
    issue.values = reply->values;
    showPrizes();
    setReady(!instance<LuckySpin>().busy());
}

// A turn of the wheel.
void LuckyStarDlg::start() {
    // Without an issue the button asks for it again, so a request left unanswered can be repeated
    // by hand.
    if (!luckyStarIssue().isSend) return askForIssue();
    if (!startEffect->visible) return;
    if (!showsEveryPrize()) return addTips("update_data");  // an issue that only a newer server knows
    if (player().star == 0) return LuckySpin::offerStars();
    // Locked before asking, so that an onEnd raised within ask() would still have the last word.
    setReady(false);
    instance<LuckySpin>().ask();
}
