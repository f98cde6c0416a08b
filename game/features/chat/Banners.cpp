/*
 * Runs chat lines across the top of the screen, one at a time for each of two channels, horn and
 * system. A line comes in through a signal of the message manager and is shown or queued. Its
 * bar's tween ends in passed(), which removes the bar and asks the channel for its next line. The
 * channels share this cycle but differ outside the game: there the horn drops an arriving line,
 * while the system keeps it queued.
 */
#include "game/features/chat/Banners.h"
#include "game/features/chat/ChatRows.h"
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/QorGlobalFunction.h"

namespace {

constexpr double upperBannerY = 4;  // above the tabs and the money of the large dialogs
// 4 + 38 + 5 = 47, so a second bar fits under the first with 5 between them.
constexpr double lowerBannerY = upperBannerY + QorUIMessageNotice::barHeight + 5;

std::string inHeadlineFace(std::string_view markup) { return fmt::format("<font face='方正综艺简体'>{}</font>", markup); }

}  // namespace

void QorUIMessageNotice::construct() {
    touchable = false;
    window->scrolls = true;
    window->add(moving);
    moving->add(txt_noticeTxt);
    QorGlobalFunction::autoAdaptiveSize(*this);
    setX(std::floor((constants().FullScreenWidth - barWidth * scaleX()) / 2));
}
void QorUIMessageNotice::addIcon(std::string_view texture) {
    moving->add(image(texture).size(barHeight, barHeight));
    txt_noticeTxt->setX(barHeight + 5);
}
// addIcon has to come first, because the text's x, 43 with an icon, is part of the distance. The
// group moves from 723 to minus that length, where the end of the text has left the window. The
// time is fixed, so a longer text runs faster.
void QorUIMessageNotice::run(std::string_view markup, Callback<> done) {
    constexpr double seconds = 15;
    txt_noticeTxt->setHtml(markup);
    const double length = txt_noticeTxt->x() + txt_noticeTxt->textBounds().w;
    juggler().tween(moving.get(), seconds).to(property::x, -length).then(std::move(done));
    // Sets the height at once, before the juggler's first step.
    advanceTime(0);
    juggler().add(this);
}
// In the open city the player's figures and two buttons lie along the upper edge. There it runs through the sky below them.
void QorUIMessageNotice::advanceTime(double) {
    constexpr double lowerInTheCity = 142;
    auto* chat = QorChatControllerComponent::current();
    bool isCityOpen = dialogs().cityIsFree() && !(chat && chat->find("panel"));
    const double usualY = givesWay && instance<QorMessageSystemComponent>().shown() ? lowerBannerY : upperBannerY;
    setY(usualY * scaleY() + (isCityOpen ? lowerInTheCity * constants().scale : 0));
}

void ChatBanner::construct() { services().accountLeft.add({this, &ChatBanner::forgetAll}); }
bool ChatBanner::inGame() { return !scenes().isScene(Screen::gameLoading) && !scenes().isScene(Screen::login); }
Ref<QorMessageInfo> ChatBanner::takeOldest() {
    auto line = messages.front();
    messages.pop_front();
    return line;
}
void ChatBanner::show(const SChat& line) {
    auto bar = create<QorUIMessageNotice>();
    initMessage(*bar, line, {this, &ChatBanner::passed});
    notice = bar;
    session().layerGlobal->add(notice);
}
// The bar must go first: while shown() still holds it, the horn would queue the line again at the
// back and the system would show nothing.
void ChatBanner::passed() {
    close();
    showNext();
}
void ChatBanner::close() {
    if (notice) std::exchange(notice, nullptr)->dispose();
}
void ChatBanner::forgetAll() {
    messages.clear();
    close();
}

void QorMessageHornComponent::construct() {
    ChatBanner::construct();
    instance<QorMessageInfoManager>().onHorn.add({this, &QorMessageHornComponent::open});
}
void QorMessageHornComponent::open(Ref<QorMessageInfo> line) {
    if (!inGame()) return;
    if (shown())
        messages.push_back(line);
    else
        show(*line);
}
void QorMessageHornComponent::showNext() {
    if (!messages.empty()) open(takeOldest());
}
void QorMessageHornComponent::initMessage(QorUIMessageNotice& bar, const SChat& line, Callback<> done) {
    using QorGlobalFunction::toHTMLStyle;
    // Set before run(), whose first placing already reads it.
    bar.givesWay = true;
    bar.addIcon("ui_icon_chat1");
    auto caller = toHTMLStyle(ChatRows::nameColour, fmt::format("【喇叭】{} : ", line.name));
    bar.run(inHeadlineFace(caller + toHTMLStyle(ChatRows::hornColour, line.content)), std::move(done));
}

void QorMessageSystemComponent::construct() {
    ChatBanner::construct();
    instance<QorMessageInfoManager>().onSystemNotice.add({this, &QorMessageSystemComponent::open});
}
void QorMessageSystemComponent::open(Ref<QorMessageInfo> line) {
    messages.push_back(line);
    showNext();
}
// Does nothing while a notice runs, outside the game or with an empty queue, so extra calls do no
// harm. A line that cannot be shown yet stays queued for a later call.
void QorMessageSystemComponent::showNext() {
    if (!messages.empty() && !shown() && inGame()) show(*takeOldest());
}
void QorMessageSystemComponent::initMessage(QorUIMessageNotice& bar, const SChat& line, Callback<> done) {
    using namespace QorGlobalFunction;
    auto text = parseStrToItem(Langue::getLangue("chat_system_placard") + ":" + line.content, true);
    auto markup = line.name.empty() ? giveAddColor(text) : assemblySysMsgColor(text, line.name);
    bar.run(line.id == 0 ? inHeadlineFace(markup) : markup, std::move(done));
}
