// Wild animals: a few builds, told apart by fur, ears and marks.
import { dice, disc, down, edge, glow, line, lit, mix, oval, pick, put, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";

const { gold, cinnabar, jade, paper, clay, night, sky, rose, plum } = ramps;
const mirrored = (body: string) => body + put("scale(-1 1)", body);
const fur = (d: string, ramp: Ramp) => shape(d, lit(ramp[0], `${ramp[1]}@40`, ramp[2]), edge(3.5));

interface Beast {
  coat: Ramp;
  pale: string;
  ears: "point" | "round" | "leaf";
  marks?: "stripes" | "spots";
  antlers?: boolean;
  tail: "bushy" | "thin" | "puff";
  mane?: Ramp;
}

const grey: Ramp = ["#d9dde2", "#9aa3ae", "#646d7a", "#343b47"];

const fox: Ramp = ["#ffc08a", "#ec7a3a", "#b3481c", "#5c1f0e"];
const brown: Ramp = ["#c79a74", "#8a5a3a", "#583420", "#2c180e"];
const fawn: Ramp = ["#ffdca8", "#d99a5c", "#9c6030", "#522c14"];
const ice: Ramp = ["#eafaff", "#9fd3e6", "#5b94b8", "#28506e"];

const builds: readonly [words: RegExp, beast: Beast][] = [
  [/龍|蛟/, { coat: ice, pale: "#ffffff", ears: "leaf", antlers: true, tail: "bushy", mane: sky }],
  [/狐/, { coat: fox, pale: "#fff6ea", ears: "point", tail: "bushy" }],
  [/鹿/, { coat: fawn, pale: "#fff3dc", ears: "leaf", marks: "spots", antlers: true, tail: "puff" }],
  [/狼/, { coat: grey, pale: "#f4f4f6", ears: "point", tail: "bushy" }],
  [/猿/, { coat: clay, pale: "#ffe2c4", ears: "round", tail: "thin" }],
  [/豹/, { coat: gold, pale: "#fff6dc", ears: "round", marks: "spots", tail: "thin" }],
  [/熊/, { coat: brown, pale: "#e9cba6", ears: "round", tail: "puff" }],
  [
    /蠍|蟒|蜥|蜈|妖/,
    { coat: plum, pale: "#f2dcf6", ears: "leaf", marks: "stripes", tail: "thin", mane: jade },
  ],
];

const eyes = (colour: string) =>
  mirrored(
    oval(38, 6, 15, 18, down("#1c1110", colour, mix(colour, "#ffffff", 0.4)), edge(2.5)) +
      oval(38, 8, 7, 11, "#1c1110"),
  ) + [-43, 33].map((x) => disc(x, -1, 5, "#fff") + disc(x + 9, 13, 2.5, "#fff", 'opacity=".7"')).join("");

function mammal({ coat, pale, ears, marks, antlers, tail, mane }: Beast, jewel: Ramp): string {
  const ear = {
    point: fur("M34 -70L94 -142Q112 -80 86 -28z", coat) + shape("M56 -72L88 -114Q96 -78 80 -48z", rose[0]),
    round: disc(74, -80, 32, lit(coat[0], coat[1], coat[2]), edge(3.5)) + disc(74, -78, 17, rose[0]),
    leaf:
      fur("M60 -60Q120 -110 146 -84Q140 -44 74 -28z", coat) +
      shape("M78 -56Q116 -88 130 -78Q122 -54 84 -42z", rose[0]),
  }[ears];
  const antler = antlers
    ? mirrored(
        line(
          "M30 -92Q40 -150 74 -172M44 -140Q36 -168 46 -188M60 -160Q84 -158 100 -176",
          colours.outline,
          16,
        ) + line("M30 -92Q40 -150 74 -172M44 -140Q36 -168 46 -188M60 -160Q84 -158 100 -176", gold[1], 9),
      )
    : "";
  const tails = {
    bushy:
      fur("M80 380C190 400 240 300 214 190C206 160 180 180 176 210C166 280 130 300 90 300z", coat) +
      shape("M214 190C206 160 180 180 176 210Q196 236 220 236z", pale),
    thin:
      line("M90 370C180 390 200 300 176 240", colours.outline, 30) +
      line("M90 370C180 390 200 300 176 240", coat[1], 22),
    puff: disc(118, 360, 32, lit(coat[0], coat[1], coat[2]), edge(3.5)),
  }[tail];
  const mark = {
    stripes:
      mirrored(line("M10 -100V-66M30 -96L24 -66M96 10L76 14M96 34L78 34", coat[3], 8)) +
      mirrored(line("M104 230L76 236M108 270L78 272", coat[3], 8)),
    spots: mirrored(
      [
        [40, -74, 7],
        [60, -58, 6],
        [92, 220, 9],
        [98, 262, 10],
        [74, 290, 8],
      ]
        .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, coat[0], `stroke="${coat[2]}" stroke-width="1.5"`))
        .join(""),
    ),
  };
  const flame = mane
    ? Array.from({ length: 11 }, (_, i) =>
        put(`rotate(${i * 24 - 120})`, fur("M-26 -84Q-20 -130 4 -150Q4 -122 26 -84z", mane)),
      ).join("")
    : "";
  return (
    tails +
    flame +
    fur(
      "M0 70C90 70 124 180 124 290C124 390 90 414 0 414C-90 414 -124 390 -124 290C-124 180 -90 70 0 70z",
      coat,
    ) +
    shape("M0 110C50 120 64 200 62 290Q50 370 0 370Q-50 370 -62 290C-64 200 -50 120 0 110z", pale) +
    mirrored(
      fur("M28 250Q70 250 70 330V390Q66 416 40 416Q16 416 16 392z", coat) +
        line("M34 414V400M48 414V400", coat[3], 3),
    ) +
    antler +
    mirrored(ear) +
    fur(
      "M0 -108C76 -108 112 -50 106 8C100 70 54 96 0 96C-54 96 -100 70 -106 8C-112 -50 -76 -108 0 -108z",
      coat,
    ) +
    (marks ? mark[marks] : "") +
    shape("M0 24C34 24 58 40 54 62C50 84 26 92 0 92C-26 92 -50 84 -54 62C-58 40 -34 24 0 24z", pale) +
    eyes("#c98a3a") +
    shape("M-12 34Q0 28 12 34Q8 48 0 48Q-8 48 -12 34z", "#3a1c1c") +
    line("M0 48V58M0 58Q-10 70 -22 62M0 58Q10 70 22 62", "#3a1c1c", 4) +
    mirrored(oval(68, 44, 16, 9, glow("#f28a8a90", "#f28a8a00"))) +
    line("M-84 98Q0 142 84 98", colours.outline, 22) +
    line("M-84 98Q0 142 84 98", jewel[1], 14) +
    disc(0, 134, 18, lit(...gold), edge(3)) +
    line("M0 134V148M-8 132H8", gold[3], 3)
  );
}

function bird(coat: Ramp, breast: string, crest: Ramp): string {
  const plume = (turn: number, ramp: Ramp) =>
    put(
      `rotate(${turn} 0 380)`,
      shape("M-14 360Q-34 480 0 540Q34 480 14 360z", lit(ramp[0], ramp[1], ramp[2]), edge(3)) +
        disc(0, 500, 9, gold[1], edge(2)),
    );
  return (
    [-48, 48, -24, 24, 0].map((turn, i) => plume(turn, i % 2 ? crest : coat)).join("") +
    fur(
      "M0 40C80 60 118 160 112 260C106 360 60 410 0 410C-60 410 -106 360 -112 260C-118 160 -80 60 0 40z",
      coat,
    ) +
    shape("M0 90C44 110 60 190 56 270Q46 350 0 360Q-46 350 -56 270C-60 190 -44 110 0 90z", breast) +
    mirrored(
      fur("M84 140C140 190 152 300 108 376C84 350 76 240 84 140z", crest) +
        line("M104 210Q112 280 102 340M94 190Q96 260 92 310", crest[3], 3),
    ) +
    [-34, 0, 34]
      .map((turn) =>
        put(
          `rotate(${turn} 0 -60)`,
          line("M0 -80V-158", gold[2], 6) + disc(0, -164, 13, lit(crest[0], crest[1], crest[2]), edge(3)),
        ),
      )
      .join("") +
    fur("M0 -96C60 -96 88 -50 84 0C80 56 44 78 0 78C-44 78 -80 56 -84 0C-88 -50 -60 -96 0 -96z", coat) +
    mirrored(oval(44, 10, 28, 32, breast)) +
    eyes("#d08a2a") +
    shape("M-18 26Q0 14 18 26L0 66z", lit(gold[0], gold[1], gold[2]), edge(3)) +
    line("M-12 36Q0 44 12 36", gold[3], 3) +
    mirrored(line("M30 408V430M30 430L14 438M30 430L44 440", gold[2], 8))
  );
}

const birds: readonly [words: RegExp, coat: Ramp, breast: string, crest: Ramp][] = [
  [/雕|蝠/, clay, paper[0], night],
];

/** An animal around the middle of its face; sitting, it reaches down to 420. */
export function beast(name: string, seed: string): string {
  const roll = dice(`beast${seed}`);
  const winged = birds.find(([words]) => words.test(name));
  if (winged) return bird(winged[1], winged[2], winged[3]);
  const build = builds.find(([words]) => words.test(name))?.[1] ?? pick(builds, roll())[1];
  return mammal(build, pick([cinnabar, jade, sky, plum], roll()));
}
