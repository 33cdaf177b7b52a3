import { pairIn, pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CBeauty, CGuest, CVip } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { adorn } from "../adornments";
import { arrive } from "../arrivals";
import { setBadge } from "../badges";
import { chaptersOf } from "../Chapters";
import { type Feature, perRole } from "../Feature";
import type { Role } from "../Role";

const { vip_exp } = BagConsts;
/** Row of `CText`: how many points are missing for a level. */
const MORE_EXPERIENCE = 10036;
/** A hero in `CVip.reward1`; all other kinds are confidants. */
const HERO = 1;

const claimedBy = perRole(() => new Set<number>());

const reached = (role: Role) => rowsOf(CVip).filter(({ condition }) => condition <= role.bag.count(vip_exp));
const mayClaim = (role: Role) => reached(role).filter(({ id }) => !claimedBy(role).has(id));

/** Experience raises the player's VIP level, which shops go by. It never falls. */
export function afterwards(role: Role): void {
  const level = Math.max(0, ...reached(role).map(({ id }) => id));
  if (level > role.vip) raise(role, level);
  setBadge(role, EsystemType.Vip, mayClaim(role).length > 0);
}

function raise(role: Role, viplevel: number): void {
  role.vip = viplevel;
  role.send("SCreturnVipLevel", { viplevel });
  adorn(role, "guestLevel", viplevel);
  chaptersOf(role).unlockCarriages();
}

export const answers: Feature["answers"] = {
  CSgetVipInfo: (role) => role.send("SCreturnVipInfo", { rewardRecordList: [...claimedBy(role)] }),

  CSgetVipReward(role, { rewardId }) {
    const row = mayClaim(role).find(({ id }) => id === rewardId);
    if (!row) {
      role.reply("SCgetVipRewardResult", false, { rewardId });
      const missing = (CVip.take(rewardId)?.condition ?? 0) - role.bag.count(vip_exp);
      if (missing > 0) role.explain(MORE_EXPERIENCE, String(missing), `VIP${rewardId}`);
      return;
    }
    claimedBy(role).add(rewardId);
    role.reply("SCgetVipRewardResult", { rewardId });
    for (const [kind, id] of pairsIn(row.reward1)) {
      const who = (kind === HERO ? CGuest : CBeauty).take(id);
      arrive(role, pairIn(who?.creatItem)[0]);
    }
    role.bag.reward(pairsIn(row.reward2));
  },
};

export const commands: Feature["commands"] = {
  /** `AddVipExp 500`: VIP experience, as purchases bring it. */
  AddVipExp(role, [experience = "500"]) {
    role.bag.give([[vip_exp, Number(experience)]]);
    afterwards(role);
  },
};
