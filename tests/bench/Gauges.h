#pragma once
#include <malloc.h>
#include <ctime>

// The processor time that this thread has used, for the measure of single frames: other programs do not count.
inline double threadMicroseconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e6 + double(now.tv_nsec) / 1e3;
}

inline double kibibytesInUse() {
    auto heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / 1024;
}
