/*
 * Turns a document of animations into AMF3 bytes, held as one set that maps each animation's name
 * to its record. The lambdas in readyMade mirror the nesting of the document: an animation holds
 * timelines and a mainline, these hold keys, and the keys hold values or references. All of them
 * share one Writer, which appends to a single buffer and remembers the classes it has described,
 * so the bytes depend on the order of the calls.
 */
#include "sandbox/content/files/ReadyMade.h"

#include "sandbox/tables/Amf3.h"

#include <functional>
#include <vector>

namespace {

// Writes records by the names that the client knows them under.
class Writer : public Amf3 {
public:
    // The value is kept as a function because record puts out all names of a new kind before the
    // first value, and a value may itself be a list of further records.
    struct Field {
        std::string name;
        std::function<void()> write;
    };

    // The first record of a kind describes its class and field names; later ones only point back
    // to that description by its number. With 14 fields the description starts with 14 << 4 | 3 =
    // 227, and a later record of kind 1 starts with 1 << 2 | 1 = 5. A kind must therefore come
    // with the same fields in the same order each time, as names are not repeated.
    void record(const std::string& kind, const std::vector<Field>& fields) {
        mark(10);
        if (auto known = kinds.find(kind); known != kinds.end())
            number(known->second << 2 | 1);
        else {
            // The number is taken before any value is written, so that kinds nested in the values
            // get the numbers after it, in the order in which their descriptions appear in the
            // bytes.
            kinds.emplace(kind, unsigned(kinds.size()));
            number(unsigned(fields.size()) << 4 | 3);
            text("spriter.core." + kind);
            for (const Field& field : fields)
                text(field.name);
        }
        for (const Field& field : fields)
            field.write();
    }
    // The count goes ahead of the items, with the lowest bit set: three items give 3 << 1 | 1 = 7.
    // The zero byte after it says that the length is not fixed.
    void list(const std::string& kind, const std::vector<std::function<void()>>& items) {
        mark(16);
        number(unsigned(items.size()) << 1 | 1);
        out += char(0);
        text("spriter.core." + kind);
        for (const auto& item : items)
            item();
    }
    // Records of the children of a name, one after another.
    template <class Write>
    void children(const std::string& kind, pugi::xml_node parent, const char* name, Write write) {
        // Collected first because list needs their number before it writes any of them.
        std::vector<std::function<void()>> items;
        for (pugi::xml_node child : parent.children(name))
            items.push_back([=] { write(child); });
        list(kind, items);
    }
    Field whole(const char* name, int value) {
        return {name, [=, this] { put(value); }};
    }
    Field real(const char* name, double value) {
        return {name, [=, this] { put(value); }};
    }
    Field words(const char* name, const std::string& value) {
        return {name, [=, this] { put(value); }};
    }

private:
    std::map<std::string, unsigned> kinds = {{"", 0}};  // the set itself comes first, without a class
};

int number(pugi::xml_node node, const char* name) { return node.attribute(name).as_int(); }

}  // namespace

std::string readyMade(pugi::xml_node document) {
    Writer writer;
    const pugi::xml_node folder = document.child("folder");

    auto moment = [&](pugi::xml_node key) {
        const pugi::xml_node object = key.child("object");
        // Only the first folder is searched. If no file matches, the node is null, and the name
        // and both sizes read as empty and zero.
        const pugi::xml_node file = folder.find_child_by_attribute("id", object.attribute("file").value());
        const double angle = object.attribute("angle").as_double(), pivotX = object.attribute("pivot_x").as_double(),
                     pivotY = object.attribute("pivot_y").as_double(1);
        const std::string picture = file.attribute("name").value();
        // The piece is the file name up to its first dot, or the whole name if it has none. The
        // angle changes direction and stays within half a turn: 90 becomes -90, and 270 becomes
        // 90. The pixel pivot counts from the top while pivot_y counts from the bottom, so a
        // height of 40 with pivot_y .75 gives 40 * .25 = 10.
        writer.record(
            "TimelineKey",
            {writer.whole("id", number(key, "id")), writer.whole("time", number(key, "time")), writer.whole("spin", 0),
             writer.words("pieceName", picture.substr(0, picture.find('.'))), writer.real("x", object.attribute("x").as_double()),
             writer.real("y", object.attribute("y").as_double()), writer.real("pivotX", pivotX), writer.real("pivotY", pivotY),
             writer.real("scaleX", object.attribute("scale_x").as_double(1)),
             writer.real("scaleY", object.attribute("scale_y").as_double(1)),
             writer.real("angle", angle >= 180 ? 360 - angle : -angle), writer.real("alpha", object.attribute("a").as_double(1)),
             writer.whole("pixelPivotX", int(number(file, "width") * pivotX)),
             writer.whole("pixelPivotY", int(number(file, "height") * (1 - pivotY)))});
    };
    auto shown = [&](pugi::xml_node ref) {
        writer.record("ChildReference", {writer.whole("id", number(ref, "id")), writer.whole("timeline", number(ref, "timeline")),
                                         writer.whole("key", number(ref, "key")), writer.whole("zIndex", 0)});
    };
    auto selection = [&](pugi::xml_node key) {
        writer.record("MainlineKey", {writer.whole("id", number(key, "id")),
                                      writer.whole("time", number(key, "time")),
                                      {"refs", [&] { writer.children("ChildReference", key, "object_ref", shown); }}});
    };
    auto timeline = [&](pugi::xml_node line) {
        writer.record("Timeline", {writer.words("id", line.attribute("id").value()),
                                   {"keys", [&] { writer.children("TimelineKey", line, "key", moment); }}});
    };
    // Unlike the others this is a single record and not a list; without a mainline in the document
    // its keys are an empty list.
    auto mainline = [&](pugi::xml_node line) {
        writer.record("Mainline", {{"keys", [&] { writer.children("MainlineKey", line, "key", selection); }}});
    };

    writer.mark(10);
    writer.number(0b1011);
    writer.text("");  // names and values without a class
    for (pugi::xml_node animation : document.child("entity").children("animation")) {
        const std::string name = animation.attribute("name").value();
        writer.text(name);
        writer.record("Animation", {writer.words("name", name),
                                    writer.whole("id", number(animation, "id")),
                                    writer.whole("length", number(animation, "length")),
                                    writer.whole("position", 0),
                                    {"looping", [&] { writer.flag(animation.attribute("looping").as_bool(true)); }},
                                    {"timelineList", [&] { writer.children("Timeline", animation, "timeline", timeline); }},
                                    {"mainline", [&] { mainline(animation.child("mainline")); }}});
    }
    writer.text("");
    return writer.out;
}
