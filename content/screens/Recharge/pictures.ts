import { at, blur, box, disc, down, edge, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { ingot } from "../../art/motifs/money";
import { make } from "../../art/parts/Part";

const { gold, cinnabar, wood, jade } = ramps;
const [width, height] = [200, 150];

/** A heap of ingots: the number in each row, from the lowest up. */
function heap(rows: readonly number[], floor: number, size: number): string {
  return rows
    .flatMap((count, row) =>
      Array.from({ length: count }, (_, i) =>
        at(
          width / 2 + (i - count / 2) * size * 0.9 - size * 0.05,
          floor - size * 0.86 - row * size * 0.44,
          size / 100,
          ingot(gold),
        ),
      ),
    )
    .join("");
}

const shadow = (rx: number) => oval(width / 2, 138, rx, 9, "#04101c", `opacity=".55" ${blur(4)}`);

const tray = (): string =>
  shape("M22 112H178L164 138H36z", lit(cinnabar[1], cinnabar[2], cinnabar[3]), edge(2.4)) +
  box(16, 106, 168, 12, 5, lit(gold[0], gold[1], gold[2]), edge(2));

/** A chest of gold, whose open lid stands behind its contents. */
function coffer(body: readonly string[], heaped: string): string {
  return (
    shape("M22 70L34 18Q100 4 166 18L178 70z", down(...body.slice(1)), edge(2.6)) +
    shape("M32 66L42 26Q100 14 158 26L168 66z", down("#2a0f0a", "#4c2214")) +
    heaped +
    box(18, 84, 164, 54, 6, lit(...body), edge(2.6)) +
    [36, 146].map((x) => box(x, 84, 14, 54, 2, lit(gold[0], gold[1], gold[3]), edge(1.6))).join("") +
    box(16, 80, 168, 11, 4, lit(gold[0], gold[1], gold[2]), edge(2)) +
    disc(100, 100, 13, lit(gold[0], gold[1], gold[3]), edge(2)) +
    disc(100, 98, 3.4, wood[3]) +
    box(98.6, 98, 2.8, 8, 1, wood[3])
  );
}

/** What a pack of gold looks like, the dearest last. */
const packs: readonly string[] = [
  shadow(46) + heap([1], 140, 84),
  shadow(76) + heap([2, 1], 140, 68),
  shadow(84) + heap([3, 2, 1], 140, 54),
  shadow(84) + heap([4, 3, 2], 118, 40) + tray(),
  shadow(88) + coffer([wood[0], wood[1], wood[2], wood[3]], heap([4, 3, 2], 100, 38)),
  shadow(94) +
    coffer([jade[0], jade[1], jade[2], jade[3]], heap([5, 4, 3, 1], 104, 34)) +
    put("translate(-72 2)", heap([1], 142, 44)) +
    put("translate(74 2)", heap([1], 142, 44)),
];

export default Object.fromEntries(
  packs.map((drawn, i) => [`CZ_zuanshi${i + 1}`, make(width, height, drawn)]),
);
