#include "game/features/ladder/QorPvpRegulationComponent.h"
#include "game/framework/QorGlobalDef.h"
#include "game/tables/Arena.h"

CLASS(QorPvpRegulationComponent)

void QorPvpRegulationComponent::init() {
    constexpr double top = 102, step = 46;
    touchable = false;  // every touch reaches the background
    clickBackroundClose(0.55);
    auto bands = QorPvpNewRuleData::bands();
    for (int slot = 0; slot < QorGlobalDef::PVP_MAX_LV; ++slot) {
        const double y = top + slot * step;
        add(quad(400, 1, Ink::paperRule).at(40, y));
        if (slot >= int(bands.size())) continue;
        auto& band = *bands[size_t(slot)];
        add(label(22, Ink::paperText).at(40, y).size(200, step).bold().text(band.title1).named(fmt::format("txt_value{}", slot)));
        add(label(22, Ink::paperValue)
                .at(240, y)
                .size(200, step)
                .bold()
                .text(band.total_num)
                .named(fmt::format("txt_name{}", slot)));
    }
}
