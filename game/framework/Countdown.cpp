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
void Data::cdTime(Ref<TextField> text, int showType) {
    timeText = text;
    zeroAtEnd = showType;
    show();
}
void Data::startTime() {
    if (std::exchange(started, true)) return;
    show();
    anchor = systemClock().milliseconds();
}
void Data::show() {
    juggler().cancel(std::exchange(tick, 0));
    int left = time();
    auto write = [this](std::string_view v) {
        if (timeText) timeText->setText(v);
    };
    if (left > 0) {
        write(fmt::format("{}:{}:{:02}", left / 3600, left / 60 % 60, left % 60));
        tick = juggler().call({this, &Data::show}, 1);
        onTick.raise();
    } else {
        write(zeroAtEnd ? "00:00:00" : "");
        onTimeEnd.raise();
    }
}
void Data::dispose() {
    if (timeText) std::exchange(timeText, nullptr)->dispose();
    juggler().cancel(std::exchange(tick, 0));
}

Ref<Data> remove(std::string_view key) {
    auto node = instance<Registry>().hash.extract(std::string(key));
    return node ? node.mapped() : nullptr;
}

}  // namespace countdown
