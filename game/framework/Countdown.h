#pragma once
#include <map>
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"
#include "engine/display/TextField.h"

// Cool-downs that outlive the screens that show them.
namespace countdown {

// So many seconds, told by the clock: an app that rested in the background shows what is really left.
class Data : public Record {
public:
    int maxTime = 0;      // the full length, for those who keep the record
    bool isSend = false;  // it was asked for since the client started
    FIELDS(maxTime, isSend)
    Signal<> onTick;     // each time it shows that some time is left
    Signal<> onTimeEnd;  // each time it shows that nothing is left

    // Shows the time in a text, and in another what it costs to skip it. At the end they are empty, or with a `showType`
    // "00:00:00".
    void cdTime(Ref<TextField> text, Ref<TextField> consume = nullptr, int showType = 0);
    void startTime();           // the first time: from the full time again
    int time() const;           // below 0 after the end
    void setTime(int seconds);  // the texts follow with the next `cdTime`
    void dispose() override;    // lets the texts go with their screen; the time runs on

private:
    void show();
    int remaining = 0, tick = 0;
    std::int64_t anchor = 0;
    bool started = false, zeroAtEnd = false;
    Ref<TextField> timeText, priceText;
};

// The records that are shared by name.
class Registry : public Object {
public:
    std::map<std::string, Ref<Data>, std::less<>> hash;
};
Ref<Data> remove(std::string_view key);  // neither stopped nor disposed; none when there was none
template <class T = Data>
Ref<T> getData(std::string_view key) {
    auto& hash = instance<Registry>().hash;
    auto at = hash.find(key);
    return at == hash.end() ? nullptr : &dynamic_cast<T&>(*at->second);
}

// Puts a copy of the class's own record there, unless there is one already.
template <class T>
Ref<T> create(std::string_view key) {
    if (auto known = getData<T>(key)) return known;
    auto record = clone(instance<T>());
    record->setTime(instance<T>().time());
    record->cdTime(nullptr);
    instance<Registry>().hash.emplace(key, record);
    return record;
}

}  // namespace countdown

// The dungeon battles that are left.
class FbData : public countdown::Data {
public:
    int number = 0;
    MORE_FIELDS(countdown::Data, number)

    void useOne() {
        if (number > 0) --number;
    }
};
