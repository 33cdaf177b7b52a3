import { BaseModel } from "../../core/module/BaseModel";

export class SystemOpenModel extends BaseModel {
  /** What the server has opened for the player. */
  openSysIds: number[] = [];
  /** Whether the server has sent that list, which may be empty. */
  isTold = false;
}
