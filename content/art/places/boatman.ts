// The boatman is back, and shows what he has brought. The egg on the crate is a picture of its own, as it opens.
import { begonia, blur, clipped, disc, edge, glow, lit, oval, put, shape } from "../draw";
import { rays } from "../figures/effects/particles";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { change, describe, type Sketch } from "../people/cast/describe";
import { neighbours } from "../people/cast/neighbours";
import { figure } from "../people/figure";
import { body } from "../volume";
import { evening, light, ship, water } from "./harbour";

const { gold, wood, clay, cinnabar } = ramps;

export const boatmanSize = { width: 710, height: 560 };
/** Where the egg stands. */
const [X, Y] = [476, 462];

/** A crate with a cushion on it. */
const stand = () =>
  oval(X + 12, 556, 150, 18, "#1a0d2c", `opacity=".5" ${blur(6)}`) +
  put(`translate(${X - 116} ${Y - 48}) scale(2.32)`, `<g filter="url(#ink-1.4)">${motifs.crate(clay)}</g>`) +
  body(
    `M${X - 104} ${Y - 2}Q${X} ${Y - 34} ${X + 104} ${Y - 2}Q${X + 118} ${Y + 22} ${X + 96} ${Y + 26}Q${X} ${Y + 38} ${X - 96} ${Y + 26}Q${X - 118} ${Y + 22} ${X - 104} ${Y - 2}z`,
    cinnabar,
    1.4,
  ) +
  oval(X, Y, 52, 9, "#3a0a10", 'opacity=".5"');

const boatsman = change(neighbours.老船家 as Sketch, {
  lead: "open",
  near: "belly",
  face: { mouth: "laugh" },
});

export function boatman(): string {
  const { width, height } = boatmanSize;
  const plate = (inset: number) =>
    begonia(6 + inset, 6 + inset, width - 12 - 2 * inset, height - 16 - 2 * inset, 22);
  return (
    shape(plate(0), lit(gold[0], gold[1], gold[2]), edge(2)) +
    shape(plate(6), wood[2]) +
    clipped(
      "boatman",
      shape(plate(9), "#000"),
      put("translate(-20 690)", evening(), water(), light()),
      put("translate(236 -30) scale(.74)", ship()),
      put(`translate(${X} ${Y - 120})`, disc(0, 0, 210, glow("#fff3c0c0", "#ffd07a00")), rays(330, 18)(0)),
      put("translate(190 330) scale(1.3)", figure(describe(boatsman, "farmer", 3))),
      stand(),
    )
  );
}
