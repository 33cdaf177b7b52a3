/** The job of a hero. */
export enum SerVantType {
  All,
  NpcMem,
  Farmer,
  Mechanic,
  Businessman,
  Swordsman,
}
