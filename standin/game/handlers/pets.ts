import { CAnimal } from "../../../src/data/tables";
import type { proto } from "../../../src/net/proto";
import type { Feature } from "../Feature";
import { giftBagsOf, Moment } from "../GiftBags";
import { heroesOf } from "../Heroes";
import type { Fields } from "../messages";
import { catchPet, petsOf } from "../Pets";
import type { Role } from "../Role";

const BY_TREAT = 2;
const RANKED = 50;
/** `CText` */
const IS_SHORT = 444002;

function sendList(role: Role, owner = role): void {
  role.send("SCRareAnimals", { roleId: owner.id, rareAnimals: [...petsOf(owner).list] });
}

/** Works out anew what these heroes gain by their pets, and tells the player. */
function reckon(role: Role, ...heroIds: (number | undefined)[]): void {
  for (const id of new Set(heroIds)) {
    const doorGuest = id && heroesOf(role).find(id);
    if (!doorGuest) continue;
    heroesOf(role).reckon(doorGuest);
    role.send("SCDgUpdate", { doorGuest });
  }
}

/** Everybody who has a pet of a species, the best pet first. */
function ownersOf(role: Role, speciesId: number): Fields<proto.BeastKing>[] {
  const everybody = [...role.server.neighbours, ...role.server.roles.values()];
  const worth = ({ sumontLv, rareAnimalLv }: proto.RareAnimal) => sumontLv * 1000 + rareAnimalLv;
  return everybody
    .flatMap((owner) => {
      const pets = petsOf(owner).list.filter(({ rareAnimalBaseId }) => rareAnimalBaseId === speciesId);
      const [rareAnimalObj] = pets.sort((a, b) => worth(b) - worth(a));
      return rareAnimalObj ? [{ rareAnimalObj, simpleRoleData: owner.simple }] : [];
    })
    .sort((a, b) => worth(b.rareAnimalObj) - worth(a.rareAnimalObj));
}

/** Tells the player that changes of the hero who wears a pet are free again. */
export function newDay(role: Role): void {
  if (petsOf(role).list.length) sendList(role);
}

export const answers: Feature["answers"] = {
  CSRareAnimals: (role, { roleId }) => sendList(role, role.server.role(roleId)),

  CSUpLvRareAnimal(role, { rareIndex }) {
    const pet = petsOf(role).find(rareIndex);
    if (!pet || !petsOf(role).levelUp(pet)) {
      role.refuse("SCUpLvRareAnimal");
      giftBagsOf(role).offer(Moment.petHungry);
      return;
    }
    role.reply("SCUpLvRareAnimal", { rareIndex, rareAnimalLv: pet.rareAnimalLv });
    reckon(role, pet.equiperId);
  },

  CSTrainRareAnimal(role, { rareIndex, skillIndex, trainType }) {
    const pet = petsOf(role).find(rareIndex);
    const tmpSkill = pet && petsOf(role).train(pet, skillIndex, trainType === BY_TREAT);
    const result = tmpSkill && {
      rareIndex,
      tmpSkill,
      tmpIndex: skillIndex,
      skillUpCount: tmpSkill.skillUpCount,
    };
    role.reply("SCTrainRareAnimal", result);
  },

  CSReplaceSkill(role, { rareIndex, skillIndex }) {
    const pet = petsOf(role).find(rareIndex);
    const skill = pet && petsOf(role).takeOver(pet, skillIndex);
    role.reply("SCReplaceSkill", skill && { rareIndex, skill, skillIndex });
    if (skill) reckon(role, pet.equiperId);
  },

  CSSurmountRareAnimal(role, { rareAnimalIndex, type }) {
    const pet = petsOf(role).find(rareAnimalIndex);
    const skill = pet && petsOf(role).awaken(pet, type);
    role.reply("SCSurmountRareAnimal", skill && { rareAnimalIndex, skill });
    if (skill) reckon(role, pet.equiperId);
  },

  CSReleaseRareAnimal(role, { releaseList }) {
    const isDone = petsOf(role).release(releaseList);
    role.reply("SCReleaseRareAnimal", isDone);
    if (isDone) sendList(role);
  },

  CSEquitRareAnimal(role, { rareAnimalIndex, gdId }) {
    const pet = petsOf(role).find(rareAnimalIndex);
    const former = petsOf(role).wornBy(gdId);
    const formerHero = heroesOf(role).find(pet?.equiperId ?? 0);
    if (!pet || pet.equiperId === gdId || !heroesOf(role).find(gdId)) return role.refuse("SCEquitRareAnimal");
    if (!petsOf(role).wear(pet, gdId)) return role.refuse("SCEquitRareAnimal", IS_SHORT, "元寶");
    role.reply("SCEquitRareAnimal", {
      rareAnimalIndex1: rareAnimalIndex,
      rareAnimalIndex2: former?.rareAnimalIndex,
      gdId,
      freeCount: pet.freeCount,
    });
    // `SCDgUpdate` is for the hero in view, so the one who has lost the pet comes with the whole list.
    if (formerHero) {
      heroesOf(role).reckon(formerHero);
      heroesOf(role).tell();
    }
    reckon(role, gdId);
  },

  CSRemoveRareAnimal(role, { gdId }) {
    const pet = petsOf(role).wornBy(gdId);
    if (!pet) return role.refuse("SCRemoveRareAnimal");
    pet.equiperId = 0;
    const { rareAnimalIndex, freeCount } = pet;
    role.reply("SCRemoveRareAnimal", { rareAnimalIndex, freeCount });
    reckon(role, gdId);
  },

  CSBeastkingGet(role) {
    const species = Object.keys(CAnimal.hash.proto).map(Number);
    const beastKingArray = species.flatMap((id) => ownersOf(role, id).slice(0, 1));
    role.send("SCBeastkingGet", { beastKingArray });
  },

  CSBeastkingRank(role, { baseId }) {
    role.send("SCBeastkingRank", { beastKingArray: ownersOf(role, baseId).slice(0, RANKED) });
  },

  /** For a look at another player's hero. */
  CSRareAnimalObj(role, { roleId, index }) {
    const owner = role.server.role(roleId);
    const rareAnimal = owner && petsOf(owner).find(index);
    role.reply("SCRareAnimalObj", rareAnimal && { rareAnimal });
  },
};

export const commands: Feature["commands"] = {
  addpet: (role, [id]) => catchPet(role, Number(id)),
  addpets(role) {
    for (const id in CAnimal.hash.proto) catchPet(role, Number(id));
  },
};
