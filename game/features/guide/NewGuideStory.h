#pragma once
#include "game/tables/Guides.h"
#include "game/widgets/NewGuideStoryBase.h"

// The story bar of the guide: who speaks, his portrait at his side, and his line.
class NewGuideStory : public NewGuideStoryBase {
public:
    void setData(const NewDialogData& line);

protected:
    void init() override;
};
