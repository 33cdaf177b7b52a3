import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import { HUNT } from "./Hunting";
import { type Opening, openingOf } from "./hours";
import type { Role } from "./Role";
import { BOSS } from "./WorldBoss";

/** What the ruins are open for, or will be next. */
export function openingNow(server: GameServer): Opening {
  const openings = [BOSS, HUNT].map((id) => openingOf(server, id));
  return openings.reduce((first, one) => (one.openTime < first.openTime ? one : first));
}

export const isOpenFor = (server: GameServer, id: number): boolean => {
  const opening = openingNow(server);
  return opening.id === id && opening.openTime <= server.now();
};

/** What a player has seen and won there. */
export const visitOf = perRole(() => ({
  /** Before the giant. */
  isInside: false,
  /** When the giant came whom the player has gone to see last. */
  entered: 0,
  /** Others whom the player sees attacking. */
  shown: [] as readonly Role[],
  /** Looks at the board of damage until then. */
  watchedUntil: 0,
  mayCall: false,
  hasNewCoins: false,
}));
