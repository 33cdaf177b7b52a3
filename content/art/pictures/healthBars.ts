import { box, down } from "../draw";
import { type Ramp, ramps } from "../look";
import { type Sheets, sheet } from "./sheet";

const ground = () => sheet(52, 7, box(0, 0, 52, 7, 3, ramps.wood[3]), 2);
const fill = ([light, main, deep]: Ramp) => sheet(50, 6, box(0, 0, 50, 6, 2.5, down(light, main, deep)), 2);

/** The bars over people's heads: the ground, then the colours of friend and foe. */
export const healthBars: Sheets = {
  bool_0: ground,
  bool_1: () => fill(ramps.jade),
  bool_2: () => fill(ramps.cinnabar),
};
