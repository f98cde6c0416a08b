#pragma once

// Takes part in the frames while it stands on the juggler.
struct Animatable {
    virtual ~Animatable() = default;
    virtual void advanceTime(double seconds) = 0;
};
