import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CSevenDayPromo, CSevenDayReward, CTask } from "../../../src/data/tables";
import { TaskEnum } from "../../../src/game/tasks/TaskEnum";
import { TaskStatusEnum } from "../../../src/game/tasks/TaskStatusEnum";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { adorn } from "../adornments";
import { comeAtOnce } from "../arrivals";
import { badgesOf, setBadge } from "../badges";
import type { Feature } from "../Feature";
import { sendOn } from "../letters";
import type { Role } from "../Role";
import { DAYS, dayOf, eventOf, isOpen, timesOf } from "../sevenDays";
import { bookOf } from "../taskBook";
import { listOf, recordOf } from "../tasks";

/** The item that the tasks bring and chests ask for. */
const { Activity } = BagConsts;
const [CLOSED, OPEN] = [1, 0];

const mayOpen = (role: Role, chest: Readonly<CSevenDayReward> | null): chest is Readonly<CSevenDayReward> =>
  !!chest && isOpen(role) && isReached(role, chest);

const isReached = (role: Role, { id, param }: Readonly<CSevenDayReward>) =>
  !eventOf(role).opened.includes(id) && role.bag.count(Activity) >= param;

/** Packs of earlier days stay on sale. */
function mayBuy(role: Role, pack: Readonly<CSevenDayPromo> | null): pack is Readonly<CSevenDayPromo> {
  if (!pack || dayOf(role) > DAYS || (eventOf(role).bought.get(pack.id) ?? 0) >= pack.limit) return false;
  return rowsOf(CSevenDayPromo).indexOf(pack) < dayOf(role);
}

const tellIsOpen = (role: Role) => role.send("SCSevenDayTime", { closeInto: isOpen(role) ? OPEN : CLOSED });

function tell(role: Role): void {
  const { opened, bought } = eventOf(role);
  role.send("SCSeventDayData", {
    ...timesOf(role),
    day: dayOf(role),
    allready_received_grad: opened,
    allready_buy_obj: [...bought].map(([allready_buy_good, allready_buy_num]) => ({
      allready_buy_good,
      allready_buy_num,
    })),
  });
}

/** What the player has reached comes by letter: the tasks' rewards, and the chests that their points open. */
function close(role: Role): void {
  const event = eventOf(role);
  if (event.isSettled) return;
  event.isSettled = true;
  const { claimed } = bookOf(role);
  const tasks = rowsOf(CTask).filter(
    (task) =>
      task.type === TaskEnum.Task_sevenDay &&
      !claimed.has(task.id) &&
      recordOf(role, task).state === TaskStatusEnum.complete,
  );
  for (const { id } of tasks) claimed.add(id);
  const gains = tasks.flatMap(({ reward }) => pairsIn(reward));
  role.bag.give(gains.filter(([itemId]) => itemId === Activity));
  const chests = rowsOf(CSevenDayReward).filter((chest) => isReached(role, chest));
  event.opened.push(...chests.map(({ id }) => id));
  for (const { id } of chests) adorn(role, "chest", id);
  const others = gains.filter(([itemId]) => itemId !== Activity);
  sendOn(role, [...others, ...chests.flatMap(({ reward }) => pairsIn(reward))]);
}

/** Puts a badge on the new day's pack. */
export function newDay(role: Role): void {
  if (!isOpen(role)) close(role);
  const unseen = badgesOf(role).get(EsystemType.Seven_Day_Login) ?? [];
  if (dayOf(role) <= DAYS) setBadge(role, EsystemType.Seven_Day_Login, true, [...unseen, dayOf(role)]);
  tellIsOpen(role);
}

export const welcome = tellIsOpen;

export function afterwards(role: Role): void {
  const unseen = dayOf(role) <= DAYS ? (badgesOf(role).get(EsystemType.Seven_Day_Login) ?? []) : [];
  const hasGains =
    rowsOf(CSevenDayReward).some((chest) => mayOpen(role, chest)) ||
    listOf(role, TaskEnum.Task_sevenDay).some(
      ({ state, drawAward }) => state === TaskStatusEnum.complete && drawAward !== 1,
    );
  setBadge(role, EsystemType.Seven_Day_Login, hasGains || unseen.length > 0, unseen);
}

export const answers: Feature["answers"] = {
  CSSevenDayData: tell,

  CSBuyLimitGood(role, { dayId }) {
    const pack = CSevenDayPromo.take(dayId);
    if (!mayBuy(role, pack) || !role.bag.pay(pairsIn(pack.price)))
      return role.reply("SCBuyLimitGood", false, { dayId });
    const { bought } = eventOf(role);
    bought.set(dayId, (bought.get(dayId) ?? 0) + 1);
    role.reply("SCBuyLimitGood", { dayId });
    role.bag.reward(pairsIn(pack.reward));
  },

  CSReceivedGrad(role, { grad }) {
    const chest = CSevenDayReward.take(grad);
    if (!mayOpen(role, chest)) return role.reply("SCReceivedGrad", false, { grad });
    eventOf(role).opened.push(grad);
    role.reply("SCReceivedGrad", { grad });
    role.bag.reward(pairsIn(chest.reward));
    comeAtOnce(role, pairsIn(chest.reward));
    adorn(role, "chest", grad);
  },
};

export const commands: Feature["commands"] = {
  /** `sevenday 5`: today is the fifth of the seven days. */
  sevenday(role, [day]) {
    Object.assign(eventOf(role), { firstDay: role.server.today - Number(day) + 1, isSettled: false });
    tellIsOpen(role);
    tell(role);
  },
};
