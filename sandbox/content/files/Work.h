#pragma once
#include <algorithm>
#include <atomic>
#include <exception>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

// Does all tasks, as many at a time as there are cores; an error in one ends the whole work once the others have stopped.
inline void doAll(const std::vector<std::function<void()>>& tasks) {
    std::atomic<size_t> next = 0;
    std::exception_ptr error;
    std::mutex lock;
    {
        std::vector<std::jthread> workers;
        for (unsigned i = std::max(1u, std::thread::hardware_concurrency()); i--;)
            workers.emplace_back([&] {
                for (size_t task; (task = next++) < tasks.size();)
                    try {
                        tasks[task]();
                    } catch (...) {
                        next = tasks.size();
                        std::lock_guard guard(lock);
                        error = std::current_exception();
                    }
            });
    }
    if (error) std::rethrow_exception(error);
}
