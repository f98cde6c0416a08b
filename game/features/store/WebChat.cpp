#include "game/features/store/WebChat.h"
#include "engine/core/Settings.h"

WebChat::WebChat() : extension(Extension::create(settings().text("shareExtension", "share"))) {
    if (!extension) missing("the share extension");
    extension->onStatus.add({this, &WebChat::status});
}
