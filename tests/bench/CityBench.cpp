/*
 * Sets up the town scene by hand, without the client's start, and times one frame of it under a
 * moving finger. Folders and the application come first, then the layers, and the asset queue is
 * pumped until it reports its end. Only then are the language pack and the tables read and the
 * scene entered. A measured frame moves the touch, advances the juggler, paints and waits for the
 * GPU.
 */
#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include <filesystem>
#include "engine/assets/Files.h"
#include "engine/device/Application.h"
#include "engine/display/Painter.h"
#include "game/features/city/CityFace.h"
#include "game/framework/AssetMgr.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorSession.h"
#include "game/framework/SceneMgr.h"
#include "game/tables/DataDecompress.h"

// The town under the finger, with all that lives in it. It may take a quarter of a frame at 30 a second: 8333 µs.
static void draggedTown(benchmark::State& state) {
    setFolders(CONTENT_FOLDER, std::filesystem::temp_directory_path() / "city-bench");
    application().open({.width = 960, .height = 640, .window = false});
    auto stage = application().stage();
    constants().setScreen(960, 640);
    for (auto& layer : session().layers())
        stage->add(layer);
    scenes().init(session().layerSence);
    dialogs().init(session().layerPanel);
    for (auto folder : {"ui", "icon", "other", "photo", "home", "effect", "audio"})
        assetMgr().enqueue(std::string("assets_zarnet/") + folder);
    instance<MainAssets>().managers = {&assetMgr()};
    bool loaded = false;
    assetMgr().loadQueue({&assetMgr(), [&](double part) { loaded = part == 1; }});
    // Loading goes on only while the application steps. A step of 0 lets it work without any time
    // passing.
    while (!loaded)
        application().step(0);
    Langue::init(assetMgr().getXml("languagepack"));
    Bytes tables(*applicationFolder().read("assets_zarnet/data/data_zarnet_1_7_0.dat"));
    instance<DataDecompress>().decompress(tables);
    scenes().changeScene<CityFace>();

    int frame = 0;
    auto next = [&] {
        // x swings from 480 to 1340 and back. The cosine is -1 near frame 63 and 1 again near
        // frame 126, so 130 frames hold one whole swing.
        stage->touch(Touch::moved, {480 + 430 * (1 - std::cos(++frame * 0.05)), 100});
        juggler().advanceTime(1 / 30.0);
        application().painter().paint(*stage, 960, 640, 0);
        glFinish();
    };
    stage->touch(Touch::began, {480, 100});
    while (frame < 130)
        next();  // from end to end, until every picture was on the screen
    for (auto _ : state)
        next();
    stage->touch(Touch::ended, {480, 100});
    state.counters["quads"] = application().painter().work().quads;
    state.counters["batches"] = application().painter().work().batches;
    stage = nullptr;
    application().dispose();
    Instances::clear();
}
BENCHMARK(draggedTown)->Name("city: a frame while the town is dragged");
