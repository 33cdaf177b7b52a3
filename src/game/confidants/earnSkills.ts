import { CBeautyEarnSkill } from "../../data/tables";
import { proto } from "../../net/proto";

/** Silver for the next step of an earn skill. */
export function earnPrice(stepsDone: number): number {
  const step = stepsDone + 1;
  return Math.floor(7 + step + step ** 4 / 10);
}

/** A confidant's earn skills in the order of the table, and the next one to come. */
export function earnSkillsOf({ skillList }: Pick<proto.Confidant, "skillList">): proto.earnSkill[] {
  const known = skillList.toSorted((a, b) => a.index - b.index);
  const last = known.at(-1);
  if (!last || !CBeautyEarnSkill.take(last.index + 1)) return known;
  return [...known, Object.assign(new proto.earnSkill(), { index: last.index + 1 })];
}

/** An earn skill sleeps until the confidant's influence reaches it. */
export const isAwake = ({ fovar }: Pick<proto.Confidant, "fovar">, index: number): boolean =>
  fovar >= (CBeautyEarnSkill.take(index)?.progFriendship ?? 0);

/** What a confidant adds to one kind of business, in hundredths of a percent. */
export const earnedFor = (one: Pick<proto.Confidant, "fovar" | "skillList">, kind: number): number =>
  one.skillList
    .filter(({ index }) => CBeautyEarnSkill.take(index)?.forStore === kind && isAwake(one, index))
    .reduce((sum, { puls }) => sum + puls, 0);
