/*
 * Sets five switches from the root's children; a missing one, or any text but exactly "true",
 * gives false.
 */
#include "game/framework/Config.h"

void Config::parseXml(pugi::xml_node root) {
    auto on = [&](const char* name) { return std::string_view(root.child(name).text().get()) == "true"; };
    isAutoLogin = on("isAutoLogin");
    isWarPass = on("isWarPass");
    isNewPass = on("isNewPass");
    checkUpdate = on("checkUpdate");
    device_bar = on("device_bar");
}
