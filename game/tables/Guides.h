#pragma once
#include <algorithm>
#include "game/tables/Data.h"

// What the guides show and say, which features open when, and the avatars.

// A row of the new player's guide, in the order of the table.
class NewGuideData : public Data {
public:
    int client_step = 0, server_step = 0;
    std::string scene, view;             // classes by name; what follows a comma does not count
    std::vector<std::string> viewParam;  // the steps to go through there
    std::string viewData;
    MORE_FIELDS(Data, client_step, server_step, scene, view, words(viewParam), viewData)
    static void init(const Rows& rows);
    static const std::vector<Ref<NewGuideData>>& list_guide();
};

// A step of a guide, by its tag. What is empty is left out.
class GuideStepData : public Data {
public:
    std::string tag;
    std::string guide;      // the name by which the screen knows what to point at
    std::string excute;     // the name by which it knows what to do
    std::string dialog;     // the lines to say: "5*6", or "5*6*jump" to go on after the last
    std::string animation;  // shown in place of the finger
    MORE_FIELDS(Data, tag, guide, excute, dialog, animation)
    std::string key() const override { return tag; }
};
class NewGuideExcuteData : public GuideStepData {
public:
    std::string arrow;
    int sendStep = 0;  // 1 reports the progress of the row
    MORE_FIELDS(GuideStepData, arrow, sendStep)
    static HashMap<NewGuideExcuteData>& list_excute() { return tableOf<NewGuideExcuteData>(); }
};

// What is said.
class NewDialogData : public Data {
public:
    int type = 0, align = 0;  // 1 in the story bar, 1 on the right
    std::string text, des, photo;
    MORE_FIELDS(Data, type, align, text, des, photo)
    void setCell(std::string_view column, const Value& cell) override;
    static HashMap<NewDialogData>& list_dialog() { return tableOf<NewDialogData>(); }

    // The portraits of all who speak.
    static void loadAllRes();  // they come with the queue of the game's assets
    static void removeAllRes();
};

// A row of a single screen's guide, which belongs to a stage.
class ViewGuideData : public Data {
public:
    int tollgateId = 0;
    std::string scene, view, viewData;
    std::vector<std::string> viewParam;
    MORE_FIELDS(Data, tollgateId, scene, view, viewData, words(viewParam))
    static void init(const Rows& rows);
    static std::vector<Ref<ViewGuideData>> list_guide(int tollgateId);
};
class ViewGuideDataStep : public GuideStepData {
public:
    static HashMap<ViewGuideDataStep>& list_excute() { return tableOf<ViewGuideDataStep>(); }
};

// A feature, which opens with a stage cleared and a level reached.
class DisparkData : public Data {
public:
    int point = 0, level = 0;  // 0 asks for nothing
    std::string tips;
    int type = 0;    // 0 of the city, 1 of battles
    int statue = 0;  // 0 not announced, 1 new, 2 seen; the server keeps it
    MORE_FIELDS(Data, point, level, tips, type, statue)
    static HashMap<DisparkData>& hash() { return tableOf<DisparkData>(); }
};

class GamePhotoData : public Data {
public:
    int picture = 0;
    MORE_FIELDS(Data, picture)
    static HashMap<GamePhotoData>& hashMapPhoto() { return tableOf<GamePhotoData>(); }
    static std::vector<Ref<GamePhotoData>> inOrder() {
        auto portraits = hashMapPhoto().values();
        std::ranges::sort(portraits, {}, [](auto& portrait) { return portrait->id; });
        return portraits;
    }
};
