#include "engine/device/Sound.h"
#include <SDL.h>
#include <SDL_mixer.h>
#include <algorithm>
#include <cmath>
#include <future>
#include <map>
#include "engine/core/Log.h"
#include "engine/device/Limiter.h"

namespace {
constexpr int endless = 99999, channels = 64;
constexpr size_t mostDecoded = 96u << 20;  // about eight minutes of music

// The library cuts off what its channels sum up to beyond full scale. So each plays at a quarter of its loudness, and the limiter
// raises their sum again: not quite to what it was, so that there is seldom anything to limit.
constexpr int roomForSounds = 4;
constexpr float heardLoudness = 0.75f;

class Playing;

// The sound device, with all that was decoded lately. Music plays on channels like any effect: two pieces overlap when
// a scene changes.
class Mixer : public Object {
public:
    ~Mixer() override;
    Ref<SoundChannel> play(const std::string& name, const std::string& mp3, int times, double volume);
    void prepare(const std::string& mp3);
    void serve();

private:
    struct Sound {
        Mix_Chunk* chunk = nullptr;
        std::future<Mix_Chunk*> prepared;  // decoded beside the game
        std::uint64_t used = 0;
        void take() {
            if (prepared.valid()) chunk = prepared.get();
        }
    };
    Sound& soundOf(const std::string& mp3) { return decoded[{std::hash<std::string>()(mp3), mp3.size()}]; }
    Mix_Chunk* decode(const std::string& name, const std::string& mp3);
    void forgetOldest();
    bool opened();
    enum class Device { unused, open, none } device = Device::unused;
    std::map<std::pair<size_t, size_t>, Sound> decoded;  // by the data's hash and length
    std::map<int, Ref<Playing>> playing;                 // by channel, until their end was told
    Limiter limiter{roomForSounds * heardLoudness};      // used by the device's own thread alone
};

class Playing : public SoundChannel {
public:
    Playing(int channel, double volume) : channel(channel) { Playing::setVolume(volume); }
    void stop() override {
        constexpr int fadeMilliseconds = 200;  // a wave that breaks off in its middle clicks
        if (int c = std::exchange(channel, -1); c >= 0) Mix_FadeOutChannel(c, fadeMilliseconds);
    }
    void setVolume(double v) override {
        loudness = std::isfinite(v) ? std::clamp(v, 0.0, 1.0) : 0;
        applyToChannel();
    }
    void setPanning(double v) override {
        balance = std::isfinite(v) ? std::clamp(v, -1.0, 1.0) : 0;
        applyToChannel();
    }
    void dispose() override {
        SoundChannel::dispose();
        stop();
    }
    int channel;  // −1 once it was stopped

private:
    // The panning also carries the volume, for which it has finer steps than the channel's own.
    void applyToChannel() {
        const double left = std::min(1.0, 1 - balance);
        const double right = std::min(1.0, 1 + balance);
        if (channel >= 0) Mix_SetPanning(channel, Uint8(255 * loudness * left), Uint8(255 * loudness * right));
    }
};

bool Mixer::opened() {  // with the first sound: tests and tools need no device
    if (device != Device::unused) return device == Device::open;
    constexpr int noChanges = 0;  // both sides at this rate, whatever the device itself plays
    bool found =
        SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudioDevice(44100, AUDIO_S16SYS, 2, 1024, nullptr, noChanges) == 0;
    device = found ? Device::open : Device::none;
    if (!found) {
        logInfo("No sound: {}", SDL_GetError());
        return false;
    }
    Mix_Init(MIX_INIT_MP3);
    Mix_AllocateChannels(channels);
    constexpr int allChannels = -1;
    Mix_Volume(allChannels, MIX_MAX_VOLUME / roomForSounds);
    auto limit = [](void* limiter, Uint8* bytes, int count) {
        static_cast<Limiter*>(limiter)->pass({reinterpret_cast<Sint16*>(bytes), size_t(count) / sizeof(Sint16)});
    };
    Mix_SetPostMix(limit, &limiter);
    return true;
}
Mixer::~Mixer() {
    for (auto& [channel, sound] : playing)
        sound->stop();
    for (auto& [key, sound] : decoded) {
        sound.take();
        Mix_FreeChunk(sound.chunk);
    }
    if (device == Device::open) {
        Mix_SetPostMix(nullptr, nullptr);  // the device plays on while another mixer has it open
        Mix_CloseAudio();
        Mix_Quit();
    }
    if (device != Device::unused) SDL_QuitSubSystem(SDL_INIT_AUDIO);
}
Ref<SoundChannel> Mixer::play(const std::string& name, const std::string& mp3, int times, double volume) {
    auto* chunk = opened() ? decode(name, mp3) : nullptr;
    int channel = 0;
    while (channel < channels && playing.contains(channel))
        ++channel;
    if (!chunk || channel == channels || times < 1) return nullptr;
    auto sound = create<Playing>(channel, volume);
    if (Mix_PlayChannel(channel, chunk, times == endless ? -1 : times - 1) < 0) return nullptr;
    playing[channel] = sound;
    return sound;
}

// Nothing when the data is broken.
static Mix_Chunk* decodeMp3(const std::string& mp3) {
    if (mp3.empty()) return nullptr;
    auto* from = SDL_RWFromConstMem(mp3.data(), int(mp3.size()));
    auto* chunk = Mix_LoadWAV_RW(from, 0);
    SDL_RWclose(from);  // the mixer itself forgets it when the data is broken
    return chunk;
}
void Mixer::prepare(const std::string& mp3) {
    if (!opened()) return;
    auto& sound = soundOf(mp3);
    if (!sound.chunk && !sound.prepared.valid())
        sound.prepared = std::async([mp3] { return decodeMp3(mp3); });  // when it is wanted, if no thread can be started
}
Mix_Chunk* Mixer::decode(const std::string& name, const std::string& mp3) {
    auto& sound = soundOf(mp3);
    sound.used = Turn::tick();
    if (sound.chunk) return sound.chunk;
    forgetOldest();
    sound.take();
    if (!sound.chunk) sound.chunk = decodeMp3(mp3);
    if (!sound.chunk) logWarning("The sound {} cannot be played: {}", name, SDL_GetError());
    return sound.chunk;
}
void Mixer::forgetOldest() {
    size_t all = 0;
    for (auto& [key, sound] : decoded)
        if (sound.chunk) all += sound.chunk->alen;
    while (all > mostDecoded) {
        auto oldest = decoded.end();
        for (auto at = decoded.begin(); at != decoded.end(); ++at) {
            bool heard =
                std::any_of(playing.begin(), playing.end(), [&](auto& p) { return Mix_GetChunk(p.first) == at->second.chunk; });
            if (at->second.chunk && !heard && (oldest == decoded.end() || at->second.used < oldest->second.used)) oldest = at;
        }
        if (oldest == decoded.end()) return;
        all -= oldest->second.chunk->alen;
        Mix_FreeChunk(oldest->second.chunk);
        decoded.erase(oldest);
    }
}
void Mixer::serve() {
    for (auto& [channel, sound] : std::map(playing)) {
        if (Mix_Playing(channel)) continue;  // also one that was stopped and fades
        playing.erase(channel);
        if (std::exchange(sound->channel, -1) >= 0) sound->onComplete.raise();
    }
}
}  // namespace

Ref<SoundChannel> playSound(const std::string& name, const std::string& mp3, int times, double volume) {
    return instance<Mixer>().play(name, mp3, times, volume);
}
void prepareSound(const std::string& mp3) { instance<Mixer>().prepare(mp3); }
void serveSounds() {
    Turn turn;
    instance<Mixer>().serve();
}
