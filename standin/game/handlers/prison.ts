import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { settings } from "../../../src/data/settings";
import { CPrisonAchievement, CPrisonBuild } from "../../../src/data/tables";
import { PrisonConsts } from "../../../src/game/prison/PrisonConsts";
import { groupBy } from "../../../src/platform/util/groupBy";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { asItems } from "../Bag";
import { setBadge } from "../badges";
import { imprison, loseTo, tellPrison } from "../captures";
import { type Feature, perRole } from "../Feature";
import { currentOf, progressOf } from "../goals";
import { hostagesOf } from "../Hostages";
import { type Captive, DIES, type Factory, FREED, type Prison, prisonOf, SURRENDERS } from "../Prison";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

/** How long it takes until a neighbour pays a ransom, and until the guards have something new to tell. */
const [RANSOM_MS, NEWS_MS] = [15_000, 90_000];
const CLAIMED = 1;
const UNSEEN = 0;

/** Some neighbours never pay for anybody. */
const isMiser = (ownerId: string) => Number(ownerId) % 6 === 5;

/** The ransom for these captives has been paid. */
function ransom(captor: Role, captives: readonly Captive[]): void {
  for (const captive of captives) {
    hostagesOf(captor).paidFor(captive);
    prisonOf(captor).note(FREED, captive);
  }
  afterwards(captor);
  captor.send("SCreturnAllHostage", hostagesOf(captor).list);
}

const claimedBy = perRole(() => new Set<number>());

const factoryRecord = (role: Role, { type, level, drawn, sums }: Factory) => ({
  ...{ type, level, lastDrawTime: drawn, ...sums },
  deBuff: type === PrisonConsts.FACTORY_TYPE1 ? hostagesOf(role).penalty : 0,
});

function draw(role: Role, prison: Prison, type: number) {
  const factory = prison.factories.find((one) => one.type === type);
  const { deBuff = 0 } = factory ? factoryRecord(role, factory) : {};
  if (!factory?.row) return { type };
  const periods = Math.max(0, prison.now - factory.drawn) / settings.yieldSeconds;
  const whole = periods * factory.row.addition * (1 - deBuff / 10_000);
  const productCount = Math.floor(Math.min(factory.row.limit, whole));
  if (!productCount) return { type };
  factory.drawn = prison.now;
  role.bag.give([[settings.yieldItem, productCount]]);
  return { type, lastDrawTime: factory.drawn, productCount };
}

function achievement(role: Role, row: Readonly<CPrisonAchievement>) {
  const [curValue, maxValue] = progressOf(role, row);
  return { id: row.id, curValue, maxValue, typeState: claimedBy(role).has(row.id) ? CLAIMED : 0 };
}

const achievements = (role: Role) =>
  currentOf(CPrisonAchievement, claimedBy(role)).map((row) => achievement(role, row));

/** Puts a badge on each place where something waits. */
export function afterwards(role: Role): void {
  const prison = prisonOf(role);
  const hostages = hostagesOf(role);
  const canBuild = rowsOf(CPrisonBuild).some(
    ({ id, lv, cost }) =>
      lv <= prison.level &&
      !prison.decorations.includes(id) &&
      pairsIn(cost).every(([item, count]) => role.bag.count(item) >= count),
  );
  const waits: readonly [place: number, isOn: boolean][] = [
    [PrisonConsts.PRISON_REDTYPE1, hostages.pending.length > 0],
    [PrisonConsts.PRISON_REDTYPE2, prison.cells.some((one) => one && !one.newJoin)],
    [PrisonConsts.PRISON_REDTYPE3, canBuild],
    [PrisonConsts.PRISON_REDTYPE5, hostages.hasRansom],
    [
      PrisonConsts.PRISON_REDTYPE8,
      achievements(role).some(({ curValue, maxValue, typeState }) => !typeState && curValue >= maxValue),
    ],
  ];
  const places = waits.filter(([, isOn]) => isOn).map(([place]) => place);
  setBadge(role, EsystemType.PRISON, places.length > 0, places);
}

export function newDay(role: Role): void {
  prisonOf(role).sleep();
  // Every night the watch catches somebody, also for players who fight nobody.
  if (isOpenTo(role, EsystemType.PRISON)) imprison(role, role.server.pick(role.server.neighbours));
}

export const commands: Feature["commands"] = {
  /** `pow 3` brings captives from the neighbours, `pow e 2` an event, `pow p 5` more persuasions. */
  pow(role, [first = "1", value = "1"]) {
    const prison = prisonOf(role);
    if (first === "e") {
      prison.happen(Number(value));
      role.send("SCupdateEvent", { allEventList: prison.events });
    } else if (first === "p") {
      prison.encourage(Number(value));
      role.send("SCreturnPersuadeInfo", prison.persuasionsLeft);
    } else {
      for (let i = 0; i < Number(first); i++) imprison(role, role.server.pick(role.server.neighbours));
    }
  },
  /** `worker 3`: three captives have given in already. */
  worker(role, [count = "1"]) {
    const prison = prisonOf(role);
    for (let i = 0; i < Number(count); i++) {
      const captive = prison.imprison(role.server.pick(role.server.neighbours));
      if (captive) prison.winOver(captive);
    }
  },
  /** `kidnap 2`: a neighbour holds some of the player's people. */
  kidnap: (role, [count = "1"]) => loseTo(role, role.server.pick(role.server.neighbours), Number(count)),
};

export const answers: Feature["answers"] = {
  CSgetPrisonInfo: tellPrison,

  CSletPowOld(role, { powIdList }) {
    const prison = prisonOf(role);
    for (const one of [...prison.cells, ...prison.workers])
      if (one && powIdList.includes(one.prisonerOfWarId)) one.newJoin = 1;
    role.send("SCretuenPowOld", { powIdList });
  },

  CSgetPersuadeInfo: (role) => role.send("SCreturnPersuadeInfo", prisonOf(role).persuasionsLeft),

  CSpersuade(role, { prisonerOfWarId, option }) {
    const captive = prisonOf(role).find(prisonerOfWarId);
    const operateCode = captive && prisonOf(role).persuade(captive, option);
    if (!operateCode) return role.reply("SCreturnPersuade", false, { option });
    if (operateCode === SURRENDERS) captive.newJoin = UNSEEN;
    role.reply("SCreturnPersuade", { operateCode, option, prisonerOfWar: captive });
    if (operateCode === DIES) role.send("SCpowDeath", { powName: captive.name });
  },

  CSsendHostageRequest(role, { prisonerOfWarIds }) {
    const prison = prisonOf(role);
    const captives = prisonerOfWarIds.flatMap((id) => prison.find(id) ?? []);
    for (const captive of captives) {
      prison.free(captive);
      hostagesOf(role).offer(captive);
    }
    for (const [ownerId = "", own] of groupBy(captives, ({ originalOwnerId }) => originalOwnerId)) {
      const owner = role.server.role(ownerId);
      if (owner?.isPlayer) hostagesOf(owner).lose(role, own);
      else if (!isMiser(ownerId)) role.server.after(RANSOM_MS, () => ransom(role, own));
    }
    role.reply("SCreturnSendHostageRequest", !!captives.length);
  },

  CSgetAllHostage: (role) => role.send("SCreturnAllHostage", hostagesOf(role).list),

  CSoperateHostage(role, { operate, recordId }) {
    const settled = hostagesOf(role).redeem(recordId);
    role.reply("SCreturnOperateHostage", !!settled.length, { operate, recordId });
    for (const { captor, allHostage } of settled) if (captor.isPlayer) ransom(captor, allHostage);
  },

  CSreceiveRansom(role, { powId }) {
    const taken = hostagesOf(role).take(powId);
    role.reply("SCreturnReceiveRansom", !!taken.length, { powId: taken });
  },

  CSgetFactoryInfo(role) {
    const factoryInfoList = prisonOf(role).factories.map((factory) => factoryRecord(role, factory));
    role.send("SCreturnFactoryInfo", { factoryInfoList });
  },

  CSreceiveProduct: (role, { type }) => role.send("SCreturnProduct", draw(role, prisonOf(role), type)),

  CSgetFactoryLog(role, { type }) {
    const logList = hostagesOf(role).pending.map(({ captor, time, allHostage, deBuff }) => ({
      ...{ simpleRoleData: captor.simple, time, deBuff, hostageNumber: allHostage.length },
    }));
    role.send("SCreturnFactoryLog", { type, logList: type === PrisonConsts.FACTORY_TYPE1 ? logList : [] });
  },

  CSgetWorkerInfo: (role) => role.send("SCreturnWorkerInfo", { allWorker: prisonOf(role).workers }),

  CSsendWorker(role, { factoryType, powIdList }) {
    const prison = prisonOf(role);
    const factory = prison.factories.find(({ type }) => type === factoryType);
    const sent = factory ? prison.workers.filter((one) => powIdList.includes(one.prisonerOfWarId)) : [];
    for (const worker of sent) factory?.employ(worker);
    prison.workers = prison.workers.filter((one) => !sent.includes(one));
    role.reply("SCreturnSendWorker", !!sent.length, { powIdList });
    if (factory) role.send("SCreturnFactoryInfo", { factoryInfoList: [factoryRecord(role, factory)] });
  },

  CSgetFinishedDecorationIds(role) {
    const { decorations, level } = prisonOf(role);
    role.send("SCreturnFinishedDecorationIds", { decorationIds: decorations, prisonLevel: level });
  },

  CSbuildingDecoration(role, { decorationId }) {
    const isDone = prisonOf(role).build(decorationId);
    role.reply("SCreturnBuildingDecoration", isDone, { decorationId });
  },

  CSprisonUpgrade(role) {
    const isDone = prisonOf(role).grow();
    role.reply("SCreturnPrisonUpgrade", isDone, { prisonLevel: prisonOf(role).level });
    if (isDone) tellPrison(role);
  },

  CSoperateEvent(role, { eventIndex, option }) {
    const prison = prisonOf(role);
    const settled = prison.settle(eventIndex, option);
    if (!settled) return role.refuse("SCreturnOperateEvent");
    role.bag.give(settled.reward);
    const reward = asItems(settled.reward);
    const event = { index: eventIndex, id: settled.id };
    role.reply("SCreturnOperateEvent", { event, option, reward });
    role.server.after(NEWS_MS, () => {
      prison.hearNews();
      role.send("SCupdateEvent", { allEventList: prison.events });
    });
  },

  CSprisonLog: (role) => role.send("SCreturnLog", { logList: prisonOf(role).log }),

  CSgetSuccessInfo: (role) => role.send("SCreturnSuccessInfo", { successList: achievements(role) }),

  CSreceiveSuccess(role, { id }) {
    const row = CPrisonAchievement.take(id);
    const record = achievements(role).find((one) => one.id === id);
    if (!row || !record || record.typeState || record.curValue < record.maxValue)
      return role.reply("SCreturnReceiveSuccess", false, { id });
    claimedBy(role).add(id);
    role.bag.reward(pairsIn(row.reward));
    const next = CPrisonAchievement.take(row.nextId);
    role.reply("SCreturnReceiveSuccess", { id, nextSuccess: next ? achievement(role, next) : undefined });
  },
};
