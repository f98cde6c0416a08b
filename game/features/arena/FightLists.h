#pragma once
#include "game/framework/View.h"
#include "game/player/Message.h"
#include "game/protocol/Arena.h"
#include "game/widgets/Kit.h"

// A sentence about a fight, and a button that offers the next one. A tap anywhere on it selects it.
class FightRow : public Row {
public:
    static constexpr double rowWidth = 841, rowHeight = 72;

    CONTROL(plate, Kit::row(rowWidth, rowHeight));
    CONTROL(icon, make<Image>().at(14, 8).size(56, 56));
    CONTROL(fightButton, Kit::mainButton("", Kit::narrow).at(722, 6));

protected:
    static Made<TextField> words(std::string_view text) {
        return label(22, Ink::value).at(0, 17).size(200, 38).left().text(text);
    }
    static Made<TextField> playerName() { return label(24, Ink::highlight).at(0, 17).size(240, 38).left().bold().shortened(); }
    static void lineUp(std::initializer_list<Ref<TextField>> sentence);
};

// Someone has beaten the player.
class BattlefieldItemRender : public FightRow {
public:
    CONTROL(youTxt, words(Langue::getLans("youBe").at(0)));
    CONTROL(otherTxt, playerName());
    CONTROL(loseTxt, words(Langue::getLans("youBe").at(1)));
    CONTROL(captionTxt, words(Langue::getLans("youBe").at(2)));

    BattlefieldItemRender();
    void setData(const Value& v) override;
};

// A loser has set a price on the one who beat him.
class RewardItemRender : public FightRow {
public:
    CONTROL(myNameTxt, playerName());
    CONTROL(beTxt, words(Langue::getLangue("be")));
    CONTROL(otherNameTxt, playerName());
    CONTROL(captionTxt, words(Langue::getLangue("Defeated")));

    RewardItemRender();
    void setData(const Value& v) override;
};

// A page of fights to pick from, which asks for them at every showing.
class FightListFace : public Clickable {
public:
    CONTROL(well, Kit::well(878, 388));
    CONTROL(fights, list(874, 384).at(2, 2));
    CONTROL(txt_empty, Kit::emptyNote("", 878, 388));

protected:
    template <class RowKind>
    void setUp(const char* emptyText) {
        fights->setRows<RowKind>(
            {.w = FightRow::rowWidth, .h = FightRow::rowHeight, .gapY = 12, .left = 16, .top = 15, .bottom = 15});
        fights->setPolicy(Scroller::off, Scroller::on);
        fights->listen(Event::change, {this, &FightListFace::onSelect});
        txt_empty->setText(getLangue(emptyText));
    }
    void fill(Value::List rows);
    virtual void pick(const Value& row) = 0;

private:
    void onSelect();
};

// The battle reports, each the offer of a counter-attack.
class BattlefieldFace : public FightListFace {
protected:
    void init() override { setUp<BattlefieldItemRender>("No_Battlefield"); }
    void addListenerHandler() override { addServerListener(&BattlefieldFace::arrived); }
    void show() override { Message::sendMessage(create<CArena_report>()); }
    void pick(const Value& row) override;

private:
    void arrived(Ref<SArena_report> reply) { fill({reply->lists.begin(), reply->lists.end()}); }
};

// The open bounties.
class RewardFace : public FightListFace {
protected:
    void init() override { setUp<RewardItemRender>("No_Reward"); }
    void addListenerHandler() override { addServerListener(&RewardFace::arrived); }
    void show() override { Message::sendMessage(create<CArena_bonus>()); }
    void pick(const Value& row) override;

private:
    void arrived(Ref<SArena_bonus> reply) { fill({reply->active.begin(), reply->active.end()}); }
};
