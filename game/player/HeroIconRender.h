#pragma once
#include "engine/controls/DragDrop.h"
#include "engine/controls/Layout.h"
#include "game/framework/SpriterClip.h"
#include "game/tables/HeroData.h"
#include "game/widgets/StarBarRender.h"

// The controls of a hero card.
class NewHeroIcoRenderBase : public Row {
public:
    static constexpr unsigned ink = 0x1C1020;
    CONTROL(tag_bg, image("ui_gongyong_100yingxiongkuang_kong").at(2, 0).size(101, 100));
    CONTROL(ico_head, make<Image>().at(7, 5).size(89, 89).untouchable());
    CONTROL(starGround, quad(89, 21, ink).at(7, 73).alpha(0.6).untouchable());  // gold is lost on a fair face
    CONTROL(btn_bg, button("ui_gongyong_100yingxiongkuang_0").at(2, 0).size(100, 100).named("btn_bg"));
    CONTROL(tag_battle, image("ui_hero_in_battle").at(63, 50).untouchable());
    CONTROL(img_tag, image("ui_gongyong_zheyetubiao1").at(70, 0).size(34, 34).untouchable());
    CONTROL(img_open, image("ui_gongyong_lvjiahao").at(34, 14).size(36, 36).untouchable());
    CONTROL(textLv, label(21).at(11, 4).size(48, 32).left().bold().outline(ink, 3));
    CONTROL(txt_open, label(22).at(0, 52).size(104, 33).bold().outline(ink, 3));
    CONTROL(stars, make<StarBarRender>());
};

// A hero card, in a strip or alone. Its data is an owned hero, an empty HeroData for a free slot, or the offer of one more slot.
class HeroIconRender : public NewHeroIcoRenderBase {
public:
    static constexpr int buyCardId = -1;
    static constexpr const char* dragFormat = "hero";

    // The glow is the strip's: it wanders to the card of the hero who is selected.
    explicit HeroIconRender(Ref<SpriterClip> glow = nullptr, bool isDragEnable = false);
    void setData(const Value& v) override;
    void setSelected(bool v) override;
    Ref<HeroData> hero() const { return data().as<Ref<HeroData>>(); }
    void takeGlow();
    void dispose() override;

    bool isDragEnable;  // a hero without a seat can be drawn up out of the strip

private:
    void dropGlow();
    void pulled(Ref<Touch> touch);
    void dragEnded(Ref<Drag> drag);
    Weak<SpriterClip> glow;
};
