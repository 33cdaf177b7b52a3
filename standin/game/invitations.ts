import { EsystemType } from "../../src/ui/open/EsystemType";
import { diaryOf, type Occasion } from "./Feasts";
import { perRole } from "./Feature";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";

const MINUTE_MS = 60_000;
/** Cards are written by hand. */
const WRITTEN_MS = 3 * MINUTE_MS;
const VALID_MS = 3 * 24 * 60 * MINUTE_MS;

/** Those for which cards are being written. */
const written = perRole(() => new Set<Occasion>());

/** Something is worth a feast, and the player gets an invitation for it. All that happens meanwhile comes with it. */
export function invite(role: Role, occasion: Occasion): void {
  if (!isOpenTo(role, EsystemType.Feast)) return;
  const occasions = written(role).add(occasion);
  if (occasions.size > 1) return;
  role.server.after(WRITTEN_MS, () => {
    grant(role, ...occasions);
    occasions.clear();
  });
}

/** One card is shown, the others lie with it. */
export function grant(role: Role, ...occasions: Occasion[]): void {
  const time = role.server.now() + VALID_MS;
  diaryOf(role).invitations.push(...occasions.map((occasion) => ({ ...occasion, time })));
  role.send("SCCreateBanquetObj", { banquet_obj: diaryOf(role).invitations.at(-1) });
}
