#include "game/tables/Guides.h"

namespace {
struct GuideRows : Object {
    std::vector<Ref<NewGuideData>> player;
    std::vector<Ref<ViewGuideData>> stages;
};
template <class T>
void fill(std::vector<Ref<T>>& list, const Rows& rows) {
    list.clear();
    for (auto& row : rows)
        list.push_back(readRow<T>(*row));
}
}  // namespace

void NewGuideData::init(const Rows& rows) { fill(instance<GuideRows>().player, rows); }
const std::vector<Ref<NewGuideData>>& NewGuideData::list_guide() { return instance<GuideRows>().player; }

void NewDialogData::setCell(std::string_view column, const Value& cell) {
    std::string name(column);  // the last column of the sheet may end in a carriage return
    if (auto at = name.find('\r'); at != name.npos) name.erase(at, 1);
    set(name, cell);
}

void ViewGuideData::init(const Rows& rows) { fill(instance<GuideRows>().stages, rows); }
std::vector<Ref<ViewGuideData>> ViewGuideData::list_guide(int tollgateId) {
    auto all = instance<GuideRows>().stages;
    std::erase_if(all, [&](auto& row) { return row->tollgateId != tollgateId; });
    return all;
}
