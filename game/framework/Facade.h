#pragma once
#include <map>
#include "engine/core/Signal.h"
#include "engine/core/Value.h"

using RecordListener = Callback<const Value&>;  // a method that takes the record, or nothing

// Leads each decoded server record to those who asked for its number, before the bus hears of it.
class Facade : public Object {
public:
    void addObserver(int command, RecordListener observer);  // twice counts once
    void removeObserver(int command, const RecordListener& observer);
    // The newest first. One that is removed meanwhile is skipped, one that joins meanwhile hears the next record.
    // Whether anybody was registered when it began.
    bool notifyObserver(int command, const Value& record);

private:
    bool isRegistered(int command, const RecordListener& observer) const;
    std::map<int, std::vector<RecordListener>> observers;
};
