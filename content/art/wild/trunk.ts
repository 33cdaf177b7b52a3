import { moss, stoneEdge, stoneLine } from "../boulders";
import { disc, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { limb, type Point, points } from "../people/curves";
import { form } from "../people/light";
import { cream, flesh, hairs, painted, type Wild } from "./Wild";

const { gold, cinnabar } = ramps;

const leg = (side: 1 | -1, ramp: Ramp) =>
  flesh(
    points("36,150 130,140 166,210 158,290 160,326 40,330 34,270").map(([x, y]): Point => [x * side, y]),
    ramp,
  ) +
  [60, 98, 134]
    .map((x) =>
      shape(
        `M${side * x - 12} 322Q${side * x} 306 ${side * x + 12} 322Q${side * x + 4} 342 ${side * x - 2} 342Q${side * x - 10} 338 ${side * x - 12} 322z`,
        painted(cream),
        stoneEdge(),
      ),
    )
    .join("");

/** The coils of a snake, heaped on each other. */
const coils = ({ coat, pale }: Wild) =>
  [
    ["-150,286 0,320 170,290 214,240", [60, 66, 62, 50]],
    ["-206,240 -60,290 120,270 190,214", [54, 60, 56, 40]],
  ]
    .map(([way, widths]) =>
      form(14, shape(limb(points(way as string), widths as number[]), painted(coat), stoneEdge(4)), 48, 38),
    )
    .join("") + line("M-120 300Q0 340 150 300M-160 258Q-20 300 130 264", pale[1], 10, 'opacity=".6"');

const belly = ({ pale, trunk = "fur" }: Wild) => {
  const outline = "-112,40 -60,-34 30,-40 104,26 126,116 84,208 0,226 -90,204 -128,120";
  const rings = [0, 46, 92, 138, 182].map(
    (y) => `M${-104 + Math.abs(y - 100) * 0.2} ${y}Q0 ${y + 24} ${106 - Math.abs(y - 100) * 0.2} ${y}`,
  );
  return (
    flesh(outline, pale, 14, 3) +
    (trunk === "fur"
      ? hairs(
          [
            [-60, 180, 10],
            [-10, 196, 0],
            [44, 184, -10],
            [-94, 70, 20],
            [88, 60, -20],
          ],
          pale[3],
        )
      : line(rings.join(""), pale[3], 5, 'opacity=".55"'))
  );
};

const marks = {
  spots: (ramp: Ramp) =>
    [
      [-168, -60, 17],
      [-186, 10, 20],
      [-178, 90, 16],
      [-160, 160, 18],
      [-130, -110, 14],
      [170, -60, 18],
      [190, 30, 15],
      [180, 160, 18],
      [150, -116, 13],
    ]
      .map(([x = 0, y = 0, r = 0]) =>
        oval(x, y, r, r * 0.8, "none", `stroke="${ramp[3]}" stroke-width="7" opacity=".75"`),
      )
      .join(""),
  stripes: (ramp: Ramp) =>
    line(
      "M-190 -40Q-166 -34 -150 -16M-198 20Q-170 24 -154 40M-198 84Q-170 86 -150 98M186 -50Q164 -44 150 -26M196 10Q172 14 158 30M190 160Q170 160 154 172",
      ramp[3],
      12,
      'opacity=".6"',
    ),
};

const necklaces = {
  bells: () =>
    line("M-110 -92Q0 -8 112 -96", stoneLine, 15) +
    line("M-110 -92Q0 -8 112 -96", cinnabar[1], 9) +
    [
      [-62, -60, 1],
      [0, -42, 1.3],
      [64, -62, 1],
    ]
      .map(([x, y, scale]) =>
        put(
          `translate(${x} ${y}) scale(${scale})`,
          form(
            5,
            disc(0, 12, 18, lit("#fff3b8", "#f6c24a@40", "#b9701e"), stoneEdge()) +
              line("M-15 14H15", gold[3], 3.4) +
              disc(0, 20, 3.6, stoneLine),
          ),
        ),
      )
      .join(""),
  scarf: () =>
    form(
      8,
      shape("M-60 -60L-96 60L-70 52L-56 74L-40 50L-14 58L-10 -40z", lit(...cinnabar), stoneEdge(3.6)) +
        shape(
          "M-124 -104Q0 -40 126 -108Q136 -70 116 -56Q0 0 -116 -52Q-136 -70 -124 -104z",
          lit(...cinnabar),
          stoneEdge(4),
        ),
    ) +
    line(
      "M-84 -70L-92 -48M-40 -52L-44 -28M6 -44V-20M52 -52L58 -28M92 -70L100 -50",
      gold[0],
      6,
      'opacity=".8"',
    ),
};

/** Legs, trunk and belly, and what lies around the neck. */
export function trunkOf(wild: Wild): string {
  const { coat, trunk = "fur", marks: mark, neck } = wild;
  const outline =
    trunk === "fur"
      ? "-176,-120! -80,-170 60,-172 170,-124! 206,-20 214,90 236,118! 202,130! 176,214 60,252 -60,252 -176,212 -204,128! -234,112! -212,84 -206,-20"
      : "-150,-130 -70,-170 60,-172 150,-132 202,-20 212,90 190,190 70,252 -70,252 -190,190 -212,90 -202,-20";
  return [
    trunk === "coils" ? coils(wild) : leg(-1, coat) + leg(1, coat),
    flesh(outline, coat, 24),
    belly(wild),
    mark ? marks[mark](coat) : "",
    neck ? necklaces[neck]() : "",
  ].join("");
}

export const mossyShoulders = () => moss([-206, -92], [-118, -150], 34) + moss([126, -146], [204, -84], 34);
