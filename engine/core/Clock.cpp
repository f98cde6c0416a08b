/*
 * Holds the one clock that the program asks for time and chance, and makes the draws of the real
 * and the stepped kind.
 */
#include "engine/core/Clock.h"
#include <chrono>
#include <random>

using namespace std::chrono;

static std::unique_ptr<Clock>& current() {
    static auto it = std::make_unique<Clock>();
    return it;
}
static const auto start = steady_clock::now();

Clock& systemClock() { return *current(); }
// The old clock is destroyed here, so a reference from `systemClock` must not be kept across this
// call.
void setClock(std::unique_ptr<Clock> other) { current() = other ? std::move(other) : std::make_unique<Clock>(); }

std::int64_t Clock::milliseconds() { return 1 + duration_cast<std::chrono::milliseconds>(steady_clock::now() - start).count(); }
std::int64_t Clock::unixMilliseconds() {
    return duration_cast<std::chrono::milliseconds>(system_clock::now().time_since_epoch()).count();
}
// The upper 53 bits, which is all that a real number holds, as a fraction of 1.
static double fractionOf(std::uint64_t bits) { return double(bits >> 11) * 0x1p-53; }

double Clock::random() {
    static std::mt19937_64 source{std::random_device{}()};
    return fractionOf(source());
}
double SteppedClock::random() {
    constexpr std::uint64_t multiplier = 6364136223846793005u;  // of a linear congruential generator
    constexpr std::uint64_t increment = 1442695040888963407u;
    // Unsigned overflow is the modulus here, 2 to the 64th. From the state 1 the first draw is
    // about 0.4232, for each new SteppedClock.
    state = state * multiplier + increment;
    return fractionOf(state);
}
