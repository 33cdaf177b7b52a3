import { box, clipped, dice, disc, down, glow, line, lit, put } from "../../art/draw";
import { closedEgg } from "../../art/lacquerEgg";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold, jade } = ramps;

/** The open sea at sunset, for a ship that is far out. */
function openSea() {
  const [w, h, horizon] = [702, 294, 130];
  const roll = dice("far out");
  const glints = Array.from({ length: 90 }, () => {
    const near = roll();
    const inSun = roll() < 0.5;
    const x = inSun ? 350 + (roll() - 0.5) * (60 + near * 260) : roll() * w;
    const wide = 6 + near * 26 * roll();
    return line(
      `M${x - wide} ${horizon + 6 + near * 150}q${wide / 2} ${-2 - near * 2} ${wide} 0t${wide} 0`,
      inSun ? "#fff3c0" : "#4a3f7c",
      1.4 + near * 2,
      'opacity=".6"',
    );
  });
  return make(
    w,
    h,
    box(2, 2, w - 4, h - 6, 16, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.4"`) +
      clipped(
        "openSea",
        box(7, 7, w - 14, h - 16, 12, "#000"),
        box(0, 0, w, horizon, 0, down("#5c4a8c", "#d9728a@50", "#ffc98a")),
        disc(350, horizon - 6, 130, glow("#fff4c4e0", "#ffd07a80@40", "#ffb05a00")),
        disc(350, horizon, 44, "#fffbe6"),
        box(0, horizon, w, h - horizon, 0, down("#ffc98a", "#b8688c@24", "#4a4a80@66", "#2f3668")),
        ...glints,
      ),
  );
}

/** The stamp on goods that have been delivered. */
const loadedSeal = () =>
  make(
    140,
    58,
    `<g transform="rotate(-4 70 29)" opacity=".9">${box(6, 7, 128, 44, 8, "none", `stroke="${jade[2]}" stroke-width="3.4"`)}${box(11, 12, 118, 34, 5, "none", `stroke="${jade[2]}" stroke-width="1.2"`)}</g>`,
  );

const renew = () =>
  make(52, 52, put("translate(26 27) scale(1.3)", line("M13 -4A14 14 0 1 0 12 8M14 -14V-3H3", "#8a4a1c", 5)));

/** The closed egg, as large as the one that opens. */
const lacquerEgg = () =>
  make(220, 260, put("translate(110 248) scale(.9)", `<g filter="url(#ink-2.4)">${closedEgg()}</g>`));

export default {
  lacquerEgg: lacquerEgg(),
  openSea: openSea(),
  loadedSeal: loadedSeal(),
  renew: renew(),
};
