#pragma once
#include "game/features/orbs/OrbFrame.h"
#include "game/tables/OrbRecipe.h"

// A kind of orb that can be composed, with a mark when the player has what it takes. Its item is the goods row.
class MagicSynthesRender : public Row {
public:
    CONTROL(frame, make<OrbFrame>());
    CONTROL(txt_name, label(19, Ink::value).at(-22, 92).size(134, 30).fit());
    CONTROL(ready, image("ui_strengthen_jianglilingqu").at(34, -3).untouchable().hidden());

    void setData(const Value& item) override {
        Row::setData(item);
        auto* kind = item.object<Goods>();
        if (!kind) return;
        frame->showOrb(kind->type);
        txt_name->setText(kind->name);
        ready->visible = OrbRecipe(*kind).isReady();
    }
    void setSelected(bool selected) override {
        frame->setGlowing(selected);
        Row::setSelected(selected);
    }
};
