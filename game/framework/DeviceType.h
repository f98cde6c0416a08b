#pragma once
#include <string_view>

// What the client runs on, told from the name of its system. Android devices are "misc".
enum class DeviceKind { ipad3, ipad2, ipad, iphone4, iphone3, itouch, desktop, misc };
DeviceKind deviceKind(std::string_view system, double density);
bool isDesktop();  // this device
bool isIOS();
