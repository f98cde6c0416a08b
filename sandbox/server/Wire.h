#pragma once

#include <nlohmann/json.hpp>

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace sandbox {

using Json = nlohmann::json;
extern const char* const wireTable;

// The records of the game protocol as a table, and the way between a record's bytes and its fields as JSON. It shares
// nothing with the client's records on purpose: a mistake on one side shows as a difference.
class Wire {
public:
    struct Field {
        std::string name, type;
        bool list;
    };
    struct Record {
        int command = 0;
        std::string name;
        std::vector<Field> fields;
    };

    static const Wire& table();

    const Record& record(const std::string& name) const;
    const Record* request(int command) const;  // what a client sends under the number, or none
    const Record* answer(int command) const;   // what the server sends under the number, or none
    const std::map<std::string, Record>& records() const { return _records; }

    // Fields that are left out are sent as 0, an empty text or an empty list; a field that the record lacks is an error.
    std::string encode(const std::string& name, const Json& fields = Json::object()) const;
    // Takes the record from the front of the bytes. Throws std::out_of_range when they end too early.
    Json decode(const std::string& name, std::string_view& bytes) const;

private:
    explicit Wire(const char* table);
    static void addFields(Record& to, const std::string& line, const std::map<std::string, std::string>& lines);
    void write(std::string& out, const std::string& type, const Json& value) const;
    Json read(std::string_view& bytes, const std::string& type) const;

    std::map<std::string, Record> _records;
    std::map<int, std::string> _requests, _answers;
};

// Big-endian whole numbers of 1, 2 or 4 bytes.
void putNumber(std::string& out, int width, int64_t value);
uint32_t takeNumber(std::string_view& bytes, int width);

}  // namespace sandbox
