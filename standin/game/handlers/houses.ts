import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CMansion, CMove } from "../../../src/data/tables";
import { MoveHouseConst } from "../../../src/game/houses/MoveHouseConst";
import { ShopCoinType } from "../../../src/game/shops/ShopConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import type { Pair } from "../Bag";
import { setBadge } from "../badges";
import { forFloor } from "../Feasts";
import { type Feature, perRole } from "../Feature";
import {
  attack,
  defenceOf,
  describeFloor,
  holderOf,
  mayEnter,
  offersTo,
  reportsOf,
  strengthOf,
} from "../Houses";
import { invite } from "../invitations";
import { FIRST_FLOOR, type Role } from "../Role";
import { announce } from "../Talk";
import { isOpenTo } from "../unlocks";

/** `CChatNotice`: somebody has moved. */
const MOVED = 4;
const [WON, LOST] = [1, 2];
const WORSHIPPED = 1;
const BLESSING: readonly Pair[] = [[ShopCoinType.qiao_qian, 10]];
/** How long it takes until another neighbour moves up. */
const STIR_MS = 150_000;

const { MAX_HOUSEID, REDTYPE1, REDTYPE6 } = MoveHouseConst;

const dayOf = perRole(() => ({ worshipped: new Set<number>(), isPaid: false, isStirring: false }));

const floorsIn = (house: number) => rowsOf(CMove).filter(({ house_id }) => house_id === house);
const heldFloors = (role: Role, house: number) => floorsIn(house).filter(({ id }) => holderOf(role, id));
const mayWorship = (role: Role, house: number) =>
  house > MAX_HOUSEID &&
  mayEnter(role, house) &&
  !dayOf(role).worshipped.has(house) &&
  heldFloors(role, house).length > 0;

/** A neighbour moves to the best floor that he can win, at the expense of whoever lives there. */
function stir(role: Role): void {
  dayOf(role).isStirring = false;
  const { server } = role;
  const climber = server.pick(server.neighbours.filter(({ mansionId }) => mansionId > FIRST_FLOOR));
  const strength = strengthOf(climber);
  const goal = offersTo(climber).findLast((floor) => defenceOf(climber, floor) < strength);
  if (goal) attack(climber, goal);
  afterwards(role);
}

export function newDay(role: Role): void {
  dayOf(role).worshipped.clear();
  dayOf(role).isPaid = false;
}

export function afterwards(role: Role): void {
  if (!role.session || !isOpenTo(role, EsystemType.MoveHouse)) return;
  const strength = strengthOf(role);
  const places = rowsOf(CMansion)
    .filter(({ id }) => mayWorship(role, id))
    .map(({ id }) => id);
  if (reportsOf(role).some(({ isRead }) => !isRead)) places.push(REDTYPE1);
  if (offersTo(role).some((floor) => defenceOf(role, floor) < strength)) places.push(REDTYPE6);
  setBadge(role, EsystemType.MoveHouse, places.length > 0, places);
  const day = dayOf(role);
  if (!day.isPaid) role.bag.give(pairsIn(CMove.take(role.mansionId)?.daily_profit));
  day.isPaid = true;
  if (day.isStirring) return;
  day.isStirring = true;
  role.server.after(STIR_MS, () => stir(role));
}

export const answers: Feature["answers"] = {
  CSMansionList(role, { houseId }) {
    role.send("SCMansionList", {
      mansionList: heldFloors(role, houseId)
        .reverse()
        .map((floor) => describeFloor(role, floor)),
      worship: mayWorship(role, houseId) ? 0 : WORSHIPPED,
    });
  },

  CSGetBuyMansionList(role) {
    const mansionData = offersTo(role).map((floor) => describeFloor(role, floor));
    role.send("SCGetBuyMansionList", { mansionData });
  },

  CSBuyMansion(role, { baseId }) {
    const oldBaseId = role.mansionId;
    const floor = offersTo(role).find(({ id }) => id === baseId);
    if (!floor) {
      role.send("SCBuyMansion", { success: LOST, baseId, oldBaseId });
      return;
    }
    const { isWon, roundData } = attack(role, floor);
    const reward = isWon ? pairsIn(floor.reward) : [];
    role.send("SCBuyMansion", {
      ...{ success: isWon ? WON : LOST, baseId, oldBaseId, roundData },
      overstepNum: isWon ? baseId - oldBaseId : 0,
      reward: reward.map(([item, count]) => ({ baseId: item, count })),
    });
    if (!isWon) return;
    role.bag.give(reward);
    announce(role, MOVED, [role.name, floor.title]);
    if (CMove.take(oldBaseId)?.house_id !== floor.house_id) invite(role, forFloor(floor.id));
  },

  CSHousemovingReportRoundup(role) {
    const roundupData = reportsOf(role).map(({ isRead, roundData, ...report }) => report);
    role.send("SCHousemovingReportRoundup", { roundupData });
  },

  CSReadHousemovingReportRoundup(role) {
    for (const report of reportsOf(role)) report.isRead = true;
    role.send("SCReadHousemovingReportRoundup");
  },

  CSMansionFightReport(role, { battleReportId }) {
    const report = reportsOf(role).find(({ reportId }) => reportId === battleReportId);
    role.send("SCMansionFightReport", { roundData: report?.roundData });
  },

  CSWorshipSb(role, { houseId }) {
    // The answer can't tell of a refusal.
    if (!mayWorship(role, houseId)) return;
    dayOf(role).worshipped.add(houseId);
    role.bag.give(BLESSING);
    role.send("SCWorshipSb");
  },
};

export const commands: Feature["commands"] = {
  /** `mansionId 12`: moves there. */
  mansionId(role, [id]) {
    if (CMove.take(Number(id))) role.change({ mansionId: Number(id) - role.mansionId });
  },
  /** `raid 3`: neighbours from below drive the player out, one after the other. */
  raid(role, [count = "1"]) {
    for (let left = Number(count); left > 0 && role.mansionId > FIRST_FLOOR; left--) {
      const floor = CMove.take(role.mansionId);
      const raider = role.server.neighbours.find(
        ({ mansionId }) => mansionId > FIRST_FLOOR && mansionId < role.mansionId,
      );
      if (floor && raider) attack(raider, floor);
    }
  },
};
