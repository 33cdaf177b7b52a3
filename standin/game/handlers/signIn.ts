import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CDailySign } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { comeAtOnce } from "../arrivals";
import { asItems } from "../Bag";
import { setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import type { Role } from "../Role";

const [YES, NO] = [1, 0];

const calendarOf = perRole(() => ({ days: 0, isSigned: false }));

function tell(role: Role): void {
  const { days, isSigned } = calendarOf(role);
  setBadge(role, EsystemType.SignEveryDay, !isSigned);
  role.send("SCSignInData", { signInDay: days, sigIn: isSigned ? YES : NO });
}

/** After the last day the calendar begins anew. */
export function newDay(role: Role): void {
  const calendar = calendarOf(role);
  calendar.isSigned = false;
  if (calendar.days >= rowsOf(CDailySign).length) calendar.days = 0;
  tell(role);
}

export const answers: Feature["answers"] = {
  CSSignInData: tell,

  CSSignIn(role) {
    const calendar = calendarOf(role);
    const day = rowsOf(CDailySign)[calendar.days];
    if (!day || calendar.isSigned) return role.refuse("SCSignIn");
    Object.assign(calendar, { days: calendar.days + 1, isSigned: true });
    const gains = pairsIn(day.reward);
    role.bag.give(gains);
    role.reply("SCSignIn", { rewardData: asItems(gains) });
    comeAtOnce(role, gains);
    tell(role);
  },
};
