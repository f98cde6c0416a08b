#pragma once

#include <string>

// What a client and the sandbox must agree on. These are development values: the client has none of them built in, it
// gets them from the settings file that clientSettings() fills.
namespace sandbox::settings {

constexpr const char* identity = "sandbox-client-identity";  // the 23 characters that open every connection
constexpr const char* signingKey = "5a4db0c5e1f7a903";       // signs logins and purchase receipts
constexpr const char* devicePassword = "135790";             // the password of device accounts on one platform
constexpr const char* device = "a_zarnet";                   // the edition, which also begins the names of its accounts
constexpr int servers[] = {1, 2};                            // the numbers under which the server list names this one
constexpr int verifyCode = 246810;                           // stands for the code that a text message would bring
constexpr const char* giftCode = "WELCOME";                  // can be redeemed once by every account
constexpr const char *cardNumber = "MC300", *cardPassword = "gem7788";  // the publisher's prepaid card, which never runs out

constexpr const char* host = "127.0.0.1";
constexpr int port = 8100;
constexpr int webPort = 8180;

// The client's settings file, as JSON text.
std::string clientSettings(int port, int webPort, const std::string& identity = settings::identity);
std::string packagedDescriptor();  // "update.txt": the version of the content, and who knows of newer files

}  // namespace sandbox::settings
