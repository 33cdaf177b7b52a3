import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";
import type { Role } from "./Role";

export interface Guild {
  readonly gang: Fields<proto.Gang>;
  readonly members: readonly Role[];
}

const names = [
  "鴻運商會",
  "臨江十三行",
  "錦繡堂",
  "四海船幫",
  "同福會館",
  "青瓷社",
  "聚義鹽號",
  "雲錦織造局",
];
const made = new WeakMap<GameServer, readonly Guild[]>();

/** The guilds that the neighbours belong to; the richest member presides. */
export const guildsOf = (server: GameServer): readonly Guild[] =>
  getOrMake(made, server, () =>
    names.map((gName, i) => {
      const members = server.neighbours.filter((_, one) => one % names.length === i);
      const gang = {
        ...{ gId: `g${i + 1}`, gName, gLv: 9 - i, headId: i + 1, gNumber: members.length },
        gPersidentName: members[0]?.simple,
      };
      return { gang, members };
    }),
  );
