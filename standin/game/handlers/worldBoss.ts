import { rowsOf } from "../../../src/data/rows";
import { settings } from "../../../src/data/settings";
import { CAnimal, CItemMix } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import type { Pair } from "../Bag";
import { boasts, shouts } from "../bossTalk";
import { type Feature, perRole } from "../Feature";
import type { GameServer } from "../GameServer";
import { boxesOf, HUNT, huntOf } from "../Hunting";
import { beginNow, isRunning, type Opening, openingOf } from "../hours";
import type { Role } from "../Role";
import { BOSS, type BossFight, bossOf, hasFallen, rewardOfPlace } from "../WorldBoss";
import { setBadge } from "./badges";
import { announce, talkOf } from "./chat";
import { heroesOf } from "./heroes";
import { letters, post } from "./mail";
import { showBoard } from "./ranks";
import { isOpenTo } from "./unlocks";

const [OK, REFUSED] = [1, 2];
const ENTER = 1;
const DAMAGE = 7;
const COIN = 1020;
/** `CText` */
const [BOSS_LEFT, BEAST_LEFT, RESTS, SPENT, NO_LOANS, IS_OPENED] = [
  421001, 422007, 416032, 416033, 422005, 422004,
];
/** Places of the badge of the ruins. */
const [TO_HUNT, BOXES, TO_FIGHT, SHOP, TO_CALL] = [1, 2, 3, 4, 5];
/** Players in the battle see what the others do, and every so many beats hear one of them. */
const [BEAT_MS, SHOUTS_EVERY] = [2000, 15];
/** `CChatNotice` */
const HAS_FALLEN = 12;
const WATCHED_MS = 120_000;
const LOAN_MS = 75_000;
/** At most so many of the others come and go at a time. */
const CHANGING = 3;
/** The best sector of the gauge knocks coins out of the giant's sash. */
const LOOSE_COINS = 3;
const OPEN_MINUTES = 100;

const stateOf = perRole(() => ({
  isInside: false,
  /** When the boss came whom the player has gone to see last. */
  entered: 0,
  shown: [] as Role[],
  mayCall: false,
  hasNewCoins: false,
  watchedUntil: 0,
}));

const inItems = (pairs: readonly Pair[]) => pairs.map(([baseId, count]) => ({ baseId, count }));
const tip = (role: Role, resultCode: number) => role.send("SCTip", { resultCode, text: [] });

/** What the ruins are open for, or will be next. */
function openingNow(server: GameServer): Opening {
  const openings = [BOSS, HUNT].map((id) => openingOf(server, id));
  return openings.reduce((first, one) => (one.openTime < first.openTime ? one : first));
}

const top = (fight: BossFight) => {
  const [best] = fight.ranking;
  return best && { ...best.simple, data: fight.damageOf(best) };
};

function tellState(role: Role): void {
  const { server } = role;
  const { id: activityId, openTime, closeTime } = openingNow(server);
  const can = Number(stateOf(role).mayCall);
  const activity = { activityId, openTime, closeTime };
  if (activityId === HUNT) {
    const hunt = huntOf(role);
    hunt.begin();
    role.send("SCHuntingData", {
      ...{ activity, can, monster: hunt.target.id, monster_hit_point: hunt.hitPoints },
      ...{ monster_hit_point_total: hunt.target.blood, dgList: hunt.sorties.list, helperList: hunt.lent },
    });
    return;
  }
  const fight = bossOf(server);
  const isNext = fight.opening.openTime !== openTime;
  const state = stateOf(role);
  state.shown = fight.attackers.filter((one) => one !== role);
  role.send("SCHuntingData", {
    ...{ activity, can, monster: fight.monster, monster_hit_point_total: fight.life },
    monster_hit_point: isNext ? fight.life : fight.hitPoints,
    dgList: fight.partOf(role).sorties.list,
    attackingRole: state.shown.map(({ simple }) => simple),
    repsulor: fight.victor?.simple,
    simRole: top(fight),
  });
}

// --- the boss ---

const watched = new WeakSet<BossFight>();

const insiders = ({ roles }: GameServer) =>
  [...roles.values()].filter((role) => role.session && stateOf(role).isInside);

/** As long as it stands, those before it see its strength fade. */
function watchOver(server: GameServer): void {
  const fight = bossOf(server);
  if (!fight.isRunning || watched.has(fight)) return;
  watched.add(fight);
  let [hitPoints, best] = [fight.hitPoints, fight.ranking[0]];
  let beats = 0;
  const beat = () => {
    if (bossOf(server) !== fight || !fight.isRunning || fight.isSettled) return;
    for (const role of insiders(server)) {
      if (fight.hitPoints !== hitPoints)
        role.send("SCUpdateWorldHitPoint", { cur_hit_point: fight.hitPoints });
      if (fight.ranking[0] !== best) role.send("SCRankNoOneDamage", { aId: BOSS, simRole: top(fight) });
      if (stateOf(role).watchedUntil > server.now()) showBoard(role, DAMAGE);
    }
    [hitPoints, best] = [fight.hitPoints, fight.ranking[0]];
    const who = ++beats % SHOUTS_EVERY ? undefined : fight.attackers.find((one) => !one.session);
    if (who) talkOf(who).say(who, shouts[(beats / SHOUTS_EVERY) % shouts.length] ?? "");
    if (hitPoints > 0) server.after(BEAT_MS, beat);
    else settle(server, fight);
  };
  server.after(BEAT_MS, beat);
}

/** The boss has fallen: everybody who took part gets a box, and a letter with what his place brings. */
function settle(server: GameServer, fight: BossFight): void {
  if (fight.isSettled) return;
  fight.isSettled = true;
  const { victor } = fight;
  if (victor) announce(victor, HAS_FALLEN, [victor.name]);
  if (victor && server.neighbours.includes(victor)) talkOf(victor).say(victor, server.pick(boasts));
  for (const role of server.roles.values()) {
    role.send("SCUpdateWorldHitPoint", { cur_hit_point: 0 });
    const place = fight.ranking.indexOf(role) + 1;
    if (!place) continue;
    const reward = fight.boxOf(role);
    role.bag.give(reward);
    role.send("SCWorldBossRewardBox", { rewardList: inItems(reward), repsulor: victor?.simple });
    post(role, letters.bossFallen, [`${place}`], rewardOfPlace(place));
    Object.assign(stateOf(role), { mayCall: true, hasNewCoins: true });
    role.send("SCUpdateCanCallState", { can: 1 });
  }
}

function attackBoss(role: Role, heroId: number, attackMagnification: number): void {
  const { server } = role;
  const fight = bossOf(server);
  const dgObj = fight.attack(role, heroId, attackMagnification);
  if (!dgObj) {
    role.send("SCActtackBoss", { resultCode: REFUSED });
    tip(role, fight.isRunning && fight.hitPoints > 0 ? RESTS : BOSS_LEFT);
    return;
  }
  const isFallen = fight.hitPoints <= 0;
  role.send("SCActtackBoss", {
    ...{ resultCode: OK, dgObj, attackMagnification, roleId: role.id },
    // Nobody stands there any more.
    monster_id: isFallen ? 0 : fight.monster,
    ...{ monster_hit_point: fight.hitPoints, monster_total_hit_point: fight.life },
  });
  if (attackMagnification === Math.max(...settings.wheelFactors) * 10_000)
    role.bag.reward([[COIN, LOOSE_COINS]], 1);
  if (isFallen) settle(server, fight);
}

// --- the hunt ---

function attackBeast(role: Role, heroId: number, ownerId: string): void {
  const hunt = huntOf(role);
  const isOpen = isRunning(role.server, openingOf(role.server, HUNT)) && hunt.hitPoints > 0;
  const isLent = !!ownerId && ownerId !== role.id;
  const hasLoans = hunt.lent.filter(({ count }) => count).length < settings.loans;
  const blow = isOpen && (!isLent || hasLoans) ? hunt.attack(heroId, ownerId) : undefined;
  if (!blow) {
    role.send("SCActtackBoss", { resultCode: REFUSED });
    tip(role, !isOpen ? BEAST_LEFT : hasLoans ? SPENT : NO_LOANS);
    return;
  }
  const { hero, reward, box } = blow;
  role.bag.give([...reward, ...(box?.reward ?? [])]);
  if (reward.length) stateOf(role).hasNewCoins = true;
  role.send("SCActtackBoss", {
    ...{ resultCode: OK, dgObj: hero, roleId: ownerId || role.id, attackMagnification: 1 },
    ...{ monster_id: hunt.target.id, monster_hit_point: hunt.hitPoints },
    monster_total_hit_point: hunt.target.blood,
    reward_array: inItems(reward),
    box: box && { box_id: box.id, reward_array: inItems(box.reward) },
  });
}

/** Members of the guild send help, one after the other. */
const beHelped = perRole((role) => {
  const expectHelp = () =>
    role.server.after(LOAN_MS, () => {
      const isOn = role.session && isRunning(role.server, openingOf(role.server, HUNT));
      if (isOn && huntOf(role).lend()) role.send("SCHuntUpdateHeplerList", { helperList: huntOf(role).lent });
      expectHelp();
    });
  return { since: expectHelp() };
});

// --- what waits inside ---

const canBeCalled = (role: Role): boolean => {
  const { creatItem } = CAnimal.take(bossOf(role.server).monster) ?? {};
  const recipe = rowsOf(CItemMix).find(({ target }) => target === creatItem);
  return !!recipe && role.bag.count(recipe.chip) >= recipe.amount;
};

function places(role: Role): number[] {
  if (!isOpenTo(role, EsystemType.Hunting)) return [];
  const { server } = role;
  const state = stateOf(role);
  const opening = openingNow(server);
  const { id, openTime } = opening;
  const isOpen = openTime <= server.now();
  const found: [place: number, isWaiting: () => boolean][] = [
    [TO_HUNT, () => isOpen && id === HUNT && hasAttacks(role)],
    [BOXES, () => isOpen && id === HUNT && boxesOf(server).list.some((box) => !huntOf(role).opened.has(box))],
    [TO_FIGHT, () => isOpen && id === BOSS && !hasFallen(server, opening) && state.entered !== openTime],
    [SHOP, () => state.hasNewCoins],
    [TO_CALL, () => state.mayCall && canBeCalled(role)],
  ];
  return found.flatMap(([place, isWaiting]) => (isWaiting() ? place : []));
}

function hasAttacks(role: Role): boolean {
  const { sorties, hitPoints } = huntOf(role);
  return hitPoints > 0 && heroesOf(role).list.some(({ dgId }) => sorties.left(dgId) > 0);
}

export function welcome(role: Role): void {
  stateOf(role).isInside = false;
  afterwards(role);
}

export function newDay(role: Role): void {
  huntOf(role).sleep();
}

export function afterwards(role: Role): void {
  const waiting = places(role);
  setBadge(role, EsystemType.Hunting, waiting.length > 0, waiting);
}

export const answers: Feature["answers"] = {
  CSHuntingData(role) {
    tellState(role);
    if (openingNow(role.server).id === BOSS) watchOver(role.server);
    else beHelped(role);
  },

  CSActtackBoss(role, { dgId, roleId, attackMagnification }) {
    if (openingNow(role.server).id === BOSS) attackBoss(role, dgId, attackMagnification);
    else attackBeast(role, dgId, roleId);
  },

  CSIntoWorldBossModule(role, { intoWorld }) {
    const state = stateOf(role);
    state.isInside = intoWorld === ENTER;
    if (state.isInside) state.entered = bossOf(role.server).opening.openTime;
    watchOver(role.server);
    role.send("SCIntoWorldBossModule");
  },

  /** Some of those who are seen give way to others. */
  CSFreshAttackingRole(role) {
    const state = stateOf(role);
    const now = bossOf(role.server).attackers.filter((one) => one !== role);
    const gone = state.shown.filter((one) => !now.includes(one)).slice(0, CHANGING);
    const stay = state.shown.filter((one) => !gone.includes(one));
    const free = Math.max(gone.length, now.length - stay.length);
    const come = now.filter((one) => !stay.includes(one)).slice(0, free);
    state.shown = [...stay, ...come];
    role.send("SCReplaceRoleWhenWorldBoss", {
      delRole: gone.map(({ id }) => id),
      simRole: come.map(({ simple }) => simple),
    });
  },

  CSDgNewStateInWorldBoss: (role) =>
    role.send("SCDgNewStateInWorldBoss", { dgList: bossOf(role.server).partOf(role).sorties.list }),

  CSHuntingBoxRecoil(role) {
    const { list, lucky } = boxesOf(role.server);
    const { opened } = huntOf(role);
    role.send("SCHuntingBoxRecoil", {
      winner_array: list.map((box) => ({
        ...{ box_id: box.id, receivedMask: Number(opened.has(box)), simRole: box.by.simple },
      })),
      lucky_array: lucky,
    });
  },

  CSHuntingBoxReward(role, { box_id }) {
    const box = boxesOf(role.server).list.find(({ id }) => id === box_id);
    const { opened } = huntOf(role);
    if (!box || opened.has(box)) {
      role.send("SCHuntingBoxReward", { resultCode: REFUSED });
      tip(role, IS_OPENED);
      return;
    }
    opened.add(box);
    role.bag.give(box.reward);
    role.send("SCHuntingBoxReward", { resultCode: OK, box: { box_id, reward_array: inItems(box.reward) } });
  },

  CSgetRankMessage(role, { type }) {
    stateOf(role).watchedUntil = type === DAMAGE ? role.server.now() + WATCHED_MS : 0;
  },

  CSClearRedDot(role, { module, subModule }) {
    if (module === EsystemType.Hunting && subModule === SHOP) stateOf(role).hasNewCoins = false;
  },
};

export const commands: Feature["commands"] = {
  /** `boss 30`: the boss comes at once, for half an hour. */
  boss: ({ server }, [minutes]) => beginNow(server, BOSS, Number(minutes) || OPEN_MINUTES),
  /** `hunt 30`: the ruins open at once for hunters. */
  hunt: ({ server }, [minutes]) => beginNow(server, HUNT, Number(minutes) || OPEN_MINUTES),
  /** `bosslife 5000`: so little is left of the boss. */
  bosslife({ server }, [life]) {
    bossOf(server).hitPoints = Number(life) || 1;
  },
  /** `beast 5`: the player stands before that beast, and all heroes are fresh. */
  beast(role, [id]) {
    huntOf(role).sorties.clear();
    huntOf(role).face(Number(id) || 1);
  },
  /** The player may summon the boss, and has what it takes. */
  bossbeast(role) {
    stateOf(role).mayCall = true;
    const { creatItem } = CAnimal.take(bossOf(role.server).monster) ?? {};
    const recipe = rowsOf(CItemMix).find(({ target }) => target === creatItem);
    if (recipe) role.bag.give([[recipe.chip, recipe.amount]]);
    role.send("SCUpdateCanCallState", { can: 1 });
  },
};
