import { BuildConts } from "../game/build/BuildConts";
import type { BuildData } from "../game/build/BuildData";
import { checkBuildIsOpen } from "../game/build/businesses";
import { EBuildType } from "../game/build/EBuildType";
import { LabelMode } from "./BuildNameTxt";

/** How a building of the server shows on the map, beside its own picture. */
export interface Look {
  /** A body that acts takes the picture's place. */
  mid?: (data: BuildData) => string;
  /** It brings the ground under it. */
  hasOwnGround?: boolean;
  label?: LabelMode;
}

const { FARMLAND_OPEN, FARMLAND_NoOPEN } = BuildConts;

const looks: Readonly<Partial<Record<EBuildType, Look>>> = {
  [EBuildType.BANK]: { mid: () => "ldjk001", hasOwnGround: true, label: LabelMode.level },
  [EBuildType.FARMLAND]: {
    mid: ({ buildId }) => (checkBuildIsOpen(buildId) ? FARMLAND_OPEN : FARMLAND_NoOPEN),
    hasOwnGround: true,
  },
  [EBuildType.CASTLE]: { label: LabelMode.level },
  [EBuildType.MANOR]: { label: LabelMode.name },
  [EBuildType.CHURCH]: { label: LabelMode.level },
  [EBuildType.ENTER]: { label: LabelMode.plain },
};

const ordinary: Look = {};

export const lookOf = ({ cbuildBasic: kind }: BuildData): Look =>
  (kind && looks[kind.type as EBuildType]) ?? ordinary;
