#pragma once
#include <array>
#include <deque>
#include "engine/controls/Layout.h"
#include "game/protocol/Chat.h"

// The chat as it rests over the city: the button that opens the panel, and beside it the newest rows, which fade after a while.
// Only the button takes touches.
class QorChatMiniComponent : public Sprite {
public:
    CONTROL(textArea, group().at(34, 49).untouchable().alpha(0));  // grows upwards
    CONTROL(btn_maxButton, button("ui_button_chat_change1"));

protected:
    void construct() override;

private:
    static constexpr size_t rowCount = 4;
    void expand();
    void heard(Ref<SChat> line);
    std::vector<std::string> rows() const;  // from the bottom up
    void redraw();
    Ref<NineSlice> ground;
    std::array<Ref<TextField>, rowCount> fields;  // from the bottom up
    std::deque<std::vector<std::string>> lines;   // the rows of each, the oldest line first
};
