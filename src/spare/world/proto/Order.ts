import type { TolvexOrder } from "../../../engine/schedule/TolvexOrder";
import { Proto } from "../../bus/Proto";

/** A command. Derived classes set what it does. */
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
