import type { Panels } from "../../../build/types/classes";

/** What must be there before a panel can show. */
export interface PanelRes {
  /** The name of its `LoadModule`, which some panels share. */
  readonly load: string;
  /** The group of the resource manifest. */
  readonly group: string;
  /** The package that holds the panel's components. */
  readonly pkg: string;
  /** Packages whose pieces the panel shows, too; their groups have the same names. */
  readonly also: readonly string[];
}

/** All panels, by package; the group is called like the package unless it is named. */
// biome-ignore format: several panels a line
const packages = [
  { pkg: "Test", also: ["Spare"], panels: ["TestMainPanel"] },
  { pkg: "Spare", panels: ["TipsViewDesPanel", "LabelTips", "WinDesPanel"] },
  { pkg: "Loader", panels: ["LoadingPanel"] },
  { pkg: "Main", group: "preload", panels: [
    "MainView", "MainDownIconView", "MainSceneFuNeiUI", "ActivityIconView", "MainVisitView", "MainSetView",
    "MainOfflinePanel", "MainAddGdpView", "MainSpeedTip",
  ] },
  { pkg: "UILibNew", group: "start", panels: ["ComFailureDialog", "ComViewHelpDialog", "NetReConnectTip"] },
  { pkg: "Guide", group: "preload", panels: ["GuideView", "GuideTip"] },
  { pkg: "AwardView", group: "preload", panels: ["AwardView"] },
  { pkg: "Suburb", panels: ["MainSceneFuWaiUI"] },
  { pkg: "Build", group: "estate", panels: ["MainSceneBuildUI"] },
  { pkg: "Build", panels: [
    "BuildCreateView", "BuildView", "BuildBankView", "BuildCreateUpView",
    "BuildDetailView", "BuildBuffTipsView", "BuildAppointView", "BuildInfoView", "SpecialBuildView",
    "BuildToolView", "BuildTradeView", "BuildTradeTipsView", "BuildStoreView", "BuildProductListView",
    "VisitRecordView",
  ] },
  { pkg: "Login", panels: ["LoginMainView", "LoginNoticeView", "AccountView", "LoginServerView"] },
  { pkg: "CreateRole", panels: ["CreateRoleMainView"] },
  { pkg: "Bag", panels: [
    "BagMainPanel", "BagDetailView", "BagCompView", "BagSelectView", "BagGetAccess", "BagBuyView",
  ] },
  { pkg: "Chat", panels: ["ChatMainView", "BlacklistView"] },
  { pkg: "Servant", panels: [
    "ServantMainView", "ServantIntroPanel", "ServantFosterPanel", "ServantGetPanel", "ServantTalentPanel",
    "ServantBreakPanel", "ServantPropertyDialog", "ServantEliminationDialog", "ServantLoveMainPanel",
    "ServantSkinPanel", "ServantVisitView", "ServantVisitDetailView", "ServantOtherInfoView",
    "ServantPowerChangedTips", "ServantUseItemPanel",
  ] },
  { pkg: "GM", panels: ["GMMainPanel"] },
  { pkg: "Pass", panels: [
    "PassMainView", "PassBargainPanel", "PassMapPanel", "PassMapDetails", "PassOneKeyTracePanel",
    "PassOneKeyResultPanel", "PassEventPanel", "PassEvnetNormalPanel", "PassEvnetOptionPanel",
    "PassEvnetAppointPanel", "PassAppointPanel", "PassTrafficPanel", "PassHeroBattlePanel",
    "PassVictoryPanel",
  ] },
  { pkg: "Pupil", also: ["Servant"], panels: ["PupilMainView", "PupilGiveName", "PupilAdultView"] },
  { pkg: "Pet", panels: [
    "PetMainView", "PetRecoveryView", "PetUpgradeView", "PetAwakeView", "PetAtlasView", "PetChangeView",
    "PetDetailView", "PetTips", "PetDescTips", "PetBossView", "PetBossRankView", "PetBossDetailView",
    "PetEffView", "PetVisitView", "PetGetView",
  ] },
  { pkg: "Achievement", panels: ["AchievementMainView", "SignMainView"] },
  { pkg: "Travel", also: ["Story"], panels: [
    "TravelMainPanel", "TravelGirlsView", "TravelMeetView", "TravelShijiaoView", "TraveHeroSelectView",
    "TravelGuizuSelectView", "TravelBuffView", "TravelGiftSelectView",
  ] },
  { pkg: "FamilyFriend", panels: [
    "FamilyFriendMainView", "FamilyFriendManagerView", "FamilyFriendWriteMailView",
    "FamilyFriendLettleHistoryView",
  ] },
  { pkg: "Guild", panels: [
    "GuildMainView", "GuildNoGuildView", "GuildCreateView", "GuildApplyListView", "GuildInfoView",
    "GuildApproveListView", "GuildLogView", "GuildMyInfoView", "GuildMemberView", "GuildFlagView",
    "GuildManagerView", "GuildChangeNameView", "GuildBuildView", "GuildJobView", "GuildJobRecordView",
    "GuildAppointView", "GuildYishitingView",
  ] },
  { pkg: "Story", panels: ["StoryMainView"] },
  { pkg: "SystemOpen", panels: ["SystemOpenView"] },
  { pkg: "Marry", panels: [
    "MarryMainPanel", "MarryRankView", "MarryProposalView", "MarryLocaListView", "MarrySussView",
    "MarrySelectPupilView", "MarryNoMarryView",
  ] },
  { pkg: "MoveHouse", panels: [
    "MoveHouseMain", "MoveHouseDetial", "MoveHouseReport", "MoveHouseList", "MoveHouseNoDataView",
  ] },
  { pkg: "MoveHouse", also: ["Battle"], panels: ["MoveHouseSussView"] },
  { pkg: "Task", panels: ["TaskMainView", "TaskCompleteView", "DailyTaskView", "TaskBranchView"] },
  { pkg: "Prison", panels: [
    "PrisonMainView", "PrisonPersuadeView", "PrisonHostageView", "PrisonPersuadeSussView",
    "PrisonHostageListView", "PrisonHostageRedeemView", "PrisonEventView", "PrisonLogView",
    "PrisonAchievementView", "PrisonFactoryView", "PrisonFactorySandView", "PrisonWorkerListView",
    "PrisonProductTipsView", "PrisonBuildView", "PrisonDecorateView", "PrisonBuildSussView",
    "PrisonDeadView", "PrisonEventStoryView", "PrisonGiftSelectView", "PrisonEventResultView",
    "PrisonCellView",
  ] },
  { pkg: "Senate", panels: [
    "SenateMainView", "SenateGuoceView", "SenateVishView", "SenateGuoceEffView", "SenateHouseView",
    "SenateRankView", "SenateAchievementView", "SenateShopView", "SenateWorshipView",
    "SenateExchangeSkinView", "SenateNewTiltleView", "GuoceAlertView", "SenateZCView",
  ] },
  { pkg: "Banquet", panels: [
    "BanquetMainView", "BanquetRecordView", "BanquetGuestView", "BanquetCreateView", "BanquetJoinView",
    "BanquetSceneView", "BanquetSelectGiftView", "BanquetOpenSelView",
  ] },
  { pkg: "Banquet", also: ["Battle"], panels: ["BanquetSussView", "BanquetEndView", "BanquetGetNewView"] },
  { pkg: "BosomFriend", panels: [
    "BosomMain", "BosomdetailsPanel", "BosomTalkHeartPanel", "BosomTalkOneResultPanel",
    "BosomTalkTenResultPanel", "BosomSkillMainView", "BosomGetPanel", "BosomPlayPanel", "BosomBeautyPanel",
    "BosomGetPupilPanel", "BosomBeautyDirectoryPanel", "BosomSkillDetailsPanel", "BosomPlayStartPanel",
    "BosomSkinPanel", "BosomConditionTestPanel", "BosomFriendVisitView",
  ] },
  { pkg: "BosomFriend", also: ["Servant"], panels: [
    "BosomFosterPanel", "BosomIntroducePanel", "BosomConditionPanel",
  ] },
  { pkg: "Role", panels: [
    "RoleMainView", "RoleSkinView", "RolePreviewView", "RoleUpLvlSucceedView2", "RoleRenameView",
    "RolePosView", "RoleDecorateView", "OtherPlayerInfoView", "RoleUpLvlView", "RoleTaskCompleteView",
  ] },
  { pkg: "Shop", panels: ["ShopMain", "ShopExchagenView", "ShopDoExchangeView", "ShopExchangeLuckPanel"] },
  { pkg: "Mail", panels: ["MailMain", "MailDetailsPanel"] },
  { pkg: "BusinessWar", panels: [
    "BusinessWarMainView", "BusinessWarAppoint", "BusinessWarPreWar", "BusinessWarResultView",
    "BusinessWarReport", "BusinessWarChallenge", "BusinessWarWinTotal", "BusinessWarTaxView",
    "BusinessWarTaxWinResult", "BusinessWarWantedView", "BusinessWarWantedDetails", "BusinessWarWantedRank",
    "BusinessWarWantedPreWar", "BusinessWarWantedAppoint", "BusinessWarQuickBattle",
    "BusinessWarQuickBattleAppoint", "BusinessWarQuickBattleResult", "BusinessWarWantedNewPreWar",
    "ChallengeSelectItemView", "BusinessBattlePanel",
  ] },
  { pkg: "Rank", panels: [
    "RankMainView", "RankDetailsPanel", "RankWorshipPanel", "RankGangWorshipPanel", "RankMain",
    "RankComDialog", "RankLimitRankPanel", "RankChangedPanel",
  ] },
  { pkg: "WeaveRoom", panels: [
    "WeaveRoomMainView", "WeaveAppointPanel", "WeaveRoomLockDialog", "WeaveTipsDialog",
  ] },
  { pkg: "WorldBoss", panels: [
    "WorldBossMainView", "WorldBossBattlePanel", "WorldBossAppoint", "WorldBossCallPanel", "HuntBoxPanel",
    "HuntBattlePanel", "WorldBossRankHuntPanel", "WorldBossEndPanel", "HuntBoxEffectPanel",
    "WorldBossResultPanel", "WorldBossBoxPanel", "HuntScenePanel", "HuntBoxRewardPanel",
  ] },
  { pkg: "LuckyLoot", panels: ["LuckyLootMainView"] },
  { pkg: "Inspection", panels: [
    "InspectionMainView", "InspectionDetailPanel", "InspectAllResultPanel", "InspectOneResultPanel",
  ] },
  { pkg: "Tips", panels: ["PlayerOperatePanel"] },
  { pkg: "Battle", panels: ["BattleMainView", "BattleEndView"] },
  { pkg: "LimitReward", panels: ["LimitRewardMainView"] },
  { pkg: "Market", panels: [
    "MarketMainView", "MarketContractView", "MarketSignView", "MarketTipsView", "MarketContractSucceed",
    "MarketProjectView", "MarketDetailView", "MarketFamousRank", "MarketReportView", "MarketBattleView",
    "MarketBattleFailView", "MarketProjectWin", "MarketProjectFail", "MarketTips2View",
    "MarketIntroduceView",
  ] },
  { pkg: "Employ", also: ["Servant", "BosomFriend"], panels: [
    "EmployMainView", "EmployManPanel", "EmployWomenPanel", "EmploytroducePanel", "EmployHeroIntroPanel",
    "EmployBosomIntroducePanel",
  ] },
  { pkg: "SevenDay", panels: ["SevenDayMainView"] },
  { pkg: "LimitRank", panels: [
    "LimitRankMainView", "LimitRankActPanel", "LimitRankRewardPanel", "LimitRankGuildDetailPanel",
    "LimitRankSelfPanel",
  ] },
  { pkg: "Fund", panels: ["FundWishBuyView"] },
  { pkg: "RecruitWealth", panels: [
    "EmpirePrevRewardPanel", "EmpireExpGetPanel", "EmpireOpenOrderPanel",
  ] },
  { pkg: "DigMine", panels: ["DigMineMainView", "DigMineRanKPanel", "DigMineWorshipPanel"] },
  { pkg: "Recharge", panels: ["RechargeMainView"] },
  { pkg: "Vip", panels: [
    "VipMainView", "VipBosomBeautyTipsPanel", "VipServantTalent", "VipServantTalentPanel",
  ] },
  { pkg: "Order", panels: ["OrderMainView", "OrderColorEggPanel"] },
  { pkg: "KingBulletin", panels: [
    "KingBulletinMainView", "KingBulletinInfoPanel", "KingBulletinRewardPanel", "KingBulletinPlayerPanel",
    "KingBulletinEmptyPanel", "KingBulletinFirstPanel",
  ] },
  { pkg: "LimitTimeGiftBag", panels: ["LimitTimeGBMainView"] },
  { pkg: "Reward", panels: ["RewardSmallPanel"] },
] as const;

/** Panels of `src/spare`, which players don't have. */
type SparePanel = "TipsViewDesPanel" | "LabelTips" | "WinDesPanel" | "LoadingPanel";

/** These are pages inside other panels, which show them. */
// biome-ignore format: several panels a line
type Page =
  | "BagCompView" | "PrisonDeadView" | "KingBulletinInfoPanel" | "KingBulletinRewardPanel"
  | "KingBulletinPlayerPanel" | "KingBulletinFirstPanel";

type Registered = (typeof packages)[number]["panels"][number];

/** The panels above that can be opened. A new class counts after the next build. */
export type PanelName = Exclude<Registered & keyof Panels, SparePanel | Page>;

/** Loads that several panels share, or that aren't named after their panel. */
// biome-ignore format: several panels a line
const loads: Readonly<Record<string, readonly Registered[]>> = {
  Test: ["TestMainPanel"],
  Main: ["MainView", "MainDownIconView", "MainSceneFuNeiUI", "ActivityIconView", "MainSpeedTip"],
  UILibNew: ["NetReConnectTip", "GuideView", "GuideTip", "AwardView"],
  Suburb: ["MainSceneFuWaiUI"],
  Build: ["MainSceneBuildUI"],
  Login: ["LoginMainView", "AccountView", "LoginServerView"],
  CreateRole: ["CreateRoleMainView"],
  Bag: ["BagMainPanel"],
  GM: ["GMMainPanel"],
  PassBargainPanel: ["PassMapPanel"],
  Task: ["TaskMainView", "TaskCompleteView", "DailyTaskView", "TaskBranchView"],
  Role: [
    "RoleMainView", "RoleSkinView", "RolePreviewView", "RoleUpLvlSucceedView2", "RoleRenameView",
    "RolePosView", "RoleDecorateView", "OtherPlayerInfoView", "RoleUpLvlView", "RoleTaskCompleteView",
  ],
  BusinessWar: [
    "BusinessWarMainView", "BusinessWarAppoint", "BusinessWarPreWar", "BusinessWarResultView",
    "BusinessWarReport", "BusinessWarChallenge", "BusinessWarWinTotal", "BusinessWarTaxView",
    "BusinessWarTaxWinResult", "BusinessWarWantedView", "BusinessWarWantedDetails", "BusinessWarWantedRank",
    "BusinessWarWantedPreWar", "BusinessWarWantedAppoint", "BusinessWarQuickBattle",
    "BusinessWarQuickBattleAppoint", "BusinessWarQuickBattleResult",
  ],
  RankDetailsPanel: ["RankComDialog"],
  Battle: ["BattleMainView", "BattleEndView"],
  LimitReward: ["LimitRewardMainView"],
  Market: [
    "MarketMainView", "MarketContractView", "MarketSignView", "MarketTipsView", "MarketContractSucceed",
    "MarketProjectView", "MarketDetailView", "MarketFamousRank", "MarketReportView", "MarketBattleView",
    "MarketBattleFailView", "MarketProjectWin", "MarketProjectFail",
  ],
  Fund: ["FundWishBuyView"],
};

const loadOf = new Map<Registered, string>(
  Object.entries(loads).flatMap(([load, panels]) =>
    panels.map((panel): [Registered, string] => [panel, load]),
  ),
);

export const PanelResCfg = new Map<string, PanelRes>();

for (const { pkg, panels, ...other } of packages) {
  const group = "group" in other ? other.group : pkg;
  const also = "also" in other ? other.also : [];
  for (const panel of panels) PanelResCfg.set(panel, { load: loadOf.get(panel) ?? panel, group, pkg, also });
}
