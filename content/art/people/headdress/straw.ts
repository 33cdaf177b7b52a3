import { disc, line, lit, shape } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { add, between, brush, corner, open, type Point, radians, smooth } from "../curves";
import type { Head } from "../Head";
import { cap } from "../hair";
import { form, paint, rim } from "../light";
import type { Headdress } from "./Headdress";

const { cinnabar } = ramps;
const straw: Ramp = ["#fbe9b0", "#e3bd6c", "#b5853c", "#6b4516"];

interface Cone {
  radius: number;
  /** Where the brim lies and how high the tip stands. */
  brim: number;
  tip: number;
}

/** A wide cone of straw, worn low. */
function cone(
  head: Head,
  { radius, brim, tip: high }: Cone,
): { hat: string; rimAt(angle: number, share?: number): Point } {
  const middle = head.see(0, brim, -4);
  const tip = head.see(0, high, -10);
  const { tilt } = head.face;
  const [sin, cos] = [Math.sin(radians(tilt)), Math.cos(radians(tilt))];
  const at = (angle: number, share = 1): Point => {
    const [x, y] = [
      Math.cos(radians(angle)) * radius * share,
      Math.sin(radians(angle)) * radius * 0.2 * share,
    ];
    return [middle[0] + x * cos - y * sin, middle[1] + x * sin + y];
  };
  const edge = [0, 22, 45, 68, 90, 112, 135, 158, 180].map((angle) => at(angle));
  const outline = smooth([
    corner(at(180)),
    between(at(186, 0.6), tip, 0.34),
    corner(tip),
    between(at(-6, 0.6), tip, 0.34),
    corner(at(0)),
    ...edge.slice(1, -1),
  ]);
  const rays = [34, 50, 66, 82, 98, 114, 130, 146].map((angle) => {
    const ray = [between(tip, at(angle), 0.1), add(between(tip, at(angle), 0.55), [0, 5]), at(angle, 0.96)];
    return shape(brush(ray, 2.4, 0.3, 0.2), straw[3], 'opacity=".4"');
  });
  const hoops = [0.42, 0.7].map((share) => {
    const hoop = [24, 45, 67, 90, 113, 135, 156].map((angle) =>
      add(between(tip, at(angle), share), [0, 6 * share]),
    );
    return line(open(hoop), straw[2], 2.6, 'opacity=".8"');
  });
  return {
    hat:
      form(12, shape(outline, lit(straw[0], `${straw[1]}@45`, straw[2]), rim(straw, 3))) +
      rays.join("") +
      hoops.join("") +
      line(open(edge), straw[0], 3.4) +
      disc(tip[0], tip[1] + 2, 5, paint(cinnabar), rim(cinnabar, 2)),
    rimAt: at,
  };
}

export const strawHat: Headdress = (head, { hair }) => ({
  behind: "",
  over: cap(head, hair) + cone(head, { radius: 108, brim: -40, tip: -104 }).hat,
});

/** A flat hat from whose brim gauze hangs behind the shoulders. */
export const veilHat: Headdress = (head, { hair, hat }) => {
  const { hat: drawn, rimAt } = cone(head, { radius: 92, brim: -46, tip: -88 });
  const veil = (from: number, to: number, side: 1 | -1) => {
    const [a, b] = [rimAt(from, 0.97), rimAt(to, 0.97)];
    return smooth([
      corner(a),
      corner(b),
      add(b, [side * 4, 60]),
      corner(add(b, [side * 16, 136])),
      add(between(a, b, 0.5), [side * 16, 128]),
      corner(add(a, [side * 22, 138])),
      add(a, [side * 10, 66]),
    ]);
  };
  const gauze = (outline: string) =>
    `<g opacity=".78">${form(6, shape(outline, paint(hat), rim(hat, 2.2)))}</g>`;
  return {
    behind: gauze(veil(200, 340, head.near)),
    over: cap(head, hair, { temple: 22 }) + gauze(veil(180, 146, -1)) + gauze(veil(0, 34, 1)) + drawn,
  };
};
