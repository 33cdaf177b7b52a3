import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CDailySign } from "../../data/tables";

const SIGNED = 1;

/** One day of the calendar. */
export interface SignVo {
  readonly staticVo: Readonly<CDailySign>;
  readonly state: "plain" | "signed" | "today";
}

export class SignModel extends BaseModel {
  /** Days signed so far. */
  signInCount = 0;
  /** 1 when this day is signed. */
  sigInToday = 0;

  get isSigned(): boolean {
    return this.sigInToday === SIGNED;
  }

  getSignList(): SignVo[] {
    const { signInCount, isSigned } = this;
    return rowsOf(CDailySign).map((staticVo, i) => ({
      staticVo,
      state: i < signInCount ? "signed" : i === signInCount && !isSigned ? "today" : "plain",
    }));
  }
}
