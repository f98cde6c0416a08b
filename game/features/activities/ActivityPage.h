#pragma once
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// What the pages and cards of the activities share: their replies have like codes.
class ActivityView : public View {
public:
    static void showClaimResult(int code);
};

// The page of one activity, 679 by 480. It asks the server for what it needs when it enters the stage.
class ActivityPage : public ActivityView {
public:
    static Ref<ActivityPage> named(std::string_view showClass);  // none for a name that is no page
    virtual void scrollToPageIndex(int) {}                       // where it is to begin, told before it is shown
    virtual int pageIndex() const { return 0; }                  // where it stands, in the same count

protected:
    // The two lines on the banner that a page may begin with.
    static Made<TextField> headline(std::string_view text) {
        TextFormat look{.font = serifFont, .size = 38, .colour = Ink::title, .bold = true};
        return label(38).set(&TextField::setFormat, look).outline(Ink::outline).at(180, 22).size(460, 58).left().text(text);
    }
    static Made<TextField> promise(std::string_view text) {
        return label(20, Ink::highlight).at(182, 82).size(460, 32).bold().left().outline(Ink::outline).text(text);
    }
};
