/*
 * Lists the portraits in pages and asks the server for the one that is tapped. The choice is not
 * applied here: the dialog stays open until UP_HEROPHOTO arrives, and that event closes it.
 */
#include "game/features/heroes/GamePhotoDlg.h"
#include "game/player/GameMgr.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Guides.h"
#include "game/widgets/Res.h"

CLASS(GamePhotoDlg)

void NewGamePhotoRender::setData(const Value& v) {
    Row::setData(v);
    auto portrait = v.as<Ref<GamePhotoData>>();
    if (!portrait) return;
    imagePh->setTexture(Res::getRolePhoto(portrait->picture));
    txt_Level->setText(portrait->name);
    tag_used->visible = portrait->id == player().picture;
}

void GamePhotoDlg::init() {
    // Must match the grid below: 4 across and 2 down, since 14 + 144 + 20 + 144 = 322 fits the
    // list's height of 332 and a third row would not.
    constexpr int portraitsAPage = 8;
    clickBackroundClose();
    auto portraits = GamePhotoData::inOrder();
    list_bag->setRows<NewGamePhotoRender>(
        {.w = 117, .h = 144, .gapX = 30, .gapY = 20, .left = 31, .top = 14, .across = 4, .pages = true});
    list_bag->setPolicy(Scroller::on, Scroller::off);
    list_bag->setPaging(true);
    list_bag->setData({portraits.begin(), portraits.end()});

    pageDots->showPages(int(portraits.size()), portraitsAPage);
    // Eight portraits fill a single page and need no dots; the ninth brings them up.
    pageDots->visible = int(portraits.size()) > portraitsAPage;
}

void GamePhotoDlg::addListenerHandler() {
    GamePhotoDlgBase::addListenerHandler();
    addViewListener(list_bag, Event::change, &GamePhotoDlg::portraitChosen);
    addContextListener(EventType::UP_HEROPHOTO, &GamePhotoDlg::close);
}

void GamePhotoDlg::portraitChosen() {
    auto portrait = list_bag->selectedItem().as<Ref<GamePhotoData>>();
    if (!portrait) return;
    // Progress equal to arenaGuide is still too little; the player has to be past it.
    if (player().tollgateID <= configData().arenaGuide) return addTips("didNotReach");
    if (portrait->id == player().picture) return addTips("useTheirOwnAvatar");
    RoleInfomationMessage::sendeHeroPhoto(portrait->id);
}
