/*
 * Counts seconds down against the system clock and writes them into two texts. The time left is
 * worked out from a start value and the moment it was set, so it stays right while no tick runs.
 * Each showing books the next one a second later, until nothing is left.
 */
#include "game/framework/Countdown.h"
#include <fmt/format.h>
#include <cmath>
#include "engine/core/Clock.h"
#include "engine/display/Juggler.h"

namespace countdown {

// A second that is begun counts whole: what is free at the end would else cost something in the last one.
int Data::time() const { return int(std::ceil(remaining - double(systemClock().milliseconds() - anchor) / 1000)); }
void Data::setTime(int seconds) {
    remaining = std::max(seconds, 0);
    anchor = systemClock().milliseconds();
    juggler().cancel(std::exchange(tick, 0));
}
void Data::cdTime(Ref<TextField> text, Ref<TextField> consume, int showType) {
    timeText = text;
    priceText = consume;
    zeroAtEnd = showType;
    show();
}
void Data::startTime() {
    if (std::exchange(started, true)) return;
    show();
    anchor = systemClock().milliseconds();
}
void Data::show() {
    // Outside calls and the booked one both come here, so an earlier booking is cancelled first.
    // Else two chains of ticks would run side by side.
    juggler().cancel(std::exchange(tick, 0));
    constexpr int secondsForOne = 120;  // begun ones count whole
    const int left = time();
    auto write = [](const Ref<TextField>& text, std::string_view v) {
        if (text) text->setText(v);
    };
    if (left > 0) {
        write(timeText, fmt::format("{}:{}:{:02}", left / 3600, left / 60 % 60, left % 60));
        // 120 seconds left cost 1, and 121 cost 2: (121 - 1) / 120 + 1.
        write(priceText, std::to_string((left - 1) / secondsForOne + 1));
        // Booked before the signal, so that a listener that calls `setTime` cancels this one too.
        tick = juggler().call({this, &Data::show}, 1);
        onTick.raise();
    } else {
        for (auto& text : {timeText, priceText})
            write(text, zeroAtEnd ? "00:00:00" : "");
        onTimeEnd.raise();
    }
}
void Data::dispose() {
    for (auto* text : {&timeText, &priceText})
        if (*text) std::exchange(*text, nullptr)->dispose();
    juggler().cancel(std::exchange(tick, 0));
}

Ref<Data> remove(std::string_view key) {
    auto node = instance<Registry>().hash.extract(std::string(key));
    return node ? node.mapped() : nullptr;
}

}  // namespace countdown
