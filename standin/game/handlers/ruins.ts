import { rowsOf } from "../../../src/data/rows";
import { CAnimal, CItemMix } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import type { Feature } from "../Feature";
import { heroesOf } from "../Heroes";
import { boxesOf, HUNT, huntOf } from "../Hunting";
import { beginNow } from "../hours";
import type { Role } from "../Role";
import { isOpenFor, openingNow, visitOf } from "../ruins";
import { isOpenTo } from "../unlocks";
import { BOSS, bossOf, hasFallen } from "../WorldBoss";

const { Hunting } = EsystemType;
const SHOP = 4;
const OPEN_MINUTES = 100;

/** What waits inside, by the places of the badge. */
const news: Readonly<Record<number, (role: Role) => boolean>> = {
  1: (role) => isOpenFor(role.server, HUNT) && canHunt(role),
  2: (role) =>
    isOpenFor(role.server, HUNT) && boxesOf(role.server).list.some((box) => !huntOf(role).opened.has(box)),
  3: (role) => isOpenFor(role.server, BOSS) && isUnseen(role),
  [SHOP]: (role) => visitOf(role).hasNewCoins,
  5: (role) => visitOf(role).mayCall && canCall(role),
};

/** The giant stands there, and the player hasn't gone to see it. */
function isUnseen(role: Role): boolean {
  const opening = openingNow(role.server);
  return !hasFallen(role.server, opening) && visitOf(role).entered !== opening.openTime;
}

function canHunt(role: Role): boolean {
  const { sorties, hitPoints } = huntOf(role);
  return hitPoints > 0 && heroesOf(role).list.some(({ dgId }) => sorties.left(dgId) > 0);
}

/** The recipe for the item that summons a giant of one's own. */
function recipeOf({ server }: Role) {
  const { creatItem } = CAnimal.take(bossOf(server).monster) ?? {};
  return rowsOf(CItemMix).find(({ target }) => target === creatItem);
}

function canCall(role: Role): boolean {
  const recipe = recipeOf(role);
  return !!recipe && role.bag.count(recipe.chip) >= recipe.amount;
}

export function afterwards(role: Role): void {
  const isOpen = isOpenTo(role, Hunting);
  const places = Object.keys(news)
    .map(Number)
    .filter((place) => isOpen && news[place]?.(role));
  setBadge(role, Hunting, places.length > 0, places);
}
export const welcome = afterwards;

export const answers: Feature["answers"] = {
  CSClearRedDot(role, { module, subModule }) {
    if (module === Hunting && subModule === SHOP) visitOf(role).hasNewCoins = false;
  },
};

export const commands: Feature["commands"] = {
  /** `boss 30`: the boss comes at once, for half an hour. */
  boss: ({ server }, [minutes]) => beginNow(server, BOSS, Number(minutes) || OPEN_MINUTES),
  /** `hunt 30`: the ruins open at once for hunters. */
  hunt: ({ server }, [minutes]) => beginNow(server, HUNT, Number(minutes) || OPEN_MINUTES),
  /** The player may summon the boss, and has what it takes. */
  bossbeast(role) {
    visitOf(role).mayCall = true;
    const recipe = recipeOf(role);
    if (recipe) role.bag.give([[recipe.chip, recipe.amount]]);
    role.send("SCUpdateCanCallState", { can: 1 });
  },
};
