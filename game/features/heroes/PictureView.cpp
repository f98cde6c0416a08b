/*
 * Shows every kind of hero in a paged grid and marks those that the player has had. The grid and
 * its dots are set up in init(), the server is asked once the opening animation is over, and the
 * reply first refills the shared roster in HeroDataMgr and then the list. The rows read that
 * roster while they draw, so it has to be filled before them. A chosen row hands its hero to
 * PictureInfoView.
 */
#include "game/features/heroes/PictureView.h"
#include "game/features/heroes/PictureInfoView.h"
#include "game/framework/DialogMgr.h"
#include "game/player/DisparkControl.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Val.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"

CLASS(PictureView)

void PictureRender::setData(const Value& v) {
    Row::setData(v);
    auto hero = v.as<Ref<HeroData>>();
    if (!hero) return;
    bool obtained = instance<HeroDataMgr>().isGet(*hero);
    ico_hero->setTexture(Res::getHeroIcoPhoto(hero->show));
    ico_frame->setTexture(HeroLook::frame(hero->quality));
    ico_hero->filter = greyedIf(!obtained);
    ico_frame->filter = greyedIf(!obtained);
    ico_no->visible = !obtained;
    tag_new->visible = hero->isNew == 1;
    txt_name->setText(hero->name);
    txt_name->setColour(obtained ? Ink::value : Ink::label);
}

void PictureView::init() {
    constexpr int heroesAPage = 12;
    isVisible = true;
    clickBackroundClose();
    // Six across take 6 * 110 + 5 * 5 + 2 = 687 of the list's 690, and two rows take 10 + 2 * 150
    // = 310, its full height. That makes the twelve a page by which the dots are counted.
    list_pic->setRows<PictureRender>({.w = 110, .h = 150, .gapX = 5, .left = 2, .top = 10, .across = 6, .pages = true});
    list_pic->setPolicy(Scroller::on, Scroller::off);
    list_pic->setPaging(true);

    pageDots->showPages(int(HeroData::hero().size()), heroesAPage);
}

void PictureView::addListenerHandler() {
    PictureViewBase::addListenerHandler();
    addServerListener(&PictureView::showHeroes);
    addViewListener(list_pic, Event::change, &PictureView::heroChosen);
}

void PictureView::openTweenComplete() {
    setToCenter();
    sendMessage(create<CPictorialial>());
}

void PictureView::close() {
    disparkControl().removeDisparkHandler(Feature::heroGallery);
    PictureViewBase::close();
}

void PictureView::showHeroes(Ref<SPictorialial> reply) {
    auto& roster = instance<HeroDataMgr>();
    // The reply replaces the roster; without this a second visit would add the same ids again.
    roster.getHeroList.clear();
    for (auto& entry : reply->herose)
        roster.getHeroList.push_back(entry->id);

    auto heroes = HeroData::hero().values();
    // False sorts before true, so an obtained hero with get_hard 4 still comes before a missing
    // one with get_hard 1. Within each group the lower get_hard comes first, then the lower type.
    std::ranges::sort(heroes, {}, [&](auto& hero) { return std::tuple(!roster.isGet(*hero), hero->get_hard, hero->type); });
    list_pic->setData({heroes.begin(), heroes.end()});
    auto count = std::ranges::count_if(heroes, [&](auto& hero) { return roster.isGet(*hero); });
    txt_count->setText(fmt::format("{} / {}", count, heroes.size()));
}

void PictureView::heroChosen() {
    auto hero = list_pic->takeSelectedItem();
    if (hero.none()) return;
    dialogs().open<PictureInfoView>(hero);
}
