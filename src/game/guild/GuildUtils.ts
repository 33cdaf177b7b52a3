import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { settings } from "../../data/settings";
import { CPartyBuildRate, CPartyflag, CPartypower } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import { hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { SerVantType } from "../heroes/SerVantType";
import type { GuildVo } from "./GuildVo";
import { EGuildAppointment, EGuildBuild, EGuildPowerType, GuildConst } from "./guildConsts";

declare module "../../core/App" {
  interface SharedObjects {
    GuildUtils: typeof GuildUtils;
  }
}

const { HUIZHANG, FUHUIZHANG, JINGYING } = EGuildAppointment;

type Power = [isAllowed: boolean, positions: readonly string[]];

/** Flags that anybody may choose. */
const FREE = 1;
const LOCKED = 2;
const YES = 1;

const countOf = {
  [EGuildBuild.LOW_BUILD]: "primaryConstruction",
  [EGuildBuild.MIDDLE_BUILD]: "intermediateConstruction",
  [EGuildBuild.HIGH_BUILD]: "advancedConstruction",
  [EGuildBuild.ITEM_BUILD]: "propConstruction",
} as const;

const jobNames: Partial<Record<number, string>> = {
  [SerVantType.NpcMem]: "學類",
  [SerVantType.Farmer]: "農類",
  [SerVantType.Mechanic]: "工類",
  [SerVantType.Businessman]: "教類",
  [SerVantType.Swordsman]: "兵類",
};

export class GuildUtils extends featureFace(CtrlConst.GuildCtrl) {
  static readonly getModel = () => GuildUtils.Model;

  /** -1 without a guild. */
  static getMyGuildLvl(): number {
    return GuildUtils.Model.myGuildInfo?.serviceData.gLv ?? -1;
  }

  static getGuildList(): readonly GuildVo[] {
    return GuildUtils.Model.allGuildList;
  }
  static getGuildById(id: string): GuildVo | undefined {
    return GuildUtils.Model.allGuildList.find(({ guildId }) => guildId === id);
  }
  static checkIsApply(guildId: string): boolean {
    return GuildUtils.Model.yishenqingIds.includes(guildId);
  }

  /** The president first. */
  static getMemberList(guildId: string): readonly proto.GangMemberStruct[] {
    return GuildUtils.Model.memberListData.get(guildId) ?? [];
  }
  static getMyMemberInfo(guildId?: string): proto.GangMemberStruct | undefined {
    return GuildUtils.getMemberInfo(App.roleData.id, guildId);
  }
  static getMemberInfo(roleId = "", guildId = GuildUtils.Model.myGuildId) {
    return GuildUtils.getMemberList(guildId).find((one) => one.simpleRoleData?.roleId === roleId);
  }
  /** A guild can only be dissolved by its last member. */
  static checkCanDestory(guildId: string): boolean {
    return GuildUtils.getMemberList(guildId).length <= 1;
  }

  /** Whether a position has a power, and over which other positions. */
  static checkPower(position: EGuildAppointment, power: EGuildPowerType): Power {
    const row = CPartypower.take(position);
    if (power === EGuildPowerType.REVIEW || power === EGuildPowerType.REVISEINFO) return [!!row?.[power], []];
    const positions = numbersIn(row?.[power]).map(String);
    return [positions.length > 0, positions];
  }

  /** What the player's own position allows. */
  static myPower(power: EGuildPowerType): Power {
    return GuildUtils.checkPower(GuildUtils.getMyMemberInfo()?.primission ?? 0, power);
  }

  /** Whether the player can give somebody a position; some positions are few. */
  static canGive(position: EGuildAppointment): boolean {
    const { myGuildFHZNum, myGuildJYNum } = GuildUtils.Model;
    const isPresident = GuildUtils.getMyMemberInfo()?.primission === HUIZHANG;
    if (position === HUIZHANG && isPresident) return true;
    if (position === FUHUIZHANG && myGuildFHZNum >= GuildConst.maxFuhuizhang) return false;
    if (position === JINGYING && myGuildJYNum >= GuildConst.maxJingying) return false;
    return GuildUtils.myPower(EGuildPowerType.APPOINT)[1].includes(`${position}`);
  }

  /** The guild's log; with `hide`, without the lines that can be hidden. */
  static getLogList(hide = false): readonly proto.GangLogStruct[] {
    return GuildUtils.Model.logList.filter(({ canHide }) => !hide || canHide !== YES);
  }

  /** Seconds before another guild can be joined. */
  static getCdTime(timesLeft: number): number {
    const { rejoinSeconds } = settings;
    return rejoinSeconds[Math.max(0, timesLeft)] ?? rejoinSeconds.at(-1) ?? 0;
  }

  /** What players are told before they leave their guild. */
  static leavingText(timesLeft: number): string {
    const seconds = GuildUtils.getCdTime(timesLeft);
    if (seconds <= 0) return App.LangMgr.format(CTextId.cId_405025);
    const wait = App.LangMgr.format(CTextId.cId_405005, [`${seconds}秒`]);
    return `${wait}\n${App.LangMgr.format(CTextId.cId_405006)}`;
  }

  /** Whether a place in the guild has its badge: `GuildConst.REDMODUEL_1` … */
  static checkGuildRedPoint(place: number): boolean {
    return RedPointUtil.Model.getRPModuleFlag(EsystemType.Guild, place);
  }

  /** A locked flag can be looked at, but not be chosen. */
  static isFlagLocked({ type }: Readonly<CPartyflag>): boolean {
    return type === LOCKED;
  }
  static getRandomFlag(): number {
    const free = rowsOf(CPartyflag).filter(({ type }) => type === FREE);
    return free[Math.round(Math.random() * (free.length - 1))]?.id ?? 0;
  }

  // --- what members do together ---

  /** With `true`, the guild's badges are asked for after the next answer. */
  static setNeedReqRed(flag: boolean): void {
    GuildUtils.Model.needReqRedPoint = flag;
  }

  /** How often the player has built in this way today. */
  static getBuildCount(kind: EGuildBuild): number {
    return GuildUtils.Model.constructDate?.[countOf[kind]] ?? 0;
  }
  /** Whether the player has had what lay in a chest. */
  static getReceivedIsGet(id: number): boolean {
    return !!GuildUtils.Model.constructDate?.receivedArray.includes(id);
  }
  /** The progress that opens the last chest. */
  static getMaxGitfVal(): number {
    return Math.max(...rowsOf(CPartyBuildRate).map(({ id }) => id));
  }

  /** The members by their work for the guild, the busiest first. */
  static getJobRankList(): proto.RoleDateStruct[] {
    return GuildUtils.Model.jobRoleList.toSorted((a, b) => b.tatolCount - a.tatolCount);
  }

  static getMyJobRankObj(): { place: number; row: proto.RoleDateStruct } | undefined {
    const rows = GuildUtils.getJobRankList();
    const index = rows.findIndex(({ simpleRoledata }) => simpleRoledata?.roleId === App.roleData.id);
    const row = rows[index];
    return row && { place: index + 1, row };
  }

  /** The jobs of the heroes who sit in the hall. */
  static getYSTDataList(): number[] {
    return [...GuildUtils.Model.ystData.keys()].sort((a, b) => a - b);
  }
  /** What all heroes of a job bring, in hundredths of a percent. */
  static getTotalAdd(job: number): number {
    return (GuildUtils.Model.ystData.get(job) ?? []).reduce((sum, { plus }) => sum + plus, 0);
  }
  static getTypeTille(job: number): string {
    const plus = EuiUtils.percentDesc(GuildUtils.getTotalAdd(job));
    return `${jobNames[job] ?? ""}${CN.GUILD_YSTTITLE}${plus}`;
  }
}

/** `hangGuildBadge(btn_build, GuildConst.REDMODUEL_4)` */
export const hangGuildBadge = (host: Component, place: number): void =>
  hangBadge(host, () => GuildUtils.checkGuildRedPoint(place));

App.GuildUtils = GuildUtils;
