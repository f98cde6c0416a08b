#include "sandbox/server/Settings.h"

#include <nlohmann/json.hpp>

namespace sandbox::settings {

std::string clientSettings(int port, int webPort, const std::string& identity) {
    std::string web = std::string("http://") + host + ":" + std::to_string(webPort);
    nlohmann::ordered_json file{
        {"identity", identity}, {"signingKey", signingKey}, {"devicePassword", devicePassword},    {"host", host},
        {"port", port},         {"webHost", web},           {"publisherUrl", web + "/publisher/"}, {"pushUrl", web + "/push.php"},
    };
    return file.dump(2) + "\n";
}

// Not version 1, which tells a client to throw away what it has downloaded.
std::string packagedDescriptor() {
    return std::string("2\r\nhttp://") + host + ":" + std::to_string(webPort) + "/ctrl/check_assets.php";
}

}  // namespace sandbox::settings
