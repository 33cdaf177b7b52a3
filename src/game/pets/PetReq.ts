import { App } from "../../core/App";
import { send, sendOnce } from "../../net/send";

const OWN = "-1";

/** How a skill is trained. */
export enum TrainType {
  silver = 1,
  item,
}

/** Which of two prices an awakening is paid with. */
export enum AwakeType {
  souls = 1,
  bones,
}

/** What the client asks of the server about pets; the answers arrive at `PetCtrl`. */
export const PetReq = {
  CSRareAnimals: (roleId = OWN) =>
    send("CSRareAnimals", { roleId: roleId === OWN ? App.roleData.id : roleId }),
  CSTrainRareAnimal: (rareIndex: number, skillIndex: number, trainType: TrainType) =>
    sendOnce("CSTrainRareAnimal", { rareIndex, skillIndex, trainType }),
  CSReplaceSkill: (rareIndex: number, skillIndex: number) =>
    sendOnce("CSReplaceSkill", { rareIndex, skillIndex }),
  CSUpLvRareAnimal: (rareIndex: number) => sendOnce("CSUpLvRareAnimal", { rareIndex }),
  CSSurmountRareAnimal: (rareAnimalIndex: number, type = AwakeType.souls) =>
    sendOnce("CSSurmountRareAnimal", { rareAnimalIndex, type }),
  CSReleaseRareAnimal(releaseList: number[]) {
    sendOnce("CSReleaseRareAnimal", { releaseList });
    // The next list removes the pets and clears the choice: it comes together with the answer.
    PetReq.CSRareAnimals();
  },

  CSEquitRareAnimal: (rareAnimalIndex: number, gdId: number) =>
    sendOnce("CSEquitRareAnimal", { rareAnimalIndex, gdId }),
  CSRemoveRareAnimal: (gdId: number) => sendOnce("CSRemoveRareAnimal", { gdId }),

  reqCSBeastkingGet: () => send("CSBeastkingGet", {}),
  reqCSBeastkingRank: (baseId: number) => send("CSBeastkingRank", { baseId }),
};
