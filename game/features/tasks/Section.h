#pragma once
#include "game/features/tasks/TaskList.h"
#include "game/widgets/Kit.h"

// How many achievements of a kind are done: its name and the count above a bar.
class AchievementBar : public Sprite {
public:
    explicit AchievementBar(std::string_view fillTexture);
    void show(int done, int total);

    CONTROL(caption, label(20, Ink::label).size(56, 32).bold().left().fit());
    CONTROL(rate, label(24, Ink::value).size(104, 32).bold().right().fit());
    CONTROL(trough, nineSlice("ui_rongyu_jindudi", {12, 8, 16, 5}).at(-3, 32));
    CONTROL(bar, group().at(0, 35));

private:
    double fullWidth;
};

// The first page: every achievement that the player works on, and how far he is in all.
class Overall : public View {
public:
    CONTROL(lastComplete, label(22, Ink::highlight).at(10, 0).size(300, 32).bold().left());
    CONTROL(taskList, make<TaskList>(300).at(0, 32));
    CONTROL(rule, image("ui_rongyu_fengexian").at(0, 345));
    CONTROL(ProgressLook, label(22, Ink::highlight).at(240, 335).size(160, 32).bold());
    CONTROL(par1, make<AchievementBar>("ui_gongyong_jingyantiao_heidi2").at(32, 358));
    CONTROL(par2, make<AchievementBar>("ui_gongyong_jingyantiao_baidi1").at(32, 418));
    CONTROL(par3, make<AchievementBar>("ui_gongyong_jingyantiao_baidi1").at(241, 418));
    CONTROL(par4, make<AchievementBar>("ui_gongyong_jingyantiao_baidi1").at(451, 418));
    void Rest();  // from the model

protected:
    void init() override;
};

// Shows one page of the achievements at a time, and keeps it up to date.
class Section : public Clickable {
public:
    static constexpr int adventure = 2, collecting = 3, fighting = 4;  // the types of the table that have a page
    static constexpr int overview = 6;
    void createSection(int type, std::string_view name = "");

    CONTROL(overall, make<Overall>());
    CONTROL(heading, label(22, Ink::highlight).at(10, 0).size(300, 32).bold().left());
    CONTROL(watermark, image("ui_rongyu_jiangbei").at(214, 372).alpha(0.2).untouchable());
    CONTROL(daily, make<TaskList>(440).at(0, 32));

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void listed();
    void claimed();
    void refill();
    int currentSection = overview;
};
