/*
 * Turns a bag's number into the name of the player's field for it, and a key into one of the texts
 * built into the client. Both work from fixed lists in the code, so they need no table to be
 * loaded. A number or key that is not listed goes to `missing`, so a new one has to be entered
 * here before it is used.
 */
#include "game/tables/Val.h"
#include "game/framework/FontJFData.h"
#include "game/tables/Kinds.h"

const char* Val::tabList(int tab) {
    switch (tab) {
        case BagTab::equipment:
            return "bagequ";
        case BagTab::props:
            return "bagprop";
        case BagTab::materials:
            return "bagmat";
    }
    missing("a bag");
}

std::string Val::getlange(std::string_view key) {
    static constexpr std::pair<const char*, const char*> texts[] = {
        {"OK", "确定"},
        {"GOTO", "继续"},
        {"CANCEL", "取消"},
        {"exit", "退出"},
        {"exit_msg", "是否确定退出游戏？"},
        {"again", "重试"},
        {"back", "返回"},
        {"scene_failed", "这个界面没能打开，请再试一次。"},
        {"tips_title", "提示"},
        {"ServerClose", "服务器即将关闭！"},
        {"elsewhereLogin", "您的账号已经在别处登录！"},
        {"update_data", "数据需要更新，请重新进入游戏！"},
        {"connect_tips", "正在连接中……请稍等"},
        {"connect_again", "您的网络好像不太稳定哦，请确认后重新连接"},
        {"close_app", "更新完毕，请重新进入游戏！"},
        {"loader_server", "正在拼命更新资源："},
        {"loader", "正在拼命加载本地的图片，无需耗流量"},
        {"NET_CONNECT_ERROR", "网络连接失败，请检查您的网络！"},
        {"LOAD_NO_WIFT", "您当前使用的不是Wi-Fi，是否继续更新？"},
    };
    // The keys are compared by content and with regard to case. The text found passes through
    // `changeF2J` before it is returned.
    for (auto& [name, text] : texts)
        if (key == name) return FontJFData::changeF2J(text);
    missing("a built-in text");
}
