import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { ActivityData } from "./ActivityData";
import type { ActivityStatusEnum } from "./ActivityStatusEnum";

export class ActivityModel extends BaseModel {
  /** In the order in which the server told them. */
  actDataList: ActivityData[] = [];
  actDataDict: Record<number, ActivityData> = {};

  clear(): void {
    this.actDataList = [];
    this.actDataDict = {};
  }

  /** Adds an activity, or changes the one that is known. */
  put(activity: proto.ActivityStruct, status: ActivityStatusEnum): void {
    const { activityId } = activity;
    let data = this.actDataDict[activityId];
    if (!data) {
      data = new ActivityData(activityId);
      this.actDataDict[activityId] = data;
      this.actDataList.push(data);
    }
    data.update(activity, status);
  }

  remove(activityId: number): void {
    delete this.actDataDict[activityId];
    this.actDataList = this.actDataList.filter((data) => data.activityId !== activityId);
  }
}
