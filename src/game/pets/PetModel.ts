import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { PetVo } from "./PetVo";

/** The player's pets, and what the server told of beast kings. */
export class PetModel extends BaseModel {
  myPetList: PetVo[] = [];
  /** Beast kings by their species. */
  readonly petBossData = new Map<number, PetVo>();
  bossRankList: readonly proto.BeastKing[] = [];
  /** The indexes of pets that came since the client started and haven't been looked at yet. */
  readonly newPetInfos = new Set<number>();

  createPetVo(record: proto.RareAnimal): PetVo {
    return new PetVo(record);
  }

  find(petIndex: number): PetVo | undefined {
    return this.myPetList.find(({ rareAnimalIndex }) => rareAnimalIndex === petIndex);
  }

  /** A known pet keeps the same record, since screens hold on to it. */
  updatePetList(records: readonly proto.RareAnimal[]): void {
    const known = this.myPetList;
    this.myPetList = [];
    for (const record of records) {
      const pet = known.find(({ rareAnimalIndex }) => rareAnimalIndex === record.rareAnimalIndex);
      pet?.init(record);
      this.myPetList.push(pet ?? this.createPetVo(record));
    }
    for (const index of this.newPetInfos) if (!this.find(index)) this.newPetInfos.delete(index);
  }

  addPet(record: proto.RareAnimal): void {
    const known = this.find(record.rareAnimalIndex);
    if (known) known.init(record);
    else this.myPetList.push(this.createPetVo(record));
  }

  addNetFlag({ rareAnimalIndex }: proto.RareAnimal): void {
    this.updateNewFlag(rareAnimalIndex, true);
  }
  updateNewFlag(petIndex: number, isNew: boolean): void {
    if (isNew) this.newPetInfos.add(petIndex);
    else this.newPetInfos.delete(petIndex);
  }

  // --- each gives the pet that has changed, if the player has it ---

  updatePetData(petIndex: number, rareAnimalLv: number): PetVo | undefined {
    const pet = this.find(petIndex);
    pet?.init({ rareAnimalLv });
    return pet;
  }

  /** Keeps what training has found for a slot, in place of an earlier find. */
  updateTempSkill(
    petIndex: number,
    candidate: proto.Skill,
    slot: number,
    skillUpCount: number,
  ): PetVo | undefined {
    const pet = this.find(petIndex);
    if (!pet) return undefined;
    const { skillType, plusPercentage } = candidate;
    const earlier = pet.getTempSkillByIndex(slot);
    if (earlier) Object.assign(earlier, { skillType, plusPercentage });
    else pet.tmpSkill.push({ ...candidate, skillIndex: slot });
    const learnt = pet.getSkillByIndex(slot);
    if (learnt) learnt.skillUpCount = skillUpCount;
    return pet;
  }

  updateSkill(petIndex: number, skill: proto.Skill, slot: number): PetVo | undefined {
    const pet = this.find(petIndex);
    if (!pet) return undefined;
    const { skillType, skillUpCount, plusPercentage } = skill;
    const learnt = pet.getSkillByIndex(slot);
    if (learnt) Object.assign(learnt, { skillType, skillUpCount, plusPercentage });
    pet.tmpSkill = pet.tmpSkill.filter(({ skillIndex }) => skillIndex !== slot);
    return pet;
  }

  /** Adds an awakening to a pet, and the skill that it brings. */
  awaken(petIndex: number, skill: proto.Skill): PetVo | undefined {
    const pet = this.find(petIndex);
    if (!pet) return undefined;
    pet.skillList.push(skill);
    pet.sumontLv++;
    return pet;
  }

  updateEquipPetData(petIndex: number, formerIndex: number, equiperId: number, freeCount: number): void {
    this.find(formerIndex)?.init({ equiperId: 0 });
    this.find(petIndex)?.init({ equiperId, freeCount });
  }

  takeOffEquip(petIndex: number, freeCount: number): void {
    this.find(petIndex)?.init({ equiperId: 0, freeCount });
  }

  /** Takes over the kings. A species without a king has no entry. */
  setPetBossData(kings: readonly proto.BeastKing[]): void {
    this.petBossData.clear();
    for (const king of kings) {
      if (!king.rareAnimalObj) continue;
      const pet = this.createPetVo(king.rareAnimalObj);
      pet.bossData = king;
      this.petBossData.set(pet.rareAnimalBaseId, pet);
    }
  }
}
