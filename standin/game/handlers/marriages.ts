import { PupilConst } from "../../../src/game/descendants/PupilConst";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { badgesOf, setBadge, tellBadge } from "../badges";
import { descendantsOf, type Grown } from "../Descendants";
import type { Feature } from "../Feature";
import { perRole } from "../Feature";
import { familiesOf, joinFamily } from "../families";
import {
  couplesOf,
  introduce,
  isFree,
  type Match,
  Offer,
  offer,
  offersFor,
  ownChild,
  partnerIn,
  suitorsOf,
  wed,
} from "../Marriages";
import type { Role } from "../Role";

const PROPOSALS = 1;
const [MARRY, REFUSE] = [1, 2];
const WITHDRAW = 2;
/** What the player reads, in `CText`. */
const [IS_GONE, WANTS_NOBODY] = [412021, 412022];
/** How long a family thinks it over, and how soon another one hears of a child who came of age. */
const [THINKS_MS, HEARS_MS] = [12_000, 20_000];
/** A suitor has to earn more than this share of what the other child earns. */
const PRIDE = 0.4;
const RECOMMENDED = 8;
const [ALLIED, ADVISED] = [1, 2];

const settings = perRole(() => ({ refusesAll: false }));

const listed = (matches: readonly Match[]) =>
  matches.map((match) => ({ index: match.one.index, ps: introduce(match) }));

function sendChildren(role: Role): void {
  role.send("SCPuilUnmarriage", {
    state: settings(role).refusesAll ? 1 : 0,
    ups: listed(
      descendantsOf(role)
        .grown.filter(isFree)
        .map((one) => ({ family: role, one })),
    ),
    marriage_list: couplesOf(role),
  });
}

const sendSuitors = (role: Role) => role.send("SCToProposalToMe", { pps: listed(suitorsOf(role)) });

/** Puts the badge on for each new suitor, even if others wait already. */
function announce(role: Role): void {
  badgesOf(role).set(EsystemType.MARRY_SYS, [PROPOSALS]);
  tellBadge(role, EsystemType.MARRY_SYS);
}

/** Takes the badge off when no suitor waits any more. */
function checkBadge(role: Role): void {
  if (!suitorsOf(role).length) setBadge(role, EsystemType.MARRY_SYS, false);
}

/** Sends the children who are offered to the whole town, to the guild, or to this family alone. */
const sendOffers: Partial<Record<number, (role: Role, sex: number) => void>> = {
  [Offer.server]: (role, sex) => role.send("SCAllProposalList", { pps: listed(offersFor(role, sex)) }),
  [Offer.guild](role, sex) {
    const pupilList = listed(offersFor(role, sex, Offer.guild));
    role.reply("SCunionProposalListResult", role.guild && { pupilList });
  },
  [Offer.family]: sendSuitors,
};

/** Marries two children. Both families are told, and are linked from now on. */
function celebrate(own: Match, other: Match): void {
  const pupil = wed(own, other);
  for (const [{ family, one }, partner] of [
    [own, other],
    [other, own],
  ] as const) {
    joinFamily(family, partner.family);
    const news = { oparetion: MARRY, index: one.index, pupil };
    family.server.whenThere(family, () => family.reply("SCUnitMarriageTo", news));
    checkBadge(family);
  }
}

/** The child that a family would give to a suitor, if he is good enough. */
function chosenIn(family: Role, { family: house, one }: Match): Grown | undefined {
  const partner = partnerIn(family, one, house);
  const isGood = (one.child.moneySpeed ?? 0) > PRIDE * (partner?.child.moneySpeed ?? 0);
  return isGood ? partner : undefined;
}

/** A neighbour thinks about a proposal; players answer for themselves. */
function consider(suitor: Match, family: Role): void {
  const partner = chosenIn(family, suitor);
  if (partner) celebrate(suitor, { family, one: partner });
  else {
    suitor.one.offeredTo = Offer.nobody;
    sendChildren(suitor.family);
  }
}

function propose(role: Role, one: Grown, to: number, familyId: string): void {
  const { server } = role;
  const suitor = { family: role, one };
  offer(role, one, to, familyId);
  // A child that is offered anew meanwhile isn't given to those who were asked first.
  const { offerEnds } = one;
  const stillOpen = (act: () => void) => () =>
    isFree(one) && one.offeredTo === to && one.offerEnds === offerEnds && act();
  if (to !== Offer.family) {
    const isNear = ({ guild, level }: Role) =>
      to === Offer.guild ? !!guild && guild === role.guild : Math.abs(level - role.level) < 4;
    server.after(
      2 * THINKS_MS,
      stillOpen(() => {
        // Only a family that is pleased answers. Until then the offer stands.
        const family = server.pick(
          server.neighbours.filter((near) => isNear(near) && chosenIn(near, suitor)),
        );
        if (family) consider(suitor, family);
      }),
    );
    return;
  }
  const family = server.role(familyId);
  if (!family) return;
  if (server.neighbours.includes(family))
    server.after(
      THINKS_MS,
      stillOpen(() => consider(suitor, family)),
    );
  else {
    announce(family);
    sendSuitors(family);
  }
}

function withdraw(one: Grown, { server }: Role): void {
  const asked = one.offeredTo === Offer.family ? server.role(one.suitorOf ?? "") : undefined;
  one.offeredTo = Offer.nobody;
  if (!asked) return;
  checkBadge(asked);
  sendSuitors(asked);
}

/** Neighbours of like standing come to ask for somebody's hand, as long as the hall has room for them. */
function court(role: Role): void {
  const { server } = role;
  const free = descendantsOf(role).grown.filter((one) => isFree(one) && !one.child.single);
  if (!free.length || settings(role).refusesAll) return;
  const near = server.neighbours.filter(({ level }) => Math.abs(level - role.level) < 5);
  const room = PupilConst.MAX_MARRYNUM - suitorsOf(role).length;
  for (const child of free.slice(0, Math.max(0, room))) {
    const family = server.pick(near.filter((one) => partnerIn(one, child)));
    const suitor = family && partnerIn(family, child);
    if (!suitor) continue;
    offer(family, suitor, Offer.family, role.id);
    announce(role);
    sendSuitors(role);
  }
}

export function newDay(role: Role): void {
  court(role);
}

const awayMs = ({ id }: Role) => ((Number(id) * 37) % 4000) * 60_000;

const asPartner = (role: Role, friend: number) => ({
  ...{ roleId: role.id, roleName: role.name, moneySpeed: role.moneySpeed, friend },
  onlineTime: role.session ? 0 : role.isPlayer ? role.leftAt : role.server.now() - awayMs(role),
  headId: role.worn[0],
  headBox: role.worn[1],
});

export const answers: Feature["answers"] = {
  /** A child has come of age. */
  CSAdult: (role) => role.server.after(HEARS_MS, () => court(role)),

  CSPuilUnmarriage: sendChildren,
  CSToProposalToMe(role) {
    setBadge(role, EsystemType.MARRY_SYS, false);
    sendSuitors(role);
  },

  CSAllProposalList: (role, { sex }) => sendOffers[Offer.server]?.(role, sex),
  CSgetUnionProposalList: (role, { sex }) => sendOffers[Offer.guild]?.(role, sex),

  CSProposalTo(role, { type, oparetion, index, theRole }) {
    const one = ownChild(role, index);
    const isPossible = !!one && !one.child.single && (type !== Offer.guild || !!role.guild);
    if (!isPossible) return role.refuse("SCProposalTo");
    const asked = type === Offer.family && oparetion !== WITHDRAW ? role.server.role(theRole) : undefined;
    if (asked && settings(asked).refusesAll) return role.refuse("SCProposalTo", WANTS_NOBODY);
    if (oparetion === WITHDRAW) withdraw(one, role);
    else propose(role, one, type, theRole);
    role.reply("SCProposalTo", { index, p: introduce({ family: role, one }) });
  },

  CSUnitMarriageTo(role, { index, theIndex, type, operation }) {
    const own = ownChild(role, index);
    const sex = own?.child.sex ?? 0;
    const other = (type === Offer.family ? suitorsOf(role) : offersFor(role, sex, type)).find(
      ({ one }) => one.index === theIndex,
    );
    if (operation === REFUSE && other) {
      other.one.offeredTo = Offer.nobody;
      checkBadge(role);
      role.reply("SCUnitMarriageTo", { oparetion: REFUSE, index: theIndex });
      sendChildren(other.family);
    } else if (operation === MARRY && own && !own.child.single && other && other.one.child.sex !== sex) {
      celebrate({ family: role, one: own }, other);
    } else {
      role.refuse("SCUnitMarriageTo", IS_GONE);
      sendOffers[type]?.(role, sex);
    }
  },

  CSAllRefuse(role) {
    for (const { family, one } of suitorsOf(role)) {
      one.offeredTo = Offer.nobody;
      sendChildren(family);
    }
    checkBadge(role);
    sendSuitors(role);
  },

  CSOpenOrCloseReuseProposalRequir(role) {
    const own = settings(role);
    own.refusesAll = !own.refusesAll;
    role.send("SCOpenOrCloseReuseProposalRequir", { state: own.refusesAll ? 1 : 0 });
  },

  CSGetMarriagePlayerList(role) {
    const allied = familiesOf(role).map(({ head }) => head);
    const advised = role.server.neighbours
      .filter((one) => !allied.includes(one) && Math.abs(one.level - role.level) < 4)
      .slice(0, RECOMMENDED);
    role.send("SCGetMarriagePlayerList", {
      playerObj: [
        ...allied.map((one) => asPartner(one, ALLIED)),
        ...advised.map((one) => asPartner(one, ADVISED)),
      ],
    });
  },

  CSQueryRoleMessageByRoleId(role, { roleId }) {
    const found = role.server.role(roleId);
    const isOther = found && found !== role;
    role.send("SCQueryRoleMessageByRoleId", isOther ? { queryRoleObj: asPartner(found, ADVISED) } : {});
  },
};

export const commands: Feature["commands"] = {
  /** Neighbours ask for the hands of those who are free. */
  court,
};
