/*
 * Keeps one tracked playback per id, from `playSound` until its channel completes, it is stopped
 * or another takes its id. The wanted volume is stored apart from what the channel sounds at: a
 * fade moves the wanted one on the juggler and passes it to the channel only while not muted. A
 * fade can outlive its entry in the map, so it checks who holds the id before stopping it. The two
 * switches decide what may start, and are saved as one line of text.
 */
#include "game/framework/SoundManager.h"
#include "engine/assets/AssetManager.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/core/UnknownNames.h"
#include "game/framework/LocalShareManager.h"

struct SoundManager::Playing : Object {
    std::string id;
    Ref<SoundChannel> channel;
    double volume = 1;  // as asked for, also while muted
    int repetitions = 1;
    int frame = juggler().frame();  // in which it began
    bool stopSame = false;
    std::optional<double> fadesTo;  // where the last fade leads
    bool ending = false;            // it is stopped when that fade ends

    // The panning holds only until the volume first changes.
    void soundAt(double heard) {
        channel->setVolume(heard);
        if (channel->panning() != 0) channel->setPanning(0);
    }
};

// The managers are asked in their order, and the first that has the id wins.
static const std::string* soundData(std::string_view id) {
    for (auto& manager : instance<MainAssets>().managers)
        if (auto* data = manager->getByteArray(id)) return data;
    return nullptr;
}

void SoundManager::playSound(std::string_view id, bool stopSame, double volume, int repetitions, double panning) {
    if (holdsEffectsBack && repetitions == 1) return;
    // Each switch looks at one exact count, 1 for effects and 99999 for music. A sound asked for 3
    // times passes both.
    if ((!_isEffectOn && repetitions == 1) || (!_isMusicOn && repetitions == endless)) return;
    if (auto* old = find(id)) {
        // One blow hits nine figures at once, and each asks for the same sound. Nine of them would only be louder.
        bool isTheSameWish = !stopSame && repetitions == old->repetitions;
        // In a later frame the same wish does start a new playback. The old one then sounds on,
        // but the id belongs to the new one.
        if (isTheSameWish && old->frame == juggler().frame()) return;
        juggler().removeTweens(old);
        if (stopSame) stopSound(id);
    }
    auto* data = soundData(id);
    if (!data) return unknownNames().add("sound", id);
    // While muted it starts at 0, but `volume` below keeps the wish, so that unmuting can restore
    // it.
    auto channel = ::playSound(std::string(id), *data, repetitions, _isMuted ? 0 : volume);
    if (!channel) return;
    channel->setPanning(panning);
    auto playing = create<Playing>();
    playing->id = id;
    playing->channel = channel;
    playing->volume = volume;
    playing->repetitions = repetitions;
    playing->stopSame = stopSame;
    // The old channel may complete after a new playback took the id, so the entry goes only if it
    // is still this one. The pointer is plain because the playback holds the channel and the
    // channel holds this callback: a `Ref` here would close a ring and keep both alive.
    auto forget = [this, id = playing->id, playing = playing.get()] {
        if (find(id) == playing) currPlayingSounds.erase(id);
    };
    channel->onComplete.add({playing.get(), forget});
    currPlayingSounds.insert_or_assign(std::string(id), playing);
}
void SoundManager::prepareMusic(std::string_view id) {
    auto* data = soundData(id);
    if (data && _isMusicOn) prepareSound(*data);
}
void SoundManager::playMusic(std::string_view id) {
    // The start at 0 gives the fade on the next line its beginning.
    playSound(id, true, 0, endless);
    tweenVolume(id, 1, 2);
}
SoundManager::Playing* SoundManager::find(std::string_view id) const {
    auto at = currPlayingSounds.find(id);
    return at == currPlayingSounds.end() ? nullptr : at->second.get();
}
bool SoundManager::soundIsPlaying(std::string_view id) const { return find(id); }
void SoundManager::stopSound(std::string_view id) {
    auto at = currPlayingSounds.find(id);
    if (at == currPlayingSounds.end()) return;
    // Held here, since erasing drops the map's reference. The entry goes before the stop, so a
    // completion that arrives during it finds nothing to forget.
    auto playing = at->second;
    currPlayingSounds.erase(at);
    playing->channel->stop();
}
void SoundManager::stopAllSounds() {
    // The key is copied, as `stopSound` erases the entry that owns it. Taking the first entry anew
    // each time avoids an iterator that the erasing would invalidate.
    while (!currPlayingSounds.empty())
        stopSound(std::string(currPlayingSounds.begin()->first));
}

SoundManager::Playing& SoundManager::playingFor(std::string_view id, std::string_view wanted, std::string_view assigned) const {
    if (auto* playing = find(id)) return *playing;
    throw Missing(
        fmt::format("You are trying to get a non-existent {}. Play the sound first in order to assign a {}.", wanted, assigned));
}
Ref<SoundChannel> SoundManager::getSoundChannel(std::string_view id) const {
    return playingFor(id, "soundChannel", "channel").channel;
}
// Reads the channel itself, so a sound asked for at 0.8 gives 0 after `muteAll`, while
// `getSoundVolume` still gives 0.8.
SoundTransform SoundManager::getSoundTransform(std::string_view id) const {
    auto channel = playingFor(id, "soundTransform", "transform").channel;
    return {channel->volume(), channel->panning()};
}
double SoundManager::getSoundVolume(std::string_view id) const { return playingFor(id, "volume", "volume").volume; }
void SoundManager::removeSound(std::string_view id) {
    // Copied first, because `id` may view text that belongs to the entry being erased.
    const std::string key(id);
    sounds.erase(key);
    currPlayingSounds.erase(key);
}

void SoundManager::setVolume(std::string_view id, double volume) {
    if (auto* playing = find(id)) {
        playing->soundAt(volume);
        playing->volume = volume;
        // A later resume then takes this volume and not the goal of an earlier fade.
        playing->fadesTo.reset();
    }
}
void SoundManager::setGlobalVolume(double volume) {
    for (auto& [id, playing] : currPlayingSounds)
        setVolume(id, volume);
}
void SoundManager::fade(Playing& playing, double volume, double duration, bool stop) {
    Ref<Playing> fading = &playing;  // held, since the fade goes on after its sound was stopped
    playing.fadesTo = volume;
    playing.ending = stop;
    // While muted the fade still moves `volume` in silence, so unmuting halfway from 0 to 1 begins
    // at the level reached by then.
    auto applyVolume = [this, fading] {
        if (!_isMuted) fading->soundAt(fading->volume);
    };
    // If the id was played anew during the fade, the newer playback must not be stopped by it.
    auto stopUnlessReplaced = [this, fading] {
        if (find(fading->id) == fading.get()) stopSound(fading->id);
    };
    auto& tween = juggler().tween(&playing, duration).to(playing.volume, volume).each({this, applyVolume});
    if (stop) tween.then({this, stopUnlessReplaced});
}
void SoundManager::tweenVolume(std::string_view id, double volume, double duration) {
    if (auto* playing = find(id)) fade(*playing, volume, duration, false);
}
void SoundManager::tweenVolumeSmall(std::string_view id, double volume, double duration) {
    if (auto* playing = find(id)) fade(*playing, volume, duration, true);
}
void SoundManager::crossFade(std::string_view outId, std::string_view inId, double duration, double inVolume, int inRepetitions) {
    // One that is already playing is not restarted but fades from its present volume. With the
    // defaults the incoming sound rises from 0 to 1 in two seconds, while the outgoing one falls
    // to 0 and is stopped.
    if (!soundIsPlaying(inId)) playSound(inId, true, 0, inRepetitions);
    tweenVolumeSmall(outId, 0, duration);
    tweenVolume(inId, inVolume, duration);
}
void SoundManager::muteAll(bool mute) {
    _isMuted = mute;
    for (auto& [id, playing] : currPlayingSounds)
        playing->soundAt(mute ? 0 : playing->volume);
}

void SoundManager::pauseSound() {
    _currentPlayeing.clear();
    for (auto& [id, playing] : currPlayingSounds) {
        // A sound that was fading to its end is not remembered, so it doesn't come back on
        // resuming.
        if (!playing->ending) _currentPlayeing.push_back(playing);
    }
    stopAllSounds();
}
// Each starts from its beginning, at the volume that a running fade would have reached.
void SoundManager::resumeSound() {
    // The list is emptied before the loop, so a second resume starts nothing twice. The panning is
    // not kept: each comes back at the default 0.
    for (auto& one : std::exchange(_currentPlayeing, {}))
        playSound(one->id, one->stopSame, one->fadesTo.value_or(one->volume), one->repetitions);
}

void SoundManager::initPlayState() {  // "_isEffectOn:1,_isMusicOn:0"
    auto parts = split(localData().getText(LocalShareManager::SOUND, false), ',');
    // With nothing usable stored, both switches keep their present values, which are on at first.
    if (parts.size() < 2) return;
    // Takes what follows the colon: "_isMusicOn:0" gives "0", so off. Without a colon `find` gives
    // `npos`, adding 1 wraps to 0, and the whole text is read as the number.
    auto isOn = [](const std::string& part) { return std::atoi(part.substr(part.find(':') + 1).c_str()) != 0; };
    _isEffectOn = isOn(parts[0]);
    _isMusicOn = isOn(parts[1]);
}
void SoundManager::saveState() {
    // `initPlayState` goes by position and ignores the names, so effects must stay first and music
    // second.
    localData().save(LocalShareManager::SOUND, fmt::format("_isEffectOn:{:d},_isMusicOn:{:d}", _isEffectOn, _isMusicOn), false);
}
void SoundManager::setEffectState(bool on) {
    _isEffectOn = on;
    saveState();
}
void SoundManager::setMusicState(bool on) {
    _isMusicOn = on;
    saveState();
    // Turning music on starts the city's tune, whatever played before. Turning it off also cuts
    // short the effects that are sounding.
    if (on)
        playMusic("city_bgm");
    else
        stopAllSounds();
}
void SoundManager::dispose() {
    if (disposed()) return;
    stopAllSounds();
    sounds.clear();
    Object::dispose();
}
