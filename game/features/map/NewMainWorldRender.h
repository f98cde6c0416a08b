#pragma once
#include "game/features/map/NewMainTag.h"
#include "game/features/map/NewMapRender.h"
#include "game/framework/SpriterClip.h"

// A column of the map's list. It shows the page of its chapter, the tags of the stages, and the arrow over the next one to clear.
// Each page is built once for a visit of the map and wanders to the column that needs it.
class NewMainWorldRender : public Row {
public:
    void setData(const Value& chapter) override;
    void setSelected(bool) override {}
    NewMainTag* getMapByIndex(int index) const;  // in the chapter's order; null when there is none
    static void disDic();                        // ends all pages
    void dispose() override;

    CONTROL(tags, group());

protected:
    void construct() override;
    DisplayObject* part(std::string_view name) override;  // "arrow", or "tag_12": the button of that stage

private:
    void selectStage(const Value& pageAndIndex);
    void releasePage();
    void pointAt(const Button& button);

    Ref<NewMapRender> page;
    Ref<SpriterClip> arrow;
};
