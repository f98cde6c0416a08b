/*
 * Shows one chapter in each list column by borrowing its page from a cache and laying a tag over
 * each stage button. `setData` gives back what the column held, takes the wanted page, from
 * another column if need be, and builds the tags and the arrow anew. The cache owns the pages:
 * columns only detach them, and `disDic` disposes them once the visit is over.
 */
#include "game/features/map/NewMainWorldRender.h"
#include <map>
#include "game/player/GameMgr.h"
#include "game/widgets/ScreenEffects.h"

namespace {

struct PageCache : Object {
    std::map<int, Ref<NewMapRender>> pages;  // by chapter

    Ref<NewMapRender> pageOf(int chapterID) {
        if (auto known = pages.find(chapterID); known != pages.end()) return known->second;
        auto* layout = PageLayout::ofChapter(chapterID);
        // A chapter without a layout is not stored, so it is looked up again next time.
        if (!layout) return nullptr;
        auto page = create<NewMapRender>(*layout);
        page->addClickFun(page.get(), [] { ViewDispatcher::dispatch(EventType::MAINLINE_HIDDEN); });
        pages[chapterID] = page;
        return page;
    }
};

}  // namespace

void NewMainWorldRender::construct() {
    Row::construct();
    instance<ViewDispatcher>().listen(EventType::UPDATE_SELECTED_MAINLINE, {this, &NewMainWorldRender::selectStage});
}
void NewMainWorldRender::setData(const Value& item) {
    Row::setData(item);
    // First of all, so that an empty item leaves a blank column, and a column given its own
    // chapter again finds the page without a parent.
    releasePage();
    auto chapter = item.as<Ref<MainLineData>>();
    if (!chapter) return;
    auto wanted = instance<PageCache>().pageOf(chapter->chapterID);
    if (!wanted) return logWarning("Chapter {} has no page on the map.", chapter->chapterID);

    // A column out of view may still hold the page; its tags would answer the buttons too.
    if (auto* holder = dynamic_cast<NewMainWorldRender*>(wanted->parent())) holder->releasePage();
    page = wanted;
    // At the bottom, under the tags.
    add(page, 0);
    for (auto& point : chapter->chapterScope()) {
        auto* button = point ? page->buttonOf(point->id) : nullptr;
        // Points without a button get no tag and do not count in `getMapByIndex`: if the second of
        // three has none, index 1 is the third.
        if (!button) continue;
        tags->add(create<NewMainTag>(point, button));
        if (point->pointID == player().tollgateID) pointAt(*button);
    }
}
void NewMainWorldRender::pointAt(const Button& button) {
    if (!arrow) arrow = loopingEffect("effect_034");
    arrow->touchable = false;
    arrow->setPlace(button.x() + button.width() / 2, button.y());
    add(arrow);
}
void NewMainWorldRender::releasePage() {
    tags->removeAll(true);
    if (auto old = std::exchange(arrow, nullptr)) old->dispose();
    // The arrow belongs to the column and ends with it, while the page is only taken off for the
    // next borrower.
    if (auto old = std::exchange(page, nullptr)) old->removeFromParent();
}

NewMainTag* NewMainWorldRender::getMapByIndex(int index) const {
    return index >= 0 && index < tags->count() ? &dynamic_cast<NewMainTag&>(tags->at(index)) : nullptr;
}
void NewMainWorldRender::selectStage(const Value& pageAndIndex) {
    auto& wanted = pageAndIndex.list();
    // Each living column hears the event, and only the one named in it may answer.
    if (wanted.at(0).as<Ref<NewMainWorldRender>>().get() != this) return;
    if (auto* stageTag = getMapByIndex(wanted.at(1).whole())) stageTag->setSelected(true);
}
DisplayObject* NewMainWorldRender::part(std::string_view name) {
    if (name == "arrow") return arrow.get();
    auto* button = page ? page->child(name) : nullptr;
    return button ? button : Row::part(name);
}

void NewMainWorldRender::disDic() {
    // The cache is emptied before the pages end, so the next visit builds new ones.
    for (auto& [chapter, page] : std::exchange(instance<PageCache>().pages, {}))
        page->dispose();
}
void NewMainWorldRender::dispose() {
    if (disposed()) return;
    releasePage();
    Row::dispose();
}
