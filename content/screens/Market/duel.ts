// Pictures for a duel of words: what is said, what it does to the one it meets, and those who listen.
import { begonia, blur, dice, disc, glow, lit, oval, put, shape } from "../../art/draw";
import { colours, type Ramp, ramps } from "../../art/look";
import { make, type Part } from "../../art/parts/Part";
import { serif } from "../../art/parts/places";
import { describe, type Sketch } from "../../art/people/cast/describe";
import { neighbours } from "../../art/people/cast/neighbours";
import { wardrobe } from "../../art/people/cast/players";
import { brush, points, smooth } from "../../art/people/curves";
import { flat } from "../../art/people/light";
import { bust } from "../../art/people/portrait";
import { cut } from "../../art/pictures/sheet";
import { table } from "../../art/places/talkStage";

const { gold, wood, night, cinnabar } = ramps;

const INK = "#1d0a1c";

/** Words on paper with hollow corners; the tail points to the mouth at the lower left. */
function words(isSharp: boolean, isMirrored: boolean): Part {
  const [w, h] = [300, 150];
  const tail = isSharp
    ? `M122 ${h - 44}L152 ${h - 6}L166 ${h - 44}z`
    : `M104 ${h - 44}L112 ${h - 8}L140 ${h - 44}z`;
  const plate = (inset: number, fill: string, more = "") =>
    shape(begonia(10 + inset, 8 + inset, w - 20 - 2 * inset, h - 48 - 2 * inset, 14), fill, more);
  const rim = `stroke="${isSharp ? gold[3] : wood[2]}" stroke-width="3" stroke-linejoin="round"`;
  const drawn = [
    put("translate(5 8)", plate(0, colours.shade, `opacity=".5" ${blur(4)}`)),
    plate(0, isSharp ? lit(gold[0], gold[1], gold[2]) : wood[1], rim),
    shape(tail, isSharp ? gold[2] : wood[1], rim),
    plate(isSharp ? 5 : 3, lit("#fffef8", "#fff3d2@60", "#f1d9a4")),
    put(`translate(0 ${isSharp ? -7 : -5})`, shape(tail, "#f6e2b4")),
  ];
  const [left, right] = isSharp ? [180, 60] : [156, 60];
  return make(
    w,
    h,
    put(isMirrored ? `translate(${w} 0) scale(-1 1)` : "", ...drawn),
    isMirrored ? [right, 40, left, 60] : [left, 40, right, 60],
  );
}

/** One stroke of a broad brush behind a sharp word: wet where it begins, dry where it ends. */
function inkStroke(): Part {
  const [w, h] = [700, 330];
  const roll = dice("ink3");
  const hairs = Array.from({ length: 17 }, (_, i) => {
    const y = 84 + i * 10.4;
    const end = 560 + 96 * Math.sin((i / 16) * Math.PI) * (0.55 + roll() * 0.6) + roll() * 26;
    const hair = brush(
      points(`430,${y + 3} ${(430 + end) / 2},${y - 1} ${end},${y - 6}`),
      9 + roll() * 7,
      0.9,
    );
    return shape(hair, INK);
  });
  const body = smooth(
    points("58,150 74,104 120,78 260,74 420,78 520,74 532,160 520,254 400,262 220,258 110,262 70,222"),
  );
  const drops = Array.from({ length: 9 }, () => {
    const far = roll();
    return disc(640 + far * 44, 150 + (roll() - 0.5) * 150, 1.6 + roll() * 4, INK);
  });
  return make(
    w,
    h,
    oval(330, 166, 322, 150, glow("#ff9a3ad0", "#ff7a2a60@60", "#ff7a2a00")) +
      put("rotate(-3 350 165)", shape(body, INK), ...hairs, ...drops),
  );
}

/** Sweat, for somebody whom words fail. */
const sweat = () =>
  make(
    70,
    90,
    [
      [14, 30, 1, -20],
      [40, 12, 0.8, 14],
      [46, 52, 0.66, 30],
    ]
      .map(([x, y, scale, turn]) =>
        put(
          `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
          shape(
            "M8 0Q18 16 16 24Q8 34 0 24Q-2 16 8 0z",
            lit("#ffffff", "#a9dcf2@40", "#4a9ccc"),
            'stroke="#1f4a6c" stroke-width="2.4" stroke-linejoin="round"',
          ),
        ),
      )
      .join(""),
  );

/** The title, called out before the duel begins. */
function title(): Part {
  const stroke = smooth(points("14,74 40,34 150,26 276,40 306,78 282,118 160,130 36,116"));
  const letters = (fill: string, rim: string, width: number) =>
    serif("舌戰", 160, 112, 104, fill, rim, width);
  return make(
    320,
    156,
    oval(160, 78, 158, 74, glow("#ff9a3ac0", "#ff7a2a00")) +
      shape(stroke, INK) +
      letters(INK, INK, 18) +
      letters("#fff1c4", "#9c231e", 9) +
      letters(lit(gold[0], gold[1], gold[2]), "#5a1010", 2.5),
  );
}

function talkerBoard([, main, deep, dark]: Ramp): Part {
  const [w, h] = [256, 104];
  const plate = (inset: number, fill: string, more = "") =>
    shape(begonia(6 + inset, 5 + inset, w - 12 - 2 * inset, h - 18 - 2 * inset, 13), fill, more);
  return make(
    w,
    h,
    put("translate(3 7)", plate(0, "#0d0402", `opacity=".5" ${blur(4)}`)) +
      plate(0, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      plate(4, lit(main, deep, dark)) +
      plate(8, "none", `stroke="${gold[1]}" stroke-width="1.2" opacity=".6"`),
  );
}

const talkerShade = () =>
  make(300, 60, oval(150, 30, 148, 28, glow("#1a0508c0", "#1a050880@55", "#1a050800")));

/** The listeners, told apart by what they wear on their heads. */
const listeners: readonly Sketch[] = [
  ...["老船家", "神祕商人", "小六子", "賈半城", "福伯"].flatMap((name) => neighbours[name] ?? []),
  ...["羅裙", "雲裳", "錦袍", "翟衣"].flatMap((name) => wardrobe[name] ?? []),
];
export const listenerSize = { width: 240, height: 240 };

/** A listener as a mere shape, with the stage's light on its edge. Those in front are darker. */
function listener(sketch: Sketch, index: number): Part {
  const { width, height } = listenerSize;
  const drawn = bust(describe(sketch, "merchant", 3));
  const shadow = (dx: number, dy: number, colour: string) =>
    put(`translate(${width / 2 + dx} ${148 + dy}) scale(.66)`, flat(drawn, colour));
  return cut(width, height, shadow(-1.8, -3, "#e88a4a") + shadow(0, 0, index % 2 ? "#240b12" : "#3d1518"));
}

export const duel = {
  /** For an empty list: nobody has come. */
  coldTea: make(300, 180, table(150, 50)),
  talkSharpLeft: words(true, false),
  talkSharpRight: words(true, true),
  talkWeakLeft: words(false, false),
  talkWeakRight: words(false, true),
  inkStroke: inkStroke(),
  sweat: sweat(),
  duelTitle: title(),
  talkerLeft: talkerBoard(night),
  talkerRight: talkerBoard(cinnabar),
  talkerShade: talkerShade(),
  ...Object.fromEntries(listeners.map((sketch, i) => [`listener${i}`, listener(sketch, i)])),
};
