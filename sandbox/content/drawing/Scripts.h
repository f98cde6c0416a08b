#pragma once
#include "sandbox/content/drawing/Paper.h"

#include <optional>

// Words are written in the simplified script. A picture whose words look different in the traditional one is drawn twice.
struct InBothScripts {
    Picture simplified;
    std::optional<Picture> traditional;
};
InBothScripts inBothScripts(const std::function<Picture()>& draw);

std::string spelled(const std::string& words);  // in the script that this thread is drawing in
