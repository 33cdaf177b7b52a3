import { DAY_MS, passedOf } from "./days";
import { perRole } from "./Feature";
import type { Role } from "./Role";

export const [LIKE, MISCHIEF] = [1, 2];

interface Visitor {
  role: Role;
  type: number;
  /** Milliseconds. */
  at: number;
}

/** Neighbours have been here already, most with good intentions, and others each day. */
function earlyVisitors({ server, id }: Role): Visitor[] {
  const passed = passedOf(server) * DAY_MS;
  return server.neighbours
    .filter((one, i) => one.id !== id && (i * 7 + Number(id) + server.today) % 23 === 0)
    .map((role, i, { length }) => ({
      role,
      type: i % 4 === 3 ? MISCHIEF : LIKE,
      at: server.now() - Math.floor((passed * (length - i)) / (length + 1)),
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
