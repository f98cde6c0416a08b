/*
 * Lists the orbs of one quality, shows the recipe of the chosen one and asks the server to compose
 * it, or every ready one at once. A grade button fills the list through listGrade, and the
 * selection there decides what showRecipe displays and composeOne sends. Both ways of composing go
 * through compose, which notes that a reply is due, and composed accepts a reply only while that
 * note stands. Changes of the player's goods refresh the rows and the recipe separately from the
 * reply.
 */
#include "game/features/orbs/OrbCompositeView.h"
#include "game/features/orbs/MagicSynthesRender.h"
#include "game/player/EquipMessage.h"
#include "game/tables/Kinds.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"

namespace {

// The quality is that of the product, and ruleId is the language key of the line above its recipe.
// The skin names the pressed texture, and the same name with _1 the resting one.
struct OrbGrade {
    int quality;
    const char *name, *skin, *ruleId;
};
// clang-format off
constexpr OrbGrade orbGrades[] = {
    {2, "TwoLv",   "ui_button_orb_1", "Four_magicRule"},
    {3, "ThreeLv", "ui_button_orb_2", "Four_magicRule"},
    {4, "FourLv",  "ui_button_orb_3", "Three_magicRule"},
    {5, "FiveLv",  "ui_button_orb_4", "Two_magicRule"},
};
// clang-format on

}  // namespace

void OrbCompositeView::init() {
    list_magic->setRows<MagicSynthesRender>(
        {.w = OrbFrame::side, .h = OrbFrame::side, .gapX = 50, .gapY = 46, .left = 35, .top = 20, .bottom = 30, .pages = true});
    list_magic->setPaging(true);
    list_magic->setPolicy(Scroller::on, Scroller::off);

    constexpr double step = 74;
    std::vector<MenuEntry> entries;
    for (auto& grade : orbGrades) {
        MenuEntry entry;
        entry.name = grade.name;
        entry.defaultSkin = getTexture(fmt::format("{}_1", grade.skin));
        entry.downSkin = getTexture(grade.skin);
        // The entry is not in the list yet, so the four buttons stand at 0, 74, 148 and 222.
        entry.y = step * double(entries.size());
        // The reference to the grade stays valid because orbGrades has static storage.
        entry.onClick = {this, [this, &grade] { listGrade(grade.quality, grade.ruleId); }};
        entries.push_back(entry);
    }
    grades->factory(entries);
}

void OrbCompositeView::addListenerHandler() {
    addViewListener(list_magic, Event::change, &OrbCompositeView::showRecipe);
    addViewListener(btn_Reform, Event::triggered, &OrbCompositeView::composeOne);
    addViewListener(btn_batch, Event::triggered, &OrbCompositeView::composeAll);
    addServerListener(&OrbCompositeView::composed);
    addContextListener(EventType::UPDATE_GOODS, &OrbCompositeView::showStock);
}

void OrbCompositeView::enterTab() {
    // The buttons were made in the order of orbGrades, so the first button and the first grade
    // belong together.
    grades->tableButtons().front()->select();
    listGrade(orbGrades[0].quality, orbGrades[0].ruleId);
}

void OrbCompositeView::listGrade(int quality, std::string_view ruleId) {
    auto kinds = Goods::goods().values();
    std::erase_if(kinds, [&](auto& kind) { return !kind->isOrb() || kind->quality != quality; });
    std::ranges::sort(kinds, {}, &Goods::type);
    txt_Rule->setText(getLangue(ruleId));
    txt_Prompt->setText(getLangue("magicPrompt"));
    list_magic->setData({kinds.begin(), kinds.end()});
    list_magic->setSelectedIndex(0);
    // Called directly, so that the recipe follows the new list even if the selected index was 0
    // before.
    showRecipe();
}

void OrbCompositeView::showRecipe() {
    constexpr int longCount = 99, smallFont = 16, usualFont = 20;
    auto* kind = chosenKind();
    if (!kind) return;
    OrbRecipe recipe(*kind);
    needNumber->showOrb(recipe.lowerType);
    nextQuality->showOrb(kind->type);
    txt_name->setText(kind->name);
    txt_Need->setText(fmt::format("{}/{}", recipe.held, recipe.needed));
    // 98 held orbs still use the font of 20, while 99 or more use 16 to leave room for longer
    // counts.
    txt_Need->setFontSize(recipe.held >= longCount ? smallFont : usualFont);
    txt_Need->setColour(recipe.isReady() ? Ink::enough : Ink::lacking);
    txt_Diamond->setText(std::to_string(recipe.price));
    txt_SuccessRate->setText(fmt::format("{}%", recipe.successRate));
}

void OrbCompositeView::showStock() {
    // Each row works out its ready mark in setData, so the rows have to be refreshed when the
    // stock changes.
    list_magic->refreshAll();
    showRecipe();
}

void OrbCompositeView::composeOne() {
    auto* kind = chosenKind();
    if (!kind || !OrbRecipe(*kind).isReady()) return addTips("NOT_ENOUGH");
    compose({kind->type});
}

// Takes the ready kinds of the listed grade, each once. Each kind is judged by itself against the
// present stock, and the server has the last word on the whole request.
void OrbCompositeView::composeAll() {
    std::vector<int> types;
    for (auto& item : list_magic->data())
        if (auto* kind = item.object<Goods>(); OrbRecipe(*kind).isReady()) types.push_back(kind->type);
    compose(types);
}

void OrbCompositeView::compose(const std::vector<int>& types) { isWaiting = EquipMessage::sendForge(types); }

void OrbCompositeView::composed(Ref<SForge> reply) {
    // The exchange also clears the flag, so one request accounts for one reply, whatever its
    // outcome.
    if (!std::exchange(isWaiting, false)) return;  // another screen's forge
    GetGoodsAwardEffectDia::Icons made;
    for (auto& product : reply->ids) {
        auto kind = Goods::goods().getValue(product->id);
        // Here the product's id is a goods type, and its type tells the outcome. If two of three
        // products were made, two icons are shown and the third passes without a tip. The failure
        // tip needs a reply with products of which none was made.
        if (kind && product->type == forgeDoneIds::made) made.push_back(goodsIcon(*kind, "x 1"));
    }
    if (!made.empty()) {
        GetGoodsAwardEffectDia::showAward(std::move(made));
    } else if (!reply->ids.empty()) {
        addTips("FORGE_FAIL");
    }
    addTips(reply->code,
            {{SForge::noMaterial, "NOT_ENOUGH"},
             {SForge::bagFull, "packFulls"},
             {SForge::noCoins, "notEnoughCoin"},
             {SForge::noDiamonds, "diamendNotEnough"}},
            reply->code >= ReplyCode::error ? "noMagicFusion" : "");
}
