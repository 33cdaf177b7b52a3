import { App } from "../../core/App";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import type { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import type { RewardEntry } from "../../ui/reward/awards";
import { ServantUtil } from "../heroes/ServantUtil";
import { WorldBossData } from "./WorldBossData";
import { WorldServantData } from "./WorldServantData";

export const STRONGEST_FIRST = -1;
export const WEAKEST_FIRST = 1;

const rested = { count: 0, limit: 0, coolingTime: 0 };

type Order = typeof STRONGEST_FIRST | typeof WEAKEST_FIRST;

/** Heroes who have attacked least come first; among equals, power decides. */
export const inOrder = (heroes: readonly WorldServantData[], order: Order): WorldServantData[] =>
  [...heroes].sort((a, b) => a.count - b.count || order * (a.makeMoney - b.makeMoney) || a.ID - b.ID);

/** The state of the boss and of the hunt. */
export class WorldBossModel {
  worldBossData: WorldBossData | undefined;
  /** The player's own heroes; none between two activities. */
  myList: WorldServantData[] | undefined;
  /** Heroes lent by members of the guild. */
  helpList: WorldServantData[] = [];
  curActType: ActivityTypeEnum | undefined;
  sortMyOrder: Order = STRONGEST_FIRST;
  sortHelpOrder: Order = STRONGEST_FIRST;
  /** The key of the hero whom the player has picked. */
  selBattleId: string | undefined;

  boxAry: proto.HuntingBoxWinner[] = [];
  boxLuckyAry: proto.LuckyNoticeStruct[] = [];
  /** The content of a box that an attack has brought, until it is shown. */
  boxRewardAry: readonly RewardEntry[] = [];

  /** Other players who are seen attacking, by the ids of their roles. */
  readonly showPlayerDict = new Map<string, proto.SimpleRoleData>();
  /** The hit points before the player's next attack. */
  tempBloodValue: number | undefined;

  // --- what the server tells ---

  setData(message: proto.SCHuntingData): void {
    this.worldBossData ??= new WorldBossData();
    this.worldBossData.init(message);
    const { actType } = this.worldBossData;
    if (actType !== this.curActType) this.myList = undefined;
    this.curActType = actType;
    this.setOwnRecords(message.dgList);
    this.setHelpers(message.helperList);
    this.showPlayerDict.clear();
    for (const player of message.attackingRole) this.showPlayerDict.set(player.roleId, player);
    this.tempBloodValue = message.monster_hit_point;
  }

  /** Heroes without a record are fresh: they haven't fought, or have rested since. */
  setOwnRecords(dgList: proto.DgStruct[]): void {
    const { id: roleId } = App.roleData;
    for (const record of dgList) record.roleId = roleId;
    if (this.worldBossData) this.worldBossData.dgList = dgList;
    this.myList ??= ServantUtil.ActServantList().map(({ dgId }) => new WorldServantData({ dgId, roleId }));
    const records = new Map(dgList.map((record) => [record.dgId, record]));
    for (const hero of this.myList) hero.init(records.get(hero.dgId) ?? rested);
  }

  /** Heroes whom the server doesn't mention go on resting until their time is over. */
  addOwnRecords(dgList: proto.DgStruct[]): void {
    const now = App.TimerMgr.serverUnixtime;
    const told = new Set(dgList.map(({ dgId }) => dgId));
    const resting = (this.worldBossData?.dgList ?? []).filter(
      ({ dgId, coolingTime }) => !told.has(dgId) && coolingTime > now,
    );
    this.setOwnRecords([...resting, ...dgList]);
  }

  setHelpers(helperList: proto.DgStruct[]): void {
    if (this.worldBossData) this.worldBossData.helperList = helperList;
    this.helpList = helperList.map((record) => new WorldServantData(record));
  }

  /** Adds a hero who has just joined the player. */
  addHero(dgId: number): void {
    if (this.getGuestInfo(dgId, App.roleData.id)) return;
    this.myList?.push(new WorldServantData({ dgId, roleId: App.roleData.id }));
  }

  /** Takes over the result of the player's own attack, and returns its damage. */
  setAttack(result: proto.SCActtackBoss): number {
    const { monster_id, monster_hit_point, monster_total_hit_point, dgObj, box } = result;
    const damage = Math.max(0, (this.tempBloodValue ?? monster_hit_point) - monster_hit_point);
    this.tempBloodValue = monster_hit_point;
    const data = this.worldBossData;
    if (data) {
      data.monster = monster_id;
      data.monster_hit_point = monster_hit_point;
      data.monster_hit_point_total = monster_total_hit_point;
    }
    if (dgObj) this.setAttacker(dgObj, result.roleId || App.roleData.id);
    if (box?.box_id) {
      this.openBox(box.box_id);
      this.boxRewardAry = box.reward_array;
    }
    return damage;
  }

  private setAttacker(record: proto.DgStruct, ownerId: string): void {
    record.roleId = ownerId;
    this.getGuestInfo(record.dgId, ownerId)?.init(record);
    if (!this.worldBossData || ownerId !== App.roleData.id) return;
    const others = this.worldBossData.dgList.filter(({ dgId }) => dgId !== record.dgId);
    this.worldBossData.dgList = [...others, record];
  }

  setPlayers({ delRole, simRole }: proto.SCReplaceRoleWhenWorldBoss): void {
    for (const id of delRole) this.showPlayerDict.delete(id);
    for (const player of simRole) this.showPlayerDict.set(player.roleId, player);
  }

  // --- boxes ---

  clearBoxes(): void {
    this.boxAry = [];
    this.boxLuckyAry = [];
  }

  addBoxes({ winner_array, lucky_array }: proto.SCHuntingBoxRecoil): void {
    const boxes = new Map([...this.boxAry, ...winner_array].map((box) => [box.box_id, box]));
    this.boxAry = [...boxes.values()];
    this.boxLuckyAry.push(...lucky_array);
  }

  openBox(boxId: number): void {
    for (const box of this.boxAry) if (box.box_id === boxId) box.receivedMask = 1;
  }

  // --- heroes ---

  getAllHero(): readonly WorldServantData[] {
    return this.myList ?? [];
  }

  /**
   * Heroes in the order in which they attack: the one whom the player has picked, else the weakest who can finish the
   * enemy, then the others.
   */
  get guestBattleAry(): WorldServantData[] {
    const able = this.getAllHero().filter(({ remainCount }) => remainCount > 0);
    const isPicked = ({ key }: WorldServantData) => key === this.selBattleId;
    const first = this.helpList.find(isPicked) ?? able.find(isPicked) ?? this.finisher(able);
    const others = inOrder(able, this.sortMyOrder).filter((hero) => hero !== first);
    return first ? [first, ...others] : others;
  }

  private finisher(heroes: readonly WorldServantData[]): WorldServantData | undefined {
    const hitPoints = this.worldBossData?.monster_hit_point ?? 0;
    let best: WorldServantData | undefined;
    for (const hero of heroes)
      if (hero.makeMoney > hitPoints && (!best || hero.makeMoney < best.makeMoney)) best = hero;
    return best;
  }

  /** The player's heroes who have used up their attacks. */
  getDeadAry(): WorldServantData[] {
    const records = this.worldBossData?.dgList ?? [];
    return records
      .filter(({ limit, count }) => (limit > 0 ? limit : 1) <= count)
      .map((record) => new WorldServantData(record));
  }

  getGuestInfo(heroId: number, ownerId: string): WorldServantData | undefined {
    const heroes = ownerId === App.roleData.id ? this.getAllHero() : this.helpList;
    return heroes.find(({ dgId, roleId }) => dgId === heroId && roleId === ownerId);
  }

  getGuestInfoByKey(key: string): WorldServantData | undefined {
    return [...this.getAllHero(), ...this.helpList].find((hero) => hero.key === key);
  }

  /** How many lent heroes may still go. */
  helpRemainTime(): number {
    return Math.max(0, settings.loans - this.helpList.filter(({ remainCount }) => !remainCount).length);
  }
}
