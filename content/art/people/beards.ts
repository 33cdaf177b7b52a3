import { shape } from "../draw";
import { add, brush, corner, type Point, smooth, tube } from "./curves";
import type { Head } from "./Head";
import { lock } from "./hair";
import { form, hairPaint, rim } from "./light";

export type Beard = "moustache" | "thin" | "round" | "stubble" | "full" | "long" | "wings";

interface Drawn {
  beard: string;
  moustache: string;
}

/** `wide` is half the width, `drop` how far the ends hang. */
function moustache(head: Head, wide: number, drop: number, thick: number): string {
  const { hair } = head.face;
  const spot = (a: number, v: number, lift: number) => head.on(a, v * head.face.long, lift);
  return ([head.near, head.far] as const)
    .map((side) =>
      shape(
        tube(
          [
            spot(side, 34, 6),
            spot(side * wide * 0.45, 36, 5),
            spot(side * wide * 0.85, 38 + drop * 0.35, 4),
            spot(side * wide, 38 + drop, 3),
          ],
          [thick * 0.5, thick, thick * 0.7, 0.4],
        ),
        hairPaint(hair),
        rim(hair, 1.8),
      ),
    )
    .join("");
}

/** A beard from ear to ear, `length` below the chin, with a ragged edge. */
function full(head: Head, length: number): string {
  const { hair, long } = head.face;
  const { near, far } = head;
  const skin = (a: number, v: number, lift = 2) => head.on(a, v * long, lift);
  const below = (a: number, share: number) => head.see(near * a, 58 + length * share, 24);
  const outline = smooth([
    corner(skin(near * 43, 6, 0)),
    head.rim(12, near, 2),
    head.rim(28, near, 5),
    head.rim(44, near, 8),
    below(32, 0.35),
    corner(below(24, 0.8)),
    below(16, 0.6),
    corner(below(4, 1.1)),
    below(-6, 0.62),
    corner(below(-14, 0.78)),
    below(-20, 0.25),
    head.rim(48, far, 7),
    head.rim(36, far, 5),
    head.rim(22, far, 2),
    corner(skin(far * 38, 16, 0)),
    skin(far * 27, 32),
    skin(far * 14, 34),
    skin(0, 33, 4),
    skin(near * 14, 34),
    skin(near * 30, 28),
  ]);
  const hairs = [26, 15, 4, -8]
    .map((a, i) =>
      shape(
        brush([skin(near * a, 48, 4), below(a * 0.9, 0.3), below(a * 0.7, 0.72)], 2.8, 0),
        i % 2 ? hair[3] : hair[0],
        'opacity=".5"',
      ),
    )
    .join("");
  return form(8, shape(outline, hairPaint(hair), rim(hair))) + hairs;
}

const beards: Record<Beard, (head: Head, length: number) => Drawn> = {
  moustache: (head) => ({ beard: "", moustache: moustache(head, 17, 3, 3.8) }),
  /** Two long whiskers. */
  wings: (head, length) => ({ beard: "", moustache: moustache(head, 25, 30 * length, 4) }),
  thin(head, length) {
    const { hair, long } = head.face;
    const chin = head.see(0, 62 + 36 * length, 34);
    return {
      beard: lock(
        [head.on(0, 54 * long, 0), head.see(0, 74, 34), add(chin, [-head.far * 4, 0])],
        [6, 5, 0.4],
        hair,
      ),
      moustache: moustache(head, 20, 14 * length, 3),
    };
  },
  round(head, length) {
    const { hair, long } = head.face;
    const outline: Point[] = [
      corner(head.on(-8, 53 * long, 2)),
      head.on(0, 55 * long, 3),
      corner(head.on(8, 53 * long, 2)),
      head.see(6, 68, 34),
      corner(head.see(0, 62 + 18 * length, 34)),
      head.see(-7, 68, 34),
    ];
    return {
      beard: shape(smooth(outline), hairPaint(hair), rim(hair, 2)),
      moustache: moustache(head, 16, 2, 3.6),
    };
  },
  stubble(head) {
    const { near, far } = head;
    const outline = smooth([
      head.on(near * 40, 16),
      head.on(near * 24, 32),
      head.on(near * 10, 30),
      head.on(far * 10, 30),
      head.on(far * 26, 34),
      ...[34, 50, 62].map((v) => head.rim(v, far)),
      ...[58, 42, 26].map((v) => head.rim(v, near)),
    ]);
    return { beard: shape(outline, head.face.hair[2], 'opacity=".24"'), moustache: "" };
  },
  full: (head, length) => ({ beard: full(head, 34 * length), moustache: moustache(head, 24, 12, 5.6) }),
  long: (head, length) => ({ beard: full(head, 70 * length), moustache: moustache(head, 24, 16, 5) }),
};

export const beard = (head: Head, kind: Beard | undefined, length = 1): Drawn =>
  kind ? beards[kind](head, length) : { beard: "", moustache: "" };
