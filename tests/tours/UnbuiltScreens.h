#pragma once
#include "game/framework/Screen.h"

// The screens that a tour may ask for in vain. The list only shrinks.

                                                      Screen::heroHall,      Screen::skillDescription,
                                                      Screen::heroGallery,   Screen::avatarChoice,
                                                      Screen::tavern,        Screen::arena,
                                                      Screen::ladder,        Screen::ladderRegistration,
                                                      Screen::honorExchange, Screen::ranks,
                                                      Screen::mail,          Screen::notices,
                                                      Screen::feedback,      Screen::tasks,
                                                      Screen::achievements,  Screen::signIn,
                                                      Screen::luckyStar,     Screen::strategy,
                                                      Screen::vip,           Screen::vipGift,
                                                      Screen::payMethod,     Screen::myCardPay,
                                                      Screen::webPage,       Screen::activities,
                                                      Screen::invitationCode};
