/*
 * Hides the loader, reports the step if asked, and leaves `next` to the juggler, to come after the
 * delay.
 */
#include "game/framework/Guide.h"
#include "engine/display/Juggler.h"
#include "game/framework/Services.h"

void Guide::gotoNext(double delay, bool isSendNext) {
    services().hideLoader();
    if (isSendNext && sendNextSeverStep) sendNextSeverStep();
    if (next) juggler().call({this, next}, delay);
}
