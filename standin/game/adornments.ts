import { DAY_MS } from "../../src/platform/time/units";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { setBadgesIn } from "./badges";
import type { Role } from "./Role";

/** The feature with the badge for something new to wear, and the last digit of that badge's place. */
const [PROFILE, NEW_ADORNMENT] = [EsystemType.IdentyUpLv, 2];

interface Adornment {
  readonly id: number;
  /** What brings it: a grade, a guest level, a place in a race, or a chest of the seven days. */
  readonly by: "grade" | "guestLevel" | "place" | "chest";
  readonly least: number;
  readonly most?: number;
  /** How long a title lasts. Whatever else there is to wear is kept for ever. */
  readonly days?: number;
}

export const adornments: readonly Adornment[] = [
  { id: 101, by: "grade", least: 1 },
  { id: 301, by: "grade", least: 1 },
  { id: 201, by: "grade", least: 2, days: 3 },
  { id: 102, by: "grade", least: 5 },
  { id: 302, by: "grade", least: 6 },
  { id: 103, by: "guestLevel", least: 4 },
  { id: 303, by: "guestLevel", least: 6 },
  { id: 104, by: "place", least: 1, most: 1 },
  { id: 205, by: "place", least: 1, most: 1, days: 7 },
  { id: 204, by: "place", least: 2, most: 2, days: 7 },
  { id: 203, by: "place", least: 3, most: 3, days: 7 },
  { id: 202, by: "place", least: 4, most: 10, days: 7 },
  { id: 51, by: "chest", least: 4 },
];

/** Gives the adornments for a grade, a place …: `adorn(role, "grade", 5)`. Only titles can be won again. */
export function adorn(role: Role, reason: Adornment["by"], value: number): void {
  for (const { id: tId, by, least, most = value, days = 0 } of adornments) {
    if (by !== reason || value < least || value > most) continue;
    const at = role.adornings.findIndex((one) => one.tId === tId);
    if (at >= 0 && (!days || by !== "place")) continue;
    const obj = { tId, validityTime: days && role.server.now() + days * DAY_MS };
    if (at >= 0) role.adornings[at] = obj;
    else role.adornings.push(obj);
    role.send("SCActivityAdorning", { obj });
    const place = 10 * tId + NEW_ADORNMENT;
    if (by !== "grade" || least > 1) tellNew(role, place);
    // A title that has run out is no news any more, unless it was won again.
    const runOut = () => role.adornings.includes(obj) && setBadgesIn(role, PROFILE, false, [place]);
    if (days) role.server.after(days * DAY_MS, runOut);
  }
}

/** Tells by a badge that there is something new to wear. */
export const tellNew = (role: Role, place: number): void => setBadgesIn(role, PROFILE, true, [place]);
