/*
 * Rules the sheet into one row per slot and fills the slots that have a band with the tier's
 * picture, title and total_num.
 */
#include "game/features/ladder/QorPvpRegulationComponent.h"
#include "game/framework/QorGlobalDef.h"
#include "game/tables/Arena.h"
#include "game/widgets/Res.h"

CLASS(QorPvpRegulationComponent)

void QorPvpRegulationComponent::init() {
    constexpr double top = 102, step = 46;
    touchable = false;  // every touch reaches the background
    clickBackroundClose();
    auto bands = QorPvpNewRuleData::bands();
    for (int slot = 0; slot < QorGlobalDef::PVP_MAX_LV; ++slot) {
        // Slot 0 lies at 102, slot 3 at 102 + 3 * 46 = 240.
        const double y = top + slot * step;
        add(quad(400, 1, Ink::paperRule).at(40, y));
        // Slots past the last band keep their line but stay empty, and the index below stays in
        // range.
        if (slot >= int(bands.size())) continue;
        auto& band = *bands[size_t(slot)];
        auto cell = [y](double x, unsigned colour) { return label(22, colour).at(x, y).size(200, step).bold(); };
        add(make<Image>().set(&Image::setTexture, Res::getRankPhoto(band.id)).at(56, y + 3).size(52, 41));
        add(cell(40, Ink::paperText).text(band.title1).named(fmt::format("txt_value{}", slot)));
        add(cell(240, Ink::paperValue).text(band.total_num).named(fmt::format("txt_name{}", slot)));
    }
}
