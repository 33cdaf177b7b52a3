import type { Feature } from "../Feature";
import type { Role } from "../Role";

const SIGN_IN = 88;
const SHOP = 18;
const LIMITED_REWARDS = 42;

/** What waits for a new player: the places inside each feature. */
const waiting = (): [module: number, places: number[]][] => [
  [SIGN_IN, []],
  [SHOP, [1]],
  [LIMITED_REWARDS, [1, 2]],
];

const badges = new WeakMap<Role, Map<number, number[]>>();

/** A player's badges by feature; other features may change them. */
function badgesOf(role: Role): Map<number, number[]> {
  const known = badges.get(role) ?? new Map(waiting());
  badges.set(role, known);
  return known;
}

export const answers: Feature["answers"] = {
  CSRedDotList(role, { module_array }) {
    const redDotList = [...badgesOf(role)]
      .filter(([module]) => module_array.includes(module))
      .map(([module, subModule]) => ({ module, subModule }));
    role.send("SCRedDotList", { redDotList });
  },

  CSCheckModuleRedDot(role, { module }) {
    const subModule = badgesOf(role).get(module);
    role.send("SCCheckModuleRedDot", { module, open: subModule ? 1 : 0, subModule });
  },

  CSClearRedDot(role, { module, subModule }) {
    const left = badgesOf(role)
      .get(module)
      ?.filter((place) => place !== subModule);
    if (left?.length) badgesOf(role).set(module, left);
    else badgesOf(role).delete(module);
  },
};
