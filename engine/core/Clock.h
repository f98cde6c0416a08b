#pragma once
#include <cstdint>
#include <memory>

// Time and chance, so that a tour can run on a clock of its own and repeat itself.
class Clock {
public:
    virtual ~Clock() = default;
    virtual std::int64_t milliseconds();  // since the program started, never 0; runs on while the frames stand still
    virtual std::int64_t unixMilliseconds();
    virtual double random();  // uniform in [0, 1)
};

// Stands still until it is told to go on, and draws the same chances each time: for tours and tests.
class SteppedClock : public Clock {
public:
    explicit SteppedClock(std::int64_t unixStart = 1'700'000'000'000) : unixStart(unixStart) {}
    std::int64_t milliseconds() override { return 1 + std::int64_t(passed); }
    std::int64_t unixMilliseconds() override { return unixStart + std::int64_t(passed); }
    double random() override;
    void advance(double seconds) { passed += seconds * 1000; }

private:
    std::int64_t unixStart;
    double passed = 0;
    std::uint64_t state = 1;
};

Clock& systemClock();
void setClock(std::unique_ptr<Clock> other);  // none: the real one again
inline std::int64_t unixSeconds() { return systemClock().unixMilliseconds() / 1000; }
inline double randomReal() { return systemClock().random(); }
