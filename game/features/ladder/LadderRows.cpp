/*
 * Fills the two kinds of ladder rows and turns their taps into actions. Challenges and revenge go
 * straight to QorPvpInfoManager, while a look at a rival is raised as an event for the screen to
 * handle. Both rows ignore an empty value and act on the data stored last.
 */
#include "game/features/ladder/LadderRows.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/QorGlobalFunction.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/tables/Arena.h"
#include "game/tables/Formulas.h"
#include "game/widgets/Res.h"

QorPVPRankItemRender::QorPVPRankItemRender() { listen(Event::touch, {this, &QorPVPRankItemRender::tapped}); }

void QorPVPRankItemRender::setData(const Value& v) {
    if (v.none()) return;
    Row::setData(v);
    auto entry = v.as<Ref<ColiseumRankInfo>>();
    picture_icon->setTexture(Res::getRolePhoto(entry->picture));
    txt_no->setText(std::to_string(entry->pos));
    txt_name->setText(Robot::nameOf(entry->name));
    txt_fight->setText(amountText(entry->power));
    // The daily honor is worked out here from the place; the entry itself is not asked for it.
    txt_horn->setText(fmt::format("{}+ {}", Langue::getLangue("everyday"), amountText(QorFormulaUtil::getRankHonor(entry->pos))));

    const bool own = entry->rid == player().uid;
    plate->setTexture(Kit::rowTexture(own));
    // Button and caption share the right end of the row, so exactly one of them is visible.
    btn_pk->visible = !own;
    txt_own->visible = own;
}

void QorPVPRankItemRender::tapped(Ref<Touch> touch) {
    constexpr double MAX_SIZE = 10;  // a finger that ends farther from where it came down has dragged the list
    if (touch->phase != Touch::ended || !touch->canTap() || data().none()) return;
    // Each axis is measured by itself: from (100, 200) to (108, 209) is still a tap, to (100, 211)
    // is a drag.
    if (std::abs(touch->at.x - touch->start.x) > MAX_SIZE || std::abs(touch->at.y - touch->start.y) > MAX_SIZE) return;
    // The row listens for the whole of its area and decides here what was hit, so one tap never
    // both challenges and inspects.
    if (touch->on(*btn_pk))
        instance<QorPvpInfoManager>().challenge(*data().as<Ref<ColiseumRankInfo>>());
    else
        raise(inspect, data(), true);
}

QorPvpReportItemRender::QorPvpReportItemRender() {
    btn_pk->listen(Event::triggered, {this, &QorPvpReportItemRender::askForRevenge});
}

void QorPvpReportItemRender::setData(const Value& v) {
    constexpr int longestName = 12;  // in Chinese characters
    if (v.none()) return;
    Row::setData(v);
    auto name = Robot::nameOf(v.as<Ref<ColiseumReportList>>()->name);
    // Twelve characters stay whole; a name of thirteen becomes its first twelve and the ellipsis.
    // Counted after Robot::nameOf(), on the name as it is shown.
    if (StringUtil::charCount(name) > longestName) name = StringUtil::getChar(name, longestName) + "…";
    txt_about->setHtml(QorGlobalFunction::toHTMLStyle("#ff9900", "[" + name + "] : ", 18) + Langue::getLangue("reportPKTitle"));
}

void QorPvpReportItemRender::askForRevenge() {
    if (!data().none()) instance<QorPvpInfoManager>().offerRevenge(data().as<Ref<ColiseumReportList>>()->id);
}
