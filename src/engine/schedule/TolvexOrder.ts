import { Tolvex } from "./Tolvex";

// biome-ignore lint/suspicious/noExplicitAny: an order hands over whatever its maker or its caller gives
type Handler = (...args: any[]) => void;

/** A callback with its target, which can be let go while others still hold the order. */
export class TolvexOrder {
  /** Handed over in place of the caller's arguments. */
  params: unknown[] | undefined;
  /** The least time between two runs, or the delay. */
  durTime = 0;
  /** When it last ran, or began to wait. */
  prvetime = Number.NEGATIVE_INFINITY;

  constructor(
    public where: object | null,
    public hander: Handler | null,
    readonly id: string = Tolvex.soleKey(),
  ) {}

  apply(...args: unknown[]): void {
    if (this.where) this.hander?.apply(this.where, this.params ?? args);
  }

  dispose(): void {
    this.where = null;
    this.hander = null;
  }
}
