/*
 * Keeps the guide rows of new players and of stages as lists in one shared object, each replaced
 * as a whole by its init(). Dialog lines live in a keyed table instead, and their photos name the
 * portraits to load and release.
 */
#include "game/tables/Guides.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/ConverURL.h"

namespace {
struct GuideRows : Object {
    std::vector<Ref<NewGuideData>> newPlayer;
    std::vector<Ref<ViewGuideData>> stages;
};
}  // namespace

void NewGuideData::init(const Rows& rows) { instance<GuideRows>().newPlayer = readRows<NewGuideData>(rows); }
// The caller gets the shared list itself, and the next init() changes it in place.
const std::vector<Ref<NewGuideData>>& NewGuideData::list_guide() { return instance<GuideRows>().newPlayer; }

void NewDialogData::setCell(std::string_view column, const Value& cell) {
    std::string name(column);  // the last column of the sheet may end in a carriage return
    // A header "photo\r" would otherwise not equal the field's name.
    if (auto at = name.find('\r'); at != name.npos) name.erase(at, 1);
    set(name, cell);
}
void NewDialogData::loadAllRes() {
    for (auto& line : list_dialog().values())
        if (!line->photo.empty()) assetMgr().enqueue(converURL().conver("portrait/" + line->photo));
}
void NewDialogData::removeAllRes() {
    for (auto& line : list_dialog().values())
        if (!line->photo.empty()) assetMgr().removeUi(line->photo, "portrait/" + line->photo + "/");
}

void ViewGuideData::init(const Rows& rows) { instance<GuideRows>().stages = readRows<ViewGuideData>(rows); }
std::vector<Ref<ViewGuideData>> ViewGuideData::list_guide(int tollgateId) {
    // Filtering a copy leaves the rows of other stages in the shared list.
    auto all = instance<GuideRows>().stages;
    std::erase_if(all, [&](auto& row) { return row->tollgateId != tollgateId; });
    return all;
}
