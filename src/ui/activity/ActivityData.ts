import { Log } from "../../core/Log";
import { CActivity } from "../../data/tables";
import type { proto } from "../../net/proto";
import { ActivityStatusEnum } from "./ActivityStatusEnum";

/** A timed activity that is announced or runs. */
export class ActivityData {
  readonly actCfg: Readonly<CActivity> | null;
  readonly entranceId: number | undefined;
  /** Server time in milliseconds, like `closeTime`. */
  openTime = 0;
  closeTime = 0;
  status = ActivityStatusEnum.advance;

  constructor(readonly activityId: number) {
    this.actCfg = CActivity.take(activityId);
    this.entranceId = this.actCfg?.entrance;
    if (!this.actCfg) Log.error(`不存在活动Id：${activityId} 请检查活动配置表`);
  }

  update({ openTime, closeTime }: proto.ActivityStruct, status: ActivityStatusEnum): void {
    this.openTime = openTime;
    this.closeTime = closeTime;
    this.status = status;
  }

  get actIsAdvance(): boolean {
    return this.status === ActivityStatusEnum.advance;
  }
  get actIsOpen(): boolean {
    return this.status === ActivityStatusEnum.doing;
  }
  get actSettlement(): boolean {
    return this.status === ActivityStatusEnum.settlement;
  }
}
