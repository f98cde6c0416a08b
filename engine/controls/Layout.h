#pragma once
#include <numbers>

#include "engine/assets/AssetManager.h"
#include "engine/controls/List.h"
#include "engine/controls/TextInput.h"
#include "engine/display/Button.h"
#include "engine/display/Image.h"
#include "engine/display/TextField.h"

// A control on its way into a layout: what it is, then its place and look, in one line.
//
//     CONTROL(txt_title, label(32, gold).at(220, 8).size(240, 48).bold().outline(brown).text(getLangue("tips_title")));
//     CONTROL(btn_ok, button("ui_button_tiebaomutouanjian", getLangue("OK")).at(326, 314).font(26, pale));
//     CONTROL(slot, make<FastBuySlot>().at(70, 93));
template <class T>
class Made {
public:
    explicit Made(Ref<T> control) : it(std::move(control)) {}

    // Calls any setter or assigns any member, for what has no word below: `set(&TextField::setWrap, false)`.
    template <class Member, class V, class... More>
    Made set(Member member, V&& value, More&&... more) {
        if constexpr (std::is_member_function_pointer_v<Member>) {
            (it.get()->*member)(std::forward<V>(value), std::forward<More>(more)...);
        } else {
            static_assert(sizeof...(More) == 0, "a member takes one value");
            it.get()->*member = std::forward<V>(value);
        }
        return *this;
    }

    Made at(double x, double y) {
        it->setPlace(x, y);
        return *this;
    }
    Made size(double w, double h) {
        it->setSize(w, h);
        return *this;
    }
    Made mirrored() { return set(&T::setScaleX, -it->scaleX()); }  // reaches back from its x; written after the size
    Made flipped() { return set(&T::setScaleY, -it->scaleY()); }
    Made turned(double degrees) { return set(&T::setRotation, degrees * std::numbers::pi / 180); }
    Made alpha(double v) { return set(&T::setAlpha, v); }
    Made touchable() { return set(&T::touchable, true); }
    Made untouchable() { return set(&T::touchable, false); }
    Made hidden() { return set(&T::visible, false); }
    Made named(std::string v) { return set(&T::name, std::move(v)); }

    // Labels.
    Made left() { return set(&T::setAlign, Align::left); }
    Made right() { return set(&T::setAlign, Align::right); }
    Made top() { return set(&T::setVAlign, VAlign::top); }
    // One line that shrinks a little and then ends in "…": for names that others chose.
    Made shortened() {
        it->setShortened(true);
        return *this;
    }
    Made bold() { return set(&T::setBold, true); }
    Made fit() { return set(&T::setAutoScale, true); }  // the font shrinks until the text fits

    // Labels and the captions of buttons.
    Made text(std::string_view v) { return set(&T::setText, v); }
    Made outline(unsigned colour, double width = 2) {
        TextFormat look = format();
        look.outline = colour;
        look.outlineWidth = width;
        return set(&T::setFormat, look);
    }

    // Buttons. A label has its font from `label`.
    Made font(double size, unsigned colour, bool bold = true) {
        static_assert(!std::is_same_v<T, TextField>, "write label(size, colour).bold()");
        TextFormat look = format();
        look.size = size;
        look.colour = colour;
        look.bold = bold;
        return set(&T::setFormat, look);
    }
    Made down(std::string_view texture) { return set(&T::setDownState, getTexture(texture)); }

    // Images: the nearest pixel.
    Made sharp() { return set(&T::smooth, false); }

    // For `add`.
    template <class U, class = std::enable_if_t<std::is_convertible_v<T*, U*>>>
    operator Ref<U>() const {
        return it;
    }

    Ref<T> it;

private:
    TextFormat format() const {
        if constexpr (std::is_base_of_v<Button, T>) {
            return it->label() ? it->label()->format() : TextFormat{};
        } else {
            return it->format();
        }
    }
};

// A control of any class, from the arguments of its constructor.
template <class T, class... A>
Made<T> make(A&&... arguments) {
    return Made<T>(create<T>(std::forward<A>(arguments)...));
}

inline Made<Image> image(std::string_view texture) { return make<Image>(getTexture(texture)); }
inline Made<NineSlice> nineSlice(std::string_view texture, Box centre) { return make<NineSlice>(getTexture(texture), centre); }
inline Made<Button> button(std::string_view texture, std::string text = "") {
    return make<Button>(getTexture(texture), std::move(text));
}
inline Made<Quad> quad(double w, double h, unsigned colour = 0) { return make<Quad>(w, h, colour); }
inline Made<List> list(double w, double h) { return make<List>(w, h); }
inline Made<TextInput> input(double w, double h, TextFormat format = {}) { return make<TextInput>(w, h, format); }
inline Made<Sprite> group() { return make<Sprite>(); }

// Touches go through a label to what lies below it, unless it says `touchable()`.
inline Made<TextField> label(double fontSize, unsigned colour = 0xFFFFFF) {
    return make<TextField>(100, 30, "", TextFormat{.size = fontSize, .colour = colour}).untouchable();
}

// Shows or hides controls that come and go together.
inline void setVisible(std::initializer_list<Ref<DisplayObject>> controls, bool visible) {
    for (auto& control : controls)
        control->visible = visible;
}

// Declares a control: its name once, then what it is. In the order of declaration they lie one above the other.
#define CONTROL(name, ...) decltype((__VA_ARGS__).it) name = control(#name, (__VA_ARGS__).it)
