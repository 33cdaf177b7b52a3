// Pictures made of drawn bodies. They are kept as functions, so that only what somebody asks for is drawn.
import { drawing } from "../draw";
import type { Picture } from "./Picture";

export type Sheets = Record<string, () => Picture>;

/** A picture of this size; `sharp` is the number of pixels for each unit of the drawing. */
export const sheet = (width: number, height: number, body: string, sharp = 1): Picture => ({
  width: width * sharp,
  height: height * sharp,
  svg: drawing(width * sharp, height * sharp, body, `0 0 ${width} ${height}`),
});

/** For bodies that reach far beyond the picture: the renderer can't cope with them, so they are drawn whole and cut. */
export function cut(width: number, height: number, body: string, sharp = 1, room = 420): Picture {
  const [w, h] = [width + 2 * room, height + 2 * room];
  const whole = drawing(w * sharp, h * sharp, body, `${-room} ${-room} ${w} ${h}`);
  return {
    width: width * sharp,
    height: height * sharp,
    svg: whole.replace(">", ` data-room="${Math.round(room * sharp)}">`),
  };
}
