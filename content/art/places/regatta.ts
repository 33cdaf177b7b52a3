// The dragon boats at noon: whoever is first under the banner wins. The finish is the calm red field in the middle.
import { begonia, blur, box, dice, disc, down, edge, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { facade, hills, type Mood } from "../scenes/layers";
import { body, letter } from "../volume";
import { dust, W } from "./common";

const { gold, cinnabar, jade, clay, wood, skin, leaf, sky } = ramps;

/** Heights count from the edge of the table upwards, so they are negative. */
const HEIGHT = 900;
const BELOW = 40;
const SHORE = -236;
export const height = HEIGHT + BELOW;

const mood: Mood = { sky: [], sun: "#fffbe8", far: "#a4d0cc", near: "#5c9c90", haze: "#f4f6dc" };

const air = () =>
  box(
    0,
    -HEIGHT,
    W,
    HEIGHT + SHORE,
    0,
    down("#1f6a9c", "#3f97c0@34", "#8fd0d8@66", "#e2f2d8@88", "#fff6d6"),
  ) +
  disc(640, -560, 330, glow("#ffffffd0", "#fffbe050@40", "#fffbe000")) +
  hills(SHORE - 30, 150, "#8cc4c8", "regatta-far") +
  hills(SHORE + 6, 90, "#6aaea4", "regatta-near");

/** People on the bank, seen as dots of their clothes, with paper flags. */
function crowd(): string {
  const roll = dice("crowd");
  const cloth = [cinnabar[1], sky[1], gold[1], jade[1], "#f6ead2", ramps.plum[1], ramps.rose[1]];
  return Array.from({ length: 74 }, (_, i) => {
    const [x, y] = [(i * 61) % (W + 20), SHORE - 6 - roll() * 10 + (i % 3) * 6];
    const colour = mix(cloth[i % cloth.length] as string, mood.far, 0.22);
    const hand = roll() < 0.3 ? line(`M${x + 5} ${y + 4}V${y - 26}`, "#6a4a34", 1.6) : "";
    const pennant = hand && shape(`M${x + 5} ${y - 26}l17 5l-17 6z`, cloth[(i + 2) % cloth.length] as string);
    return (
      hand +
      pennant +
      oval(x, y + 13, 8.5, 11, colour) +
      disc(x, y, 5.4, "#f2cda8") +
      disc(x, y - 2.4, 5, "#3a2a2a")
    );
  }).join("");
}

function water(): string {
  const roll = dice("river");
  const ripples = Array.from({ length: 150 }, () => {
    const near = roll();
    const [x, wide] = [roll() * W, 10 + near * 44 * (0.4 + roll())];
    return line(
      `M${x - wide} ${SHORE + 26 + near * 230}q${wide / 2} ${-2 - near * 4} ${wide} 0t${wide} 0`,
      roll() < 0.6 ? "#e9fff2" : "#1c6a8a",
      1.4 + near * 2.4,
      'opacity=".5"',
    );
  });
  return (
    box(0, SHORE + 18, W, -SHORE + BELOW, 0, down("#bfe6d4", "#5ab4bc@24", "#2a86a4@60", "#15587e")) +
    ripples.join("") +
    shape(`M280 ${SHORE + 18}H470L560 ${BELOW}H190z`, "#ffffff", `opacity=".16" ${blur(10)}`)
  );
}

const mast = (x: number) =>
  oval(x, -84, 34, 6, "#0c3a54", `opacity=".45" ${blur(3)}`) +
  box(x - 7, -392, 14, 310, 4, lit(gold[1], `${cinnabar[1]}@20`, cinnabar[3]), edge(2.2)) +
  disc(x, -400, 12, lit(gold[0], gold[1], gold[3]), edge(2)) +
  shape(
    `M${x + 4} -386q30 -14 54 2q24 14 48 0q-8 20 -4 36q-26 10 -48 -4q-26 -12 -50 2z`,
    lit(leaf[1], jade[2]),
    edge(1.8),
  );

const character = (text: string, x: number) =>
  letter(text, x, -302, 80, "#ffe6a0", 'stroke="#7a1d12" stroke-width="5" paint-order="stroke"');

const waves = Array.from({ length: 9 }, (_, i) => {
  const x = 588 - i * 48;
  return `Q${x - 24} -226 ${x - 48} -244`;
}).join("");

/** 奪標 is what the winner does: he takes the banner. There is room for him between the characters. */
const banner = () =>
  line("M128 -360H622", "#5a1c16", 10) +
  line("M128 -361H622", gold[1], 5) +
  shape(`M156 -356H588V-244${waves}z`, lit("#ea5a40", `${cinnabar[1]}@30`, cinnabar[2]), edge(2.4)) +
  shape(begonia(170, -348, 404, 94, 12), "none", `stroke="${gold[1]}" stroke-width="3"`) +
  shape(begonia(177, -341, 390, 80, 10), "none", `stroke="${gold[1]}" stroke-width="1.2" opacity=".7"`) +
  character("奪", 236) +
  character("標", 510) +
  disc(373, -302, 45, lit(gold[0], gold[1], gold[3]), edge(2)) +
  disc(373, -302, 38, lit("#7a1d18", "#4a0f10")) +
  put("translate(341 -334) scale(.64)", motifs.peony(gold)) +
  Array.from({ length: 8 }, (_, i) => line(`M${204 + i * 48} -234v18m-4 -16v12m8 -12v12`, gold[1], 2.6)).join(
    "",
  );

/** The dragon's head, which looks to the right; (0, 0) is where the neck leaves the boat. */
const dragon = ([light, main, deep, dark]: Ramp) => {
  const scale: Ramp = [light, main, deep, dark];
  const fire: Ramp = ["#ffd08a", "#f0743a", "#b8321e", "#5c1014"];
  const flames = [
    "M-14 -96Q-58 -104 -84 -82Q-62 -84 -50 -72Q-78 -70 -92 -48Q-66 -58 -46 -46Q-66 -38 -72 -16Q-50 -34 -24 -28z",
    "M6 -150Q-30 -176 -66 -164Q-44 -158 -36 -144Q-64 -146 -86 -126Q-58 -130 -42 -116Q-64 -112 -78 -92Q-46 -102 -18 -88z",
  ];
  const scales = [0, 1, 2, 3, 4]
    .flatMap((row) => [0, 1, 2].map((i) => [-2 + row * 3 + i * 17, -22 - row * 19 + i * 4] as const))
    .map(([x, y]) => line(`M${x} ${y}q8 12 17 1`, dark, 2, 'opacity=".5"'))
    .join("");
  return [
    ...flames.map((d) => body(d, fire, 0.6)),
    body("M-30 14Q-26 -56 -16 -92Q-4 -130 34 -134L70 -96Q42 -78 46 -40Q50 -10 66 14z", scale, 0.9),
    scales,
    // horn and ear
    body("M14 -164Q-8 -196 -46 -204Q-30 -186 -22 -168Q-44 -176 -58 -170Q-30 -160 -4 -142z", gold, 0.5),
    // the lower jaw, the tongue and the upper one
    body("M34 -112Q60 -104 82 -92Q112 -80 136 -92Q140 -66 108 -62Q66 -58 40 -84z", scale, 0.6),
    body("M62 -108Q96 -98 128 -108Q150 -116 158 -104Q146 -88 118 -90Q84 -90 62 -100z", cinnabar, 0.3),
    body(
      "M-6 -128Q-10 -172 32 -178Q60 -182 78 -166Q104 -164 124 -168Q150 -172 160 -150Q166 -130 146 -122Q118 -116 96 -120Q66 -122 44 -104Q6 -96 -6 -128z",
      scale,
      0.9,
    ),
    shape("M92 -120l7 15l8 -15zM116 -119l6 13l8 -14zM138 -122l5 12l7 -14z", "#fffdf0", edge(1.4)),
    shape("M88 -90l6 -12l8 12zM112 -88l6 -11l7 9z", "#fffdf0", edge(1.4)),
    disc(146, -152, 5, dark),
    disc(50, -148, 16, "#fffdf0", edge(2.2)),
    disc(55, -147, 8.5, "#1c1210"),
    disc(52, -151, 3, "#ffffff"),
    line("M28 -166Q50 -182 74 -164", fire[2], 7),
    line("M150 -136q30 4 36 -22q4 -16 -8 -20M148 -130q34 14 50 -6", gold[1], 4),
  ].join("");
};

/** With headband and paddle, bent forward. */
const paddler = (x: number, cloth: Ramp) =>
  put(
    `translate(${x} 0)`,
    line("M34 -52L4 34", wood[3], 8),
    line("M34 -52L4 34", clay[0], 4.6),
    shape("M8 22L-10 62L8 66L18 26z", lit(gold[0], clay[1]), edge(2)),
    body("M-34 8Q-36 -34 -8 -44Q20 -40 26 8z", cloth, 0.6),
    line("M2 -28Q18 -20 26 -32", skin[3], 12),
    line("M2 -28Q18 -20 26 -32", skin[1], 8.5),
    disc(4, -62, 17, lit(skin[0], skin[1], skin[2]), edge(2)),
    shape("M-14 -62Q-16 -84 4 -83Q20 -82 20 -68Q4 -74 -6 -60Q-10 -52 -14 -62z", "#2a1a1c", edge(1.6)),
    line("M-13 -68Q4 -78 20 -67", cinnabar[1], 5),
    line("M-13 -68l-13 -5m13 5l-12 5", cinnabar[1], 4),
  );

const boat = (colour: Ramp, cloth: Ramp, trim: Ramp) =>
  oval(-180, 66, 330, 16, "#0c3a54", `opacity=".5" ${blur(6)}`) +
  [-390, -300, -210, -120].map((x) => paddler(x, cloth)).join("") +
  put("translate(-4 14)", dragon(colour)) +
  body("M-620 6H-60Q-10 8 66 -14Q56 44 0 58H-620z", colour, 1) +
  line("M-620 16H-56Q0 16 56 0", trim[1], 7) +
  line("M-620 46H-10", trim[0], 3, 'opacity=".7"') +
  Array.from({ length: 9 }, (_, i) => disc(-560 + i * 62, 31, 6, lit(trim[0], trim[2]), edge(1.2))).join("") +
  shape(
    "M-620 60Q-560 50 -500 60T-380 60T-260 60T-140 60T-20 56Q30 44 70 30Q60 66 20 74H-620z",
    "#f2fffa",
    'opacity=".85"',
  );

export const regatta = () =>
  put(
    `translate(0 ${HEIGHT})`,
    air(),
    put(`translate(92 ${SHORE + 6}) scale(.9)`, facade(0, 0, 190, 2, jade, mood, 0.4)),
    put(`translate(664 ${SHORE + 6}) scale(.9)`, facade(0, 0, 190, 2, clay, mood, 0.4)),
    box(0, SHORE + 8, W, 16, 0, down("#e8d8a8", "#a8a070")),
    crowd(),
    water(),
    mast(136),
    mast(612),
    banner(),
    put("translate(640 -112) scale(.62)", boat(cinnabar, sky, gold)),
    put("translate(236 -44) scale(.94)", boat(jade, cinnabar, gold)),
    dust("regatta", 60, -560, 640, 460, 30),
    box(0, -HEIGHT, W, 200, 0, down("#0c2c4a90", "#0c2c4a00")),
  );
