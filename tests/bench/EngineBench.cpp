/*
 * Sets the engine's own ways of working beside plainer ones that do the same job: drawing turning
 * images against SDL's renderer, cutting text by remembered letters against a Pango layout, and a
 * signal against a list of functions. Steps of tweens and the drawing of many letters are timed
 * without a rival. Both sides of a pair take their input from the same helpers, so a change there
 * keeps them comparable. Where allocations are reported, they are the growth of a shared counter
 * during the loop.
 */
#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include <pango/pango.h>
#include <SDL2/SDL.h>
#include "engine/device/Application.h"
#include "engine/display/Glyphs.h"
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "engine/display/Painter.h"
#include "engine/display/TextField.h"

extern long allocations;

namespace {
constexpr int groups = 200, inGroup = 10, side = 24, sheet = 256;

// Every fourth byte is alpha and is opaque; the others follow a fixed pattern, so both renderers
// get the same picture.
std::vector<std::uint8_t> pixels() {
    std::vector<std::uint8_t> rgba(size_t(sheet * sheet) * 4);
    for (size_t i = 0; i < rgba.size(); ++i)
        rgba[i] = i % 4 == 3 ? 255 : std::uint8_t(i * 7);
    return rgba;
}
// What moves: the same for both.
Point groupPlace(int group, double time) {
    // Twenty groups to a row, each swaying by up to 5 around its place. Group 45 sways around x
    // 270, y 150.
    return {40 + group % 20 * 46 + 5 * std::sin(time + group), 30 + group / 20 * 60 + 5 * std::cos(time)};
}
// Five images to a row, relative to the group: image 7 lies at x -2, y 10.
Point imagePlace(int image) { return {image % 5 * 9.0 - 20, image / 5 * 20.0 - 10}; }
// In radians. SDL wants degrees, so its benchmark multiplies by 57.29578.
double turn(int image, double time) { return time + image; }

// Measured is this thread's time. The pixels are the GPU's work; without one, the driver fills them in threads of its own.
void frameOfTheEngine(benchmark::State& state) {
    application().open({.width = 960, .height = 640, .window = false});
    auto stage = application().stage();
    auto atlas = Texture::fromPixels(sheet, sheet, pixels());
    std::vector<Ref<Sprite>> all;
    // The images of all groups in one flat list: image i of group g is at g * inGroup + i. The
    // frame loop relies on this order.
    std::vector<Ref<Image>> images;
    for (int g = 0; g < groups; ++g) {
        stage->add(all.emplace_back(create<Sprite>()));
        for (int i = 0; i < inGroup; ++i) {
            // The ten regions lie side by side and end at 240, within the sheet's 256. Since they
            // share one texture, the painter need not change textures between them.
            auto image = create<Image>(Texture::region(atlas, {i * 24.0, 0, side, side}));
            // The pivot is the middle of the image, as SDL turns a picture around the middle of
            // its target when it is given no centre.
            image->setPivotX(side / 2);
            image->setPivotY(side / 2);
            image->setPlace(imagePlace(i).x, imagePlace(i).y);
            all.back()->add(image);
            images.push_back(image);
        }
    }
    double time = 0;
    long before = 0;
    for (auto _ : state) {
        if (time > 0.1 && !before) before = allocations;
        time += 1 / 30.0;
        for (int g = 0; g < groups; ++g) {
            auto place = groupPlace(g, time);
            all[size_t(g)]->setPlace(place.x, place.y);
            for (int i = 0; i < inGroup; ++i)
                images[size_t(g * inGroup + i)]->setRotation(turn(i, time));
        }
        application().painter().paint(*stage, 960, 640, 0);
        glFinish();
    }
    state.counters["batches"] = application().painter().work().batches;
    stage = nullptr;
    atlas = nullptr;
    all.clear();
    images.clear();
    Instances::clear();
}

void frameOfSdl(benchmark::State& state) {
    // Hints count when the renderer is created, so they must be set before it.
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    auto* window = SDL_CreateWindow("", 0, 0, 960, 640, SDL_WINDOW_OPENGL);
    auto* renderer = window ? SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED) : nullptr;
    if (!renderer) return state.SkipWithError(SDL_GetError());
    // This format names the parts of a 32-bit number from its highest byte down. On a
    // little-endian machine the bytes therefore lie as red, green, blue, alpha, which is how
    // pixels() makes them.
    auto* atlas = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_STATIC, sheet, sheet);
    SDL_UpdateTexture(atlas, nullptr, pixels().data(), sheet * 4);
    SDL_SetTextureBlendMode(atlas, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(atlas, SDL_ScaleModeLinear);
    double time = 0;
    for (auto _ : state) {
        time += 1 / 30.0;
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        for (int g = 0; g < groups; ++g)
            for (int i = 0; i < inGroup; ++i) {
                auto group = groupPlace(g, time), at = imagePlace(i);
                SDL_Rect from{i * 24, 0, side, side};
                // SDL places the upper left corner, so half a side is taken off to put the middle
                // where the engine has its pivot.
                SDL_FRect to{float(group.x + at.x - side / 2), float(group.y + at.y - side / 2), side, side};
                SDL_RenderCopyExF(renderer, atlas, &from, &to, turn(i, time) * 57.29578, nullptr, SDL_FLIP_NONE);
            }
        // With batching, SDL holds its draw calls back. They must be flushed before glFinish, or
        // the wait would not include them.
        SDL_RenderFlush(renderer);
        glFinish();
    }
    SDL_DestroyRenderer(renderer);
    SDL_DestroyWindow(window);
}

// Makes 200 lines of mixed Chinese and Latin text. The start value is fixed, so both ways of
// cutting get the same lines on every run.
std::vector<std::string> chat() {
    static constexpr const char* words[] = {"英雄", "竞技场", "一起", "Lv.45 ", "来", "打", "副本", "ok ",
                                            "公会", "紫色",   "圣剑", "1280",   "，", "换", "谁有", "boss "};
    std::vector<std::string> lines(200);
    unsigned at = 1;
    for (auto& line : lines)
        for (int n = 0; n < 60; ++n) {
            // A linear congruential generator whose overflow wraps, as unsigned numbers do. Bits
            // 16 to 19 choose one of the 16 words; the first number is 1103527590, which gives 6.
            line += words[(at = at * 1103515245 + 12345) >> 16 & 15];
            // Together with the loop's own step, n grows by two for each word, so a line has 30
            // words.
            n += 1;
        }
    return lines;
}
void cutting(benchmark::State& state) {
    auto lines = chat();
    size_t bytes = 0;
    for (auto _ : state)
        for (auto& line : lines)
            benchmark::DoNotOptimize(bytes += fittingBytes(line, {.size = 24}, 640));
    Instances::clear();
}
void cuttingByLayout(benchmark::State& state) {  // what it would cost to ask the layout each time
    auto lines = chat();
    auto* layout = pango_layout_new(glyphs().context());
    auto* font = pango_font_description_from_string("Noto Sans CJK SC 24");
    pango_layout_set_font_description(layout, font);
    for (auto _ : state)
        for (auto& line : lines) {
            int byte = 0, rest = 0;
            // Setting the text discards the layout's earlier result, so each line is laid out
            // afresh when the index is asked for.
            pango_layout_set_text(layout, line.data(), int(line.size()));
            // Pango measures in units of 1 / PANGO_SCALE, hence the factor. The byte index of the
            // letter at that x comes back in byte.
            pango_layout_xy_to_index(layout, 640 * PANGO_SCALE, 0, &byte, &rest);
            benchmark::DoNotOptimize(byte);
        }
    pango_font_description_free(font);
    g_object_unref(layout);
    Instances::clear();
}

// A listener whose call does next to nothing, so that the cost of reaching it is what gets
// measured.
struct Ear : Object {
    int heard = 0;
    void hear() { ++heard; }
};
void raising(benchmark::State& state) {
    std::vector<Ref<Ear>> ears;
    Signal<> signal;
    // The signal is given a plain pointer; the list of references keeps each listener alive while
    // the signal is raised.
    for (int i = 0; i < 10000; ++i)
        signal.add({ears.emplace_back(create<Ear>()).get(), &Ear::hear});
    // Read after all listeners are added, so that only raising counts. The reported number is the
    // sum over all rounds, not that of one.
    long before = allocations;
    for (auto _ : state)
        signal.raise();
    state.counters["allocations"] = double(allocations - before);
}
void callingFunctions(benchmark::State& state) {
    std::vector<Ref<Ear>> ears;
    std::vector<std::function<void()>> all;
    // Each function captures a plain pointer too, so ears must outlive the calls here as well.
    for (int i = 0; i < 10000; ++i)
        all.push_back([ear = ears.emplace_back(create<Ear>()).get()] { ear->hear(); });
    for (auto _ : state)
        for (auto& f : all)
            f();
}

void stepping(benchmark::State& state) {
    std::vector<Ref<Quad>> moved;
    for (int i = 0; i < 1000; ++i)
        juggler()
            .tween(moved.emplace_back(create<Quad>()).get(), 1e9)
            .to(property::x, 100)
            .to(property::alpha, 0)
            .ease(ease::outBack);
    // One step goes ahead of the count, so that what only a first step allocates is left out.
    juggler().advanceTime(0.01);
    long before = allocations;
    for (auto _ : state)
        juggler().advanceTime(0.01);
    state.counters["allocations"] = double(allocations - before);
    moved.clear();
    Instances::clear();
}

// The text of a full dialog on a large screen, as the frames of a window draw it.
template <bool zooming>
void frameOfLetters(benchmark::State& state) {
    application().open({.width = 1920, .height = 1280, .window = false});
    std::string letters;
    // 600 neighbouring code points from U+4E00 on, so no letter repeats. GLib writes each as three
    // bytes without a closing zero, which is why the returned length is needed.
    for (gunichar letter = 0x4E00; letter < 0x4E00 + 600; ++letter) {
        char bytes[6];
        letters.append(bytes, size_t(g_unichar_to_utf8(letter, bytes)));
    }
    auto field = create<TextField>(900, 600, letters, TextFormat{.size = 24});
    application().stage()->add(field);
    auto& painter = application().painter();
    painter.inMotion = true;
    int frame = 0;
    for (auto _ : state) {
        // While zooming, the scale climbs from 1.6 to just under 2 in 997 small steps and then
        // starts again, so no frame has the scale of the one before. At rest it stays 2.
        field->setScale(zooming ? 1.6 + 0.4 * (++frame % 997) / 997 : 2);
        painter.paint(*application().stage(), 1920, 1280, 0);
        // Unlike glFinish, this does not wait for the GPU to be done.
        glFlush();
    }
    field = nullptr;
    Instances::clear();
}

// Runs before main. The benchmarks of a pair are registered one after the other, so their results
// appear together.
const int registered = [] {
    auto add = [](const char* name, void (*run)(benchmark::State&)) {
        return benchmark::RegisterBenchmark(name, run)->Unit(benchmark::kMicrosecond);
    };
    add("a frame of 2,000 turning images: this engine", frameOfTheEngine);
    add("a frame of 2,000 turning images: SDL's renderer", frameOfSdl);
    add("a frame of 600 different letters: at rest", frameOfLetters<false>);
    add("a frame of 600 different letters: zooming", frameOfLetters<true>);
    add("cutting 200 chat lines to a width: by remembered letters", cutting);
    add("cutting 200 chat lines to a width: by layout", cuttingByLayout);
    add("telling 10,000 listeners: signal", raising);
    add("telling 10,000 listeners: plain functions", callingFunctions);
    add("a step of 1,000 tweens", stepping);
    return 0;
}();
}  // namespace
