import { settings } from "../../../src/data/settings";
import { type Feature, perRole } from "../Feature";
import { boxesOf, HUNT, huntOf } from "../Hunting";
import type { Role } from "../Role";
import { inItems, isOpenFor, openingNow, tip, visitOf } from "../ruins";

const [OK, REFUSED] = [1, 2];
/** `CText` */
const [BEAST_LEFT, SPENT, NO_LOANS, IS_OPENED] = [422007, 416033, 422005, 422004];
const LOAN_MS = 75_000;

function tellState(role: Role): void {
  const { id: activityId, openTime, closeTime } = openingNow(role.server);
  const hunt = huntOf(role);
  hunt.begin();
  role.send("SCHuntingData", {
    ...{ activity: { activityId, openTime, closeTime }, can: Number(visitOf(role).mayCall) },
    ...{ monster: hunt.target.id, monster_hit_point: hunt.hitPoints },
    ...{ monster_hit_point_total: hunt.target.blood, dgList: hunt.sorties.list, helperList: hunt.lent },
  });
}

function attackBeast(role: Role, heroId: number, ownerId: string): void {
  const hunt = huntOf(role);
  const isOpen = isOpenFor(role.server, HUNT) && hunt.hitPoints > 0;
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
  if (reward.length) visitOf(role).hasNewCoins = true;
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
      const isOn = role.session && isOpenFor(role.server, HUNT);
      if (isOn && huntOf(role).lend()) role.send("SCHuntUpdateHeplerList", { helperList: huntOf(role).lent });
      expectHelp();
    });
  return { since: expectHelp() };
});

const isDue = ({ server }: Role) => openingNow(server).id === HUNT;

export function newDay(role: Role): void {
  huntOf(role).sleep();
}

export const answers: Feature["answers"] = {
  CSHuntingData(role) {
    if (!isDue(role)) return;
    tellState(role);
    beHelped(role);
  },

  CSActtackBoss(role, { dgId, roleId }) {
    if (isDue(role)) attackBeast(role, dgId, roleId);
  },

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
};

export const commands: Feature["commands"] = {
  /** `beast 5`: the player stands before that beast, and all heroes are fresh. */
  beast(role, [id]) {
    huntOf(role).sorties.clear();
    huntOf(role).face(Number(id) || 1);
  },
};
