import { BuildConts } from "../game/buildings/BuildConts";
import type { BuildData } from "../game/buildings/BuildData";
import { checkBuildIsOpen } from "../game/buildings/businesses";
import { EBuildType } from "../game/buildings/EBuildType";
import { getCropOn } from "../game/buildings/ownBuildings";
import type { ProductVo } from "../game/buildings/ProductVo";
import { LabelMode } from "./BuildNameTxt";

/** What grows on a field of an estate. */
export type CropOn = (fieldId: number) => ProductVo | null | undefined;

/** How a building of the server shows on the map, beside its own picture. */
export interface Look {
  /** A body that acts takes the picture's place. Fields are the player's own unless it is told what grows there. */
  mid?: (data: BuildData, cropOn?: CropOn) => string;
  dir?: number;
  /** It brings the ground under it. */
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

/** These look like the guards who stand there. */
const guards: Readonly<Record<string, Look>> = {
  B_1: { mid: () => "ui045", dir: 5 },
  B_4: { mid: () => "ui045", dir: 1 },
};

const ordinary: Look = {};

export const lookOf = ({ cbuildBasic: kind, build_model }: BuildData): Look =>
  (kind && looks[kind.type as EBuildType]) ?? guards[build_model] ?? ordinary;
