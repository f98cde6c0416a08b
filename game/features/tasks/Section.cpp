#include "game/features/tasks/Section.h"
#include "game/player/Message.h"

AchievementBar::AchievementBar(std::string_view fillTexture) {
    auto fill = image(fillTexture).it;
    fullWidth = fill->width();
    bar->add(fill);
    bar->setClipRect(Box{0, 0, 0, fill->height()});
    constexpr double rim = 3;
    trough->setSize(fullWidth + 2 * rim, fill->height() + 2 * rim);
    rate->setX(fullWidth - rate->width());
}
void AchievementBar::show(int done, int total) {
    if (total == 0) done = 0;
    rate->setText(fmt::format("{} / {}", done, total));
    bar->setClipWidth(total ? fullWidth * done / total : 0);
}

void Overall::init() {
    auto headers = Langue::getLans("AchievementComplete");
    auto names = Langue::getLans("AchievementMenu");
    lastComplete->setText(headers.at(0));
    ProgressLook->setText(headers.at(1));
    size_t index = 0;
    for (auto& bar : {par1, par2, par3, par4})
        bar->caption->setText(names.at(index++));
}
void Overall::Rest() {
    auto& model = achievements();
    if (!model.attainInfo) return;
    taskList->restItemRender(*model.attainInfo);
    int allDone = 0;
    int allTotal = 0;
    for (auto& [type, bar] : {std::pair{Section::adventure, par2}, {Section::collecting, par3}, {Section::fighting, par4}}) {
        int total = model.getSectionTotals(type);
        int done = total - model.getSectionCompletes(model.SectionList(type));
        bar->show(done, total);
        allDone += done;
        allTotal += total;
    }
    par1->show(allDone, allTotal);
}

void Section::init() { achievements().onUpate.add({this, &Section::claimed}); }
void Section::addListenerHandler() { addContextListener(EventType::UPDATE_ACHIEVEMENT, &Section::listed); }
void Section::show() {
    createSection(overview);
    if (achievements().isSend) return;
    Message::sendMessage(create<CAttain_init>());
}
void Section::createSection(int type, std::string_view name) {
    currentSection = type;
    overall->visible = type == overview;
    setVisible({heading, watermark, daily}, type != overview);
    heading->setText(name);
    refill();
}
void Section::listed() {
    achievements().isSend = true;
    refill();
}
void Section::claimed() {
    playSound("chengjiulingqu");
    refill();
}
void Section::refill() {
    if (currentSection == overview)
        overall->Rest();
    else
        daily->restItemRender(achievements().SectionList(currentSection));
}
