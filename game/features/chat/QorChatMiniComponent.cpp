/*
 * Shows the newest chat rows beside the chat button and lets them fade. REFRESH_CHAT_PANEL brings
 * a line to heard(), which cuts it into rows, drops old lines until four rows at most are left,
 * redraws and restarts the fade. When the fade ends the kept lines are cleared, so the next one
 * starts an empty box. A tap on the button has the host put the full panel in this view's place.
 */
#include "game/features/chat/QorChatMiniComponent.h"
#include "engine/display/Juggler.h"
#include "game/features/chat/ChatRows.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/DisparkControl.h"
#include "game/player/QorGlobalFunction.h"

namespace {
namespace MiniBox {
constexpr double aboveFoot = 202;  // clear of the city's lowest buttons
// Rows are cut at 400 but shown in 449, which leaves room for the indent added after cutting.
constexpr double textScale = 0.72, cutWidth = 400, rowWidth = 449, rowHeight = 31;
constexpr double leftMargin = 32, rightMargin = 22, margin = 12;  // of the ground, which begins under the button
constexpr double secondsShown = 10, secondsToFade = 1;
}  // namespace MiniBox
}  // namespace

void QorChatMiniComponent::construct() {
    using namespace MiniBox;
    textArea->setScale(textScale);
    ground = nineSlice("ui_city_information_bar", {24, 24, 48, 73}).it;
    textArea->add(ground);
    static constexpr const char* names[rowCount] = {"txt0", "txt1", "txt2", "txt3"};
    for (size_t i = 0; i < rowCount; ++i) {
        // Field 0 is the lowest: the four stand at -43, -74, -105 and -136.
        auto field = label(24).at(leftMargin, -margin - rowHeight * double(i + 1)).size(rowWidth, rowHeight).left();
        fields[i] = textArea->control(names[i], field.set(&TextField::setWrap, false).it);
    }

    QorGlobalFunction::autoAdaptiveSize(*this);
    setPlace(10 * scaleX(), constants().FullScreenHeight - aboveFoot * constants().scale);
    btn_maxButton->listen(Event::triggered, {this, &QorChatMiniComponent::expand});
    disparkControl().addDisplay("btn_chat", btn_maxButton);
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_CHAT_PANEL,
                                         {this, [this](const Value& line) { heard(line.object<SChat>()); }});
}

void QorChatMiniComponent::expand() {
    if (!disparkControl().isOpenHandler(Feature::chat)) return;
    disparkControl().removeDisparkHandler(Feature::chat);
    QorFunctionManager::executeFunction(QorGlobalDef::MIN_SWITCHOVER_MAX);
}

void QorChatMiniComponent::heard(Ref<SChat> line) {
    auto added = ChatRows::of(*line, MiniBox::cutWidth, ":");
    if (added.empty()) return;
    if (added.size() > rowCount) added.resize(rowCount);  // its beginning tells who speaks
    lines.push_back(std::move(added));
    // Stops before the new line itself, which has four rows at most. With lines of 2 and 1 rows
    // and a new one of 3, the first goes and 1 + 3 stay.
    while (rows().size() > rowCount)
        lines.pop_front();  // as a whole, since its end alone says nothing
    redraw();

    textArea->setAlpha(1);
    // Otherwise the fade begun for an earlier line would hide this one too soon.
    juggler().removeTweens(textArea.get());
    auto& fading = juggler().tween(textArea.get(), MiniBox::secondsToFade).after(MiniBox::secondsShown);
    fading.to(property::alpha, 0).then({this, [this] { lines.clear(); }});
}

// Lines A1 A2 and then B1 give B1, A2, A1, which matches the order of the fields.
std::vector<std::string> QorChatMiniComponent::rows() const {
    std::vector<std::string> all;
    for (auto& line : lines)
        all.insert(all.begin(), line.rbegin(), line.rend());
    return all;
}

void QorChatMiniComponent::redraw() {
    using namespace MiniBox;
    const auto shown = rows();
    double widest = 0;
    for (size_t i = 0; i < rowCount; ++i) {
        fields[i]->setHtml(i < shown.size() ? shown[i] : "");
        widest = std::max(widest, fields[i]->textBounds().w);
    }
    // Two rows give 2 * 31 + 24 = 86, and the ground then reaches from -86 to 0.
    const double height = rowHeight * double(shown.size()) + 2 * margin;
    ground->setSize(leftMargin + std::min(widest, rowWidth) + rightMargin, height);
    ground->setY(-height);
}
