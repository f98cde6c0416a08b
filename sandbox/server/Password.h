#pragma once

#include "sandbox/server/Wire.h"

namespace sandbox {

// A password as it is kept: salted and hashed, so that it can be checked but not read.
class Password {
public:
    bool isSet() const { return !_hash.empty(); }
    void set(const std::string& text);
    bool matches(const std::string& text) const;

    NLOHMANN_DEFINE_TYPE_INTRUSIVE(Password, _salt, _hash)

private:
    std::string hashOf(const std::string& text) const;

    std::string _salt, _hash;
};

// In lower-case hexadecimal digits.
std::string md5(const std::string& text);

}  // namespace sandbox
