/*
 * Looks up the row of this build's edition in a fixed table, by the `device` of the configuration.
 */
#include "game/framework/Edition.h"
#include "game/framework/Config.h"

// A row names just what differs from the defaults in Edition, in the order of the fields there.
// The ids are unique, but four rows share the letter "p".
static constexpr Edition editions[] = {
    {"windows", ""},
    {"ios", ""},
    {"iosft", ""},
    {.id = "a_kelv", .letter = "o", .mail = true, .publisher = true, .traditional = true, .browser = true},
    {.id = "a_vyx", .letter = "s", .mail = true, .browser = true},
    {.id = "a_zarnet", .letter = "j", .store = "com.vekra.plumo.ane.platform.VekraAne", .oneButton = true, .yuan = true},
    {.id = "a_holmet", .letter = "q", .oneButton = true, .yuan = true, .secondLogo = true},
    {"a_yembo", "a"},
    {"i_qv", "b"},
    {"a_qv", "c"},
    {"a_ej", "d"},
    {"a_cyb", "e"},
    {"a_gy", "f"},
    {"i_wq", "g"},
    {"i_sn", "h"},
    {"a_fk", "i"},
    {"a_pendrix", "k"},
    {"a_zw", "l"},
    {"a_oq", "m"},
    {"a_morvi", "u"},
    {"a_sarvin", "p"},
    {"a_sarvin1", "p"},
    {"a_sarvin2", "p"},
    {"a_sarvin3", "p"},
    {"a_tessun", "r"},
};

const Edition& edition() {
    for (auto& one : editions)
        if (config().device == one.id) return one;
    // An id that is in no row gets the first one, so that row has to stay at the top.
    return editions[0];
}
