import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CAdorning, CIdentitySkin, CIdentityTask, CMansion, CMove, CSenate } from "../../src/data/tables";
import type { GameServer } from "./GameServer";
import { families, given, womensHeads } from "./names";
import { FIRST_FLOOR, Role } from "./Role";

const COUNT = 100;
const HIGHEST_LEVEL = 18;
const WOMAN = 2;
/** Silver a second, and the condition that asks for it. */
const [FIRST_INCOME, INCOME] = [20, 110];
/** `CAdorning.type` */
const [HEAD, FRAME, TITLE, BUBBLE] = [1, 2, 3, 4];

/** Always the same people, whatever else the server rolls. */
const chosen = <T>(list: readonly T[], seed: number): T | undefined => list[seed % list.length];

function dress(role: Role, seed: number): void {
  const skins = rowsOf(CIdentitySkin).filter(({ sex, type, condition }) => {
    const [[kind, level] = []] = pairsIn(condition);
    return sex === role.sex && type === 1 && (kind !== 1 || (level ?? 0) <= role.level);
  });
  role.skinId = chosen(skins, seed)?.id ?? role.skinId;
  // Titles of senators come with their seats.
  const fits = ({ id, type, sub_type, painting }: Readonly<CAdorning>) =>
    type === HEAD ? !!sub_type && womensHeads.has(painting) === (role.sex === WOMAN) : !CSenate.take(id);
  for (const [place, kind] of [HEAD, FRAME, TITLE, BUBBLE].entries()) {
    // Many show their own face.
    if (kind === HEAD && seed % 2) continue;
    const own = rowsOf(CAdorning).filter((row) => row.type === kind && fits(row));
    // Whoever shows another face has it for himself, as far as there are enough.
    const at = kind === HEAD ? seed / 2 : seed * (kind + 6);
    // Not everybody has a title.
    if (kind !== TITLE || seed % 3 === 0) role.worn[place] = chosen(own, at)?.id ?? 0;
    if (kind !== TITLE) continue;
    // Whoever stands high has won some before.
    const won = own.filter(
      ({ id }, i) => id === role.worn[place] || (seed + i * 5) % HIGHEST_LEVEL < role.level / 2,
    );
    role.adornings.push(...won.map(({ id: tId }) => ({ tId, validityTime: 0 })));
  }
}

/** Four of eight have a floor of their own, every fifth floor waits for somebody. Nobody has reached the last house. */
function floorOf(index: number): number {
  const highest = rowsOf(CMove).findIndex(({ house_id }) => house_id === rowsOf(CMansion).at(-1)?.id);
  const [group, place] = [Math.floor(index / 8), index % 8];
  return place < 4 ? Math.max(FIRST_FLOOR, highest - group * 5 - place) : FIRST_FLOOR;
}

/** Each has earned his grade, and is a part of the way to the next one. */
function incomeOf(level: number, way: number): number {
  const [from = FIRST_INCOME, to = from] = [level - 1, level].map((grade) => {
    const goal = rowsOf(CIdentityTask).find(({ lve, condition }) => lve === grade && condition === INCOME);
    return numbersIn(goal?.param)[0];
  });
  return Math.round(from * (to / from) ** Math.max(0, way));
}

/** A town of people to meet: each with a name, a rank, a purse and a taste in clothes. */
export function makeNeighbours(server: GameServer): Role[] {
  return Array.from({ length: COUNT }, (_, i) => {
    const sex = i % 5 < 3 ? 1 : 2;
    const names = given[sex] ?? [];
    const name = `${families[(i * 7) % families.length]}${names[Math.floor(i / 2) % names.length]}`;
    const role = new Role(server, String(900_001 + i), name, sex);
    const standing = 1 - i / COUNT;
    const rise = HIGHEST_LEVEL * standing ** 1.4;
    role.level = Math.max(1, Math.round(rise));
    role.vip = i % 4 ? 0 : Math.ceil(9 * standing);
    role.moneySpeed = incomeOf(role.level, rise - role.level + 0.5) + COUNT - i;
    role.silver = role.moneySpeed * 4000;
    role.mansionId = floorOf(i);
    role.reputation = role.level * 450 + (COUNT - i) * 3;
    dress(role, i * 13 + 5);
    return role;
  });
}
