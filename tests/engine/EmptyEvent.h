#pragma once
#include <SDL_events.h>

// An event of the system that has only its type yet.
inline SDL_Event emptyEvent(Uint32 type) {
    SDL_Event event{};  // {.type = type} may leave the rest of the union as it was in memory
    event.type = type;
    return event;
}
