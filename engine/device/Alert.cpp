/*
 * Shows message boxes one after another, with their slabs painted by code. showAlert puts an alert
 * into the queue of System, and the front one is what AlertView shows. answerAlert takes it off,
 * closes the view, shows the next and then runs the callback of the chosen button. Without a stage
 * the queue simply waits for answerAlert.
 */
#include <algorithm>
#include <cmath>
#include "engine/core/Animatable.h"
#include "engine/device/Application.h"
#include "engine/device/Native.h"
#include "engine/display/Button.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"

namespace {

// A box with round corners that darkens towards its foot, in a rim of another colour.
struct Slab {
    double width, height, radius;
    unsigned top, foot, rim;
};
// Slabs are painted at twice their size, so whoever shows one has to bring it back to units, by
// setSkinSize or by a scale of 1 / fineness.
constexpr double fineness = 2;  // pixels a unit

// Works out for each pixel how deep it lies inside the outline and mixes rim and face by that
// depth. The depth is never more than the radius, so a radius under 3.25 would leave no pixel with
// the pure face colour.
Ref<Texture> paint(const Slab& slab) {
    constexpr double rimWidth = 3;
    const int columns = int(slab.width * fineness), rows = int(slab.height * fineness);
    std::vector<std::uint8_t> pixels;
    pixels.reserve(size_t(columns) * size_t(rows) * 4);
    for (int row = 0; row < rows; ++row) {
        // Negative along the straight part of the side, positive within a corner's reach. For a
        // height of 56 and a radius of 12 the first row gives 27.75 - 16 = 11.75.
        const double intoCornerY = std::abs((row + 0.5) / fineness - slab.height / 2) - (slab.height / 2 - slab.radius);
        for (int column = 0; column < columns; ++column) {
            const double intoCornerX = std::abs((column + 0.5) / fineness - slab.width / 2) - (slab.width / 2 - slab.radius);
            // Away from the corners this is the distance to the nearer side: 11.75 from above
            // leaves a depth of 0.25.
            const double depth = slab.radius - std::hypot(std::max(intoCornerX, 0.0), std::max(intoCornerY, 0.0));
            // The edge fades over one pixel, from 0 at a quarter unit outside to 1 at a quarter
            // unit inside.
            const double covered = std::clamp(depth * fineness + 0.5, 0.0, 1.0);
            const double withinRim = std::clamp((depth - rimWidth) * fineness + 0.5, 0.0, 1.0);
            for (int shift : {16, 8, 0}) {
                auto channel = [shift](unsigned colour) { return double(colour >> shift & 0xFF); };
                const double face = std::lerp(channel(slab.top), channel(slab.foot), double(row) / rows);
                // The colour is multiplied by the coverage that also becomes the alpha, so the
                // pixels are premultiplied.
                pixels.push_back(std::uint8_t(std::lerp(channel(slab.rim), face, withinRim) * covered));
            }
            pixels.push_back(std::uint8_t(255 * covered));
        }
    }
    return Texture::fromPixels(columns, rows, std::move(pixels));
}

// Needs no file, so that it can say that nothing else could be loaded.
class AlertView : public Sprite, public Animatable {
public:
    explicit AlertView(const NativeAlert& alert) {
        name = "alert";
        shade->setAlpha(0.6);
        add(shade);
        control("card", card);
        addGround();
        write(alert.title, 18, 44, {.size = 28, .colour = 0xFFD76A, .bold = true});
        write(alert.message, 76, 104, {.size = 24, .colour = 0xFFF3DC});

        constexpr double gap = 32;
        const bool hasTwo = !alert.second.empty();
        // The first button stands on the right: with two, it is at 276 and the second at 84, which
        // leaves 84 free on either side. One alone stands at 180.
        const double firstX = hasTwo ? (width + gap) / 2 : (width - buttonWidth) / 2;
        addButton("first", alert.first, firstX, {buttonWidth, buttonHeight, 12, 0xED6E25, 0x992F11, gold}, true);
        if (!hasTwo) return;
        addButton("second", alert.second, firstX - gap - buttonWidth, {buttonWidth, buttonHeight, 12, 0x587FB1, 0x233B61, gold},
                  false);
    }
    void advanceTime(double) override {  // whatever came since then lies beneath it
        auto* stage = this->stage();
        if (!stage) return;
        if (stage->indexOf(*this) != stage->count() - 1) stage->add(this);
        double w = stage->stageWidth(), h = stage->stageHeight();
        // The smaller ratio keeps the card's proportions: a stage of 1920 by 1080 gives 1.6875,
        // not 2.
        double scale = std::min(w / 960, h / 640);
        shade->setSize(w, h);
        card->setScale(scale);
        card->setPlace((w - width * scale) / 2, (h - height * scale) / 2);
    }

private:
    static constexpr double width = 520, height = 270, buttonWidth = 160, buttonHeight = 56;
    static constexpr unsigned gold = 0xF8B131;

    void addGround() {
        constexpr double corner = 16, patch = 3 * corner;  // painted small and stretched
        auto texture = paint({patch, height, corner - 2, 0x33507A, 0x101E39, gold});
        // The box is in pixels of the texture. Corners of 32 pixels keep their width while the
        // middle is stretched; the height is painted in full, so the shading down the card is not
        // stretched.
        auto ground = create<NineSlice>(texture, Box{corner * fineness, 1, corner * fineness, texture->height() - 2});
        // Set in pixels too, 1040 by 540, which the holder then halves to the card's 520 by 270.
        ground->setSize(width * fineness, height * fineness);
        auto holder = create<Sprite>();
        holder->add(ground);
        holder->setScale(1 / fineness);
        card->add(holder);
        auto rule = create<Quad>(width - 120, 1, gold);
        rule->setPlace(60, 68);
        rule->setAlpha(0.5);
        card->add(rule);
    }
    void write(const std::string& words, double y, double h, TextFormat format) {
        auto text = create<TextField>(width - 60, h, words, format);
        text->setPlace(30, y);
        text->setAutoScale(true);
        card->add(text);
    }
    void addButton(const char* called, const std::string& label, double x, const Slab& look, bool first) {
        auto button = create<Button>(paint(look));
        button->setSkinSize(look.width, look.height);
        button->setText(label);
        button->setFormat({.size = 24, .colour = 0xFFFFCC, .bold = true});
        button->setPlace(x, height - look.height - 24);
        button->listen(Event::triggered, {&instance<System>(), [first] { instance<System>().answerAlert(first); }});
        card->control(called, button);
    }

    Ref<Quad> shade = create<Quad>(1, 1, 0);
    Ref<Sprite> card = create<Sprite>();
};
}  // namespace

void showAlert(NativeAlert what) {
    auto& system = instance<System>();
    system.alerts.push_back(std::move(what));
    // Only the first in the queue opens a view; later ones wait until answerAlert comes to them.
    if (system.alerts.size() == 1) system.showNextAlert();
}
void System::showNextAlert() {
    auto stage = application().stage();
    if (alerts.empty() || !stage) return;  // a program without a stage answers by `answerAlert`
    auto view = create<AlertView>(alerts.front());
    alertView = view;
    stage->add(view);
    // Lays the view out at once, since until then the shade is one unit wide and the card has no
    // place.
    view->advanceTime(0);
    juggler().add(view.get());
}
// The callback comes last, when the queue and the view are already in order, so it may itself show
// an alert; that one goes behind those waiting. It is left out if its owner has ended.
void System::answerAlert(bool first) {
    if (alerts.empty()) missing("an open alert");
    auto alert = std::move(alerts.front());
    alerts.pop_front();
    if (auto view = std::exchange(alertView, nullptr)) view->dispose();
    showNextAlert();
    auto& then = first ? alert.onFirst : alert.onSecond;
    if (then && !then.owner.ended()) Turn::run("alert", [&] { then(); });
}
// Closing without a choice counts as the second button, or as the first where there is no second.
void System::dismissAlert() { answerAlert(alerts.at(0).second.empty()); }
