#pragma once
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"
#include "game/framework/AnimationSet.h"

// Plays one animation of a set at a time with the pieces of an atlas, while it stands on the juggler.
// A clip whose art is missing still runs, tells its callbacks and completes.
class SpriterClip : public Sprite, public Animatable {
public:
    SpriterClip(Ref<AnimationSet> animations, Ref<TextureAtlas> textureAtlas);

    // Its first pose is drawn at once. An unknown name leaves a playing clip as it is; a stopped one plays nothing for a moment.
    void play(std::string_view name, double startPosition = 0, bool clearCallbacks = false);
    void playLooping(std::string_view name);  // these two, whatever the animation's file says
    void playOnce(std::string_view name);
    void stop() { playing = false; }
    bool isPlaying() const { return playing; }
    Ref<spriter::Animation> animation;            // the current one; its `looping` may be changed after `play`
    double position() const { return playhead; }  // milliseconds
    Signal<SpriterClip&> animationComplete;       // at the end of every pass

    void advanceTime(double seconds) override { update(int(seconds * 1000)); }
    void update(int elapsed, bool forceNextFrame = false);             // milliseconds, times the battle speed; also to seek
    void addCallback(Callback<> call, int time, bool addOnce = true);  // after `play`; never beyond the animation's end

    Ref<Texture> getTexture(std::string_view piece);  // the first of the atlas whose name begins so
    void swapPieceByTex(std::string_view piece, Ref<Texture> texture);
    void unswapPiece(std::string_view piece) { swapPieceByTex(piece, getTexture(piece)); }
    void letTouchesThroughHaze();  // through the pieces shown so far that are ever translucent: smoke, sparks and glows
    void dispose() override;

protected:
    void construct() override { add(container); }

private:
    struct Timed {
        Callback<> call;
        int time;
        bool addOnce, called = false;
    };
    // `given` is the texture last taken from the atlas, by which a swapped one is known and kept.
    struct Piece {
        Ref<Image> image;
        Ref<Texture> given;
    };
    void runCallbacks();
    bool endPass();  // whether the clip plays on
    bool isKeyDue() const;
    int lastKeyIndex() const;  // of the last key that can be the current one: the very last only ends a stretch
    void selectFrame();
    void placePieces();
    void movePieces();
    Piece& pieceOf(int timeline, const spriter::TimelineKey& key);
    const spriter::Timeline* timeline(const spriter::ChildReference& ref) const;  // null when it has no keys
    double endOfStretch() const;                                                  // the time up to which the current key holds

    Ref<AnimationSet> animations;
    Ref<TextureAtlas> textureAtlas;
    Ref<Sprite> container = create<Sprite>();
    Ref<spriter::MainlineKey> frame, nextFrame;
    int frameIndex = -1;
    double playhead = 0;
    bool playing = false;
    std::vector<Timed> callbackList;  // oldest first
    std::vector<Piece> pieces;        // by the number of their timeline
    std::map<std::string, Ref<Texture>, std::less<>> texturesByName;
    std::vector<Ref<Image>> childImages;  // placed at the last selection
    std::vector<Ref<Image>> recorded;     // placed at the one before
};
