import { countUp } from "../../core/eui/countUp";
import type { TextField } from "../../platform/text/TextField";

const MS_EACH = 100;

/** A number that the player watches grow, one by one. */
export class SteadyCount {
  private shown = 0;

  constructor(private readonly field: TextField) {}

  set(amount: number): void {
    countUp(this.field, amount, 0, this.write, amount);
  }

  countTo(amount: number): void {
    if (amount > this.shown)
      countUp(this.field, amount, (amount - this.shown) * MS_EACH, this.write, this.shown);
    else if (amount < this.shown) this.set(amount);
  }

  stop(): void {
    this.set(this.shown);
  }

  private readonly write = (amount: number): string => {
    this.shown = amount;
    return amount.toLocaleString("en");
  };
}
