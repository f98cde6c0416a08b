#include <gtest/gtest.h>
#include "engine/core/Object.h"

// Every test begins with none of the game's objects, and fails when it leaves one behind or an error was logged.
// One that expects errors sets `Turn::errors` back to 0 when it has counted them.
class CleanSlate : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        Turn::errors = 0;
        before = Object::living();
    }
    void OnTestEnd(const testing::TestInfo&) override {
        Instances::clear();
        EXPECT_EQ(Turn::errors, 0) << Turn::lastError;
        EXPECT_EQ(Object::living(), before);
    }
    int before = 0;
};

int main(int count, char** words) {
    testing::InitGoogleTest(&count, words);
    testing::UnitTest::GetInstance()->listeners().Append(new CleanSlate);
    return RUN_ALL_TESTS();
}
