// Hats against cold and iron.
import { line, lit, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { add, brush, corner, first, last, open, type Point, radians, smooth } from "../curves";
import type { Head } from "../Head";
import { band, cap, hanging, locks, pearl, strand } from "../hair";
import { cloth, dark, form, merged, paint, rim } from "../light";
import type { Headdress } from "./Headdress";
import { standing } from "./standing";

const { gold, cinnabar, paper, silver } = ramps;
const fur: Ramp = ["#e9cfa6", "#b98a58", "#7c5230", "#43291a"];

const tuft = ([x, y]: Point, radius: number, turn: number) =>
  smooth(
    Array.from({ length: 7 }, (_, i): Point => {
      const angle = (i / 7) * Math.PI * 2 + turn;
      const reach = radius * (i % 2 ? 1 : 0.88);
      return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
    }),
  );

/** A roll of fur around the head. */
const furRoll = (head: Head, v: number) =>
  form(
    9,
    merged(
      head
        .ring(v, 57, 55, -3, 92, 10)
        .flatMap((at, i) => [tuft(at, 15 + (i % 2) * 2, i), tuft(add(at, [4, 7]), 12, i)]),
      cloth(fur),
      dark(fur),
      3,
    ),
  ) +
  head
    .ring(v, 57, 55, -3, 84, 14)
    .map((at, i) => {
      const y = (i % 3) * 5;
      return shape(
        brush([add(at, [-4, y - 9]), add(at, [0, y - 2]), add(at, [-1, y + 5])], 3.4, 0),
        i % 2 ? fur[0] : fur[3],
        'opacity=".5"',
      );
    })
    .join("");

/** Fur around a felt cap, a feather, thin plaits. */
export const furCap: Headdress = (head, { hair, hat, jewel }) => {
  const { near } = head;
  const [low, high] = [head.ring(-44, 54, 53, -4), head.ring(-72, 42, 40, -8)];
  const tip = head.see(0, -112, -12);
  const felt = smooth([corner(first(low)), first(high), corner(tip), last(high), corner(last(low))]);
  const from = head.see(near * 36, -62, 30);
  const feather = smooth([
    corner(from),
    add(from, [near * 6, -34]),
    corner(add(from, [near * 26, -78])),
    add(from, [near * 24, -38]),
  ]);
  const thinPlait = (side: 1 | -1) =>
    locks(
      head,
      hair,
      strand(
        [2, 5.5, 5.5, 1],
        [side * 43, -32],
        [side * 51, 14, 6],
        [side * 46, 50, 12],
        [side * 50, 84, 16],
      ),
    ) +
    [
      [51, 14, 6],
      [48, 32, 9],
      [46, 50, 12],
    ]
      .map(([a = 0, v = 0, z = 0]) => {
        const [x, y] = head.see(near * side * a, v, z);
        return line(`M${x - 5} ${y - 2}l9 4`, jewel[1], 3);
      })
      .join("");
  return {
    behind: locks(head, hair, strand([24, 22, 3], [20, 0, -50], [30, 50, -46], [34, 92, -40])),
    over:
      cap(head, hair, { bare: -3, temple: 20 }) +
      thinPlait(1) +
      thinPlait(-1) +
      form(9, shape(felt, paint(hat), rim(hat))) +
      shape(brush([tip, head.see(8, -80, 34), head.see(10, -56, 46)], 4, 0.4, 0.6), gold[1]) +
      pearl(add(tip, [0, -2]), 7, jewel) +
      furRoll(head, -44) +
      form(4, shape(feather, lit("#ffffff", paper[1], paper[2]), rim(paper, 2.2))) +
      shape(brush([from, add(from, [near * 13, -34]), add(from, [near * 24, -70])], 2.6), paper[3]),
  };
};

/** An iron helmet with a spike, a plume and a guard for the neck. */
export const helmet: Headdress = (head, { hair, hat, jewel }) => {
  const { near, far } = head;
  const tip = head.see(0, -100, -10);
  const bowl = standing(
    head,
    [
      [-28, 57, 56, -3],
      [-54, 56, 54, -5],
      [-78, 40, 38, -8],
      [-94, 10, 10, -10],
    ],
    (ring) => [first(ring), tip, last(ring)],
  );
  const guard = (side: 1 | -1) =>
    smooth([
      corner(head.see(side * 55, -34, 4)),
      head.see(side * 62, 6, -2),
      corner(head.see(side * 66, 52, -6)),
      head.see(side * 50, 60, -20),
      corner(head.see(side * 40, 56, -40)),
      corner(head.see(side * 46, -30, -34)),
    ]);
  const plates = (side: 1 | -1) =>
    form(7, shape(guard(side), paint(hat), rim(hat))) +
    [-8, 14, 36]
      .map((v) =>
        line(
          open([head.see(side * 58, v, 2), head.see(side * 54, v + 5, -22), head.see(side * 44, v + 4, -38)]),
          hat[3],
          2.4,
        ),
      )
      .join("");
  return {
    behind:
      hanging(tip, near, cinnabar, [3, 9, 11, 0.5], [10, -48], [48, -58], [80, -22]) +
      hanging(tip, near, cinnabar, [3, 7, 8, 0.5], [8, -34], [36, -36], [58, 2]) +
      plates(far),
    over:
      cap(head, hair, { temple: 20 }) +
      plates(near) +
      form(11, shape(bowl, paint(hat), rim(hat, 3))) +
      [-40, 40]
        .map((angle) => {
          const at = (v: number, radius: number) =>
            head.see(radius * Math.sin(radians(angle)), v, -4 + radius * Math.cos(radians(angle)));
          return shape(
            brush([tip, at(-74, 42), at(-50, 55), at(-32, 57)], 3, 0.3, 0.4),
            hat[3],
            'opacity=".5"',
          );
        })
        .join("") +
      band(head, gold, -30, 13, jewel) +
      shape(brush([add(tip, [0, 8]), add(tip, [0, -18])], 11, 1, 0), paint(silver), rim(gold, 2)),
  };
};
