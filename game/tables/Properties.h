#pragma once
#include <string_view>
#include <vector>

// The ten properties of heroes and items.
struct Properties {
    int attack = 0, hp = 0, defend = 0, puncture = 0, hit = 0, dodge = 0, crit = 0, critPercentage = 0, anitCrit = 0,
        toughness = 0;
    int combatPower() const;
    std::vector<int> getAllAttribute() const;  // in the order below
};

// They are always gone through in this order, which also numbers them for orbs (from 1 on) and names their icons.
struct PropertyKind {
    const char* name;
    int Properties::*value;
    const char* icon;
};
inline constexpr PropertyKind PROPERTY_LIST[] = {
    {"attack", &Properties::attack, "ui_tongyong_tubiao_gongji"},
    {"hp", &Properties::hp, "ui_tongyong_tubiao_xueliang"},
    {"defend", &Properties::defend, "ui_tongyong_tubiao_fangyu"},
    {"puncture", &Properties::puncture, "ui_tongyong_tubiao_chuanci"},
    {"hit", &Properties::hit, "ui_tongyong_tubiao_mingzhong"},
    {"dodge", &Properties::dodge, "ui_tongyong_tubiao_shanbi"},
    {"crit", &Properties::crit, "ui_tongyong_tubiao_baoji"},
    {"critPercentage", &Properties::critPercentage, "ui_tongyong_tubiao_baoqiang"},
    {"anitCrit", &Properties::anitCrit, "ui_tongyong_tubiao_mianbao"},
    {"toughness", &Properties::toughness, "ui_tongyong_tubiao_renxing"},
};
inline const PropertyKind* magicBall(int magicIndex) {  // what an orb adds to; null for goods that are no orbs
    return magicIndex >= 1 && magicIndex <= std::ssize(PROPERTY_LIST) ? &PROPERTY_LIST[magicIndex - 1] : nullptr;
}
