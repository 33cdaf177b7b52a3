import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";

export class RedPointModel extends BaseModel {
  /** The badges that are on, by feature, each with the places inside the feature that have one. */
  readonly red_point_dict = new Map<number, proto.RedDotStruct>();

  getRedInfoBySysId(module: number): proto.RedDotStruct | null {
    return this.red_point_dict.get(module) ?? null;
  }

  getRedPointFlag(module: number): boolean {
    return this.red_point_dict.has(module);
  }

  getRPModuleFlag(module: number, sub: number): boolean {
    return !!this.red_point_dict.get(module)?.subModule.includes(sub);
  }

  updateRedPoint(list: readonly proto.RedDotStruct[]): void {
    for (const entry of list) this.red_point_dict.set(entry.module, entry);
  }

  removeRedPoint(module: number): void {
    this.red_point_dict.delete(module);
  }
}
