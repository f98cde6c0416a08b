#include "game/widgets/PrizeIcon.h"
#include "game/tables/Kinds.h"

void PrizeIcon::setPrize(Ref<IconData> prize) {
    txt_count->setText(prize ? prize->Num : "");
    txt_name->setText(prize ? prize->Name : "");
    picture->updata(prize);
    for (auto& ownText : {picture->text_Num, picture->text_Name}) {
        if (ownText) ownText->visible = false;
    }
    if (!picture->iconImage || !picture->qualityImage) return;
    // The frames of heroes are larger than those of goods.
    picture->qualityImage->setSize(frame->width(), frame->height());
    picture->iconImage->setPlace(int(frame->width() - picture->iconImage->width()) / 2,
                                 int(frame->height() - picture->iconImage->height()) / 2);
}

void PrizeIcon::setPrize(int kind, int countOrHero) {
    if (kind != RewardKind::coins && kind != RewardKind::diamonds) return setPrize(rewardIcon(kind, countOrHero));
    auto heap = largeMoneyIcon(kind, countOrHero);
    heap->Name = kind == RewardKind::coins ? Langue::getLans("props").at(2) : getLangue("diamond");
    setPrize(heap);
}
