// Knots under gold and jade, for those of rank.
import { shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { add, brush, corner, type Point, smooth } from "../curves";
import { band, cap, combed, hanging, knot, locks, pearl, pin, strand } from "../hair";
import { form, paint, rim } from "../light";
import type { Headdress } from "./Headdress";

const { gold, cinnabar, silver } = ramps;
const grey: Ramp = ["#ffffff", "#dcd8da", "#a59da3", "#5d555c"];

/** A small cap of metal over the knot, ribbed like a shell, with a pin through it. */
function shell(at: Point, metal: Ramp, jewel: Ramp): string {
  const spot = (x: number, y: number) => add(at, [x, y]);
  const cup = smooth([
    corner(spot(-18, 15)),
    spot(-22, -2),
    spot(-15, -20),
    spot(0, -27),
    spot(15, -20),
    spot(22, -2),
    corner(spot(18, 15)),
    spot(0, 20),
  ]);
  const foot = smooth([
    corner(spot(-21, 8)),
    spot(0, 13),
    corner(spot(21, 8)),
    corner(spot(20, 17)),
    spot(0, 22),
    corner(spot(-20, 17)),
  ]);
  return (
    pin(spot(-38, 5), spot(38, -1), 4.4, metal) +
    pearl(spot(-40, 5), 4.4, jewel) +
    form(6, shape(cup, paint(metal), rim(metal))) +
    [-0.6, 0, 0.6]
      .map((share) =>
        shape(
          brush([spot(share * 13, 12), spot(share * 17, -4), spot(share * 7, -21)], 2.6, 0.4, 0.2),
          metal[3],
          'opacity=".7"',
        ),
      )
      .join("") +
    form(4, shape(foot, paint(metal), rim(metal, 2.2))) +
    pearl(spot(0, 15), 4.4, jewel)
  );
}

/** Hair in a knot under a small cap of metal. */
export const shellCap: Headdress = (head, { hair, band: metal, jewel }) => {
  const top = head.see(0, -82, -16);
  return {
    behind: "",
    over: cap(head, hair) + combed(head, hair, top) + knot(top, 19, 17, hair) + shell(top, metal, jewel),
  };
};

/** Half the hair falls over the shoulders, the other half stands in a tall crown. */
export const tallCrown: Headdress = (head, { hair, band: metal, jewel }) => {
  const top = head.see(0, -84, -14);
  const spot = (x: number, y: number) => add(top, [x, y]);
  const leaf = smooth([
    corner(spot(-20, 16)),
    spot(-30, -14),
    corner(spot(-34, -46)),
    spot(-14, -34),
    corner(spot(0, -66)),
    spot(14, -34),
    corner(spot(34, -46)),
    spot(30, -14),
    corner(spot(20, 16)),
    spot(0, 21),
  ]);
  return {
    behind: locks(
      head,
      hair,
      strand([24, 32, 28, 0.5], [6, -40, -34], [30, 30, -46], [38, 110, -48], [30, 190, -48]),
    ),
    over:
      cap(head, hair, { thick: 5, temple: 18 }) +
      combed(head, hair, top) +
      locks(head, hair, strand([3, 6, 0.5], [42, -26], [48, 16], [47, 66, 4])) +
      pin(spot(-46, 4), spot(46, -2), 4.4, metal) +
      pearl(spot(-48, 4), 5, jewel) +
      pearl(spot(48, -2), 5, jewel) +
      form(6, shape(leaf, paint(metal), rim(metal))) +
      shape(brush([spot(0, 10), spot(0, -50)], 3, 0.4, 0.2), metal[3], 'opacity=".6"') +
      pearl(spot(0, -6), 7, jewel),
  };
};

/** A tail out of a clasp, a grey temple, long red cords. */
export const claspedTail: Headdress = (head, { hair, band: metal, jewel }) => {
  const { near } = head;
  const top = head.see(0, -80, -22);
  const tied = add(top, [near * 8, 6]);
  return {
    behind:
      hanging(top, near, hair, [9, 17, 19, 13, 0.5], [34, -34], [70, 10], [66, 84], [92, 140]) +
      locks(head, hair, strand([22, 23, 1], [14, -10, -48], [30, 44, -48], [34, 104, -44])) +
      hanging(tied, near, cinnabar, [2, 4, 4.4, 3], [22, 14], [32, 71], [54, 122]) +
      hanging(tied, near, cinnabar, [2, 4, 4.4, 3], [34, 14], [44, 52], [66, 90]),
    over:
      cap(head, hair, { bare: 1, temple: 16 }) +
      combed(head, hair, top) +
      knot(top, 17, 15, hair) +
      locks(head, grey, strand([3, 7, 0.5], [6, -46], [28, -36], [43, -4])) +
      locks(
        head,
        hair,
        strand([3, 6, 0.5], [2, -46], [-16, -40], [-30, -20]),
        strand([1, 5.5, 0.5], [43, -26], [48, 12], [47, 56, 2]),
      ) +
      shell(top, metal, jewel),
  };
};

/** A crest on the brow, a long tail and a red plume. */
export const crest: Headdress = (head, { hair, jewel }) => {
  const { near } = head;
  const top = head.see(0, -78, -24);
  const [x, y] = head.ring(-37, 52, 53, -2)[4] as Point;
  const spot = (dx: number, dy: number): Point => [x + dx * (0.7 + 0.3 * head.cos), y + dy];
  const flames = smooth([
    corner(spot(-36, 3)),
    spot(-30, -8),
    corner(spot(-40, -20)),
    spot(-20, -15),
    corner(spot(-24, -29)),
    spot(-8, -20),
    spot(-6, -34),
    corner(spot(0, -48)),
    spot(6, -34),
    spot(8, -20),
    corner(spot(24, -29)),
    spot(20, -15),
    corner(spot(40, -20)),
    spot(30, -8),
    corner(spot(36, 3)),
    spot(0, 9),
  ]);
  const clasp = smooth([
    corner(add(top, [-16, 12])),
    add(top, [-18, -3]),
    add(top, [0, -8]),
    add(top, [18, -3]),
    corner(add(top, [16, 12])),
    add(top, [0, 17]),
  ]);
  return {
    behind:
      hanging(top, near, cinnabar, [3, 9, 10, 0.5], [30, -62], [84, -66], [118, -30]) +
      hanging(top, near, cinnabar, [3, 7, 7, 0.5], [34, -44], [78, -36], [104, -2]) +
      hanging(top, near, hair, [10, 21, 22, 15, 0.5], [46, -30], [84, 34], [74, 128], [98, 190]) +
      hanging(top, near, hair, [8, 14, 12, 0.5], [40, -8], [64, 50], [48, 130]),
    over:
      cap(head, hair, { bare: 1 }) +
      combed(head, hair, top) +
      knot(top, 16, 14, hair) +
      locks(
        head,
        hair,
        strand([4, 5, 0.5], [40, -26], [47, 6], [46, 48, 8]),
        strand([3, 4, 0.5], [-40, -26], [-45, 2], [-43, 40, 18]),
      ) +
      band(head, gold, -37, 10) +
      form(5, shape(flames, paint(gold), rim(gold, 2.4))) +
      pearl([x, y - 8], 6, jewel) +
      form(4, shape(clasp, paint(silver), rim(silver, 2.2))),
  };
};
