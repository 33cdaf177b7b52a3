import { Util } from "../../core/util/Util";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeauty, CBeautyGet } from "../../data/tables";
import type { proto } from "../../net/proto";
import { TaskUtil } from "../tasks/TaskUtil";
import { BosomUtils } from "./BosomUtils";

/** Conditions with a text of their own: being met on a journey names the confidant, a VIP level shows no progress. */
const [ENCOUNTERS, HONOURED_GUEST] = [121, 128];

/** Confidants whom the player hasn't met yet, but can meet, in the order of the table. */
export const whoCanBeMet = (): Readonly<CBeautyGet>[] =>
  rowsOf(CBeautyGet)
    .filter(({ id }) => CBeauty.take(id) && !BosomUtils.bosomIsAct(id))
    .sort((a, b) => a.sortId - b.sortId || a.id - b.id);

/** What has to be done to meet somebody, and how far the player is. */
export function conditionText(way: Readonly<CBeautyGet>, { curValue, maxValue }: proto.MissionData): string {
  const name = CBeauty.take(way.id)?.beautyName ?? "";
  const params = numbersIn(way.param);
  if (way.condition <= 0) return Util.format(way.dec, [name, ...params]);
  const text = TaskUtil.getTaskDesc(way.condition, way.condition === ENCOUNTERS ? [name, ...params] : params);
  return way.condition === HONOURED_GUEST ? text : `${text}[color=#40ad66](${curValue}/${maxValue})[/color]`;
}
