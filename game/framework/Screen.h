#pragma once
#include <string_view>

// The scenes and dialogs by the names of their classes, so that a feature opens another's screen without including it.
namespace Screen {

// Start and login.
inline constexpr std::string_view loginLoading = "LoginLoadingScene";
inline constexpr std::string_view login = "LoginScene";
inline constexpr std::string_view updateGame = "UpdateGameScene";
inline constexpr std::string_view gameLoading = "GameLoadingScene";
inline constexpr std::string_view selectServer = "SelectServerDlg";
inline constexpr std::string_view serverList = "ShowServerListDlg";
inline constexpr std::string_view userLogin = "UserLoginDlg";
inline constexpr std::string_view userRegister = "UserRegisterDlg";
inline constexpr std::string_view recoverPassword = "GetBackPasswordVerificationCodeDlg";
inline constexpr std::string_view resetPassword = "ResetPasswordDlg";

// Shared by all.
inline constexpr std::string_view message = "MsgDialog";
inline constexpr std::string_view confirm = "ResignDlg";
inline constexpr std::string_view tipPanel = "TipPanelDlg";
inline constexpr std::string_view fastBuy = "QorFastBuyComponent";
inline constexpr std::string_view goodsAward = "GetGoodsAwardEffectDia";
inline constexpr std::string_view heroInfo = "HeroSkillDialog";

// Settings.
inline constexpr std::string_view settings = "SystemSetDlg";
inline constexpr std::string_view gameMaster = "GmView";

// City and maps.
inline constexpr std::string_view city = "CityFace";
inline constexpr std::string_view welfare = "WelfareView";
inline constexpr std::string_view worldMap = "NewMainWorld";
inline constexpr std::string_view dungeonMap = "NewFbScene";
inline constexpr std::string_view dropPlaces = "NighteMareView";

// Formation and battle.
inline constexpr std::string_view formation = "EmBattleDlg";
inline constexpr std::string_view battleLoading = "LoadingScene";
inline constexpr std::string_view battle = "BattleScene";
inline constexpr std::string_view battleWon = "WinView";
inline constexpr std::string_view battleLost = "LostView";

// Heroes and tavern.
inline constexpr std::string_view heroHall = "HeroDialog";
inline constexpr std::string_view skillDescription = "SkillDesDialog";
inline constexpr std::string_view heroGallery = "PictureView";
inline constexpr std::string_view avatarChoice = "GamePhotoDlg";
inline constexpr std::string_view tavern = "TavernDialog";

// Goods, blacksmith, bag and orbs.
inline constexpr std::string_view itemInfo = "EquipInfoDlg";
inline constexpr std::string_view shop = "ShopDlg";
inline constexpr std::string_view equipOrForge = "GoodsEquipOrForgeDlg";
inline constexpr std::string_view betterEquipment = "GetBestEquipDlg";
inline constexpr std::string_view blacksmith = "BlacksmithDlg";
inline constexpr std::string_view bag = "PackDlg";
inline constexpr std::string_view bagConfirm = "PackTips";
inline constexpr std::string_view orbs = "MagicOrb";

// Arena, ladder and ranks.
inline constexpr std::string_view arena = "ArenaDlg";
inline constexpr std::string_view ladder = "QorPvpComponent";
inline constexpr std::string_view ladderRegistration = "ArenaCreateNameDlg";
inline constexpr std::string_view honorExchange = "ConvertPropsDlg";
inline constexpr std::string_view ranks = "QorRankListComponent";

// Mail and notices.
inline constexpr std::string_view mail = "EmailDlg";
inline constexpr std::string_view notices = "NoticeDlg";
inline constexpr std::string_view feedback = "FeedBackDlg";

// Guide.
inline constexpr std::string_view featureOpened = "DisparkDialog";

// Tasks and rewards.
inline constexpr std::string_view tasks = "TaskDialog";
inline constexpr std::string_view achievements = "AchievementDlg";
inline constexpr std::string_view signIn = "LoginRewardDlg";
inline constexpr std::string_view luckyStar = "LuckyStarDlg";
inline constexpr std::string_view strategy = "StrategyDlg";

// VIP, paying and activities.
inline constexpr std::string_view vip = "VipDlg";
inline constexpr std::string_view vipGift = "VipRewardDlg";
inline constexpr std::string_view payMethod = "AndroidPayView";
inline constexpr std::string_view myCardPay = "MyCardPayView";
inline constexpr std::string_view webPage = "StageWebDlg";
inline constexpr std::string_view activities = "ActivityDlg";
inline constexpr std::string_view invitationCode = "InputCode";

}  // namespace Screen

// The parameter of `Screen::vip`: the page that it opens on.
namespace VipPage {
inline constexpr int levels = 0;
inline constexpr int charge = 1;
}  // namespace VipPage

// The tabs that screens open on: the hall takes the number itself, the other two take it as the first of a list.
namespace HallTab {
inline constexpr int equipment = 0, advance = 2;
}  // namespace HallTab

namespace BlacksmithTab {
inline constexpr int equip = 0, forge = 1, strengthen = 2, inlay = 3;
}  // namespace BlacksmithTab

namespace OrbsTab {
inline constexpr int composite = 1, swallow = 2;
}  // namespace OrbsTab
