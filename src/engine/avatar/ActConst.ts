/** Names of acts. */
export const ActConst = {
  Stand: "stand",
  Walk: "walk",
  Run: "run",
  Attack: "attack",
  Skill: "skill",
  Hit: "hit",
  Dealth: "death",
  /** Ready again after an attack, until the figure stands at ease. */
  Warm: "warm",
} as const;
