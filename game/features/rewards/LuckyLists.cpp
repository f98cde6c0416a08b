/*
 * Fills the two lists beside the wheel, the biggest spenders and the latest wins. Each list sends
 * a request when it appears and draws nothing itself until its told() gets the reply, which
 * replaces all the rows and shows the note for an empty list. The spenders' tabs send the same
 * request again with another period.
 */
#include "game/features/rewards/LuckyLists.h"
#include "game/framework/ForeignText.h"
#include "game/framework/StringUtil.h"
#include "game/player/Message.h"
#include "game/tables/Goals.h"
#include "game/tables/Goods.h"
#include "game/tables/Kinds.h"

namespace {

constexpr int longestSpinnerName = 10;  // in characters; more cannot be read in a row

std::string nameOfWin(int kind) {
    static constexpr std::pair<int, const char*> texts[] = {{RewardKind::coins, "buyMoney"},
                                                            {RewardKind::diamonds, "buyDiamond"},
                                                            {LuckyStarData::thePot, "buyDiamond_Rebates"},
                                                            {RewardKind::hero, "Hero"}};
    // These kinds are looked up first because their names come from the language texts; other
    // kinds are searched among the goods. One that is unknown there gives an empty name, and the
    // row then shows only the amount.
    for (auto& [known, text] : texts) {
        if (kind == known) return Langue::getLangue(text);
    }
    auto goods = Goods::goods().getValue(kind);
    return goods ? goods->name : "";
}

}  // namespace

void RichItemRender::setData(const Value& v) {
    Row::setData(v);
    auto spender = v.as<Ref<LuckRank>>();
    text_name->setText(ForeignText::line(spender->name, longestSpinnerName));
    text_star->setText(std::to_string(spender->values));
    text_values->setText(amountText(spender->sum));
}

void RichList::init() {
    auto tab = [this](const char* name, const char* text, Period period) {
        // The period's number is also the tab's place: thisIssue stands at -6 and ever at 130 - 6
        // = 124. The tab lit at the start is the one that show() asks for, and the two must stay
        // the same.
        constexpr double step = 130;
        return MenuEntry{.defaultSkin = getTexture("ui_xingyunxing_biaoqian"),
                         .downSkin = getTexture("ui_xingyunxing_biaoqian_liang"),
                         .x = step * int(period) - 6,
                         .text = text,
                         .onClick = {this, [this, period] { ask(period); }},
                         .name = name,
                         .isSelect = period == thisIssue};
    };
    tabs->factory({tab("1", "本期", thisIssue), tab("2", "总榜", ever)});
    // Runs after factory(), which takes the entries that the buttons are made from.
    for (auto& button : tabs->tableButtons()) {
        constexpr double aboveTheLip = -4;
        button->setFormat({.size = 26, .colour = Ink::tab, .bold = true, .outline = Ink::outline, .outlineWidth = 1});
        button->label()->setY(aboveTheLip);
    }
    rows->setRows<RichItemRender>({.gapY = 1});
}
void RichList::ask(Period period) {
    auto request = create<CLuck_rank>();
    // The enum's value goes to the server as it is, so the order of Period is part of the
    // protocol: 0 for this issue, 1 for ever.
    request->type = period;
    Message::sendMessage(request);
}
void RichList::told(Ref<SLuck_rank> reply) {
    rows->setData(Value::List(reply->recent.begin(), reply->recent.end()));
    // Set with each reply, so the note also goes away again when a later reply has rows.
    nobody->visible = reply->recent.empty();
}

void LastItemRender::setData(const Value& v) {
    Row::setData(v);
    auto win = v.as<Ref<RebateRank>>();
    text_name->setText(ForeignText::line(win->name, longestSpinnerName));
    // The reward's kind decides the name, and the amount follows it for heroes and the pot as
    // well.
    text_award->setText(fmt::format("{} x {}", nameOfWin(win->reward_id), amountText(win->reward_num)));
}

void LastList::show() { Message::sendMessage(create<CLuck_rebate>()); }
// Called for the reply to the request in show(); opening the list again brings fresh rows.
void LastList::told(Ref<SLuck_rebate> reply) {
    rows->setData(Value::List(reply->recent.begin(), reply->recent.end()));
    nobody->visible = reply->recent.empty();
}
