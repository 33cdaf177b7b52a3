import { pairIn } from "../../src/data/lists";
import { CPolicy } from "../../src/data/tables";
import { type Attributes, attributes } from "./attributes";
import { perRole } from "./Feature";
import type { Role } from "./Role";

/** Rows of `CPolicy` by what they help with. */
export const policies = { gold: 1, hiring: 2, war: 3, training: 4 } as const;
const WHOLE = 10_000;

/** The policy that a petition has put in force, and how often it still helps today. */
export const policyOf = perRole(() => ({ id: 0, left: 0 }));

export const usesOf = (id: number): number => CPolicy.take(id)?.usage_times ?? 0;

/** Uses a policy, if it's in force; the player hears of it. */
function use(role: Role, id: number): boolean {
  const policy = policyOf(role);
  if (policy.id !== id || !policy.left) return false;
  policy.left--;
  role.send("SCsenateBuff", { buffInfo: { buffId: id, buffCounts: policy.left } });
  return true;
}

/** Adds a policy's share of what was gained or spent: `helped(role, policies.war, "reputation", points)`. */
export function helped(role: Role, id: number, attribute: keyof Attributes, amount: number): void {
  const [, share] = pairIn(CPolicy.take(id)?.effect);
  const help = Math.floor((amount * share) / WHOLE);
  if (help > 0 && use(role, id)) role.change({ [attribute]: help });
}

export function payDailyGold(role: Role): void {
  const [item, gold] = pairIn(CPolicy.take(policies.gold)?.effect);
  if (item === attributes.gold && use(role, policies.gold)) role.change({ gold });
}
