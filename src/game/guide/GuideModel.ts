import { BaseModel } from "../../core/module/BaseModel";

export class GuideModel extends BaseModel {
  readonly guideId = 1;
}
