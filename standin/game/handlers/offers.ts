import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CActivityLimit } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import type { Feature } from "../Feature";
import { effortsOf, endRoundIn } from "../TimedRewards";

export const afterwards: Feature["afterwards"] = (role) => {
  const waiting = rowsOf(CActivityLimit).filter((target) => effortsOf(role).canClaim(target));
  const groups = new Set(waiting.map(({ group }) => group));
  setBadge(role, EsystemType.Limit_Reward, groups.size > 0, [...groups]);
};

export const answers: Feature["answers"] = {
  CSgetAllRewardInfo: (role) => role.send("SCrewardModuleResult", { resultList: effortsOf(role).groups }),

  CSgetRewardOneTarget(role, { singleTargetId }) {
    const target = CActivityLimit.take(singleTargetId);
    if (!target || !effortsOf(role).canClaim(target)) return role.refuse("SConeTargetResult");
    effortsOf(role).claim(target);
    role.reply("SConeTargetResult", { resultListOfOne: effortsOf(role).group(target.group) });
    role.bag.reward(pairsIn(target.reward));
  },
};

export const commands: Feature["commands"] = {
  /** `efforts 30`: as if everything that this round asks for had been done 30 times more. */
  efforts: (role, [count = "1"]) => effortsOf(role).add(Number(count)),
  /** `endround 20`: the round of timed rewards ends in 20 seconds, and another one begins. */
  endround: ({ server }, [seconds = "20"]) => endRoundIn(server, Number(seconds) * 1000),
};
