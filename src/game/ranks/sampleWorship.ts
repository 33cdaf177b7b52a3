import { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";
import { mainBoards } from "./boards";
import type { Worship } from "./worship";

/** For the developer panel: the player bows to themselves, on every board. */
export const sampleWorship = (): Worship[] =>
  mainBoards.map((type) => ({
    ...{ type, gold: 20, addGold: 4 },
    info: Object.assign(new proto.RankStruct(), {
      rank: 1,
      simpleRoleDate: ownFace(),
      gangStruct: Object.assign(new proto.Gang(), { gName: "鴻運商會", headId: 1, gLv: 5 }),
    }),
  }));
