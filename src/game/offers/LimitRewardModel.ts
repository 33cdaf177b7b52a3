import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CActivityLimit } from "../../data/tables";
import type { proto } from "../../net/proto";
import { inTargetOrder, type TargetState } from "../../ui/targets/showTarget";

type Group = proto.SCrewardModuleResultStruct;
type Target = Readonly<CActivityLimit>;

const targetsOf = (groupId: number): Target[] =>
  rowsOf(CActivityLimit).filter(({ group }) => group === groupId);

/** Targets for some days, in groups that each count one thing. */
export class LimitRewardModel extends BaseModel {
  readonly alldata = new Map<number, Group>();
  /** The groups in the order of the last full reply. */
  alldataID: number[] = [];

  fill(groups: readonly Group[]): void {
    this.alldata.clear();
    this.alldataID = groups.map(({ activityGroupId }) => activityGroupId);
    for (const group of groups) this.put(group);
  }

  put(group: Group): void {
    this.alldata.set(group.activityGroupId, group);
  }

  /** The first target of each group that has any: it names the group. */
  get groups(): Target[] {
    return this.alldataID.toSorted((a, b) => a - b).flatMap((id) => targetsOf(id).slice(0, 1));
  }

  stateOf({ id, group, parameter }: Target): TargetState {
    const { alreadyReceivedList = [], keyFlagValue = 0 } = this.alldata.get(group) ?? {};
    if (alreadyReceivedList.includes(id)) return "end";
    return keyFlagValue >= parameter ? "complete" : "doing";
  }

  /** The targets of a group: what can be claimed comes first, what was claimed last. */
  targetsIn(groupId: number): Target[] {
    return inTargetOrder(
      targetsOf(groupId),
      (target) => this.stateOf(target),
      ({ id }) => id,
    );
  }
}
