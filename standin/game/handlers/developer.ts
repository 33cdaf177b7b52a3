import type { Feature } from "../Feature";
import type { Role } from "../Role";

const amount = (text: string | undefined) => Number(text) || 0;

/** The commands that are carried out; the others fail. */
const commands: Partial<Record<string, (role: Role, words: string[]) => void>> = {
  gitem: ({ bag }, [itemId, count]) => bag.give([[amount(itemId), amount(count)]]),
  setlevel: (role, [level]) => role.change({ level: amount(level) - role.level }),
  AddYuanbao: (role, [gold]) => role.change({ gold: amount(gold) }),
};

export const answers: Feature["answers"] = {
  CSGMCmd(role, { text }) {
    const [order = "", ...words] = text.split(" ");
    const command = commands[order];
    command?.(role, words);
    role.send("SCGMCmd", { resultCode: command ? 1 : 2 });
  },
};
