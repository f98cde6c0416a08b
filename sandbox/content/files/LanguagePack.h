#pragma once
#include <filesystem>
#include <string>

// Joins the interface texts of a folder, one file a feature, into the one language pack that the client loads.
// Throws if a file cannot be read or an id stands twice: the client would show both texts in a row.
std::string languagePack(const std::filesystem::path& folder);
