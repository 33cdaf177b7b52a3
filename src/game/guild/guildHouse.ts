import type { Component } from "../../platform/kit/Component";

/** Where the room begins below the eaves, and how high it is on a screen of the usual height. */
const [TOP, ROOM] = [95, 439];
const [LEAST, MOST] = [0.66, 1.25];

/** The room behind the lists of the guild grows and shrinks with what the desk leaves free. */
export function fitHouse(scene: Component): void {
  scene.scaleX = scene.scaleY = Math.max(LEAST, Math.min((scene.y - TOP) / ROOM, MOST));
}
