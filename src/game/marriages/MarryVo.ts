import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import type { CircleHeadData } from "../../ui/widgets/CircleHead";
import { PupilConst } from "../descendants/PupilConst";
import { getPupilHead } from "../descendants/pupilHeads";

/** A grown descendant; the server knows them by their index. */
export interface MarryVo {
  readonly index: number;
  readonly pupil: proto.pupil;
  /** When the proposal ends, on the server's clock. */
  readonly endMs: number;
}

export const toEntry = ({ index, ps }: proto.ProposalStruct): MarryVo[] =>
  ps ? [{ index, pupil: ps, endMs: App.TimerMgr.timeIn(ps.time) }] : [];

/** The head of a grown descendant, as everybody sees it from now on. */
export const headOf = ({ showId, sex, joy, pupilName, quatily }: proto.pupil): CircleHeadData => ({
  name: pupilName,
  quality: quatily,
  headIcon: getPupilHead(showId, PupilConst.MAXTRAINNUM, sex, joy),
  job: joy,
});

/** The child of the player's own house, and the one from the other house. */
export function sidesOf({
  p1,
  p2,
}: proto.pupilMarriage): readonly [own: proto.pupil | null, other: proto.pupil | null] {
  const isFirst = p1?.roleId === App.roleData.id || p2?.roleId !== App.roleData.id;
  return isFirst ? [p1 ?? null, p2 ?? null] : [p2 ?? null, p1 ?? null];
}
