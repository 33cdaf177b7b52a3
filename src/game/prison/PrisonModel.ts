import { App } from "../../core/App";
import { rowsOf } from "../../data/rows";
import { settings } from "../../data/settings";
import { CFactory, CPersuade, CPrisonAchievement, CPrisoner, CPrisonerType } from "../../data/tables";
import type { proto } from "../../net/proto";
import { getOrMake } from "../../platform/util/getOrMake";
import { FactoryVo } from "./FactoryVo";
import { PrisonConsts } from "./PrisonConsts";

const EMPTY = -1;
const CLAIMED = 1;
const SEEN = 1;

/** A cell, with the captive who sits in it. */
export class CellVo {
  readonly cellId: number;
  pow: proto.PowStruct | null;

  constructor({ cellId, pow }: proto.CellStruct) {
    this.cellId = cellId;
    this.pow = pow ?? null;
  }

  get statciVo(): Readonly<CPrisoner> | null {
    return CPrisoner.take(this.pow?.configId ?? 0);
  }
  get statciTypeVo(): Readonly<CPrisonerType> | null {
    return CPrisonerType.take(this.pow?.configId ?? 0);
  }
  get hasPOW(): boolean {
    return !!this.pow;
  }
  get quality(): number {
    return this.statciVo?.quality ?? EMPTY;
  }
  get hostageTime(): number {
    return this.pow?.hostageTime ?? 0;
  }
}

/** Sorts cells: the best captives first, of equals the one who came first, and empty cells last. */
export const inCellOrder = (cells: readonly CellVo[]): CellVo[] =>
  [...cells].sort((a, b) => b.quality - a.quality || a.hostageTime - b.hostageTime);

/** A notice that somebody holds people of the player, and wants a ransom. */
export interface HostageNoticeVo {
  /** Empty until the server has listed the notice. */
  recordId: string;
  sender: string;
  time: number;
  deBuff: number;
  status: number;
  hostageData: proto.PowStruct[];
}

/** When the time to pay a ransom ends, in milliseconds; `since` is the server second in which it was demanded. */
export const ransomEnd = (since: number): number => (since + settings.ransomSeconds) * 1000;

export enum AchievementStatus {
  claimable,
  going,
  claimed,
}

export interface PrisonAchievementVo {
  readonly cAchievement: Readonly<CPrisonAchievement> | null;
  readonly curVal: number;
  readonly maxVal: number;
  status: AchievementStatus;
}

const achievement = ({
  id,
  curValue,
  maxValue,
  typeState,
}: proto.PrisonSuccessStruct): PrisonAchievementVo => ({
  cAchievement: CPrisonAchievement.take(id),
  curVal: curValue,
  maxVal: maxValue,
  status:
    typeState === CLAIMED
      ? AchievementStatus.claimed
      : curValue >= maxValue
        ? AchievementStatus.claimable
        : AchievementStatus.going,
});

/** What the server has told of the player's prison. */
export class PrisonModel {
  cellData: CellVo[] = [];
  persuadCount = 0;
  /** Server second since which the next persuasion is on its way back; -1 if none is. */
  persuadeTime = -1;
  /** The player's captives for whom a ransom is wanted. */
  hostageData: proto.PowStruct[] = [];
  readonly hostageNoticeData = new Map<string, HostageNoticeVo>();
  achivementData: PrisonAchievementVo[] = [];
  readonly factoryBuildData = new Map<number, FactoryVo>();
  workerData: proto.PowStruct[] = [];
  decorationIds: number[] = [];
  prisonLevel = 1;
  openFactoryTypes: readonly number[] = [];
  events: proto.PrisonEventStruct[] = [];
  readonly factoryLogData = new Map<number, readonly proto.FactoryLogStruct[]>();

  /** Adds all factories that the tables know. Those that are there already keep what the server has told of them. */
  initData(): void {
    for (const row of rowsOf(CFactory))
      if (row.lv === 1)
        getOrMake(this.factoryBuildData, row.factory_id, () => new FactoryVo(row.factory_id, 1, row));
  }

  // --- cells and persuasion ---

  get cellCount(): number {
    return this.cellData.length;
  }
  get powCount(): number {
    return this.cellData.filter(({ hasPOW }) => hasPOW).length;
  }
  get maxSp(): number {
    return settings.captiveSpirit[0] ?? 0;
  }
  get maxPersuadeCount(): number {
    return settings.persuasions[0] ?? 0;
  }
  get maxPersuadeSecond(): number {
    return settings.persuasions[1] ?? 0;
  }
  /**
   * Adds the persuasions that have come back meanwhile, and returns the seconds until the next one does; 0 if none is
   * to come.
   */
  regainPersuasions(): number {
    const { maxPersuadeCount: most, maxPersuadeSecond: period, persuadeTime: from } = this;
    if (from < 0 || !period) return 0;
    const back = Math.max(0, Math.floor((this.now - from) / period));
    this.persuadCount = Math.max(this.persuadCount, Math.min(most, this.persuadCount + back));
    this.persuadeTime = this.persuadCount < most ? from + back * period : -1;
    return this.persuadeTime < 0 ? 0 : this.persuadeTime + period - this.now;
  }
  /** The ways to persuade. */
  get capitulateAry(): readonly Readonly<CPersuade>[] {
    return rowsOf(CPersuade);
  }

  setPrisonData(cells: readonly proto.CellStruct[]): void {
    this.cellData = cells.map((cell) => new CellVo(cell));
  }

  private findCell(prisonerId: string): CellVo | null {
    return this.cellData.find(({ pow }) => pow?.prisonerOfWarId === prisonerId) ?? null;
  }

  updatePrisonData(prisoner: proto.PowStruct): CellVo | null {
    const cell = this.findCell(prisoner.prisonerOfWarId);
    if (cell) cell.pow = prisoner;
    return cell;
  }

  markSeen(prisonerIds: readonly string[]): void {
    for (const id of prisonerIds) {
      const pow = this.findCell(id)?.pow;
      if (pow) pow.newJoin = SEEN;
    }
  }

  // --- hostages ---

  setreHostageData(records: readonly proto.HostageNoticeStruct[]): void {
    this.hostageNoticeData.clear();
    for (const { recordId, allHostage, powState, deBuff, time, otherRoleName } of records)
      this.hostageNoticeData.set(recordId, {
        ...{ recordId, time, deBuff, status: powState, sender: otherRoleName, hostageData: allHostage },
      });
  }

  /** Adds captives to the notices. Those who were taken at the same moment stand on one. */
  addNoticeData(prisoners: readonly proto.PowStruct[]): void {
    for (const prisoner of prisoners) {
      const { originalOwnerId, hostageTime, hostageState, masterRoleName } = prisoner;
      const notice = getOrMake(this.hostageNoticeData, `${originalOwnerId}_${hostageTime}`, () => ({
        ...{ recordId: "", time: hostageTime, deBuff: 0, status: hostageState, sender: masterRoleName },
        hostageData: [],
      }));
      notice.hostageData.push(prisoner);
    }
  }

  updateHostageData2(operate: number, recordIds: readonly string[]): void {
    if (operate !== PrisonConsts.REDEEM) return;
    for (const id of recordIds) {
      const notice = this.hostageNoticeData.get(id);
      if (notice) notice.status = PrisonConsts.HOSTAGESTATUS3;
    }
  }

  /** Marks captives as lost who weren't redeemed in time; the server only tells so with its next list. */
  expireRansoms(): void {
    const { HOSTAGE_PENDING, HOSTAGESTATUS1 } = PrisonConsts;
    const isOver = (since: number) => ransomEnd(since) <= App.TimerMgr.serverUnixtime;
    for (const one of this.hostageData)
      if (one.hostageState === HOSTAGE_PENDING && one.hostageTime > 0 && isOver(one.hostageTime))
        one.hostageState = HOSTAGESTATUS1;
    for (const notice of this.hostageNoticeData.values())
      if (notice.status === HOSTAGE_PENDING && isOver(notice.time)) notice.status = HOSTAGESTATUS1;
  }

  /** Notices on which people can be redeemed. One that the server hasn't listed yet has no id. */
  get openNotices(): HostageNoticeVo[] {
    const { HOSTAGE_PENDING } = PrisonConsts;
    return [...this.hostageNoticeData.values()].filter(
      ({ recordId, status }) => recordId && status === HOSTAGE_PENDING,
    );
  }

  /** Marks the ransom for these captives as taken. */
  updateHostageData(prisonerIds: readonly string[]): void {
    for (const hostage of this.hostageData)
      if (prisonerIds.includes(hostage.prisonerOfWarId)) hostage.ransomState = PrisonConsts.RANSOMSTATE_2;
  }

  // --- factories ---

  updateFactoryVo(records: readonly proto.FactoryStruct[]): void {
    for (const record of records) this.factoryBuildData.get(record.type)?.update(record);
  }

  delWorkerData(prisonerIds: readonly string[]): void {
    this.workerData = this.workerData.filter(({ prisonerOfWarId }) => !prisonerIds.includes(prisonerOfWarId));
  }

  private get now(): number {
    return App.TimerMgr.serverUnixTimeSec;
  }

  /** What a factory has ready to be taken. */
  getCurrMoney(type: number): number {
    const factory = this.factoryBuildData.get(type);
    return factory ? Math.min(factory.cFactory.limit, factory.earned(this.now)) : 0;
  }
  /** What a factory had ready when the current period began; if it is full, all that it has. */
  getPeriodMoney(type: number): number {
    const factory = this.factoryBuildData.get(type);
    if (!factory || this.isFullMoney(type)) return this.getCurrMoney(type);
    return factory.earned(this.now - this.getlastTime(type));
  }
  /** Seconds into the current period; -1 without such a factory. */
  getlastTime(type: number): number {
    const factory = this.factoryBuildData.get(type);
    return factory ? factory.idle(this.now) % settings.yieldSeconds : -1;
  }
  isCangetMoney(type: number): boolean {
    const idle = this.factoryBuildData.get(type)?.idle(this.now) ?? 0;
    return idle > settings.yieldSeconds && this.getCurrMoney(type) > 0;
  }
  isFullMoney(type: number): boolean {
    const factory = this.factoryBuildData.get(type);
    return !!factory?.sData && factory.earned(this.now) >= factory.cFactory.limit;
  }

  // --- decorations, events and achievements ---

  updateDecorationIds(id: number): void {
    if (!this.decorationIds.includes(id)) this.decorationIds.push(id);
  }

  updateEvent(index: number): void {
    this.events = this.events.filter((event) => event.index !== index);
  }

  updateAchievementData(list: readonly proto.PrisonSuccessStruct[]): void {
    this.achivementData = list.map(achievement);
  }

  /** Puts the next stage in the place of a claimed one; the last stage stays. */
  updateAchievementDataSinger(id: number, next?: proto.PrisonSuccessStruct): void {
    const claimed = this.achivementData.find(({ cAchievement }) => cAchievement?.id === id);
    if (next) {
      this.achivementData = this.achivementData.filter((vo) => vo !== claimed).concat(achievement(next));
    } else if (claimed) claimed.status = AchievementStatus.claimed;
  }
}
