/** The names of all notifications, by the features that send and hear them. */
// biome-ignore format: several names a line
const names = [
  // Framework, lifecycle and shared views
  "Common_CloseFailure_View", "Com_Close_view", "Com_Open_view", "Com_Close_Reward_View",
  "UPDATE_DEBUG_LOG", "Comp_Bezier_Move_Finish", "REMOVE_ALL_LOADING_PANEL", "FREE_TIME_STATUS",
  "USER_QUICK_KEY", "UPDATE_SERVER_UNIXTIME", "UPDATE_PAUSE", "UPDATE_Resume",
  // Connection, login and server lists
  "SOCKET_IO_ERROR", "SOCKET_SUCCEED", "SOCKET_CLOSE", "KICK_ROLE", "UPDATE_LOGIN_DATA_STATUS",
  "SYNC_NOTICE_INFO", "SYNC_MY_SERVER_LIST", "SYNC_ALL_SERVER_LIST", "SYNC_SERVER_TYPE_LIST",
  "ROLE_INIT_FINISH", "REQ_ROLE_LOGIN", "UPDATE_LOGIN_SERVER", "RE_CONNECT_SUCCEED",
  "LINE_RESTORED", "SYNC_RANDOM_PLAYER_NAME",
  // Role data, profile and decorations
  "UPDATE_ROLE_VIP", "UPDATE_ROLE_GOLD", "UPDATE_ROLE_SILVER", "UPDATE_ROLE_knowledge",
  "UPDATE_ROLE_MONEYSPEED", "UPDATE_ROLE_LVL", "UPDATE_ROLE_ATTR", "UPDATE_ROLE_All", "UPDATE_ROLE_AWARD",
  "UPDATE_ROLE_REPUTATION", "UPDATE_CURR_SKIN_ID", "UPDATE_IDENTITY_SKIN_LIST", "UPDATE_FASHION_SKIN_LIST",
  "UPDATE_CITY_POS", "UPDATE_ROLE_HEAD_SELECT_STATUS", "SYNC_ROLE_ADORN_USE", "SYNC_RANDOM_NAME",
  "SYNC_RENAME_SUCCEED", "UPDATE_ROLE_KUANG_SELECT_STATUS", "SYNC_ROLE_ADORNING_ACTIVATE",
  "UPDATE_ROLE_CHAT_BG_SELECT_STATUS", "UPDATE_ROLE_TITLE_SELECT_STATUS", "SEE_OTHER_PLAYER_INFO",
  // Main screen, its bars and estate visits
  "Com_show_btn_visible", "NAVIGATION_CLICK", "CHANGE_TASK_VIEW_POS", "CHANGE_TASK_VIEW_POS_COMPLETE",
  "CHANGE_CHAT_VIEW_LAYOUT", "MAIN_TASK_VIEW_CHANGE_LAYER", "OTHER_VISTVIEW_CLOSE", "CHANGE_SCENE",
  "HIDE_ACTIVE", "HIDE_TOPUI", "OPEN_MAIN_DOWN_ICON", "HIDE_MAIN_LEFT_ICON", "HIDE_MAIN_LEFT_ICON_INMANOR",
  "HIDE_MAIN_RIGHT_ICON", "HIDE_MAIN_BUILD_TOOL", "HIDE_MAIN_BUILD_ICON", "SYNC_SPEED_DETAIL",
  "HIDE_OR_MAIN_VIEW", "UPDATE_MAIN_LEFT_ICON_MASK", "UPDATE_MAIN_RIGHT_ICON_MASK", "HIDE_OR_SHOW_FU_NEI",
  "PLAY_NOTICE_MSG", "GOTO_BUILDPOSTION", "CLOSE_TASK_DETAILS", "SYNC_VISIT_DATA",
  "SYNC_VISIT_DIANZAN_UPDATE", "SYNC_VISIT_LIST", "SYNC_MY_VISIT_PLUS", "UPDATE_MAINICONPOS",
  // Bag, items and shared widgets
  "Slider_Change", "UPDATE_ITEM", "UPDATE_STOREITEM", "UPDATE_EQUIPITEM", "UPDATE_QUICITEM", "INIT_BAGDATE",
  "RETURN_SELECTID", "Bag_DetailView_Use", "Bag_BuyView_BuySucceed", "BAG_UPDATE_REDPOINT", "ITEM_COMPOK",
  // Badges and feature unlocks
  "UPDATE_SYSTEM_OPEN", "UPDATE_SYSTEM_OPEN_EFF", "RedPoint_Update",
  // Buildings, roads, farm plots, products and ship orders
  "CLOSE_BUILD_TOOL_VIEW", "BUILD_UP_LVL_SUCCEED", "UPDATE_BUILD", "LOGIN_BUILD", "UPDATE_APPOINT_GUEST",
  "ADDGUY", "GOTOSCREEN", "BUILDGLOW", "UPDATE_BUILD_APPOINT", "UPDATE_BUILD_APPOINT_OFF", "READY_BUILD",
  "UNABLED_BUILD", "READY_BUILD_OK", "READY_BUILD_CANCEL", "READY_BUILD_MOVE", "EDIT_BUILD", "MOVE_MAP",
  "UPDATE_BUILD_SKIN", "UPDATE_BUILDICON_LABLE", "UPRECRUIT", "BUILD_REMOVE", "BUILD_FLIP",
  "BUILD_SET_EDIT_MODE_TRUE", "READY_PRODUCT", "SHOW_SIMPLEGUIDE", "Build_RedPoint_Update",
  "Build_PlayChengBao_Eff", "Build_AFTER＿PLOT＿END", "ADD_BUILD", "MOVE_BUILD", "MERGE_BUILD", "PROFIT_LIST",
  "PROFIT_SELL", "BUILD_CD_REDUCE", "BUILD_PROFIT", "UPDATE_BUILD_PROFIT", "UPDATE_BUILD_FLIP",
  "HIDE_TOOLVIEW", "CREATE_ROAD", "SAVE_CREATE_ROAD", "NOT_SAVE_CREATE_ROAD", "UPDATE_ROAD_LIST",
  "CREATE_ROAD_BEGIN", "CREATE_ROAD_END", "ADD_PRODUCT", "UPDATE_STORE_LIST", "REAP_PRODUCT", "REAP_PLANT",
  "REAP_PRODUCT_RETURN", "REAP_PRODUCTLIST_RETURN", "UPDATE_PRODUCT_CD", "REMOVE_PRODUCT", "SET_FASTBUILD",
  "PLANT_CROP", "Order_Info_Update", "Order_Update_NewOne", "Order_Not_Trade_Order",
  // Heroes, pets and recruitment
  "PetSpirit_Update", "SYNC_HERO_PET_DATA", "SYNC_SCRELATIONCONFIDANT", "PET_LIST_UPDATE",
  "PET_DATA_UPDATE", "PET_AWAKE_UPDATE", "PET_EQUIP_REQ", "PET_EQUIP_UPDATE", "PET_Get_UPDATE",
  "PET_BOSS_UPDATE", "PET_BOSS_RANK_UPDATE", "PET_LIST_VISIT_UPDATE", "PET_DO_GUIDE", "Pet_RedPoint_Update",
  "Servant_List", "Servant_Info_Update", "Servant_UpLevel_Succeed", "Servant_Activity_Update",
  "Servant_Skill_Update", "Servant_Money_Update", "Servant_Changed_Clothes", "Servant_Visit_List",
  "Servant_RedPoint_Update", "Servant_Sel_Skill", "Employ_Info_Update", "Employ_RedPoint_Update",
  "Employ_Woman_Show_Btn",
  // Confidants and the weave room
  "Bosom_Power_Update", "Bosom_List_Update", "Bosom_Update_Info", "Bosom_TalkHeart_Update",
  "Bosom_changed_BosomId", "Bosom_BeautyName_Up_Update", "Bosom_Skill_Item_Click",
  "BOSOM_LIST_VISIT_UPDATE", "BOSOM_Fate_Skill_UPDATE", "Bosom_BeautyDirect_Click", "Bosom_Activity_Update",
  "Bosom_Changed_Clothes", "Bosom_Act_New_Skill", "Bosom_Click_New_Skill", "Bosom_Click_New_Bosom",
  "Bosom_RedPoint_Update", "Bosom_Give_Item", "Bosom_Target_Info", "WeaveRoom_Update_Info",
  "WeaveRoom_Lock_Solt",
  // Descendants, marriage, allied families and travel
  "PUPIL_LIST_UPDATE", "PUPIL_DATA_UPDATE", "PUPIL_ADULT_NEXT", "PUPIL_ONEKEY", "PUPIL_SOLECHANGE",
  "PUPIL_CD_UPDATE", "UPDATEMARRYLIST", "UPDATE_MYSERVICELIST", "UPDATE_ALLSERVICELIST",
  "UPDATE_PLAYERLIST", "UPDATE_UNIONLIST", "UPDATE_QUERYROLEINFO", "UPDATE_RANK_LIST", "TRAVEL_UPDATE",
  "TRAVEL_RETURN", "TRAVEL_GIFTUPDATE", "TRAVEL_SPECIAL_EVENT", "TRAVEL_SELECTID", "TRAVEL_SHOW",
  "FRIEND_LIST_UPDATE", "FRIEND_LIST_DELUPDATE", "FRIEND_LIST_HISTORY",
  // Chapters
  "Pass_Info_Update", "Pass_Trade_Info", "Pass_Trade_Failure", "Pass_Inspire_Info", "Pass_Attack_Succeed",
  "Pass_Attack_Failure", "Pass_Close_Map", "Pass_Close_Bargain_Result", "Pass_OneKey_Trace",
  "Pass_OneKey_Stop", "Pass_OneKey_Inspire", "Pass_Main_Close", "Pass_Event_Update",
  "Pass_Appoint_View_Close", "Pass_Traffic_Update", "Pass_Meet_Event_Succeed", "Pass_Boss_Info_Update",
  "Pass_Reset_Hero_Data", "Pass_Event_Move_Finish", "Pass_Chapter_Over", "Pass_Hero_Attack",
  "Pass_Enemy_Move_Finish", "Pass_Inspire_Finger",
  // Tasks, achievements, sign-in, seven-day event, guide and story
  "SYNC_TASK_STATUS_COMPLETE", "CHECK_TASK_GUIDE_STATUS", "UPDATE_SIGN", "UPDATE_SIGN_AWARD",
  "UPDATE_ACHIEVEMENT", "OPEN_STORY", "STORY_PLAYING", "STORY_PLAYOVER", "UPDATE_TASK", "TASK_Item_Update",
  "UPDATE_GET_TASK_AWARD", "SNYC_DAILY_DATA", "TASK_ITEM_Glow", "SNYC_CASTLE_TASK",
  "UPDATE_TASK_BRANCH_COMPLET", "Story_View_Close", "Story_Dialog_Finish", "SevenDay_Base_Info",
  "SevenDay_Grad_Update", "SevenDay_Limit_Buy_Update", "SevenDay_IsClose_View", "SNYC_GUIDE_ID",
  "CHECK_TASK_GUIDE_EFF_STATUS", "CHECK_GUIDE_STATUS", "UPDATE_GUIDE_POS", "UPDATE_GUIDE_POS_ROLL",
  "UPDATE_GUIDE_BUILD_POS", "OPENING_ANI_COMPLETE", "CLOSE_TASK_TIP_MC", "CLOSE_TASK_GUIDE_MC",
  // Senate, ranks, king's bulletin and limited-time ranks
  "UPDATE_WISH_COUNT", "UPDATE_WISH_INFO", "UPDATE_SENATE", "UPDATE_MOBAI", "UPDATE_SENATE_ACH",
  "UPDATE_MOBAIREDPOINT", "UPDATE_INFORMATION", "Senate_Log_Update", "Rank_Update_Info",
  "Rank_Update_RedPoint", "Rank_Show_InfoView", "Rank_Guild_Member_Info_Rank", "Rank_One_Player_Info",
  "Rank_Last_Week_First_PlayerInfo", "Rank_Changed_Rank_Info", "LimitRank_Get_State_Update",
  "LimitRank_Settlement_State_Update", "King_Info_Update", "King_GetBox_Update", "King_Changed_Next",
  // Battles, business war and prison
  "PRISON_UPDATE", "PRISON_CANCEL", "PRISON_HOSTAGE_RETURN", "PRISON_HOSTAGE_UPDATE", "PRISON_BUILD_UPDATE",
  "UPDATE_PRISON_ACHIEVEMENT", "UPDATE_PRISON_WORKER", "UPDATE_LOG", "UPDATE_DECORATION",
  "UPDATE_DECORATION2", "UPDATE_PERSUADEINFO", "UPDATE_SCRETURNPERSUADE", "UPDATE_PRODUCTGET_INFO",
  "UPDATE_PRISONEVNET", "UPDATE_FACTORYLOG", "PRISON_HOSTAGE_DEAD", "PRISON_HOSTAGE_TO_FACTORYER",
  "PRISON_EFF", "PRISON_CLOSEPERSUADE", "BATTLE_START", "BATTLE_END", "BATTLE_NEXT_ROUND",
  "UPDATE_BATTLE_SKILL_BUFF", "UPDATE_BATTLE_FRAME", "UPDATE_BUSINESS_WAR_APPOINT",
  "UPDATE_BUSINESS_WAR_APPOINT_OFF", "SYNC_BUSSINESS_WAR_INSPIRE", "SYNC_BUSSINESS_WAR_INSPIRE2",
  "UPDATE_BUSINESS_WAR_REPORT", "UPDATE_BUSINESS_WAR_TAX_INFO", "UPDATE_BUSINESS_WAR_WANTED",
  "UPDATE_BUSINESS_WAR_WANTED_DETAIL", "UPDATE_BUSINESS_WAR_NEW_GONGGAO", "UPDATE_BUSINESS_WAR_GONGGAO",
  "UPDATE_BUSINESS_WAR_QUICK_TEAM", "SYNC_BUSSINESS_WAR_QB_INSPIRE", "UPDATE_SCCOMBATTLEGUESTSTATE",
  "Business_Created_Head_Loader", "Business_WarWinTotal_Clsoe", "Business_WarResultView_Clsoe",
  "Business_BattleView_Clsoe",
  // Market, houses and feasts
  "UPDATE_BANQUET_DATA", "UPDATE_BANQUET_LIST", "UPDATE_BANQUET_QUERY", "UPDATE_BANQUET_POPULARITY",
  "CLOSE_SELECT_GIFT", "UPDATE_BANQUET_RECORD_LIST", "UPDATE_BANQUET_RECORD_LIST2", "ADD_JOIN_BANQUET",
  "UPDATE_BANQUET_OPENLIST", "CLOSE_BANQUET_JOINVIEW", "UPDATE_MOVELIST", "UPDATE_MOVEPVPLIST",
  "UPDATE_REPORTLIST", "UPDATE_MANSION", "UPDATE_MOVEHOUSE_MOBAI", "CLOSE_SUSSVIEW",
  "SNYC_MAX_CONTRACT_COUNT", "SYNC_PROJECT_LIST", "SYNC_PROJECT_DETAIL_DATA", "SEE_MARKET_PLAYER_INFO",
  "SYNC_FAMOUS_RANK", "SYNC_MARKET_REPORT_DATA", "SYNC_MARKET_FIND_DATA", "SYNC_MARKET_SEAT_DATA",
  "SYNC_MARKET_RECORD_DATA", "SYNC_MARKET_PROJECT_ID_LIST", "SYNC_MARKET_DZ",
  // Guild, chat and mail
  "ADD_CHATMSG", "SWITCH_PRIVATEMSG", "UPDATE_BLACKLIST", "ENTER_SENDMSG", "CHAT_UPDATE_REDPOINT",
  "UPDATE_GUILD_INFO", "UPDATE_GUILD_LIST", "UPDATE_GUILD_MEMBERLIST", "UPDATE_GUILD_APPROVALLIST",
  "UPDATE_GUILD_LOG", "UPDATE_GUILD_FLAG", "UPDATE_GUILD_BUILD", "UPDATE_GUILD_BUILDGIFT",
  "UPDATE_GUILD_SIDEHUSTLE", "UPDATE_GUILD_SIDEHUSTLE_RANK", "UPDATE_GUILD_JOB_ONEKEY", "GUILD_JOB_PAID",
  "UPDATE_GUILD_YST", "Mail_Update_Info",
  // Purchases, shops, offers and timed activities
  "Shop_Update_Info", "SHOP_EXCHANGE", "UPDATE_ACT_LIST2", "UPDATE_ACT_LIST", "ACT_End_Update",
  "ACT_Start_Update", "ACT_Preview_Update", "ACT_One_Info", "ACT_EntryType_List",
  "UPDATE_LIMIT_AWARD_STATUS", "UPDATE_LIMIT_AWARD_ALL_STATUS", "UPDATE_LIMIT_AWARD_LIST_DETAILS",
  "LuckyLoot_Info_Update", "LuckyLoot_Result_Update", "Limit_Recharge_Gift_Bag_Update",
  "Limit_Recharge_OpenFlag_Update", "SYNC_FUND_DATA", "EmpireOrder_Update_Info", "EmpireOrder_Update_Task",
  "TenMillion_View_Close", "Recharge_Update_Info", "Vip_Update_Info", "Recharge_Recharge_Id_Update",
  "UPDATE_LIMIT_ICON_LIST", "LimitTime_Info_Update",
  // World boss, dig-mine game and inspection
  "World_Boss_Info_Update", "World_Boss_Battle_Result_Succeed", "World_Boss_Battle_Result_Failure",
  "World_Boss_Hurt_First_Update", "World_Boss_Hurt_Panel_Close", "World_Boss_BattleList_Update",
  "World_Boss_Hunt_Box_Update", "World_Boss_ShowPlayer_Update", "World_Boss_CallBack_Update",
  "World_Boss_Blood_Update", "World_Boss_Update_Time", "World_Boss_Update_Hero_Show",
  "World_Boss_Hunt_Reward_Close", "World_Boss_Hunt_Battle_Close", "Inspection_Info_Update",
  "Inspection_Count_Update", "Inspection_Module_Update", "Inspection_Close_ResultView",
  "DigMine_Update_Info", "DigMine_Attack_Update", "DigMine_Attack_Failure", "DigMine_GetItem_Update",
  "DigMine_DropOut_Success_Update", "DigMine_DropOut_Failure_Update", "DigMine_Map_Move_Finish",
  "DigMine_GM_Power_Update", "DigMine_Worship_Update", "DigMine_Start_Get_Goods",
] as const;

export type NotificationName = (typeof names)[number] | "PassBgRoadChanged" | "ROLE_UPDTE_LIST_HEIGHT";

/**
 * What a notification carries, if anything. The file that sends one declares it:
 *
 *     declare module "./AppConst" {
 *       interface NoticeBodies { PLANT_CROP: number }
 *     }
 */
export interface NoticeBodies {
  /** The class of the panel that came, went, or changed its visibility. */
  CHECK_GUIDE_STATUS: string;
  /** The name of the object that has arrived. */
  Comp_Bezier_Move_Finish: [name: string];
  /** The code of the key. */
  USER_QUICK_KEY: number;
}

/** Each constant holds its own name, so that code can write just that: `"UPDATE_ITEM"`. */
export const AppConst = Object.fromEntries(names.map((name) => [name, name])) as {
  readonly [Name in (typeof names)[number]]: Name;
};
