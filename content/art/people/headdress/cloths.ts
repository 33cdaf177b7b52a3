// Cloths and bands, for those who work and fight.
import { disc, line, lit, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { add, brush, corner, first, last, type Point, smooth, tube } from "../curves";
import type { Head } from "../Head";
import { band, blossom, cap, combed, hanging, knot, locks, parted, pin, plait, strand } from "../hair";
import { form, paint, rim } from "../light";
import type { Headdress } from "./Headdress";

const { gold, jade, clay, cinnabar } = ramps;

/** A cloth drawn over the skull and tied behind it. */
function scarf(head: Head, ramp: Ramp): string {
  const { near, far } = head;
  const front = head.brow(-33, 6);
  const ordered = near < 0 ? front : front.toReversed();
  const half = head.half(-20) + 5;
  const outline = smooth([
    corner(first(ordered)),
    head.skull(-14, near, 8),
    head.skull(-36, near, 10),
    head.skull(-56, near, 9),
    head.see(0, -80, -12),
    head.skull(-56, far, 8),
    head.skull(-40, far, 8),
    corner(last(ordered)),
    ...ordered.slice(1, -1).toReversed(),
  ]);
  const folds = [-0.5, 0.1, 0.6]
    .map((share) => {
      const a = near * half * share;
      const fold = [
        head.see(a, -37, 44 * Math.sqrt(1 - share * share)),
        head.see(a * 0.9, -58, 30),
        head.see(near * 30, -50, -30),
      ];
      return shape(brush(fold, 3, 0.2), ramp[3], 'opacity=".4"');
    })
    .join("");
  return form(10, shape(outline, paint(ramp), rim(ramp))) + folds;
}

/** The ends of a scarf behind the head. */
const scarfEnds = (head: Head, ramp: Ramp) => {
  const from = head.see(head.near * 30, -8, -56);
  return [
    [40, 34],
    [24, 50],
  ]
    .map(([a = 0, y = 0]) =>
      form(
        5,
        shape(
          tube([from, add(from, [head.near * 18, y * 0.4]), add(from, [head.near * a, y])], [4, 9, 12]),
          paint(ramp),
          rim(ramp, 2.4),
        ),
      ),
    )
    .join("");
};

/** A neat scarf over a low knot. */
export const kerchief: Headdress = (head, { hair, hat, band: edge }) => ({
  behind: knot(head.see(head.near * 14, 8, -62), 22, 20, hair) + scarfEnds(head, hat),
  over:
    cap(head, hair, { bare: 2, thick: 3, temple: 20 }) +
    locks(
      head,
      hair,
      strand([5, 8, 0.5], [-8, -40], [-24, -30], [-36, -12]),
      strand([5, 9, 0.5], [-4, -40], [16, -34], [34, -14]),
      strand([1, 5.5, 0.5], [42, -34], [47, 10], [45, 46, 6]),
    ) +
    scarf(head, hat) +
    band(head, edge, -34, 8),
});

/** A scarf knotted over wild hair. */
export const outlawScarf: Headdress = (head, { hair, hat }) => ({
  behind:
    locks(
      head,
      hair,
      strand([12, 11, 0.5], [40, 10, -44], [66, 32, -44], [84, 46, -44]),
      strand([12, 11, 0.5], [30, 16, -50], [51, 46, -50], [60, 68, -50]),
      strand([12, 11, 0.5], [10, 20, -50], [26, 58, -50], [26, 88, -50]),
    ) + scarfEnds(head, hat),
  over:
    cap(head, hair, { bare: 2, thick: 3, temple: 20 }) +
    scarf(head, hat) +
    band(head, hat, -34, 8) +
    locks(head, hair, strand([6, 8, 0.5], [42, -14], [50, 14], [56, 36, 0])),
});

/** A flowered scarf and a braid over the shoulder. */
export const pickersScarf: Headdress = (head, { hair, hat, jewel, band: flower }) => {
  const { near } = head;
  const from = head.see(near * 46, 22, -14);
  const braid = [from, add(from, [near * 12, 32]), add(from, [near * 8, 62]), add(from, [-near * 6, 92])];
  return {
    behind: "",
    over:
      cap(head, hair, { thick: 5, temple: 26 }) +
      combed(head, hair, head.see(near * 26, -20, -56)) +
      locks(
        head,
        hair,
        strand([4, 9, 1], [0, -46], [24, -36], [42, -6]),
        strand([4, 8, 1], [0, -46], [-20, -38], [-38, -12]),
      ) +
      scarf(head, hat) +
      band(head, hat, -34, 8) +
      blossom(head.see(near * 46, -18, 14), 12, jewel) +
      blossom(head.see(near * 40, -4, 22), 8, flower, 30) +
      plait(braid, 10, hair, cinnabar),
  };
};

/** A rough knot and a twisted cloth. */
export const browCloth: Headdress = (head, { hair, band: ramp }) => {
  const { near } = head;
  const tied = head.see(near * 50, -34, -24);
  const top = head.see(0, -76, -30);
  const [upper, lower] = [head.ring(-40, 50, 51, -2), head.ring(-28, 50, 51, -2)];
  const twists = [1, 3, 5, 7]
    .map((i) => shape(brush([upper[i] as Point, lower[i + 1] as Point], 3), ramp[3], 'opacity=".6"'))
    .join("");
  const bow = smooth([
    corner(tied),
    add(tied, [near * 18, -14]),
    add(tied, [near * 26, -2]),
    corner(add(tied, [near * 8, 4])),
    add(tied, [near * 22, 16]),
    add(tied, [near * 10, 24]),
  ]);
  return {
    behind: "",
    over:
      cap(head, hair, { bare: -9, temple: 16 }) +
      combed(head, hair, top, -8) +
      knot(top, 17, 15, hair, near * 12) +
      hanging(add(top, [0, -8]), near, hair, [3, 5, 0.5], [16, -12], [28, -6]) +
      line(`M${top[0] - 13} ${top[1] + 10}q13 7 26 -1`, ramp[2], 5) +
      band(head, ramp, -34, 13) +
      twists +
      form(4, shape(bow, paint(ramp), rim(ramp, 2.4))),
  };
};

/** A band, loose hair and a high tail. */
export const bandAndTail: Headdress = (head, { hair, band: ramp }) => {
  const { near } = head;
  const top = head.see(0, -66, -46);
  const tied = head.see(near * 38, -30, -44);
  return {
    behind:
      hanging(top, near, hair, [10, 19, 17, 1], [40, -16], [68, 34], [62, 96]) +
      hanging(top, near, hair, [8, 14, 10, 1], [30, 0], [50, 44], [34, 92]) +
      hanging(tied, near, ramp, [4, 6, 6, 4], [24, 26], [30, 62], [54, 100]) +
      hanging(tied, near, ramp, [4, 6, 4], [14, 34], [34, 66]),
    over:
      cap(head, hair) +
      combed(head, hair, top) +
      band(head, ramp, -35, 12) +
      locks(
        head,
        hair,
        strand([5, 6, 0.5], [-10, -46], [-26, -36], [-30, -14]),
        strand([5, 7, 0.5], [4, -46], [22, -38], [32, -10]),
        strand([4, 5, 0.5], [38, -30], [46, 0], [42, 30]),
      ),
  };
};

/** Hair in a side knot with a rule through it, a lens on the brow. */
export const lens: Headdress = (head, { hair, band: ramp }) => {
  const { near } = head;
  const side = head.see(near * 30, -64, -34);
  const [x, y] = head.ring(-37, 52, 53, -2)[near < 0 ? 5 : 3] as Point;
  const glint = brush(
    [
      [x - 5, y + 1],
      [x - 2, y - 5],
      [x + 3, y - 6],
    ],
    2.6,
  );
  return {
    behind:
      knot(side, 27, 24, hair, near * 20) +
      pin(add(side, [-near * 30, -34]), add(side, [near * 34, 22]), 6, clay) +
      hanging(add(side, [near * 10, 4]), near, hair, [8, 8, 0.5], [24, 14], [28, 40]),
    over:
      cap(head, hair, { bare: -5, temple: 22 }) +
      combed(head, hair, side, -4) +
      locks(head, hair, ...parted) +
      band(head, ramp, -38, 9) +
      form(
        4,
        disc(x, y - 1, 13, paint(gold), rim(gold, 2.4)) +
          disc(x, y - 1, 8.6, lit("#f2fffb", jade[0], jade[1]), `stroke="${gold[3]}" stroke-width="1.8"`),
      ) +
      shape(glint, "#fff"),
  };
};

/** A dark hood and a cloth before mouth and nose. */
export const hood: Headdress = (head, { hair, hat, band: ramp }) => {
  const { near, far } = head;
  const brim = [-8, -26, -40].map((v) => head.on(near * 44, v, 4));
  const outline = smooth([
    corner(head.skull(44, near, 16)),
    head.skull(10, near, 13),
    head.skull(-34, near, 12),
    head.skull(-58, near, 12),
    corner(head.see(near * 10, -92, -30)),
    head.skull(-58, far, 9),
    head.skull(-36, far, 9),
    corner(head.on(far * 47, -10, 5)),
    head.on(far * 40, -30, 5),
    head.on(0, -40, 6),
    ...brim.toReversed(),
    head.on(near * 47, 12, 4),
    corner(head.rim(46, near, 8)),
  ]);
  const mask = smooth([
    corner(head.rim(14, near, 3)),
    head.on(near * 16, 15, 8),
    head.on(0, 11, 14),
    head.on(far * 18, 15, 8),
    corner(head.rim(14, far, 3)),
    head.rim(40, far, 5),
    corner(head.see(far * 6, 78, 34)),
    head.rim(46, near, 6),
  ]);
  return {
    behind: hanging(head.see(near * 34, 10, -46), near, ramp, [6, 9, 8, 4], [30, 14], [52, 42], [84, 50]),
    over:
      cap(head, hair, { temple: 20 }) +
      locks(head, hair, strand([5, 8, 0.5], [-4, -42], [-22, -32], [-30, -10])) +
      form(8, shape(mask, paint(ramp), rim(ramp))) +
      shape(
        brush([head.on(near * 20, 30, 8), head.on(0, 34, 12), head.on(far * 20, 28, 8)], 4, 0),
        ramp[3],
        'opacity=".4"',
      ) +
      form(11, shape(outline, paint(hat), rim(hat, 2.8))),
  };
};

/** A long cloth wound around the head, a stone and a feather at its front. */
export const turban: Headdress = (head, { hair, hat, jewel }) => {
  const { near, far } = head;
  const wound = (low: number, high: number, wide: number, slant: number) => {
    const lower = head.ring(low, wide, wide, -3);
    const upper = head.ring(high, wide - 4, wide - 4, -5).toReversed();
    return [...lower, ...upper].map((point, i) => add(point, [0, (i < 9 ? i - 4 : 13 - i) * slant * near]));
  };
  const fold = (points: readonly Point[]) => form(9, shape(smooth(points), paint(hat), rim(hat, 2.8)));
  const stone = head.see(0, -50, 60);
  const feather = [stone, add(stone, [near * 10, -40]), add(stone, [near * 30, -74])];
  return {
    behind: hanging(head.see(near * 36, -20, -50), near, hat, [9, 12, 13, 9], [18, 40], [10, 84], [24, 124]),
    over:
      cap(head, hair, { temple: 16 }) +
      form(
        9,
        shape(
          smooth([head.skull(-50, near, 8), head.see(0, -100, -10), head.skull(-50, far, 8)]),
          paint(hat),
          rim(hat, 2.8),
        ),
      ) +
      fold(wound(-58, -84, 50, 2.4)) +
      fold(wound(-42, -68, 60, -2.6)) +
      fold(wound(-28, -52, 58, 2.2)) +
      form(4, shape(tube(feather, [3, 9, 0.5]), lit("#ffffff", jade[0], jade[1]), rim(jade, 2.2))) +
      shape(brush(feather, 2.4), jade[3]) +
      disc(stone[0], stone[1], 9, lit(...gold), rim(gold, 2.2)) +
      disc(
        stone[0],
        stone[1],
        5.4,
        lit(jewel[0], jewel[1], jewel[2]),
        `stroke="${jewel[3]}" stroke-width="1.4"`,
      ),
  };
};
