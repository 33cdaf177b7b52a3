import { App } from "../../core/App";
import { rowsOf } from "../../data/rows";
import { CAnimal } from "../../data/tables";
import { EQuality } from "../../ui/items/EQuality";
import { checkIsHas, getPetModel } from "./ownPets";
import { PetVo } from "./PetVo";

const NOWHERE = -1;

/** Puts species with a king first, and in each part the cleverest. */
export const sortBoss = (a: PetVo, b: PetVo): number =>
  Number(!!b.bossData) - Number(!!a.bossData) || b.intelligence - a.intelligence;

/**
 * The king of each species that can have one, or the species alone. Without `all`, only species of which the player has
 * a pet.
 */
export function getBossList(all = true): PetVo[] {
  const kings = getPetModel().petBossData;
  return rowsOf(CAnimal)
    .filter(({ id, quality }) => quality === EQuality.PEERLESS && (all || checkIsHas(id)))
    .map(({ id }) => kings.get(id) ?? new PetVo({ rareAnimalBaseId: id, rareAnimalLv: 1 }))
    .sort(sortBoss);
}

/** The player's place among the owners of a species and how often that pet has awakened; -1 for none. */
export function getMyRank(speciesId: number): readonly [place: number, awakenings: number] {
  const { bossRankList, myPetList } = getPetModel();
  const index = bossRankList.findIndex(({ simpleRoleData }) => simpleRoleData?.roleId === App.roleData.id);
  if (index >= 0) return [index + 1, bossRankList[index]?.rareAnimalObj?.sumontLv ?? 0];
  const own = myPetList.filter(({ rareAnimalBaseId }) => rareAnimalBaseId === speciesId);
  return [NOWHERE, own.length ? Math.min(...own.map(({ sumontLv }) => sumontLv)) : NOWHERE];
}
