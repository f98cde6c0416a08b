#pragma once
#include "game/framework/View.h"
#include "game/player/ArenaDareData.h"
#include "game/widgets/Kit.h"

// A rival on his banner, which is the button that challenges him.
class RivalBanner : public Sprite {
public:
    explicit RivalBanner(int row) : row(row) {}
    void setRival(const RivalInfo* rival);  // none leaves the place empty

    const int row;  // which gives the cloth its colour
    CONTROL(targetPhotoButton, button("ui_arena_banner" + std::to_string(row)));
    CONTROL(photo, make<Image>().at(40, 47).size(80, 80).untouchable());
    CONTROL(frame, image("ui_city_head1").at(33, 40).size(94, 94).untouchable());
    CONTROL(nameTxt, label(20).at(16, 11).size(128, 30).bold().shortened().outline(Ink::outline, 1));
    CONTROL(beatBand, Kit::plate(112, 34).at(24, 116).hidden());
    CONTROL(beatTxt, label(22, Ink::enough).at(28, 116).size(104, 34).bold().fit());
};

// Four rivals before a wall, and the chest for beating them all.
class RivalRow : public Sprite {
public:
    explicit RivalRow(int row) : row(row) {}
    void update(ArenaDareData& state);

    const int row;  // 1 or 2
    CONTROL(wall, image("ui_arena_wall").at(-8, -8).untouchable());
    CONTROL(rival1, make<RivalBanner>(row).at(12, 3));
    CONTROL(rival2, make<RivalBanner>(row).at(188, 3));
    CONTROL(rival3, make<RivalBanner>(row).at(364, 3));
    CONTROL(rival4, make<RivalBanner>(row).at(540, 3));
    CONTROL(light, image("ui_arena_light").at(712, 12).untouchable().hidden());
    CONTROL(orbBoxButton, button("ui_arena_chest" + std::to_string(row)).at(732, 32));
    CONTROL(receiveTxt, label(24).at(722, 118).size(130, 34).bold().outline(Ink::outline));

    const std::array<Ref<RivalBanner>, ArenaDareData::rivalsInARow> banners{rival1, rival2, rival3, rival4};
};

// The arena's first page: eight rivals to challenge, the chests of their two rows, and the way to other rivals.
class DareFace : public Clickable {
public:
    CONTROL(row1, make<RivalRow>(1));
    CONTROL(row2, make<RivalRow>(2).at(0, 164));
    CONTROL(dareNumberTxt, label(20, Ink::label).at(4, 342).size(104, 34).left().text(getLangue("dareNumber")));
    CONTROL(darePlate, Kit::plate(104, 34).at(108, 342));
    CONTROL(dareIcon, image("ui_zhandouli02_tubiao").at(108, 340).size(38, 38));
    CONTROL(dareTxt, label(22, Ink::highlight).at(144, 342).size(56, 34).bold());
    CONTROL(cdCaption, label(20, Ink::label).at(400, 342).size(170, 34).right().text(getLangue("arena_free_in")));
    CONTROL(cdPlate, Kit::plate(116, 34).at(572, 342));
    CONTROL(cdTxt, label(22, Ink::lacking).at(576, 342).size(108, 34).bold());
    CONTROL(RefreshButton, Kit::slateButton(getLangue("RefreshTarget"), Kit::wide).at(702, 329));

    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void showRivalInfo();
    void showCountdown(bool running);
    void rivalTapped(size_t place);  // from 0, as below
    void challenge(size_t place);
    void rivalsTold();
    void refresh();
    void openBox(int row);

    Ref<ArenaDareData> state = ArenaDareData::get();
    Ref<RivalInfo> wanted;  // whom the player has tapped without a challenge left
};
