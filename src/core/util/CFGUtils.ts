import { numbersIn } from "../../data/lists";
import { CSkillGift, CSkin } from "../../data/tables";

type Skin = InstanceType<typeof CSkin>;

/**
 * What a skin adds to a hero's skills. The levels of a skin are rows with consecutive ids, and each holds what
 * its level adds.
 */
export class CFGUtils {
  static skinAddIntell(skinId: number, skillId: number): number {
    return sum(skinId, skillId, "intelligence");
  }

  static skinAddLevel(skinId: number, skillId: number): number {
    return sum(skinId, skillId, "addLv");
  }

  /** The id of the skin's first level. */
  static findFirstId(skinId: number): number {
    let id = skinId;
    while (CSkin.take(id) && CSkin.take(id - 1)) id--;
    return id;
  }

  /** Where the skill stands in the skin's lists. */
  static findSkinSkillIndex(skinId: number, skillId: number): number {
    const skill = CSkillGift.take(skillId);
    const skills = numbersIn(CSkin.take(CFGUtils.findFirstId(skinId))?.skinSkill);
    return Math.max(
      0,
      skills.findIndex((id) => skill && CSkillGift.take(id)?.skillGroup === skill.skillGroup),
    );
  }
}

function sum(skinId: number, skillId: number, field: "intelligence" | "addLv"): number {
  // Beyond the last level, the last one counts.
  const last = CSkin.take(skinId) ? skinId : skinId - 1;
  const index = CFGUtils.findSkinSkillIndex(last, skillId);
  let total = 0;
  for (let id = last, row: Skin | null = CSkin.take(id); row; row = CSkin.take(--id)) {
    total += numbersIn(row[field])[index] ?? 0;
  }
  return total;
}
