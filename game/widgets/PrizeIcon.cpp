/*
 * Fills a prize icon from ready data, or first looks that data up from a kind and a number.
 */
#include "game/widgets/PrizeIcon.h"
#include "game/tables/Kinds.h"

void PrizeIcon::setPrize(Ref<IconData> prize) {
    txt_count->setText(prize ? prize->Num : "");
    txt_name->setText(prize ? prize->Name : "");
    picture->updata(prize);
    // The picture's own count and name would double the two labels set above.
    for (auto& ownText : {picture->text_Num, picture->text_Name}) {
        if (ownText) ownText->visible = false;
    }
    if (!picture->iconImage || !picture->qualityImage) return;
    // The frames of heroes are larger than those of goods.
    picture->qualityImage->setSize(frame->width(), frame->height());
    // The cast comes before the halving: a picture 75 wide in the frame of 90 sits at 15 / 2 = 7.
    picture->iconImage->setPlace(int(frame->width() - picture->iconImage->width()) / 2,
                                 int(frame->height() - picture->iconImage->height()) / 2);
}

void PrizeIcon::setPrize(int kind, int countOrHero) {
    auto prize = largeMoneyIcon(kind, countOrHero);
    if (!prize) prize = rewardIcon(kind, countOrHero);
    if (kind == RewardKind::coins) prize->Name = Langue::getLans("props").at(2);
    if (kind == RewardKind::diamonds) prize->Name = getLangue("diamond");
    setPrize(prize);
}
