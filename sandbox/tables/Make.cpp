/*
 * Hands output the packed tables, the language pack made from texts/language, and a copy of each
 * file that lies directly in texts.
 */
#include "sandbox/tables/Make.h"

#include "sandbox/content/files/LanguagePack.h"
#include "sandbox/content/files/Output.h"
#include "sandbox/tables/Pack.h"

#include <fstream>
#include <sstream>

void makeTables(const Output& output) {
    output.file("assets_zarnet/data/data_zarnet_1_7_0.dat", gamePack());
    output.file("assets_zarnet/other/languagepack.xml", languagePack(SANDBOX_FOLDER "texts/language"));
    for (auto& file : std::filesystem::directory_iterator(SANDBOX_FOLDER "texts")) {
        // Folders are skipped, among them the one that languagePack has already dealt with.
        if (file.is_directory()) continue;
        std::stringstream text;
        text << std::ifstream(file.path(), std::ios::binary).rdbuf();
        auto name = file.path().filename().string();
        bool loaded = name == "config.xml";  // the others are part of the program
        output.file((loaded ? "assets_zarnet/other/" : "embedded/") + name, text.str());
    }
}
