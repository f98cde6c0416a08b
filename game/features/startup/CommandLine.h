#pragma once
#include <map>
#include <string>
#include <vector>

// What the client is told at its start: "--NAME VALUE" or "--NAME=VALUE" for its own options, the second form for any setting.
struct CommandLine {
    static const char* const usage;
    static CommandLine parse(const std::vector<std::string>& words);  // throws what is wrong with them

    bool help = false;
    int width = 960, height = 640;
    std::string content, storage, settingsFile;  // empty: not given
    std::map<std::string, std::string> settings;

private:
    void take(const std::string& name, const std::string& value);
    void takeSize(const std::string& value);
};
