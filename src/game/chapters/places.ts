// Where things stand on the road, whatever the height of the screen. It runs into the horizon at 45° on both sides.
import { App } from "../../core/App";

const DESIGNED = 1334;
const HORIZON = 390;
const MIDDLE = 375;
/** The wheels keep clear of what lies at the foot of the screen. */
const WHEELS_ABOVE = 354;
const CARRIAGE_HEIGHT = 285;
/** Where people who come up the road are seen first. */
export const FAR = { y: 450, scale: 0.1 } as const;

export interface Stand {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

const sizeOf = (height: number) => (height / DESIGNED) ** 1.4;

/** Where the player's carriage stands. */
export function carriageStand(height = App.stage.height): Stand {
  return { x: MIDDLE, y: height - WHEELS_ABOVE, scale: sizeOf(height) };
}

/** Where the player meets somebody: half way to the horizon, and never behind the carriage. */
export function enemyStand(height = App.stage.height): Stand {
  const { y: wheels, scale } = carriageStand(height);
  const halfWay = HORIZON + (wheels - HORIZON) * 0.42;
  return { x: MIDDLE, y: Math.min(halfWay, wheels - CARRIAGE_HEIGHT * scale), scale };
}
