import type { Feature } from "../Feature";
import { unheardBy } from "../Talk";

export const answers: Feature["answers"] = {
  CSAddBlack(role, { roleId }) {
    const other = role.server.role(roleId);
    if (other) unheardBy(role).add(roleId);
    role.reply("SCAddBlack", !!other, { simpleRoleData: other?.simple });
  },

  CSBlackList(role) {
    const others = [...unheardBy(role)].flatMap((id) => role.server.role(id)?.simple ?? []);
    role.send("SCBlackList", { simpleRoleData: others });
  },

  CSDelBlack(role, { roleId }) {
    role.reply("SCDelBlack", unheardBy(role).delete(roleId), { roleId });
  },
};
