#pragma once
#include <string_view>
#include "engine/core/Object.h"

// What the game tells a statistics service about its use: starts, charges, purchases, battles. No service is attached, so
// nothing is recorded or sent; one that is belongs behind these calls.
class DataEyeManger : public Object {
public:
    static constexpr const char *BUY_FB = "副本次数", *FLUSH_HERO = "刷新英雄", *BUY_HERO = "英雄", *BUY_TIRED = "疲劳",
                                *STRENGTHEN = "强化";

    void start() {}
    void onActive() {}
    void deActive() {}
    void login() {}
    void loginOut() {}
    void onCharge(std::string_view /*id*/, int /*money*/) {}
    void onChargeSuccess(std::string_view /*id*/) {}
    void buyItem(std::string_view /*id*/, int /*cost*/, int /*count*/ = 1, std::string_view /*type*/ = "道具",
                 std::string_view /*currencyType*/ = "钻石") {}
    void useItem(std::string_view /*id*/, int /*count*/ = 1, std::string_view /*reason*/ = "使用",
                 std::string_view /*type*/ = "道具") {}
    void beginTollgate(std::string_view /*name*/) {}
    void completeTollgate(std::string_view /*name*/) {}
    void failTollgate(std::string_view /*name*/, std::string_view /*error*/) {}
};
inline DataEyeManger& dataEye() { return instance<DataEyeManger>(); }
