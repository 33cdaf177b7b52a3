import { numbersOf } from "./lists";
import { CPublic } from "./tables";

const one = (id: number) => () => Number(textOf(id));
const list = (id: number) => () => numbersOf(textOf(id));
const rows = (id: number) => () => textOf(id).split(";").map(numbersOf);
const words = (id: number) => () => textOf(id).split(",");

/** The game's fixed values by name: `settings.heroChallenges`. Each is read from `CPublic` when it is asked for. */
export const settings = byName({
  // --- estate ---
  /** Seconds after which a trade can be sold, and after which it stops growing. */
  tradeSeconds: list(138),
  /** How long the ring over a shop takes to close. */
  productIconSeconds: one(139),
  /** Up to this role level a badge shows that a building can be built. */
  buildBadgeLevel: one(159),
  orderRefreshes: one(166),

  // --- heroes, confidants and travels ---
  /** Items offered to use on a hero. */
  heroItems: list(10301),
  /** The hero that the ten-million goal gives. */
  goalHero: one(184),
  /** Item and count that a special event costs. */
  travelEventCost: list(903),
  /** Gold and favour of each courtesy. */
  courtesies: rows(906),
  /** Boxes and value of each guess. */
  guesses: rows(907),
  /** The third is the most gifts that can be received a day. */
  giftLimits: list(909),
  /** Confidants who can be greeted at a banquet on travels. */
  nobles: list(910),

  // --- chapters ---
  /** The power that each section of a chapter asks for, in ten-thousandths of the chapter's. */
  sectionRatios: list(111),
  /** How many events can wait, and from which role level on more can. */
  pendingEvents: one(124),
  pendingEventsLevel: one(125),

  // --- war and prison ---
  heroChallenges: one(113),
  /** For each kind of challenge: the factor of the points, less one, and that of coins and silver. */
  challengeSteps: list(114),
  /** For each letter that makes somebody wanted: how many may chase, and the gold for each. */
  bounty: list(117),
  bountySeconds: one(118),
  /** The second is how long a hero rests whose fights are used up. */
  restSeconds: list(120),
  mostCaptives: one(133),
  /** How long a fight can't be skipped while the feature to skip fights is closed. */
  skipSeconds: one(164),
  /** Most persuasions, and seconds to recover one. */
  persuasions: list(170),
  /** Highest spirit of a captive, and what comes back a day. */
  captiveSpirit: list(174),
  ransomSeconds: one(176),
  /** The item that taxes and prison factories yield, and how often. */
  yieldItem: one(10001),
  yieldSeconds: one(10002),

  // --- guild, market and feasts ---
  guildPrice: one(126),
  /** The wait before joining a guild again, by how often one was left; the last holds for all later times. */
  rejoinSeconds: list(127),
  projectSeconds: one(129),
  loans: one(142),
  /** Texts to cheer with. */
  cheers: list(177),

  // --- world boss and mine ---
  bossAttacks: one(136),
  bossRestSeconds: one(16701),
  /** Weight and factor of each sector of the damage wheel. */
  wheelWeights: list(16702),
  wheelFactors: list(16703),
  /** Maximum of the power bar in the mine. */
  minePower: one(154),

  // --- others ---
  /** Head pictures of robot players with an even and an odd id. */
  robotHeads: words(153),
});

function textOf(id: number): string {
  const row = CPublic.take(id);
  if (!row) throw new Error(`the table CPublic has no row ${id}`);
  return row.value;
}

function byName<Readers extends Record<string, () => unknown>>(
  readers: Readers,
): { readonly [Name in keyof Readers]: ReturnType<Readers[Name]> } {
  const values = {};
  for (const [name, get] of Object.entries(readers))
    Object.defineProperty(values, name, { get, configurable: true, enumerable: true });
  return values as ReturnType<typeof byName<Readers>>;
}
