/*
 * Generates a small animation and its atlas as XML, fills the stage with clips that share both,
 * and times a frame in which all of them move and are painted. The juggler drives the clips, so
 * each one is added to it as well as to the stage. The benchmark library may call the function
 * several times with different iteration counts, so every call builds its scene anew and clears it
 * at the end.
 */
#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <GLES2/gl2.h>
#include "engine/device/Application.h"
#include "engine/display/Painter.h"
#include "game/framework/SpriterClip.h"

// A battle shows up to a hundred clips. All of them together may take a tenth of a frame, 3,333 µs at 30 a second.
namespace {
// The animation lasts keys * step = 1000, with its keys at 0, 250, 500 and 750.
constexpr int clips = 100, pieces = 15, keys = 4, step = 250;

Ref<AnimationSet> walking() {
    std::string files, lines, shown, main;
    for (int p = 0; p < pieces; ++p) {
        files += fmt::format("<file id='{0}' name='piece{0:02}.png' width='20' height='20'/>", p);
        // KEY is a mark that is replaced later, so that one list of references serves every key of
        // the main line.
        shown += fmt::format("<object_ref id='{0}' timeline='{0}' key='KEY' z_index='{0}'/>", p);
        lines += fmt::format("<timeline id='{}'>", p);
        // Every value depends on both piece and key, so each piece moves between any two keys.
        // Piece 2 at key 3 gets x 13, y 9, angle 140 and scale 1.3.
        for (int k = 0; k < keys; ++k)
            lines += fmt::format(
                "<key id='{}' time='{}' spin='1'><object folder='0' file='{}' x='{}' y='{}' angle='{}' scale_x='{}'/></key>", k,
                k * step, p, p * 5 + k, k * 3, (k * 40 + p * 10) % 360, 1 + k * 0.1);
        lines += "</timeline>";
    }
    for (int k = 0; k < keys; ++k) {
        auto refs = shown;
        // The search ends because the digits put in never contain the mark again.
        for (size_t at; (at = refs.find("KEY")) != refs.npos;)
            refs.replace(at, 3, std::to_string(k));
        main += fmt::format("<key id='{}' time='{}'>{}</key>", k, k * step, refs);
    }
    pugi::xml_document document;
    document.load_string(
        fmt::format(
            "<spriter_data><folder id='0'>{}</folder><entity><animation id='0' name='walk' length='{}'><mainline>{}</mainline>{}"
            "</animation></entity></spriter_data>",
            files, keys * step, main, lines)
            .c_str());
    return AnimationSet::generateXML(document.document_element());
}

void playing(benchmark::State& state) {
    application().open({.width = 960, .height = 640, .window = false});
    auto stage = application().stage();
    std::string regions;
    for (int p = 0; p < pieces; ++p)
        regions += fmt::format("<SubTexture name='piece{:02}' x='{}' y='0' width='20' height='20'/>", p, p * 20);
    pugi::xml_document document;
    document.load_string(("<TextureAtlas>" + regions + "</TextureAtlas>").c_str());
    // The width of 300 is 15 pieces of 20 pixels. With more pieces it must grow too, or their
    // regions would lie outside the texture.
    auto atlas = create<TextureAtlas>(Texture::fromPixels(300, 20, std::vector<std::uint8_t>(300 * 20 * 4, 255)), document);
    auto set = walking();
    for (int i = 0; i < clips; ++i) {
        auto clip = create<SpriterClip>(set, atlas);
        // Ten clips to a row: clip 37 stands at x 670, y 240.
        clip->setPlace(40 + i % 10 * 90, 60 + i / 10 * 60);
        stage->add(clip);
        juggler().add(clip.get());
        clip->play("walk", i * 7);
    }
    for (auto _ : state) {
        juggler().advanceTime(1 / 30.0);
        application().painter().paint(*stage, 960, 640, 0);
        glFinish();
    }
    state.counters["pictures"] = application().painter().work().quads;
    stage = nullptr;
    atlas = nullptr;
    set = nullptr;
    Instances::clear();
}

// The constant exists for its initializer, which registers the benchmark before main runs.
const int registered = [] {
    benchmark::RegisterBenchmark("a frame of 100 clips of 15 pieces", playing)->Unit(benchmark::kMicrosecond);
    return 0;
}();
}  // namespace
