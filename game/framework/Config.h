#pragma once
#include <pugixml.hpp>
#include "engine/core/Build.h"

// Which edition this is, and its switches: set by the start, five of them by the edition's "config.xml".
class Config : public Object {
public:
    std::string device = "windows";             // the edition's id; the server knows it as the platform
    std::string data_version;                   // of the game-data pack: its file's name
    std::string swf_type;                       // the game module of builds with an outer loader
    std::string version = thisBuild().version;  // of the application, as the web scripts hear it
    bool isOpenLoginRegister = false;           // automatic sign-in opens the own login dialog for a stored account
    bool dev_account_login = false;             // sign-in goes through the store
    bool isAccountPreName = false;              // account names carry the edition's id in front

    bool isAutoLogin = false, isWarPass = false, isNewPass = false, checkUpdate = false, device_bar = false;
    void parseXml(pugi::xml_node root);
};
inline Config& config() { return instance<Config>(); }
