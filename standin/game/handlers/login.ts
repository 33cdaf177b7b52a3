import { estateOf } from "../Estate";
import type { Feature } from "../Feature";
import type { MessageFields } from "../messages";
import { NAME_TAKEN, nameIsTaken, randomName } from "../names";
import { Role } from "../Role";

const WORTH_TELLING_SECONDS = 60;

function roleData(role: Role): MessageFields<"SCRoleData"> {
  return {
    simpleRole: role.simple,
    gold: role.gold,
    silver: role.silver,
    knowledge: role.knowledge,
    drawIdentityReward: Number(role.rewardDay === role.server.today),
    identitySkinList: role.identitySkins,
    fashionSkinList: role.fashionSkins,
    mansionId: role.mansionId,
    selectAdorning: role.worn,
    canModifyLocation: role.canMove ? 1 : 0,
    openingAnimation: role.openingSeen ? 1 : -1,
    storyNode: role.storyNode,
    createTime: role.created,
    bankLevel: estateOf(role).bank?.level,
  };
}

export const lineAnswers: Feature["lineAnswers"] = {
  CSLogin(session, { userName, token }) {
    const { server } = session;
    // If the login were refused, the client would make a role.
    if (token !== (server.tokens.get(userName) ?? token)) return session.send("SCKickRoleOffline");
    session.account = userName;
    const forbiddenTime = server.bans.get(userName) ?? 0;
    const role = server.roles.get(userName);
    if (!role || forbiddenTime > server.now()) return session.reply("SCLogin", false, { forbiddenTime });
    const offlineTime = Math.floor((server.now() - role.paidUntil) / 1000);
    const offlineMoney = role.earn();
    session.reply("SCLogin", { serverOpenTime: server.opened });
    session.send("SCRoleData", roleData(role));
    server.enter(session, role);
    // Players who left during the opening play see it again from its beginning, with nothing over it.
    const isWorthTelling = offlineTime >= WORTH_TELLING_SECONDS && role.openingSeen;
    if (isWorthTelling) role.send("SCOfflineProfit", { offlineTime, offlineMoney });
  },

  CSNameInCreateRole(session, { sex }) {
    session.send("SCNameInCreateRole", { name: randomName(session.server, sex) });
  },

  CSCreateRole(session, { userName, roleName, sex, job }) {
    const { server } = session;
    const isTaken = nameIsTaken(server, roleName);
    const isStranger = server.tokens.has(userName) && session.account !== userName;
    if (!userName || server.roles.has(userName) || isStranger || isTaken) {
      session.reply("SCCreateRole", false);
      if (isTaken) session.send("SCTip", { resultCode: NAME_TAKEN });
      return;
    }
    const id = String(100_001 + server.roles.size);
    server.roles.set(userName, new Role(server, id, roleName, sex, job, server.hasBeginners));
    session.reply("SCCreateRole", true);
  },
};
