#pragma once
#include "game/framework/View.h"
#include "game/tables/Guides.h"
#include "game/widgets/Kit.h"

// The girl who says in a speech bubble what to do next.
class NewGuideGirl : public Clickable {
public:
    void setData(const NewDialogData& line);
    void keepClearOf(Box hole);  // she steps aside when she would hide it

    CONTROL(bubble, image("ui_yindaopaopao").size(400, 200));
    CONTROL(txt_des, label(22, Ink::paperTitle).at(26, 44).size(228, 116).left());
    CONTROL(goOn, image("story_next").at(232, 140));

protected:
    void init() override;

private:
    bool hides(Box hole) const;
};
