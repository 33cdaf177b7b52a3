import { pairsIn } from "../../../src/data/lists";
import { CAchievement } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import { currentOf, progressOf } from "../goals";
import type { Role } from "../Role";

type Deed = Readonly<CAchievement>;

const [CLAIMED, DOING, REACHED] = [1, 2, 3];
const AS_RIBBONS = 1;

const claimedBy = perRole(() => new Set<number>());

function recordOf(role: Role, deed: Deed) {
  const [curValue, curMax] = progressOf(role, deed);
  const state = claimedBy(role).has(deed.id) ? CLAIMED : curValue >= curMax ? REACHED : DOING;
  return { aId: deed.id, state, curValue, curMax };
}

const deedsOf = (role: Role) => currentOf(CAchievement, claimedBy(role));

export function afterwards(role: Role): void {
  setBadge(
    role,
    EsystemType.ACHIEVEMENT,
    deedsOf(role).some((deed) => recordOf(role, deed).state === REACHED),
  );
}

export const answers: Feature["answers"] = {
  CSAchievementData(role) {
    role.send("SCAchievementData", { dataStructList: deedsOf(role).map((deed) => recordOf(role, deed)) });
  },

  CSReceAchievement(role, { receId }) {
    const deed = deedsOf(role).find(({ id }) => id === receId);
    if (!deed || recordOf(role, deed).state !== REACHED)
      return role.reply("SCReceAchievement", false, { receId });
    claimedBy(role).add(receId);
    const next = CAchievement.take(deed.nextId);
    role.bag.reward(pairsIn(deed.reward), AS_RIBBONS);
    role.reply("SCReceAchievement", { receId, next: next ? recordOf(role, next) : undefined });
  },
};
