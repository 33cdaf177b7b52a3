import { rowsOf } from "../../src/data/rows";
import { CSenate } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { startOf, weekOf } from "./days";
import { experienceOf } from "./experience";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";
import type { Role } from "./Role";

export interface Senator {
  readonly role: Role;
  readonly seat: number;
  /** When the senator was elected, in seconds. */
  readonly time: number;
}

/** How many are elected to a seat each week, and how many weeks the registers go back. */
const [ELECTED, REMEMBERED] = [3, 5];

const senates = new WeakMap<GameServer, Senate>();
export const senateOf = ({ server }: Role): Senate => getOrMake(senates, server, () => new Senate(server));

/** Each week those with the most experience of their calling are elected, neighbours and players alike. */
export class Senate {
  /** Everybody who was elected to each seat, the latest first. */
  private readonly registers = new Map<number, Senator[]>(rowsOf(CSenate).map(({ id }) => [id, []]));
  /** How many policies were proclaimed. */
  shows = 0;
  private week: number;

  constructor(private readonly server: GameServer) {
    this.week = this.thisWeek - REMEMBERED;
  }

  get seats(): readonly number[] {
    return [...this.registers.keys()];
  }

  register(seat: number): readonly Senator[] {
    while (this.week < this.thisWeek) this.vote(++this.week);
    return this.registers.get(seat) ?? [];
  }

  newcomers(seat: number): readonly Senator[] {
    const since = startOf(this.thisWeek) / 1000;
    return this.register(seat).filter(({ time }) => time >= since);
  }

  elect(role: Role, seat: number, time = Math.floor(this.server.now() / 1000)): Senator {
    const senator = { role, seat, time };
    this.registers.get(seat)?.unshift(senator);
    return senator;
  }

  private get thisWeek(): number {
    return weekOf(this.server);
  }

  private vote(week: number): void {
    const { neighbours, roles } = this.server;
    for (const [i, seat] of this.seats.entries()) {
      // Each seat belongs to a calling, in the order of the market's boards.
      const votes = [...neighbours, ...roles.values()].map((role): [Role, number] => [
        role,
        experienceOf(role, i + 1, week - 1),
      ]);
      const best = votes.sort(([, a], [, b]) => b - a).slice(0, ELECTED);
      const begins = startOf(week) / 1000;
      for (const [place, [role]] of best.reverse().entries()) this.elect(role, seat, begins + place * 60);
    }
  }
}

/** As others see a senator: with the title of the seat. */
export const describe = ({ role, seat, time }: Senator): Fields<proto.SenateRankRoleInfoStruct> => ({
  simpleRoleDate: { ...role.simple, effectTitle: seat },
  time,
  serverName: "1服",
});

/** Each seat has a title of the same number. */
export const hasTitle = (role: Role, seat: number) => role.adornings.some(({ tId }) => tId === seat);
