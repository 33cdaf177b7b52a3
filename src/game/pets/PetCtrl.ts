import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { after } from "../../platform/time/Timers";
import { PetModel } from "./PetModel";
import { PetReq } from "./PetReq";
import type { PetVo } from "./PetVo";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The pet that has changed; none when the player doesn't have it. */
    PET_DATA_UPDATE: PetVo | undefined;
    /** The skill that an awakening has brought. */
    PET_AWAKE_UPDATE: proto.Skill | null;
    PET_EQUIP_REQ: readonly [petIndex: number, heroId: number];
    PET_Get_UPDATE: proto.RareAnimal;
    /** Another player's pets. */
    PET_LIST_VISIT_UPDATE: { readonly roleId: string; readonly pets: readonly PetVo[] };
  }
}

/** How long the popup for a new pet waits, so that the player first sees what has brought it. */
const GAIN_MS = 600;
const badges = ["Servant_RedPoint_Update", "Pet_RedPoint_Update"] as const;

/** Keeps the player's pets as the server tells. */
export class PetCtrl extends BaseController {
  override readonly model = new PetModel();

  override readonly messages: Messages = {
    SCRareAnimals: (list) => this.onList(list),
    SCGetRareAnimal: ({ rareAnimal }) => rareAnimal && this.onGain(rareAnimal),

    SCTrainRareAnimal: ({ rareIndex, tmpSkill, tmpIndex, skillUpCount }) =>
      this.tellPet(tmpSkill && this.model.updateTempSkill(rareIndex, tmpSkill, tmpIndex, skillUpCount)),
    SCReplaceSkill: ({ rareIndex, skill, skillIndex }) =>
      this.tellPet(skill && this.model.updateSkill(rareIndex, skill, skillIndex)),
    SCUpLvRareAnimal: {
      done: ({ rareIndex, rareAnimalLv }) => this.tellPet(this.model.updatePetData(rareIndex, rareAnimalLv)),
      tells: ["PET_LIST_UPDATE", ...badges],
    },
    SCSurmountRareAnimal: {
      done: ({ rareAnimalIndex, skill }) => {
        this.tellPet(skill && this.model.awaken(rareAnimalIndex, skill));
        this.sendNotification("PET_AWAKE_UPDATE", skill ?? null);
      },
      tells: "Pet_RedPoint_Update",
    },
    /** Released pets are removed by the next list. */
    SCReleaseRareAnimal: { tells: badges },

    SCEquitRareAnimal: {
      done: ({ rareAnimalIndex1, rareAnimalIndex2, gdId, freeCount }) =>
        this.model.updateEquipPetData(rareAnimalIndex1, rareAnimalIndex2, gdId, freeCount),
      tells: ["PET_EQUIP_UPDATE", ...badges],
    },
    SCRemoveRareAnimal: {
      done: ({ rareAnimalIndex, freeCount }) => this.model.takeOffEquip(rareAnimalIndex, freeCount),
      tells: ["PET_EQUIP_UPDATE", ...badges],
    },

    SCBeastkingGet: {
      done: ({ beastKingArray }) => this.model.setPetBossData(beastKingArray),
      tells: "PET_BOSS_UPDATE",
    },
    SCBeastkingRank: {
      done: ({ beastKingArray }) => {
        this.model.bossRankList = beastKingArray;
      },
      tells: "PET_BOSS_RANK_UPDATE",
    },
  };

  protected override onLogin(): void {
    PetReq.CSRareAnimals();
  }

  private onList({ roleId, rareAnimals }: proto.SCRareAnimals): void {
    if (!RoleUtils.isOwn(roleId)) {
      const pets = rareAnimals.map((record) => this.model.createPetVo(record));
      this.sendNotification("PET_LIST_VISIT_UPDATE", { roleId, pets });
      return;
    }
    this.model.updatePetList(rareAnimals);
    this.sendNotification("PET_LIST_UPDATE");
    this.tellBadges();
  }

  private onGain(pet: proto.RareAnimal): void {
    this.model.addPet(pet);
    this.model.addNetFlag(pet);
    this.sendNotification("PET_LIST_UPDATE");
    this.sendNotification("PET_Get_UPDATE", pet);
    this.tellBadges();
    after(GAIN_MS, () => App.ViewMgr.bringPanel("PetGetView", [pet.rareAnimalBaseId]));
  }

  private tellPet(pet: PetVo | null | undefined): void {
    this.sendNotification("PET_DATA_UPDATE", pet ?? undefined);
  }

  private tellBadges(): void {
    for (const badge of badges) this.sendNotification(badge);
  }
}
