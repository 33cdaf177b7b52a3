import { pairIn, pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CIdentityGrade, CIdentitySkin, CIdentityTask } from "../../../src/data/tables";
import { adorn, tellNew } from "../adornments";
import { type Feature, perRole } from "../Feature";
import { progressOf } from "../goals";
import { letters, post } from "../letters";
import type { Role } from "../Role";
import { announce } from "../Talk";

/** `CChatNotice`: somebody rose in rank. */
const RISEN = 1;
const [DONE, DOING] = [1, 2];
const AS_RIBBONS = 1;
/** `CIdentitySkin.type` of dresses, and the last digit of their places in the badge. */
const [DRESS, NEW_DRESS] = [1, 1];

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

/** Takes off what was lent to the player, once its time is over. */
function undress(role: Role): void {
  const isOver = (id: number) =>
    role.adornings.some(
      ({ tId, validityTime }) => tId === id && !!validityTime && Number(validityTime) <= role.server.now(),
    );
  if (!role.worn.some(isOver)) return;
  for (const [slot, id] of role.worn.entries()) if (isOver(id)) role.worn[slot] = 0;
  role.reply("SCUpdateAdorning", { selectAdorning: role.worn });
}

/** Gives the player the dresses of his grade. */
function dress(role: Role): void {
  const news = rowsOf(CIdentitySkin).filter(
    ({ id, type, sex, condition }) =>
      type === DRESS &&
      (!sex || sex === role.sex) &&
      pairIn(condition)[1] <= role.level &&
      !role.identitySkins.includes(id),
  );
  if (!news.length) return;
  role.identitySkins.push(...news.map(({ id }) => id));
  role.send("SCUpdateIdentitySkin", { skinList: role.identitySkins });
  for (const { id } of news) tellNew(role, 10 * id + NEW_DRESS);
}

export function welcome(role: Role): void {
  dress(role);
  adorn(role, "grade", role.level);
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
    role.rewardDay = -1;
    role.reply("SCUpgradeLevel", { newLevel: role.level, reputation: role.reputation });
    role.bag.reward(pairsIn(next.reward1), AS_RIBBONS);
    dress(role);
    adorn(role, "grade", role.level);
    announce(role, RISEN, [role.name, next.title]);
    post(role, letters.risen, [next.title]);
  },
};
