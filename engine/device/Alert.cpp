#include "engine/core/Animatable.h"
#include "engine/device/Application.h"
#include "engine/device/Native.h"
#include "engine/display/Button.h"
#include "engine/display/Juggler.h"

namespace {
// Drawn from plain colours and the default font, so that it can say that nothing else could be loaded.
class AlertView : public Sprite, public Animatable {
public:
    explicit AlertView(const NativeAlert& alert) {
        name = "alert";
        card->add(create<Quad>(width, height, 0xF4F1EA));
        write(alert.title, 20, 40, {.size = 30, .colour = 0x40352B, .bold = true});
        write(alert.message, 70, 140, {.size = 24, .colour = 0x40352B});
        double across = alert.second.empty() ? width - 60 : (width - 90) / 2;
        addButton("first", alert.first, 30, across, 0x3E7CB1, true);
        if (!alert.second.empty()) addButton("second", alert.second, 60 + across, across, 0x8A8178, false);
        add(shade);
        add(card);
    }
    void advanceTime(double) override {  // whatever came since then lies beneath it
        auto* stage = this->stage();
        if (!stage) return;
        if (stage->indexOf(*this) != stage->count() - 1) stage->add(this);
        double w = stage->stageWidth(), h = stage->stageHeight(), scale = std::min(w / 960, h / 640);
        shade->setSize(w, h);
        card->setScale(scale);
        card->setPlace((w - width * scale) / 2, (h - height * scale) / 2);
    }

private:
    static constexpr double width = 560, height = 310;
    void write(const std::string& words, double y, double h, TextFormat format) {
        auto text = create<TextField>(width - 60, h, words, format);
        text->setPlace(30, y);
        text->setAutoScale(true);
        card->add(text);
    }
    void addButton(const char* called, const std::string& label, double x, double w, unsigned colour, bool first) {
        auto part = [&](int shift) { return std::uint8_t(colour >> shift); };
        auto button = create<Button>(Texture::fromPixels(1, 1, {part(16), part(8), part(0), 255}));
        button->setSkinSize(w, 64);
        button->setText(label);
        button->setFormat({.size = 26});
        button->setPlace(x, height - 84);
        button->listen(Event::triggered, {&instance<System>(), [first] { instance<System>().answerAlert(first); }});
        card->control(called, button);
    }
    Ref<Quad> shade = [] {
        auto quad = create<Quad>(1, 1, 0);
        quad->setAlpha(0.5);
        return quad;
    }();
    Ref<Sprite> card = create<Sprite>();
};
}  // namespace

void showAlert(NativeAlert what) {
    auto& system = instance<System>();
    system.alerts.push_back(std::move(what));
    if (system.alerts.size() == 1) system.showNextAlert();
}
void System::showNextAlert() {
    auto stage = application().stage();
    if (alerts.empty() || !stage) return;  // a program without a stage answers by `answerAlert`
    auto view = create<AlertView>(alerts.front());
    alertView = view;
    stage->add(view);
    view->advanceTime(0);
    juggler().add(view.get());
}
void System::answerAlert(bool first) {
    if (alerts.empty()) missing("an open alert");
    auto alert = std::move(alerts.front());
    alerts.pop_front();
    if (auto view = std::exchange(alertView, nullptr)) view->dispose();
    showNextAlert();
    auto& then = first ? alert.onFirst : alert.onSecond;
    if (then && !then.owner.ended()) Turn::run("alert", [&] { then(); });
}
void System::dismissAlert() { answerAlert(alerts.at(0).second.empty()); }
