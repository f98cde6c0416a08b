/*
 * Keeps the letters in `emails` and shows them from there while isGetServerData holds; otherwise
 * it asks the server, naming the highest id seen. listed() copies, cleans and sorts what comes,
 * and updateView() then sends out the badge and the list. Taking and deleting share deleteId:
 * act() sets it once the request is out, and the handler of the reply empties it to learn which
 * letter was meant. The ids of read letters outlive the list in a local record.
 */
#include "game/player/MailMessage.h"
#include <fmt/ranges.h>
#include <algorithm>
#include "engine/core/Clock.h"
#include "engine/core/Convert.h"
#include "game/framework/ArrayUtil.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/ForeignText.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/WordFilter.h"
#include "game/tables/Kinds.h"

static constexpr const char* savedAs = "mail";

static void makeFitToShow(MailData& mail) {
    constexpr int longestSender = 40, longestText = 2000;  // in characters
    mail.content = ForeignText::paragraphs(mail.content, longestText);
    // Judged by the sender as he was received, before any cleaning: the system's letters skip the
    // word filter and keep their bare "@".
    if (mail.isSystem()) return;
    mail.content = wordFilter().filter(mail.content);
    mail.from = wordFilter().filter(ForeignText::line(mail.from, longestSender));
    if (mail.isSystem()) mail.from += ' ';  // a player who hid something beside the system's sign stays a player
}
// Whole seconds: a mail with time 60 that came 90500 ms ago gives 60 - 90 = -30, so it is over.
int MailData::lastTime() const { return int(time - (systemClock().milliseconds() - getTime) / 1000); }

void MailMessage::addListenerHandler() {
    addHandler(&MailMessage::listed);
    addHandler(SMailNotice::CMD, &MailMessage::newMailWaits);
    addHandler(&MailMessage::itemsTaken);
    addHandler(&MailMessage::deleted);
    addHandler(EventType::CONNNECT, &MailMessage::forgetMails);
}
void MailMessage::clear() {
    forgetMails();
    // Only the copy in memory goes; getReceiveList() reads the saved record again at its next use.
    receiveListLoaded = false;
    receiveList.clear();
}
void MailMessage::forgetMails() {
    isGetServerData = false;
    // With maxId back at 0 the next request asks for the whole mailbox, which is needed because
    // `emails` is emptied too.
    deleteId = maxId = 0;
    emails.clear();
}

void MailMessage::sendMailList() {
    auto& self = instance<MailMessage>();
    if (self.isGetServerData) {
        // Time has passed since the list came, so some letters may have run out.
        self.tidy();
        return self.updateView();
    }
    auto request = create<CMailList>();
    request->maxId = self.maxId;
    sendMessage(request, dialogs().isShow(Screen::mail));
}
void MailMessage::listed(Ref<SMailList> reply) {
    auto now = systemClock().milliseconds();
    auto& read = getReceiveList();
    isGetServerData = true;
    for (auto record = reply->mail.rbegin(); record != reply->mail.rend(); ++record) {
        auto& from = **record;
        // Raised before the test below, so that a letter which is skipped counts as received too.
        maxId = std::max(maxId, from.id);
        if (from.time < 0 || find(from.id)) continue;
        auto mail = create<MailData>();
        mail->copy(from);
        mail->items = from.items;
        makeFitToShow(*mail);
        mail->getTime = now;
        mail->isRead = read.contains(from.id);
        emails.push_back(mail);
    }
    tidy();
    updateView();
}
void MailMessage::newMailWaits() {
    // Without this sendMailList() would only show what is already here. The letters at hand stay,
    // and the new ones join them.
    isGetServerData = false;
    sendMailList();
}

void MailMessage::act(int id, const Ref<DataBase>& request) {
    // deleteId has room for one letter, so while either request is under way a second one is
    // dropped silently.
    const bool isBusy = awaits(CGetMailItems::CMD) || awaits(CDeleteMail::CMD);
    if (!isBusy && sendMessage(request)) instance<MailMessage>().deleteId = id;
}
void MailMessage::sendGetMailItmes(int id) {
    auto request = create<CGetMailItems>();
    request->id = id;
    act(id, request);
}
void MailMessage::sendDeleteMail(int id) {
    auto request = create<CDeleteMail>();
    request->id = id;
    act(id, request);
}
void MailMessage::itemsTaken(Ref<SGetMailItems> reply) {
    int id = std::exchange(deleteId, 0);
    // Looked up before drop() removes it, as its items decide whether code 3 speaks of heroes or
    // of a full pack.
    auto mail = find(id);
    bool hero = mail && std::ranges::any_of(mail->items, [](auto& item) { return item->type == RewardKind::hero; });
    if (reply->code == ReplyCode::ok) drop(id);
    addTips(reply->code, {{0, "signRewardSucceed"}, {1, "getLose"}, {3, hero ? "MaxHero" : "clearPack"}});
}
void MailMessage::deleted(Ref<SDeleteMail> reply) {
    int id = std::exchange(deleteId, 0);
    if (reply->code == ReplyCode::ok) drop(id);
    addTips(reply->code, {{0, "deleteSuccess"}, {1, "ExpiredMail"}});
}
void MailMessage::drop(int id) {
    // deleteId was already empty, for instance because forgetMails() cleared it on a new
    // connection.
    if (id == 0) return;
    ArrayUtil::deleteArrayByField(emails, id, &MailData::id);
    getReceiveList().erase(id);
    savetReceiveList();
    updateView();
    dispatch(EventType::MAIL_DELETED);
}

Ref<MailData> MailMessage::find(int id) const { return ArrayUtil::getArrayObjByField(emails, id, &MailData::id); }
// Drops the letters whose time is up, as the server does, and sorts the others by the moment they end: the clock runs on
// meanwhile.
void MailMessage::tidy() {
    std::erase_if(emails, [](auto& mail) { return mail->isOver(); });
    // False sorts before true, so unread letters lead. The end is negated to put later ones first:
    // of ends at 5000 and 9000 ms, -9000 comes before -5000.
    std::ranges::sort(emails, {},
                      [](auto& mail) { return std::pair(mail->isRead, -(mail->getTime + std::int64_t(mail->time) * 1000)); });
}
void MailMessage::updateView() {
    updateNotice();
    dispatch(EventType::MAIL_LIST, Value::List(emails.begin(), emails.end()));
}
bool MailMessage::isNotice() const {
    return std::ranges::any_of(emails, [](auto& mail) { return !mail->isRead && !mail->isOver(); });
}
// The badge is worked out from isRead, so the caller must have marked the letter before; the id
// given here only enters the saved record.
void MailMessage::updateNotice(int id) {
    dispatch(EventType::MAIL_BADGE, isNotice());
    if (id < 0) return;
    getReceiveList().insert(id);
    savetReceiveList();
}

std::set<int>& MailMessage::getReceiveList() {
    // An empty record may yield one empty piece, which must not become an id.
    if (!std::exchange(receiveListLoaded, true))
        for (auto& id : split(localData().getText(savedAs), ','))
            if (!id.empty()) receiveList.insert(toWhole(id));
    return receiveList;
}
// At once: the system may end the program without a word.
void MailMessage::savetReceiveList() { localData().save(savedAs, fmt::format("{}", fmt::join(receiveList, ","))); }
