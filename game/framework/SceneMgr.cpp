/*
 * Replaces the current screen in steps: note the wanted class, dispose the old scene, build the
 * new one and give it its data, then put it on the layer. Disposal, building and entry can each
 * ask for another scene, so after each of them `sceneClass` or `current` is compared again, and an
 * overtaken change gives way. Failures end in `failed`, which tells the listeners.
 */
#include "game/framework/SceneMgr.h"
#include "engine/core/Log.h"
#include "engine/core/UnknownNames.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"

void BaseScene::showSwap() {
    constexpr auto clip = "loadingzhouyou";
    if (swapAnimation) swapAnimation->dispose();
    swapAnimation = animations().create(clip, assetMgr(), true);
    swapAnimation->playOnce(clip);
}
DisplayObject* BaseScene::getGuideDisplay(std::string_view name) {
    auto* found = find(name);
    if (auto* button = dynamic_cast<Button*>(found)) button->listen(Event::triggered, {this, &BaseScene::guideBtnClick}, true);
    return found;
}
void BaseScene::dispose() {
    if (disposed()) return;
    removeFromParent();
    View::dispose();
}

bool SceneMgr::isScene(std::string_view name) const {
    auto* type = Class::find(name);
    // `current` is empty in the middle of a change, so it is tested too.
    return type && current && type->has(*current);
}
Ref<BaseScene> SceneMgr::changeScene(std::string_view name, Value data) {
    if (auto* known = Class::find(name)) return changeScene(*known, std::move(data));
    unknownNames().add("screen", name);
    return current;
}
Ref<BaseScene> SceneMgr::changeScene(const Class& type, Value data) {
    if (sceneClass == &type) return current;
    Turn turn;
    sceneClass = &type;
    // `current` is emptied before the disposal, so a nested change doesn't dispose the same scene
    // again. If leaving A for B asks for C, `sceneClass` is C afterwards and B is never built.
    if (auto old = std::exchange(current, nullptr)) old->dispose();
    if (sceneClass != &type) return current;  // the disposal of the old one has changed the scene in its turn

    Ref<BaseScene> scene;
    auto build = [&] {
        scene = &dynamic_cast<BaseScene&>(*type.make());
        if (sceneClass == &type) scene->setData(data);
    };
    if (!Turn::run(fmt::format("building {}", type.name), build)) {
        // The scene exists here if it was made but setting its data failed.
        if (scene) scene->dispose();
        return failed(type, data);
    }
    if (sceneClass != &type) {
        scene->dispose();
        return current;
    }
    logInfo("Scene {}", type.name);
    current = scene;
    container->add(scene);
    doubleTaps().screenChanged();
    if (current != scene) return current;  // it changed the scene from inside its own entry
    scene->setClipRect(constants().wholeScreen());
    scene->setScale(constants().scale);
    return scene->isWhole() ? scene : failed(type, data);
}
Ref<BaseScene> SceneMgr::failed(const Class& type, const Value& data) {
    // When another change has taken over, this failure no longer matters and is not reported.
    if (sceneClass != &type) return current;
    sceneClass = nullptr;  // so that it can be asked for again
    onFailed.raise(type, data);
    return current;
}
