#pragma once
#include <algorithm>
#include <functional>
#include <vector>
#include "engine/core/Object.h"

// What lists need beyond the standard algorithms. A `field` is a member, as `&MailData::id`; without one the elements
// themselves are compared. Empty references are passed over, and among several matches the last one counts.
namespace ArrayUtil {

inline constexpr int notFound = -1;

template <class T, class V, class Field = std::identity>
int getIndexByField(const std::vector<T>& list, const V& value, Field field = {}) {
    for (size_t index = list.size(); index-- > 0;) {
        if constexpr (std::derived_from<T, Held>) {
            if (!list[index]) continue;
        }
        if (std::invoke(field, list[index]) == value) return int(index);
    }
    return notFound;
}

// These two give none when nothing matches.
template <class T, class V, class Field = std::identity>
Ref<T> getArrayObjByField(const std::vector<Ref<T>>& list, const V& value, Field field = {}) {
    const int index = getIndexByField(list, value, field);
    return index == notFound ? nullptr : list[size_t(index)];
}
template <class T, class V, class Field = std::identity>
Ref<T> deleteArrayByField(std::vector<Ref<T>>& list, const V& value, Field field = {}) {
    const int index = getIndexByField(list, value, field);
    if (index == notFound) return nullptr;
    auto found = list[size_t(index)];
    list.erase(list.begin() + index);
    return found;
}

// Appends what is not there yet.
template <class T>
void addArray(std::vector<T>& list, const T& value) {
    if (getIndexByField(list, value) == notFound) list.push_back(value);
}
// With a field it toggles: an element with the same value in that field leaves, and the new one stays out.
template <class T, class Field>
void addArray(std::vector<Ref<T>>& list, const Ref<T>& value, Field field) {
    if (!deleteArrayByField(list, std::invoke(field, value), field)) list.push_back(value);
}

// Each of the values takes away one element, the first that equals it.
template <class T>
std::vector<T>& removeValuesFromArray(std::vector<T>& list, std::vector<T> values) {
    for (auto& value : values) {
        auto first = std::ranges::find(list, value);
        if (first != list.end()) list.erase(first);
    }
    return list;
}

// One field of every element.
template <class T, class Field>
auto change2Array(const std::vector<T>& list, Field field) {
    std::vector<std::remove_cvref_t<std::invoke_result_t<Field, const T&>>> fields;
    for (auto& element : list)
        fields.push_back(std::invoke(field, element));
    return fields;
}

// A page, counted from 1. One beyond the end gives the whole list.
template <class T>
std::vector<T> getPageSizeDatas(int page, int pageSize, const std::vector<T>& list) {
    const int length = int(list.size());
    int from = (page - 1) * pageSize;
    if (from < 0 || from >= length) from = 0;
    const int to = std::clamp(page * pageSize, from, length);
    return {list.begin() + from, list.begin() + to};
}

}  // namespace ArrayUtil
