import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";

type Module = proto.donationModuleInfoStruct;

/** The five places of the town, and how often the player has looked after them today. */
export class InspectModel extends BaseModel {
  /** The places of the town, in the server's order. */
  moduleAry: Module[] = [];
  inspectValue = 0;

  getModuleInfo(moduleId: number): Module | undefined {
    return this.moduleAry.find((module) => module.moduleId === moduleId);
  }

  setModules(modules: Module[], doneToday: number): void {
    this.moduleAry = modules;
    this.inspectValue = doneToday;
  }

  updateModule(info: Module): void {
    this.moduleAry = this.moduleAry.map((module) => (module.moduleId === info.moduleId ? info : module));
  }
}
