export enum SkillTypeEnum {
  Skill = 1,
  Avocation = 2,
  Love = 3,
  Talent = 4,
  TalentSkill = 5,
  MoneySkill = 6,
  ScortSkill = 7,
  BeautySkill = 8,
  SkinSkill = 9,
}
