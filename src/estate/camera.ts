import type { Point } from "../platform/display/geometry";

interface Size {
  width: number;
  height: number;
}

/** How far the point is lifted while a panel covers the lower part of the screen. */
export const LIFT = 200;
/** How near to the top of the screen a lifted point may come. */
const HIGHEST = 440;

/** Where the map has to stand, at its own size, to show a point in the middle or as near to it as its edges let. */
export function getCameraFocusTo(x: number, y: number, stage: Size, map: Size): Point {
  const focus = (at: number, screen: number, length: number) =>
    Math.max(Math.min(screen / 2 - at, 0), screen - length);
  return { x: focus(x, stage.width, map.width), y: focus(y, stage.height, map.height) };
}

/** Like `getCameraFocusTo`, for a scaled map. On a smaller one, the point shows below the middle. */
export function cameraTo(x: number, y: number, scale: number, stage: Size, map: Size, lift = 0): Point {
  const shownAt = stage.height * (1 - scale / 2);
  const size = { width: map.width * scale, height: map.height * scale };
  const focus = getCameraFocusTo(x * scale, y * scale + stage.height / 2 - shownAt, stage, size);
  return { x: focus.x, y: focus.y - Math.max(0, Math.min(shownAt - HIGHEST, lift)) };
}
