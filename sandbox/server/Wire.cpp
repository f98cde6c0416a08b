/*
 * Turns records of the game protocol into bytes and back, guided by a text table instead of code
 * for each record. The constructor parses the table once into records and two indexes by command
 * number; encode and decode then walk a record's fields in order. Both recurse through write and
 * read for nested records, and decoding shares one view that shrinks from the front as values are
 * taken.
 */
#include "sandbox/server/Wire.h"

#include <sstream>
#include <stdexcept>

namespace sandbox {

void putNumber(std::string& out, int width, int64_t value) {
    // The highest byte goes first, and bits above the width are dropped: 258 in two bytes gives 1,
    // 2, and -1 gives 255, 255.
    for (int shift = 8 * (width - 1); shift >= 0; shift -= 8)
        out += static_cast<char>(value >> shift & 0xFF);
}

uint32_t takeNumber(std::string_view& bytes, int width) {
    // Checked before anything is taken, so a failed call leaves the view as it was. The result is
    // unsigned; callers cast it where a negative number is possible.
    if (bytes.size() < static_cast<size_t>(width)) throw std::out_of_range("the record ends too early");
    uint32_t value = 0;
    for (int i = 0; i < width; ++i)
        value = value << 8 | static_cast<uint8_t>(bytes[i]);
    bytes.remove_prefix(width);
    return value;
}

const Wire& Wire::table() {
    // Built on first use and unchanged afterwards, which keeps the Record pointers handed out by
    // request() and answer() valid.
    static const Wire wire(wireTable);
    return wire;
}

Wire::Wire(const char* table) {
    std::map<std::string, std::string> lines;  // a record's fields as text, by its name
    std::istringstream text(table);
    std::string name;
    for (std::string line; std::getline(text, line);) {
        if (line.empty()) continue;
        if (line.starts_with(' ')) {  // the record before goes on
            // The line keeps its leading blank, which separates its first field from the last one
            // before it.
            lines[name] += line;
            continue;
        }
        std::istringstream words(line);
        int command = 0;
        // A name without a number is a nested record and keeps command 0.
        if (isdigit(static_cast<unsigned char>(line[0]))) words >> command;
        words >> name;
        std::getline(words, lines[name]);
        _records[name] = {command, name, {}};
        // Requests and answers are kept apart because they share numbers: 10005 is both CNotice
        // and SNotice. Nested records stay out of both, even those whose names begin with C.
        if (command) (name.starts_with('C') ? _requests : _answers)[command] = name;
    }
    // A second pass, since a record may refer by * to one that stands further down in the table.
    for (auto& [known, record] : _records)
        addFields(record, lines[known], lines);
}

// "id:i32 sockets:[MagicBallVO] *HeroVO"
void Wire::addFields(Record& to, const std::string& line, const std::map<std::string, std::string>& lines) {
    std::istringstream words(line);
    for (std::string word; words >> word;) {
        if (word.starts_with('*')) {
            // Puts the other record's fields in this very place, to any depth: SNewhero takes in
            // HeroVO, which in turn takes in Properties. An unknown name throws from at().
            addFields(to, lines.at(word.substr(1)), lines);
            continue;
        }
        const size_t colon = word.find(':');
        const std::string type = word.substr(colon + 1);
        const bool list = type.starts_with('[');
        // "sockets:[MagicBallVO]" becomes the name sockets, the type MagicBallVO and list true.
        to.fields.push_back({word.substr(0, colon), list ? type.substr(1, type.size() - 2) : type, list});
    }
}

const Wire::Record& Wire::record(const std::string& name) const {
    auto found = _records.find(name);
    if (found == _records.end()) throw std::invalid_argument("no record is named " + name);
    return found->second;
}

const Wire::Record* Wire::request(int command) const {
    auto found = _requests.find(command);
    return found == _requests.end() ? nullptr : &_records.at(found->second);
}

const Wire::Record* Wire::answer(int command) const {
    auto found = _answers.find(command);
    return found == _answers.end() ? nullptr : &_records.at(found->second);
}

std::string Wire::encode(const std::string& name, const Json& fields) const {
    const Record& record = this->record(name);
    std::string out;
    size_t used = 0;
    for (const Field& field : record.fields) {
        auto given = fields.find(field.name);
        used += given != fields.end();
        if (!field.list) {
            write(out, field.type, given != fields.end() ? *given : Json());
        } else if (given == fields.end()) {
            putNumber(out, 2, 0);
        } else {
            putNumber(out, 2, static_cast<int64_t>(given->size()));
            for (const Json& element : *given)
                write(out, field.type, element);
        }
    }
    // Counting the fields that were found is enough to notice a misspelt one: with {"code": 1,
    // "cod": 2} only one of two is used.
    if (used != fields.size()) throw std::invalid_argument(name + " has not all the fields of " + fields.dump());
    return out;
}

void Wire::write(std::string& out, const std::string& type, const Json& value) const {
    if (type == "utf") {
        std::string text = value.is_null() ? "" : value.get<std::string>();
        // The count is in bytes, not characters: one Chinese character in UTF-8 counts 3.
        putNumber(out, 2, static_cast<int64_t>(text.size()));
        out += text;
    } else if (type == "u8" || type == "i16" || type == "i32") {
        // A boolean needs its own case because get<int64_t>() throws on one.
        int64_t number = value.is_null() ? 0 : value.is_boolean() ? value.get<bool>() : value.get<int64_t>();
        putNumber(out, type == "u8" ? 1 : type == "i16" ? 2 : 4, number);
    } else {
        out += encode(type, value);
    }
}

Json Wire::decode(const std::string& name, std::string_view& bytes) const {
    Json fields = Json::object();
    for (const Field& field : record(name).fields) {
        if (!field.list) {
            fields[field.name] = read(bytes, field.type);
            continue;
        }
        Json& list = fields[field.name] = Json::array();
        // The count is read as signed, so 0xFFFF is -1 and gives an empty list.
        for (int count = static_cast<int16_t>(takeNumber(bytes, 2)); count > 0; --count)
            list.push_back(read(bytes, field.type));
    }
    return fields;
}

Json Wire::read(std::string_view& bytes, const std::string& type) const {
    if (type == "u8") return takeNumber(bytes, 1);
    // The casts bring back the sign: the bytes 255, 254 are read as -2. A u8 stays within 0 to
    // 255.
    if (type == "i16") return static_cast<int16_t>(takeNumber(bytes, 2));
    if (type == "i32") return static_cast<int32_t>(takeNumber(bytes, 4));
    if (type != "utf") return decode(type, bytes);
    size_t length = takeNumber(bytes, 2);
    if (bytes.size() < length) throw std::out_of_range("the record ends within a text");
    std::string text(bytes.substr(0, length));
    bytes.remove_prefix(length);
    return text;
}

}  // namespace sandbox
