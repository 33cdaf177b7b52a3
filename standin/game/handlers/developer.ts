import type { Feature } from "../Feature";

const DIAMOND = 2009;
const MINUTE_MS = 60_000;

const amount = (text: string | undefined) => Number(text) || 0;

export const commands: Feature["commands"] = {
  gitem: ({ bag }, [itemId, count]) => bag.give([[amount(itemId), amount(count)]]),
  setlevel: (role, [level]) => role.change({ level: (amount(level) || role.level) - role.level }),
  ADDExp: (role, [reputation]) => role.change({ reputation: amount(reputation) }),
  AddYuanbao: (role, [gold]) => role.change({ gold: amount(gold) }),
  /** Here all gold is of one kind. */
  AddBindYuanbao: (role, [gold]) => role.change({ gold: amount(gold) }),
  AddDiamonds: ({ bag }, [count]) => bag.give([[DIAMOND, amount(count)]]),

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
