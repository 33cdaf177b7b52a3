// A small person in any direction and pose, with the marks of the portrait: build, headdress, hair, colours and
// the thing in hand.
import { disc, edge, line, lit, oval, put, round, shape } from "../draw";
import { colours, type Ramp } from "../look";
import type { BuildName } from "../people/builds";
import { type DressName, dresses } from "../people/dress";
import type { Person } from "../people/Person";
import { carryingPole, HEAD, inHand, onBack, type Pieces } from "./gear";
import { headwear } from "./headwear";
import type { Pose } from "./pose";
import { type Seen, stacked, type View } from "./rig";
import { short } from "./short";

const rim = edge(1.3);
const cloth = ([light, main, deep]: Ramp) => lit(light, `${main}@40`, deep);

export interface Body {
  person: Person;
  scale?: number;
  /** The person carries baskets on a pole, with this in them. */
  pole?: Ramp;
}

const widths: Record<BuildName, number> = { slender: 1, woman: 0.94, child: 1.02, broad: 1.2, round: 1.42 };
const CHILD = 0.78;

const hip = 21;
const shoulder = 37;
const headAt = 48;
const headSize = 10.4;

/** Half widths of the dress from the hem to the neck: at the side, and to the front. */
const rings = (hem: number) =>
  [
    [hem, hem > 10 ? 8.8 : 10.6, hem > 10 ? 7.2 : 9],
    [hip, 7.3, 5.6],
    [shoulder - 3, 8.7, 5.4],
    [shoulder + 1, 5, 4],
  ] as const;

/** Dresses whose skirt is of another cloth. */
const twoCloths: readonly DressName[] = ["gown", "jacketAndSkirt"];

const hemOf = ({ dress }: Person) => {
  const { legs, hem } = dresses[dress];
  return legs === "slippers" ? 2.5 : hem ? 11 : 15;
};

interface Ring {
  x: number;
  y: number;
  w: number;
}

function dress(person: Person, view: View, { lean, rise, feet }: Pose): string {
  const { robe, trim, belt, under, build, face, dress: name } = person;
  const fat = widths[build];
  const hemline = hemOf(person);
  const [hem, waist, chest, neck] = rings(hemline).map(([z, side, front], i): Ring => {
    const { x, y } = view.see(0, (lean * z) / shoulder, z + (i ? rise : 0));
    const stretch = i ? 0 : Math.abs(feet[0][0]) * 0.25 * Math.abs(view.sin);
    const waisted = build === "woman" && i === 1 ? 0.86 : 1;
    // A belly is widest at the belt.
    const belly = fat > 1.3 ? ([0.9, 1.16, 1, 0.94][i] ?? 1) : 1;
    return { x, y, w: view.width(side * waisted, front) * fat * belly + stretch };
  }) as [Ring, Ring, Ring, Ring];
  const at = ({ x, y, w }: Ring, side: number) => `${short(x + w * side)} ${short(y)}`;
  const upper = `M${at(waist, -1)}Q${at(waist, -1.05)} ${at(chest, -1)}Q${at(chest, -1.15)} ${at(neck, -1)}L${at(neck, 1)}Q${at(chest, 1.15)} ${at(chest, 1)}Q${at(waist, 1.05)} ${at(waist, 1)}`;
  const lower = `M${at(waist, -1)}L${at(hem, -1)}Q${short(hem.x)} ${short(hem.y + 6.5)} ${at(hem, 1)}L${at(waist, 1)}z`;
  // What runs down the front moves around the body with its direction.
  const front = (ring: Ring, share: number) => ring.x + ring.w * view.sin * share;
  const ahead = view.cos > -0.3;
  const panel = Math.max(0.25, view.cos) * 2.6;
  const bottom = hem.y + 3.2 * (1 - Math.abs(view.sin) * 0.4);
  const curve = (ring: Ring, share: number, up: number, deep: number) =>
    `M${short(ring.x - ring.w * share)} ${short(ring.y + up)}Q${short(ring.x)} ${short(ring.y + deep)} ${short(ring.x + ring.w * share)} ${short(ring.y + up)}`;
  const skirt = twoCloths.includes(name) ? under : robe;
  const breast = name === "vest" ? face.skin : name === "armour" || name === "apron" ? trim : robe;
  const hasPanel = name === "robe" || name === "coat" || name === "richCoat";
  return (
    shape(lower, cloth(skirt), rim) +
    shape(`${upper}z`, cloth(breast), rim) +
    line(curve(hem, 0.9, 0.4, 5.4), twoCloths.includes(name) ? robe[1] : trim[1], 1.8) +
    (ahead && hasPanel
      ? shape(
          `M${short(front(waist, 0.8) - panel * 0.7)} ${short(waist.y)}L${short(front(hem, 0.85) - panel)} ${short(bottom)}H${short(front(hem, 0.85) + panel)}L${short(front(waist, 0.8) + panel * 0.7)} ${short(waist.y)}z`,
          cloth(trim),
          edge(0.7),
        )
      : "") +
    line(curve(waist, 1, -0.5, 1.9), belt[1], 2.6) +
    (ahead
      ? line(
          `M${short(neck.x - neck.w * 0.7)} ${short(neck.y + 0.5)}L${short(front(chest, 0.75))} ${short(chest.y + 6)}L${short(neck.x + neck.w * 0.7)} ${short(neck.y + 0.5)}`,
          breast === robe ? trim[1] : robe[1],
          1.9,
        )
      : "")
  );
}

/** A cape, which hangs from the shoulders and stays a little behind. */
function cape({ cape: ramp, build }: Person, view: View, { lean, rise, feet }: Pose): Pieces {
  if (!ramp) return [];
  const fat = widths[build];
  const top = view.see(0, -4 + lean, shoulder + rise);
  const low = view.see(0, -10 - Math.abs(feet[0][0]) * 0.6, 7);
  const [narrow, wide] = [view.width(8.4, 3) * fat, view.width(13, 5) * fat];
  const outline = `M${short(top.x - narrow)} ${top.y}L${short(low.x - wide)} ${low.y}Q${low.x} ${short(low.y + 5)} ${short(low.x + wide)} ${low.y}L${short(top.x + narrow)} ${top.y}z`;
  return [[low.near, shape(outline, cloth(ramp), rim)]];
}

function leg(person: Person, view: View, side: 1 | -1, [ahead, up]: Pose["feet"][0]) {
  const { leather, under, hat, dress: name } = person;
  const foot = view.see(side * 3.4, ahead, up + 1.2);
  const toe = view.see(side * 3.4, ahead + 2.6, up + 0.6);
  const top = view.see(side * 3.4, 0, 16);
  const knee = view.see(side * 3.6, ahead * 0.7 + 1.2 + up * 0.5, 9 + up * 0.4);
  const path = `M${top.x} ${top.y}Q${knee.x} ${knee.y} ${foot.x} ${foot.y}`;
  const sole = `M${foot.x} ${foot.y}L${toe.x} ${toe.y}`;
  const trousers = dresses[name].hem ? hat : under;
  return [
    foot.near - 20,
    (hemOf(person) > 10
      ? line(path, colours.outline, 6.2) + line(path, trousers[1], 3.8) + line(path, trousers[2], 0.8)
      : "") +
      line(sole, colours.outline, 5) +
      line(sole, hemOf(person) > 10 ? leather[1] : "#4b3a46", 2.6),
  ] as const;
}

/** Where the right hand holds what it carries. */
const raised = [2, 5.5] as const;

const handAt = (
  view: View,
  side: 1 | -1,
  { lean, rise }: Pose,
  [ahead, up]: Pose["hands"][0],
  fat: number,
): Seen =>
  view.see(side * (9.4 * (0.4 + 0.6 * fat) - Math.abs(ahead) * 0.15), ahead + 2.4 + lean, 21.5 + up + rise);

function arm(person: Person, view: View, side: 1 | -1, pose: Pose, hand: Seen) {
  const { build, face, robe, trim, sleeve, dress: name } = person;
  const fat = widths[build];
  const top = view.see(side * 7.2 * (0.3 + 0.7 * fat), pose.lean, shoulder - 2.5 + pose.rise);
  const [dx, dy] = [hand.x - top.x, hand.y - top.y];
  const length = Math.hypot(dx, dy) || 1;
  const [nx, ny] = [-dy / length, dx / length];
  const hangs = sleeve === "wide" ? 4.4 : 0;
  const p = (along: number, across: number, drop = 0) =>
    `${short(top.x + dx * along + nx * across)} ${short(top.y + dy * along + ny * across + drop)}`;
  const wide = (sleeve === "wide" ? 4 : 2.6) * (0.6 + 0.4 * fat);
  const isBare = sleeve === "bare";
  const cuff = name === "armour" ? trim : isBare ? person.leather : trim;
  return [
    (top.near + hand.near) / 2 + (view.cos > 0.3 ? 3 : 0),
    disc(hand.x, short(hand.y + 0.6), 2.2, face.skin[1], edge(0.9)) +
      shape(
        `M${p(0, 2.8)}Q${p(-0.2, 0)} ${p(0, -2.8)}L${p(0.9, -wide, hangs * 0.6)}Q${p(1, 0, hangs * 1.3)} ${p(0.9, wide, hangs)}z`,
        cloth(isBare ? face.skin : robe),
        rim,
      ) +
      line(`M${p(0.86, -wide + 0.7, hangs * 0.6)}L${p(0.86, wide - 0.7, hangs)}`, cuff[1], 1.5),
  ] as const;
}

/** The place and size of the face, by how far it looks away from us, in eighths of a turn. */
const faces = [
  { x: 0, rx: 8.2, ry: 7.4 },
  { x: 2.1, rx: 7.4, ry: 7.3 },
  { x: 4.3, rx: 5.4, ry: 7 },
  { x: 7.6, rx: 2.2, ry: 4.6 },
];

/** How far each beard hangs. */
const beards: Record<NonNullable<Person["beard"]>, number> = {
  stubble: 0,
  moustache: 0.3,
  wings: 0.8,
  round: 1.2,
  thin: 1.7,
  full: 2,
  long: 3.4,
};

function head(person: Person, view: View, { lean, rise }: Pose) {
  const { x, y } = view.see(0, lean * 1.5, headAt + rise);
  const { skin, hair: own, lashes, child } = person.face;
  const hair = person.headdress === "shaven" ? skin : own;
  const masked = person.headdress === "hood";
  const beard = person.beard ? beards[person.beard] : 0;
  const face = faces[Math.abs(view.dir - 4)];
  const side = Math.sign(view.sin);
  const eye = (angle: number) => {
    const at = view.angle + angle;
    const depth = Math.cos(at);
    if (depth < 0.12) return "";
    const ex = 8.3 * Math.sin(at);
    return (
      oval(short(ex), 2.2, short(0.6 + depth * 0.7), lashes || child ? 2 : 1.6, "#2a1512") +
      disc(short(ex - 0.4), 1.5, 0.5, "#fff") +
      line(`M${short(ex - 1.4 * depth)} -1.4h${short(2.8 * depth)}`, own[2], 0.8) +
      oval(short(ex + side * 0.2), 5.2, short(1.5 * depth), 0.9, "#ec7d72", 'opacity=".5"')
    );
  };
  const mouthAt = Math.sin(view.angle) * 8.6;
  const looks = view.cos > -0.2;
  const wear = headwear(person, view);
  const mask = `M${short(mouthAt * 0.9 - 6)} 4.2q6 1.4 12 0q-.6 6 -6 7.4q-5.4 -1.4 -6 -7.4z`;
  const chin = `M${short(mouthAt - 3)} 6.6q3 1.4 6 0q-.4 ${short(2 + beard * 2.2)} -3 ${short(3 + beard * 2.6)}q-2.6 ${short(-beard * 0.6)} -3 ${short(-3 - beard * 2.6)}z`;
  return put(
    `translate(${x} ${y})`,
    wear.behind,
    disc(0, 0, headSize, round(hair[0], `${hair[1]}@45`, hair[2]), rim),
    face
      ? oval(side * face.x, 2.4, face.rx, face.ry, round(skin[0], `${skin[1]}@60`, skin[2])) +
          eye(-0.45) +
          eye(0.45) +
          (looks && !masked ? line(`M${short(mouthAt - 1)} 6.3q1 .8 2 0`, "#a8433f", 0.9) : "") +
          (looks && beard ? shape(chin, own[1], edge(0.5)) : "") +
          (looks && masked ? shape(mask, cloth(person.band), edge(0.7)) : "")
      : "",
    wear.over,
  );
}

/** A person whose feet are around (0, 0). */
export function body({ person, scale = 1, pole }: Body, view: View, pose: Pose): string {
  const fat = widths[person.build];
  const holds = inHand(person, view, view.see(0, 0, 0), 0).length > 0;
  const left = handAt(view, 1, pose, pose.hands[0], fat);
  const right = handAt(view, -1, pose, holds && !pose.busy ? raised : pose.hands[1], fat);
  const drawn = stacked([
    ...cape(person, view, pose),
    ...onBack(person, view),
    leg(person, view, 1, pose.feet[0]),
    leg(person, view, -1, pose.feet[1]),
    [0, dress(person, view, pose)],
    arm(person, view, 1, pose, left),
    arm(person, view, -1, pose, right),
    [HEAD, head(person, view, pose)],
    ...inHand(person, view, right, pose.swing ?? 0),
    ...(pole ? carryingPole(pole, view) : []),
  ]);
  const fall = pose.fall ? ` rotate(${short(pose.fall * (view.sin < -0.1 ? -1 : 1))})` : "";
  return put(`scale(${scale * (person.build === "child" ? CHILD : 1)})${fall}`, drawn);
}
