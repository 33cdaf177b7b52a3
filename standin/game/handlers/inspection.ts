import { canRise, TEN } from "../../../src/game/inspection/rules";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { asItems } from "../Bag";
import { setBadge } from "../badges";
import { confidantsOf, refreshSpirit } from "../Confidants";
import type { Feature } from "../Feature";
import { inspectionsOf, Treat } from "../Inspections";
import { letters, post } from "../letters";
import type { Role } from "../Role";
import { restTraveller } from "../Travels";
import { isOpenTo } from "../unlocks";

const TEN_TIMES = 2;
/** Places of badges: nothing was done today, and something has been visited often enough. */
const [TODAY, RIPE] = [1, 2];
/** Why something isn't possible: rows of `CText`. */
const [NOBODY_COMES_ALONG, TOO_LITTLE_SILVER, TOO_FEW_VISITS] = [423001, 423002, 423003];
/** How long it takes until people write about what has been improved for them. */
const LETTER_MS = 20_000;

function stateOf(role: Role) {
  const { modules, today } = inspectionsOf(role);
  return { allDonationModuleInfo: modules, numberOfDonationTheDay: today };
}

const tell = (role: Role) => role.send("SCAllModuleInfo", stateOf(role));

const treats: Record<number, (role: Role, times: number) => void> = {
  [Treat.spirit]: refreshSpirit,
  [Treat.vigour]: restTraveller,
};

export const answers: Feature["answers"] = {
  CSgetAllModuleInfo: tell,

  CSDonationOperate(role, { operateValue }) {
    const confidants = confidantsOf(role);
    const isPossible = confidants.list.length > 0 && isOpenTo(role, EsystemType.Inspection);
    const result = isPossible && inspectionsOf(role).inspect(operateValue === TEN_TIMES ? TEN : 1);
    if (!result) return role.refuse("SCDonationInfo", isPossible ? TOO_LITTLE_SILVER : NOBODY_COMES_ALONG);
    role.bag.give(result.found);
    for (const [cId] of result.pleased)
      role.send("SCUpdateConfidantDate", { updateObj: confidants.find(cId) });
    for (const [kind, times] of result.treats) treats[kind]?.(role, times);
    role.reply("SCDonationInfo", {
      ...stateOf(role),
      moduleIdList: result.visited,
      reward: asItems(result.found),
      attributeReward: asItems(result.pleased),
      donationEvent: result.treats.map(([rewardType, addNumber]) => ({ rewardType, addNumber })),
    });
  },

  CSmoduleUpgrade(role, { moduleId }) {
    const donationModuleInfo = inspectionsOf(role).rise(moduleId);
    if (!donationModuleInfo) return role.refuse("SCmoduleUpgradeResult", TOO_FEW_VISITS);
    role.reply("SCmoduleUpgradeResult", { donationModuleInfo });
    const letter = letters.town[moduleId - 1];
    if (letter) role.server.after(LETTER_MS, () => post(role, letter));
  },
};

export function newDay(role: Role): void {
  const inspections = inspectionsOf(role);
  if (!inspections.today) return;
  inspections.today = 0;
  tell(role);
}

export function afterwards(role: Role): void {
  const { today, price, modules } = inspectionsOf(role);
  const [silver, cost] = price;
  const isDue = !today && confidantsOf(role).list.length > 0 && role.bag.count(silver) >= cost;
  const places = [...(isDue ? [TODAY] : []), ...(modules.some(canRise) ? [RIPE] : [])];
  setBadge(role, EsystemType.Inspection, isOpenTo(role, EsystemType.Inspection) && places.length > 0, places);
}

export const commands: Feature["commands"] = {
  /** `inspect 12`: each place was visited 12 times more. */
  inspect(role, [times = "10"]) {
    for (const module of inspectionsOf(role).modules) module.keyValue += Number(times);
    tell(role);
  },
};
