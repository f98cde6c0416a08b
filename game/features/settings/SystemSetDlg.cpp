/*
 * Fills the player's card and carries out its buttons. show() reads all the figures afresh from
 * the player, the heroes and the sound manager, while the switches write straight back to the
 * sound manager when flipped. Photo and VIP level also follow their events while the dialog is
 * open; the other figures wait for the next show().
 */
#include "game/features/settings/SystemSetDlg.h"
#include "game/framework/Config.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/ConfigData.h"
#include "game/widgets/Res.h"
#include "game/widgets/ResignDlg.h"
#include "game/widgets/RollTips.h"

CLASS(SystemSetDlg)

void SystemSetDlg::init() {
    isVisible = true;
    clickBackroundClose();
    btn_bgMusic->onFlip.add({this, [](bool on) { instance<SoundManager>().setMusicState(on); }});
    btn_effectMusic->onFlip.add({this, [](bool on) { instance<SoundManager>().setEffectState(on); }});
    txt_version->setText(fmt::format("{}_{}_{}", config().version, configData().data_version, ConfigData::main_version));
}
void SystemSetDlg::addListenerHandler() {
    Dialog::addListenerHandler();
    addViewListener(btn_change, Event::triggered, &SystemSetDlg::changePhoto);
    addViewListener(btn_feed, Event::triggered, [] { dialogs().open(Screen::feedback); });
    addViewListener(btn_out, Event::triggered, &SystemSetDlg::askToLeave);
    addContextListener(EventType::UP_HEROPHOTO, &SystemSetDlg::showPhoto);
    addContextListener(EventType::UPDATE_VIP, &SystemSetDlg::showVip);
}
void SystemSetDlg::show() {
    btn_bgMusic->setOn(instance<SoundManager>().getMusicState());
    btn_effectMusic->setOn(instance<SoundManager>().getEffectState());
    auto& heroes = instance<HeroDataMgr>();
    auto ranks = Langue::getLans("rankLevel");
    // Level 1 is the first name. Level 0 wraps round to the greatest size_t, fails the test
    // against ranks.size() below and leaves the text empty.
    auto rank = size_t(player().rankLevel) - 1;
    txt_name->setText(player().arenaname.empty() ? getLangue("noNameYet") : player().arenaname);
    txt_power->setText(amountText(heroes.getPower()));
    txt_rank->setText(rank < ranks.size() ? ranks[rank] : "");
    // The player's tollgate is not counted as done: 13 shows as 12, and both 0 and 1 show as 0.
    txt_tollgate->setText(fmt::format("{}/{}", std::max(player().tollgateID, 1) - 1, TollgateData::tollgateCount()));
    txt_herocount->setText(std::to_string(heroes.hash.values().size()));
    txt_code->setText(std::to_string(player().code));
    tag_rankLevel->setTexture(Res::getRankPhoto(player().rankLevel));
    showPhoto(player().picture);
    showVip();
}
void SystemSetDlg::showPhoto(int picture) { ico_hero->setUpState(Res::getRolePhoto(picture)); }
void SystemSetDlg::showVip() { txt_vip->setText(std::to_string(player().vip)); }
void SystemSetDlg::askToLeave() {
    // Bound to the services and not to this dialog, of which the logout uses nothing.
    ResignDlg::ask(getLangue("confirm"), {&services(), [] { services().logout(); }});
}
void SystemSetDlg::changePhoto() {
    // The tollgate named by arenaGuide must itself be passed: with 10, a player at 10 gets the
    // hint and one at 11 the choice of photos.
    if (player().tollgateID <= configData().arenaGuide)
        RollTips::addNoOpenInfo(configData().arenaGuide);
    else
        dialogs().open(Screen::avatarChoice);
}
