/*
 * Reads the written tables from their folder on the first call of gameTables, derives further ones
 * from them and keeps the result for the rest of the run.
 */
#include "sandbox/tables/Parts.h"

#include <filesystem>
#include <fstream>
#include <sstream>

namespace {
Tables written() {
    Tables all;
    for (auto& file : std::filesystem::directory_iterator(SANDBOX_FOLDER "tables")) {
        if (file.path().extension() != ".txt" || file.path().filename() == "CMakeLists.txt") continue;
        std::stringstream text;
        text << std::ifstream(file.path()).rdbuf();
        all.merge(readTables(text.str()));
    }
    return all;
}
}  // namespace

const Tables& gameTables() {
    static const Tables all = [] {
        Tables from = written(), to;
        addFighters(from, to);
        addStages(from, to);
        // Looks up produce in to, so the stages must come first.
        addGoods(from, to);
        addGrowth(from, to);
        to.merge(from);  // the rest is as it was written
        return to;
    }();
    return all;
}
