/*
 * Lets the player pick a portrait and a name and sends both as the ladder registration. A choice
 * in the list is copied to the preview, and the preview is what onOkClick() reads the picture
 * from. The dialog stays open after sending; renew() closes it once the player has an arena name.
 */
#include "game/features/ladder/ArenaCreateNameDlg.h"
#include "engine/core/Clock.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/ForeignText.h"
#include "game/framework/StringUtil.h"
#include "game/framework/WordFilter.h"
#include "game/player/GameMgr.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/tables/Guides.h"
#include "game/widgets/Res.h"

CLASS(ArenaCreateNameDlg)

void ArenaCreateNameRender::setData(const Value& v) {
    // Tested before anything is stored, so an empty selection passed to the preview leaves its
    // portrait standing.
    if (v.none()) return;
    Row::setData(v);
    setPicture(v.as<Ref<GamePhotoData>>()->picture);
}

void ArenaCreateNameRender::setSelected(bool v) {
    tag_chosen->visible = v;
    Row::setSelected(v);
}

void ArenaCreateNameRender::setPicture(int v) {
    shown = v;
    // Both states get the same picture, so that a press does not change the portrait.
    ico_hero->setUpState(Res::getRolePhoto(v));
    ico_hero->setDownState(Res::getRolePhoto(v));
}

void ArenaCreateNameDlg::init() {
    clickBackroundClose();
    list_hero->setRows<ArenaCreateNameRender>({.order = Tiles::columns, .w = 122, .h = 122});
    list_hero->setPolicy(Scroller::off, Scroller::off);
    curr_hero->setPicture(player().picture);
    // This limits the typing only. The range of 2 to 6 is checked in onOkClick(), on the trimmed
    // name and by charCount().
    txt_input->maxChars = 10;
}

void ArenaCreateNameDlg::addListenerHandler() {
    ArenaCreateNameDlgBase::addListenerHandler();
    addViewListener(list_hero, Event::change, &ArenaCreateNameDlg::onListClick);
    addViewListener(btn_random, Event::triggered, &ArenaCreateNameDlg::onRandom);
    addViewListener(btn_ok, Event::triggered, &ArenaCreateNameDlg::onOkClick);
    addViewListener(txt_input, "focusIn", &ArenaCreateNameDlg::onGetFocusIn);
}

void ArenaCreateNameDlg::show() {
    auto portraits = GamePhotoData::inOrder();
    list_hero->setData({portraits.begin(), portraits.end()});
    list_hero->setSelectedIndex(0);
}

// It keeps what was typed. If only the reply was lost, the player is on the ladder already.
void ArenaCreateNameDlg::renew() {
    if (player().arenaname.empty()) return;
    close();
    dialogs().open(Screen::ladder);
}

void ArenaCreateNameDlg::onRandom() {
    txt_input->setText(randomReal() < 0.5 ? playerName().getBoyName() : playerName().getGirlName());
    txt_input->setFocus(true);
    // With the whole suggestion selected, the next key typed replaces it.
    txt_input->selectAll();
}

void ArenaCreateNameDlg::onOkClick() {
    constexpr int shortest = 2, longest = 6;  // in Chinese characters
    // Trimmed before it is counted, so spaces at the ends cannot make up the shortest length. The
    // same trimmed text is what gets sent.
    auto name = StringUtil::trim(ForeignText::line(txt_input->text()));
    int length = StringUtil::charCount(name);
    if (length < shortest) return addTips("nameShort");
    if (length > longest) return addTips("nameLong");
    // The filtered text serves only for this test: a double asterisk in it counts as a hit and the
    // name is refused, not sent in masked form.
    if (wordFilter().filter(name).find("**") != std::string::npos) return addTips("nameNoHarmonious");
    RoleInfomationMessage::sendArenaRegister(name, curr_hero->picture());
}
