/*
 * Shows the running activities in a column and the page of the selected one beside it. `show` asks
 * the server, `listActivities` fills the column from the reply and selects a row, and the list's
 * change event leads to `showPage`, which builds the page by the class name in the table. The
 * dialog's parameter says where to begin, and `backParam` gives the present place in the same
 * form.
 */
#include "game/features/activities/ActivityDlg.h"
#include <set>
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "game/features/activities/ActivityCodeView.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/FontJFData.h"
#include "game/framework/Screen.h"
#include "game/player/Message.h"
#include "game/tables/Activities.h"

CLASS(ActivityDlg)

void ActivityItemRender::setData(const Value& v) {
    Row::setData(v);
    auto* activity = v.object<ActivityListData>();
    if (!activity) return;
    picture->setTexture(getTexture(activity->Icon));
    picture->fitTexture();
    txt_name->setText(FontJFData::changeJtFont(activity->name));
}

void ActivityItemRender::setSelected(bool v) {
    Row::setSelected(v);
    ground->setTexture(Kit::rowTexture(v));
    txt_name->setColour(v ? Ink::highlight : Ink::value);
}

void ActivityDlg::init() {
    isVisible = true;
    list_butt->setRows<ActivityItemRender>({.w = 171, .h = 148, .gapY = 10});
}

void ActivityDlg::addListenerHandler() {
    ActivityDlgBase::addListenerHandler();
    addViewListener(Recharge, Event::triggered, [] { dialogs().open(Screen::vip, VipPage::charge); });
    addViewListener(list_butt, Event::change, &ActivityDlg::showPage);
    addServerListener(&ActivityDlg::listActivities);
}

void ActivityDlg::show() { Message::sendMessage(create<CStartFest>()); }

void ActivityDlg::listActivities(Ref<SStartFest> reply) {
    // The set sorts the ids and drops duplicates: 7, 3, 3 becomes the rows 3 and 7.
    std::set<int> running;
    for (auto& entry : reply->ids)
        running.insert(entry->id);
    Value::List rows;
    for (int id : running) {
        if (ActivityListData::hash().containsKey(id))
            rows.push_back(ActivityListData::hash().getValue(id));
        else
            logWarning("The activity {} is not in the tables.", id);
    }
    emptyNote->visible = rows.empty();
    list_butt->setData(std::move(rows));
    if (emptyNote->visible) return;
    // The column may be shorter than when the parameter was made; a place past its end falls back
    // to the first row.
    int first = wanted(activityPlace) < list_butt->length() ? wanted(activityPlace) : 0;
    list_butt->setSelectedIndex(first);
    list_butt->scrollToItem(first);
}

void ActivityDlg::showPage() {
    auto* activity = list_butt->selectedItem().object<ActivityListData>();
    if (!activity) return;
    section->removeAll(true);
    page = ActivityPage::named(activity->showClass);
    if (!page) return logWarning("The activity {} has no page.", activity->id);
    // Told before the page is added, because it asks the server on entering the stage and needs
    // its beginning when the reply comes.
    if (wanted(firstCard) > 0) page->scrollToPageIndex(wanted(firstCard));
    section->add(page);
}

int ActivityDlg::wanted(Wish place) const {
    // A missing parameter, a short list and a negative number all give 0, so the result can serve
    // as an index.
    if (!_parameter.is<Value::List>() || place >= _parameter.list().size()) return 0;
    return std::max(toWhole(_parameter.list()[place]), 0);  // the guides give their numbers as texts
}

// In the order of `Wish`, so that `wanted` can read it back.
Value ActivityDlg::backParam() const { return Value::List{list_butt->selectedIndex(), page ? page->pageIndex() : 0}; }

// The page for gift codes keeps what was typed. It shows nothing that could be out of date.
void ActivityDlg::renew() {
    if (!dynamic_cast<ActivityCodeView*>(page.get())) ActivityDlgBase::renew();
}

DisplayObject* ActivityDlg::part(std::string_view name) { return name == "page" ? page.get() : ActivityDlgBase::part(name); }
