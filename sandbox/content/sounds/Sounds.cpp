/*
 * Synthesizes a fixed list of music loops and effects from sine waves and noise and hands each to
 * the output as an MP3. A sound is text: one track per instrument, its tokens read at a steady
 * step. For each sound the notes of all tracks are gathered first, because the length of the tape
 * must be known before a loop can wrap around its end. Then the notes are mixed into the tape,
 * echoes are added, the loudest sample is set to a chosen peak and the result is encoded, in that
 * order. The instruments and chord texts are constants that the sounds refer to or are built from.
 */
#include "sandbox/content/sounds/Sounds.h"

#include <lame/lame.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <numbers>
#include <random>
#include <sstream>
#include <stdexcept>
#include <vector>

#include "sandbox/content/files/Output.h"
#include "sandbox/content/files/Work.h"

namespace {
constexpr int rate = 44100;

// An instrument: sine waves above its note, and how they begin and end. Times are in seconds.
struct Voice {
    // The first number multiplies the pitch and need not be whole. With no partials a voice is
    // pure noise, and the pitch of its notes changes nothing.
    std::vector<std::pair<double, double>> partials;  // frequency against the note's, loudness
    double attack, fade;                              // fade: until it is down to a third; 0 sounds on while it is held
    double release;
    // Both are shares of the pitch: a slide of 1.3 begins at 2.3 times the note, a vibrato of .004
    // sways by up to 0.4 percent.
    double vibrato = 0, slide = 0;  // slide: how far above its note it begins
    // dull runs from 0, plain white noise, to below 1. A higher value also weakens the noise: at
    // .9 only about a quarter of its strength is left, so low noises need a larger share.
    double noise = 0, dull = 0;     // breath or drum skin; dull noise is low
};

// The numbers after the partials are attack, fade, release, vibrato, slide, noise and dull, in
// this order. Those left out at the end are 0.
const Voice harp{{{1, 1}, {2, .42}, {3, .2}, {4, .1}, {5, .05}}, .003, .55, .3};
const Voice flute{{{1, 1}, {2, .2}, {3, .07}}, .06, 0, .14, .004, 0, .012, .5};
// The three partials around 1 drift against each other, which sounds like several players: at 440
// Hz the outer two lie 1.76 Hz to either side of the middle one.
const Voice strings{{{1, .5}, {1.004, .5}, {.996, .5}, {2, .34}, {3, .2}, {4, .1}}, .22, 0, .4, .002};
const Voice horn{{{1, 1}, {2, .7}, {3, .5}, {4, .3}, {5, .17}, {6, .1}}, .04, 0, .12, .003};
// 2.76 and 5.4 are no whole multiples of the note, which gives the ring of metal.
const Voice bell{{{1, 1}, {2, .3}, {2.76, .34}, {5.4, .14}}, .002, .5, .5};
const Voice bass{{{1, 1}, {2, .5}, {3, .18}}, .006, .7, .08};
// The slide makes the thump: a2 is 110 Hz, so the drum starts at 253 Hz and has dropped almost to
// its note after a tenth of a second.
const Voice drum{{{1, 1}}, .002, .11, .1, 0, 1.3, .1, .8};
const Voice snare{{{1, .3}, {1.7, .2}}, .001, .06, .05, 0, .2, .8, .2};
const Voice shaker{{}, .004, .022, .02, 0, 0, .5, 0};
const Voice wood{{{1, 1}, {2.7, .4}}, .001, .022, .02};
// people without words: an open vowel, a growl, a rattle of bones
const Voice man{{{1, .6}, {2, .8}, {3, .5}, {4, .7}, {5, .6}, {6, .25}, {8, .12}}, .03, 0, .12, .008, .1, .02, .5};
const Voice girl{{{1, 1}, {2, .75}, {3, .4}, {4, .16}, {5, .1}}, .025, 0, .1, .01, .12, .015, .4};
// The partial at 1.5 makes the wave repeat only with every second cycle of the note, so it sounds
// rougher and lower than written.
const Voice growl{{{1, .8}, {1.5, .4}, {2, .7}, {3, .6}, {4, .4}, {5, .3}}, .04, 0, .16, .03, .2, .25, .7};
const Voice bones{{{1, 1}, {2.3, .6}, {3.9, .3}}, .001, .03, .03, 0, .1};
const Voice breath{{}, .02, .22, .2, 0, 0, .9, .55};
const Voice wind{{}, .25, .3, .3, 0, 0, .9, .9};
const Voice rush{{}, .1, .16, .2, 0, 0, .8, .82};

// One token a step: a note such as f#4, notes joined by +, "-" holds the last one on, "." is a rest.
struct Track {
    // Refers to one of the constants above, so copies of a track share it and record can keep its
    // address.
    const Voice& voice;
    double volume;
    std::string notes;
};

struct Sound {
    // Below assets_zarnet/ and without the ending; makeSounds adds both.
    const char* path;
    double step;
    // Decides more than the wrapping: a loop gets no time to ring out, more echo and a fixed
    // loudness.
    bool loops;
    std::vector<Track> tracks;
    // Loudest sample of the finished sound, where 1 is full scale. It counts only for sounds that
    // do not loop.
    double peak = .8;
};

// Takes a small letter, perhaps a #, and one digit for the octave. Half tones are counted from a4
// at 440 Hz: c6 gives (0 - 9) / 12 + 2 = 1.25 octaves above it, about 1046.5 Hz. A letter outside
// a to g makes the lookup throw; flats cannot be written.
double frequency(const std::string& note) {
    static const std::map<char, int> steps{{'c', 0}, {'d', 2}, {'e', 4}, {'f', 5}, {'g', 7}, {'a', 9}, {'b', 11}};
    int half = steps.at(note[0]) + (note[1] == '#');
    return 440 * std::exp2((half - 9) / 12. + note.back() - '4');
}

// Notes of chords played one by one. In a pattern 0 is the root, 1 and 2 the third and fifth, 3 to 5 an octave higher.
std::string broken(const std::string& chords, const std::string& pattern, int octave) {
    // Written in the spelling that frequency reads, with sharps only.
    static const char* names[] = {"c", "c#", "d", "d#", "e", "f", "f#", "g", "g#", "a", "a#", "b"};
    static const std::map<char, int> roots{{'C', 0}, {'D', 2}, {'E', 4}, {'F', 5}, {'G', 7}, {'A', 9}, {'B', 11}};
    std::string notes, chord, token;
    for (std::istringstream bars(chords); bars >> chord;) {
        // Without a final m a chord is major, its third 4 half tones above the root instead of 3.
        bool minor = chord.back() == 'm';
        for (std::istringstream tones(pattern); tones >> token;) {
            // Only digits are turned into notes. Rests and holds pass through unchanged, so each
            // chord takes as many steps as the pattern has tokens.
            if (std::isdigit(token[0])) {
                int place = token[0] - '0', third = minor ? 3 : 4, above[] = {0, third, 7};
                // For Am in octave 3, place 2 gives 9 + 7 = 16, which is e4, and place 3 gives 9 +
                // 0 + 12 = 21, which is a4. What passes 11 carries over into the octave.
                int half = roots.at(chord[0]) + (chord[1] == '#') + above[place % 3] + place / 3 * 12;
                token = names[half % 12] + std::to_string(octave + half / 12);
            }
            notes += token + " ";
        }
    }
    return notes;
}

// The space after each copy keeps tokens apart, also when more text is appended to the result.
// times must not be negative, since the countdown stops only at 0.
std::string repeat(const std::string& text, int times) {
    std::string all;
    while (times--)
        all += text + " ";
    return all;
}

// A length of sound that voices are mixed into. What rings on after the end of a loop goes on at its beginning.
class Tape {
public:
    // The samples begin at 0, as play and addHall only add to them. A loop must be at least one
    // sample long, because play wraps by the remainder of its length.
    Tape(double seconds, bool loops) : samples(size_t(seconds * rate)), loops(loops) {}

    // Adds one note to what is on the tape already. start and held are in seconds, pitch in Hz;
    // the note sounds beyond held while it is released.
    void play(const Voice& voice, double pitch, double start, double held, double volume) {
        // A fading voice is inaudible after five times its fade, down to e^-5 or 0.7 percent, so a
        // long hold costs no more work than that. A harp note held .323 s runs for min(.323 + .3,
        // 2.75) + .3 = .923 s.
        double length = (voice.fade ? std::min(held + voice.release, voice.fade * 5) : held) + voice.release;
        // Seeding by the start time gives the same noise in every run. Notes that start together
        // draw the same random numbers.
        std::minstd_rand chance(unsigned(start * 1000) + 1);
        double phase = 0, hiss = 0;
        for (size_t i = 0, first = size_t(start * rate); i < size_t(length * rate); ++i) {
            if (first + i >= samples.size() && !loops) break;
            // The slide dies quickly: after a thirtieth of a second about a third of it is left.
            double t = double(i) / rate, bend = 1 + voice.slide * std::exp(-t * 30);
            // About five sways a second (33 / 2π), growing to full depth over the first third of a
            // second, so that short notes stay steady.
            if (voice.vibrato) bend += voice.vibrato * std::sin(t * 33) * std::min(1., t * 3);
            // The phase is summed up sample by sample, because pitch * t would make the wave jump
            // whenever bend changes.
            phase += 2 * std::numbers::pi * pitch * bend / rate;
            double value = 0;
            for (auto [ratio, loudness] : voice.partials) {
                // high partials of what is plucked or struck die first
                double gone = voice.fade ? std::exp(-t * (ratio - 1) * .8 / voice.fade) : 1;
                // Partials from 17640 Hz up are left out. Above half the sample rate, 22050 Hz,
                // they would fold back as false low tones. For a ratio of 5.4 the limit is reached
                // at a pitch of about 3267 Hz.
                if (pitch * ratio < rate / 2.5) value += loudness * gone * std::sin(phase * ratio);
            }
            if (voice.noise) {
                double fresh = double(chance()) / chance.max() * 2 - 1;
                // A running average: the more of the old value is kept, the slower the noise can
                // change and the lower it sounds.
                hiss = hiss * voice.dull + fresh * (1 - voice.dull);
                value += voice.noise * hiss;
            }
            double shape = std::min(1., t / voice.attack) * (voice.fade ? std::exp(-t / voice.fade) : 1);
            // At the end of the release e^-4, about 2 percent, is left, so cutting the note off
            // there makes no click.
            if (t > held) shape *= std::exp(-(t - held) * 4 / voice.release);
            // In a loop, the remainder puts what passes the end back at the beginning, more than
            // once if the note is longer than the tape. Without a loop the break above keeps the
            // index inside.
            samples[(first + i) % samples.size()] += float(value * shape * volume);
        }
    }

    // A small hall: echoes of four lengths.
    void addHall(double share) {
        // Each echo must hear the untouched sound; reading samples would feed the echoes of one
        // length into the next.
        auto dry = samples;
        for (double delay : {.0297, .0371, .0411, .0437}) {
            // A ring that hands back what was written one full turn ago. Its length is twice the
            // delay listed: .0297 gives 2619 samples, about 59 ms.
            std::vector<double> line(size_t(delay * rate * 2));
            size_t at = 0;
            // The first round of a loop only fills the line, and the second adds the echoes. line
            // and at must therefore outlive the round, or the loop would start dry and its seam be
            // heard.
            for (int round = loops ? 0 : 1; round < 2; ++round) {  // a loop hears its own end
                for (size_t i = 0; i < samples.size(); ++i) {
                    double back = line[at];
                    // Each turn comes back at 72 percent of the one before, so the echo dies away.
                    // A factor of 1 or more would never let it.
                    line[at] = dry[i] + back * .72;
                    if (round) samples[i] += float(back * share / 4);
                    at = (at + 1) % line.size();
                }
            }
        }
    }

    // Raises quiet sounds as well as lowering loud ones. Must come after all mixing, as the sum of
    // many notes may lie far beyond 1, and before mp3, which expects samples between -1 and 1.
    void level(double peak) {
        // Not 0, so that a silent tape is not divided by zero but stays silent.
        float top = 1e-6f;
        for (float value : samples)
            top = std::max(top, std::abs(value));
        for (float& value : samples)
            value *= float(peak) / top;
    }

    std::string mp3() const {
        // Closes the coder on every way out, also when the settings are refused.
        std::unique_ptr<lame_global_flags, int (*)(lame_global_flags*)> coder(lame_init(), lame_close);
        lame_set_in_samplerate(coder.get(), rate);
        lame_set_num_channels(coder.get(), 1);
        lame_set_mode(coder.get(), MONO);
        lame_set_brate(coder.get(), 80);
        lame_set_quality(coder.get(), 5);
        // Has to follow all settings and come before the first samples are encoded.
        if (lame_init_params(coder.get()) < 0) throw std::runtime_error("the MP3 coder refuses its settings");
        // Sized for the worst case rather than the expected one: 43.52 s of music reserve about
        // 2.4 MB, while 80 kbit/s needs about 435 kB.
        std::string bytes(samples.size() * 5 / 4 + 20000, 0);
        auto* out = reinterpret_cast<unsigned char*>(bytes.data());
        int used = lame_encode_buffer_ieee_float(coder.get(), samples.data(), samples.data(), int(samples.size()), out,
                                                 int(bytes.size()));
        // The coder holds back its last samples until it is flushed; without this the end of the
        // sound would be missing.
        used += lame_encode_flush(coder.get(), out + used, int(bytes.size()) - used);
        // Overwrites the frame that the coder reserved at the very beginning, so used does not
        // grow. It must follow the flush, when the full length is known.
        lame_get_lametag_frame(coder.get(), out, bytes.size());  // tells players where a loop really begins and ends
        bytes.resize(size_t(used));
        return bytes;
    }

private:
    // One channel, rate samples to the second. Values may exceed 1 until level has run.
    std::vector<float> samples;
    bool loops;
};

// Turns the text of the tracks into timed notes, then runs the tape through all its stages and
// returns the bytes of the MP3.
std::string record(const Sound& sound) {
    struct Note {
        const Voice* voice;
        double pitch, start, held, volume;
    };
    std::vector<Note> notes;
    double end = 0;
    for (auto& track : sound.tracks) {
        double time = 0;
        // Index of the first note of the latest token. Starting at the end of the list keeps a "-"
        // at the head of a track from lengthening notes of the track before.
        size_t last = notes.size();
        std::string token;
        for (std::istringstream tokens(track.notes); tokens >> token;) {
            // Lengthens all notes of a chord alike. After a rest there is nothing from last on, so
            // only time goes by.
            if (token == "-") {
                for (size_t i = last; i < notes.size(); ++i)
                    notes[i].held += sound.step;
            } else {
                last = notes.size();
                std::string name;
                // A rest never enters this loop, yet it has moved last, which ends the note before
                // it.
                for (std::istringstream chord(token); token != "." && std::getline(chord, name, '+');) {
                    // The missing twentieth of a step sets repeated notes apart. At a step of .34,
                    // "e5 - -" is held .323 + 2 * .34 = 1.003 s.
                    notes.push_back({&track.voice, frequency(name), time, sound.step * .95, track.volume});
                }
            }
            time += sound.step;
        }
        // The longest track sets the length; shorter ones are silent for the rest.
        end = std::max(end, time);
    }
    // A loop ends exactly on its last step, so that the beat goes on evenly at the seam. Other
    // sounds get .9 s more to ring out.
    Tape tape(sound.loops ? end : end + .9, sound.loops);
    for (auto& note : notes)
        tape.play(*note.voice, note.pitch, note.start, note.held, note.volume);
    tape.addHall(sound.loops ? .5 : .3);
    constexpr double music = .4;  // well below the effects, which must be heard above it
    tape.level(sound.loops ? music : sound.peak);
    return tape.mp3();
}

// One chord a bar: 16 bars for the city, 8 for the fight, which is played twice there.
const std::string cityChords = "C Am F G C Em F G Am F C G F G C C", fightChords = "Am F G Am Am F G E";

// Nothing checks that the tracks of a loop are equally long, so count the steps when changing one.
// In battle_bgm 8 chords of 8 tokens, played twice, make 128 steps, as do 16 drum bars of 8 and
// 128 shaker beats.
std::vector<Sound> sounds() {
    return {
        {"audio/city_bgm",
         .34,
         true,
         {{flute, .5,
           "e5 - g5 - a5 g5 e5 -  c5 - d5 e5 - - . .  a4 - c5 - d5 c5 a4 -  d5 - - e5 d5 - b4 - "
           "e5 - g5 - a5 c6 a5 -  g5 - e5 d5 e5 - - -  f5 - e5 c5 a4 - c5 -  d5 - - - . . g4 a4 "
           "c5 - - b4 a4 - e5 -  c5 - a4 - f4 - a4 -  g4 - c5 - e5 - d5 c5  d5 - - b4 g4 - - - "
           "a4 c5 f5 - e5 c5 a4 -  b4 d5 g5 - f5 d5 b4 -  c5 - - e5 g5 - e5 -  c5 - - - - - . ."},
          {harp, .42, broken(cityChords, "0 2 3 4 5 4 3 2", 3)},
          {strings, .2, broken(cityChords, "0 - - - - - - -", 3)},
          {bass, .34, broken(cityChords, "0 - - . 2 - - .", 2)}}},
        {"audio/denglu_bgm",
         .42,
         true,
         {{bell, .34,
           "c6 - a5 - f5 - a5 -  d6 - - a5 f5 - - -  d6 - c6 a#5 a5 - f5 -  g5 - - - c5 - - - "
           "c6 - a5 - f6 - e6 -  c6 - - e5 a5 - - -  a#5 - a5 f5 d5 - f5 -  g5 - - - - - . ."},
          {strings, .3, broken("F Dm F C F Am F C", "0 - - - - - - -", 4)},
          {strings, .22, broken("F Dm F C F Am F C", "2 - - - 1 - - -", 4)},
          {harp, .4, broken("F Dm F C F Am F C", "0 2 3 4 3 2 3 2", 3)},
          {bass, .34, broken("F Dm F C F Am F C", "0 - - - - - 2 -", 2)}}},
        {"audio/worldmap_bgm",
         .2,
         true,
         {{horn, .3,
           "d4 - - a4 - -  g4 - e4 c4 - -  f4 - - g4 a4 -  d4 - - - - -  f4 - - c5 - -  g4 - - e4 - - "
           "a4 - g4 f4 - e4  a4 - - - - -  d5 - - a4 - d5  e5 - d5 c5 - -  f5 - e5 c5 - a4  d5 - - - - - "
           "c5 - - a4 - f4  e4 - g4 c5 - -  d5 - c5 a4 - f4  d4 - - - - -"},
          {harp, .4, repeat(broken("Dm C F Dm F C Dm Am", "0 2 3 4 3 2", 3), 2)},
          {bass, .4, repeat(broken("Dm C F Dm F C Dm Am", "0 - . 2 - 0", 2), 2)},
          {drum, .5, repeat("a2 . . a2 . a2", 16)},
          {shaker, .12, repeat("a4 . a4 a4 . a4", 16)}}},
        {"battleBgm/battle_bgm",
         .205,
         true,
         {{horn, .34,
           "a4 - c5 e5 - d5 c5 b4  a4 - f4 - a4 c5 - -  b4 - d5 g5 - f5 d5 b4  c5 - b4 - a4 - - - "
           "e5 - e5 d5 c5 - a4 -  f5 - e5 c5 a4 - c5 -  d5 - b4 - g4 a4 b4 d5  e5 - - g#4 b4 - e5 - "
           "a5 - - e5 c5 - e5 -  f5 - e5 d5 c5 - a4 -  g5 - - d5 b4 - d5 -  e5 - d5 c5 a4 - - - "
           "a5 - g5 e5 c5 - e5 -  f5 - e5 c5 f5 - a5 -  g5 - f5 d5 b4 - g4 -  g#4 - b4 - e5 - - ."},
          {strings, .3, repeat(broken(fightChords, "3 2 3 4 3 2 3 2", 3), 2)},
          {bass, .5, repeat(broken(fightChords, "0 0 . 0 0 . 0 2", 2), 2)},
          {drum, .9, repeat("a2 . . a2 . . a2 .", 16)},
          {snare, .4, repeat(". . a3 . . . a3 .", 15) + ". . a3 . a3 a3 a3 a3"},
          {shaker, .12, repeat("a4", 128)}}},
        {"battleBgm/battle_forest",
         .23,
         true,
         {{flute, .4,
           "d5 - f5 a5 - g5 f5 e5  f5 - d5 - a4 - - -  a#4 - d5 f5 - e5 d5 c5  e5 - c5 - a4 - c5 -"
           " d5 - f5 a5 - c6 a5 g5  a5 - f5 - d5 - f5 -  g5 - a#5 a5 - g5 f5 e5  d5 - e5 f5 e5 c#5 a4 -"},
          {harp, .45, broken("Dm Dm A# Am Dm Dm Gm A", "0 3 2 3 4 3 2 3", 3)},
          {bass, .5, broken("Dm Dm A# Am Dm Dm Gm A", "0 . 0 2 . 0 2 .", 2)},
          {drum, .7, repeat("a2 . . a2 . . a2 .", 8)},
          {shaker, .16, repeat(". a4 a4 .", 16)}}},
        {"battleBgm/battle_cave",
         .26,
         true,
         {{bell, .3,
           "e5 - - - b4 - - -  g5 - - f#5 - - e5 -  c5 - - - e5 - - -  b4 - - - - - . ."
           " e5 - g5 - b5 - - -  a5 - - g5 - - e5 -  c6 - - b5 - g5 - -  f#5 - - - b4 - . ."},
          {strings, .36, broken("Em Em C B Em Am C B", "0 - - - 1 - 2 -", 3)},
          {bass, .5, broken("Em Em C B Em Am C B", "0 0 . 0 . 0 0 .", 2)},
          {drum, .9, repeat("a2 . . . a2 a2 . .", 8)},
          {wood, .3, repeat(". . c4 . . . c4 e4", 8)}}},
        {"battleBgm/battle_hills",
         .22,
         true,
         {{bell, .34,
           "a5 - e5 - c6 - b5 -  a5 - e5 - g5 - - -  f5 - a5 - c6 - d6 -  e6 - d6 b5 g#5 - - -"
           " a5 - c6 e6 - d6 c6 -  b5 - g5 - d6 - - -  c6 - a5 - f5 - a5 -  b5 - g#5 - e5 - - -"},
          {strings, .3, broken("Am C F E Am G F E", "0 - - - 2 - - -", 4)},
          {harp, .4, broken("Am C F E Am G F E", "0 2 3 2 4 2 3 2", 3)},
          {bass, .45, broken("Am C F E Am G F E", "0 . 0 . 2 . 0 .", 2)},
          {drum, .7, repeat("a2 . . a2 . . . .", 8)},
          {wind, .05, repeat("a4 - - - - - - - . . . . . . . .", 4)}}},
        {"battleBgm/battle_boss",
         .18,
         true,
         {{horn, .36,
           "d4 - d4 - f4 - g#4 -  a4 - - g#4 - f4 d4 -  a#4 - a4 - f4 - d4 -  c#4 - - - e4 - a4 -"
           " d5 - - c5 - a4 f4 -  g4 - a#4 - d5 - - -  c#5 - a#4 - a4 - g4 -  a4 - - c#5 e5 - a5 -"},
          {strings, .34, broken("Dm Dm A# A Dm Gm A# A", "0 0 1 0 2 0 1 0", 4)},
          {bass, .6, broken("Dm Dm A# A Dm Gm A# A", "0 0 0 . 0 0 0 2", 2)},
          {drum, 1, repeat("a2 . a2 . . a2 a2 .", 8)},
          {snare, .45, repeat(". . a3 . . . a3 a3", 8)}}},
        {"audio/piaofu",
         .26,
         true,
         {{harp, .5, broken("C F C G", "0 2 3 4 5 4 3 2", 4)},
          {bell, .2, "g6 - - - e6 - - -  a6 - - - f6 - - -  g6 - - - c7 - - -  d6 - - - b5 - - -"}}},
        {"audio/BGM_Win",
         .13,
         false,
         {{horn, .4, "g4 g4 g4 c5 - - g4 - c5 e5 - - g5 - - - - - - -"},
          {horn, .3, "e4 e4 e4 g4 - - e4 - g4 c5 - - e5 - - - - - - -"},
          {bell, .2, ". . . . . . . . . . . . c6 e6 g6 c7 - - - -"},
          {drum, .7, "a2 . a2 a2 . . . . a2 a2 . . a2 . . . . . . ."}}},
        {"audio/BGM_Lose",
         .3,
         false,
         {{strings, .4, "e4 - d4 - c4 - b3 - a3 - - - -"},
          {bass, .4, "a2 - - - f2 - - - a2 - - - -"},
          {drum, .4, "a2 . . . . . . . a2 . . . ."}}},
        {"audio/UI_click", .05, false, {{wood, .6, "e6"}, {harp, .2, "e6"}}, .3},
        {"audio/openFace", .06, false, {{rush, .3, "a4 -"}, {harp, .5, "c5 g5 c6"}}, .35},
        {"audio/deal", .07, false, {{bell, .5, "b5 e6 - -"}, {shaker, .2, "a5 a5"}}, .5},
        {"audio/hechengchenggong", .1, false, {{wood, .7, "c4 . ."}, {bell, .5, "c5 . e5 g5 c6 - -"}, {drum, .6, "c3"}}},
        {"audio/qianghuachenggong", .09, false, {{bell, .5, "g5 c6 e6 - g6 - -"}, {harp, .4, "c5 e5 g5 - c6 - -"}}},
        {"audio/qianghuashibai", .14, false, {{horn, .3, "e4 d#4 d4 - -"}, {drum, .5, ". . a2"}}},
        {"audio/vs", .12, false, {{drum, 1, "a2 . a2"}, {horn, .4, ". . a3+e4+a4 - - -"}, {rush, .4, "a4 - -"}}},
        {"audio/diaoluo", .07, false, {{harp, .5, "g5 e5 c5 . ."}, {drum, .6, ". . . g2"}, {wood, .4, ". . . c4 . c4"}}},
        {"audio/kaixiang", .06, false, {{wood, .5, "c4 e4"}, {bell, .35, ". . c6 e6 g6 c7 e7 g7"}, {rush, .3, ". a4 - - -"}}},
        {"audio/baoji", .05, false, {{snare, .8, "a3"}, {drum, 1, "a2 ."}, {horn, .2, "a4+d#5 - -"}}},
        {"audio/chengjiu", .11, false, {{bell, .4, "g5 c6 e6 g6 - - -"}, {horn, .25, ". . . c5+e5+g5 - - -"}}},
        {"audio/chengjiulingqu", .06, false, {{bell, .5, "e6 b5 e6 g#6 - -"}, {shaker, .25, "a5 a5 a5 a5"}}},
        {"audio/turn_Star", .09, false, {{wood, .5, "e5 g5 e5 g5 e5 g5 a5 c6"}, {bell, .2, "c6 . e6 . g6 . c7 -"}}},
        {"audio/xingyunxin", .07, false, {{bell, .4, "c6 g6 e6 c7 - -"}}},
        {"audio/effect_037", .09, false, {{bell, .45, "g5 c6 e6 g6 c7 - - -"}, {strings, .3, "c4+g4+e5 - - - - - - -"}}},
        {"audio/star_1", .1, false, {{bell, .5, "c6 - -"}, {drum, .4, "c3"}}},
        {"audio/star_2", .1, false, {{bell, .5, "e6 - -"}, {drum, .4, "c3"}}},
        {"audio/star_3", .1, false, {{bell, .5, "g6+c7 - - -"}, {drum, .5, "c3"}}},

        {"voice/voice_man", .09, false, {{man, .5, "g3 - d3 - - a3 - - -"}}},
        {"voice/voice_girl", .08, false, {{girl, .5, "e5 - g5 - c5 - - -"}}},
        {"voice/voice_dwarf", .11, false, {{man, .5, "c3 - g2 - c3 -"}, {growl, .15, "c3 - - - - -"}}},
        {"voice/voice_orc", .1, false, {{growl, .5, "e2 - - a2 - - -"}}},
        {"voice/voice_bones", .06, false, {{bones, .6, "a5 e5 . c6 a5 . e5 g5"}, {breath, .25, "a4 - - - - - - -"}}},

        {"fightaudio/attack_sword", .05, false, {{breath, .5, "a4 ."}, {bell, .16, ". a6"}, {snare, .5, ". a3"}}},
        {"fightaudio/attack_sabre", .04, false, {{breath, .5, "a4 ."}, {bell, .14, ". d7 a6"}, {snare, .4, ". a3"}}},
        {"fightaudio/attack_dagger", .035, false, {{breath, .4, "a4 . a4"}, {snare, .4, ". a3 . a3"}}},
        {"fightaudio/attack_axe", .06, false, {{rush, .4, "a4 ."}, {wood, .7, ". g3"}, {drum, .7, ". a2"}}},
        {"fightaudio/attack_hammer", .07, false, {{rush, .4, "a4 ."}, {drum, 1, ". f2"}, {snare, .5, ". a2"}}},
        {"fightaudio/attack_bow", .05, false, {{harp, .4, "a3 ."}, {breath, .5, ". a4 -"}}},
        {"fightaudio/attack_staff", .06, false, {{bell, .35, "e5 b5 e6 - -"}, {rush, .25, "a4 - -"}}},

        {"skillAudio/skill_sound_arrow", .05, false, {{harp, .4, "a3 . a3 . a3"}, {breath, .5, ". a4 . a4 . a4 -"}}},
        {"skillAudio/skill_sound_slash",
         .05,
         false,
         {{breath, .6, "a4 . a4 ."}, {snare, .6, ". a3 . a3"}, {bell, .14, ". a6 . d7 -"}}},
        {"skillAudio/skill_sound_blow", .07, false, {{rush, .5, "a4 - ."}, {drum, 1, ". . f2 . f2"}, {snare, .6, ". . a2"}}},
        {"skillAudio/skill_sound_fire",
         .08,
         false,
         {{rush, .7, "a4 - a4 - - -"}, {drum, .7, ". . a2"}, {wind, .5, "a4 - - - - -"}}},
        {"skillAudio/skill_sound_ice", .05, false, {{bell, .4, "e7 b6 g6 e7 d7 b6 - -"}, {snare, .3, ". . . . a4 . a4"}}},
        {"skillAudio/skill_sound_magic",
         .07,
         false,
         {{bell, .3, "a5 c#6 e6 g6 - -"}, {strings, .3, "a4+d#5 - - - - -"}, {rush, .3, "a4 - -"}}},
        {"skillAudio/skill_sound_poison", .08, false, {{bass, .5, "e3 d#3 f3 c3 . d#3"}, {breath, .3, "a4 - - - - -"}}},
        {"skillAudio/skill_sound_heal", .09, false, {{harp, .5, "c5 e5 g5 c6 e6 - -"}, {strings, .25, "c5+g5 - - - - - -"}}},
        {"skillAudio/skill_sound_bless", .1, false, {{bell, .35, "g5 d6 g6 - - -"}, {strings, .3, "g4+b4+d5 - - - - -"}}},
        {"skillAudio/skill_sound_shout",
         .1,
         false,
         {{growl, .5, "a2 - d3 - - -"}, {drum, .7, "a2 . a2"}, {horn, .2, ". . d4+a4 - - -"}}},
        {"skillAudio/skill_sound_great",
         .1,
         false,
         {{drum, 1, "a2 . a2 . f2 -"},
          {horn, .35, "a3+e4 - - d4+a4 - - - -"},
          {rush, .5, "a4 - - - a4 - -"},
          {bell, .2, ". . . . a6 e7 - -"}}},
    };
}
}  // namespace

void makeSounds(const Output& output) {
    std::vector<std::function<void()>> tasks;
    // The tasks refer to these sounds and to output instead of copying them, so both must stay
    // alive until the last task has run.
    const auto all = sounds();
    for (auto& sound : all) {
        // The path "audio/vs" becomes "assets_zarnet/audio/vs.mp3". Composing happens inside the
        // task, not while the list is built.
        tasks.push_back([&] { output.file("assets_zarnet/" + std::string(sound.path) + ".mp3", record(sound)); });
    }
    doAll(tasks);
}
