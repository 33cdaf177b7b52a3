import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import { AwardKind, type AwardRecord } from "../../ui/reward/AwardRecord";
import { packageRewardFormat } from "../../ui/reward/awards";

/** Shows what an inspection has brought: items, and the favour of the confidants who came along. */
export function showGains({ attributeReward, reward }: proto.SCDonationInfo): void {
  if (!reward.length) return;
  const favour = attributeReward.map(
    ({ baseId, count }): AwardRecord => ({ type: AwardKind.confidant, baseId, cId: baseId, count }),
  );
  App.CommonMgr.showAwardView([...favour.reverse(), ...(packageRewardFormat(reward) ?? [])], false);
}
