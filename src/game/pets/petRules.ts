// Rules that hold for the pets of all players, on plain records and tables.
import { pairIn, pairsIn } from "../../data/lists";
import { CAnimal, CAnimalSurmount, CAnimalUpgrade } from "../../data/tables";
import type { proto } from "../../net/proto";

type Price = readonly [itemId: number, count: number];
type Pet = Readonly<proto.RareAnimal>;

/** What a pet adds to the talent of the hero who wears it. */
export function talentOf({ rareAnimalBaseId, rareAnimalLv }: Pet): number {
  const each = CAnimalUpgrade.take(rareAnimalBaseId)?.intelligence ?? 1;
  return (CAnimal.take(rareAnimalBaseId)?.intelligence ?? 0) + Math.max(0, rareAnimalLv - 1) * each;
}

/** What a pet adds to the earnings of a hero with this job, in percent. */
export const bonusFor = ({ rareAnimalKills }: Pet, job: number): number =>
  rareAnimalKills.reduce((sum, skill) => sum + (skill.skillType === job ? skill.plusPercentage : 0), 0);

/** How often a pet has awakened. Each time has added a skill; species that can't awaken have none. */
export function awakeningsOf({ rareAnimalBaseId, rareAnimalKills }: Pet): number {
  const { surmount = 0, skills = 0 } = CAnimal.take(rareAnimalBaseId) ?? {};
  return surmount ? rareAnimalKills.length - skills : 0;
}

/** The prices of the next awakening; none when there is no further one. */
export const nextAwakening = (pet: Pet): Readonly<CAnimalSurmount> | null =>
  CAnimal.take(pet.rareAnimalBaseId)?.surmount ? CAnimalSurmount.take(awakeningsOf(pet) + 1) : null;

export const levelPrice = ({ rareAnimalBaseId }: Pet): Price =>
  pairIn(CAnimalUpgrade.take(rareAnimalBaseId)?.upgradeCost);

/** The silver that training a skill costs, by how often it was trained before. */
export const trainingPrice = (times: number): number => Math.floor(7 + (times + 1) + (times + 1) ** 4 / 10);

/** The gold that it costs to give a pet to another hero, once the day's free changes are used up. */
export const changePrice = (freeCount: number): number => (freeCount > 0 ? 0 : 10 + 5 * Math.abs(freeCount));

/** What the release of pets brings. Food for their levels comes back only if the release itself brings such food. */
export function releaseGains(pets: readonly Pet[]): Price[] {
  const totals = new Map<number, number>();
  const add = (itemId: number, count: number) => totals.set(itemId, (totals.get(itemId) ?? 0) + count);
  for (const pet of pets) {
    for (const [itemId, count] of pairsIn(CAnimalUpgrade.take(pet.rareAnimalBaseId)?.dismiss))
      add(itemId, count);
    const [food, each] = levelPrice(pet);
    if (totals.has(food)) add(food, (pet.rareAnimalLv - 1) * each);
  }
  return [...totals].sort(([a], [b]) => a - b);
}
