// Hair and what is worn on it: a layer behind the head and a layer over the brow.
import { at, disc, edge, line, lit, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { signs } from "../motifs/signs";
import type { ManHead, Person, WomanHead } from "./Person";

const { gold, silver, cinnabar, wood, clay, jade } = ramps;

const mirrored = (body: string) => body + put("scale(-1 1)", body);
const rim = (ramp: Ramp) => `stroke="${ramp[3]}" stroke-width="2.6" stroke-linejoin="round"`;
const lock = (d: string, ramp: Ramp) => shape(d, lit(ramp[0], `${ramp[1]}@28`, ramp[2]), rim(ramp));
const strands = (d: string, ramp: Ramp) => line(d, ramp[0], 2.2, 'opacity=".55"');
const flower = (x: number, y: number, size: number, ramp: Ramp) =>
  at(x - size / 2, y - size / 2, size / 100, signs.plum(ramp));
const tassel = (x: number, y: number, length: number, ramp: Ramp) =>
  line(`M${x} ${y}v${length}`, gold[2], 2.5) +
  [0.45, 0.75, 1]
    .map((t, i) =>
      disc(
        x,
        y + length * t,
        i === 2 ? 5 : 3.4,
        round("#fff", ramp[0], ramp[1]),
        `stroke="${ramp[3]}" stroke-width="1.2"`,
      ),
    )
    .join("");

const fringe = (ramp: Ramp) =>
  lock(
    "M-66 -30Q-70 -92 0 -100Q70 -92 66 -30Q58 -40 52 -54Q46 -38 34 -50Q26 -34 14 -50Q6 -34 -6 -50Q-16 -34 -26 -50Q-36 -38 -46 -52Q-56 -42 -66 -30z",
    ramp,
  ) + strands("M-44 -62Q-34 -86 -8 -94M-12 -60Q-8 -80 0 -94M22 -60Q20 -82 8 -94M46 -62Q38 -84 18 -94", ramp);

/** Hair drawn back from a middle parting, with wings over the temples. */
const parted = (ramp: Ramp) =>
  lock(
    "M0 -86C-30 -84 -60 -52 -68 2Q-72 24 -80 34C-100 -56 -70 -132 0 -132C70 -132 100 -56 80 34Q72 24 68 2C60 -52 30 -84 0 -86z",
    ramp,
  ) +
  mirrored(
    strands("M6 -92C36 -92 66 -62 74 -10M8 -102C44 -104 76 -70 82 -14M10 -114C48 -116 80 -82 86 -24", ramp),
  );

/** Hair combed up smoothly into a knot or under a hat. */
const combed = (ramp: Ramp) =>
  lock(
    "M0 -80C-40 -78 -62 -54 -68 -18L-74 8C-94 -50 -76 -128 0 -128C76 -128 94 -50 74 8L68 -18C62 -54 40 -78 0 -80z",
    ramp,
  ) + mirrored(strands("M8 -84Q20 -104 6 -124M24 -80Q40 -100 26 -120M42 -70Q60 -90 48 -110", ramp));

const sideLocks = (ramp: Ramp, length: number) =>
  mirrored(
    lock(`M70 -6Q86 30 82 ${length * 0.5}Q80 ${length * 0.8} 68 ${length}Q72 ${length * 0.5} 66 20z`, ramp),
  );

const knot = (ramp: Ramp, y = -140, size = 30) =>
  lock(
    `M${-size} ${y + 18}Q${-size - 8} ${y - size} 0 ${y - size}Q${size + 8} ${y - size} ${size} ${y + 18}z`,
    ramp,
  ) + strands(`M${-size * 0.5} ${y + 8}Q${-size * 0.4} ${y - size * 0.6} 0 ${y - size * 0.7}`, ramp);

interface Layers {
  back: (person: Person) => string;
  front: (person: Person) => string;
}

const nothing = () => "";

const women: Record<WomanHead, Layers> = {
  loops: {
    back: ({ hair }) =>
      mirrored(
        line("M14 -124C20 -190 70 -214 84 -176C94 -148 60 -128 34 -120", hair[3], 27) +
          line("M14 -124C20 -190 70 -214 84 -176C94 -148 60 -128 34 -120", hair[1], 21) +
          line("M20 -134C28 -186 66 -204 78 -176", hair[0], 3, 'opacity=".6"'),
      ),
    front: ({ hair, jewel }) =>
      parted(hair) +
      sideLocks(hair, 110) +
      shape("M-32 -122Q0 -152 32 -122Q0 -108 -32 -122z", lit(...gold), edge(2.4)) +
      disc(0, -126, 7, round(...jewel), edge(1.8)) +
      mirrored(flower(62, -112, 34, jewel) + tassel(74, -96, 46, jewel)),
  },
  bun: {
    back: ({ hair }) => knot(hair, -142, 40),
    front: ({ hair, jewel }) =>
      parted(hair) +
      sideLocks(hair, 84) +
      line("M-62 -152L62 -128", wood[3], 8) +
      line("M-62 -152L62 -128", gold[1], 4.5) +
      flower(-46, -126, 46, jewel) +
      flower(-72, -104, 30, jewel) +
      tassel(64, -126, 52, jewel),
  },
  coil: {
    back: ({ hair }) =>
      lock("M-58 -116C-80 -190 -6 -216 40 -186C84 -156 50 -112 30 -110z", hair) +
      strands("M-44 -126C-52 -178 0 -198 34 -176M-28 -126C-30 -164 0 -178 26 -164", hair),
    front: ({ hair, jewel }) =>
      parted(hair) +
      sideLocks(hair, 130) +
      shape("M-56 -108C-30 -136 30 -136 56 -108Q0 -124 -56 -108z", lit(...gold), edge(2.2)) +
      [-34, -12, 12, 34]
        .map((x) => disc(x, -121 + Math.abs(x) * 0.12, 4.5, round(...jewel), edge(1.4)))
        .join("") +
      flower(58, -98, 40, jewel),
  },
  twins: {
    back: ({ hair }) =>
      mirrored(
        disc(66, -112, 32, lit(hair[0], `${hair[1]}@28`, hair[2]), rim(hair)) +
          strands("M48 -120Q60 -138 82 -126M52 -108Q66 -122 86 -110", hair),
      ),
    front: ({ hair, jewel, age }) =>
      lock(
        "M0 -96C-34 -90 -50 -66 -66 -52Q-74 -20 -78 20C-100 -60 -66 -130 0 -130C66 -130 100 -60 78 20Q74 -20 66 -52C50 -66 34 -90 0 -96z",
        hair,
      ) +
      (age === "child"
        ? lock("M-40 -96Q-18 -44 -6 -54Q-2 -70 0 -58Q8 -44 18 -58Q32 -60 40 -96z", hair)
        : sideLocks(hair, 100)) +
      mirrored(
        line("M50 -92Q64 -82 78 -84", wood[3], 11) +
          line("M50 -92Q64 -82 78 -84", jewel[1], 7) +
          line("M64 -84L60 -46M68 -84L74 -44", jewel[1], 5),
      ),
  },
  phoenix: {
    back: ({ hair }) => knot(hair, -150, 52),
    front: ({ hair, jewel }) =>
      parted(hair) +
      sideLocks(hair, 120) +
      mirrored(
        shape(
          "M8 -128C40 -150 58 -196 104 -204C92 -186 100 -176 112 -168C90 -164 92 -150 98 -142C76 -146 62 -126 44 -114z",
          lit(...gold),
          edge(2.2),
        ) +
          line("M26 -126Q56 -140 84 -184M36 -120Q64 -134 90 -160", gold[3], 1.8) +
          tassel(78, -126, 74, jewel),
      ) +
      shape("M0 -204Q24 -166 22 -126Q0 -108 -22 -126Q-24 -166 0 -204z", lit(...gold), edge(2.4)) +
      disc(0, -146, 12, round(...jewel), edge(2)) +
      disc(0, -122, 6, round(...cinnabar), edge(1.6)),
  },
  long: {
    back: ({ hair }) =>
      lock("M-80 -40C-104 80 -110 220 -84 320Q0 352 84 320C110 220 104 80 80 -40z", hair) +
      knot(hair, -138, 26),
    front: ({ hair, jewel }) =>
      parted(hair) +
      sideLocks(hair, 170) +
      shape("M-28 -130Q0 -148 28 -130L22 -120Q0 -130 -22 -120z", lit(...silver), edge(2)) +
      flower(44, -116, 40, jewel) +
      flower(68, -96, 26, jewel),
  },
};

const men: Record<ManHead, Layers> = {
  crown: {
    back: ({ hair }) =>
      knot(hair, -142, 26) + lock("M-66 -20C-80 60 -74 130 -60 170H60C74 130 80 60 66 -20z", hair),
    front: ({ hair, trim }) =>
      combed(hair) +
      sideLocks(hair, 70) +
      line("M-60 -142H60", wood[3], 8) +
      line("M-60 -142H60", gold[1], 4.5) +
      shape(
        "M-32 -124L-38 -164Q-18 -158 -14 -176Q0 -190 14 -176Q18 -158 38 -164L32 -124Q0 -114 -32 -124z",
        lit(...gold),
        edge(2.6),
      ) +
      disc(0, -144, 9, round(...trim), edge(2)),
  },
  cloth: {
    back: ({ robe }) =>
      mirrored(
        shape("M40 -120L96 -90L104 40L78 60Q84 -30 50 -80z", lit(robe[1], robe[2], robe[3]), edge(2.4)),
      ),
    front: ({ hair, robe, trim }) =>
      combed(hair) +
      shape(
        "M-74 -62C-80 -120 -62 -176 -50 -186Q0 -202 50 -186C62 -176 80 -120 74 -62Q0 -108 -74 -62z",
        lit(robe[1], robe[2], robe[3]),
        edge(2.8),
      ) +
      shape("M-76 -58Q0 -106 76 -58V-76Q0 -124 -76 -76z", lit(trim[0], trim[1], trim[2]), edge(2.4)) +
      line("M-36 -178Q-46 -140 -44 -106M36 -178Q46 -140 44 -106", robe[3], 2, 'opacity=".5"') +
      shape("M-13 -96L0 -108L13 -96L0 -82z", lit(...jade), edge(2.2)),
  },
  official: {
    back: () =>
      mirrored(
        shape(
          "M60 -88Q110 -104 176 -92Q186 -78 174 -68Q110 -64 60 -70z",
          lit("#5d5663", "#2c2733", "#15121a"),
          `stroke="${gold[2]}" stroke-width="2.5"`,
        ),
      ),
    front: ({ hair, jewel }) =>
      combed(hair) +
      shape(
        "M-56 -110C-58 -180 -36 -202 0 -202C36 -202 58 -180 56 -110z",
        lit("#6b6472", "#332d3b@40", "#15121a"),
        edge(2.8),
      ) +
      shape(
        "M-78 -50C-80 -100 -62 -134 0 -134C62 -134 80 -100 78 -50Q0 -100 -78 -50z",
        lit("#6b6472", "#332d3b@40", "#15121a"),
        edge(2.8),
      ) +
      line("M-77 -54Q0 -104 77 -54", gold[1], 5) +
      shape("M-14 -102L0 -116L14 -102L0 -86z", round(...jewel), edge(2.2)),
  },
  cap: {
    back: nothing,
    front: ({ hair, robe, trim }) =>
      combed(hair) +
      shape(
        "M-76 -52C-82 -120 -48 -164 0 -168C48 -164 82 -120 76 -52Q0 -98 -76 -52z",
        lit(robe[1], robe[2], robe[3]),
        edge(2.8),
      ) +
      line("M0 -166V-80M-6 -164Q-44 -140 -42 -72M6 -164Q44 -140 42 -72", robe[3], 2.4, 'opacity=".6"') +
      shape("M-78 -46Q0 -94 78 -46V-66Q0 -114 -78 -66z", lit(trim[0], trim[1], trim[2]), edge(2.4)) +
      disc(0, -170, 9, round(...cinnabar), edge(2.4)) +
      disc(0, -88, 8, round(...jade), edge(2)),
  },
  straw: {
    back: nothing,
    front: ({ hair }) =>
      combed(hair) +
      shape(
        "M-146 -50Q-70 -86 0 -178Q70 -86 146 -50Q74 -92 0 -92Q-74 -92 -146 -50z",
        lit(gold[0], "#e8bd6c@40", "#a9732f"),
        edge(3),
      ) +
      line(
        "M0 -170Q-30 -120 -98 -72M0 -170Q-14 -120 -46 -84M0 -170V-94M0 -170Q14 -120 46 -84M0 -170Q30 -120 98 -72M-60 -108Q0 -128 60 -108M-96 -76Q0 -112 96 -76",
        clay[2],
        2,
        'opacity=".6"',
      ),
  },
  band: {
    back: ({ hair }) =>
      lock("M-10 -130C60 -200 150 -160 134 -40C130 10 110 40 96 60C106 -20 90 -90 20 -100z", hair) +
      strands("M20 -130C80 -176 130 -130 122 -40M30 -118C80 -150 116 -110 112 -40", hair),
    front: ({ hair, robe, jewel }) =>
      combed(hair) +
      lock("M-52 -104Q-62 -64 -72 -44Q-46 -60 -34 -92M30 -110Q36 -70 66 -46Q60 -80 50 -106z", hair) +
      shape("M-78 -42Q0 -86 78 -42V-60Q0 -106 -78 -60z", lit(robe[1], robe[2], robe[3]), edge(2.4)) +
      disc(0, -84, 9, round(...jewel), edge(2)),
  },
  tuft: {
    back: nothing,
    front: ({ hair, jewel }) =>
      lock(
        "M0 -96C-40 -92 -62 -70 -74 -20C-96 -70 -60 -128 0 -128C60 -128 96 -70 74 -20C62 -70 40 -92 0 -96z",
        hair,
      ) +
      lock("M-34 -98Q-16 -48 -4 -58Q4 -44 14 -58Q28 -58 36 -98z", hair) +
      knot(hair, -138, 22) +
      line("M-24 -124H24", wood[3], 12) +
      line("M-24 -124H24", jewel[1], 8),
  },
};

const layersOf = ({ head }: Person): Layers =>
  head in men ? men[head as ManHead] : women[head as WomanHead];

export const hairBehind = (person: Person) => layersOf(person).back(person);
export const hairOver = (person: Person) =>
  (person.fringe && person.sex === "woman" && person.age !== "child" ? fringe(person.hair) : "") +
  layersOf(person).front(person);
