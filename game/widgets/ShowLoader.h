#pragma once
#include "game/framework/View.h"

// The waiting overlay: a dimmed screen with a turning circle, which takes all touches and the enter key. There is one for all
// callers, and any `remove` hides it.
class ShowLoader : public View {
public:
    static void add(std::string_view text = "");
    static void remove();
    static bool shown();

protected:
    void init() override;

private:
    void start(std::string_view text);
    Ref<Image> veil;
    Ref<Image> ground;  // sets the circle and the text off from a busy screen
    Ref<Sprite> load;
    Ref<TextField> label;
};
