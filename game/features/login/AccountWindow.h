#pragma once
#include "game/framework/DeviceType.h"
#include "game/framework/Edition.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameSocket.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/ShowLoader.h"

// The window of all account forms: fields one below the other, and two buttons at the foot.
class AccountWindow : public FramedDialog {
protected:
    static constexpr double windowWidth = 540, margin = 50, fieldWidth = windowWidth - 2 * margin;
    static constexpr int longestEntry = 30;     // characters of a name or a password
    static constexpr int longestAddress = 254;  // as the mail's rules have it
    static int longestAccount() { return edition().mail ? longestAddress : longestEntry; }

    AccountWindow(double height, std::string_view titleId) : FramedDialog(windowWidth, height) {
        add(Kit::panel(windowWidth, height));
        control("titleRibbon", make<TitleRibbon>(getLangue(titleId)).at(windowWidth / 2, -16).it);
    }

    void show() override {
        constexpr double belowTheLogo = 226;
        setY(belowTheLogo * constants().scale);
    }

    static void offerForTyping(TextInput& first) {
        if (isDesktop()) first.setFocus(true);  // a phone's keyboard would hide half the form
    }

    // For all that a form asks of the server, which may have hung up while the player typed.
    void whenConnected(Callback<> ask) {
        if (!gameSocket().isOutOfReach()) return ask();
        ShowLoader::add(getLangue("connect_tips"));
        auto connected = [ask] {
            ShowLoader::remove();
            ask();
        };
        ConnectMessage::connect({this, connected});
    }

    // A line that says what to type, or what is wrong with it.
    static Made<TextField> hint(double y) {
        return label(18, Ink::label).at(margin + 4, y).size(fieldWidth - 8, 30).left().fit();
    }
    static Made<TextField> complaint(double y) {
        return label(20, Ink::lacking).at(margin + 4, y).size(fieldWidth - 8, 32).left();
    }

    // What is typed into, over its frame.
    static Made<NineSlice> frame(double y, double w = fieldWidth) {
        return nineSlice("ui_yonghuzhuce_wenbentiao", {24, 20, 263, 15}).at(margin, y).size(w, 55).untouchable();
    }
    static Made<TextInput> field(double y, double w = fieldWidth) {
        return input(w - 32, 51, {.size = 24, .colour = Ink::paperTitle}).at(margin + 16, y + 1);
    }

    static Made<Button> cancelButton(double y, std::string_view textId) { return Kit::slateButton(getLangue(textId)).at(96, y); }
    static Made<Button> mainButton(double y, std::string_view textId) { return Kit::mainButton(getLangue(textId)).at(294, y); }
};
