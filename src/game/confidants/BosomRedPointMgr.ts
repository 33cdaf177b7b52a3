import { App } from "../../core/App";
import type { NotificationName } from "../../core/notice/AppConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { pairsIn } from "../../data/lists";
import { CSkillGift } from "../../data/tables";
import type { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import type { BosomData } from "./BosomData";
import type { BosomModel } from "./BosomModel";
import { canRise } from "./rankTitles";

/** For the first days, a badge points to talks. */
const TALK_BADGE_DAYS = 3;
const ANY = -1;

/** Ids of skills by confidant; confidants without any are left out. */
type Skills = ReadonlyMap<number, readonly number[]>;

interface Badges {
  readonly news: ReadonlySet<number>;
  readonly earnSkills: Skills;
  readonly fateSkills: Skills;
  readonly ranks: ReadonlySet<number>;
}

const rules: { readonly [Kind in keyof Badges]: (model: BosomModel) => Badges[Kind] } = {
  news: ({ newActBosomDict }) => new Set(newActBosomDict),
  earnSkills: ({ newActSkillDict }) =>
    skillsOf([...newActSkillDict].map(([id, skills]) => [id, skills.map(({ index }) => index)])),
  fateSkills: (model) =>
    skillsOf(model.activityList().map((one) => [one.ID, one.loveSkillAry.filter((id) => canRaise(one, id))])),
  ranks(model) {
    const known = model.activityList();
    return new Set(known.filter((one) => canRise(one, known.length)).map(({ ID }) => ID));
  },
};

/** Which badges are worked out anew after which notification. */
const triggers: { readonly [Name in NotificationName]?: readonly (keyof Badges)[] } = {
  Bosom_List_Update: ["news", "earnSkills", "fateSkills", "ranks"],
  Bosom_Activity_Update: ["news"],
  Bosom_Click_New_Bosom: ["news"],
  Bosom_Act_New_Skill: ["earnSkills"],
  Bosom_Click_New_Skill: ["earnSkills"],
  BOSOM_Fate_Skill_UPDATE: ["fateSkills"],
  Bosom_TalkHeart_Update: ["fateSkills"],
  Bosom_BeautyName_Up_Update: ["ranks"],
  Bosom_Give_Item: ["ranks"],
  /** The badge for talks is worked out whenever it is asked for. */
  Bosom_Power_Update: [],
};

const skillsOf = (entries: [confidantId: number, skills: number[]][]): Skills =>
  new Map(entries.filter(([, skills]) => skills.length));

function canRaise({ fatePoint }: BosomData, skillId: number): boolean {
  const [[, cost] = []] = pairsIn(CSkillGift.take(skillId)?.lvUPCost);
  return cost !== undefined && !!CSkillGift.take(skillId + 1) && fatePoint >= cost;
}

const has = (skills: readonly number[] | undefined, id: number): boolean =>
  !!skills && (id === ANY || skills.includes(id));

/** The badges for what waits at confidants. The client works them out, since the server has none. */
export class BosomRedPointMgr {
  private readonly badges: Badges = {
    news: new Set(),
    earnSkills: new Map(),
    fateSkills: new Map(),
    ranks: new Set(),
  };

  constructor(private readonly model: BosomModel) {
    for (const [notice, kinds] of Object.entries(triggers)) {
      NotificationMgr.addNotification(notice as NotificationName, () => this.refresh(kinds), this);
    }
  }

  private refresh(kinds: readonly (keyof Badges)[]): void {
    for (const kind of kinds) Object.assign(this.badges, { [kind]: rules[kind](this.model) });
    NotificationMgr.sendNotification("Bosom_RedPoint_Update");
  }

  totalRedPoint(): boolean {
    const { news, earnSkills, fateSkills, ranks } = this.badges;
    return this.getDateRedPoint() || [news, earnSkills, fateSkills, ranks].some(({ size }) => size > 0);
  }
  getOneBosomRP(cId: number): boolean {
    return Object.values(this.badges).some((badges: ReadonlySet<number> | Skills) => badges.has(cId));
  }
  /** Whether the player has just met the confidant. */
  getActRedPoint(cId: number): boolean {
    return this.badges.news.has(cId);
  }
  getBeautyLvRedPoint(cId: number): boolean {
    return this.badges.ranks.has(cId);
  }

  /** Whether an earn skill is new: a certain one, or any (-1). */
  getUnLockSkillRedPoint(cId: number, index: number): boolean {
    return has(this.badges.earnSkills.get(cId), index);
  }
  /** Whether the fate points suffice to raise a skill: a certain one, or any (-1). */
  fateSkillRedPoint(cId: number, skillId: number): boolean {
    return has(this.badges.fateSkills.get(cId), skillId);
  }
  fateSkillByType(cId: number, type: SkillTypeEnum): boolean {
    return !!this.badges.fateSkills.get(cId)?.some((id) => CSkillGift.take(id)?.type === type);
  }

  getDateRedPoint(): boolean {
    const isBeginner = App.roleData.createDay <= TALK_BADGE_DAYS;
    return isBeginner && this.model.powerCount > 0 && this.model.activityList().length > 0;
  }
}
