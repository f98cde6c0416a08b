#include "game/widgets/RollTips.h"
#include <numbers>
#include "engine/core/UnknownNames.h"
#include "engine/device/Application.h"
#include "game/framework/Assets.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/FontJFData.h"
#include "game/tables/Kinds.h"
#include "game/tables/Stages.h"

void RollTips::init() {
    strip = assets().getImage("RollTipsBG");
    txt_tips = create<TextField>(500, 68, "", TextFormat{.font = "myFont", .size = 32});
    txt_tips->setAutoScale(true);
    Sprite::add(strip);
    Sprite::add(txt_tips);
    strip->setSize(txt_tips->width(), txt_tips->height());
    setScale(constants().scale);
    setTouchState(*this, false);
}
void RollTips::add(std::string_view text, unsigned color) {
    auto info = FontJFData::changeF2J(text);
    auto textOf = [](const char* id) { return Langue::has(id) ? getLangue(id) : ""; };  // a missing text matches nothing
    const auto diamonds = textOf("diamendNotEnough");
    const auto coins = textOf("notEnoughCoin");
    if (!diamonds.empty() && info == diamonds)
        dialogs().open(Screen::vip, VipPage::charge);
    else if (!coins.empty() && info.find(coins) != info.npos)
        dialogs().open(Screen::fastBuy, RewardKind::coins);
    instance<RollTips>().addInfo(info, color);
}
void RollTips::addLangue(std::string_view id, unsigned color) {
    if (Langue::has(id)) return add(getLangue(id), color);

    // It is the text itself, unless it is one Latin word: that is an id which the pack lacks.
    auto belongsToId = [](unsigned char letter) { return std::isalnum(letter) || letter == '_'; };
    if (std::all_of(id.begin(), id.end(), belongsToId)) unknownNames().add("text", id);
    add(id, color);
}
void RollTips::showTips(std::string_view id, unsigned color) { instance<RollTips>().addInfo(getLangue(id), color); }
void RollTips::addNoOpenInfo(int pointId) {
    auto point = MainLineData::getPoint(pointId);
    add(Langue::filled("NoPvp", fmt::format("[{}]", point ? point->pointName : "")));
}
void RollTips::addInfo(std::string_view info, unsigned color) {
    setAlpha(0);
    txt_tips->setText(info);
    txt_tips->setColour(color);
    setPlace((constants().FullScreenWidth - width()) / 2, (constants().FullScreenHeight - height()) / 2);
    juggler().removeTweens(this);
    juggler().tween(this, 0.2).to(property::y, y() - distance).to(property::alpha, 1).then({this, &RollTips::fade});
    application().stage()->add(this);
}
void RollTips::fade() {
    juggler().tween(this, 0.3).after(delayTime).to(property::alpha, 0).then({this, [this] { removeFromParent(); }});
}

void ShowLoader::init() {
    veil = assets().getImage("Alpha_Backgroud");
    veil->setAlpha(0.6);
    ground = assets().getImage("WaitingBG");
    ground->setScale(constants().scale);
    label = create<TextField>(200, 24, "", TextFormat{.size = 18});
    label->touchable = false;
    label->setScale(constants().scale);
    load = create<Sprite>();
    load->touchable = false;
    load->setScale(constants().scale);
    auto circle = assets().getImage("LoadingICO");
    circle->setPlace(-circle->width() / 2, -circle->height() / 2);
    load->add(circle);
    Sprite::add(veil);
    Sprite::add(ground);
    Sprite::add(label);
    Sprite::add(load);

    // The input beneath keeps its focus, and would send its form once more.
    auto holdBackEnter = [](Key& key) {
        if (shown() && key.code == Key::enter) key.handled = true;
    };
    application().onKeyDown.add({this, holdBackEnter});
}
void ShowLoader::add(std::string_view text) {
    remove();
    instance<ShowLoader>().start(text);
}
void ShowLoader::start(std::string_view text) {
    auto stage = application().stage();
    const double x = stage->stageWidth() / 2;
    const double y = stage->stageHeight() / 2 - label->height();
    veil->setSize(constants().FullScreenWidth, constants().FullScreenHeight);
    label->setText(text);
    load->setRotation(0);
    load->setPlace(x, y);
    label->setPlace(x - label->width() / 2, y + load->height() / 2);
    stage->add(this);

    // The ground comes only when the wait is long enough to be noticed. Else it would flash with every request.
    constexpr double noticedAfter = 0.3, fadeSeconds = 0.2;
    const double middle = (load->y() - load->height() / 2 + label->y() + label->height()) / 2;
    ground->setPlace(x - ground->width() / 2, middle - ground->height() / 2);
    ground->setAlpha(0);
    juggler().tween(ground.get(), fadeSeconds).after(noticedAfter).to(property::alpha, 1);

    constexpr double secondsATurn = 1.5;
    constexpr int endless = 99999;
    juggler().tween(load.get(), secondsATurn).to(property::rotation, 2 * std::numbers::pi).repeat(endless);
}
void ShowLoader::remove() {
    if (!shown()) return;
    auto& self = instance<ShowLoader>();
    juggler().removeTweens(self.load.get());
    juggler().removeTweens(self.ground.get());
    self.removeFromParent();
}
bool ShowLoader::shown() { return Instances::has<ShowLoader>() && instance<ShowLoader>().parent(); }
