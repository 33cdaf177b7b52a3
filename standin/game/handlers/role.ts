import { pairIn, pairsIn, textsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import {
  CAdorning,
  CIdentity,
  CIdentityGrade,
  CIdentitySkin,
  CItem,
  CLocation,
} from "../../../src/data/tables";
import { confidantsOf } from "../Confidants";
import { descendantsOf } from "../Descendants";
import { type Feature, perRole } from "../Feature";
import { heroesOf } from "../Heroes";
import { letters, post } from "../letters";
import { NAME_TAKEN, nameIsTaken, randomName } from "../names";
import { grow } from "../presents";
import type { Role } from "../Role";
import { visitBonusOf } from "../visitors";

/** `CIdentitySkin.type`. */
const [LEVELLED, FASHION] = [2, 3];
/** What another name costs, and how long it may be. */
const RENAMING = 3005;
const LONGEST = 8;
/** `CText` */
const [BAD_LENGTH, IS_SHORT] = [401021, 444002];

/** `CAdorning.type` of portraits, and their kinds by `sub_type`. */
const HEAD = 1;
const [INBORN, OF_HERO, OF_CONFIDANT] = [0, 1, 2];

/** Whether a player has an adornment. Portraits come with the people they show, all others are given. */
function owns(role: Role, { id, type, sub_type, condition }: Readonly<CAdorning>): boolean {
  const given = role.adornings.find(({ tId }) => tId === id);
  if (given) return !given.validityTime || Number(given.validityTime) > role.server.now();
  const [, person] = pairIn(condition);
  if (type !== HEAD) return false;
  if (sub_type === INBORN) return Number(CIdentity.take(role.sex)?.head_id) === id;
  if (sub_type === OF_HERO) return heroesOf(role).list.some(({ dgId }) => dgId === person);
  return sub_type === OF_CONFIDANT && confidantsOf(role).list.some(({ cId }) => cId === person);
}

/** The most that children, buildings and all together have ever earned. */
const bestIncome = perRole(() => ({
  historyPupilMonSpeed: 0,
  historyBuildingMonSpeed: 0,
  historyMonSpeed: 0,
}));

/** The income from buildings, with the basic one that everybody has. */
const buildingIncome = (role: Role) => role.moneySpeed - descendantsOf(role).moneySpeed;

export function afterwards(role: Role): void {
  const best = bestIncome(role);
  best.historyPupilMonSpeed = Math.max(best.historyPupilMonSpeed, descendantsOf(role).moneySpeed);
  best.historyBuildingMonSpeed = Math.max(best.historyBuildingMonSpeed, buildingIncome(role));
  best.historyMonSpeed = Math.max(best.historyMonSpeed, role.moneySpeed);
}

export const answers: Feature["answers"] = {
  CSSilver(role) {
    role.earn();
    role.send("SCSilver", { count: role.silver });
  },

  CSGetDailyReward(role) {
    const { today } = role.server;
    const isDue = role.rewardDay !== today;
    role.reply("SCGetDailyReward", isDue);
    if (isDue) role.bag.reward(pairsIn(CIdentityGrade.take(role.level)?.reward2));
    role.rewardDay = today;
  },

  CSMonSpeedDetail(role) {
    afterwards(role);
    role.send("SCMonSpeedDetail", {
      pupilMonSpeed: descendantsOf(role).moneySpeed,
      buildingMonSpeed: buildingIncome(role),
      visitAdd: 100 * visitBonusOf(role),
      ...bestIncome(role),
    });
  },

  CSChangeSkin(role, { skinId, skinType }) {
    const owned = [...role.identitySkins, ...role.fashionSkins].includes(skinId);
    if (owned) role.skinId = skinId;
    role.reply("SCChangeSkin", !!owned, { skinId: role.skinId, skinType });
  },

  /** Raises an owned fashion by a level, or begins another one with its first. It impresses all confidants. */
  CSActiveSkin(role, { skinId }) {
    const skin = CIdentitySkin.take(skinId);
    const at = role.fashionSkins.indexOf(skinId);
    const wanted = at < 0 ? 1 : (skin?.lv ?? 0) + 1;
    const next = rowsOf(CIdentitySkin).find(
      ({ type, skin_group, lv }) => type === LEVELLED && skin_group === skin?.skin_group && lv === wanted,
    );
    const hasIt = role.fashionSkins.some((id) => CIdentitySkin.take(id)?.skin_group === skin?.skin_group);
    const isKnown = at >= 0 || (skin?.type === FASHION && !hasIt);
    if (!next || !isKnown || !role.bag.pay(pairsIn((at < 0 ? skin : next)?.cost)))
      return role.refuse("SCActiveSkin");
    role.fashionSkins.splice(at < 0 ? role.fashionSkins.length : at, 1, next.id);
    if (role.skinId === skinId) role.skinId = next.id;
    for (const confidant of confidantsOf(role).list) {
      grow(role, confidant, next.friendship, next.charm);
      role.send("SCUpdateConfidantDate", { updateObj: confidant });
    }
    role.reply("SCActiveSkin", { skinList: role.fashionSkins });
  },

  CSUpdateAdorning(role, { id }) {
    const row = CAdorning.take(id);
    const canWear = !!row && owns(role, row);
    if (canWear) role.worn[row.type - 1] = id;
    role.reply("SCUpdateAdorning", canWear, { selectAdorning: role.worn });
  },

  CSRandomName(role) {
    role.send("SCRandomName", { rName: randomName(role.server, role.sex) });
  },

  CSUpdateRoleName(role, { rName }) {
    const refuse = (reason: number, ...words: string[]) => role.refuse("SCUpdateRoleName", reason, ...words);
    if (!rName.trim() || rName.length > LONGEST) return refuse(BAD_LENGTH);
    if (nameIsTaken(role.server, rName)) return refuse(NAME_TAKEN);
    if (!role.bag.pay([[RENAMING, 1]])) return refuse(IS_SHORT, CItem.take(RENAMING)?.itemName ?? "");
    role.name = rName;
    role.reply("SCUpdateRoleName", { rName });
  },

  CSUpdateLocation(role, { id, rIndex }) {
    const place = textsIn(CLocation.take(id)?.city)[rIndex];
    const isChosen = role.canMove && !!place;
    if (isChosen) {
      role.canMove = false;
      post(role, letters.countrymen, [place]);
    }
    role.reply("SCUpdateLocation", isChosen);
  },

  CSShowOtherData(role, { theRoleId }) {
    const other = role.server.role(theRoleId);
    if (other) role.send("SCShowOtherData", { theRoleData: other.simple });
  },
};
