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

/** What a player has seen and won in the ruins. */
export const visitOf = perRole(() => ({
  /** Whether the player stands before the giant. */
  isInside: false,
  /** When the giant came that the player has seen last. */
  entered: 0,
  /** Others whom the player sees attacking. */
  shown: [] as readonly Role[],
  /** Until then the player looks at the board of damage. */
  watchedUntil: 0,
  mayCall: false,
  hasNewCoins: false,
}));
