import { CAdorning } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { perRole } from "./Feature";
import type { Fields } from "./messages";
import type { Role } from "./Role";
import { describe, type Senator, senateOf } from "./Senate";
import { isOpenTo } from "./unlocks";

type Show = Fields<proto.SCdistribute>;

/** Whoever holds it may proclaim policies. */
export const SEAL = 102001;
/** `CAdorning.type` */
const TITLE = 3;
/** Nobody has to cheer for the proclamations of months. */
const MOST_SHOWS = 5;

export const affairsOf = perRole(() => ({
  left: 1,
  /** Shows that the player hasn't answered. */
  shows: new Map<number, Show>(),
  log: [] as Fields<proto.distributeLogStruct>[],
}));

export const proclamationsOf = (role: Role) => (role.bag.count(SEAL) ? affairsOf(role).left : 0);

/** That of the seat, then all others. */
function titlesOf({ role, seat }: Senator): number[] {
  const ids = [seat, ...role.worn, ...role.adornings.map(({ tId }) => tId ?? 0)];
  return [...new Set(ids)].filter((id) => CAdorning.take(id)?.type === TITLE);
}

/** Everybody whose senate is open sees it. */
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
