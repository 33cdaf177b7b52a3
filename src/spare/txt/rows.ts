// biome-ignore-all format: a table reads best as a block
import { CItem } from "../../data/tables";
import { flag, listed, number, numbers, pairs, TableBase, text, texts } from "./TableBase";

// The row classes of the tab-separated tables, each named after its table. Fields stand in the order of the columns.

export class ChapterBasicConfig extends TableBase {
  ID = number(); chapter_id = this.ID; chapter_name = text(); city_id = number(); inspire_cost = number();
  item_cost = number();
}
export class ChapterBossConfig extends TableBase {
  ID = number(); boss_id = this.ID; name = text(); boss_photo = text(); talk1 = text(); talk2 = text();
  talk3 = text();
}
export class ChapterConfig extends TableBase {
  ID = number(); id = this.ID; chapter_id = number(); section_id = number(); node_id = number();
  boss_id = number(); event = text(); reward = numbers(); cost_type = number(); cost_basic = number();
  earn = number();
}
export class ChapterMapConfig extends TableBase {
  ID = number(); city_id = this.ID; city_name = text(); scene = text(); chapter_building = text();
  city_icon = text(); desc = text();
}
export class ExchangeShopCFG extends TableBase {
  ID = text(); ShopType = text(); TabType = text(); ItemID = text(); ItemNum = text(); ItemBind = text();
  AttrType = texts(); AttrVal = texts(); Sort = text(); BuyMax = text();

  count = 0;

  getIsExchange(): boolean { return false; }
  getText(): string { return ""; }
  get isLimit(): boolean { return Number(this.BuyMax) > 0; }
  get itemCfg(): Readonly<CItem> | null { return CItem.take(this.ItemID); }
}
export class FamilyNameCFG extends TableBase { ID = text(); Family = text(); NoFirst = flag(); }
export class FirstNameCFG extends TableBase { ID = text(); Male = text(); Female = text(); }
export class GuestConfig extends TableBase {
  ID = number(); id = this.ID; keyId = number(); name = text(); quality = number(); job = number();
  painting = number(); head = number(); intelligence = number(); skill = listed(); sideline = listed();
  gift = listed(); giftSkill = listed(); confidant = listed(); manor = listed(); skinGroup = listed();
  creatItem = listed(); dec = text();
}
export class GuestLvConfig extends TableBase {
  ID = number(); lv = number(); earn = number(); lvUpCost = number(); breakCost = pairs(); lvLimit = number();
  intelligence = number();
}
export class InspireConfig extends TableBase {
  ID = number(); inspire_name = text(); cost_type = number(); inspire_times = number();
  inspire_effect = number();
}
export class MallCFG extends TableBase {
  ID = text(); Position = text(); Type = text(); ItembaseID = text(); ItemNum = text(); MoneyKind = text();
  Money = text(); MarvoMoney = text(); Sale = text(); MarvoSale = text(); StarLv = text(); EndLv = text();
  StartTime = text(); EndTime = text(); MaxCount = text(); ActMaxCount = text(); IsBindKind = text();
  MallNoShow = flag(); CanMoreBuy = flag(); PrivilegeCardLv = text(); Exclude = text(); Welfare = flag();
  ActivityType = text(); ActivityId = text(); QuickBuyType = text(); QuickBuyNum = text(); StartLvR2 = text();
  EndLvR2 = text(); NameColor = text(); EffectName = text();
}
export class MapEnterConditionCFG extends TableBase {
  ID = text(); ConType = text(); Val1 = text(); Val2 = text(); Val3 = text();
}
export class OnlineRewardCFG extends TableBase {
  ID = number(); OpenDay = number(); Type = number(); Time = number(); ItemID = numbers();
  ItemCount = numbers(); ItemBindType = numbers();

  stateBool: boolean | null = null;

  onInit(): void { this.reset(); }
  reset(): void { this.stateBool = null; }
}
export class ProgressLvConfig extends TableBase {
  ID = number(); giftSkill = listed(); earn = number(); earnPercent = number();
}
export class ShieldCFG extends TableBase { ID = text(); Word = text(); }
export class SignCFG extends TableBase {
  ID = number(); OpenDay = number(); CheckID = number(); Count = number(); Type = number(); Sort = number();
  ItemID = numbers(); ItemCount = numbers(); ItemBindType = numbers();
}
export class SkillGiftConfig extends TableBase {
  ID = number(); id = this.ID; skillGroup = number(); type = number(); skillName = text(); icon = text();
  lv = number(); lvUPCost = pairs(); quality = pairs(); dec = text(); progressLv = number();
}
export class TaskClientCFG extends TableBase {
  ID = text(); Name = text(); TypeName = text(); Sort = text(); Day = text(); LvR = text(); ZhanLv = text();
  FaLv = text(); DaoLv = text(); UnitId = text(); MaxCount = text(); PreID = text(); PreTaskType = text();
  NeedPreFinish = flag(); AssistTextArr = texts(); AssistParam = texts(); AssistFuncIDArr = texts();
  AssistFuncParamArr = texts(); H5AssistTextArr = texts(); ExitCheck = flag();
}
export class TaskGuideCFG extends TableBase {
  ID = text(); Name = text(); Type = text(); TypeName = text(); Sort = text(); Day = text(); MaxDay = text();
  LvR = text(); Lv = text(); Lv2 = text(); Lv3 = text(); ClientFunctId = text(); ClientFuncParams = texts();
  CrossServerType = texts();
}
export class TaskTypeCFG extends TableBase {
  ID = text(); MissionID = text(); Name = text(); Sort = text(); MaxCount = text(); IsRepeat = flag();
}
export class TipsCFG extends TableBase { ID = text(); des = text(); }
export class UnitCFG extends TableBase {
  ID = text(); Name = text(); UnitColor = text(); EditDir = text(); Type1 = text(); Type2 = text();
  Type3 = text(); Type4 = text(); VipUpgrade = texts(); UnitTeam = text(); UnitGroup = text(); Level = text();
  AttrID = text(); SimpleDropID = text(); ShowItemTeamMin = text(); BuffID = texts(); HeadIcon = text();
  Clothes = text(); Clothes2 = text(); Weapon = text(); Wing = text(); Shadow = text(); TitleID = text();
  UpIcon = text(); PrefixComparison = text(); Difficulty = text(); Integral = text();
  BossInfoHeadType = text(); ReliveNoticeType = text(); MonsterInMapID = texts(); PointID = text();
  CFuncID = text(); CFuncParam = texts(); CanSpeak = flag(); Dialog = text(); Dialog2 = text();
  RandDialog = texts(); ShowNpcDialog = flag(); BornKind = text(); DealyShowTime = text();
  ClickState = text(); CollectResID = text(); Dis = text(); PlayEffect = text(); PlayEffect2 = text();
  IsClickAttack = flag(); BornCantMouse = flag(); ShowDamage = flag(); IsPerson = text(); ShowJob = text();
  BeAtkShake = flag(); HideSelect = flag(); SortBottom = flag(); HeadInfoPos = text(); AtkTargetTeam = text();
}
export class VIPDisplayCFG extends TableBase {
  ID = text(); Name = text(); Icon = text(); Vip1 = text(); Vip2 = text(); Vip3 = text(); Vip4 = text();
  Vip5 = text(); Vip6 = text(); Vip7 = text(); Vip8 = text(); Vip9 = text(); Vip10 = text(); Vip11 = text();
  Vip12 = text(); Vip13 = text(); Vip14 = text(); Vip15 = text();
}
export class WeekSignAwardCFG extends TableBase {
  ID = number(); MinDay = number(); MaxDay = number(); WeekDay = number(); ItemId = numbers();
  ItemCount = numbers(); BingType = numbers();
}

export { SkillCFG } from "./SkillCFG";
export { VIPCFG } from "./VIPCFG";
