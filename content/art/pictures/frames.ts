// Frames and grounds that screens fetch one by one; they are the same parts the atlases hold.
import { part } from "../parts";
import type { Picture } from "./Picture";

const missing: Picture = {
  width: 1,
  height: 1,
  svg: '<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>',
};

/** Draws a part whose name ends in a level; the level is the number at the end of the picture's name. */
export const graded =
  (name: string, highest = 6) =>
  (picture: string): Picture => {
    const level = Math.min(highest, Math.max(1, Number(/\d+$/.exec(picture)?.[0] ?? 1)));
    return part(name + level) ?? missing;
  };
