import { PetUtils } from "./PetUtils";
import { PetVo } from "./PetVo";

/** An example for panels that show a pet: one of the player's own, or else a tiger. */
export function samplePet(): PetVo {
  const skill = { skillIndex: 1, skillType: 1, skillUpCount: 0, plusPercentage: 18 };
  const tiger = { rareAnimalBaseId: 6008, rareAnimalLv: 12, freeCount: 3, rareAnimalKills: [skill] };
  return PetUtils.getMyPets()[0] ?? new PetVo(tiger);
}
