// What grows by the water, and what drifts on it.
import { dice, disc, glow, line, lit, mix, oval, put, shape } from "../draw";

const each = <T>(list: readonly T[], draw: (one: T) => string) => list.map(draw).join("");

/** A lotus in flower; (x, y) is its heart. */
export const lotus = (x: number, y: number, scale: number, stem = 26) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    line(`M0 ${stem}Q3 ${stem / 2} 0 0`, "#3f7a58", 3.6),
    each(
      [
        [-62, 0.9],
        [62, 0.9],
        [-36, 1],
        [36, 1],
        [0, 1.08],
      ],
      ([turn, size]) =>
        put(
          `rotate(${turn} 0 0) scale(${size})`,
          shape(
            "M0 2C-12 -8 -10 -24 0 -34C10 -24 12 -8 0 2z",
            lit("#fffafa", "#ffc2cc@45", "#e8708e"),
            'stroke="#a23c62" stroke-width="1.5" stroke-linejoin="round"',
          ),
        ),
    ),
    shape(
      "M-15 -2Q0 8 15 -2Q10 -14 0 -15Q-10 -14 -15 -2z",
      lit("#ffe4e6", "#f597ac"),
      'stroke="#a23c62" stroke-width="1.5"',
    ),
  );

export const lotusLeaf = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    oval(0, 0, 56, 17, lit("#7fb09a", "#2f6a70@45", "#173a56"), 'stroke="#0e2440" stroke-width="1.6"'),
    line("M0 2L-42 -8M0 2L-14 -14M0 2L30 -13M0 2L50 4", "#a8d0b8", 1.6, 'opacity=".6"'),
  );

/** A paper lamp on the water, with its light below. */
export const waterLamp = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    disc(0, -8, 70, glow("#ffb45a80", "#ff9a3a24@50", "#ff9a3a00")),
    line("M-16 12h32M-10 20h20M-14 28h26M-5 37h12", "#ffcf86", 3.4, 'opacity=".75"'),
    each(
      [
        [-30, 0.86],
        [30, 0.86],
        [0, 1],
      ],
      ([turn, size]) =>
        put(
          `rotate(${turn} 0 6) scale(${size})`,
          shape(
            "M0 8C-13 0 -12 -14 0 -24C12 -14 13 0 0 8z",
            lit("#fff6e0", "#ffb59a", "#e8607a"),
            'stroke="#8f2f4a" stroke-width="1.6"',
          ),
        ),
    ),
    disc(0, -8, 7, "#fffbe0"),
    shape(
      "M-24 2Q0 16 24 2Q18 13 0 14Q-18 13 -24 2z",
      lit("#ffd0c0", "#e8607a"),
      'stroke="#8f2f4a" stroke-width="1.6"',
    ),
  );

/** Bunches of wisteria that hang from (x, y). */
export function wisteria(x: number, y: number, scale: number, seed: string): string {
  const roll = dice(seed);
  const bunch = ([bx = 0, by = 0, long = 0]: readonly number[]) => {
    const blossoms: string[] = [line(`M${bx} ${by}q4 ${long * 0.5} 0 ${long}`, "#5b7a48", 2.4)];
    for (let down = 6; down < long; down += 7) {
      const wide = 17 * (1 - down / long) ** 0.6 + 2;
      const tone = down / long;
      const petal = lit(
        mix("#ffffff", "#f2dcff", tone),
        mix("#c9a2ee", "#a374d8", tone),
        mix("#8a5cc4", "#5f3a9c", tone),
      );
      for (const side of [-1, 0, 1]) {
        const [px, py] = [bx + side * wide * 0.8 + roll() * 5 - 2.5, by + down + roll() * 5];
        blossoms.push(oval(px, py, 6.4, 5.4, petal, 'stroke="#4b2a78" stroke-width=".9"'));
      }
    }
    return blossoms.join("");
  };
  const leaf = () =>
    put(
      `translate(${roll() * 190 - 90} ${roll() * 22 - 12}) rotate(${roll() * 120 - 60})`,
      shape(
        "M0 0Q9 10 0 30Q-9 10 0 0z",
        lit("#cfe49a", "#7da354", "#47703c"),
        'stroke="#2c4a2c" stroke-width="1.2"',
      ),
    );
  return put(
    `translate(${x} ${y}) scale(${scale})`,
    each(
      [
        [-76, 2, 74],
        [-42, 4, 108],
        [-8, 0, 84],
        [28, 4, 126],
        [62, 0, 92],
        [92, 2, 58],
      ],
      bunch,
    ),
    Array.from({ length: 9 }, leaf).join(""),
  );
}
