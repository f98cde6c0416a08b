#pragma once
#include <string>
#include <string_view>

// Texts in other forms than the client's own UTF-8.
namespace StringUtil {

// Each 16-bit unit by itself as one to three bytes. Unlike in real UTF-8, a zero takes two bytes and a pair of units six.
std::string utf16to8(std::u16string_view text);
std::u16string utf8to16(std::string_view bytes);  // the way back; a byte that begins no such sequence is passed over

// The text's bytes, read as if they were in that character set: "GBK", "ISO-8859-1". What means nothing there becomes "?".
// A character set that the system does not know throws.
std::string encodeCharset(std::string_view text, const std::string& charset);

}  // namespace StringUtil
