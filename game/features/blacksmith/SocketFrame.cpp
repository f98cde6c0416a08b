/*
 * Works out what one socket of an item holds and draws it as a frame with the orb's picture.
 */
#include "game/features/blacksmith/SocketFrame.h"

EquipSocket EquipSocket::of(const WidgetData& item, int place) {
    // With two orbs and a socketsNum of 4, places 2 and 3 are open and place 4 is locked.
    if (place >= int(item.sockets.size())) return {.isOpen = place < item.socketsNum};
    auto& orb = *item.sockets[size_t(place)];
    return {.isOpen = true, .gem = Goods::goods().getValue(orb.id), .value = orb.value};
}

void SocketFrame::showSocket(const EquipSocket& socket) {
    std::string frame = "ui_gongyong_baoshikuang";
    if (!socket.isOpen) frame += "_lock";
    if (socket.gem && socket.gem->quality > 0) frame += std::to_string(socket.gem->quality);
    gemBg->setTexture(getTexture(frame));
    ico_gem->visible = socket.gem && !socket.gem->picture.empty();
    if (ico_gem->visible) ico_gem->setTexture(getTexture(socket.gem->picture));
}
