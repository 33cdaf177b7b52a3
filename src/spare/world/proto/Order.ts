import { Proto } from "../../../engine/bus/Proto";
import type { TolvexOrder } from "../../../engine/schedule/TolvexOrder";

/** A command; what it does is set by the class that derives from this one. */
export abstract class Order extends Proto {
  protected applyHandler: TolvexOrder | null = null;

  execute(): void {
    this.applyHandler?.apply();
  }

  override dispose(): void {
    super.dispose();
    this.applyHandler = null;
  }
}
