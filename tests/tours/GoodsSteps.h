#pragma once
#include "game/features/city/CityFace.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Battle.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

// What the walks through the screens of goods share: bag, shop, goods guide, blacksmith and orbs.
class GoodsSteps : public virtual Tour {
protected:
    void visitHouse(const char* name, std::string_view screen) {
        auto& city = dynamic_cast<CityFace&>(*scenes().getCurScene());
        auto* house = city.getHouseByName(name);
        city.town->setX(std::clamp(480 - house->x() - house->width() / 2, -860.0, 0.0));
        application().stage()->tap(*house);
        ASSERT_TRUE(waitForDialog(screen));
        wait(0.4);
    }
    void tapAndWait(std::string_view path) {
        tap(path);
        wait(0.6);
    }

    // The server does what the tap asks for, but the line is cut before it tells. The player connects again.
    void tapAndLoseTheReply(std::string_view path, const std::function<void()>& onTheServer) {
        server->silent = true;
        tapAndWait(path);
        server->cut();
        server->silent = false;
        onTheServer();
        account().settled();
        ASSERT_TRUE(waitForDialog(Screen::message));
        tap("okButton");
        ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::message) && !ShowLoader::shown(); }));
        wait(0.5);
    }

    // The server says that it is busy before the tap's reply, which stays on its way, or in its place.
    void tapWhileTheServerIsBusy(std::string_view path, bool isRefused) {
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        server->received.clear();
        server->held = true;
        server->silent = isRefused;
        server->push("SMsgCode", {{"type", 1}, {"code", int(sandbox::Notice::serverBusy)}});
        tap(path);
        server->silent = false;
        ASSERT_EQ(server->received.size(), 1u) << "one thing is asked for";
        constexpr size_t sizeOfTheMessage = 9;
        server->bytesAStep = sizeOfTheMessage;
        server->held = false;
        server->step();
        server->held = true;
        server->bytesAStep = SIZE_MAX;
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(isRefused ? 15 : 0.5);  // some read slowly
        tap("okButton");
    }

    void expectMoneyAgrees() {
        EXPECT_EQ(player().coin, account().have(sandbox::coins));
        EXPECT_EQ(player().diamond, account().have(sandbox::diamonds));
    }

    // The path of the row that shows goods of this type; of several, the one with this id.
    std::string rowOfGoods(const std::string& list, int type, int id = 0) const {
        auto& entries = control<List>(list).data();
        for (size_t i = 0; i < entries.size(); ++i) {
            auto* goods = dynamic_cast<Goods*>(entries[i].object());
            if (goods && goods->type == type && (id == 0 || goods->id == id)) return fmt::format("{},{}", list, i);
        }
        return fmt::format("{} without {}", list, type);
    }
    static std::string said(std::string_view id) { return Langue::getLangue(id); }
    int number(std::string_view path) const {  // the digits of its text
        auto digits = text(path);
        std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
        return std::stoi(digits);
    }
    bool isSeen(std::string_view path) const {
        auto* control = find(path);
        for (auto* holder = control; holder; holder = holder->parent()) {
            if (!holder->visible) return false;
        }
        return control != nullptr;
    }
};
