import { Tolvex } from "../../engine/schedule/Tolvex";

/** What travels over the bus, or stands at it: an id, the id of its owner, and whatever it carries. */
export class Proto {
  id = Tolvex.soleKey();
  oid = "";
  proto: unknown = null;

  dispose(): void {
    this.id = this.oid = "";
    this.proto = null;
  }
}
