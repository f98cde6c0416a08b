#pragma once
#include <map>
#include "engine/device/Sound.h"
#include "engine/display/Juggler.h"

// How a channel sounds at the moment.
struct SoundTransform {
    double volume = 1, panning = 0;
    bool operator==(const SoundTransform&) const = default;
};

// Plays effects and music by name, one tracked playback each; remembers the player's two switches.
// Played once it is an effect, 99999 times it is music.
class SoundManager : public Object {
public:
    static constexpr int endless = 99999;
    void playSound(std::string_view id, bool stopSame = false, double volume = 1, int repetitions = 1, double panning = 0);
    void prepareMusic(std::string_view id);  // so that the frame in which it begins is not held up
    void playMusic(std::string_view id);     // silent at first, full after two seconds
    void stopSound(std::string_view id);
    void stopAllSounds();
    bool soundIsPlaying(std::string_view id) const;
    void setVolume(std::string_view id, double volume);
    void setGlobalVolume(double volume);
    void tweenVolume(std::string_view id, double volume = 0, double duration = 2);
    void tweenVolumeSmall(std::string_view id, double volume = 0, double duration = 2);  // and stops it
    void crossFade(std::string_view outId, std::string_view inId, double duration = 2, double inVolume = 1,
                   int inRepetitions = 1);
    void muteAll(bool mute = true);
    bool isMuted() const { return _isMuted; }
    void pauseSound();  // to the background
    void resumeSound();
    void initPlayState();  // the switches as they were left
    bool getEffectState() const { return _isEffectOn; }
    bool getMusicState() const { return _isMusicOn; }
    void setEffectState(bool on);
    void setMusicState(bool on);
    bool holdsEffectsBack = false;  // those asked for meanwhile are not heard

    // Of a sound that is playing; for any other they throw.
    Ref<SoundChannel> getSoundChannel(std::string_view id) const;
    SoundTransform getSoundTransform(std::string_view id) const;
    double getSoundVolume(std::string_view id) const;  // as it was asked for, also while muted

    // MP3 data that callers put aside by name. What is played always comes from the asset managers.
    std::map<std::string, std::string, std::less<>> sounds;
    void addSound(std::string id, std::string sound) { sounds.insert_or_assign(std::move(id), std::move(sound)); }
    void removeSound(std::string_view id);  // its playback is no longer tracked, and runs to its end

    void dispose() override;

private:
    struct Playing;
    Playing* find(std::string_view id) const;
    Playing& playingFor(std::string_view id, std::string_view wanted, std::string_view assigned) const;
    void fade(Playing& playing, double volume, double duration, bool stop);
    void saveState();
    std::map<std::string, Ref<Playing>, std::less<>> currPlayingSounds;
    std::vector<Ref<Playing>> _currentPlayeing;  // what a pause stopped
    bool _isMuted = false, _isEffectOn = true, _isMusicOn = true;
};
