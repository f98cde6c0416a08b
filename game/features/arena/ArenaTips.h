#pragma once

// The entries of the text list "arenaValue".
namespace ArenaValue {
enum { gold, points, honor };
}  // namespace ArenaValue
