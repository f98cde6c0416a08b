#pragma once
#include "game/framework/View.h"
#include "game/widgets/BaseIcon.h"

// A prize in a frame of 90 by 90, heroes too, with its count inside and its name below. Only the frame can be tapped.
class PrizeIcon : public Clickable {
public:
    CONTROL(picture, make<BaseIcon>());
    CONTROL(txt_count, label(18).at(6, 60).size(77, 26).bold().right().outline(0x1C1020, 3).fit());
    CONTROL(txt_name, label(18, 0xFFF3DC).at(-22, 93).size(134, 26).bold().fit());
    CONTROL(frame, quad(90, 90).alpha(0));

    void setPrize(Ref<IconData> prize);        // none: empty
    void setPrize(int kind, int countOrHero);  // as `rewardIcon` takes them; money is large
};
