/*
 * Builds small game-data packs from JSON for the tests and gives them to the client's own reader.
 * Each member is written as its name, the length of its body and the encoded body, and zlib then
 * compresses them all as one.
 */
#include "tests/tables/Pack.h"
#include <zlib.h>
#include <nlohmann/json.hpp>
#include "engine/core/Codec.h"
#include "game/tables/DataDecompress.h"

static Value valueOf(const nlohmann::ordered_json& json) {
    // Must come before is_number(), which is true for whole numbers too and would make them
    // doubles.
    if (json.is_number_integer()) return json.get<int>();
    if (json.is_number()) return json.get<double>();
    if (json.is_string()) return json.get<std::string>();
    if (json.is_null()) return {};
    if (json.is_array()) {
        Value::List list;
        for (auto& item : json)
            list.push_back(valueOf(item));
        return list;
    }
    auto object = create<Plain>();
    for (auto& [name, value] : json.items())
        object->set(name, valueOf(value));
    return object;
}
Bytes packOf(std::initializer_list<std::string_view> members) {
    Bytes plain;
    for (auto member : members) {
        // The first blank ends the name; later ones belong to the JSON.
        auto space = member.find(' ');
        auto body = encodeObject(valueOf(nlohmann::ordered_json::parse(member.substr(space))));
        plain.text(member.substr(0, space));
        plain.u32(unsigned(body.size()));
        plain.raw(body);
    }
    auto size = compressBound(plain.data.size());
    Bytes pack(std::string(size, 0));
    compress(reinterpret_cast<Bytef*>(pack.data.data()), &size, reinterpret_cast<const Bytef*>(plain.data.data()),
             plain.data.size());
    // compressBound() gave only an upper limit; compress() has put the true length into size.
    pack.data.resize(size);
    return pack;
}
void loadTables(std::initializer_list<std::string_view> members) {
    auto pack = packOf(members);
    instance<DataDecompress>().decompress(pack);
}
