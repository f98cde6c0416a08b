#pragma once
#include "game/protocol/Heroes.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/PageDots.h"

// A kind of hero in the gallery, grey until the player has had one.
class PictureRender : public Row {
public:
    CONTROL(ico_bg, image("ui_gongyong_100yingxiongkuang_kong1").at(5, 8).size(100, 100));
    CONTROL(ico_hero, make<Image>().at(10, 13).size(89, 89));
    CONTROL(ico_frame, image("ui_gongyong_100yingxiongkuang_0").at(5, 8).size(100, 100));
    CONTROL(ico_no, image("ui_atlas_bottom_hero_zhezhao").at(5, 8).size(100, 100).alpha(0.3));
    CONTROL(tag_new, image("ui_zhuxian_zhandoutongguan_new").at(0, 0).size(40, 40));
    CONTROL(txt_name, label(20).at(0, 110).size(110, 30).bold().fit());

    void setData(const Value& v) override;
};

class PictureViewBase : public WindowDialog {
public:
    PictureViewBase() : WindowDialog(754, 466, getLangue("other_des")) {}
    CONTROL(countTitle, label(20, Ink::label).at(262, 46).size(90, 34).bold().right().text(getLangue("galleryCount")));
    CONTROL(countPlate, Kit::plate(120, 34).at(362, 46));
    CONTROL(txt_count, label(20, Ink::highlight).at(362, 46).size(120, 34).bold());
    CONTROL(well, Kit::well(706, 322).at(24, 92));
    CONTROL(list_pic, list(690, 310).at(32, 98));
    CONTROL(pageDots, make<PageDots>(list_pic, 4).at(377, 425));
};

// The gallery of all kinds of heroes, twelve a page, those that the player has ever had first.
class PictureView : public PictureViewBase {
public:
    void close() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void openTweenComplete() override;

private:
    void showHeroes(Ref<SPictorialial> reply);
    void heroChosen();
};
