import { BaseModel } from "../../core/module/BaseModel";
import { CChapterBasic } from "../../data/tables";
import type { proto } from "../../net/proto";
import { isAwaited } from "../../net/send";
import { ServantUtil } from "../heroes/ServantUtil";
import { savedBy, wayOf } from "./chapterRules";
import { PassConst } from "./PassConst";
import { PassHeroData } from "./PassHeroData";

/** How far the player has come, as the server told it last. */
export type PassData = proto.SCStageMsg;
/** An event that was met and waits for the player. */
export type PendingEvent = proto.EncounteredSthStruct;
/** A person chosen for an event: a hero (1) or a confidant (2). */
export type Appointee = Pick<proto.EntrustStruct, "id" | "type">;

/** Both orders begin with the heroes who fought least. */
const weakestFirst = (a: PassHeroData, b: PassHeroData) =>
  a.count - b.count || a.power - b.power || a.id - b.id;
const strongestFirst = (a: PassHeroData, b: PassHeroData) =>
  a.count - b.count || b.power - a.power || a.id - b.id;

export class PassModel extends BaseModel {
  private record: PassData | null = null;
  /** A run is under way: trades, attacks and inspires follow each other by themselves, whichever screen is open. */
  oenkeyTrace = false;
  /** Automatic trade: trades follow each other by themselves. */
  isAutoTrace = true;
  /** Inspires that the run may still spend; none while there is no run. */
  private budget: number[] = [];
  /** The number of inspires that the slider for a run begins with. */
  inspire_2_Default = 0;
  signChapterId = 1;
  signPassId = 1;
  signNodeId = 1;
  private events: PendingEvent[] = [];
  private hasNews = false;
  private readonly appointees = new WeakMap<PendingEvent, readonly Appointee[]>();
  oneKeyEventCount = 0;
  oneKeyReward: proto.RewardDataPB[] = [];
  /** A run has ended unseen: its summary waits for the chapter screen. */
  oneKeySignShow = false;
  /** The hero picked for the next attack. */
  selBattleId = 0;

  get passInfo(): PassData | null {
    return this.record;
  }
  get eventAry(): readonly PendingEvent[] {
    return this.events;
  }

  get eventRedPoint(): boolean {
    return this.hasNews || this.events.length > 0;
  }
  set eventRedPoint(value: boolean) {
    this.hasNews = value;
  }

  // --- what follows from the record ---

  /** The look of the country through which the chapter leads. */
  get cityType(): number {
    return Number(CChapterBasic.take(this.record?.chapterId ?? 0)?.sceneType ?? 1);
  }
  getMapType(): number {
    return wayOf(this.record?.chapterId ?? 1);
  }
  get silverReducePer(): number {
    return savedBy(this.record?.imageId ?? 0);
  }
  get enemyPoints(): number {
    return Math.max(0, Number(this.record?.enemy_hit_point ?? 0));
  }

  /** All sections are done: only the boss stands between the player and the next chapter. */
  get isAtBoss(): boolean {
    return (this.record?.sectionId ?? 1) > PassConst.SmallPass;
  }

  judgeIsPass(chapterId: number): boolean {
    return !!this.record && (this.record.passed > 0 || chapterId < this.record.chapterId);
  }

  getBattleCount(heroId: number): number {
    const { dgId = [], dgCount = [] } = this.record ?? {};
    return dgCount[dgId.indexOf(heroId)] ?? 0;
  }

  /** The heroes as they can fight the boss: the weakest of those who fought least first. */
  get guestBattleAry(): PassHeroData[] {
    const heroes = ServantUtil.ActServantList().map(
      (hero) => new PassHeroData(hero, this.getBattleCount(hero.dgId)),
    );
    return heroes.sort(weakestFirst);
  }
  /** The heroes as the player sees them: the strongest of those who fought least first. */
  get strongestHeroes(): PassHeroData[] {
    return this.guestBattleAry.sort(strongestFirst);
  }

  // --- a run ---

  initInSpireData(list: readonly number[]): void {
    this.budget = [...list];
  }
  getSpireData(): readonly number[] {
    return this.budget;
  }
  /** Starts a run, and counts from here on what it brings. */
  startRun(inspires: number): void {
    this.oneKeyEventCount = 0;
    this.inspire_2_Default = inspires;
    this.oenkeyTrace = true;
    this.initInSpireData([inspires]);
    this.signPassInfo();
    this.oneKeyReward = [];
  }
  signPassInfo(): void {
    if (!this.record) return;
    this.signChapterId = this.record.chapterId;
    this.signPassId = this.record.sectionId;
    this.signNodeId = this.record.nodeId;
  }

  // --- who goes to an event ---

  getTempAppointAry(event: PendingEvent): readonly Appointee[] {
    return this.appointees.get(event) ?? [];
  }
  setTempAppointAry(event: PendingEvent, chosen: readonly Appointee[]): void {
    this.appointees.set(event, chosen);
  }

  // --- what the server tells ---

  SC_StageMsg(message: PassData): void {
    // An inspire whose answer was lost counts for the run, too. If its answer is still to come, it is counted then.
    const lost = message.itemNumberOfCuts - (this.record?.itemNumberOfCuts ?? 0);
    if (this.budget[0] && lost > 0 && !isAwaited("CSCutBossHitPoint"))
      this.budget[0] = Math.max(0, this.budget[0] - lost);
    if (this.record) Object.assign(this.record, message);
    else this.record = message;
  }

  SC_Trade({ sectionId, chapterId, nodeId }: proto.SCExplore): void {
    if (this.record) Object.assign(this.record, { sectionId, chapterId, nodeId });
  }

  SC_Inspire({ bossHitPoint }: proto.SCCutBossHitPoint): void {
    if (!this.record) return;
    this.record.enemy_hit_point = bossHitPoint;
    this.record.itemNumberOfCuts++;
    if (this.budget[0] && this.oenkeyTrace) this.budget[0]--;
  }

  SC_AttackEnemy({ enemy_hit_point, dgId: heroId }: proto.SCAttackEnemy): void {
    const { record } = this;
    if (!record) return;
    record.enemy_hit_point = enemy_hit_point;
    if (!heroId) return;
    const at = record.dgId.indexOf(heroId);
    if (at >= 0) record.dgCount[at] = (record.dgCount[at] ?? 0) + 1;
    else {
      record.dgId.push(heroId);
      record.dgCount.push(1);
    }
  }

  SC_ResetAlreadySelectDg({ hit_point, total_hit_point }: proto.SCResetAlreadySelectDg): void {
    if (!this.record) return;
    const fresh = { enemy_hit_point: hit_point, enemy_total_hit_point: total_hit_point };
    Object.assign(this.record, fresh, { dgId: [], dgCount: [] });
  }

  /** Events that are known already stay the same objects, so that the people chosen for them aren't lost. */
  SC_PendingEventList({ pendingEvents }: proto.SCPendingEventList): void {
    const known = ({ id, timeStamp }: PendingEvent) =>
      this.events.find((event) => event.id === id && event.timeStamp === timeStamp);
    this.events = pendingEvents.map((event) => known(event) ?? event);
  }

  SC_NewPendingEvent(event: PendingEvent): void {
    this.events.push(event);
  }

  SC_ProcessPendingEvent({ pendingEventIndex }: proto.SCProcessPendingEvent): void {
    this.events.splice(pendingEventIndex, 1);
  }

  SC_ProcessAllEvent(): void {
    this.events = [];
    this.hasNews = false;
  }

  SC_SendNewUnlock({ imageId }: proto.SCSendNewUnlock): void {
    this.record?.unlockImageArrage.push(imageId);
  }

  SC_ChangeImage({ imageId }: proto.SCChangeImage): void {
    if (this.record) this.record.imageId = imageId;
  }
}
