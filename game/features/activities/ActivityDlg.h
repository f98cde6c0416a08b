#pragma once
#include "game/features/activities/ActivityPage.h"
#include "game/player/MoneyPlates.h"
#include "game/protocol/Activities.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/TitleRibbon.h"

// An activity in the column at the left. Its item is the row of `ActivityListData`.
class ActivityItemRender : public Row {
public:
    CONTROL(ground, Kit::row(163, 140).at(4, 4));
    CONTROL(picture, make<Image>().at(10, 14).untouchable());
    CONTROL(txt_name, label(22, Ink::value).at(10, 104).size(151, 32).bold().fit());

    void setData(const Value& v) override;
    void setSelected(bool v) override;
};

class ActivityDlgBase : public FullScreenDialog {
public:
    ActivityDlgBase() : FullScreenDialog(wholeHeight, "btn_Close") {}

    CONTROL(title, screenTitle(getLangue("activity_title")));
    CONTROL(Recharge, button("ui_button_chongzhitubiao").at(612, 46));
    CONTROL(money, moneyPlates());
    CONTROL(listWell, Kit::well(187, 480).at(40, 122));
    CONTROL(list_butt, list(171, 464).at(48, 130));
    CONTROL(pageWell, Kit::well(679, 480).at(239, 122));
    CONTROL(emptyNote, Kit::emptyNote(getLangue("activity_none"), 679, 480).at(239, 122));
    CONTROL(section, group().at(239, 122));
};

// The activities that the server says are running, and the page of the chosen one. Its parameter may be a list: the place in the
// column to begin with, and where that activity's page is to begin.
class ActivityDlg : public ActivityDlgBase {
public:
    Value backParam() const override;
    void renew() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    DisplayObject* part(std::string_view name) override;  // "page"

private:
    enum Wish : size_t { activityPlace, firstCard };  // the elements of the parameter
    void listActivities(Ref<SStartFest> reply);
    void showPage();
    int wanted(Wish place) const;  // by the parameter; 0 where it says nothing

    Ref<ActivityPage> page;
};
