#pragma once
#include "engine/controls/Layout.h"
#include "game/tables/WidgetData.h"

// One of the five sockets of a piece of equipment. Orbs fill the first ones, open ones follow, locked ones come last.
struct EquipSocket {
    static constexpr int MAX_COUNT = 5;
    static EquipSocket of(const WidgetData& item, int place);

    bool isOpen = false;
    Ref<Goods> gem;  // the kind of the orb in it, or none
    int value = 0;   // what that orb adds
};

// Draws a socket, 60 by 60: locked, empty, or with its orb in a rim of the orb's quality.
class SocketFrame : public Sprite {
public:
    CONTROL(gemBg, image("ui_gongyong_baoshikuang_lock"));
    CONTROL(ico_gem, make<Image>().at(7, 7).size(46, 46).untouchable().hidden());

    void showSocket(const EquipSocket& socket);
};
