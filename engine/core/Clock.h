#pragma once
#include <cstdint>
#include <memory>

// Time and chance, so that a tour can run on a clock of its own and repeat itself.
class Clock {
public:
    virtual ~Clock() = default;
    virtual std::int64_t milliseconds();            // since the program started, never 0; runs on while the frames stand still
    virtual std::int64_t unixMilliseconds();
    virtual double random();                        // uniform in [0, 1)
};
Clock& systemClock();
void setClock(std::unique_ptr<Clock> other);        // none: the real one again
inline std::int64_t unixSeconds() { return systemClock().unixMilliseconds() / 1000; }
inline double randomReal() { return systemClock().random(); }
