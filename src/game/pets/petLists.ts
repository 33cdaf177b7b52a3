import { rowsOf } from "../../data/rows";
import { CAnimal } from "../../data/tables";
import { ServantUtil } from "../heroes/ServantUtil";
import { getPetIdByHeroId, getPetModel } from "./ownPets";
import { PetVo } from "./PetVo";

/** A filter by quality: 0 for all, one quality, or one down to the lowest. */
const isOf =
  (quality: number, lowest: number) =>
  (pet: PetVo): boolean =>
    !quality || (pet.quality <= quality && pet.quality >= (lowest || quality));

/** Worn pets come first, hero by hero; then the free ones, from the weakest on. */
const sortPet = (a: PetVo, b: PetVo) => b.equiperId - a.equiperId || a.intelligence - b.intelligence;

/** The pets of some qualities, in order. Without a filter the list itself is sorted. */
export function getMyPets(quality = 0, lowest = 0, pets = getPetModel().myPetList): PetVo[] {
  return (quality ? pets.filter(isOf(quality, lowest)) : pets).sort(sortPet);
}

/** The power that a pet would bring a hero, in place of the one that is worn. */
export function getMoneySpeed(pet: PetVo, heroId: number): number {
  const { LvConfig, intell, Type } = ServantUtil.getSetvantInfo(heroId);
  const others = intell - (getPetIdByHeroId(heroId)?.intelligence ?? 0);
  const earn = LvConfig?.earn ?? 0;
  const bySkills = (earn * (others + pet.intelligence) * pet.getMoenySpeed(Type)) / 100;
  return Math.floor(earn * pet.intelligence + bySkills);
}

/** The pets that a hero could wear: first the free ones, in each part the most useful first. */
export function getEquipPetList(excludedIndex = 0, quality = 0, lowest = 0, heroId = 0): PetVo[] {
  return getPetModel()
    .myPetList.filter((pet) => pet.rareAnimalIndex !== excludedIndex && isOf(quality, lowest)(pet))
    .map((pet) => ({ pet, isWorn: Number(pet.equiperId > 0), gain: getMoneySpeed(pet, heroId) }))
    .sort((a, b) => a.isWorn - b.isWorn || b.gain - a.gain || b.pet.intelligence - a.pet.intelligence)
    .map(({ pet }) => pet);
}

/** One of each species, the best first. */
export const getAllStaticPets = (): PetVo[] =>
  rowsOf(CAnimal)
    .filter(({ id }) => id)
    .map(({ id }) => new PetVo({ rareAnimalBaseId: id }))
    .sort(
      (a, b) =>
        b.quality - a.quality || b.intelligence - a.intelligence || b.rareAnimalBaseId - a.rareAnimalBaseId,
    );
