#include "engine/controls/Layout.h"
#include "engine/display/Juggler.h"
#include <benchmark/benchmark.h>

// A frame of a list that is thrown must not know how long the list is.
namespace {
struct Entry : Row {
    CONTROL(ground, quad(640, 60));
    CONTROL(txtName, label(20).at(10, 10).size(300, 30));
    CONTROL(txtValue, label(20).at(400, 10).size(200, 30));
    void setData(const Value& v) override {
        Row::setData(v);
        txtName->setText("英雄 " + std::to_string(v.whole()));
        txtValue->setText(std::to_string(v.whole() * 7));
    }
};

void aFrameOfAThrownList(benchmark::State& state) {
    auto stage = create<Stage>(960, 640);
    auto list = create<List>(640, 300);
    stage->add(list);
    list->setRows<Entry>({.w = 640, .h = 60});
    Value::List items;
    for (int i = 0; i < state.range(0); ++i) items.emplace_back(i);
    list->setData(std::move(items));
    double way = 45;                                    // three new rows every four frames, there and back
    for (auto _ : state) {
        double to = list->verticalPosition() + way;
        if (to < 0 || to > list->maxVerticalPosition()) way = -way;
        list->setVerticalPosition(to);
        juggler().advanceTime(1 / 30.0);
        layOut();
    }
    stage->dispose();
    stage = nullptr, list = nullptr;
    Instances::clear();
}
BENCHMARK(aFrameOfAThrownList)->ArgName("rows")->Arg(20)->Arg(10000)->Unit(benchmark::kMicrosecond);
}
