/*
 * Gives a fixture an application and a storage folder under a temporary root named after the
 * process, so that test programs running side by side don't mix their files.
 */
#pragma once
#include <gtest/gtest.h>
#include <unistd.h>
#include <filesystem>
#include "engine/assets/Files.h"

// Folders of a test's own, gone when it ends.
class WithFolders : public testing::Test {
protected:
    WithFolders() {
        std::filesystem::create_directories(root / "application");
        setFolders(root / "application", root / "storage");
    }
    ~WithFolders() override { std::filesystem::remove_all(root); }
    void packaged(const std::string& path, std::string_view bytes) { applicationFolder().write(path, bytes); }

    // Fixtures of one process share this path, so two mustn't live at once.
    const std::filesystem::path root = std::filesystem::temp_directory_path() / ("client-test-" + std::to_string(getpid()));
};
