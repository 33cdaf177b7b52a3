import { diaryOf, type Occasion } from "./Feasts";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";

export const FEAST = 25;
const MINUTE_MS = 60_000;
/** Cards are written by hand. */
const WRITTEN_MS = 3 * MINUTE_MS;
const VALID_MS = 3 * 24 * 60 * MINUTE_MS;

/** Something is worth a feast, and the player gets an invitation for it. */
export function invite(role: Role, occasion: Occasion): void {
  if (!isOpenTo(role, FEAST)) return;
  role.server.after(WRITTEN_MS, () => grant(role, occasion));
}

export function grant(role: Role, occasion: Occasion): void {
  const banquet_obj = { ...occasion, time: role.server.now() + VALID_MS };
  diaryOf(role).invitations.push(banquet_obj);
  role.send("SCCreateBanquetObj", { banquet_obj });
}
