#include "engine/device/Limiter.h"
#include <algorithm>
#include <cmath>

void Limiter::pass(std::span<std::int16_t> samples) {
    for (size_t at = 0; at + blockSize <= samples.size(); at += blockSize)
        passBlock(samples.subspan(at).first<blockSize>());
}

// The gain goes in a straight line from one end of the held block to the other. There that block meets the new one, so it must
// be one that both bear.
void Limiter::passBlock(std::span<std::int16_t, blockSize> samples) {
    constexpr float loudest = 32000;
    constexpr float blocksToRecover = 200;  // half a second, from silence
    float peak = 1;
    for (float sample : samples)
        peak = std::max(peak, std::abs(sample));
    const float bears = std::min(usualGain, loudest / peak);
    const float next = std::min({heldBears, bears, gain + usualGain / blocksToRecover});
    for (size_t i = 0; i < blockSize; ++i) {
        std::swap(held[i], samples[i]);
        samples[i] = std::int16_t(samples[i] * std::lerp(gain, next, float(i) / blockSize));
    }
    gain = next;
    heldBears = bears;
}
