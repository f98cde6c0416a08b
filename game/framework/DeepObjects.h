#pragma once
#include "engine/core/Codec.h"

// Copies and dumps that go into all the lists and objects that a value holds.
namespace ObjectUtil {

// A copy that shares nothing, made by writing the record and reading it back: its fields must fit their wire form.
template <class T>
Ref<T> baseClone(const T& source) {
    Bytes written;
    source.write(written);
    auto copy = ::clone(source);
    copy->read(written);
    return copy;
}
// The same for whatever `encodeObject` takes.
inline Value clone(const Value& source) { return decodeObject(encodeObject(source)); }

// For logs: "[name] => value" a line, and what a member holds indented in braces after it. Secret fields show as stars.
// It goes no deeper than 20 levels, so an object may hold itself.
std::string deepObjectToString(const Value& object, int level = 0);

}  // namespace ObjectUtil
