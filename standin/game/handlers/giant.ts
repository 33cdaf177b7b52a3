import { settings } from "../../../src/data/settings";
import { ShopCoinType } from "../../../src/game/shops/ShopConsts";
import { asItems } from "../Bag";
import { showBoard } from "../boards";
import { boasts, shouts } from "../bossTalk";
import type { Feature } from "../Feature";
import type { GameServer } from "../GameServer";
import { letters, post } from "../letters";
import type { Role } from "../Role";
import { openingNow, visitOf } from "../ruins";
import { announce, talkOf } from "../Talk";
import { BOSS, type BossFight, bossOf, rewardOfPlace } from "../WorldBoss";

const ENTER = 1;
const DAMAGE = 7;
/** `CText` */
const [BOSS_LEFT, RESTS] = [421001, 416032];
/** `CChatNotice` */
const HAS_FALLEN = 12;
/** Players in the battle see at each beat what the others do, and after this many beats hear one of them. */
const [BEAT_MS, SHOUTS_EVERY] = [2000, 15];
const WATCHED_MS = 120_000;
/** How many of the others a player sees, and how many of them can change at a time. */
const [SEEN, CHANGING] = [10, 3];
/** Coins that a blow with the best factor knocks out of the giant's sash. */
const LOOSE_COINS = 3;

const top = (fight: BossFight) => {
  const [best] = fight.ranking;
  return best && { ...best.simple, data: fight.damageOf(best) };
};

const othersAt = (fight: BossFight, role: Role) =>
  fight.attackers.filter((one) => one !== role).slice(0, SEEN);

function tellState(role: Role): void {
  const { id: activityId, openTime, closeTime } = openingNow(role.server);
  const fight = bossOf(role.server);
  fight.goOn();
  const isNext = fight.opening.openTime !== openTime;
  const visit = visitOf(role);
  visit.shown = othersAt(fight, role);
  role.send("SCHuntingData", {
    ...{ activity: { activityId, openTime, closeTime }, can: Number(visit.mayCall) },
    ...{ monster: fight.monster, monster_hit_point_total: fight.life },
    monster_hit_point: isNext ? fight.life : fight.hitPoints,
    dgList: fight.partOf(role).sorties.list,
    attackingRole: visit.shown.map(({ simple }) => simple),
    repsulor: fight.victor?.simple,
    simRole: top(fight),
  });
}

const insiders = ({ roles }: GameServer) =>
  [...roles.values()].filter((role) => role.session && visitOf(role).isInside);

/** As long as the giant stands, shows players in the battle how its strength fades. */
function watchOver(server: GameServer): void {
  const fight = bossOf(server);
  if (!fight.isRunning || fight.isWatched) return;
  fight.isWatched = true;
  let [hitPoints, best] = [fight.hitPoints, fight.ranking[0]];
  let beats = 0;
  const beat = () => {
    if (fight.isSettled) return;
    fight.goOn();
    if (!fight.isRunning || fight.hitPoints <= 0) return settle(server, fight);
    for (const role of insiders(server)) {
      if (fight.hitPoints !== hitPoints)
        role.send("SCUpdateWorldHitPoint", { cur_hit_point: fight.hitPoints });
      if (fight.ranking[0] !== best) role.send("SCRankNoOneDamage", { aId: BOSS, simRole: top(fight) });
      if (visitOf(role).watchedUntil > server.now()) showBoard(role, DAMAGE);
    }
    [hitPoints, best] = [fight.hitPoints, fight.ranking[0]];
    const who =
      ++beats % SHOUTS_EVERY ? undefined : fight.attackers.find((one) => server.neighbours.includes(one));
    if (who) talkOf(who).say(who, shouts[(beats / SHOUTS_EVERY) % shouts.length] ?? "");
    server.after(BEAT_MS, beat);
  };
  server.after(BEAT_MS, beat);
}

/**
 * Sends everybody who took part a letter with what his place brings. If the boss has fallen, each also gets a box, and
 * may summon it again.
 */
function settle(server: GameServer, fight: BossFight): void {
  if (fight.isSettled) return;
  fight.isSettled = true;
  const { victor } = fight;
  if (victor) announce(victor, HAS_FALLEN, [victor.name]);
  if (victor && server.neighbours.includes(victor)) talkOf(victor).say(victor, server.pick(boasts));
  for (const role of server.roles.values()) {
    if (victor) role.send("SCUpdateWorldHitPoint", { cur_hit_point: 0 });
    // Players who look at the board see the last blows, too.
    if (visitOf(role).watchedUntil > server.now()) showBoard(role, DAMAGE);
    const place = fight.ranking.indexOf(role) + 1;
    if (!place) continue;
    if (!victor) {
      post(role, letters.bossGone, [`${place}`], rewardOfPlace(place));
      continue;
    }
    const box = fight.boxOf(role);
    const isThere = !!role.session;
    if (isThere) {
      role.bag.give(box);
      role.send("SCWorldBossRewardBox", { rewardList: asItems(box), repsulor: victor?.simple });
    }
    // Players who are away find in the letter what was in their box.
    post(role, letters.bossFallen, [`${place}`], [...rewardOfPlace(place), ...(isThere ? [] : box)]);
    Object.assign(visitOf(role), { mayCall: true, hasNewCoins: true });
    role.send("SCUpdateCanCallState", { can: 1 });
  }
}

function attackBoss(role: Role, heroId: number, attackMagnification: number): void {
  const { server } = role;
  const fight = bossOf(server);
  watchOver(server);
  const dgObj = fight.attack(role, heroId, attackMagnification);
  if (!dgObj) {
    role.refuse("SCActtackBoss", fight.isRunning && fight.hitPoints > 0 ? RESTS : BOSS_LEFT);
    return;
  }
  const isFallen = fight.hitPoints <= 0;
  role.reply("SCActtackBoss", {
    ...{ dgObj, attackMagnification, roleId: role.id },
    // 0 tells that the boss has fallen.
    monster_id: isFallen ? 0 : fight.monster,
    ...{ monster_hit_point: fight.hitPoints, monster_total_hit_point: fight.life },
  });
  if (attackMagnification === Math.max(...settings.wheelFactors) * 10_000)
    role.bag.reward([[ShopCoinType.shou_lie, LOOSE_COINS]], 1);
  if (isFallen) settle(server, fight);
}

const isDue = ({ server }: Role) => openingNow(server).id === BOSS;

export function welcome(role: Role): void {
  visitOf(role).isInside = false;
}

export const answers: Feature["answers"] = {
  CSHuntingData(role) {
    if (!isDue(role)) return;
    tellState(role);
    watchOver(role.server);
  },

  CSActtackBoss(role, { dgId, attackMagnification }) {
    if (isDue(role)) attackBoss(role, dgId, attackMagnification);
  },

  CSIntoWorldBossModule(role, { intoWorld }) {
    const visit = visitOf(role);
    const { opening, hitPoints, isRunning } = bossOf(role.server);
    visit.isInside = intoWorld === ENTER;
    if (visit.isInside) visit.entered = opening.openTime;
    watchOver(role.server);
    role.send("SCIntoWorldBossModule");
    if (visit.isInside && isRunning && hitPoints > 0)
      role.send("SCUpdateWorldHitPoint", { cur_hit_point: hitPoints });
  },

  /** Replaces some of the fighters whom the player sees. */
  CSFreshAttackingRole(role) {
    const visit = visitOf(role);
    const now = othersAt(bossOf(role.server), role);
    const gone = visit.shown.filter((one) => !now.includes(one)).slice(0, CHANGING);
    const stay = visit.shown.filter((one) => !gone.includes(one));
    const free = Math.max(gone.length, now.length - stay.length);
    const come = now.filter((one) => !stay.includes(one)).slice(0, free);
    visit.shown = [...stay, ...come];
    role.send("SCReplaceRoleWhenWorldBoss", {
      delRole: gone.map(({ id }) => id),
      simRole: come.map(({ simple }) => simple),
    });
  },

  CSDgNewStateInWorldBoss: (role) =>
    role.send("SCDgNewStateInWorldBoss", { dgList: bossOf(role.server).partOf(role).sorties.list }),

  CSgetRankMessage(role, { type }) {
    visitOf(role).watchedUntil = type === DAMAGE ? role.server.now() + WATCHED_MS : 0;
  },
};

export const commands: Feature["commands"] = {
  /** `bosslife 5000`: the boss has only that much life left. */
  bosslife({ server }, [life]) {
    bossOf(server).hitPoints = Number(life) || 1;
  },
};
