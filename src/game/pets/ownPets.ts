import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { PetModel } from "./PetModel";
import type { PetVo } from "./PetVo";

export const getPetModel = (): PetModel => App.ControllerMgr.getCtr(CtrlConst.PetCtrl).model;
const own = () => getPetModel().myPetList;

export const getPetVoByIndex = (petIndex: number): PetVo | undefined => getPetModel().find(petIndex);

/** The pet that a hero wears. */
export const getPetIdByHeroId = (heroId: number): PetVo | undefined =>
  own().find(({ equiperId }) => equiperId === heroId);

/** The pets that no hero wears. */
export const getNoUserPets = (): PetVo[] => own().filter(({ equiperId }) => !equiperId);

export const checkIsHas = (speciesId: number): boolean =>
  own().some(({ rareAnimalBaseId }) => rareAnimalBaseId === speciesId);

export const checkNewFlag = (petIndex: number): boolean => getPetModel().newPetInfos.has(petIndex);
