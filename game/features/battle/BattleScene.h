#pragma once
#include "game/features/battle/BattleDriver.h"
#include "game/features/battle/BattleUI.h"
#include "game/features/battle/ShakeScreen.h"
#include "game/framework/SceneMgr.h"
#include "game/player/GameMgr.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Video.h"
#include "game/tables/Stages.h"

// What a battle is about: the data of its scene.
struct BattleSetting : Object {
    BattleSetting(Ref<TollgateData> tollgate, int pos, int id = 0) : tollgate(tollgate), pos(pos), id(id) {}
    static constexpr const char *arenaField = "map_013", *arenaMusic = "battle_bgm";

    Ref<TollgateData> tollgate;  // none against a player
    int pos;                     // a `BattleKind`
    int id;                      // of that player
    bool isLadder = false;       // he was met there, and not in the arena

    int stageId() const { return tollgate ? tollgate->id : 0; }
    Ref<MainLineData> point() const { return tollgate ? MainLineData::getPoint(tollgate->id) : nullptr; }
    std::string field() const { return point() ? point()->scene : arenaField; }
    std::string music() const { return point() ? point()->bgm : arenaMusic; }
};

// The layers of the battle scene, from the ground up.
class BattleSceneBase : public BaseScene {
public:
    CONTROL(stillGround, make<Image>().untouchable().hidden());  // fills what the shaking field uncovers
    CONTROL(field, group().untouchable());
    CONTROL(uiLayer, group());
    CONTROL(effectLayer, group().untouchable());
    CONTROL(markLayer, group().untouchable());  // numbers, which no effect may hide

protected:
    Ref<Image> ground = field->control("ground", make<Image>().it);
    Ref<Sprite> bases = field->control("bases", group().it);
    Ref<Sprite> roleLayer = field->control("roleLayer", group().it);
    Ref<Sprite> powerSkillLayer = field->control("powerSkillLayer", group().it);
};

// Where every battle is shown. It opens the formation over the enemy's figures, asks the server for the battle, and starts the
// replay when both the record and the player's figures are there, whichever comes first.
class BattleScene : public BattleSceneBase {
public:
    static BattleScene& current();  // throws when another scene is shown

    Value data() const override { return setting->tollgate; }
    void setData(const Value& v) override;
    void renew() override;
    void dispose() override;

    void addToRoleLayer(Ref<DisplayObject> object) { roleLayer->add(object); }
    void addToPowerSkillLayer(Ref<DisplayObject> object) { powerSkillLayer->add(object); }
    void addEffect(Ref<DisplayObject> effect, double x, double y);
    void addMark(Ref<RisingMark> mark, double x, double y);
    void clearOfMarks(const Box& place);  // for something that has to be read there
    void shake();

    Ref<BattleUI> battleUI;  // none before the battle starts

protected:
    void addListenerHandler() override;
    void show() override;

private:
    std::vector<RisingMark*> marks() const;
    void layGround();
    void letBossEnter();
    void announceBoss(const MainLineData& point);
    void removeBoss();
    void startUp();
    void formationAgain();
    void connectedAgain();
    void activated();
    void requestBattle();
    void formationConfirmed(const Value& heroes);
    void loadTeam(std::vector<Ref<HeroData>> heroes);
    void createTeam();
    void addOwnFigure(const Ref<HeroData>& hero);
    void recordArrived(Ref<SBattle> record);
    void leaveFormation();
    void videoArrived(Ref<SVideoInfo> video);
    void prizeArrived(Ref<SColiseumPrizeSend> prize);
    void takeActions(std::vector<Ref<BattleVo>> actions, std::vector<Ref<battleHeroesVo>> start);
    void gameStart();
    void showVersus();
    void permitSkip();
    void gameOver();

    const int nextStage = player().tollgateID;  // of the main line, when the scene was entered
    Ref<BattleSetting> setting;
    Ref<BattleDriver> driver = create<BattleDriver>();
    Ref<SpriterClip> bossIntro, bossMarker;
    int bossCall = 0;                               // until the boss has entered
    std::vector<Ref<HeroData>> team;                // whose figures are being loaded
    std::vector<Ref<battleHeroesVo>> startingLife;  // as the record has it
    bool isRequested = false;                       // so every record that comes is of this battle
    bool isRecordInDoubt = false;                   // it was still to come when the line broke
    bool awaitsRecord = false, hasFigures = false, hasActions = false;
    std::vector<Ref<ShakeScreen>> shakes;  // of blows that follow each other closely
    int shakeEnd = 0;
};
