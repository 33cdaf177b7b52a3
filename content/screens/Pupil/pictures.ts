import { begonia, blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../../art/draw";
import { type Material, quality, type Ramp, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { arch } from "../../art/parts/outcome";
import { make } from "../../art/parts/Part";
import { serif } from "../../art/parts/places";

const { gold, cinnabar, jade, wood, sky, stone } = ramps;

/** The seal on the bar of growth at which the child looks older. */
const stage = (text: string, isReached: boolean) =>
  make(
    48,
    54,
    shape("M24 53L15 37H33z", isReached ? gold[2] : stone[2], edge(1.4)) +
      disc(
        24,
        22,
        20.5,
        isReached ? lit(gold[0], gold[1], gold[3]) : lit(stone[0], stone[1], stone[2]),
        edge(1.4),
      ) +
      disc(24, 22, 16.5, isReached ? lit("#e8604a", cinnabar[2]) : lit(wood[1], wood[2])) +
      serif(text, 24, 29.5, 21, isReached ? "#fff1c4" : "#d8b98c", isReached ? cinnabar[3] : wood[3], 2.4),
  );

const seat = (mark: string) =>
  make(
    132,
    132,
    disc(66, 70, 54, "#0d0402", `opacity=".5" ${blur(4)}`) +
      disc(66, 66, 54, lit(gold[2], gold[3], wood[2]), edge(2)) +
      disc(66, 66, 47, lit("#5a3020", "#2a110b")) +
      disc(66, 66, 41, "none", `stroke="${gold[2]}" stroke-width="2" stroke-dasharray="8 7" opacity=".7"`) +
      mark,
  );

const plus = line("M66 46V86M46 66H86", "#2a110b", 15) + line("M66 46V86M46 66H86", gold[1], 9);
const padlock =
  line("M52 62V50a14 14 0 0 1 28 0V62", wood[3], 12) +
  line("M52 62V50a14 14 0 0 1 28 0V62", "#cfd6dc", 6.5) +
  shape(begonia(44, 60, 44, 32, 6), lit(gold[0], gold[1], gold[2]), edge(2.4)) +
  disc(66, 73, 4.5, wood[3]) +
  line("M66 74v8", wood[3], 4);

/** A strip of silk below a head, with a word about the child. */
const silk = (ramp: Ramp) =>
  make(
    110,
    34,
    shape(
      "M6 4H104L97 17L104 30H6L13 17z",
      "#0d0402",
      `opacity=".45" ${blur(2)} transform="translate(1 3)"`,
    ) +
      shape(
        "M4 2H106L98 16L106 30H4L12 16z",
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.2"`,
      ) +
      shape("M9 5H101L94.500 16L101 27H9L15.500 16z", down(ramp[1], ramp[2], ramp[3])),
    [24, 12, 24, 12],
  );

/** A ribbon over the gate, with room for letters. */
const ribbon = make(
  620,
  190,
  put(
    "translate(310 92) scale(2.7 1) translate(-310 -92)",
    disc(310, 92, 92, glow("#ffe9a0d0", "#ffc24a50@50", "#ffb03a00")),
  ) + arch(),
);

const goldenLetter = (text: string) =>
  make(84, 84, serif(text, 42, 61, 50, down("#fffbe0", "#ffe08a@55", "#f7b23c"), "#7a1d12", 8));

// --- schools ---

const [bannerWide, bannerTall] = [188, 300];
/** A school's banner: cloth by its rank, with room for a medal. */
function banner(ramp: Ramp) {
  const [w, h] = [bannerWide, bannerTall];
  const cloth = (i: number) =>
    `M${14 + i} ${22 + i * 0.6}H${w - 14 - i}V${h - 46 - i * 0.7}L${w / 2} ${h - 18 - i * 1.2}L${14 + i} ${h - 46 - i * 0.7}z`;
  return make(
    w,
    h,
    put("translate(5 7)", shape(cloth(0), "#0d0402", `opacity=".4" ${blur(4)}`)) +
      shape(cloth(0), lit(gold[0], gold[1], gold[2]), edge(1.8)) +
      shape(cloth(5), lit(ramp[0], `${ramp[1]}@34`, ramp[2])) +
      shape(cloth(10), "none", `stroke="${gold[1]}" stroke-width="1.6" opacity=".8"`) +
      box(4, 10, w - 8, 16, 7, lit(gold[0], gold[1], gold[3]), edge(2)) +
      disc(8, 18, 10, lit(gold[0], gold[2]), edge(2)) +
      disc(w - 8, 18, 10, lit(gold[0], gold[2]), edge(2)),
  );
}

function medal(motif: MotifName, material: Material) {
  const petal = oval(62, 10, 13, 9, lit(gold[0], gold[1], gold[2]), edge(1.6));
  return make(
    124,
    124,
    disc(65, 68, 57, "#0d0402", `opacity=".35" ${blur(4)}`) +
      Array.from({ length: 12 }, (_, i) => put(`rotate(${i * 30} 62 62)`, petal)).join("") +
      disc(62, 62, 50, lit(gold[0], gold[1], gold[3]), edge(2)) +
      disc(62, 62, 43, lit("#fffdf2", "#fbeecb", "#e8cf94")) +
      put("translate(25 25) scale(.74)", motifs[motif](ramps[material])),
  );
}

const schools: readonly [MotifName, Material][] = [
  ["house", "cinnabar"],
  ["book", "sky"],
  ["brush", "cinnabar"],
  ["pagoda", "jade"],
  ["crown", "gold"],
];
const ranks = [2, 3, 4, 5, 6];

const numbered = <T>(name: string, list: readonly T[], draw: (one: T) => ReturnType<typeof make>) =>
  Object.fromEntries(list.map((one, i) => [`${name}${i + 1}`, draw(one)]));

export default {
  ...numbered("HY_diban_shenzao_000", ranks, (rank) => banner(quality(rank))),
  ...numbered("HY_huizhang_000", schools, ([motif, material]) => medal(motif, material)),
  ...numbered("stage", ["少", "青", "成"], (text) => stage(text, false)),
  ...numbered("reached", ["少", "青", "成"], (text) => stage(text, true)),
  ...numbered("cry", [..."學成出師"], goldenLetter),
  ribbon,
  seatEmpty: seat(plus),
  seatLocked: seat(padlock),
  silkJade: silk(jade),
  silkRed: silk(cinnabar),
  silkWood: silk(["#b97b46", "#7d4526", "#4d2417", "#2b120e"]),
  signDetail: make(96, 96, put("scale(.89) translate(4 4)", motifs.scroll(sky))),
};
