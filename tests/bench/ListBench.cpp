/*
 * Scrolls a list to and fro and times a whole frame: moving, advancing the juggler, laying out and
 * painting. The same code runs with 20 rows and with 10,000, so the two results can be compared
 * directly. Layout comes after the move and before the painting, so that the painted frame shows
 * the new position.
 */
#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include "engine/controls/Layout.h"
#include "engine/device/Application.h"
#include "engine/display/Juggler.h"
#include "engine/display/Painter.h"

// A frame of a list that is thrown must not know how long the list is.
namespace {
struct Entry : Row {
    CONTROL(ground, quad(640, 60));
    CONTROL(txtName, label(20).at(10, 10).size(300, 30));
    CONTROL(txtValue, label(20).at(400, 10).size(200, 30));
    void setData(const Value& v) override {
        Row::setData(v);
        // Texts repeat every 20 rows, so the long list needs no more different ones than the
        // short. Value 27 shows 7 and 49, just as value 7 does.
        txtName->setText("英雄 " + std::to_string(v.whole() % 20));
        txtValue->setText(std::to_string(v.whole() % 20 * 7));
    }
};

template <int rows>
void throwing(benchmark::State& state) {
    application().open({.width = 960, .height = 640, .window = false});
    auto stage = application().stage();
    auto list = create<List>(640, 300);
    stage->add(list);
    list->setRows<Entry>({.w = 640, .h = 60});
    Value::List items;
    for (int i = 0; i < rows; ++i)
        items.emplace_back(i);
    list->setData(std::move(items));
    double way = 45;  // three new rows every four frames, there and back
    for (auto _ : state) {
        double to = list->verticalPosition() + way;
        // A step past either end turns the direction for the next frame; this frame's position is
        // still set as computed.
        if (to < 0 || to > list->maxVerticalPosition()) way = -way;
        list->setVerticalPosition(to);
        juggler().advanceTime(1 / 30.0);
        layOut();
        application().painter().paint(*stage, 960, 640, 0);
        glFinish();
    }
    stage = nullptr;
    list = nullptr;
    Instances::clear();
}

const int registered = [] {
    auto add = [](const char* name, void (*run)(benchmark::State&)) {
        benchmark::RegisterBenchmark(name, run)->Unit(benchmark::kMicrosecond);
    };
    add("a frame of a thrown list: 20 rows", throwing<20>);
    add("a frame of a thrown list: 10,000 rows", throwing<10000>);
    return 0;
}();
}  // namespace
