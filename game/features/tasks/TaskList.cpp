/*
 * Shows achievements as rows and claims their rewards. restItemRender filters and sorts the
 * entries and hands them to the list, each row draws its entry in setData, and a tap arrives as
 * setSelected, which claims if the reward is claimable. It needs allDone, so construct() must have
 * run before.
 */
#include "game/features/tasks/TaskList.h"
#include <algorithm>
#include "game/tables/Kinds.h"
#include "game/widgets/Kit.h"
#include "game/widgets/ScreenEffects.h"

void TaskItemRender::setData(const Value& v) {
    Row::setData(v);
    auto* entry = v.object<AttainInfo>();
    if (!entry) return;
    auto achievement = Attain::hash().getValue(entry->id);
    plate->visible = bool(achievement);  // a row that is used again must not pass for the one it showed before
    if (!achievement) return logWarning("找不到成就：{}", entry->id);
    plate->show(*achievement);

    bool waits = entry->type != RewardState::underWay;
    plate->okReceive->visible = waits;
    // A row that is used again may still carry the glow of its last entry. That one goes first,
    // and the member stays null if the new entry has nothing waiting.
    if (glow) std::exchange(glow, nullptr)->dispose();
    if (!waits) return;
    auto& frame = *plate->quality;
    glow = loopingEffect(selectionGlow);
    glow->setPlace(frame.x() + frame.width() / 2, frame.y() + frame.height() / 2);
    plate->addUnder(glow, *plate->values);
}
void TaskItemRender::setSelected(bool v) {
    auto* entry = data().object<AttainInfo>();
    if (v && entry && entry->type == RewardState::claimable) achievements().claim(entry->id);
}

TaskList::TaskList(double height) : List(644, height) {}
void TaskList::construct() {
    List::construct();
    setRows<TaskItemRender>({.w = 640, .h = 104, .gapY = 1});
    allDone = control("allDone", Kit::emptyNote(Langue::getLangue("AchievementAllDone"), width(), height()).it);
}
void TaskList::restItemRender(AchievementData::Entries entries) {
    std::erase_if(entries, [](auto& entry) { return entry->id == 0 || entry->type == AchievementData::daily; });
    // The negated type puts higher types first, and equal types go by rising id: type 2 gives -2
    // and so precedes type 1 with -1.
    std::ranges::sort(entries, {}, [](auto& entry) { return std::pair(-entry->type, entry->id); });
    setData(Value::List(entries.begin(), entries.end()));
    allDone->visible = entries.empty();
}
