import type { Feature } from "../Feature";

const amount = (text: string | undefined) => Number(text) || 0;

export const commands: Feature["commands"] = {
  gitem: ({ bag }, [itemId, count]) => bag.give([[amount(itemId), amount(count)]]),
  setlevel: (role, [level]) => role.change({ level: amount(level) - role.level }),
  AddYuanbao: (role, [gold]) => role.change({ gold: amount(gold) }),
};

export const answers: Feature["answers"] = {
  CSGMCmd(role, { text }) {
    role.reply("SCGMCmd", role.server.command(role, text));
  },
};
