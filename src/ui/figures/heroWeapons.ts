export interface Weapon {
  readonly effect: string;
  /** Heard when the weapon lands. */
  readonly sound: string;
}

/** What each calling throws, by `CGuest.job`. */
const weapons: readonly Weapon[] = [
  { effect: "", sound: "" },
  { effect: "zd005", sound: "fightbook" },
  { effect: "zd002", sound: "fightsickle" },
  { effect: "zd004", sound: "fightswa" },
  { effect: "zd006", sound: "fightdrug" },
  { effect: "zd001", sound: "fightaxe" },
];
const bareHands = weapons[0] as Weapon;

export const weaponOf = (job = 0): Weapon => weapons[job] ?? bareHands;
