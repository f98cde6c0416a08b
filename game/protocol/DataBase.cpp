/*
 * Reads a foreign text as `textField` does, then replaces it with the result of
 * `ForeignText::line`; writing is unchanged.
 */
#include "game/protocol/DataBase.h"
#include "game/framework/ForeignText.h"

static void readForeign(Bytes& from, void* field) {
    textField.read(from, field);
    auto& text = *static_cast<std::string*>(field);
    text = ForeignText::line(text);
}
const FieldType foreignField{readForeign, textField.write, textField.get, textField.set};
