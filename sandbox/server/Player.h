#pragma once

#include "sandbox/server/Wire.h"

namespace sandbox {

// One account and all that belongs to it. What the wire carries is kept in the wire's own shape: `base` is an
// SGet_game_data, `heroes` are HeroVO, `equip` EquipVO, `props` GoodsVO, `mail` newMail, and so on.
struct Player {
    int id = 0;
    std::string account, password;
    int progress = 1;                 // the guide's step; 1 until the first hero is given

    Json base;
    Json heroes = Json::array(), equip = Json::array(), props = Json::array(), mail = Json::array();
    Json tasks = Json::array(), attains = Json::array();
    std::map<int, int> features;      // state by feature
    std::map<int, std::string> store; // the client's own short texts
    std::vector<int> signedDays = std::vector<int>(7, 0);
    int honor = 0, tiredBought = 0, lastId = 0;

    // Fills a fresh account with what a beginner, or a player far on, has.
    void beNew();
    void beAdvanced();

    int newId(bool equipment);
    Json& addHero(int type, int seat, int quality = 1, int level = 1);
    int count(int type) const;        // pieces of a goods type held
    int signInWaits() const;          // 1 while a day can be claimed

    static Json* find(Json& list, int id, const char* key = "id");
};

} // namespace sandbox
