import { dawnOf } from "./days";
import { perRole } from "./Feature";
import type { Role } from "./Role";

export const [LIKE, MISCHIEF] = [1, 2];

interface Visitor {
  role: Role;
  type: number;
  /** Milliseconds. */
  at: number;
}

/** Neighbours who have come today before anybody looked, most of them with good intentions. */
function earlyVisitors({ server, id, created }: Role): Visitor[] {
  const begun = Math.max(dawnOf(server.today), created);
  const passed = server.now() - begun;
  return server.neighbours
    .filter((one, i) => one.id !== id && (i * 7 + Number(id) + server.today) % 23 === 0)
    .map((role, i, { length }) => ({
      role,
      type: i % 4 === 3 ? MISCHIEF : LIKE,
      at: begun + Math.floor((passed * (i + 1)) / (length + 1)),
    }));
}

const kept = perRole(() => ({ day: -1, visitors: [] as Visitor[] }));

/** Who has left something on an estate today. */
export function visitorsOf(host: Role): Visitor[] {
  const book = kept(host);
  const { today } = host.server;
  if (book.day !== today) Object.assign(book, { day: today, visitors: earlyVisitors(host) });
  return book.visitors;
}

/** In percent of what the buildings earn. */
export const visitBonusOf = (host: Role): number =>
  visitorsOf(host).reduce((sum, { type }) => sum + (type === LIKE ? 1 : -1), 0);
