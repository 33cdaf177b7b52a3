import type { proto } from "../../src/net/proto";
import { type Child, descendantsOf, type Grown } from "./Descendants";
import { DAY_MS } from "./days";
import { perRole, perStanding } from "./Feature";
import type { Fields } from "./messages";
import type { Role } from "./Role";

/** Whom a family offers a child to. */
export const Offer = { nobody: 0, server: 1, guild: 2, family: 3 } as const;

/** Each family has this share of what both earn, but no less than either of them. */
const HARMONY = 0.75;
/** Grades between houses that marry. */
const GAP = 4;
/** One neighbour in so many lets the whole town know that they look for somebody, and another one their guild. */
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

/** Neighbours have a grown child of each sex who thrives with their house; when one has married, another comes of age. */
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

/** Who could marry a child of that sex, because the family lets everybody know, or everybody in the guild. */
export const offersFor = (role: Role, sex: number, to: number = Offer.server): Match[] =>
  candidates(
    role,
    (family, one) =>
      one.child.sex !== sex &&
      offeredTo(family, one) === to &&
      (areMates(family, role) || (to !== Offer.guild && areAlike(family, role))),
  );

/** Who asks for a child of this very family, whatever their standing. */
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

/** Somebody of a family who would suit a child, and hasn't asked for another one's hand. */
export const partnerIn = (family: Role, { child }: Grown, asker?: Role): Grown | undefined =>
  grownOf(family).find(
    (one) =>
      isFree(one) &&
      (offeredTo(family, one) !== Offer.family || one.suitorOf === asker?.id) &&
      one.child.sex !== child.sex,
  );

/** Each family keeps the couple, with its dowry. */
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

/** A child with the name of its house. Singles tell when they came of age, the others what is left of an offer. */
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
