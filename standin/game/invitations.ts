import { DAY_MS, MINUTE_MS } from "../../src/platform/time/units";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { diaryOf, type Occasion } from "./Feasts";
import { perRole } from "./Feature";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";

/** How long an invitation takes to be written. */
const WRITTEN_MS = 3 * MINUTE_MS;
const VALID_MS = 3 * DAY_MS;

/** Occasions for which cards are being written. */
const written = perRole(() => new Set<Occasion>());

/** Sends the player an invitation for an occasion, together with those for whatever else happens meanwhile. */
export function invite(role: Role, occasion: Occasion): void {
  if (!isOpenTo(role, EsystemType.Feast)) return;
  const occasions = written(role).add(occasion);
  if (occasions.size > 1) return;
  role.server.after(WRITTEN_MS, () => {
    grant(role, ...occasions);
    occasions.clear();
  });
}

/** Gives the player invitations, of which the client shows the last one. */
export function grant(role: Role, ...occasions: Occasion[]): void {
  const time = role.server.now() + VALID_MS;
  diaryOf(role).invitations.push(...occasions.map((occasion) => ({ ...occasion, time })));
  role.send("SCCreateBanquetObj", { banquet_obj: diaryOf(role).invitations.at(-1) });
}
