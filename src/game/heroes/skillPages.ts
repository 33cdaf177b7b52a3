import type { ServantData } from "./ServantData";

export enum SkillPage {
  main,
  sideline,
  skins,
}

/** Which skills each page lists. */
export const skillsOn: Record<SkillPage, (hero: ServantData) => readonly number[]> = {
  [SkillPage.main]: (hero) => [...hero.PTSkillAry, ...hero.TalentSkillActAry],
  [SkillPage.sideline]: (hero) => hero.AvocateSkillAry,
  [SkillPage.skins]: (hero) => hero.SkinSkillAryByType,
};
