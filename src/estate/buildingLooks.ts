import { BuildConts } from "../game/buildings/BuildConts";
import type { BuildData } from "../game/buildings/BuildData";
import { checkBuildIsOpen } from "../game/buildings/businesses";
import { EBuildType } from "../game/buildings/EBuildType";
import { getCropOn } from "../game/buildings/ownBuildings";
import type { ProductVo } from "../game/buildings/ProductVo";
import { LabelMode } from "./BuildNameTxt";

/** What grows on a field of an estate. */
export type CropOn = (fieldId: number) => ProductVo | null | undefined;

/** How a building looks on the map, apart from its own picture. */
export interface Look {
  /** An animated body that takes the picture's place. Without `cropOn`, fields show the player's own crops. */
  mid?: (data: BuildData, cropOn?: CropOn) => string;
  dir?: number;
  /** The body brings its own ground, so none is put under it. */
  hasOwnGround?: boolean;
  label?: LabelMode;
}

const { FARMLAND_OPEN, FARMLAND_NoOPEN } = BuildConts;

const looks: Readonly<Partial<Record<EBuildType, Look>>> = {
  [EBuildType.BANK]: { mid: () => "ldjk001", hasOwnGround: true, label: LabelMode.level },
  [EBuildType.FARMLAND]: {
    mid({ buildId, objId }, cropOn = getCropOn) {
      const { build_model: crop } = cropOn(objId) ?? {};
      if (crop) return `sc${crop.replaceAll("T_", "")}`;
      return checkBuildIsOpen(buildId) ? FARMLAND_OPEN : FARMLAND_NoOPEN;
    },
    hasOwnGround: true,
  },
  [EBuildType.CASTLE]: { label: LabelMode.level },
  [EBuildType.MANOR]: { label: LabelMode.name },
  [EBuildType.CHURCH]: { label: LabelMode.level },
  [EBuildType.ENTER]: { label: LabelMode.plain },
};

/** Models in whose place a guard stands. */
const guards: Readonly<Record<string, Look>> = {
  B_1: { mid: () => "ui045", dir: 5 },
  B_4: { mid: () => "ui045", dir: 1 },
};

const ordinary: Look = {};

export const lookOf = ({ cbuildBasic: kind, build_model }: BuildData): Look =>
  (kind && looks[kind.type as EBuildType]) ?? guards[build_model] ?? ordinary;
