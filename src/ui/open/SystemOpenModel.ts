import { BaseModel } from "../../core/module/BaseModel";

export class SystemOpenModel extends BaseModel {
  /** What the server has opened for the player. */
  openSysIds: number[] = [];
  /** The server has told it, though it may be nothing. */
  isTold = false;
}
