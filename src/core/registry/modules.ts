import type { CtrlName } from "../module/CtrlConst";

/** One feature: its controllers, and the messages of the server that each of them receives. */
export interface ModuleRow {
  readonly name: string;
  readonly ctrls: readonly CtrlName[];
  readonly msgs: readonly string[];
}

/** In the order in which they are made and receive messages; the login's come first, before the game's script. */
// biome-ignore format: several messages a line
export const modules: readonly ModuleRow[] = [
  { name: "CreateRoleModule", ctrls: ["CreateRoleCtrl"], msgs: [
    "SCLogin", "SCCreateRole", "SCNameInCreateRole",
  ] },
  { name: "LoginModule", ctrls: ["LoginCtrl"], msgs: [
    "SCTip",
  ] },
  { name: "RoleModule", ctrls: ["RoleCtrl"], msgs: [
    "SCRoleData", "SCUpdateRoleStatu", "SCHeartBeat", "SCSilver", "SCGetDailyReward", "SCUpgradeLevel",
    "SCChangeSkin", "SCActiveSkin", "SCUpdateIdentitySkin", "SCOfflineProfit", "SCUpdateLocation",
    "SCUpdateAdorning", "SCRandomName", "SCUpdateRoleName", "SCActivityAdorning", "SCShowOtherData",
    "SCKickRoleOffline", "SCCastleInfo", "SCreturnVipLevel",
  ] },
  { name: "MainModule", ctrls: ["MainCtrl"], msgs: [
    "SCMonSpeedDetail", "SCVisiting", "SCThumbUpOrMischief", "SCVisitedPeople",
    "SCThumbUpOrMischiefMessage", "SCVisitPlus", "SCRareAnimalObj", "SCRelationConfidant",
  ] },
  { name: "BagModule", ctrls: ["BagCtrl"], msgs: [
    "SCGetItemList", "SCAddItem", "SCDelItem", "SCUpdateItem", "SCUseItem", "SCGMCmd", "SCReward",
    "SCItemMix", "SCCardChangeItem",
  ] },
  { name: "BanquetModule", ctrls: ["BanquetCtrl"], msgs: [
    "SCBanquetModuleData", "SCAllBanquet", "SCJoinBanquet", "SCCreateBanquetInConsumeItem",
    "SCBanquetRecoil", "SCSaveQuickJoinInBanquet", "SCBanquetMessage", "SCBanquetPopularity",
    "SCJoinInBanquetWho", "SCCalcBanquet", "SCBanquetRoleJoinInData", "SCCreateBanquetObj",
    "SCBanquetObjList",
  ] },
  { name: "ChatModule", ctrls: ["ChatCtrl"], msgs: [
    "SCChat", "SCChatOldMsg", "SCAddBlack", "SCBlackList", "SCDelBlack", "SCSysMessage", "SCnoticeInfo",
    "SCnoticeInfo2popUp",
  ] },
  { name: "ServantModule", ctrls: ["ServantCtrl"], msgs: [
    "SCDgList", "SCActiveDg", "SCUpgradeDgLv", "SCBreakthroughDg", "SCUpgradeDgAbLv", "SCDgRefined",
    "SCDgUpdate", "SCDgUpLvFashion", "SCDgChangeFashion",
  ] },
  { name: "PassModule", ctrls: ["PassCtrl"], msgs: [
    "SCStageMsg", "SCExplore", "SCCutBossHitPoint", "SCAttackEnemy", "SCPendingEventRedHot",
    "SCProcessPendingEvent", "SCPendingEventList", "SCSendNewUnlock", "SCChangeImage", "SCProcessAllEvent",
    "SCCreateNewEvent", "SCPayRewardInAuto", "SCResetAlreadySelectDg",
  ] },
  { name: "BuildModule", ctrls: ["BuildCtrl", "OtherBuildCtrl"], msgs: [
    "SCUpdateMole", "SCRemoveMole", "SCGetOthersBuildingList", "SCGetBuildingList", "SCUpgrade",
    "SCRecruit", "SCAppointGuest", "SCBuildBuilding", "SCMoveBuilding", "SCMergeBuilding", "SCProfitList",
    "SCProfitTrade", "SCBuffList", "SCBuildSpeedUp", "SCOneKeyMerge", "SCOpenBuildingId",
    "SCGetBuildingProfit", "SCFlipBuilding", "SCUnlcokNewFog", "SCUpdateBuildingData", "SCProduce",
    "SCRemoveMapProItem", "SCGetProItem", "SCGetStoreItemList", "SCRemoveStoreItem", "SCPlant",
    "SCOneKeyGetProItem", "SCGetMapPath", "SCSaveMapPath", "SCUpdateMapPath", "SCUnlockFogMission",
    "SCQuickBuild", "SCActiveBuilding",
  ] },
  { name: "AchievementModule", ctrls: ["SignCtrl", "AchievementCtrl"], msgs: [
    "SCSignInData", "SCSignIn", "SCAchievementData", "SCReceAchievement",
  ] },
  { name: "PupilModule", ctrls: ["PupilCtrl"], msgs: [
    "SCPupilSoltList", "SCNameGiving", "SCEducation", "SCUseItemRecovery", "SCAdult",
  ] },
  { name: "PrisonModule", ctrls: ["PrisonCtrl"], msgs: [
    "SCreturnPrisonInfo", "SCreturnSendHostageRequest", "SCreceiveHostageRequest", "SCreturnOperateHostage",
    "SCreturnPersuade", "SCreturnAllHostage", "SCreturnReceiveRansom", "SCpowDeath", "SCreturnFactoryInfo",
    "SCreturnLog", "SCreturnProduct", "SCreturnWorkerInfo", "SCreturnSendWorker", "SCreturnfactoryUpgrade",
    "SCreturnSuccessInfo", "SCreturnReceiveSuccess", "SCreturnPersuadeInfo",
    "SCreturnFinishedDecorationIds", "SCreturnPrisonUpgrade", "SCreturnBuildingDecoration",
    "SCreturnOperateEvent", "SCreturnFactoryLog", "SCupdateEvent", "SCretuenPowOld",
  ] },
  { name: "TravelModule", ctrls: ["TravelCtrl"], msgs: [
    "SCTravelDate", "SCTravel", "SCFriendReceivedGift", "SCFriendGiveGift", "SCUpdateFriendGiveGift",
    "SCProcessSpecialEvent", "SCAllGiveAndReveived", "SCTravelBuff",
  ] },
  { name: "GuildModule", ctrls: ["GuildCtrl"], msgs: [
    "SCGangList", "SCGangMessage", "SCGangMemberList", "SCApprovalList", "SCApprovalJoinInApplication",
    "SCCreateGang", "SCKickMember", "SCClearGangMessage", "SCDissolutionGang", "SCJoinInGang",
    "SCAppointment", "SCUpdateGangMessage", "SCGangLog", "SCExitGang", "SCtransferPresident",
    "SCGangConstructDate", "SCReceivedGangConstructReward", "SCSideHustleData", "SCManagement",
    "SCSideHustleRoleDateStruct", "SCGetAssmeblyHallDate", "SCReplaceDg",
  ] },
  { name: "FamilyFriendModule", ctrls: ["FamilyFriendCtrl"], msgs: [
    "SCGetFriendList", "SCDissolutionFriend", "SCSendLetter", "SCSendLetterToOther",
    "SCDissolutionFriendOther", "SCReadLetter",
  ] },
  { name: "StoryModule", ctrls: ["StoryCtrl"], msgs: [] },
  { name: "SystemOpenModule", ctrls: ["SystemOpenCtrl"], msgs: [
    "SCSysOpenId", "SCUpdateSysOpenId",
  ] },
  { name: "MarryModule", ctrls: ["MarryCtrl"], msgs: [
    "SCPuilUnmarriage", "SCAllProposalList", "SCProposalTo", "SCUnitMarriageTo", "SCToProposalToMe",
    "SCOpenOrCloseReuseProposalRequir", "SCGetMarriagePlayerList", "SCQueryRoleMessageByRoleId",
    "SCunionProposalListResult", "SCGetRankMessage",
  ] },
  { name: "MoveHouseModule", ctrls: ["MoveHouseCtrl"], msgs: [
    "SCMansionList", "SCGetBuyMansionList", "SCBuyMansion", "SCMansionFightReport",
    "SCHousemovingReportRoundup", "SCWorshipSb", "SCReadHousemovingReportRoundup",
  ] },
  { name: "SenateModule", ctrls: ["SenateCtrl"], msgs: [
    "SCpetitionResult", "SCworshipResult", "SCallSenateInfo", "SCcurrentBuffInfo", "SCsenateBuff",
    "SCsenateAchievementResult", "SCwhenRoleGetSenateTitleId", "SCredDotForSenate",
    "SCdistributeInformation", "SCdistribute", "SCdistributeRewardReturn", "SCreturnDistributeLog",
  ] },
  { name: "PetModule", ctrls: ["PetCtrl"], msgs: [
    "SCRareAnimals", "SCTrainRareAnimal", "SCUpLvRareAnimal", "SCReleaseRareAnimal", "SCEquitRareAnimal",
    "SCRemoveRareAnimal", "SCReplaceSkill", "SCSurmountRareAnimal", "SCGetRareAnimal", "SCBeastkingGet",
    "SCBeastkingRank",
  ] },
  { name: "TaskModule", ctrls: ["TaskCtrl"], msgs: [
    "SCMissionList", "SCDailyData", "SCDailyReward", "SCGetAward", "SCFinishDaily",
    "SCreturnBranchMissionIdList", "SCdeleteMission",
  ] },
  { name: "BosomModule", ctrls: ["BosomCtrl"], msgs: [
    "SCBeautyList", "SCTalkHeart", "SCknowBeauty", "SCGiveGift", "SCRecoverySpiritProcess",
    "SCUpBeautyEarnSkill", "SCUpFateSkill", "SCSendSkill", "SCPlay", "SCUpBeautyGoodName", "SCCreatePupil",
    "SCUpdateConfidantDate", "SCGetOrUpConfidantFashion", "SCChangeConfidantFashion", "SCGetNobleTarget",
  ] },
  { name: "ShopModule", ctrls: ["ShopCtrl"], msgs: [
    "SCShopData", "SCBuyGoods",
  ] },
  { name: "MailModule", ctrls: ["MailCtrl"], msgs: [
    "SCGetMailList", "SCRece", "SCAllRece", "SCDelMail", "SCAllDelMail", "SCOpenMail", "SCNewMail",
    "SCMailRedDot",
  ] },
  { name: "BusinessWarModule", ctrls: ["BusinessWarCtrl"], msgs: [
    "SCComBattleGuestState", "SCComMatch", "SCBattleInspire", "SCComFight", "SCComFightReportRoundup",
    "SCComFightReport", "SCTaxOffice", "SCTaxUpgrade", "SCDrawSilver", "SCGetWantedList",
    "SCGetWantedDetail", "SCChase", "SCPublishWanted", "SCChallengeNotice", "SCGetChallengeList",
    "SCGetGuestTeamList", "SCInspireTeam", "SCQuickFight", "SCNextInspireCost",
    "SCReadComBattleReportRoundup",
  ] },
  { name: "RankModule", ctrls: ["RankCtrl"], msgs: [
    "SCGetRankNoOneMessage", "SCGetRankMessage", "SCWorship", "SCSendRedHot", "SCDonateInRank",
    "SCRankDataPrivate", "SCRankLastRankOne", "SCLastRankUpdate",
  ] },
  { name: "WeaveRoomModule", ctrls: ["WeaveRoomCtrl"], msgs: [
    "SCBlackHouseDate", "SCConfidantMoving", "SCBlackHouseReceivedProduct", "SCUnlockBlackHouseSpace",
  ] },
  { name: "WineFloorModule", ctrls: ["WineFloorCtrl"], msgs: [] },
  { name: "ActivityModule", ctrls: ["ActivityCtrl"], msgs: [
    "SCActivityList", "SCOpenActivity", "SCCloseActivity", "SCPreviewActivity", "SCActivityData",
    "SCModuleBindingActivityData",
  ] },
  { name: "WorldBossModule", ctrls: ["WorldBossCtrl"], msgs: [
    "SCHuntingData", "SCActtackBoss", "SCRankNoOneDamage", "SCHuntUpdateHeplerList", "SCHuntingBoxReward",
    "SCHuntingBoxRecoil", "SCIntoWorldBossModule", "SCReplaceRoleWhenWorldBoss", "SCUpdateCanCallState",
    "SCUpdateWorldHitPoint", "SCDgNewStateInWorldBoss", "SCWorldBossRewardBox",
  ] },
  { name: "LimitRewardModule", ctrls: ["LimitRewardCtrl"], msgs: [
    "SCrewardModuleResult", "SConeTargetResult",
  ] },
  { name: "LuckyLootModule", ctrls: ["LuckyLootCtrl"], msgs: [
    "SCrealTimeRecordingOrLuckyValue", "SCresultOfLottery",
  ] },
  { name: "MarketModule", ctrls: ["MarketCtrl"], msgs: [
    "SCMaxContractCount", "SCContractProject", "SCProjectDetail", "SCProjectList", "SCChallenge",
    "SCFamousRank", "SCReportList", "SCSearch", "SCDefeatTip", "SCProjectFinish", "SClikeLastWeekResult",
  ] },
  { name: "InspectionModule", ctrls: ["InspectCtrl"], msgs: [
    "SCDonationInfo", "SCmoduleUpgradeResult", "SCAllModuleInfo",
  ] },
  { name: "EmployModule", ctrls: ["EmployCtrl"], msgs: [
    "SCactivationGoodsResult",
  ] },
  { name: "ServenDayModule", ctrls: ["SevenDayCtrl"], msgs: [
    "SCSeventDayData", "SCBuyLimitGood", "SCReceivedGrad", "SCSevenDayTime",
  ] },
  { name: "LimitRechargeModule", ctrls: ["LimitRechargeCtrl"], msgs: [
    "SCLimRechargeResult", "SClimRechargeOneTargetResult", "SCfirstChargeStatus", "SCrecharge2Module",
  ] },
  { name: "LimitRankModule", ctrls: ["LimitRankCtrl"], msgs: [
    "SCReceivedReward", "SCLimitReceivedData", "SCActivityStateInCalc",
  ] },
  { name: "FundModule", ctrls: ["FundCtrl"], msgs: [
    "SCallFundInfoResult", "SCfundOneTargetResult",
  ] },
  { name: "RecruitWealthModule", ctrls: ["RecruitWealthCtrl"], msgs: [
    "SCSecretVolumeData", "SCGetSvReward", "SCBuyHightSv", "SCSvMissionData", "SCMillioinTarIntoClose",
  ] },
  { name: "GuideModule", ctrls: ["GuideCtrl"], msgs: [
    "SCreturnState", "SCneedPlay", "SCreturnRecord", "SCStoryNode",
  ] },
  { name: "RedPointModule", ctrls: ["RedPointCtrl"], msgs: [
    "SCRedDotList", "SCCheckModuleRedDot",
  ] },
  { name: "DigMineModule", ctrls: ["DigMineCtrl"], msgs: [
    "SCMiningData", "SCAttackTitle", "SCUpdateRowData", "SCReceivedTile", "SCMoveTileReward",
    "SCUpdateEnry", "SCWorshipMiningRank",
  ] },
  { name: "RechargeAndVipModule", ctrls: ["RechargeAndVipCtrl"], msgs: [
    "SCRecharge", "SCgetVipRewardResult", "SCreturnVipInfo", "SCRechargeGoodsIdList",
  ] },
  { name: "OrderModule", ctrls: ["OrderCtrl"], msgs: [
    "SCShipOrderList", "SCUpdateOrderMissionState", "SCResetNewShipOrder", "SCGetReward", "SCTrade",
    "SCUpdateOrder", "SCHaveTradeOrder",
  ] },
  { name: "KingBulletinModule", ctrls: ["KingBulletinCtrl"], msgs: [
    "SCNewspaper", "SCNewspaperReadReward",
  ] },
  { name: "LimitTimeModule", ctrls: ["LimitTimeGBCtrl"], msgs: [
    "SCLimitPage", "SCBuyLimitPage",
  ] },
];
