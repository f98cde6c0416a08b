#include "game/features/store/ToolBase.h"

ToolBase::ToolBase(Ref<Extension> context) : extension(context) {
    if (!extension) missing("an extension context");
    extension->onStatus.add({this, &ToolBase::status});
}
void ToolBase::dispose() {
    if (extension) std::exchange(extension, nullptr)->dispose();
    Dispatcher::dispose();
}
