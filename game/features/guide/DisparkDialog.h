#pragma once
#include "game/framework/Assets.h"
#include "game/framework/Dialog.h"
#include "game/tables/Guides.h"

// The banner of a feature that has just opened.
class DisparkRenderBase : public View {
public:
    CONTROL(band, embeddedImage("RollTipsBG").at(-121, -20).size(640, 86));
    CONTROL(bar, nineSlice("ui_gongyong_hero_pub_9gongge_article", {17, 19, 27, 22}).at(9, 0).size(380, 45));
    CONTROL(txtContent, label(22).at(53, 9).size(330, 28).fit());
    CONTROL(newBtn, image("ui_renwu_new1").at(12, -6).size(52, 52).untouchable());
};
class DisparkRender : public DisparkRenderBase {
public:
    explicit DisparkRender(Ref<DisparkData> row) : disparkData(row) { txtContent->setText(row->tips); }
    const Ref<DisparkData> disparkData;
};

// Shows the waiting banners one after another, then closes.
class DisparkDialog : public Dialog {
public:
    Box content() const override { return {0, 0, 398, 75}; }  // the bar on its way up, without the band behind it
    void close() override;
    void renew() override {}

protected:
    void addListenerHandler() override;
    void show() override;

private:
    void starTween();
    void covered();
    void onTweenComplete();
    Ref<DisparkRender> shown;
};
