// What a stone giant does to the ground under it, and what is left of it.
import { boulder, moss, sandstone, slate } from "../../boulders";
import { put } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { points } from "../../people/curves";
import { short } from "../short";
import { explosion } from "./blows";
import {
  all,
  burst,
  chunk,
  coin,
  drift,
  during,
  dust,
  flash,
  glint,
  type Moment,
  moved,
  ring,
  smoke,
} from "./particles";
import { type Effects, loop, once } from "./plan";

const { stone } = ramps;

/** A stone that tumbles while it falls. */
const rock = (outline: string, ramp: Ramp, more = "") => {
  const drawn = put("scale(0.9)", boulder(points(outline), ramp, { size: 9, radius: 12 }), more);
  const turning: Moment = (t) => put(`rotate(${short(t * 60 - 30)})`, drawn);
  return () => loop([130, 130], 480, turning);
};

/** Lays a drawing flat on the floor, which is seen from the front. */
const flat =
  (draw: Moment): Moment =>
  (t) =>
    put("scale(1 .34)", draw(t));

export const giant: Effects = {
  /** The giant's feet come down. */
  Bjn001: () =>
    once(
      [480, 260, 240, 186],
      720,
      all(
        flat(all(ring(230, dust, 1, 22), during(0.12, 1, ring(190, stone, 1, 12)))),
        smoke({ count: 14, reach: 200, size: 1.6 }, dust),
        burst({ count: 12, reach: 170, size: 1.8, spread: 0.6, fall: 60 }, () => chunk(stone)),
      ),
    ),
  Bjn002: rock("-50,-20 -20,-52 30,-44 54,-6 40,40 -14,50 -48,24", slate),
  Bjn003: rock("-54,-10 -30,-46 18,-52 50,-22 46,28 8,52 -40,36", sandstone),
  Bjn004: rock("-48,-26 -8,-54 42,-34 52,14 22,48 -30,44 -54,10", slate, moss([-46, -24], [36, -38], 22)),
  Bjn005: () =>
    once(
      [240, 200, 120, 130],
      600,
      all(
        during(0, 0.3, flash(60, dust)),
        flat(ring(100, dust, 1, 12)),
        smoke({ count: 9, reach: 80, size: 1.3 }, dust),
        burst({ count: 14, reach: 104, size: 1.7, spread: 0.7, fall: 80 }, (i) =>
          chunk(i % 2 ? stone : sandstone),
        ),
      ),
    ),
  /** Loose stones rain from the old walls. */
  Bjn006: () =>
    once(
      [560, 380, 280, 400],
      1000,
      moved(
        0,
        -200,
        drift({ count: 22, reach: 260, size: 1.9, spin: 1.4 }, -380, () => chunk(stone)),
      ),
    ),
  Bjn007: () =>
    once(
      [320, 340, 160, 280],
      1080,
      moved(
        0,
        -110,
        all(
          explosion,
          during(0, 0.7, flash(130)),
          during(
            0.1,
            1,
            burst({ count: 20, reach: 150, fall: 90, spin: 2 }, (i, turn) => (i % 3 ? coin(turn) : glint())),
          ),
        ),
      ),
    ),
};
