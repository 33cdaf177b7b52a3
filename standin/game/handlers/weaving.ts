import { rowsOf } from "../../../src/data/rows";
import { CWeave } from "../../../src/data/tables";
import { leastFree } from "../../../src/game/weaving/leastFree";
import type { proto } from "../../../src/net/proto";
import { MINUTE_MS } from "../../../src/platform/time/units";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import { confidantsOf } from "../Confidants";
import { type Feature, perRole } from "../Feature";
import type { Fields } from "../messages";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

const [EMPTY_LOOMS, SATIN_WAITS, LOOM_FOR_SALE] = [1, 2, 3];
/** From this much satin on, a badge calls the player. */
const BASKET = 200;
const { Gold_Coin, Satin } = BagConsts;
/** The influence for which a confidant weaves one more piece a minute. */
const PER_INFLUENCE = 100;
const MOST = 5000;
const OUT = 2;
const ALL = 1;

interface Loom {
  readonly index: number;
  cId: number;
  /** When the weaver sat down, or satin was taken last. */
  since: number;
}

const loomsOf = perRole((role): Loom[] => [{ index: 1, cId: 0, since: role.server.now() }]);

function woven(role: Role, { cId, since }: Loom): number {
  const weaver = confidantsOf(role).find(cId);
  if (!weaver) return 0;
  const minutes = (role.server.now() - since) / MINUTE_MS;
  return Math.min(MOST, Math.floor(minutes * (1 + weaver.fovar / PER_INFLUENCE)));
}

const tell = (role: Role, loom: Loom): Fields<proto.BlackHouseStruct> => ({
  ...{ index: loom.index, cId: loom.cId, productNum: woven(role, loom) },
});

function take(role: Role, looms: readonly Loom[]): number {
  const satin = looms.reduce((sum, loom) => sum + woven(role, loom), 0);
  for (const loom of looms) loom.since = role.server.now();
  if (satin) role.bag.give([[Satin, satin]]);
  return satin;
}

export function afterwards(role: Role): void {
  if (!isOpenTo(role, EsystemType.WeaveRoom)) return;
  const looms = loomsOf(role);
  const { list } = confidantsOf(role);
  const next = CWeave.take(looms.length + 1);
  const isIdle = looms.some(({ cId }) => !cId);
  const hasWeavers = list.filter(({ inBlackHouse }) => !inBlackHouse).length >= leastFree();
  const places = [
    ...(isIdle && hasWeavers ? [EMPTY_LOOMS] : []),
    ...(looms.reduce((sum, loom) => sum + woven(role, loom), 0) >= BASKET ? [SATIN_WAITS] : []),
    ...(!isIdle && hasWeavers && next && role.gold >= next.cost ? [LOOM_FOR_SALE] : []),
  ];
  setBadge(role, EsystemType.WeaveRoom, places.length > 0, places);
}

export const answers: Feature["answers"] = {
  CSBlackHouseDate(role) {
    role.send("SCBlackHouseDate", { blackHouseStruct: loomsOf(role).map((loom) => tell(role, loom)) });
  },

  CSConfidantMoving(role, { cId, type, index }) {
    const loom = loomsOf(role).find((one) => one.index === index);
    const weaver = confidantsOf(role).find(cId);
    const isPossible = type === OUT ? loom?.cId === cId : loom?.cId === 0 && weaver?.inBlackHouse === 0;
    if (!loom || !weaver || !isPossible) return role.refuse("SCConfidantMoving");
    // The player gets what is woven already.
    take(role, [loom]);
    loom.cId = type === OUT ? 0 : cId;
    weaver.inBlackHouse = type === OUT ? 0 : 1;
    role.reply("SCConfidantMoving", { index, type, cId: loom.cId, productNum: 0 });
  },

  CSBlackHouseReceivedProduct(role, { index, type }) {
    const looms = loomsOf(role).filter((loom) => type === ALL || loom.index === index);
    role.send("SCBlackHouseReceivedProduct", { index, type, productNum: take(role, looms) });
  },

  CSUnlockBlackHouseSpace(role) {
    const looms = loomsOf(role);
    const row = CWeave.take(looms.length + 1);
    if (looms.length >= rowsOf(CWeave).length || !row || !role.bag.pay([[Gold_Coin, row.cost]]))
      return role.refuse("SCUnlockBlackHouseSpace");
    const loom = { index: looms.length + 1, cId: 0, since: role.server.now() };
    looms.push(loom);
    role.reply("SCUnlockBlackHouseSpace", { blackHouseStruct: tell(role, loom) });
  },
};
