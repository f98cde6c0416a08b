#include "game/features/ranks/Inspections.h"
#include "game/features/ranks/QorHerosHallComponent.h"
#include "game/framework/DialogMgr.h"
#include "game/player/QorGlobalFunction.h"
#include "game/widgets/RollTips.h"

bool Inspections::admit(int id, const std::string& name) {
    if (QorGlobalFunction::isRobot(name, id)) {
        RollTips::showTips("robot");
        return false;
    }
    names.push_back(name);
    return true;
}

void Inspections::answered(const std::vector<Ref<HeroVO>>& heroes) {
    if (names.empty()) return;  // asked for by a screen that has closed since
    auto name = std::move(names.front());
    names.pop_front();
    if (auto hall = dialogs().open<QorHerosHallComponent>()) hall->showPlayer(name, QorGlobalFunction::converHeros(heroes));
}
