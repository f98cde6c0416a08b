#pragma once
#include "game/framework/Screen.h"

// The screens that a tour may ask for in vain. The list only shrinks.
inline constexpr std::string_view unbuiltScreens[] = {
    Screen::arena,   Screen::honorExchange, Screen::mail,      Screen::notices, Screen::feedback,   Screen::vip,
    Screen::vipGift, Screen::payMethod,     Screen::myCardPay, Screen::webPage, Screen::activities, Screen::invitationCode};
