// Sleeves and bare arms. A sleeve has an inside, which is its lining, and an outside.
import { line, mix, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Arm } from "./arm";
import {
  across,
  add,
  between,
  corner,
  limb,
  open,
  type Point,
  smooth,
  towards,
  tube,
  type Vector,
} from "./curves";
import { cloth, crease, dark, form, idOf, merged, rim, type Weave, woven } from "./light";
import type { Trunk } from "./Trunk";

const { gold } = ramps;

export type Sleeve = "wide" | "narrow" | "rolled" | "bare" | "bracer";

interface SleeveCloth {
  robe: Ramp;
  trim: Ramp;
  skin: Ramp;
  leather: Ramp;
  weave?: Weave;
  /** How far a wide sleeve hangs from the wrist. */
  drop: number;
}

interface Drawn {
  inside: string;
  outside: string;
}

/** A band around a limb: straight ends, bent the way a ring looks. */
export function cuff(at: Point, along: Vector, half: number, thick: number, ramp: Ramp, bulge = 0.32) {
  const aside = across(along);
  const spot = (a: number, b: number): Point => add(add(at, along, a), aside, b);
  const deep = half * bulge;
  const ring = (from: number, wide: number) => [
    corner(spot(from, half * wide)),
    spot(from + deep, half * 0.5),
    spot(from + deep * 1.2, 0),
    spot(from + deep, -half * 0.5),
    corner(spot(from, -half * wide)),
  ];
  const gleam = ring(-thick * 0.4, 0.6).slice(1, -1);
  return (
    shape(smooth([...ring(0, 1), ...ring(-thick, 1.03).toReversed()]), cloth(ramp), rim(ramp, 2.4)) +
    line(open(gleam), ramp[0], 2, 'opacity=".55"')
  );
}

/** What all sleeves need to know about their arm. */
class Limb {
  readonly upper: Vector;
  readonly fore: Vector;
  /** The side to which the forearm bends. */
  readonly bend: number;
  /** Half widths at shoulder, elbow and wrist. */
  readonly widths: readonly [number, number, number];
  private readonly toNeck: Vector;

  constructor(
    readonly trunk: Trunk,
    readonly arm: Arm,
    readonly cloths: SleeveCloth,
  ) {
    const { shoulder, elbow, wrist } = arm;
    this.upper = towards(shoulder, elbow);
    this.fore = towards(elbow, wrist);
    this.bend = Math.sign(this.upper[0] * this.fore[1] - this.upper[1] * this.fore[0]) || 1;
    this.widths = trunk.build.arm;
    this.toNeck = towards(shoulder, add(trunk.see(0, 0, 0), [0, -4]));
  }

  /** The cloth or skin that runs on from the trunk. */
  joint(size: number) {
    const { shoulder } = this.arm;
    const thick = this.widths[0];
    const root = add(shoulder, [this.toNeck[0] * thick * 0.36, thick * 0.4]);
    return limb([root, add(shoulder, [0, 1])], [thick * 0.62, thick * size]);
  }

  upperArm(widths: readonly [number, number, number], to = this.arm.elbow) {
    return limb([this.arm.shoulder, between(this.arm.shoulder, this.arm.elbow, 0.5), to], widths);
  }

  /** A fold that winds around the upper arm. */
  fold(strength = 0.4, from = 0.2, to = 0.85) {
    const { shoulder, elbow } = this.arm;
    const aside = across(this.upper);
    return crease(
      [
        add(between(shoulder, elbow, from), aside, this.bend * this.widths[0] * 0.8),
        between(shoulder, elbow, 0.5),
        add(between(shoulder, elbow, to), aside, -this.bend * this.widths[1] * 0.45),
      ],
      this.cloths.robe,
      6,
      strength,
    );
  }

  /** Creases in the crook of the elbow. */
  crook(ramp: Ramp, half: number) {
    const aside = across(this.upper);
    const { elbow } = this.arm;
    return crease(
      [
        add(elbow, aside, this.bend * half * 0.95),
        add(elbow, aside, this.bend * half * 0.2),
        add(add(elbow, aside, -this.bend * half * 0.3), this.upper, 5),
      ],
      ramp,
      4.4,
      0.55,
    );
  }

  /** A sleeve has no line and no shade of its own over the shoulder: there it is the cloth of the trunk. */
  sleeved(
    size: number,
    widths: readonly [number, number, number],
    others: readonly string[],
    details: string,
    to = this.arm.elbow,
  ) {
    const { robe, weave } = this.cloths;
    const { shoulder } = this.arm;
    const thick = this.widths[0];
    const fills = [this.joint(1), this.upperArm(widths, to), ...others];
    const armpit = add(add(shoulder, this.toNeck, -thick * 0.26), this.upper, thick * 0.42);
    const lined = [
      limb([armpit, between(armpit, to, 0.5), to], [widths[0] * 0.9, widths[1], widths[2]]),
      ...others,
    ];
    const weft = woven(fills, weave);
    const filled = fills.map((d) => shape(d, cloth(robe))).join("") + weft;
    const [x, y] = add(shoulder, [this.toNeck[0] * thick * 0.75, thick * 0.1]);
    const id = idOf(fills.join(""));
    return (
      merged(lined, cloth(robe), dark(robe), 3) +
      filled +
      `<mask id="${id}" maskUnits="userSpaceOnUse" x="-400" y="-400" width="800" height="1000"><rect x="-400" y="-400" width="800" height="1000" fill="#fff"/><circle cx="${x}" cy="${y}" r="${thick * 0.95}" fill="#000" filter="url(#blur-${(thick * 0.26).toFixed(1)})"/></mask>` +
      `<g mask="url(#${id})">${form(size, filled + details)}</g>`
    );
  }
}

/** Muscles, and a strap around the wrist. */
function bare(it: Limb): Drawn {
  const { shoulder, elbow, wrist } = it.arm;
  const { skin, leather } = it.cloths;
  const [top, middle, end] = it.widths;
  const aside = across(it.upper);
  const outlines = [
    it.joint(0.98),
    it.upperArm([top, top * 0.98, middle * 0.84]),
    limb([elbow, between(elbow, wrist, 0.36), wrist], [middle * 0.8, middle * 0.9, end * 0.88]),
  ];
  const muscle = [
    add(between(shoulder, elbow, 0.2), aside, -it.bend * top * 0.2),
    add(between(shoulder, elbow, 0.55), aside, it.bend * top * 0.5),
    add(between(shoulder, elbow, 0.85), aside, it.bend * top * 0.55),
  ];
  return {
    inside: "",
    outside:
      form(
        10,
        merged(outlines, skin[1], dark(skin, 0.35), 2.8) +
          crease(muscle, skin, 3.4, 0.6) +
          it.crook(skin, middle),
      ) + form(4, cuff(between(elbow, wrist, 0.9), it.fore, end * 1.12, 20, leather, 0.26)),
  };
}

function rolled(it: Limb): Drawn {
  const { elbow, wrist } = it.arm;
  const { skin, trim } = it.cloths;
  const [top, middle, end] = it.widths;
  const forearm = limb(
    [elbow, between(elbow, wrist, 0.4), wrist],
    [middle * 0.78, middle * 0.84, end * 0.94],
  );
  return {
    inside: "",
    outside:
      form(8, merged([forearm], skin[1], dark(skin, 0.35), 2.6)) +
      it.sleeved(10, [top * 1.02, top * 1.06, middle * 1.16], [], it.fold(), add(elbow, it.upper, -2)) +
      form(5, cuff(add(elbow, it.upper, 5), it.upper, middle * 1.24, 13, trim)),
  };
}

/** Leather laced around the forearm, the sleeve puffed above it. */
function bracer(it: Limb): Drawn {
  const { elbow, wrist } = it.arm;
  const { robe, leather } = it.cloths;
  const [top, middle, end] = it.widths;
  const aside = across(it.fore);
  const stripe = (share: number, half: number, colour: string, width: number) => {
    const at = between(elbow, wrist, share);
    return line(open([add(at, aside, -half), add(at, aside, half)]), colour, width);
  };
  const guard = limb(
    [between(elbow, wrist, 0.2), between(elbow, wrist, 0.6), wrist],
    [middle * 0.9, middle * 0.86, end * 1.1],
  );
  return {
    inside: "",
    outside:
      form(
        8,
        merged([guard], cloth(leather), dark(leather), 2.8) +
          stripe(0.42, middle * 0.84, gold[1], 3.4) +
          stripe(0.88, end * 1.08, gold[1], 3.4) +
          [0.54, 0.66, 0.78].map((share) => stripe(share, 5, leather[3], 2.2)).join(""),
      ) +
      it.sleeved(
        11,
        [top * 1.02, top * 1.18, middle * 1.3],
        [limb([elbow, between(elbow, wrist, 0.26)], [middle * 1.3, middle * 1.04])],
        it.crook(robe, middle * 1.3) + it.fold(),
      ),
  };
}

function narrow(it: Limb): Drawn {
  const { elbow, wrist } = it.arm;
  const { robe, trim } = it.cloths;
  const [top, middle, end] = it.widths;
  const forearm = limb(
    [elbow, between(elbow, wrist, 0.5), add(wrist, it.fore, -4)],
    [middle * 1.14, middle * 1.1, end * 1.34],
  );
  return {
    inside: "",
    outside:
      it.sleeved(
        10,
        [top * 1.02, top * 1.06, middle * 1.14],
        [forearm],
        it.crook(robe, middle * 1.14) + it.fold(),
      ) + form(4, cuff(add(wrist, it.fore, -2), it.fore, end * 1.42, 11, trim)),
  };
}

/** A wide sleeve, which hangs from the forearm like a bag; on a raised arm it slips towards the elbow. */
function wide(it: Limb): Drawn {
  const { shoulder, elbow, wrist, side } = it.arm;
  const { robe, trim, skin, drop } = it.cloths;
  const [top, middle, end] = it.widths;
  const along = it.fore;
  const raised = Math.max(0, -along[1]);
  const level = Math.abs(along[0]);
  const aside = across(along);
  const up: Vector = level < 0.25 ? [side, 0] : aside[1] < 0 ? aside : [-aside[0], -aside[1]];
  const mouth = between(wrist, elbow, 0.04 + raised * 0.5);
  const hang = drop * (0.45 + 0.55 * level);
  const upper = add(mouth, up, end * 1.45);
  const lower: Point = [
    mouth[0] - up[0] * end * 1.6 * (1 - level) - along[0] * hang * 0.1,
    mouth[1] - up[1] * end * 1.4 + hang,
  ];
  const edge = [upper, add(between(upper, lower, 0.5), along, -6), lower];
  const bag = smooth([
    corner(upper),
    edge[1] as Point,
    corner(lower),
    add(between(elbow, lower, 0.42), [0, hang * 0.34]),
    add(elbow, [-along[0] * middle * 1.1, middle * 0.9]),
    add(elbow, along, -middle * 1.1),
    add(elbow, up, middle * 1.2),
  ]);
  const lining = smooth([
    corner(upper),
    add(between(upper, lower, 0.4), along, 11),
    corner(lower),
    edge[1] as Point,
  ]);
  const elbowFilled = limb(
    [
      between(shoulder, elbow, 0.42),
      between(between(shoulder, elbow, 0.6), between(elbow, wrist, 0.55 * (1 - raised)), 0.52),
      between(elbow, wrist, 0.66 * (1 - raised)),
    ],
    [middle * 0.8, middle * 0.95, middle * 0.5],
  );
  const folds =
    crease([add(elbow, [0, 2]), between(elbow, lower, 0.5), between(lower, upper, 0.1)], robe, 8) +
    crease(
      [add(elbow, along, 16), add(between(elbow, lower, 0.6), along, 10), between(lower, upper, 0.34)],
      robe,
      6,
      0.4,
    );
  const hem = (by: number) => edge.map((point) => add(point, along, by));
  const forearm = limb([between(mouth, elbow, 0.3), wrist], [middle * 0.74, end * 0.94]);
  const bared = raised ? form(8, merged([forearm], skin[1], dark(skin, 0.35), 2.6)) : "";
  return {
    inside: merged([lining], mix(trim[2], trim[3], 0.45), dark(trim), 2.4) + bared,
    outside:
      it.sleeved(
        13,
        [top * 1.02, top * 1.16, middle * 1.3],
        [elbowFilled, bag],
        folds + it.fold() + it.crook(robe, middle * 1.3),
      ) +
      shape(tube(hem(-6), [6.5, 7, 6], 8), cloth(trim), rim(trim, 2.4)) +
      line(open(hem(-9)), trim[0], 2, 'opacity=".6"'),
  };
}

const sleeves: Record<Sleeve, (it: Limb) => Drawn> = { bare, rolled, bracer, narrow, wide };

export const sleeve = (kind: Sleeve, trunk: Trunk, arm: Arm, cloths: SleeveCloth): Drawn =>
  sleeves[kind](new Limb(trunk, arm, cloths));
