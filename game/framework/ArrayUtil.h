#pragma once
#include <algorithm>
#include <vector>
#include "engine/core/Object.h"

// Lists of records by the value of a field. Among several matches the last one counts.
namespace ArrayUtil {

template <class T, class F, class C>
Ref<T> getArrayObjByField(const std::vector<Ref<T>>& list, const F& value, F C::*field) {
    auto at = std::find_if(list.rbegin(), list.rend(), [&](auto& one) { return one && *one.*field == value; });
    return at == list.rend() ? nullptr : *at;
}
template <class T, class F, class C>
Ref<T> deleteArrayByField(std::vector<Ref<T>>& list, const F& value, F C::*field) {
    auto found = getArrayObjByField(list, value, field);
    if (found) list.erase(std::find(list.rbegin(), list.rend(), found).base() - 1);
    return found;
}
template <class T>
void addArray(std::vector<T>& list, const T& value) {
    if (std::find(list.begin(), list.end(), value) == list.end()) list.push_back(value);
}
// A page, counted from 1. One beyond the end gives the whole list.
template <class T>
std::vector<T> getPageSizeDatas(int page, int pageSize, const std::vector<T>& list) {
    int length = int(list.size()), from = (page - 1) * pageSize, to = std::min(page * pageSize, length);
    if (from < 0 || from >= length) from = 0;
    return {list.begin() + from, list.begin() + std::max(from, to)};
}

}  // namespace ArrayUtil
