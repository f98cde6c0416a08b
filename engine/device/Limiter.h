#pragma once
#include <array>
#include <cstdint>
#include <span>

// Raises the sum of all sounds by a gain. A moment that would then be louder than a device can play is not cut off, which sounds
// like a torn loudspeaker: all is turned down just before it, and slowly up again. For this the sound is held back by three
// milliseconds.
class Limiter {
public:
    explicit Limiter(float gain) : usualGain(gain), gain(gain) {}
    void pass(std::span<std::int16_t> samples);  // whole blocks, both sides by turns

private:
    static constexpr size_t blockSize = 2 * 128;
    void passBlock(std::span<std::int16_t, blockSize> samples);
    const float usualGain;
    float gain;
    std::array<std::int16_t, blockSize> held{};  // the block that is heard next
    float heldBears = usualGain;                 // the highest gain at which that block is not cut off
};
