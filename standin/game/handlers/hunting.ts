import { rowsOf } from "../../../src/data/rows";
import { settings } from "../../../src/data/settings";
import { CGuest, CHunting } from "../../../src/data/tables";
import { asItems } from "../Bag";
import { type Feature, perRole } from "../Feature";
import { heroesOf } from "../Heroes";
import { boxesOf, HUNT, huntOf } from "../Hunting";
import { letters, post } from "../letters";
import type { Role } from "../Role";
import { isOpenFor, openingNow, visitOf } from "../ruins";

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

/** Thanks somebody for a lent hero, and tells what he fought. */
function thank(lender: Role, borrower: Role, heroId: number, beast: Readonly<CHunting>): void {
  post(lender, letters.heroBorrowed, [
    borrower.name,
    CGuest.take(heroId)?.guestName ?? "",
    beast.animal_name,
  ]);
}

function attackBeast(role: Role, heroId: number, ownerId: string): void {
  const hunt = huntOf(role);
  const isOpen = isOpenFor(role.server, HUNT) && hunt.hitPoints > 0;
  const isLent = !!ownerId && ownerId !== role.id;
  const beast = hunt.target;
  const hasLoans = hunt.lent.filter(({ count }) => count).length < settings.loans;
  const blow = isOpen && (!isLent || hasLoans) ? hunt.attack(heroId, ownerId) : undefined;
  if (!blow) {
    role.refuse("SCActtackBoss", !isOpen ? BEAST_LEFT : hasLoans ? SPENT : NO_LOANS);
    return;
  }
  const { hero, reward, box } = blow;
  const lender = [...role.server.roles.values()].find(({ id }) => isLent && id === ownerId);
  if (lender) thank(lender, role, heroId, beast);
  role.bag.give([...reward, ...(box?.reward ?? [])]);
  if (reward.length) visitOf(role).hasNewCoins = true;
  role.reply("SCActtackBoss", {
    ...{ dgObj: hero, roleId: ownerId || role.id, attackMagnification: 1 },
    ...{ monster_id: hunt.target.id, monster_hit_point: hunt.hitPoints },
    monster_total_hit_point: hunt.target.blood,
    reward_array: asItems(reward),
    box: box && { box_id: box.id, reward_array: asItems(box.reward) },
  });
}

/** Members of the guild lend heroes one by one. In each hunt, one of them borrows the player's best hero. */
const beHelped = perRole((role) => {
  const { server } = role;
  let borrowedIn = 0;
  const borrow = () => {
    const { openTime } = openingNow(server);
    const others = server.neighbours.filter(({ guild }) => guild && guild === role.guild);
    const [best] = heroesOf(role).list.toSorted((a, b) => b.makeMoney - a.makeMoney);
    if (borrowedIn === openTime || !others.length || !best) return;
    borrowedIn = openTime;
    thank(role, server.pick(others), best.dgId, server.pick(rowsOf(CHunting)));
  };
  const expectHelp = () =>
    server.after(LOAN_MS, () => {
      if (role.session && isOpenFor(server, HUNT)) {
        if (huntOf(role).lend()) role.send("SCHuntUpdateHeplerList", { helperList: huntOf(role).lent });
        borrow();
      }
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
    if (!box || opened.has(box)) return role.refuse("SCHuntingBoxReward", IS_OPENED);
    opened.add(box);
    role.bag.give(box.reward);
    role.reply("SCHuntingBoxReward", { box: { box_id, reward_array: asItems(box.reward) } });
  },
};

export const commands: Feature["commands"] = {
  /** `beast 5`: the player stands before that beast, and all heroes are fresh. */
  beast(role, [id]) {
    huntOf(role).sorties.clear();
    huntOf(role).face(Number(id) || 1);
  },
};
