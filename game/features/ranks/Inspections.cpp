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
    awaited = name;
    return true;
}

void Inspections::answered(const std::vector<Ref<HeroVO>>& heroes) {
    auto name = std::exchange(awaited, {});
    if (!name) return;
    if (auto hall = dialogs().open<QorHerosHallComponent>()) hall->showPlayer(*name, QorGlobalFunction::converHeros(heroes));
}
