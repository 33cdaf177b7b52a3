// What grows on heads, or was put there. Ears and horns stand behind the face, crowns before it.
import { stoneEdge, stoneLine } from "../boulders";
import { disc, line, lit, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { form } from "../people/light";
import { mirrored, painted } from "./Wild";

/** Something on a head; `before` puts it in front of the face instead of behind it. */
interface Crest {
  draw(coat: Ramp, second: Ramp): string;
  before?: true;
}

const { gold, leaf } = ramps;
const inner: Ramp = ["#f7b8a0", "#e08a7a", "#c86a5a", "#7a3a34"];
const both = (one: string) => one + mirrored(one);

const antler = "M34 -84Q44 -140 86 -168M48 -124Q34 -156 44 -182M66 -152Q96 -146 116 -164";

export const crests = {
  roundEars: {
    draw: (coat) =>
      both(
        form(
          8,
          disc(88, -80, 35, painted(coat), stoneEdge(4)) + disc(90, -75, 20, painted(inner), stoneEdge(2.6)),
        ),
      ),
  },
  pointedEars: {
    draw: (coat) =>
      both(
        form(8, shape("M30 -78L98 -158Q122 -96 96 -30z", painted(coat), stoneEdge(4))) +
          shape("M56 -82L94 -130Q106 -92 88 -52z", painted(inner), stoneEdge(2.6)),
      ),
  },
  leafEars: {
    draw: (coat) =>
      both(
        form(8, shape("M66 -62Q124 -116 168 -92Q158 -40 86 -22z", painted(coat), stoneEdge(4))) +
          shape("M88 -58Q126 -92 150 -84Q140 -54 94 -38z", painted(inner), stoneEdge(2.6)),
      ),
  },
  batEars: {
    draw: (coat) =>
      both(
        form(8, shape("M22 -76Q60 -190 132 -196Q150 -100 96 -24z", painted(coat), stoneEdge(4))) +
          shape("M52 -80Q82 -158 124 -170Q128 -100 92 -48z", painted(inner), stoneEdge(2.6)) +
          line("M70 -80Q92 -120 116 -150M84 -66Q106 -92 120 -118", inner[3], 3, 'opacity=".5"'),
      ),
  },
  antlers: {
    draw: (_, second) =>
      both(line(antler, stoneLine, 23) + line(antler, second[2], 15) + line(antler, second[0], 6)),
  },
  horns: {
    draw: (_, second) =>
      both(
        form(7, shape("M44 -78Q58 -140 118 -158Q104 -108 92 -56z", painted(second), stoneEdge(4))) +
          line("M62 -104L88 -92M76 -126L100 -118", second[3], 4, 'opacity=".6"'),
      ),
  },
  feelers: {
    draw: (coat) =>
      both(
        line("M30 -84Q48 -160 110 -172", stoneLine, 14) +
          line("M30 -84Q48 -160 110 -172", coat[1], 7) +
          disc(112, -172, 15, round("#fff6c0", gold[1], gold[3]), stoneEdge()),
      ),
  },
  /** Flames, feathers or petals all around. */
  mane: {
    draw: (_, second) =>
      Array.from({ length: 13 }, (_, i) =>
        put(
          `rotate(${i * 23 - 138})`,
          form(7, shape("M-34 -72Q-36 -132 6 -162Q0 -130 34 -74z", painted(second), stoneEdge(3.4))) +
            line("M-4 -96Q-4 -124 2 -142", second[3], 3, 'opacity=".5"'),
        ),
      ).join(""),
  },
  spikes: {
    draw: (_, second) =>
      [-52, -26, 0, 26, 52]
        .map((turn) =>
          put(`rotate(${turn})`, form(6, shape("M-20 -84L0 -152L20 -84z", painted(second), stoneEdge(3.4)))),
        )
        .join(""),
  },
  twigs: {
    before: true,
    draw: () => {
      const stems = [
        [-66, -82, -34, 1],
        [-28, -96, -14, 1.15],
        [14, -100, 4, 1.3],
        [54, -94, 20, 1.1],
        [86, -76, 40, 0.9],
      ].map(([x, y, turn, scale]) =>
        put(
          `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
          line("M0 10V-44M0 -18L-14 -36M0 -26L13 -42", stoneLine, 13),
          line("M0 10V-44M0 -18L-14 -36M0 -26L13 -42", "#c98a52", 6.5),
        ),
      );
      const leaves = Array.from({ length: 11 }, (_, i) => {
        const at = (i - 5) / 5;
        return put(
          `translate(${at * 100 + 6} ${-78 - 26 * (1 - at * at)}) rotate(${at * 60 + (i % 2 ? 24 : -24)})`,
          shape("M0 12Q-17 0 0 -24Q17 0 0 12z", lit("#e8f58a", `${leaf[1]}@45`, leaf[2]), stoneEdge(2.8)),
          line("M0 8V-14", leaf[3], 2),
        );
      });
      const berries = [
        [-56, -90],
        [0, -108],
        [54, -98],
      ].map(
        ([x = 0, y = 0]) =>
          disc(x, y, 10, round("#ffc0a0", "#e83a30@45", "#961420"), stoneEdge(2.8)) +
          disc(x - 3, y - 4, 3, "#fff"),
      );
      return form(5, stems.join("")) + form(5, leaves.join("")) + berries.join("");
    },
  },
  crown: {
    before: true,
    draw: (_, second) =>
      put(
        "translate(2 -84)",
        form(
          8,
          shape(
            "M-72 14L-86 -52L-46 -24L-24 -72L0 -30L24 -72L46 -24L86 -52L72 14Q0 34 -72 14z",
            painted(second),
            stoneEdge(4),
          ),
        ),
        line("M-66 4Q0 22 66 4", second[3], 5, 'opacity=".6"'),
        ...[-86, -24, 24, 86].map((x) =>
          disc(x, x * x > 2000 ? -54 : -74, 9, round("#ffffff", "#ff8a7a@45", "#b01c2b"), stoneEdge(2.6)),
        ),
        disc(0, -4, 13, round("#e6fff0", "#5fd6a2@45", "#1f7a63"), stoneEdge()),
      ),
  },
  /** Against the sun. */
  hat: {
    before: true,
    draw: () =>
      put(
        "translate(0 -80) rotate(-5)",
        form(
          9,
          oval(0, 6, 138, 28, lit("#fff0b0", "#e8b85a@45", "#a8702a"), stoneEdge(4)) +
            shape(
              "M-92 2Q-20 -98 0 -102Q20 -98 92 2Q0 24 -92 2z",
              lit("#fff6c8", "#eec468@45", "#b07a30"),
              stoneEdge(4),
            ),
        ),
        line("M-60 -22Q0 -4 60 -22M-36 -54Q0 -42 36 -54M0 -98V10", "#a8702a", 4, 'opacity=".6"'),
      ),
  },
} satisfies Record<string, Crest>;
