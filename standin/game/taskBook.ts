import { perRole } from "./Feature";
import type { Role } from "./Role";

const FIRST = 1001;

/** A player's tasks: the main one, those that are claimed, and what the client knows of them. */
export const bookOf = perRole(() => ({
  main: FIRST,
  claimed: new Set<number>(),
  /** How far the player was with each daily task when the day began. */
  dawn: new Map<number, number>(),
  /** The records as the client has them. */
  told: new Map<number, string>(),
}));

/** Whether a main task is behind the player. */
export const hasDone = (role: Role, task: number): boolean => bookOf(role).main > task;
