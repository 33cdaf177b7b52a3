import { BaseModel } from "../../core/module/BaseModel";
import { CAchievement } from "../../data/tables";
import type { proto } from "../../net/proto";
import { getOrMake } from "../../platform/util/getOrMake";
import { inTargetOrder, type TargetState } from "../../ui/targets/showTarget";

/** An achievement: its table row, and the server's record of it. */
export interface AchievementVo {
  readonly row: Readonly<CAchievement>;
  record: proto.AchievementStruct;
}

const CLAIMED = 1;
const states: Readonly<Record<number, TargetState>> = { [CLAIMED]: "end", 2: "doing", 3: "complete" };

export const stateOf = ({ record }: AchievementVo): TargetState => states[record.state] ?? "doing";

/** The player's achievements by `CAchievement.type`; of each chain, only the current one. */
export class AchievementModel extends BaseModel {
  private readonly groups = new Map<number, AchievementVo[]>();

  fill(records: readonly proto.AchievementStruct[]): void {
    this.groups.clear();
    for (const record of records) {
      const row = CAchievement.take(record.aId);
      if (row) getOrMake(this.groups, row.type, () => []).push({ row, record });
    }
  }

  /** Puts the chain's next achievement in the place of the claimed one; the last of a chain stays. */
  claim(id: number, next: proto.AchievementStruct | null | undefined): void {
    const group = this.groups.get(CAchievement.take(id)?.type ?? 0);
    const at = group?.findIndex(({ record }) => record.aId === id) ?? -1;
    const claimed = group?.[at];
    if (!group || !claimed) return;
    const row = CAchievement.take(next?.aId);
    if (next && row) group.splice(at, 1, { row, record: next });
    else claimed.record.state = CLAIMED;
  }

  ofType(type: number): AchievementVo[] {
    return inTargetOrder(this.groups.get(type) ?? [], stateOf, ({ row }) => row.id);
  }

  canClaim(type: number): boolean {
    return !!this.groups.get(type)?.some((one) => stateOf(one) === "complete");
  }
}
