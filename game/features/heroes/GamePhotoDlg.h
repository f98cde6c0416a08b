#pragma once
#include "game/widgets/FramedDialog.h"
#include "game/widgets/PageDots.h"

// A portrait that the player may choose. The one in use is ticked.
class NewGamePhotoRender : public Row {
public:
    CONTROL(imagePh, make<Image>().at(9, 9).size(100, 100).untouchable());
    CONTROL(btn_photo, button("ui_city_head1").size(117, 117));
    CONTROL(txt_Level, label(20, Ink::value).at(0, 116).size(117, 28).bold().fit());
    CONTROL(tag_used, image("ui_gongyong_kexuanzhuangtai").at(76, 74).size(42, 42).untouchable());

    void setData(const Value& v) override;
};

class GamePhotoDlgBase : public WindowDialog {
public:
    GamePhotoDlgBase() : WindowDialog(668, 460, getLangue("SelectAvatar")) {}
    CONTROL(well, Kit::well(620, 388).at(24, 48));
    CONTROL(list_bag, list(620, 332).at(24, 72));
    CONTROL(pageDots, make<PageDots>(list_bag, 4).at(334, 408));
};

// Lets the player choose the portrait by which others know him. It closes when the server has agreed.
class GamePhotoDlg : public GamePhotoDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;

private:
    void portraitChosen();
};
