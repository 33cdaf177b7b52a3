import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CNewspaper } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { type Feature, perRole } from "../Feature";
import { hourOf, lastEnded, raceBoard, races } from "../Races";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

const WINNERS = 3;
/** `CNewspaper.type` and `CNewspaper.time`. */
const [GIFT, FIRST] = [4, 1];
/** How an edition comes: it is called out, or the player has asked for it. */
const [CALLED, ASKED] = [0, 1];
/** A player who was silent for longer has been away, and doesn't hear an edition called out. */
const EARSHOT_MS = 60_000;

const readerOf = perRole(({ server }) => ({ edition: hourOf(server), heard: server.now(), rewarded: -1 }));

/** An edition comes out whenever a race has ended; each race has pages of its own. */
const groupOf = (role: Role): number => {
  const [latest] = lastEnded(role.server);
  return races.findIndex(({ id }) => id === latest?.id) + 1;
};

function deliver(role: Role, mark: number): void {
  const { server } = role;
  const keys = { group: groupOf(role), time: FIRST };
  role.send("SCNewspaper", {
    mark,
    reward: readerOf(role).rewarded === hourOf(server) ? 1 : 0,
    newspaper: lastEnded(server).map((race) => ({
      ...keys,
      limitRankType: race.type,
      simpleRole: raceBoard(server, race)
        .slice(0, WINNERS)
        .map(({ simpleRoleDate, rankData }) => ({ ...simpleRoleDate, data: rankData })),
    })),
  });
}

/** After a login, the latest edition lies there to be read; it isn't called out. */
export function welcome(role: Role): void {
  Object.assign(readerOf(role), { edition: hourOf(role.server), heard: role.server.now() });
  deliver(role, ASKED);
}

export function afterwards(role: Role): void {
  const reader = readerOf(role);
  const [edition, now] = [hourOf(role.server), role.server.now()];
  const isNear = now - reader.heard < EARSHOT_MS && isOpenTo(role, EsystemType.King_Bulletin);
  if (reader.edition !== edition) deliver(role, isNear ? CALLED : ASKED);
  Object.assign(reader, { edition, heard: now });
}

export const answers: Feature["answers"] = {
  CSNewspaper: (role, { mark }) => deliver(role, mark),

  CSNewspaperReadReward(role) {
    const reader = readerOf(role);
    const edition = hourOf(role.server);
    const isNew = reader.rewarded !== edition;
    reader.rewarded = edition;
    role.reply("SCNewspaperReadReward", isNew);
    const gift = rowsOf(CNewspaper).find(({ group, type }) => group === groupOf(role) && type === GIFT);
    if (isNew) role.bag.reward(pairsIn(gift?.reward));
  },
};
