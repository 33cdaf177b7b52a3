import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CAnimal, CGuest } from "../../src/data/tables";
import {
  changePrice,
  levelPrice,
  nextAwakening,
  releaseGains,
  trainingPrice,
} from "../../src/game/pets/petRules";
import { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { perStanding } from "./Feature";
import type { Role } from "./Role";

const { Sliver_Coin, Gold_Coin, XUNHUA_ID } = BagConsts;
const JOBS = 5;
/** The best skill that a pet can be born with, and the best that training can find, in percent. */
const [INBORN, TRAINED] = [10, 25];
const FREE_CHANGES = 3;
const BY_BONES = 2;

/** The pets of a player, who grow, learn and are worn by the tables. */
export class Pets {
  private pets: proto.RareAnimal[] = [];
  private lastIndex = 0;
  private day = 0;

  constructor(private readonly role: Role) {}

  /** Every day, the first changes of the hero who wears a pet are free again. */
  get list(): readonly proto.RareAnimal[] {
    const { today } = this.role.server;
    if (today !== this.day) for (const pet of this.pets) pet.freeCount = FREE_CHANGES;
    this.day = today;
    return this.pets;
  }

  find(index: number): proto.RareAnimal | undefined {
    return this.list.find(({ rareAnimalIndex }) => rareAnimalIndex === index);
  }
  wornBy(heroId: number): proto.RareAnimal | undefined {
    return this.list.find(({ equiperId }) => equiperId === heroId);
  }

  join(speciesId: number): proto.RareAnimal | undefined {
    const species = CAnimal.take(speciesId);
    if (!species) return undefined;
    const pet = Object.assign(new proto.RareAnimal(), {
      rareAnimalIndex: ++this.lastIndex,
      rareAnimalBaseId: speciesId,
      rareAnimalLv: 1,
      freeCount: FREE_CHANGES,
      rareAnimalKills: Array.from({ length: species.skills }, (_, i) => this.anySkill(i + 1, INBORN)),
    });
    this.pets.push(pet);
    return pet;
  }

  private anySkill(skillIndex: number, best: number): proto.Skill {
    const roll = (most: number) => 1 + Math.floor(this.role.server.random() * most);
    return { skillIndex, skillType: roll(JOBS), skillUpCount: 0, plusPercentage: roll(best) };
  }

  levelUp(pet: proto.RareAnimal): boolean {
    const isAtTop = pet.rareAnimalLv >= (CAnimal.take(pet.rareAnimalBaseId)?.lvLimit ?? 0);
    if (isAtTop || !this.role.bag.pay([levelPrice(pet)])) return false;
    pet.rareAnimalLv++;
    return true;
  }

  /** Finds another skill for a slot, which waits until the player takes it over. */
  train(pet: proto.RareAnimal, slot: number, byTreat: boolean): proto.Skill | undefined {
    const learnt = pet.rareAnimalKills.find(({ skillIndex }) => skillIndex === slot);
    const price = byTreat
      ? ([XUNHUA_ID, 1] as const)
      : ([Sliver_Coin, trainingPrice(learnt?.skillUpCount ?? 0)] as const);
    if (!learnt || !this.role.bag.pay([price])) return undefined;
    const found = { ...this.anySkill(slot, TRAINED), skillUpCount: ++learnt.skillUpCount };
    pet.tmpSkill = [...pet.tmpSkill.filter(({ skillIndex }) => skillIndex !== slot), found];
    return found;
  }

  takeOver(pet: proto.RareAnimal, slot: number): proto.Skill | undefined {
    const found = pet.tmpSkill.find(({ skillIndex }) => skillIndex === slot);
    if (!found) return undefined;
    pet.tmpSkill = pet.tmpSkill.filter((skill) => skill !== found);
    pet.rareAnimalKills = pet.rareAnimalKills.map((skill) => (skill.skillIndex === slot ? found : skill));
    return found;
  }

  awaken(pet: proto.RareAnimal, payment: number): proto.Skill | undefined {
    const step = nextAwakening(pet);
    const byBones = payment === BY_BONES && CAnimal.take(pet.rareAnimalBaseId)?.surmount === BY_BONES;
    if (!step || !this.role.bag.pay(pairsIn(byBones ? step.boneCost : step.surmountCost))) return undefined;
    const skill = this.anySkill(pet.rareAnimalKills.length + 1, TRAINED);
    pet.rareAnimalKills.push(skill);
    pet.sumontLv++;
    return skill;
  }

  /** Releases all of them, or none if one is worn or unknown. */
  release(indexes: readonly number[]): boolean {
    const leaving = this.list.filter(({ rareAnimalIndex }) => indexes.includes(rareAnimalIndex));
    const mayLeave = leaving.length === indexes.length && leaving.every(({ equiperId }) => !equiperId);
    if (!leaving.length || !mayLeave) return false;
    this.pets = this.pets.filter((pet) => !leaving.includes(pet));
    this.role.bag.reward(releaseGains(leaving));
    return true;
  }

  wear(pet: proto.RareAnimal, heroId: number): boolean {
    const price = changePrice(pet.freeCount);
    if (!CGuest.take(heroId) || pet.equiperId === heroId || !this.role.bag.pay([[Gold_Coin, price]]))
      return false;
    const former = this.wornBy(heroId);
    if (former) former.equiperId = 0;
    pet.equiperId = heroId;
    pet.freeCount--;
    return true;
  }
}

/** Neighbours have the better pets, the higher they stand, and their heroes wear them. */
export const petsOf = perStanding(
  (role) => new Pets(role),
  (role, pets) => {
    const heroes = rowsOf(CGuest).slice(0, role.level * 2);
    for (const { id, quality, lvLimit, skills, surmount } of rowsOf(CAnimal)) {
      // Always the same pets, whatever else the server rolls.
      const taste = Number(role.id) * 7 + id * 3;
      if (quality > Math.ceil(role.level / 3) || taste % 4 === 0) continue;
      const sumontLv = surmount ? taste % 4 : 0;
      const rareAnimalKills = Array.from({ length: skills + sumontLv }, (_, slot) => ({
        skillIndex: slot + 1,
        skillType: 1 + ((taste + slot * 3) % JOBS),
        skillUpCount: 0,
        plusPercentage: 5 + ((taste + slot * 11) % (TRAINED - 4)),
      }));
      const rareAnimalLv = Math.min(lvLimit, 1 + role.level * 3 + (taste % 9));
      const known = pets.list.find(({ rareAnimalBaseId }) => rareAnimalBaseId === id);
      const equiperId = known?.equiperId ?? heroes[pets.list.length]?.id ?? 0;
      Object.assign(known ?? pets.join(id) ?? {}, { rareAnimalLv, equiperId, sumontLv, rareAnimalKills });
    }
  },
);

/** Gives the player a new pet, and tells him. */
export function catchPet(role: Role, speciesId: number): void {
  const rareAnimal = petsOf(role).join(speciesId);
  if (rareAnimal) role.send("SCGetRareAnimal", { rareAnimal });
}
