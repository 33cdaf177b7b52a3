import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CTextId } from "../../core/text/CTextId";
import { numbersIn } from "../../data/lists";
import { rowsBy } from "../../data/rows";
import { CPersuade, CPrisonBuild, CPrisonerType } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { FactoryVo } from "./FactoryVo";

/** The `PowStruct.sex` of a man. */
export const MAN = 1;

type Decoration = Readonly<CPrisonBuild>;
/** What a decoration does: [1, points] takes spirit, [2, way to persuade, ten-thousandths] helps with it. */
const [POINTS, SHARE] = [1, 2];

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

export class PrisonUtils extends featureFace(CtrlConst.PrisonCtrl) {
  static readonly getModel = () => PrisonUtils.Model;

  static getFactory(type: number): FactoryVo | undefined {
    return PrisonUtils.Model.factoryBuildData.get(type);
  }
  static checkIsOpen(factoryType: number): boolean {
    return PrisonUtils.Model.openFactoryTypes.includes(factoryType);
  }

  static readonly getDecorationListBylv = rowsBy(CPrisonBuild, ({ lv }) => lv);

  static hasBuilded(decorationId: number): boolean {
    return PrisonUtils.Model.decorationIds.includes(decorationId);
  }

  /** What stands in the yard: of each kind what was built last. */
  static getDecorations(): Map<number, Readonly<CPrisonBuild>> {
    const rows = PrisonUtils.Model.decorationIds.flatMap((id) => CPrisonBuild.take(id) ?? []);
    return new Map(rows.map((row) => [row.type, row]));
  }

  static hasSameType(decorationId: number): boolean {
    return PrisonUtils.getDecorations().has(CPrisonBuild.take(decorationId)?.type ?? 0);
  }

  /** What all built decorations of this kind do together, up to this link of their chain. */
  static getTotalVal({ type, build_LV }: Decoration): number {
    const built = PrisonUtils.Model.decorationIds.flatMap((id) => CPrisonBuild.take(id) ?? []);
    return built
      .filter((row) => row.type === type && row.build_LV <= build_LV)
      .reduce((sum, row) => sum + PrisonUtils.getValue(row), 0);
  }

  static getValue({ effect }: Decoration): number {
    const [kind, value = 0, share = 0] = numbersIn(effect);
    return kind === SHARE ? share : kind === POINTS ? value : 0;
  }

  static getTotalEff(row: Decoration): string {
    return PrisonUtils.describe(row, PrisonUtils.getTotalVal(row));
  }

  static getBuildEff(row: Decoration): string {
    return PrisonUtils.describe(row, PrisonUtils.getValue(row));
  }

  private static describe({ effect }: Decoration, value: number): string {
    const [kind, second = 0] = numbersIn(effect);
    if (!kind) return "";
    if (kind === POINTS) return App.LangMgr.format(CTextId.cId_447002, [value]);
    if (kind !== SHARE) return App.LangMgr.format(CTextId.cId_447003, [second]);
    return App.LangMgr.format(CTextId.cId_447001, [CPersuade.take(second)?.persuade_name, value / 100]);
  }

  /** The name of a captive's pictures. */
  static getFace(prisoner: Pick<proto.PowStruct, "configId" | "sex"> | null): string {
    const row = CPrisonerType.take(prisoner?.configId ?? 0);
    return (prisoner?.sex === MAN ? row?.full1 : row?.full2) ?? "";
  }

  /** The dialogue for a captive's answer; without an option, for a greeting. */
  static getTalk(job: number, success = false, option = -1): number {
    const row = CPrisonerType.take(job);
    const column = talks[option]?.[success ? 1 : 0];
    const groups = row && column ? String(row[column]).split(";") : [];
    return Number(groups[Math.floor(Math.random() * groups.length)]);
  }
}
