// What shows behind a beast.
import { stoneEdge, stoneLine } from "../boulders";
import { disc, line, lit, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { limb, points } from "../people/curves";
import { form } from "../people/light";
import { claw, flesh, mirrored, painted } from "./Wild";

type Tail = (coat: Ramp, pale: Ramp) => string;
const { cinnabar } = ramps;

const whole = (way: string, widths: readonly number[], ramp: Ramp) =>
  form(14, shape(limb(points(way), widths), painted(ramp), stoneEdge(4)), 48, 38);

const brushy: Tail = (coat, pale) =>
  flesh("110,260 220,300 316,220 330,90 300,-20! 276,40! 262,10! 236,110 190,190 110,220", coat, 18) +
  flesh("330,90 300,-20! 276,40! 262,10! 246,82! 270,74! 284,104! 306,84!", pale, 8, 3);

const whip: Tail = (coat) =>
  whole("120,250 250,290 310,180 270,80 310,0", [34, 30, 26, 24, 22, 26], coat) +
  [
    [284, 224, -40],
    [296, 140, 10],
    [282, 60, -10],
  ]
    .map(([x, y, turn]) =>
      put(`translate(${x} ${y}) rotate(${turn})`, line("M-20 0H20", coat[3], 9, 'opacity=".6"')),
    )
    .join("");

const heavy: Tail = (coat, pale) =>
  whole("100,220 260,300 340,210 330,70 350,-20", [74, 66, 50, 34, 10], coat) +
  [
    [196, 238, -20],
    [268, 238, 20],
    [312, 176, 60],
    [308, 96, 90],
  ]
    .map(([x, y, turn]) =>
      put(`translate(${x} ${y}) rotate(${turn})`, shape("M-22 8L0 -40L22 8z", painted(pale), stoneEdge(3.4))),
    )
    .join("");

/** Arches over the back; a lantern hangs from the sting. */
const sting: Tail = (coat) => {
  const rings = [
    [160, 210, 62],
    [236, 160, 58],
    [292, 90, 54],
    [320, 6, 50],
    [322, -78, 46],
    [298, -156, 42],
    [248, -218, 38],
  ] as const;
  return (
    rings.map(([x, y, r]) => form(9, disc(x, y, r, painted(coat), stoneEdge(4)), 48, 38)).join("") +
    put("translate(212 -262) rotate(-56) scale(1.5)", claw(0, 0, 0)) +
    line("M170 -284V-246", stoneLine, 4) +
    put("translate(120 -254) scale(1.02)", motifs.lantern(cinnabar))
  );
};

/** Skin between long fingers, on both sides. */
const membranes: Tail = (coat, pale) => {
  const bones = "M110 -60Q230 -190 330 -250M110 -60L374 -120M110 -60L350 14M110 -60L262 104";
  const wing =
    form(
      12,
      shape(
        "M110 -60Q230 -190 330 -250Q376 -200 374 -120Q332 -70 350 14Q296 26 262 104Q200 60 120 100z",
        painted(pale),
        stoneEdge(4),
      ),
    ) +
    line(bones, stoneLine, 16) +
    line(bones, coat[1], 9) +
    claw(334, -252, 20, 1.1);
  return wing + mirrored(wing);
};

const fins: Tail = (coat, pale) =>
  [
    [200, -40, 60],
    [236, 40, 80],
    [240, 130, 100],
  ]
    .map(([x, y, turn]) =>
      put(
        `translate(${x} ${y}) rotate(${turn})`,
        form(7, shape("M-44 30Q-30 -70 0 -110Q30 -70 44 30z", painted(pale), stoneEdge(3.6))),
        line("M0 20V-80M-18 16L-10 -50M18 16L10 -50", coat[2], 4, 'opacity=".6"'),
      ),
    )
    .join("");

const stub: Tail = (coat) => form(8, disc(190, 230, 44, painted(coat), stoneEdge(4)));

/** As many as the body has rings, each with a shoe. */
const feet: Tail = (coat) =>
  [-60, 10, 80, 150, 220]
    .flatMap((y, i) =>
      ([-1, 1] as const).map((side) =>
        put(
          `translate(${side * (196 - (i % 2) * 10)} ${y}) scale(${side} 1)`,
          line("M-40 0Q20 -24 60 20", stoneLine, 21),
          line("M-40 0Q20 -24 60 20", coat[1], 13),
          form(
            5,
            shape("M40 8H74Q78 30 106 34Q114 52 92 54H44Q34 30 40 8z", lit(...cinnabar), stoneEdge(3.4)),
          ),
          disc(58, 22, 5, round("#fff6c0", "#f8d273", "#8a5216")),
        ),
      ),
    )
    .join("");

export const tails = { brushy, whip, heavy, sting, membranes, fins, stub, feet } satisfies Record<
  string,
  Tail
>;
