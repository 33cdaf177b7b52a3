import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { rowsOf } from "../../data/rows";
import { CAdorning, CIdentity, CIdentityGrade, CIdentitySkin } from "../../data/tables";
import { DAY_MS } from "../../platform/time/units";
import type { proto } from "../proto";
import { EAttrType } from "./EAttrType";
import type { ERoleSex } from "./ERoleSex";
import { RoleProfile } from "./RoleProfile";
import { type WornLook, wornLook } from "./wornLook";

declare module "../../core/App" {
  interface SharedObjects {
    /** The player's own role. */
    roleData: RoleModel;
  }
}

type Grade = InstanceType<typeof CIdentityGrade>;
type SkinRow = InstanceType<typeof CIdentitySkin>;
type Adorning = InstanceType<typeof CAdorning>;

const IDENTITY_SKIN = 1;
const LEVELLED_SKIN = 2;
/** The system whose badge stands for a level-up of the identity. */
const IDENTITY_UP = 20;

/** The player's own role as the server last described it. Some fields send a notification when they are set. */
export class RoleModel extends RoleProfile implements WornLook {
  id = "";
  name = "";
  simpleRoleData: proto.SimpleRoleData | undefined;

  /** The level that the server told before its last one; both may be the same. */
  lastRoleLv = 0;
  identityGradeVO: Grade | null = null;
  /** All grades, the lowest first. */
  allIdentityGradeArr: readonly Grade[] = [];

  /** Grows every second, so setting it sends no `UPDATE_ROLE_SILVER`: the caller does that where it is due. */
  silver = 0;
  /** The day's reward for the identity waits to be claimed. */
  isCanAward = false;
  /** Seconds. */
  offlineTime = 0;
  offlineMoney = 0;
  /** True until the income from the time away has been shown. */
  isFirstOffline = true;

  curSkinId = 0;
  /** The identity skins for the role's sex, in the order of the wardrobe. */
  identitySkinVOArr: SkinRow[] = [];
  /** Skins that have levels, by group and level. */
  allSkinVoDict: Record<number, Record<number, SkinRow>> = {};

  /** Owned heads, head frames, titles and chat bubbles. */
  adorningIdArr: number[] = [];
  adorningDict: Record<number, proto.AdorningStrcut> = {};
  currHeadId = 0;
  currHeadRes = "";
  headKuangId = 0;
  headKuangRes = "";
  titleRes = "";
  titleBgRes = "";
  titleName = "";

  // What is chosen on the decoration screens, and whether the player owns it.
  head_currSecletedId = 0;
  kuang_currSecletedId = 0;
  title_currSecletedId = 0;
  chatBg_currSecletedId = 0;
  head_currSecletedIsEnable = false;
  kuang_currSecletedIsEnable = false;
  title_currSecletedIsEnable = false;
  chatBg_currSecletedIsEnable = false;

  /** What has to be done for the next level. */
  castleMissionArr: proto.MissionData[] = [];
  /** The finished missions that the player has been told about, by level; only the current level is kept. */
  castleMissionDict: Record<number, number[]> = {};
  /** 0 when the place on the map can't be changed any more. */
  canModifyLocation = 0;
  /** 1 once the opening animation was seen, else -1. */
  openingAni = -1;
  storyNode = -1;
  /** Server time in milliseconds. */
  createTime = 0;

  private _lvl = 0;
  private _job = 0;
  private _sex = 0 as ERoleSex;
  private _gold = 0;
  private _knowledge = 0;
  private _reputation = 0;
  private _moneySpeed = 0;
  private _vip = 0;
  private _mansionId = 0;
  private _identitySkinList: number[] = [];
  private _fashionSkinList: number[] = [];
  private _selectAdorning: number[] = [];

  // --- identity and level ---

  get lvl(): number {
    return this._lvl;
  }
  set lvl(value: number) {
    this.lastRoleLv = this._lvl || value;
    this._lvl = value;
    this.identityGradeVO = this.getIdentityGrade(value);
    this.sendNotification("UPDATE_ROLE_LVL");
  }

  get job(): number {
    return this._job;
  }
  set job(value: number) {
    this._job = value;
    this.allIdentityGradeArr = rowsOf(CIdentityGrade);
    for (const row of rowsOf(CIdentitySkin)) {
      if (row.type !== LEVELLED_SKIN) continue;
      const levels = this.allSkinVoDict[row.skin_group] ?? {};
      levels[row.lv] = row;
      this.allSkinVoDict[row.skin_group] = levels;
    }
  }

  get sex(): ERoleSex {
    return this._sex;
  }
  set sex(value: ERoleSex) {
    this._sex = value;
    this.identitySkinVOArr = rowsOf(CIdentitySkin)
      .filter(({ type, sex }) => type === IDENTITY_SKIN && (sex === 0 || sex === value))
      .sort((a, b) => a.order - b.order);
  }

  get vip(): number {
    return this._vip;
  }
  set vip(value: number) {
    if (value === this._vip) return;
    this._vip = value;
    this.sendNotification("UPDATE_ROLE_VIP");
  }

  isMaxLvl(): boolean {
    return this.lvl >= CIdentityGrade.count;
  }
  getIdentityGrade(level: number): Grade | null {
    return CIdentityGrade.take(level);
  }
  nextIdentityGradeVO(): Grade | null {
    return this.getIdentityGrade(this.lvl + 1);
  }
  get chengHao(): string {
    return this.identityGradeVO?.title ?? "";
  }
  get chengHao2(): string {
    return `【${this.chengHao}】`;
  }

  // --- currencies and income ---

  get gold(): number {
    return this._gold;
  }
  set gold(value: number) {
    if (value === this._gold) return;
    this._gold = value;
    this.sendNotification("UPDATE_ROLE_GOLD");
  }

  get knowledge(): number {
    return this._knowledge;
  }
  set knowledge(value: number) {
    if (value === this._knowledge) return;
    const gain = Math.max(0, value - this._knowledge);
    this._knowledge = value;
    this.sendNotification("UPDATE_ROLE_knowledge", [gain]);
  }

  get reputation(): number {
    return this._reputation;
  }
  set reputation(value: number) {
    this._reputation = value;
    this.sendNotification("UPDATE_ROLE_REPUTATION");
  }

  /** Silver a second. */
  get moneySpeed(): number {
    return this._moneySpeed;
  }
  set moneySpeed(value: number) {
    if (value === this._moneySpeed) return;
    this._moneySpeed = value;
    this.sendNotification("UPDATE_ROLE_MONEYSPEED");
  }

  /** How much the player has of a currency; 0 for anything else. */
  getCoinCount(type: number): number {
    switch (type) {
      case EAttrType.SILVER:
        return this.silver;
      case EAttrType.GOLD:
        return this.gold;
      case EAttrType.KNOWLEDGE:
        return this.knowledge;
      case EAttrType.REPUTATION:
        return this.reputation;
      default:
        return 0;
    }
  }

  SC_OfflineProfit({ offlineTime, offlineMoney }: proto.SCOfflineProfit): void {
    this.offlineTime = offlineTime;
    this.offlineMoney = offlineMoney;
  }

  // --- skins ---

  get identitySkinList(): number[] {
    return this._identitySkinList;
  }
  set identitySkinList(value: number[]) {
    this._identitySkinList = value;
    this.sendNotification("UPDATE_IDENTITY_SKIN_LIST");
  }

  get fashionSkinList(): number[] {
    return this._fashionSkinList;
  }
  set fashionSkinList(value: number[]) {
    this._fashionSkinList = value;
    this.sendNotification("UPDATE_FASHION_SKIN_LIST");
  }

  /** The figure of a skin; empty for one that doesn't exist. */
  getPlayerSkinUrl(skinId: number): string {
    return CIdentitySkin.take(skinId)?.model ?? "";
  }
  getCurrSkinUrl(): string {
    return this.getPlayerSkinUrl(this.curSkinId);
  }

  // --- adornments ---

  /** The ids of the worn adornments: head, head frame, title, chat bubble. */
  get selectAdorning(): number[] {
    return this._selectAdorning;
  }
  set selectAdorning(ids: number[]) {
    this._selectAdorning = ids;
    if (ids.length >= 3) Object.assign(this, wornLook(ids));
  }

  setAdorningArr(list: proto.AdorningStrcut[]): void {
    this.adorningIdArr = list.map(({ tId }) => tId);
    this.adorningDict = Object.fromEntries(list.map((one) => [one.tId, one]));
  }

  addAdorning(adorning: proto.AdorningStrcut): void {
    if (!this.adorningIdArr.includes(adorning.tId)) this.adorningIdArr.push(adorning.tId);
    this.adorningDict[adorning.tId] = adorning;
  }

  getDefultHeadCfg(): Adorning | null {
    return CAdorning.take(CIdentity.take(this.sex)?.head_id);
  }
  getCurrRoleHeadUrl(): string {
    return this.currHeadRes;
  }
  /** The worn title: its icon, its background and its name. */
  getTitleUrlAndName(): [icon: string, background: string, name: string] {
    return [this.titleRes, this.titleBgRes, this.titleName];
  }

  // --- progress ---

  get mansionId(): number {
    return this._mansionId;
  }
  set mansionId(value: number) {
    this._mansionId = value;
    App.MoveHouseUtils.Model.myMansionId = value;
  }

  /** Takes over the missions; returns whether one is done that the player hasn't been told about. */
  setCastleMissions(missions: proto.MissionData[]): boolean {
    this.castleMissionArr = missions;
    this.sendNotification("SNYC_CASTLE_TASK");
    const seen = this.castleMissionDict[this.lvl] ?? [];
    this.castleMissionDict = { [this.lvl]: seen };
    const news = missions.filter(({ missionId, state }) => state === 1 && !seen.includes(missionId));
    seen.push(...news.map(({ missionId }) => missionId));
    return news.length > 0;
  }

  /** The first 24 hours are day 1. */
  get createDay(): number {
    return Math.ceil((App.TimerMgr.serverUnixtime - this.createTime) / DAY_MS);
  }

  /** Whether a part of the identity's screen has a badge. */
  checkRedPoint(sub: number): boolean {
    return App.ControllerMgr.getCtr(CtrlConst.RedPointCtrl).model.getRPModuleFlag(IDENTITY_UP, sub);
  }
}
