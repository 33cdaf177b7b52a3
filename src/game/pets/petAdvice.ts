// What can be done with pets now, and whether it is worth it: badges and hints.

import { App } from "../../core/App";
import { costJudgeTips } from "../../core/eui/costs";
import { pairsIn } from "../../data/lists";
import type { proto } from "../../net/proto";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { EQuality } from "../../ui/items/EQuality";
import { ServantUtil } from "../heroes/ServantUtil";
import { getNoUserPets, getPetModel } from "./ownPets";
import type { PetVo } from "./PetVo";
import { releaseGains } from "./petRules";

/** For how many days after a role was made the badge for levels shows. */
const LEVEL_BADGE_DAYS = 3;
/** The badge for releases asks for this many pets in all, and for enough free ones: plainest ones, or plain ones. */
const CROWD = 5;
const PLAINEST = 5;
const PLAIN = 10;

const own = () => getPetModel().myPetList;
const isBeginner = () => App.roleData.createDay <= LEVEL_BADGE_DAYS;

/** Whether a trained candidate serves the wearer better than the skill. */
export function isGoodSkill(
  { job }: PetVo,
  skill: proto.Skill | undefined,
  candidate: proto.Skill | undefined,
): boolean {
  if (!job || !skill || candidate?.skillType !== job) return false;
  return skill.skillType !== job || candidate.plusPercentage > skill.plusPercentage;
}

/** 1 when bones can pay an awakening as well. */
export const getAwakeCost = ({ staticConf }: PetVo): 0 | 1 => (staticConf?.surmount === 2 ? 1 : 0);

export function checkCanAwake(pet: PetVo | undefined): boolean {
  const step = pet?.nextAwakening;
  if (!pet || !step) return false;
  const prices = [pairsIn(step.surmountCost), getAwakeCost(pet) ? pairsIn(step.boneCost) : []];
  return prices.some((price) => price.length > 0 && costJudgeTips(price));
}

export function checkCanUpLvl(pet: PetVo, onlyBeginners = true): boolean {
  if (onlyBeginners && !isBeginner()) return false;
  return !pet.isAtTop && costJudgeTips([pet.getUpLvlCost()]);
}

/** Whether some hero could wear the pet for free. */
export const checkCanEquipByVo = ({ equiperId, freeCount }: PetVo): boolean =>
  !equiperId && freeCount > 0 && ServantUtil.heroNoEquipAnimal;

export const checkCanEquip = (): boolean => ServantUtil.heroNoEquipAnimal && getNoUserPets().length > 0;

export function checkCanResolve(): boolean {
  if (own().length < CROWD) return false;
  const count = (highest: EQuality) => getNoUserPets().filter(({ quality }) => quality <= highest).length;
  return count(EQuality.COMMON) >= PLAINEST || count(EQuality.EXCELLENT) >= PLAIN;
}

export const checkHasCanUpLvl = (): boolean => isBeginner() && own().some((pet) => checkCanUpLvl(pet));
export const hasCanAwake = (): boolean => own().some(checkCanAwake);
export const getHasNewFlag = (): boolean => getPetModel().newPetInfos.size > 0;

export const getPetTotalRed = (): boolean =>
  [getHasNewFlag, checkCanResolve, checkHasCanUpLvl, checkCanEquip, hasCanAwake].some((test) => test());

/** What a release of several pets brings. */
export const getTotalCost = (pets: readonly PetVo[]): BagData[] =>
  releaseGains(pets).map(([itemId, count]) => BagUtils.createDto(itemId, 0, count));
