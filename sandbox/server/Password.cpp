/*
 * Keeps passwords as PBKDF2 hashes with a random salt each, and offers plain MD5 digests besides.
 * set draws a new salt and hashes with it; matches hashes the given text with the kept salt and
 * compares the digits.
 */
#include "sandbox/server/Password.h"

#include <fmt/ranges.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <array>
#include <stdexcept>

namespace sandbox {

// Two digits a byte, with a leading zero: 10 becomes "0a".
template <size_t size>
static std::string hexDigits(const std::array<unsigned char, size>& bytes) {
    return fmt::format("{:02x}", fmt::join(bytes, ""));
}

void Password::set(const std::string& text) {
    std::array<unsigned char, 16> salt;
    if (RAND_bytes(salt.data(), salt.size()) != 1) throw std::runtime_error("no random bytes for a salt");
    // Must come before hashOf, which reads _salt.
    _salt = hexDigits(salt);
    _hash = hashOf(text);
}

bool Password::matches(const std::string& text) const { return isSet() && hashOf(text) == _hash; }

std::string Password::hashOf(const std::string& text) const {
    constexpr int iterations = 20000;
    std::array<unsigned char, 32> hash;
    // The salt goes in as its 32 hexadecimal characters, not as the 16 bytes. Changing this or the
    // iterations would make every stored hash fail to match.
    auto* salt = reinterpret_cast<const unsigned char*>(_salt.data());
    int done = PKCS5_PBKDF2_HMAC(text.data(), static_cast<int>(text.size()), salt, static_cast<int>(_salt.size()), iterations,
                                 EVP_sha256(), hash.size(), hash.data());
    if (done != 1) throw std::runtime_error("a password cannot be hashed");
    return hexDigits(hash);
}

std::string md5(const std::string& text) {
    std::array<unsigned char, 16> digest;
    EVP_Digest(text.data(), text.size(), digest.data(), nullptr, EVP_md5(), nullptr);
    return hexDigits(digest);
}

}  // namespace sandbox
