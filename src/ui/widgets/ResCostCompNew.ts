import { ResCostComp } from "./ResCostComp";

/** A cost button that gets as narrow as its text lets it. */
export class ResCostCompNew extends ResCostComp {
  protected override get leastWidth(): number {
    return 0;
  }
}
