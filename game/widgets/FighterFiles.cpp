/*
 * Turns table rows into file paths and queues them on the caller's AssetManager. The way leads
 * from a hero to his look and his skills, and from a skill to its effects, their sounds and the
 * buff it sets. loadMonsters and loadRiv queue their fighters and then hand over to loadQueued,
 * which starts the load; the other loaders leave that to their caller. An empty name or a row that
 * is not found is passed over.
 */
#include "game/widgets/FighterFiles.h"
#include "engine/core/Text.h"
#include "game/framework/ConverURL.h"
#include "game/tables/HeroData.h"
#include "game/tables/SkillData.h"
#include "game/tables/Stages.h"
#include "game/tables/Story.h"

namespace {

void queueClip(const std::string& folder, const std::string& name, AssetManager& assets) {
    if (!name.empty()) assets.enqueue(converURL().conver(folder + name));
}

void queueSoundOf(const std::string& effect, AssetManager& assets) {
    auto row = EffectSoundData::hash().getValue(effect);
    if (row && !row->sound.empty()) assets.enqueue(converURL().conver("skillAudio/" + row->sound + ".mp3"));
}

void queueEffectWithSound(const std::string& effect, AssetManager& assets) {
    queueClip("skill/", effect, assets);
    queueSoundOf(effect, assets);
}

// A command that sets a buff ends in the buff and the number of rounds: "set_buff,7,2".
Ref<BuffData> buffSetBy(const SkillData& skill) {
    // The buff is counted from the end: "set_buff,7,2" splits into three fields, and the last but
    // one is "7". In "set_buff,7" that field would be "set_buff" itself, which atoi reads as 0, so
    // no buff is looked up.
    auto fields = split(skill.cmd, ',');
    if (skill.cmd.find("set_buff") == std::string::npos || fields.size() < 2) return nullptr;
    int id = std::atoi(fields[fields.size() - 2].c_str());
    return id > 0 ? BuffData::hash().getValue(id) : nullptr;
}

void loadSkillRes(const SkillData& skill, AssetManager& assets) {
    for (auto& effect : {skill.ringEffect, skill.attackEffect, skill.underAttackEffect, skill.fireEffect})
        queueClip("skill/", effect, assets);
    queueEffectWithSound(skill.skillEffect, assets);
    if (auto buff = buffSetBy(skill)) queueEffectWithSound(buff->buffEffect, assets);
}

void loadHeroEffect(const HeroData& hero, AssetManager& assets) {
    if (auto look = RoleShow::hash().getValue(hero.show)) {
        queueClip("skill/", look->attackEffect, assets);
        queueClip("skill/", look->underAttackEffect, assets);
    }
    // The word is a picture in its own folder, but its sound is found under the same name in the
    // table of effect sounds.
    queueClip("word/", hero.skillword, assets);
    queueSoundOf(hero.skillword, assets);
    queueEffectWithSound(revivalEffect, assets);
}

void loadFighter(const HeroData& hero, AssetManager& assets) {
    loadHeroRes(hero, assets);
    loadHeroSkillRes(hero, assets);
}

}  // namespace

void loadHeroRes(const HeroData& hero, AssetManager& assets) {
    if (auto look = RoleShow::hash().getValue(hero.show)) queueClip("role/", look->avatar, assets);
}

void loadHeroSkillRes(const HeroData& hero, AssetManager& assets) {
    for (int id : {hero.skill1, hero.skill2, hero.skill3})
        if (auto skill = SkillData::getSkill(id)) loadSkillRes(*skill, assets);
    loadHeroEffect(hero, assets);
}

void loadMeSelfBattleHeros(const std::vector<Ref<HeroData>>& heroes, AssetManager& assets) {
    for (auto& hero : heroes)
        if (hero->seat > 0) loadFighter(*hero, assets);
}

void loadMonsters(const TollgateData* stage, Callback<> loaded, AssetManager& assets) {
    // Without a stage the load still starts, for whatever was queued before.
    if (stage) {
        for (auto& [type, cell] : stage->monsters)
            if (auto monster = MonsterData::monster().getValue(type)) loadFighter(*monster, assets);
    }
    loadQueued(loaded, assets);
}

void loadRiv(const std::vector<Ref<HeroData>>& fighters, Callback<> loaded, AssetManager& assets) {
    for (auto& unit : fighters)
        if (unit->team == Team::enemy) loadFighter(*unit, assets);
    loadQueued(loaded, assets);
}

void loadQueued(Callback<> loaded, AssetManager& assets) {
    // The callback is copied into the lambda, because progress may be reported after this function
    // has returned. Reports below 1 are swallowed, so `loaded` hears only of the end.
    auto progressed = [loaded](double progress) {
        if (progress == 1) loaded();
    };
    assets.loadQueue({loaded.owner.get(), progressed});
}
