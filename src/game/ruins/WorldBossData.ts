import { CActivity, CAnimal } from "../../data/tables";
import { proto } from "../../net/proto";
import type { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";

/** What the server has told of the boss or the hunt. */
export class WorldBossData extends proto.SCHuntingData {
  init(message: proto.SCHuntingData): void {
    Object.assign(this, message);
  }

  get actId(): number {
    return this.activity?.activityId ?? 0;
  }
  get actConfig(): Readonly<CActivity> | null {
    return CActivity.take(this.actId);
  }
  get actType(): ActivityTypeEnum | undefined {
    return this.actConfig?.type;
  }
  /** Null while the opponent is a beast of the hunt. */
  get BossBaseConfig(): Readonly<CAnimal> | null {
    return CAnimal.take(this.monster);
  }
}
