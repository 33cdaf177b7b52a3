// A small person in any direction and pose, of the same colours, hair and hats as in the portraits.
import { disc, edge, line, lit, oval, put, round, shape } from "../draw";
import { colours, type Ramp } from "../look";
import type { Person } from "../people/Person";
import { headwear } from "./headwear";
import type { Pose } from "./pose";
import { stacked, type View } from "./rig";
import { short } from "./short";

const OUTLINE = 1.3;
const rim = edge(OUTLINE);
const cloth = ([light, main, deep]: Ramp) => lit(light, `${main}@40`, deep);

/** Something carried: pieces by their nearness. */
export type Gear = (
  view: View,
  pose: Pose,
  person: Person,
) => readonly (readonly [near: number, svg: string])[];

export interface Body {
  person: Person;
  /** Working people show their legs. */
  short?: boolean;
  /** The right hand holds it up. */
  gear?: Gear;
  scale?: number;
}

const hip = 21;
const shoulder = 37;
const headAt = 48;
const headSize = 10.4;

/** Half widths of the dress from the hem to the neck: at the side, and to the front. */
const rings = {
  long: [
    [2.5, 10.6, 9],
    [hip, 7.2, 5.6],
    [shoulder - 3, 8.6, 5.4],
    [shoulder + 1, 5, 4],
  ],
  short: [
    [14, 8.6, 7],
    [hip + 1, 7.4, 5.6],
    [shoulder - 3, 8.8, 5.4],
    [shoulder + 1, 5, 4],
  ],
} as const;

function dress({ person, short: cut }: Body, view: View, { lean, rise, feet }: Pose): string {
  const { robe, trim, jewel, sex } = person;
  const points = rings[cut ? "short" : "long"].map(([z, side, front], i) => {
    const { x, y } = view.see(0, (lean * z) / shoulder, z + (i ? rise : 0));
    const stretch = i ? 0 : Math.abs(feet[0][0]) * 0.25 * Math.abs(view.sin);
    return { x, y, w: view.width(side * (sex === "woman" && i === 1 ? 0.86 : 1), front) + stretch };
  });
  const [hem, waist, chest, neck] = points as [Ring, Ring, Ring, Ring];
  const at = ({ x, y, w }: Ring, side: number) => `${short(x + w * side)} ${short(y)}`;
  const outline =
    `M${at(neck, -1)}Q${at(chest, -1.15)} ${at(chest, -1)}Q${at(waist, -1.05)} ${at(waist, -1)}` +
    `L${at(hem, -1)}Q${short(hem.x)} ${short(hem.y + 6.5)} ${at(hem, 1)}` +
    `L${at(waist, 1)}Q${at(waist, 1.05)} ${at(chest, 1)}Q${at(chest, 1.15)} ${at(neck, 1)}z`;
  // What runs down the front moves around the body with its direction.
  const front = (ring: Ring, share: number) => ring.x + ring.w * view.sin * share;
  const ahead = view.cos > -0.3;
  const panel = Math.max(0.25, view.cos) * 2.6;
  const bottom = hem.y + 3.2 * (1 - Math.abs(view.sin) * 0.4);
  return (
    shape(outline, cloth(robe), rim) +
    line(
      `M${short(hem.x - hem.w * 0.9)} ${short(hem.y + 0.4)}Q${short(hem.x)} ${short(hem.y + 5.4)} ${short(hem.x + hem.w * 0.9)} ${short(hem.y + 0.4)}`,
      trim[1],
      1.8,
    ) +
    (ahead && !cut
      ? shape(
          `M${short(front(waist, 0.8) - panel * 0.7)} ${short(waist.y)}L${short(front(hem, 0.85) - panel)} ${short(bottom)}H${short(front(hem, 0.85) + panel)}L${short(front(waist, 0.8) + panel * 0.7)} ${short(waist.y)}z`,
          cloth(trim),
          edge(0.7),
        )
      : "") +
    line(
      `M${short(waist.x - waist.w)} ${short(waist.y - 0.5)}Q${short(waist.x)} ${short(waist.y + 1.9)} ${short(waist.x + waist.w)} ${short(waist.y - 0.5)}`,
      jewel[2],
      2.6,
    ) +
    (ahead
      ? line(
          `M${short(neck.x - neck.w * 0.7)} ${short(neck.y + 0.5)}L${short(front(chest, 0.75))} ${short(chest.y + 6)}L${short(neck.x + neck.w * 0.7)} ${short(neck.y + 0.5)}`,
          trim[1],
          1.9,
        )
      : "")
  );
}

interface Ring {
  x: number;
  y: number;
  w: number;
}

function leg({ person, short: cut }: Body, view: View, side: 1 | -1, [ahead, up]: Pose["feet"][0]) {
  const foot = view.see(side * 3.4, ahead, up + 1.2);
  const toe = view.see(side * 3.4, ahead + 2.6, up + 0.6);
  const top = view.see(side * 3.4, 0, 16);
  const knee = view.see(side * 3.6, ahead * 0.7 + 1.2 + up * 0.5, 9 + up * 0.4);
  const path = `M${top.x} ${top.y}Q${knee.x} ${knee.y} ${foot.x} ${foot.y}`;
  const [, , deep, dark] = person.trim;
  return [
    foot.near - 20,
    (cut
      ? line(path, colours.outline, 6.2) + line(path, deep, 3.8) + line(path, dark, 0.8, 'opacity=".3"')
      : "") +
      line(`M${foot.x} ${foot.y}L${toe.x} ${toe.y}`, colours.outline, 5) +
      line(`M${foot.x} ${foot.y}L${toe.x} ${toe.y}`, "#4b3a46", 2.6),
  ] as const;
}

/** Where the right hand holds what it carries. */
const raised = [2, 5.5] as const;

const handAt = (view: View, side: 1 | -1, { lean, rise }: Pose, ahead: number, up: number) =>
  view.see(side * (9.4 - Math.abs(ahead) * 0.15), ahead + 2.4 + lean, 21.5 + up + rise);

/** A busy hand takes along what it holds. */
function carried({ gear, person }: Body, view: View, pose: Pose): ReturnType<Gear> {
  const pieces = gear?.(view, pose, person) ?? [];
  if (!pose.busy) return pieces;
  const [from, to] = [handAt(view, -1, pose, ...raised), handAt(view, -1, pose, ...pose.hands[1])];
  const way = `translate(${short(to.x - from.x)} ${short(to.y - from.y)})`;
  return pieces.map(([near, svg]) => [near, put(way, svg)]);
}

function arm({ person, short: cut, gear }: Body, view: View, side: 1 | -1, pose: Pose) {
  const free = pose.hands[side > 0 ? 0 : 1];
  const [ahead, up] = side < 0 && gear && !pose.busy ? raised : free;
  const top = view.see(side * 7.2, pose.lean, shoulder - 2.5 + pose.rise);
  const hand = handAt(view, side, pose, ahead, up);
  const { robe, trim, skin } = person;
  const [dx, dy] = [hand.x - top.x, hand.y - top.y];
  const length = Math.hypot(dx, dy) || 1;
  const [nx, ny] = [-dy / length, dx / length];
  const hang = cut ? 0 : 4.4;
  const p = (along: number, across: number, drop = 0) =>
    `${short(top.x + dx * along + nx * across)} ${short(top.y + dy * along + ny * across + drop)}`;
  const wide = cut ? 2.6 : person.sex === "woman" ? 4.2 : 3.7;
  return [
    (top.near + hand.near) / 2 + (view.cos > 0.3 ? 3 : 0),
    disc(hand.x, hand.y + 0.6, 2.2, skin[1], edge(0.9)) +
      shape(
        `M${p(0, 2.8)}Q${p(-0.2, 0)} ${p(0, -2.8)}L${p(0.9, -wide, hang * 0.6)}Q${p(1, 0, hang * 1.3)} ${p(0.9, wide, hang)}z`,
        cloth(robe),
        rim,
      ) +
      line(`M${p(0.86, -wide + 0.7, hang * 0.6)}L${p(0.86, wide - 0.7, hang)}`, trim[1], 1.5),
  ] as const;
}

/** By how far it looks away from us, in eighths of a turn. */
const faces = [
  { x: 0, rx: 8.2, ry: 7.4 },
  { x: 2.1, rx: 7.4, ry: 7.3 },
  { x: 4.3, rx: 5.4, ry: 7 },
  { x: 7.6, rx: 2.2, ry: 4.6 },
];

function head({ person }: Body, view: View, { lean, rise }: Pose) {
  const { x, y } = view.see(0, lean * 1.5, headAt + rise);
  const { hair, skin, sex, beard, age } = person;
  const face = faces[Math.abs(view.dir - 4)];
  const side = Math.sign(view.sin);
  const eye = (angle: number) => {
    const at = view.angle + angle;
    const depth = Math.cos(at);
    if (depth < 0.12) return "";
    const ex = 8.3 * Math.sin(at);
    return (
      oval(ex, 2.2, 0.6 + depth * 0.7, sex === "woman" || age === "child" ? 2 : 1.6, "#2a1512") +
      disc(ex - 0.4, 1.5, 0.5, "#fff") +
      line(`M${short(ex - 1.4 * depth)} -1.4h${short(2.8 * depth)}`, hair[2], 0.8) +
      oval(ex + side * 0.2, 5.2, 1.5 * depth, 0.9, "#ec7d72", 'opacity=".5"')
    );
  };
  const mouthAt = Math.sin(view.angle) * 8.6;
  const looks = view.cos > -0.2;
  const wear = headwear(person, view);
  return put(
    `translate(${x} ${y})`,
    wear.behind,
    disc(0, 0, headSize, round(hair[0], `${hair[1]}@45`, hair[2]), rim),
    face
      ? oval(side * face.x, 2.4, face.rx, face.ry, round(skin[0], `${skin[1]}@60`, skin[2])) +
          eye(-0.45) +
          eye(0.45) +
          (looks ? line(`M${short(mouthAt - 1)} 6.3q1 .8 2 0`, "#a8433f", 0.9) : "") +
          (looks && beard
            ? shape(
                `M${short(mouthAt - 3)} 6.6q3 1.4 6 0q-.4 ${2 + beard * 2.2} -3 ${3 + beard * 2.6}q-2.6 ${-beard * 0.6} -3 ${-3 - beard * 2.6}z`,
                hair[1],
                edge(0.5),
              )
            : "")
      : "",
    wear.over,
  );
}

/** Whoever stands with the feet around (0, 0). */
export function body(outfit: Body, view: View, pose: Pose): string {
  const { scale = 1 } = outfit;
  const drawn = stacked([
    leg(outfit, view, 1, pose.feet[0]),
    leg(outfit, view, -1, pose.feet[1]),
    [0, dress(outfit, view, pose)],
    arm(outfit, view, 1, pose),
    arm(outfit, view, -1, pose),
    [8, head(outfit, view, pose)],
    ...carried(outfit, view, pose),
  ]);
  const fall = pose.fall ? ` rotate(${short(pose.fall * (view.sin < -0.1 ? -1 : 1))})` : "";
  return put(`scale(${scale})${fall}`, drawn);
}
