/*
 * Runs the large chat window: the tabs choose which stored lines are read, and the input row sends
 * a line to the world or by horn. New lines arrive through REFRESH_CHAT_PANEL and are added if
 * they belong to the open view. send() checks the words and the channel's limits, sendLine() hands
 * them to the socket, and answered() gives refused words back. The draft lives in the message
 * manager and so outlasts the window. Closing executes MAX_SWITCHOVER_MIN, on which the host puts
 * the mini box in this window's place.
 */
#include "game/features/chat/QorChatMaxComponent.h"
#include "engine/display/DoubleTaps.h"
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/QorGlobalFunction.h"
#include "game/tables/Kinds.h"
#include "game/widgets/RollTips.h"

namespace {
using ChatStore = QorMessageInfoManager;
ChatStore& chatStore() { return instance<ChatStore>(); }
}  // namespace

// Stacks the buttons downwards and puts the pivot at the end of the stack. Two buttons 50 high
// would stand at 0 and 60, with a ground 130 high that starts at -10, so the pivot of 120 is the
// ground's lower edge. This holds because gap equals margin.
void QorButtonPullUI::construct() {
    constexpr double gap = 10, margin = 10;
    auto ground = nineSlice("ui_chat_pull_ground", {20, 20, 24, 24}).it;
    add(ground);
    double y = 0;
    for (int entry = 0; auto& channel : Langue::getLans("chatNumbers")) {
        auto choice = button("ui_button_chat1", channel).at(0, y).font(23, 0xFFFFFF).named(fmt::format("btn{}", entry)).it;
        choice->listen(Event::triggered,
                       {this, [entry] { QorFunctionManager::executeFunction(QorGlobalDef::CHAT_INPUT_SWITCH, entry); }});
        add(choice);
        ground->setSize(choice->width() + 2 * margin, y + choice->height() + 2 * margin);
        y += choice->height() + gap;
        ++entry;
    }
    ground->setPlace(-margin, -margin);
    setPivotY(y);
}

void QorChatMaxComponent::construct() {
    using Self = QorChatMaxComponent;
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_HORN_NUM, {this, &Self::showChannel});
    QorFunctionManager::registerFunction(QorGlobalDef::CHAT_INPUT_SWITCH, {this, &Self::chooseChannel});
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_CHAT_PANEL, {this, &Self::heard});
    instance<ViewDispatcher>().listen(std::to_string(SChatSend::CMD), {this, &Self::answered});

    txt_input->maxChars = ROW_MAX_NUM;
    txt_input->returnKey = "go";
    txt_input->setPrompt(Langue::getLangue("pleaseInput"));
    txt_input->setText(chatStore().draft);
    // Saved at each change, because an opening dialog can dispose the window at any moment.
    txt_input->listen(Event::change, {this, [this] { chatStore().draft = txt_input->text(); }});
    txt_input->listen("enter", {this, &Self::send});
    enterButton->listen(Event::triggered, {this, &Self::send});
    closeButton->listen(Event::triggered, {this, &Self::minimise});
    btn_close->listen(Event::triggered, {this, &Self::minimise});
    selectButton->listen(Event::triggered, {this, [this] { showPullUI(!buttonPullUI->visible); }});

    place();
    buildTabs();
    showView(ChatStore::MSG_ALL);
    showChannel();
}
void QorChatMaxComponent::dispose() {
    if (disposed()) return;
    QorUIMaxChat::dispose();
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
}

// In the middle of the screen together with the button beside the frame, over a dimmed city.
void QorChatMaxComponent::place() {
    QorGlobalFunction::autoAdaptiveSize(*this);
    const double screenWidth = constants().FullScreenWidth, screenHeight = constants().FullScreenHeight, zoom = scaleX();
    // closeButton begins 59 to the left of the frame, so both together are 931 wide. On a screen
    // 1280 wide at zoom 1, x is 233.5, rounded to 234, which leaves 175 free on the left and 174
    // on the right.
    setPlace(std::round((screenWidth - (frameWidth - closeRoom) * zoom) / 2),
             std::round((screenHeight - frameHeight * zoom) / 2));
    showBackground(true);
    // The background moves and scales with the window, so both are undone here to make it cover
    // the screen.
    background->setPlace(-x() / zoom, -y() / zoom);
    background->setSize(screenWidth / zoom, screenHeight / zoom);
}

void QorChatMaxComponent::buildTabs() {
    constexpr double step = 72;
    constexpr std::pair<const char*, int> views[] = {
        {"btn_all", ChatStore::MSG_ALL}, {"btn_system", ChatStore::MSG_SYSTEMNOTICE}, {"btn_horn", ChatStore::MSG_HORN}};
    const auto captions = Langue::getLans("ChatButtonName");
    std::vector<MenuEntry> entries;
    // The number of entries so far serves as the index of the next: y goes 0, 72, 144, and the
    // captions must come in the same order. Only the first is selected, in step with the view that
    // construct() opens.
    for (auto& view : views) {
        entries.push_back({.defaultSkin = getTexture("ui_button_chat_selected2"),
                           .downSkin = getTexture("ui_button_chat_selected"),
                           .y = step * double(entries.size()),
                           .text = captions.at(entries.size()),
                           .onClick = {this, [this, channel = view.second] { showView(channel); }},
                           .name = view.first,
                           .isSelect = entries.empty()});
    }
    tabs->factory(entries);
    for (auto& tab : tabs->tableButtons()) {
        tab->setFormat({.size = 22, .bold = true});
        tab->label()->setY(-4);  // in the middle of the face
    }
}

void QorChatMaxComponent::minimise() { QorFunctionManager::executeFunction(QorGlobalDef::MAX_SWITCHOVER_MIN); }

// Reading.
void QorChatMaxComponent::showView(int channel) {
    chatStore().indexChannel = channel;
    chatMessages->show(channel == ChatStore::MSG_ALL ? ChatStore::getMessages() : ChatStore::getTypeMessages(channel));
}
void QorChatMaxComponent::heard(const Value& stored) {
    auto& line = *stored.object<SChat>();
    const int shown = chatStore().indexChannel;
    if (shown == ChatStore::MSG_ALL || shown == line.type) chatMessages->addLine(line);
}

// Writing.
void QorChatMaxComponent::chooseChannel(const Value& entry) {
    // Entries count up from MSG_WORLD, so the order of chatNumbers must match the channel numbers.
    // showChannel() reverses the sum.
    indexInput = entry.whole() + ChatStore::MSG_WORLD;
    showPullUI(false);
    showChannel();
}
void QorChatMaxComponent::showPullUI(bool open) {
    buttonPullUI->visible = open;
    doubleTaps().screenChanged();
}
void QorChatMaxComponent::showChannel() {
    auto channel = Langue::getLans("chatNumbers").at(size_t(indexInput - ChatStore::MSG_WORLD));
    worldTxt->setText(indexInput == ChatStore::MSG_HORN ? fmt::format("{}({})", channel, player().horn) : channel);
}

// A line that does not go out stays in the input.
void QorChatMaxComponent::send() {
    const auto words = StringUtil::trim(txt_input->text());
    // The guard is asked on every call but silences only empty input: once the first tap has sent
    // the words and emptied the input, the second must not warn.
    const bool isSecondHalf = !sendTaps.accepts();
    if (words.empty() && isSecondHalf) return;  // the first has sent them
    if (words.empty() || words == Langue::getLangue("chatBeyondMax") || words == Langue::getLangue("pleaseInput"))
        return RollTips::addLangue("cannotBeEmpty");
    // Counted after trimming: 90 bytes pass, 91 do not. maxChars alone cannot ensure this, since
    // 45 characters of three bytes would make 135.
    if (QorGlobalFunction::toStringBytes(words).data.size() > MAX_INPUT_NUM) return RollTips::addLangue("chatBeyondMax");

    auto& host = *QorChatControllerComponent::current();
    if (indexInput == ChatStore::MSG_HORN && player().horn <= 0) {
        // The opening dialog disposes the host and this window with it, so nothing after this call
        // may rely on them. The saved draft brings the words back later.
        dialogs().open(Screen::fastBuy, RewardKind::horns);
    } else if (indexInput != ChatStore::MSG_HORN && host.timerRunning()) {
        RollTips::add(std::to_string(host.getInterval()) + Langue::getLangue("sendMsgTime"));
    } else {
        sendLine(words);
    }
}
void QorChatMaxComponent::sendLine(const std::string& words) {
    auto request = create<CChatSend>();
    request->type = indexInput;
    request->content = words;
    // If the data does not go out, the input keeps its words and no pause begins.
    if (!gameSocket().sendData(request)) return;
    lastSent = words;
    txt_input->setText("");
    if (indexInput != ChatStore::MSG_HORN) QorChatControllerComponent::current()->resetTimer();
}
void QorChatMaxComponent::answered(Ref<SChatSend> reply) {
    // Words typed since the sending are not overwritten.
    if (reply->code != ReplyCode::ok && txt_input->text().empty()) txt_input->setText(lastSent);
}
