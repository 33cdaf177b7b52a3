import { PathConfig } from "../../core/text/PathConfig";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CPupilShow } from "../../data/tables";

type ShowRow = Readonly<CPupilShow>;

const TWINS = 1;
const MAN = 1;

/** The progress at which a child's picture changes. */
export const changePointsOf = (showId: number): readonly [juvenile: number, youth: number] => {
  const [juvenile = 3000, youth = 6000] = numbersIn(CPupilShow.take(showId)?.changePoint);
  return [juvenile, youth];
};

export const getRealShow = (sex: number, job: number, twins = 0): ShowRow | undefined =>
  rowsOf(CPupilShow).find((row) => row.sex === sex && row.job === job && row.twins === twins);

/** The head of a child. Looks that don't fit sex and job are replaced by some that do. Grown twins have one each. */
export function getPupilHead(showId: number, progress = 0, sex = 0, job = 1): string {
  const given = CPupilShow.take(showId);
  if (!given) return "";
  const fits = given.sex === sex && given.job === job;
  const row = fits ? given : (getRealShow(sex, job, given.twins) ?? given);
  const [juvenile, youth] = changePointsOf(row.id);
  if (progress < juvenile) return PathConfig.getHeadIcon(row.head);
  if (progress < youth) return PathConfig.getHeadIcon(row.juvenileHead);
  if (row.twins !== TWINS) return PathConfig.getHeadIcon(row.youthhead);
  const [man = "", woman = man] = row.graduateHead.split(",");
  return PathConfig.getHeadIcon(sex === MAN ? man : woman);
}

/** One head for two twins: the first picture is for twins of one sex, the second for a brother and a sister. */
export function getTwinsHead(showId: number, sex1: number, sex2: number, progress = 0): string {
  const row = CPupilShow.take(showId);
  if (!row) return "";
  const [juvenile, youth] = changePointsOf(showId);
  const cell = progress < juvenile ? row.head : progress < youth ? row.juvenileHead : row.youthhead;
  const [same = "", mixed = same] = cell.split(",");
  return PathConfig.getHeadIcon(sex1 === sex2 ? same : mixed);
}
