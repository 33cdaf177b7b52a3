// One limb is raised for the blow, the other holds the beast's `thing`.
import { stoneEdge } from "../boulders";
import { line, lit, oval, put, shape } from "../draw";
import type { Ramp } from "../look";
import { limb, points } from "../people/curves";
import { form } from "../people/light";
import { claw, cream, flesh, painted } from "./Wild";

interface Limbs {
  raised(coat: Ramp, pale: Ramp): string;
  /** The limb that lies over the thing, which is drawn around (142, 42). */
  holding(coat: Ramp, pale: Ramp): string;
  /** What lies behind the thing. */
  behind?(coat: Ramp): string;
}

const arm = (way: string, widths: readonly number[], ramp: Ramp) =>
  form(16, shape(limb(points(way), widths), painted(ramp), stoneEdge(4)), 48, 38);

const pads: Ramp = ["#f0a08a", "#c87058", "#a8503c", "#5a2a20"];
const upper = "-120,-60 -212,-50 -262,-120 -250,-218";
const lower = "170,-70 240,10 232,84 168,122";

const paws: Limbs = {
  raised: (coat) =>
    arm(upper, [70, 66, 56, 50, 54], coat) +
    claw(-296, -246, -34, 1.16) +
    claw(-268, -272, -14, 1.16) +
    claw(-236, -278, 6, 1.16) +
    claw(-206, -262, 28, 1.16) +
    flesh("-302,-222 -286,-262 -246,-272 -204,-256 -194,-212 -214,-176 -258,-168 -294,-186", coat, 12) +
    oval(-248, -206, 27, 21, painted(pads), stoneEdge()) +
    [
      [-282, -232],
      [-258, -246],
      [-230, -244],
      [-210, -228],
    ]
      .map(([x = 0, y = 0]) => oval(x, y, 9, 8, painted(pads), stoneEdge(2.4)))
      .join(""),
  behind: (coat) => arm(lower, [56, 56, 48, 42, 38], coat),
  holding: (coat) =>
    flesh("112,96 136,76 186,84 204,116 186,150 136,152 110,128", coat, 10) +
    claw(118, 96, -74, 0.9) +
    claw(110, 116, -90, 0.9) +
    claw(116, 138, -106, 0.9),
};

const scissors = (ramp: Ramp) =>
  form(
    12,
    shape(
      "M-40 30Q-84 -20 -58 -84Q-34 -110 -14 -112Q-34 -70 -14 -40Q0 -84 42 -104Q76 -40 40 24Q0 56 -40 30z",
      painted(ramp),
      stoneEdge(4),
    ),
    48,
    38,
  ) + line("M-56 -66Q-66 -34 -48 -4M44 -78Q54 -40 34 -6", ramp[0], 6, 'opacity=".7"');

const pincers: Limbs = {
  raised: (coat) =>
    arm(upper, [50, 40, 44, 34, 40], coat) +
    line("M-196 -84L-176 -24M-282 -138L-226 -128", coat[3], 5, 'opacity=".6"') +
    put("translate(-250 -226) scale(1.1)", scissors(coat)),
  behind: (coat) => arm(lower, [44, 36, 40, 34, 30], coat),
  holding: (coat) => put("translate(170 126) rotate(-64) scale(.62)", scissors(coat)),
};

const feather = (x: number, y: number, turn: number, scale: number, ramp: Ramp) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    form(6, shape("M-26 20Q-36 -90 0 -150Q36 -90 26 20z", painted(ramp), stoneEdge(3.6))),
    line("M0 8V-124", ramp[3], 3.4, 'opacity=".5"'),
  );

const wings: Limbs = {
  raised: (coat, pale) =>
    [
      [-150, -30, -104, 1],
      [-186, -50, -84, 1.12],
      [-218, -86, -62, 1.2],
      [-240, -130, -40, 1.2],
      [-240, -170, -18, 1.12],
      [-222, -196, 6, 1],
    ]
      .map(([x = 0, y = 0, turn = 0, scale = 1], i) => feather(x, y, turn, scale, i % 2 ? coat : pale))
      .join("") + arm("-110,-70 -196,-70 -238,-134 -226,-196", [62, 60, 50, 40, 30], coat),
  holding: (coat, pale) =>
    [0, 1, 2, 3]
      .map((i) => feather(196 - i * 4, 70 + i * 20, 232 + i * 10, 0.78, i % 2 ? coat : pale))
      .join("") + arm("170,-74 236,-10 232,60 190,104", [58, 56, 46, 38, 26], coat),
};

const thorn = (x: number, y: number, turn: number) =>
  put(`translate(${x} ${y}) rotate(${turn})`, shape("M-10 4L0 -24L10 4z", painted(cream), stoneEdge(2.6)));

const vines: Limbs = {
  raised: (coat) =>
    arm("-100,-40 -220,10 -290,-90 -230,-180 -160,-230 -210,-300", [44, 42, 38, 32, 26, 14], coat) +
    thorn(-280, -30, -110) +
    thorn(-286, -130, -60) +
    thorn(-196, -222, -40) +
    thorn(-186, -276, 70) +
    put(
      "translate(-212 -304) rotate(-20)",
      shape(
        "M0 10Q-52 -10 -44 -70Q-6 -64 0 10zM0 10Q-6 -66 40 -84Q56 -30 0 10z",
        lit("#e8f58a", "#7fbf4a", "#3f8a3a"),
        stoneEdge(3.4),
      ),
    ),
  behind: (coat) => arm("150,-60 256,-30 262,70 180,118", [42, 40, 34, 28, 20], coat),
  holding: (coat) => arm("214,110 160,128 104,108 112,74", [24, 24, 20, 14, 8], coat) + thorn(150, 146, 180),
};

/** For a beast without limbs, which uses its own tail. */
const none: Limbs = {
  raised: (coat) => arm("-150,250 -286,190 -300,20 -220,-90 -250,-200", [56, 52, 44, 34, 26, 12], coat),
  holding: (coat) => arm("210,210 262,130 214,84 130,112 112,84", [44, 40, 32, 24, 12], coat),
};

export const limbs = { paws, pincers, wings, vines, none } satisfies Record<string, Limbs>;
export type { Limbs };
