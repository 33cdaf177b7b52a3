import { rowsOf } from "../../../src/data/rows";
import { CIdentityGrade } from "../../../src/data/tables";
import { MINUTE_MS } from "../../../src/platform/time/units";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { comeAtOnce } from "../arrivals";
import type { Pair } from "../Bag";
import type { Feature } from "../Feature";

const { Emerald_Diamond } = BagConsts;

const amount = (text: string | undefined) => Number(text) || 0;

export const commands: Feature["commands"] = {
  gitem(role, [itemId, count]) {
    const gains: Pair[] = [[amount(itemId), amount(count)]];
    role.bag.give(gains);
    comeAtOnce(role, gains);
  },
  setlevel(role, [level]) {
    const wanted = Math.min(amount(level) || role.level, rowsOf(CIdentityGrade).length);
    role.change({ level: Math.max(1, wanted) - role.level });
  },
  ADDExp: (role, [reputation]) => role.change({ reputation: amount(reputation) }),
  AddYuanbao: (role, [gold]) => role.change({ gold: amount(gold) }),
  /** Here bound gold is the same as any other. */
  AddBindYuanbao: (role, [gold]) => role.change({ gold: amount(gold) }),
  AddDiamonds: ({ bag }, [count]) => bag.give([[Emerald_Diamond, amount(count)]]),

  /** `addServerTime 1 2 30`: a day, two hours and thirty minutes pass. */
  addServerTime({ server }, [days, hours, minutes]) {
    const passed = ((amount(days) * 24 + amount(hours)) * 60 + amount(minutes)) * MINUTE_MS;
    server.setAhead(server.ahead + passed);
  },
  resetServerTime: ({ server }) => server.setAhead(0),
};

export const answers: Feature["answers"] = {
  CSGMCmd(role, { text }) {
    role.reply("SCGMCmd", role.server.command(role, text));
  },
};
