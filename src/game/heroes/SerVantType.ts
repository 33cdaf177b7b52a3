/** The job of a hero. */
export enum SerVantType {
  All,
  NpcMem,
  Farmer,
  Mechanic,
  Businessman,
  Swordsman,
}

export const SerVantJobName: Readonly<Record<number, string>> = {
  [SerVantType.NpcMem]: "学者",
  [SerVantType.Farmer]: "农务",
  [SerVantType.Mechanic]: "工匠",
  [SerVantType.Businessman]: "教士",
  [SerVantType.Swordsman]: "佣兵",
};
