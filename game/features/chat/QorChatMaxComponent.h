#pragma once
#include "game/features/chat/QorMessageList.h"
#include "game/widgets/Kit.h"
#include "game/widgets/MenuFactory.h"
#include "game/widgets/QorSprite.h"
#include "game/widgets/TapGuard.h"

// The channels that a player can write to, one button each. It stands on its lower edge.
class QorButtonPullUI : public Sprite {
protected:
    void construct() override;
    DisplayObject* part(std::string_view name) override { return child(name); }  // "btn0", "btn1"
};

class QorUIMaxChat : public QorSprite {
public:
    static constexpr double frameWidth = 872, frameHeight = 560, closeRoom = 59;
    CONTROL(frame, Kit::panel(frameWidth, frameHeight));
    CONTROL(well, Kit::well(716, 432).at(28, 24));
    CONTROL(chatMessages, make<QorMessageList>().at(42, 36));
    CONTROL(tabs, make<MenuFactory>().at(748, 34));
    CONTROL(inputBar, image("ui_chat_input_bar").at(220, 478).untouchable());
    CONTROL(txt_input, input(456, 55, {.size = 24, .colour = Ink::paperText}).at(234, 480));
    CONTROL(enterButton, button("ui_button_chat_input").at(704, 476));
    CONTROL(selectButton, button("ui_button_chat3").at(26, 476));
    CONTROL(worldTxt, label(25, Ink::button).at(48, 485).size(116, 38).bold().fit());
    CONTROL(buttonPullUI, make<QorButtonPullUI>().at(41, 476).hidden());
    CONTROL(closeButton, button("ui_button_chat_change1").at(-closeRoom, 480));
    CONTROL(btn_close, Kit::closeButton().at(frameWidth - 14, 2));  // where the other windows have theirs
};

// The large window of the chat: the lines of one view, and the line that the player writes to the world or by horn.
class QorChatMaxComponent : public QorUIMaxChat {
public:
    static constexpr int ROW_MAX_NUM = 45;       // characters that can be typed
    static constexpr size_t MAX_INPUT_NUM = 90;  // bytes of a line on the wire
    void onCloseBackground() override { minimise(); }
    void dispose() override;

protected:
    void construct() override;

private:
    void place();
    void buildTabs();
    void minimise();
    void showView(int channel);
    void heard(const Value& line);
    void chooseChannel(const Value& entry);
    void showPullUI(bool open);
    void showChannel();
    void send();
    void sendLine(const std::string& words);
    void answered(Ref<SChatSend> reply);
    int indexInput = QorMessageInfoManager::MSG_WORLD;
    std::string lastSent;
    TapGuard sendTaps;
};
