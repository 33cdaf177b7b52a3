import { CAdorning, CIdentityGrade } from "../../../src/data/tables";
import { pairsOf } from "../Bag";
import type { Feature } from "../Feature";
import { nameIsTaken, randomName } from "./login";

export const answers: Feature["answers"] = {
  CSSilver(role) {
    role.earn();
    role.send("SCSilver", { count: role.silver });
  },

  CSUpgradeLevel(role) {
    if (!CIdentityGrade.take(role.level + 1)) {
      role.send("SCUpgradeLevel", { resultCode: 2 });
      return;
    }
    role.level++;
    role.rewardClaimed = false;
    role.send("SCUpgradeLevel", { resultCode: 1, newLevel: role.level, reputation: role.reputation });
  },

  CSGetDailyReward(role) {
    role.send("SCGetDailyReward", { resultCode: role.rewardClaimed ? 2 : 1 });
    if (!role.rewardClaimed) role.bag.reward(pairsOf(CIdentityGrade.take(role.level)?.reward2));
    role.rewardClaimed = true;
  },

  CSMonSpeedDetail(role) {
    const { moneySpeed } = role;
    role.send("SCMonSpeedDetail", {
      buildingMonSpeed: moneySpeed,
      historyBuildingMonSpeed: moneySpeed,
      historyMonSpeed: moneySpeed,
    });
  },

  CSChangeSkin(role, { skinId, skinType }) {
    const owned = [...role.identitySkins, ...role.fashionSkins].includes(skinId);
    if (owned) role.skinId = skinId;
    role.send("SCChangeSkin", { resultCode: owned ? 1 : 2, skinId, skinType });
  },

  CSActiveSkin(role, { skinId }) {
    if (!role.fashionSkins.includes(skinId)) role.fashionSkins.push(skinId);
    role.send("SCActiveSkin", { resultCode: 1, skinList: role.fashionSkins });
  },

  CSUpdateAdorning(role, { id }) {
    const type = CAdorning.take(id)?.type;
    if (type) role.worn[type - 1] = id;
    role.send("SCUpdateAdorning", { resultCode: type ? 1 : 2, selectAdorning: role.worn });
  },

  CSRandomName(role) {
    role.send("SCRandomName", { rName: randomName(role.server, role.sex) });
  },

  CSUpdateRoleName(role, { rName }) {
    const free = !nameIsTaken(role.server, rName);
    if (free) role.name = rName;
    role.send("SCUpdateRoleName", { resultCode: free ? 1 : 2, rName });
  },

  CSUpdateLocation(role) {
    role.send("SCUpdateLocation", { resultCode: role.canMove ? 1 : 2 });
    role.canMove = false;
  },

  CSShowOtherData(role, { theRoleId }) {
    const other = role.server.role(theRoleId);
    if (other) role.send("SCShowOtherData", { theRoleData: other.simple });
  },

  CSgetCastleInfo(role) {
    role.send("SCCastleInfo", {});
  },
};
