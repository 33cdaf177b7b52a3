import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import {
  CChapterBasic,
  CChapterCarriage,
  CChapterEnemy,
  CChapterEvent,
  CInspire,
} from "../../src/data/tables";
import { appointed, CONFIDANT, HERO, starsOf } from "../../src/game/chapters/appointing";
import {
  addedBy,
  costValue,
  earnValue,
  mostEvents,
  type Place,
  senseValue,
  tradeCost,
} from "../../src/game/chapters/chapterRules";
import { Met, PassConst, PassEventType } from "../../src/game/chapters/PassConst";
import { proto } from "../../src/net/proto";
import { attributes } from "./attributes";
import { asItems, type Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { perRole } from "./Feature";
import { heroesOf } from "./Heroes";
import type { Fields } from "./messages";
import type { Role } from "./Role";

const INSPIRE_ITEM = () => CInspire.take(PassConst.InspireType_1)?.cost_type ?? 0;
const WHOLE = 10_000;
/** A boss is this many times as strong as the last section asks heroes to be. */
const BOSS_STRENGTH = 3;
const ENEMY_STRENGTH = 2;
/** An enemy on the road falls after this many blows at the latest. */
const MOST_BLOWS = 3;
/** How often a trade meets an enemy or an event; otherwise it finds a box. */
const [ENEMIES, EVENTS] = [0.5, 0.3];
const boxes: readonly ((place: Place) => Pair)[] = [
  ({ chapterId }) => [attributes.silver, 3 * costValue(chapterId, 1)],
  ({ chapterId }) => [attributes.knowledge, 2 * senseValue(chapterId, 1)],
  () => [10001, 1],
  () => [30001, 1],
];

/** In the report of an automatic run, silver and inspires count as spent, so those that were won are left out. */
const isTold = ([itemId]: Pair) => itemId !== attributes.silver && itemId !== INSPIRE_ITEM();

/** The id of a robber, divided by this, is the number of his city. */
const OF_A_CITY = 100;

const idsOf = (table: { hash: { proto: object } }) => Object.keys(table.hash.proto).map(Number);

/** A player's way through the chapters. */
export class Chapters {
  readonly record = Object.assign(new proto.SCStageMsg(), {
    chapterId: 1,
    sectionId: 1,
    nodeId: 1,
    unlockImageArrage: [1, 4],
  });
  readonly events: Fields<proto.EncounteredSthStruct>[] = [];

  /** The ids of all events so far, the latest at the end. */
  private readonly met: number[] = [];

  constructor(private readonly role: Role) {}

  /** Whether a section is behind the player. */
  isPast(chapter: number, section: number): boolean {
    const { chapterId, sectionId, passed } = this.record;
    return passed > 0 || chapterId > chapter || (chapterId === chapter && sectionId > section);
  }

  private get row(): Readonly<CChapterBasic> | null {
    return CChapterBasic.take(this.record.chapterId);
  }

  get power(): number {
    return heroesOf(this.role).list.reduce((sum, { makeMoney }) => sum + makeMoney, 0);
  }

  private any<T>(list: readonly T[]): T {
    return list[Math.floor(this.role.server.random() * list.length)] as T;
  }

  /** Goes one node further for silver, and returns what was met; nothing without silver, or while an enemy stands. */
  explore(autoExplore: number): Fields<proto.SCExplore> | undefined {
    const { record, role } = this;
    if (record.passed || record.sectionId > PassConst.SmallPass || record.enemy_hit_point > 0)
      return undefined;
    if (this.events.length >= mostEvents(role.level)) return undefined;
    const cost = tradeCost(record, this.power, record.imageId);
    if (!role.bag.pay([[attributes.silver, cost]])) return undefined;
    const more = 1 + addedBy(record.imageId) / WHOLE;
    const sense = Math.floor(senseValue(record.chapterId, record.nodeId) * more);
    const gains: Pair[] = [[attributes.knowledge, sense]];

    record.nodeId++;
    const nodes = this.row?.node ?? 1;
    record.sectionId = Math.floor((record.nodeId - 1) / nodes) + 1;
    const met = this.meet(gains);
    role.bag.give(gains);
    if (autoExplore === 1) this.tellRun([[attributes.silver, cost], ...gains.filter(isTold)]);
    const { sectionId, chapterId, nodeId, enemy_hit_point, enemy_total_hit_point } = record;
    return {
      autoExplore,
      sectionId,
      chapterId,
      nodeId,
      enemy_hit_point,
      enemy_total_hit_point,
      ...met,
    };
  }

  private meet(gains: Pair[]): Fields<proto.SCExplore> {
    const { record, role } = this;
    record.enemy_animation_end = 0;
    if (record.sectionId > PassConst.SmallPass) {
      this.faceBoss();
      return { eType: Met.boss, id: record.enemy_id };
    }
    const roll = role.server.random();
    if (roll < ENEMIES) {
      const city = Number(this.row?.sceneType ?? 1);
      const robbers = idsOf(CChapterEnemy).filter((id) => Math.floor(id / OF_A_CITY) === city);
      const enemy = this.any(robbers);
      this.face(enemy, earnValue(record.chapterId, record.sectionId) * ENEMY_STRENGTH);
      return { eType: Met.enemy, id: enemy };
    }
    if (roll < ENEMIES + EVENTS && this.isPast(1, 1)) {
      // The same event doesn't come twice in a row.
      const id = this.any(this.possibleEvents.filter((one) => one !== this.met.at(-1)));
      return { eType: Met.event, sth: this.encounter(id) };
    }
    gains.push(this.any(boxes)(record));
    return { eType: Met.box };
  }

  private encounter(id: number): Fields<proto.EncounteredSthStruct> {
    const sth = { id, timeStamp: this.role.server.now() };
    this.met.push(id);
    this.events.push(sth);
    return sth;
  }

  /** Events that don't ask for heroes or confidants whom the player doesn't have. */
  private get possibleEvents(): number[] {
    const all = [
      ...heroesOf(this.role).list.map(({ dgId: id }) => ({ id, type: HERO })),
      ...confidantsOf(this.role).list.map(({ cId: id }) => ({ id, type: CONFIDANT })),
    ];
    return idsOf(CChapterEvent).filter((id) => {
      const { heroes, confidants } = appointed(id);
      return starsOf(id, all) === heroes + confidants;
    });
  }

  faceBoss(): void {
    const strength = earnValue(this.record.chapterId, PassConst.SmallPass) * BOSS_STRENGTH;
    this.face(this.row?.boss_id ?? 1, strength);
  }

  face(enemyId: number, points: number): void {
    Object.assign(this.record, {
      enemy_id: enemyId,
      enemy_hit_point: points,
      enemy_total_hit_point: points,
      itemNumberOfCuts: 0,
      dgId: [],
      dgCount: [],
    });
  }

  /** On the road all heroes fight together; a boss is fought by one at a time. */
  attack(enemyId: number, heroId: number, autoExplore: number): Fields<proto.SCAttackEnemy> | undefined {
    const { record } = this;
    const atBoss = record.sectionId > PassConst.SmallPass;
    if (record.enemy_hit_point <= 0 || record.enemy_id !== enemyId || atBoss !== heroId > 0) return undefined;
    const hero = heroesOf(this.role).find(heroId);
    if (atBoss && !(hero && this.sendOut(heroId))) return undefined;
    const blow = hero?.makeMoney ?? Math.max(this.power, record.enemy_total_hit_point / MOST_BLOWS);
    record.enemy_hit_point = Math.max(0, record.enemy_hit_point - Math.ceil(blow));
    return {
      dgId: heroId,
      enemy_hit_point: record.enemy_hit_point,
      rewardList: this.beaten(autoExplore),
    };
  }

  private sendOut(heroId: number): boolean {
    const { dgId, dgCount } = this.record;
    const at = dgId.indexOf(heroId);
    const done = dgCount[at] ?? 0;
    if (done >= PassConst.MaxBattleCount) return false;
    if (at < 0) {
      dgId.push(heroId);
      dgCount.push(1);
    } else dgCount[at] = done + 1;
    return true;
  }

  /** The reward for the blow that defeats an enemy; nothing while he still stands. */
  private beaten(autoExplore = 2): Fields<proto.RewardDataPB>[] {
    const { record, role } = this;
    if (record.enemy_hit_point > 0) return [];
    const atBoss = record.sectionId > PassConst.SmallPass;
    const sense = senseValue(record.chapterId, 1);
    const gains: Pair[] = atBoss
      ? [
          [attributes.reputation, this.row?.renown ?? 0],
          [attributes.knowledge, sense * 10],
          [INSPIRE_ITEM(), 2],
        ]
      : [[attributes.knowledge, sense]];
    role.bag.give(gains);
    if (autoExplore === 1 || atBoss) this.tellRun(gains.filter(isTold));
    return asItems(gains);
  }

  /** After a boss the next chapter begins. */
  goOn(): void {
    const { record, role } = this;
    if (record.sectionId <= PassConst.SmallPass || record.enemy_hit_point > 0 || record.passed) return;
    const next = CChapterBasic.take(record.chapterId + 1);
    if (next) {
      Object.assign(record, { chapterId: next.id, sectionId: 1, nodeId: 1 });
      this.face(0, 0);
    } else record.passed = 1;
    role.send("SCStageMsg", record);
    this.unlockCarriages();
  }

  /** Once the road is over and nothing waits, brings all events that never came: some animals are met only so. */
  meetTheRest(): void {
    if (!this.record.passed || this.events.length || this.role.server.isEarly) return;
    for (const id of this.possibleEvents.filter((one) => !this.met.includes(one))) this.encounter(id);
    if (this.events.length) this.role.send("SCPendingEventList", { pendingEvents: this.events });
  }

  /** Unlocks the carriages whose condition is met; it is read from the text of their rows. */
  unlockCarriages(): void {
    const { record, role } = this;
    for (const { id, dec } of rowsOf(CChapterCarriage)) {
      const [, chapter] = /第(\d+)章/.exec(dec) ?? [];
      const [, vip] = /貴賓等級達到(\d+)級/.exec(dec) ?? [];
      const isReached = chapter
        ? this.isPast(Number(chapter), PassConst.SmallPass + 1)
        : role.vip >= Number(vip);
      if (!isReached || record.unlockImageArrage.includes(id)) continue;
      record.unlockImageArrage.push(id);
      role.send("SCSendNewUnlock", { imageId: id });
    }
  }

  inspire(): Fields<proto.SCCutBossHitPoint> | undefined {
    const { record, role } = this;
    const row = CInspire.take(PassConst.InspireType_1);
    const price = this.row?.item_cost ?? 0;
    const canCut = record.sectionId > PassConst.SmallPass && record.enemy_hit_point > 0 && price > 0;
    if (!row || !canCut || record.itemNumberOfCuts >= row.inspire_times) return undefined;
    if (!role.bag.pay([[row.cost_type, price]])) return undefined;
    this.tellRun([[row.cost_type, price]]);
    record.itemNumberOfCuts++;
    record.enemy_hit_point = Math.max(0, record.enemy_hit_point - this.cutBy(1));
    return { bossHitPoint: record.enemy_hit_point, rewardList: this.beaten() };
  }

  /** The strength that a number of inspires takes from a boss. */
  private cutBy(inspires: number): number {
    const share = CInspire.take(PassConst.InspireType_1)?.inspire_effect ?? 0;
    return Math.floor((inspires * this.record.enemy_total_hit_point * share) / WHOLE);
  }

  /** All heroes may fight again, and the boss has recovered from their blows, but not from what inspires took. */
  rest(): boolean {
    const { record } = this;
    if (record.sectionId <= PassConst.SmallPass || record.enemy_hit_point <= 0) return false;
    const rested = record.enemy_total_hit_point - this.cutBy(record.itemNumberOfCuts);
    Object.assign(record, { enemy_hit_point: rested, dgId: [], dgCount: [] });
    return true;
  }

  settle(index: number, option: number): Fields<proto.SCProcessPendingEvent> | undefined {
    const row = CChapterEvent.take(this.events[index]?.id ?? 0);
    if (!row || (row.type !== PassEventType.event_pt && option < 1)) return undefined;
    this.events.splice(index, 1);
    const gains = this.gainsOf(row, option);
    if (row.type === PassEventType.event_pt) this.role.bag.reward(gains, 1);
    else this.role.bag.give(gains);
    const reward = asItems(gains);
    return { pendingEventIndex: index, option, reward };
  }

  /** The reward that the row names, else silver and knowledge, with more silver for the first option. */
  gainsOf({ reward }: Readonly<CChapterEvent>, option = 1): readonly Pair[] {
    const written = pairsIn(reward);
    if (written.length) return written;
    const base = costValue(this.record.chapterId, 1);
    return [
      [attributes.silver, base * (option === 1 ? 4 : 2)],
      [attributes.knowledge, senseValue(this.record.chapterId, 1) * 2],
    ];
  }

  ride(imageId: number): boolean {
    if (!this.record.unlockImageArrage.includes(imageId)) return false;
    this.record.imageId = imageId;
    return true;
  }

  private tellRun(pairs: readonly Pair[]): void {
    this.role.send("SCPayRewardInAuto", { item: asItems(pairs) });
  }
}

export const chaptersOf = perRole((role) => new Chapters(role));
