#pragma once
#include "game/tables/Story.h"
#include "game/widgets/NewGuideStoryBase.h"

// Tells a story before or after a battle, line by line, with the speaker's portrait at his side. A tap anywhere completes a
// line that is being typed, or else goes on. After the last line it disposes itself and tells `onComplement`.
class NewBattleWords : public NewGuideStoryBase {
public:
    NewBattleWords(Ref<StoryConfigData> story, Callback<> onComplement)
        : lines(StoryData::dic(story->id)), onComplement(std::move(onComplement)) {}
    void advanceTime(double) override;

protected:
    void init() override;
    void show() override { nextLine(); }

private:
    void nextLine();
    void showSpeaker(const StoryData& line, bool right, bool slides);
    void tapped();
    void endTyping();

    std::vector<Ref<StoryData>> lines;
    Callback<> onComplement;
    size_t next = 0;
    int lastPos = -1;
    int typed = 0, typingStart = 0;
    bool isEnd = false;
};
