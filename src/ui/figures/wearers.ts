/** How many faces there are of each sex, and how many players wear the same dress in colours of their own. */
const FACES = 11;
const WEARERS = 2 * FACES;

/** On a stage rivals wear the colours of their side. */
export type Side = "" | "blue" | "red";
type Sex = "man" | "woman";

const nameOf = (dress: string, sex: Sex, number: number, side: Side) => `${dress}-${sex}${number}${side}`;
const wearersOn = (side: Side) => (side ? FACES : WEARERS);

/** The name of the picture that shows somebody in a dress. For the player, `roleId` is empty. */
export function wearerOf(dress: string, sex: Sex, roleId = "", side: Side = ""): string {
  const number = roleId && 1 + (Math.abs(Number(roleId.slice(-9))) % wearersOn(side));
  return nameOf(dress, sex, number || 0, side);
}

/** The names of all pictures of a dress, for everybody who can wear it. On a stage only the player wears blue. */
export const allWearers = (dress: string, sexes: readonly Sex[] = ["man", "woman"]): string[] =>
  sexes.flatMap((sex) => [
    ...Array.from({ length: WEARERS + 1 }, (_, number) => nameOf(dress, sex, number, "")),
    nameOf(dress, sex, 0, "blue"),
    ...Array.from({ length: FACES }, (_, i) => nameOf(dress, sex, i + 1, "red")),
  ]);
