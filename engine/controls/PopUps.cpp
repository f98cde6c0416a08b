/*
 * Keeps the open objects in the order they were shown, each with its veil. Closing is not
 * announced: `open()` is asked whenever it matters, and `forgetClosed` sweeps out closed entries
 * at each `add` and `remove`, and on every frame while the juggler holds this object.
 */
#include "engine/controls/PopUps.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "engine/display/Stage.h"

void PopUps::add(Ref<DisplayObject> object, bool modal, bool centred, std::function<Ref<DisplayObject>()> makeVeil) {
    forgetClosed();
    auto earlier = std::ranges::find(shown, object, &Shown::object);
    // An object shown again moves to the top; its old veil goes, so that two never lie beneath it.
    if (earlier != shown.end()) {
        if (earlier->veil) earlier->veil->dispose();
        shown.erase(earlier);
    }
    Ref<DisplayObject> veil;
    if (modal && makeVeil)
        veil = makeVeil();
    else if (modal) {
        veil = create<Quad>(1, 1, 0);
        veil->setAlpha(0.5);
    }
    if (veil) {
        root->add(veil);
        if (auto* stage = root->stage()) veil->setSize(stage->stageWidth(), stage->stageHeight());
    }
    shown.push_back({object, veil});  // before its entry, whose listeners may ask what is open
    root->add(object);
    if (centred) centre(*object);
    juggler().add(this);
}
void PopUps::remove(DisplayObject& object, bool dispose) {
    // The entry in `shown` may be the last to hold the object, and `forgetClosed` erases it.
    Ref<DisplayObject> held(&object);
    if (dispose) object.dispose();
    object.removeFromParent();
    forgetClosed();
}
void PopUps::removeAll() {
    Turn turn;
    // Goes over a copy, because `remove` erases from `shown`; one closing may also close others,
    // so each is asked again.
    for (auto& s : std::vector(shown))
        if (s.open()) Turn::run("pop-up", [&] { remove(*s.object); });
}
void PopUps::forgetClosed() {
    for (auto& s : shown)
        if (!s.open() && s.veil) s.veil->dispose();
    std::erase_if(shown, [](auto& s) { return !s.open(); });
    if (shown.empty()) juggler().remove(this);
}
void PopUps::dispose() {
    shown.clear();
    root = nullptr;
    Object::dispose();
}

bool PopUps::any() const {
    return std::any_of(shown.begin(), shown.end(), [](auto& s) { return s.open(); });
}
bool PopUps::isTop(const DisplayObject& object) const {
    // From the newest down, past closed ones that are not swept out yet.
    for (auto s = shown.rbegin(); s != shown.rend(); ++s)
        if (s->open()) return s->object == &object;
    return false;
}
void PopUps::centre(DisplayObject& object) const {
    auto* stage = root->stage();
    if (!stage || !object.parent()) return;
    Box now = object.bounds();
    Point to = object.parent()->stageToLocal({(stage->stageWidth() - now.w) / 2, (stage->stageHeight() - now.h) / 2});
    object.setPlace(to.x, to.y);
}
