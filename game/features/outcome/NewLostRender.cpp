/*
 * Compares the player's formation with the guide values of a stage and turns the shortfalls into
 * advice. adviceFor() picks the pieces, a row draws one of them from its number, and a press on
 * the row's button runs follow(). That leads either to the stage itself or to the screen where the
 * lack is mended, with the battle field hidden until that screen is gone.
 */
#include "game/features/outcome/NewLostRender.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/SceneMgr.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"

namespace {

// Where a weakness is mended.
struct Remedy {
    std::string_view screen;
    Value page;
    std::optional<Feature> needs;
};

// Of the advice that follow() sends here, only moreHeroes falls to the default, the tavern;
// watchOthers is dealt with before.
Remedy remedyFor(Advice advice) {
    switch (advice) {
        case Advice::betterItems:
            return {Screen::heroHall, HallTab::equipment, std::nullopt};
        case Advice::strengthenItems:
            return {Screen::blacksmith, Value::List{BlacksmithTab::strengthen}, Feature::strengthen};
        case Advice::raiseQuality:
            return {Screen::heroHall, HallTab::advance, Feature::heroAdvance};
        case Advice::betterOrbs:
            return {Screen::orbs, Value::List{OrbsTab::composite}, Feature::orbComposite};
        case Advice::levelOrbs:
            return {Screen::orbs, Value::List{OrbsTab::swallow}, Feature::orbSwallow};
        default:
            return {Screen::tavern, {}, Feature::tavern};
    }
}

bool isAboutHeroes(Advice advice) { return advice == Advice::moreHeroes || advice == Advice::raiseQuality; }
bool isAboutItems(Advice advice) { return !isAboutHeroes(advice) && advice != Advice::watchOthers; }

const char* pictureFor(Advice advice) {
    if (isAboutHeroes(advice)) return "photo_525";
    return isAboutItems(advice) ? "icon_101037" : "ui_button_look_iocn";
}

// The battle field would show round the screen's edges, so it is hidden meanwhile.
void openOverTheField(const Remedy& remedy) {
    // A remedy whose feature is not open yet ends here, before anything is hidden. One without
    // `needs`, such as betterItems, skips the check.
    if (remedy.needs && !disparkControl().isOpenHandler(*remedy.needs)) return;
    BaseScene* field = scenes().getCurScene().get();
    auto uncover = [field] { field->visible = true; };
    // Only a screen that did open hides the field, because its `gone` callback is what shows the
    // field again.
    if (dialogs().open(remedy.screen, remedy.page, {.gone = {field, uncover}})) field->visible = false;
}

}  // namespace

std::vector<Advice> adviceFor(const MainLineData& point) {
    auto& roster = instance<HeroDataMgr>();
    struct Measure {
        Advice advice;
        int has, wanted;
    };
    // The order is the priority: a formation short in items, quality and orbs hears only of the
    // first two, betterItems and raiseQuality.
    const Measure measures[] = {
        {Advice::moreHeroes, roster.getOnBattleHeroCount(), roster.seatMax()},
        {Advice::betterItems, roster.getAllHeroEquipFieldByType("limitLevel"), point.guide_equip},
        {Advice::strengthenItems, roster.getAllHeroEquipFieldByType("level"), point.guide_strengthen},
        {Advice::raiseQuality, roster.getAllHeroFieldByType("quality"), point.guide_quality},
        {Advice::betterOrbs, roster.getAllHeroEquipGemFieldByType("quality"), point.guide_gem},
        {Advice::levelOrbs, roster.getAllHeroEquipGemFieldByType("level"), point.guide_gem_level},
    };
    std::vector<Advice> found;
    for (auto& [advice, has, wanted] : measures)
        if (has < wanted && std::ssize(found) < mostAdvice) found.push_back(advice);
    // With no shortfall this is the sole entry and with one it is the second, so the list is never
    // empty.
    if (std::ssize(found) < mostAdvice) found.push_back(Advice::watchOthers);
    return found;
}

NewLostRender::NewLostRender() { btn_ok->listen(Event::triggered, {this, &NewLostRender::follow}); }

void NewLostRender::setData(const Value& v) {
    // Must come before the drawing below, since advice() reads the row's data.
    Row::setData(v);
    if (v.none()) return;
    Point middle{quality->x() + quality->width() / 2, quality->y() + quality->height() / 2};

    icon->setTexture(getTexture(pictureFor(advice())));
    icon->fitTexture();
    // The icon is placed by its own size, so this has to follow the new texture and fitTexture().
    icon->setPlace(middle.x - icon->width() / 2, middle.y - icon->height() / 2);
    constexpr double starScale = 0.5, starsAboveTheEdge = 6;
    stars->updataStar(isAboutHeroes(advice()) ? QorGlobalDef::STAR_SEVEN : 0, starScale);
    stars->standOn(middle.x, quality->y() + quality->height() - starsAboveTheEdge);
    txt_level->setText(isAboutItems(advice()) ? "+ 15" : "");

    auto texts = Langue::getLans("GUIDE_TYPE");
    // A text list shorter than the enum leaves the description blank instead of being read past
    // its end.
    auto index = size_t(advice());
    txt_des->setText(index < texts.size() ? texts[index] : "");
}

void NewLostRender::follow() {
    bool watches = advice() == Advice::watchOthers;
    // Heroes in reserve can fill the empty seats, so moreHeroes then leads to the stage; with none
    // free it leads to the tavern.
    bool hasReserves = advice() == Advice::moreHeroes && !instance<HeroDataMgr>().getFreeBattleHero().empty();
    if (!watches && !hasReserves) return openOverTheField(remedyFor(advice()));
    if (watches) localData().save(LocalShareManager::MIREL_BATTLE, 1);  // the formation's drawer opens by itself
    GameMessage::gotoOldTollgateData(player().tollgateData->id);
}
