// Creatures, ships and hands, played like effects.
import { disc, down, glow, line, put, shape } from "../../draw";
import { closedEgg, openedEgg } from "../../lacquerEgg";
import { ramps } from "../../look";
import { short } from "../short";
import { all, burst, during, flash, glint, type Moment, moved, rays, slowing } from "./particles";
import { act, type Effects, loop, once, part, type Size } from "./plan";
import { boat, crane, draggingHand, junk, mole } from "./things";

const { gold, wood, night } = ramps;

export const moving: Effects = {
  DS001: () => {
    const size: Size = [72, 72, 36, 58];
    return part({
      stand: [act(size, 960, -1, 8), (t, dir) => mole(dir, t, 1.2)],
      walk: [act(size, 480, -1, 8), (t, dir) => mole(dir, t, 6)],
      run: [act(size, 360, -1, 8), (t, dir) => mole(dir, t, 10)],
    });
  },
  GQZ008: () => {
    const plan = act([290, 110, 145, 72], 1200, -1);
    return part({ stand: [plan, boat], walk: [plan, boat], run: [plan, boat] });
  },
  ui024: () => loop([160, 120, 80, 96], 1200, junk),
  ui025: () => loop([110, 90], 720, crane),
  ui036: () =>
    loop([44, 44], 900, (t) => {
      const chevron = `M-9 ${short(6 - t * 5)}L0 ${short(-3 - t * 5)}L9 ${short(6 - t * 5)}`;
      return (
        line(chevron, wood[3], 8) +
        line(chevron, gold[1], 4.6) +
        disc(0, 0, 18, glow(`#fff6cf${t < 0.5 ? "70" : "40"}`, "#fff6cf00"))
      );
    }),
  ui037: () => loop([190, 110, 84, 28], 1500, draggingHand),
  ui047: () => {
    const plan = act([160, 120, 80, 96], 1200, -1);
    return part({ stand: [plan, junk], walk: [plan, junk] });
  },
  ui049: () =>
    loop([140, 200, 70, 130], 1200, (t) => {
      const sway = Math.sin(t * 2 * Math.PI) * 8;
      return (
        disc(0, -8, 56, glow("#e8f6ffc0", "#9fd0f000")) +
        shape(
          `M-24 -4Q-24 -34 0 -36Q24 -34 24 -4Q22 20 ${short(8 + sway)} 44Q2 58 ${short(sway * 1.6)} 64Q-6 50 ${short(-10 + sway * 0.4)} 34Q-24 18 -24 -4z`,
          down("#ffffff", "#dff2ff", "#a9d6f280"),
          `stroke="#6fa6c8" stroke-width="1.8"`,
        ) +
        line("M-12 -8q4 -4 8 0M4 -8q4 -4 8 0", night[2], 2.4) +
        line("M-4 4q4 4 8 0", night[2], 2)
      );
    }),
  ui052: () => {
    const opening: Moment = (t) => {
      const shake = t < 0.4 ? Math.sin(t * 60) * (3 + t * 12) : 0;
      const drawn = t < 0.4 ? closedEgg(t * 2.5) : openedEgg(slowing((t - 0.4) / 0.6));
      return put(`rotate(${short(shake)}) scale(.9)`, `<g filter="url(#ink-2.4)">${drawn}</g>`);
    };
    return once(
      [480, 480, 240, 400],
      1080,
      all(
        during(0.3, 1, moved(0, -130, all(rays(230, 16), flash(200)))),
        opening,
        during(
          0.4,
          1,
          moved(
            0,
            -140,
            burst({ count: 18, reach: 210, size: 1.8 }, () => glint()),
          ),
        ),
      ),
    );
  },
};
