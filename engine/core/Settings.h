#pragma once
#include <map>
#include "engine/core/Object.h"

// What differs from build to build and from server to server: addresses, identities, keys. No value is ever written to a log,
// and none has a default in the code that a server would accept.
class Settings : public Object {
public:
    // One JSON object of texts, numbers and flags. Broken text throws, telling the place but not what stands there.
    void read(std::string_view json);
    void readEnvironment();  // "CLIENT_NAME=VALUE"; others are left alone
    void set(std::string name, std::string value) { values[std::move(name)] = std::move(value); }

    bool has(std::string_view name) const { return values.contains(name); }
    const std::string& text(std::string_view name) const;  // throws when it is not there
    std::string text(std::string_view name, std::string_view otherwise) const;
    int whole(std::string_view name, int otherwise = 0) const;
    bool flag(std::string_view name, bool otherwise = false) const;

private:
    std::map<std::string, std::string, std::less<>> values;
};
inline Settings& settings() { return instance<Settings>(); }
