/*
 * Sorts a device by searching the lower-cased name of its system for known words. The two
 * questions about this device work out its kind anew at each call.
 */
#include "game/framework/DeviceType.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"

DeviceKind deviceKind(std::string_view system, double density) {
    // The first word found wins, so "ipad3" has to stand before "ipad", which is part of it.
    static constexpr std::pair<const char*, DeviceKind> kinds[] = {
        {"ipad3", DeviceKind::ipad3},     {"ipad2", DeviceKind::ipad2},   {"ipad", DeviceKind::ipad},
        {"iphone", DeviceKind::iphone4},  {"itouch", DeviceKind::itouch}, {"mac", DeviceKind::desktop},
        {"windows", DeviceKind::desktop}, {"linux", DeviceKind::desktop}, {"ios", DeviceKind::iphone4}};
    auto lower = lowerCase(system);
    // What a row calls iphone4 becomes iphone3 at a density of 300 or less, the "ios" row
    // included; at 301 it stays iphone4.
    for (auto& [word, kind] : kinds)
        if (lower.find(word) != lower.npos) return kind == DeviceKind::iphone4 && density <= 300 ? DeviceKind::iphone3 : kind;
    return DeviceKind::misc;
}
bool isDesktop() {
    auto& device = application().device();
    return deviceKind(device.system, device.density) == DeviceKind::desktop;
}
bool isIOS() {
    auto& device = application().device();
    auto kind = deviceKind(device.system, device.density);
    return kind != DeviceKind::desktop && kind != DeviceKind::misc;
}
