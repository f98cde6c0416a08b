#pragma once
#include <initializer_list>
#include <string_view>

// The codes that mean the same in every reply of the server.
namespace ReplyCode {
inline constexpr int ok = 0;
inline constexpr int error = 127;
}  // namespace ReplyCode

// What the player is told when a reply has this code: a text id, or the text itself.
struct ReplyTip {
    int code;
    std::string_view text;
};
using ReplyTips = std::initializer_list<ReplyTip>;

// The tip for a reply's code. A failure that is not listed gets `otherwise`; a success that is not listed gets none.
inline std::string_view replyTip(int code, ReplyTips tips, std::string_view otherwise = {}) {
    for (auto& tip : tips) {
        if (tip.code == code) return tip.text;
    }
    return code == ReplyCode::ok ? std::string_view() : otherwise;
}
