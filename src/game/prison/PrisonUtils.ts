import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { CPrisonBuild, CPrisonerType } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { PrisonCtrl } from "./PrisonCtrl";
import type { PrisonModel } from "./PrisonModel";

const MAN = 1;

/** What a captive says, by how they are persuaded: while they hold out, and when they surrender. */
const talks: Readonly<
  Record<number, readonly [holdsOut: keyof CPrisonerType, surrenders: keyof CPrisonerType]>
> = {
  [-1]: ["talk1", "talk1"],
  1: ["talk2", "talk3"],
  2: ["talk4", "talk5"],
  3: ["talk6", "talk7"],
  4: ["talk8", "talk9"],
  5: ["talk10", "talk11"],
  6: ["talk12", "talk12"],
};

export class PrisonUtils {
  private static get Ctrl(): PrisonCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.PrisonCtrl);
  }
  static getModel(): PrisonModel {
    return PrisonUtils.Ctrl.model;
  }

  static hasBuilded(decorationId: number): boolean {
    return PrisonUtils.getModel().decorationIds.includes(decorationId);
  }

  /** What stands in the yard: of each kind what was built last. */
  static getDecorations(): Map<number, Readonly<CPrisonBuild>> {
    const rows = PrisonUtils.getModel().decorationIds.flatMap((id) => CPrisonBuild.take(id) ?? []);
    return new Map(rows.map((row) => [row.type, row]));
  }

  /** The name of somebody's pictures. */
  static getFace(prisoner: Pick<proto.PowStruct, "configId" | "sex"> | null): string {
    const row = CPrisonerType.take(prisoner?.configId ?? 0);
    return (prisoner?.sex === MAN ? row?.full1 : row?.full2) ?? "";
  }

  /** The dialogue of one of a captive's answers; without an option, of a greeting. */
  static getTalk(job: number, success = false, option = -1): number {
    const row = CPrisonerType.take(job);
    const column = talks[option]?.[success ? 1 : 0];
    const groups = row && column ? String(row[column]).split(";") : [];
    return Number(groups[Math.floor(Math.random() * groups.length)]);
  }
}
