import { BuildConts } from "../game/buildings/BuildConts";
import type { BuildData } from "../game/buildings/BuildData";
import { checkBuildIsOpen } from "../game/buildings/businesses";
import { EBuildType } from "../game/buildings/EBuildType";
import { getCropOn } from "../game/buildings/ownBuildings";
import type { ProductVo } from "../game/buildings/ProductVo";
import { LabelMode } from "./BuildNameTxt";

/** How a building of the server shows on the map, beside its own picture. */
export interface Look {
  /** A body that acts takes the picture's place. */
  mid?: (data: BuildData) => string;
  dir?: number;
  /** It brings the ground under it. */
  hasOwnGround?: boolean;
  label?: LabelMode;
}

const { FARMLAND_OPEN, FARMLAND_NoOPEN } = BuildConts;

/** A field with what grows there. */
export const cropBody = ({ build_model }: ProductVo): string => `sc${build_model.replaceAll("T_", "")}`;

const looks: Readonly<Partial<Record<EBuildType, Look>>> = {
  [EBuildType.BANK]: { mid: () => "ldjk001", hasOwnGround: true, label: LabelMode.level },
  [EBuildType.FARMLAND]: {
    mid({ buildId, objId }) {
      const crop = getCropOn(objId);
      if (crop?.build_model) return cropBody(crop);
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
