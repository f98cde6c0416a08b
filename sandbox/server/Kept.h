#pragma once

#include "sandbox/server/Wire.h"

#include <functional>

namespace sandbox {

// The base of a class whose fields outlast the server. One line declares such a field and its first value:
//
//     KEPT(honor, 0);
//     KEPT(seen, std::set<int>());
//
// Any type will do that converts to and from JSON. A field that an older file lacks keeps its first value.
template <class Owner>
class Kept {
public:
    Json toJson() const {
        Json out;
        for (const auto& [name, field] : fields())
            out[name] = field.save(static_cast<const Owner&>(*this));
        return out;
    }

    void fromJson(const Json& in) {
        for (const auto& [name, field] : fields()) {
            if (in.contains(name)) field.load(static_cast<Owner&>(*this), in[name]);
        }
    }

protected:
    using Self = Owner;

    template <class Value>
    static Value keep(const char* name, Value Owner::*member, Value first) {
        fields().try_emplace(name, Field{[member](const Owner& owner) { return Json(owner.*member); },
                                         [member](Owner& owner, const Json& value) { owner.*member = value.get<Value>(); }});
        return first;
    }

private:
    struct Field {
        std::function<Json(const Owner&)> save;
        std::function<void(Owner&, const Json&)> load;
    };

    static std::map<std::string, Field>& fields() {
        static std::map<std::string, Field> all;
        return all;
    }
};

}  // namespace sandbox

#define KEPT(name, ...) decltype(__VA_ARGS__) name = keep(#name, &Self::name, __VA_ARGS__)
