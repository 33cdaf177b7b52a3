import type { proto } from "../../src/net/proto";
import { DAY_MS } from "../../src/platform/time/units";
import { type Child, descendantsOf, type Grown } from "./Descendants";
import { perRole, perStanding } from "./Feature";
import type { Fields } from "./messages";
import type { Role } from "./Role";

/** Whom a family offers a child to. */
export const Offer = { nobody: 0, server: 1, guild: 2, family: 3 } as const;

/** The share of both incomes that each family gets for a couple, but never less than the higher one. */
const HARMONY = 0.75;
/** The most grades between two families that marry. */
const GAP = 4;
/** Of this many neighbours, one offers children to the whole town, and another one to the guild. */
const EVERY = 5;
const wanted: Partial<Record<number, number>> = { 0: Offer.server, 2: Offer.guild };
const JOBS = 5;
const TALENTS = 6;

export interface Match {
  readonly family: Role;
  readonly one: Grown;
}

/** Weddings of a family. */
export const couplesOf = perRole((): Fields<proto.pupilMarriage>[] => []);

/** Neighbours always have an unmarried grown child of each sex, who earns the more, the higher they stand. */
const childrenOf = perStanding(descendantsOf, (family, children) => {
  const number = family.server.neighbours.indexOf(family);
  for (const one of children.grown) if (isFree(one)) children.thrive(one);
  for (const sex of [1, 2]) {
    if (children.grown.some((one) => isFree(one) && one.child.sex === sex)) continue;
    children.raise(
      1 + ((number + Math.floor(number / EVERY) + sex) % JOBS),
      sex,
      1 + ((number * 7 + sex) % TALENTS),
    );
  }
});

export function grownOf(family: Role): readonly Grown[] {
  const { grown } = childrenOf(family);
  const to = wanted[family.server.neighbours.indexOf(family) % EVERY];
  for (const one of to ? grown : [])
    if (isFree(one) && !offeredTo(family, one)) offer(family, one, to as number);
  return grown;
}

const families = ({ server }: Role): Role[] => [...server.neighbours, ...server.roles.values()];

export const isFree = ({ household }: Grown): boolean => household === undefined;

export function offeredTo(family: Role, one: Grown): number {
  const isOver = one.offerEnds <= family.server.now();
  if (isOver) one.offeredTo = Offer.nobody;
  return one.offeredTo;
}

export function offer(family: Role, one: Grown, to: number, suitorOf?: string): void {
  Object.assign(one, { offeredTo: to, suitorOf, offerEnds: family.server.now() + DAY_MS });
}

export const ownChild = (role: Role, index: number): Grown | undefined =>
  grownOf(role).find((one) => one.index === index && isFree(one));

/** Whom a child of that sex could marry: those who are offered to the whole town, or to the guild. */
export const offersFor = (role: Role, sex: number, to: number = Offer.server): Match[] =>
  candidates(
    role,
    (family, one) =>
      one.child.sex !== sex &&
      offeredTo(family, one) === to &&
      (areMates(family, role) || (to !== Offer.guild && areAlike(family, role))),
  );

/** Children whose families ask for a child of this very player, whatever their standing. */
export const suitorsOf = (role: Role): Match[] =>
  candidates(role, (family, one) => offeredTo(family, one) === Offer.family && one.suitorOf === role.id);

const areMates = (a: Role, b: Role): boolean => !!a.guild && a.guild === b.guild;
const areAlike = (a: Role, b: Role): boolean => Math.abs(a.level - b.level) <= GAP;

function candidates(role: Role, test: (family: Role, one: Grown) => boolean): Match[] {
  return families(role)
    .filter((family) => family !== role)
    .flatMap((family) =>
      grownOf(family)
        .filter((one) => isFree(one) && test(family, one))
        .map((one) => ({ family, one })),
    );
}

/** A child of a family that could marry another one, and isn't offered to any family but the asker's. */
export const partnerIn = (family: Role, { child }: Grown, asker?: Role): Grown | undefined =>
  grownOf(family).find(
    (one) =>
      isFree(one) &&
      (offeredTo(family, one) !== Offer.family || one.suitorOf === asker?.id) &&
      one.child.sex !== child.sex,
  );

/** Marries two children. Both families keep a record of the couple and get a dowry. */
export function wed(own: Match, other: Match): Fields<proto.pupilMarriage> {
  const time = own.family.server.now();
  const earns = ({ one: { child } }: Match) => child.moneySpeed ?? 0;
  const shared = Math.round((earns(own) + earns(other)) * HARMONY);
  const household = Math.max(earns(own), earns(other), shared);
  const couple = { p1: introduce(own, time), p2: introduce(other, time), fig: household };
  for (const [side, partner] of [
    [own, other],
    [other, own],
  ] as const) {
    Object.assign(side.one, { household, offeredTo: Offer.nobody });
    couplesOf(side.family).push(couple);
    descendantsOf(side.family).count();
    side.family.bag.give([descendantsOf(partner.family).dowryOf(partner.one.child)]);
  }
  return couple;
}

/** A child with its family's name; `time` tells when a single came of age, or how long another one's offer stands. */
export const introduce = (
  { family, one }: Match,
  time = one.child.single ? one.since : one.offerEnds - family.server.now(),
): Child => ({
  ...one.child,
  state: offeredTo(family, one),
  time: Math.max(0, time),
  roleId: family.id,
  roleName: family.name,
});
