import { resources } from "../../platform/resources/Resources";

/** Counts who uses a resource, and releases it with the last one. */
export class ResMgr {
  static readonly ins = new ResMgr();
  private readonly dict = new Map<string, number>();

  get RegDict(): ReadonlyMap<string, number> {
    return this.dict;
  }

  RegRes(name: string): void {
    this.dict.set(name, (this.dict.get(name) ?? 0) + 1);
  }

  UnRes(name: string, force = false): void {
    const count = this.dict.get(name) ?? 0;
    if (!count) return;
    if (force) resources.release(name, true);
    this.dict.set(name, count - 1);
    if (count === 1) resources.release(name);
  }
}
