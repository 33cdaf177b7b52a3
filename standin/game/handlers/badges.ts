import { badgesOf, tellBadge } from "../badges";
import type { Feature } from "../Feature";

export const answers: Feature["answers"] = {
  CSRedDotList(role, { module_array }) {
    const redDotList = [...badgesOf(role)]
      .filter(([module]) => module_array.includes(module))
      .map(([module, subModule]) => ({ module, subModule }));
    role.send("SCRedDotList", { redDotList });
  },

  CSCheckModuleRedDot: (role, { module }) => tellBadge(role, module),

  CSClearRedDot(role, { module, subModule }) {
    const left = badgesOf(role)
      .get(module)
      ?.filter((place) => place !== subModule);
    if (left?.length) badgesOf(role).set(module, left);
    else badgesOf(role).delete(module);
    tellBadge(role, module);
  },
};
