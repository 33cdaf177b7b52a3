import { CAdorning } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import type { Role } from "./Role";
import { describe, type Senator, senateOf } from "./Senate";
import { isOpenTo } from "./unlocks";

type Show = Fields<proto.SCdistribute>;

/** The item that lets its owner proclaim policies. */
export const SEAL = 102001;
/** `CAdorning.type` */
const TITLE = 3;
/** How many unanswered proclamations are kept for a player. */
const MOST_SHOWS = 5;

export const affairsOf = perRole(() => ({
  left: 1,
  /** Proclamations that the player hasn't answered. */
  shows: new Map<number, Show>(),
  log: [] as Fields<proto.distributeLogStruct>[],
}));

export const proclamationsOf = (role: Role) => (role.bag.count(SEAL) ? affairsOf(role).left : 0);

/** The senator's titles, first that of the seat. */
function titlesOf({ role, seat }: Senator): number[] {
  const ids = [seat, ...role.worn, ...role.adornings.map(({ tId }) => tId ?? 0)];
  return [...new Set(ids)].filter((id) => CAdorning.take(id)?.type === TITLE);
}

/** Shows a proclamation to all viewers whose senate is open. */
export function proclaim(senator: Senator, declaration: string, viewers: Iterable<Role>): void {
  const id = ++senateOf(senator.role).shows;
  const show: Show = {
    resultCode: 1,
    id,
    roleIdInfo: describe(senator),
    declaration,
    titleId: titlesOf(senator),
  };
  for (const viewer of viewers) {
    if (!isOpenTo(viewer, EsystemType.Senate)) continue;
    const { shows } = affairsOf(viewer);
    shows.set(id, show);
    for (const old of [...shows.keys()].slice(0, -MOST_SHOWS)) shows.delete(old);
    viewer.send("SCdistribute", show);
  }
}
