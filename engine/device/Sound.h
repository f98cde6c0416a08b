#pragma once
#include "engine/core/Signal.h"

// A sound that plays.
class SoundChannel : public Object {
public:
    virtual void stop() = 0;
    double volume() const { return loudness; }
    double panning() const { return balance; }
    virtual void setVolume(double v) = 0;   // 0 to 1, also while it plays
    virtual void setPanning(double v) = 0;  // −1 left to 1 right
    Signal<> onComplete;                    // after the last repetition; not when it was stopped
protected:
    double loudness = 1, balance = 0;
};

// Plays an MP3 from its start, so many times; 99999: for ever. None when there is no sound device or the data is broken.
Ref<SoundChannel> playSound(const std::string& name, const std::string& mp3, int times = 1, double volume = 1);
void prepareSound(const std::string& mp3);  // decodes it beside the game, not when it is first played
void serveSounds();                         // tells of those that ended
