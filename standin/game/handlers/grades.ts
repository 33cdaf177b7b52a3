import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CIdentityGrade, CIdentitySkin, CIdentityTask } from "../../../src/data/tables";
import { badgesOf, setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import { progressOf } from "../goals";
import { letters, post } from "../letters";
import type { Role } from "../Role";
import { announce } from "../Talk";

/** `CChatNotice`: somebody rose in rank. */
const RISEN = 1;
const [DONE, DOING] = [1, 2];
const AS_RIBBONS = 1;
/** `CIdentitySkin.type`; the feature whose badge tells of news, and the last digits of its places. */
const [DRESS, PROFILE, NEW_DRESS, NEW_ADORNMENT] = [1, 20, 1, 2];

/** What each player's client knows of the missions. */
const told = perRole(() => ({ missions: "" }));

/** What a player's grade asks for before the next one. */
const missionsOf = (role: Role) =>
  rowsOf(CIdentityTask)
    .filter(({ lve }) => lve === role.level)
    .map((task) => {
      const [reached, goal] = progressOf(role, task);
      const state = reached >= goal ? DONE : DOING;
      return { missionId: task.id, state, curValue: Math.min(reached, goal), maxValue: goal };
    });

function tell(role: Role): void {
  const CastleMissionList = missionsOf(role);
  told(role).missions = JSON.stringify(CastleMissionList);
  role.send("SCCastleInfo", { CastleMissionList });
}

/** Frames and bubbles by the grade that brings them; a title for the first days in trade. */
const presents: readonly [grade: number, adornment: number, days?: number][] = [
  [1, 101],
  [1, 301],
  [2, 201, 3],
  [5, 102],
  [6, 302],
];
const DAY_MS = 86_400_000;

function adorn(role: Role): void {
  for (const [grade, tId, days = 0] of presents) {
    if (grade > role.level || role.adornings.some((one) => one.tId === tId)) continue;
    const obj = { tId, validityTime: days && role.server.now() + days * DAY_MS };
    role.adornings.push(obj);
    role.send("SCActivityAdorning", { obj });
    if (grade > 1) addPlace(role, 10 * tId + NEW_ADORNMENT);
  }
}

/** What was lent is taken off when its time is over. */
function undress(role: Role): void {
  const isOver = (id: number) =>
    role.adornings.some(
      ({ tId, validityTime }) => tId === id && !!validityTime && Number(validityTime) <= role.server.now(),
    );
  if (!role.worn.some(isOver)) return;
  for (const [slot, id] of role.worn.entries()) if (isOver(id)) role.worn[slot] = 0;
  role.reply("SCUpdateAdorning", { selectAdorning: role.worn });
}

const addPlace = (role: Role, place: number) =>
  setBadge(role, PROFILE, true, [...(badgesOf(role).get(PROFILE) ?? []), place]);

/** A grade comes with its dress. */
function dress(role: Role): void {
  const news = rowsOf(CIdentitySkin).filter(
    ({ id, type, sex, condition }) =>
      type === DRESS &&
      (!sex || sex === role.sex) &&
      (pairsIn(condition)[0]?.[1] ?? 0) <= role.level &&
      !role.identitySkins.includes(id),
  );
  if (!news.length) return;
  role.identitySkins.push(...news.map(({ id }) => id));
  role.send("SCUpdateIdentitySkin", { skinList: role.identitySkins });
  for (const { id } of news) addPlace(role, 10 * id + NEW_DRESS);
}

export function welcome(role: Role): void {
  dress(role);
  adorn(role);
  tell(role);
}

export function afterwards(role: Role): void {
  undress(role);
  const { missions } = told(role);
  if (missions && missions !== JSON.stringify(missionsOf(role))) tell(role);
}

export const answers: Feature["answers"] = {
  CSgetCastleInfo: tell,

  CSUpgradeLevel(role) {
    const next = CIdentityGrade.take(role.level + 1);
    if (!next || missionsOf(role).some(({ state }) => state !== DONE)) return role.refuse("SCUpgradeLevel");
    role.level++;
    role.rewardClaimed = false;
    role.reply("SCUpgradeLevel", { newLevel: role.level, reputation: role.reputation });
    role.bag.reward(pairsIn(next.reward1), AS_RIBBONS);
    dress(role);
    adorn(role);
    announce(role, RISEN, [role.name, next.title]);
    post(role, letters.risen, [next.title]);
  },
};
