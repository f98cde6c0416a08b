#include "sandbox/server/Wire.h"

namespace sandbox {

// Every record that travels: its command number (nested records have none), its name, and its fields in the order in
// which they are written. Widths are u8, i16, i32 and utf (a 16-bit byte count and the text); [X] is a 16-bit count and
// that many X; *X stands for all fields of X. C is what clients send, S what the server sends.
const char* const wireTable = R"(
10000 SUpdate versions:utf url:utf
10001 SMsgCode type:u8 code:i32
10004 SNewNotice
10005 CNotice
10005 SNotice notice:[noticeVO]
10010 CFeedback type:u8 content:utf
10010 SFeedback code:u8
10011 CDiamondshop platform:utf receipt:utf rand:i32 signature:utf
10011 SDiamondshop code:u8

11000 CZUMQLogin type:u8 rand:i32 sid:i16 platform:utf account:utf password:utf signature:utf
11000 SZUMQLogin status:u8 progress:u8 id:i32
11002 SCreate_role state:u8
11003 SGet_game_data diamond:i32 coin:i32 tollgateid:i32 tired:i32 bagequ:i16 bagprop:i16 bagmat:i16 arenaname:utf
      picture:u8 lucknum:i32 horn:i32 chattime:u8 tollgateprize:u8 verify:i32 level:u8 herotab:u8 viplev:u8
      firstpay:u8
11004 SGet_game_honor honor:i32
11005 SGet_game_coin coin:i32
11006 SGet_game_diamond diamond:i32
11007 CGet_tired
11007 SGet_tired tired:i32 num:i16 time:i32
11008 SGet_game_luck luck:i32
11009 SGet_game_horn horn:i32
11010 CSetGrowth growth:u8
11010 SSetGrowth code:u8
11011 SFunGuideData code:u8
11013 SSendGuideData value:u8 value1:u8
11014 CSetfunData id:u8 value:u8
11014 SSetfunData code:u8
11015 SSendFunData list:[funData]
11016 CPingSocket
11016 SPingSocket
11027 CBuy_tired
11027 SBuy_tired code:u8 tired:i32 num:i16
11103 SMatchUser code:u8
11104 CRetrieveAllData
11104 SRetrieveAllData code:u8
11111 CGetVerifyCode account:utf
11111 SGetVerifyCode code:u8
11112 CResetPassword account:utf verifyCode:i32 password:utf
11112 SResetPassword code:u8

13001 CAllgoods type:u8
13001 SAllgoods type:u8 equip:[EquipVO] props:[GoodsVO]
13003 CSetEquip aotoEquipVO:[AotoEquipVO]
13003 SSetEquip code:u8
13005 CStrengthen equid:i32 enId1:i32 enId2:i32 enId3:i32 pay:u8
13005 SStrengthen code:u8 equid:i32 level:u8 time:i16
13006 CStrengthenCD equid:i32
13006 SStrengthenCD code:u8 time:i16
13010 CEmbed equid:i32 gemid:i32
13010 SEmbed code:u8 equid:i32
13011 CUnembed equid:i32 gemid:i32
13011 SUnembed code:u8
13012 CForge ids:[forgeIds]
13012 SForge code:u8 ids:[forgeDoneIds]
13021 CShop id:i32
13021 SShop code:u8
13022 CGetMagicOrbs level:u8
13022 SGetMagicOrbs code:u8 level:u8 id:i32 type:i32
13024 CMagicOrbsState
13024 SMagicOrbsState magicOrbs:[magicOrbsStateVO]
13025 CJewelry id:i32 ids:[i32]
13025 SJewelry code:u8 level:i32 exp:i32
13026 SJewelryequ code:u8 level:i32 exp:i32
13027 CBags type:u8 line:u8 tab:u8
13027 SBags code:u8 tab:u8 bags:i16
13028 COversellItem tab:u8 ids:[i32]
13028 SOversellItem code:u8
13030 SDelGoods props:[DelGoodsVO]
13032 SOversellMagicOrbs code:u8
13040 CLuck_start
13040 SLuck_start code:u8 diamond:i32 pos:u8
13042 CLuck_rebate
13042 SLuck_rebate recent:[RebateRank]
13044 CLuck_rank type:u8
13044 SLuck_rank recent:[LuckRank]
13045 CLuckInitInfo
13045 SLuckInitInfo id:u8 luck:i32 values:i32
13051 SSend_sign code:u8
13052 CSign
13052 SSign code:u8 type:u8 days1:u8 days2:u8 days:[SignState]
13054 SOffset_sign code:u8 days1:u8 days2:u8 days:[OffsetState]
13056 CGet_sign day:u8
13056 SGet_sign code:u8 state:u8
13058 STollgateNotice id:u8
13059 CGet_tollgatePrize
13059 SGet_tollgatePrize code:u8 id:u8 type:u8
13062 CPictorialial
13062 SPictorialial herose:[Pictorial]
13064 CRolePictrue id:u8
13064 SRolePictrue code:u8
13066 CClientInfoStore type:u8 key:u8 value:utf
13066 SClientInfoStore code:u8 custom:utf
13067 CHerosoul type:u8
13067 SHerosoul code:u8 time:i32 coin_time:i32 lefttimes:u8 herosoul:[heroSoulList]
13068 CGetherosoul type:u8
13068 SGetherosoul code:u8 time:i32 num:u8 pos:u8 id:i32

14001 CEmbattle heroes:[HeroPosition]
14001 SEmbattle status:u8
14002 SGet_all_hero heroes:[HeroVO]
14010 CPurge heroid:i32
14010 SPurge code:u8
14015 SDeletehero heroes:[i32]
14019 SHerolock code:u8
14020 CSearchhero type:u8
14020 SSearchhero code:u8 cd:i32 heroes:[TavernHeroVo]
14022 CBuyhero id:i32
14022 SBuyhero code:u8
14023 CGivehero id:i32
14023 SGivehero code:u8
14025 SNewhero *HeroVO
14030 SAbsorb code:u8 heroid:i32 level:u8 exp:i32
14032 CHeroTab
14032 SHeroTab code:u8 num:u8
14034 CHeroDismissal id:i32
14034 SHeroDismissal code:u8
14036 CHeroPotion id:i32 mats:i32
14036 SHeroPotion code:u8 level:u8 exp:i32
14037 CHeroStar heroid:i32
14037 SHeroStar code:u8
14038 CIsHeroBuy
14038 SIsHeroBuy code:u8 heroes:[GateHero]
14039 CHeroBuy id:i32
14039 SHeroBuy state:u8

22002 CBattle type:u8 currentCheckPoint:i16 pos:u8
22002 SBattle tried:i32 currentCheckPoint:i16 success:u8 star:u8 battleHeroes:[battleHeroesVo]
      battleCommands:[BattleVo] upgrade:[UpgradeVo] equip:[EquipVOS] props:[GoodsVOS]
22010 SFb gate:i16 num:u8 time:i32 num2:u8
22014 SFbBuy code:u8 gate:i16 num:u8 num2:u8
22020 CFbNightmareInfo
22020 SFbNightmareInfo nightmareInfo:[NightmareInfo]
22021 CFbNightmare id:i16
22021 SFbNightmare code:u8

23001 SCreate_name code:u8
23004 CArena_init
23004 SArena_init rank:i32 point:i32 honor:i32 level:u8
23012 SArena_buy code:u8
23014 CArena_report
23014 SArena_report lists:[ReportList]
23015 CArena_rivalInfo
23015 SArena_rivalInfo number:u8 cd:i32 chance:u8 team1:u8 team2:u8 targets:[RivalInfo]
23016 CArena_rank
23016 SArena_rank lists:[RankList]
23017 SArena_Fightbonus code:u8
23018 CArena_bonus
23018 SArena_bonus active:[ActiveTarget]
23022 CArena_refresh
23022 SArena_refresh code:u8 time:i32 team1:u8 team2:u8 targets:[RefreshTarget]
23024 CArena_chance
23024 SArena_chance code:u8 num:u8
23025 CArena_RivalFightInfo id:i32 type:u8
23025 SArena_RivalFightInfo code:u8 messege:[RivalMessage]
23028 CRank_box
23028 SRank_box code:u8 gold:i32 honor:i32
23029 CCombat_box type:u8
23029 SCombat_box code:u8 gold:i32 honor:i32 point:i16
23033 SArena_result gold:i32 add_exp:i32 lev:u8 exp:i32
23035 SArena_RivalHero heroes:[RivalHeroVO]

24001 SAttain_send id:i32
24002 SAttaintoday_send id:i32 num:i32
24003 SAttaintoday id:i32 num:u8
24004 CAttain_get id:i32
24004 SAttain_get code:u8 id:i16 type:u8
24006 CAttain_init
24006 SAttain_init ids:[AttainInfo]
24008 SAttain_condition id:i32

25001 CStartFest
25001 SStartFest ids:[FestIds]
25002 CDiamondFest
25002 SDiamondFest code:i32 loadUrl:utf ratingUrl:utf ids:[FestValues]
25004 SBuyFest code:u8 items:[FestItem]
25030 CTamselShare id:u8
25030 STamselShare code:u8 id:u8 num:i32
25031 CTamselSharePrize id:u8
25031 STamselSharePrize code:u8 id:u8 num:i32
25032 CFirstPayStart
25032 SFirstPayStart code:u8
25033 CFirstPayPrize
25033 SFirstPayPrize code:u8
25034 CInviteGetPrize
25034 SInviteGetPrize code:u8 num:u8 state:u8
25035 CGrade
25035 SGrade code:u8
25036 CGradeGetPrize
25036 SGradeGetPrize code:u8
25038 CLoginGetPrize
25038 SLoginGetPrize code:u8 num:u8 state:u8
25040 CInviteVerify account:i32
25040 SInviteVerify code:u8
25041 CVerifyGetPrize
25041 SVerifyGetPrize code:u8
25044 CActivateKey key:utf
25044 SActivateKey code:u8
25046 CPayDouble
25046 SPayDouble doubleids:[i32]

26001 SMailNotice
26005 CMailList maxId:i32
26005 SMailList mail:[newMail]
26010 CGetMailItems id:i32
26010 SGetMailItems code:u8
26015 CDeleteMail id:i32
26015 SDeleteMail code:u8

27010 CChatSend type:u8 content:utf
27010 SChatSend code:u8
27020 SChat type:u8 id:i32 name:utf content:utf attr:u8

29010 CRankList type:u8
29010 SRankList type:u8 num:i32 lev:u8 ranks:[RankInfo]
29020 CRankHero id:i32
29020 SRankHero heroes:[rankHeroInfo]

33001 CColiseumRegister name:utf picture:u8
33001 SColiseumRegister code:u8
33004 SColiseumInit rank:i32 exp:i32 level:u8 wars:u8 chance:u8 cd:i32
33012 CColiseumBuy id:i32
33012 SColiseumBuy code:u8
33014 CColiseumReport
33014 SColiseumReport lists:[ColiseumReportList]
33024 CColiseumChance
33024 SColiseumChance code:u8 num:u8 wars:i32
33025 CColiseumRivalFightInfo id:i32 type:u8 index:i32
33025 SColiseumRivalFightInfo code:u8 id:i32 messege:[ColiseumRivalMessage]
33035 CColiseumRivalHero id:i32
33035 SColiseumRivalHero heroes:[ColiseumRivalHeroVO]
33037 CColiseumRankInfo
33037 SColiseumRankInfo rank:i32 exp:i32 level:u8 wars:u8 chance:u8 cd:i32 targets:[ColiseumRankInfo]
33040 SColiseumSend type:u8
33042 SColiseumPrizeSend diamond:i32 gold:i32 honor:i32

34010 CVideoRank tollgateid:i32
34010 SVideoRank videoRankInfo:[videoRankList]
34020 CVideoInfo tollgateid:i32 id:i32
34020 SVideoInfo heroes:[videoHeroes] videoData:[videoDataInfo]

35001 SVipSend code:u8
35010 CVipInfo
35010 SVipInfo lev:u8 diamond:i32 free:i32 chattime:u8 prize:u8 fast:u8 tired:u8 coli_buy:u8 fb_buy:u8
35020 CVipPrize
35020 SVipPrize code:u8

36001 SSendTask id:i32
36002 SOpenTask id:i32
36003 SUpdateTask id:i32 num:[TaskVal]
36004 CGetTask id:i32
36004 SGetTask code:u8
36005 CInitTask
36005 SInitTask ids:[TaskInfo]
36006 CPlatformShare id:u8
36006 SPlatformShare code:u8

ActiveTarget id:i32 name1:utf name2:utf
AotoEquipVO heroID:i32 seat:u8 equipID:i32
AttainInfo id:i32 num:i32 type:u8
battleHeroesVo pos:u8 hp:i32 power:i32
BattleTarget id:u8 hp:i32 state:u8 buffid:[i32]
BattleVo bout:u8 sponsor:u8 buffid:[i32] targets:[BattleTarget] skill:i32
ColiseumRankInfo pos:i32 id:i32 rid:i32 name:utf picture:u8 power:i32
ColiseumReportList id:i32 name:utf
ColiseumRivalHeroVO *HeroVO
ColiseumRivalMessage type:i32 level:i16 hp:i32 seat:i16 weapon:i32
DelGoodsVO id:i32 pile:u8
EquipVO id:i32 type:i32 equip:i32 level:u8 socketsNum:u8 sockets:[MagicBallVO] *Properties
EquipVOS id:i32 type:i32 equip:i32 level:u8 socketsNum:u8 sockets:[MagicBallVOS] *Properties
FestIds id:u8
FestItem tid:i32 num:u8
FestValues id:u8 val:i32 num:u8 state:u8
forgeDoneIds id:i32 type:u8
forgeIds id:i32
funData id:u8 value:u8
GateHero id:i32 state:u8
GoodsVO id:i32 type:i32 pile:u8 level:u8 exp:i32
GoodsVOS id:i32 type:i32 pile:u8 level:u8 exp:i32
HeroPosition id:i32 position:u8
heroSoulList pos:u8 id:i32 type:u8 rare:u8
HeroVO id:i32 type:i32 seat:u8 quality:u8 level:u8 exp:i32 foster:u8 *Properties seat1:i32 seat2:i32 seat3:i32
      seat4:i32 seat5:i32
LuckRank name:utf values:i32 sum:i32
MagicBallVO id:i32 value:i32
MagicBallVOS id:i32 value:i32
magicOrbsStateVO level:u8 state:u8
mailItems type:i32 num:i32 custom:i32
newMail id:i32 from:utf content:utf time:i32 items:[mailItems]
NightmareInfo id:i16 star:u8
noticeVO id:i32 msg:utf
OffsetState day:u8 state:u8
Pictorial id:i32
rankHeroInfo *HeroVO
RankInfo index:i32 attr:i32 id:i32 name:utf picture:u8 custom:i32
RankList index:i16 id:i32 name:utf exp:i16 fighting:i32
RebateRank name:utf reward_id:i32 reward_num:i32
ReportList id:i32 name:utf
RivalHeroVO *HeroVO
RefreshTarget id:i32 name:utf picture:u8 beat:u8
RivalInfo id:i32 name:utf picture:u8 beat:u8
RivalMessage type:i32 level:i16 hp:i32 seat:i16 weapon:i32
SignState day:u8 state:u8
TaskInfo id:i32 num:[TaskPlan] state:u8
TaskPlan type:i32 number:i32
TaskVal type:i32 number:i32
TavernHeroVo id:u8 type:i32 lock:u8 quality:u8 ravity:u8
UpgradeVo id:i32 level:u8 exp:i32
videoBattleTarget id:u8 hp:i32 state:u8 buffid:[i32]
videoDataInfo iswin:u8 videoHeroes:[videoHeroesVo] videoCommands:[videoVo] videoUpgrade:[videoUpgradeVo]
videoHeroes id:i32 type:i32 seat:u8 quality:u8 level:u8 exp:i32 *Properties seat1:i32 seat2:i32 seat3:i32 seat4:i32
videoHeroesVo pos:u8 hp:i32 power:i32
videoRankList name:utf power:i32 picture:u8
videoUpgradeVo id:i32 level:u8 exp:i32
videoVo bout:u8 sponsor:u8 buffid:[i32] targets:[videoBattleTarget] skill:i32
Properties hp:i32 attack:i32 defend:i32 puncture:i32 hit:i32 dodge:i32 crit:i32 critPercentage:i32 anitCrit:i32
      toughness:i32
)";

}  // namespace sandbox
