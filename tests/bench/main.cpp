// Runs the measurements and prints one line a figure. Those of one name ("name: what") are compared with the first of them.
#include <benchmark/benchmark.h>
#include <cstdlib>
#include <new>

// Counted, so that a measurement can show that a frame allocates nothing.
long allocations = 0;
void* operator new(std::size_t size) {
    ++allocations;
    if (void* p = std::malloc(size)) return p;
    throw std::bad_alloc();
}
void operator delete(void* p) noexcept { std::free(p); }
void operator delete(void* p, std::size_t) noexcept { std::free(p); }

// Why a run has no figure; null if it has one. Newer versions of the library have other names for both fields.
template <class Run>
const std::string* whySkipped(const Run& run) {
    if constexpr (requires { run.skipped; })
        return run.skipped ? &run.skip_message : nullptr;
    else
        return run.error_occurred ? &run.error_message : nullptr;
}

class Lines : public benchmark::BenchmarkReporter {
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override {
        for (auto& run : runs) {
            auto name = run.run_name.function_name, group = name.substr(0, name.find(": "));
            if (auto* reason = whySkipped(run)) {
                std::printf("%-64s %s\n", name.c_str(), reason->c_str());
                continue;
            }
            double time = run.GetAdjustedCPUTime() * 1e6 / benchmark::GetTimeUnitMultiplier(run.time_unit);  // microseconds
            std::printf("%-64s %10.1f µs", name.c_str(), time);
            if (group == first && firstTime > 0)
                std::printf("  %.2f times the first", time / firstTime);
            else {
                first = group;
                firstTime = time;
            }
            for (auto& [what, count] : run.counters)
                std::printf("  %s: %.0f", what.c_str(), double(count));
            std::printf("\n");
            std::fflush(stdout);
        }
    }
    std::string first;
    double firstTime = 0;
};

int main(int count, char** words) {
    benchmark::Initialize(&count, words);
    Lines lines;
    benchmark::RunSpecifiedBenchmarks(&lines);
}
