// Draws a person from the soles to the headdress; the pit of the neck is at (0, 0).
import { put } from "../draw";
import { ramps } from "../look";
import { accessories, cape, pauldron, shawl } from "./accessories";
import { type DrawnArm, drawArm, placed, reachOf, thingIn } from "./arms";
import { beard } from "./beards";
import { builds } from "./builds";
import type { Point } from "./curves";
import { dresses } from "./dress";
import { closedEyes } from "./eyes";
import { face } from "./face";
import { Head } from "./Head";
import { headdresses } from "./headdress";
import { twoHanded } from "./holds";
import { booted, slippers } from "./legs";
import { flat, idOf } from "./light";
import type { Person } from "./Person";
import { Trunk } from "./Trunk";
import { burdens } from "./things";
import { deer } from "./things/deer";

/** The parts of a living figure that move by themselves, from back to front. */
interface Layers {
  body: string;
  /** Closed eyes, over the open ones. */
  lids: string;
  /** The whole head once more, laughing. */
  joy: string;
  /** The same head, lost for words. */
  dismay: string;
  /** The arm that acts, with what it holds; both arms, where a thing takes two. */
  lead: string;
  near: string;
}

const trunkOf = ({ build, turn, lean }: Person) =>
  new Trunk(builds[build], { turn, lean, sway: build === "round" ? 0 : -Math.sign(turn) * 7 });

const OLD = 0.8;

function headOf(trunk: Trunk, { face }: Person): Point {
  const [a, y, z] = trunk.build.head;
  // The old carry their heads ahead of them.
  return face.old > OLD ? trunk.see(a, y + 8, z + 12) : trunk.see(a, y, z);
}

/** Measures that others need: the middle of the face, how far the leading hand reaches, and where arms turn. */
export function measure(person: Person) {
  const trunk = trunkOf(person);
  const { build, far, near } = trunk;
  const [a, y, z] = build.shoulder;
  const head = headOf(trunk, person);
  const both = twoHanded[thingIn(person.lead)?.hold ?? "down"];
  return {
    far,
    soles: build.soles,
    waist: build.waist,
    head,
    headSize: build.headSize,
    reach: reachOf(trunk, person.lead) - head[0] * far,
    // Two arms around one thing turn together.
    shoulders: {
      lead: both ? trunk.see(0, build.waist / 2, 0) : trunk.see(far * a, y, z),
      near: trunk.see(near * a, y, z),
    },
  };
}

/** The head with everything on it, around (0, 0). */
function drawHead(person: Person) {
  const head = new Head(person.face);
  const { behind, over } = headdresses[person.headdress](head, { ...person, hair: person.face.hair });
  const brim = person.headdress === "strawHat" ? "5 18" : "4 7";
  const shade = `<g transform="translate(${brim})" opacity=".3">${flat(over, "#7a2c40")}</g>`;
  const worn = beard(head, person.beard, person.beardLength);
  return { behind, front: face(head, { ...worn, shade }) + over, lids: closedEyes(head) };
}

/** Nothing but the head, around (0, 0); hair that falls far down stays away with `short`. */
export function headAlone(person: Person, short = false): string {
  const { behind, front } = drawHead(person);
  return (short ? "" : behind) + front;
}

/** How somebody looks who gets a gift. */
const glad = (person: Person): Person => ({
  ...person,
  face: { ...person.face, eyes: "laugh", mouth: "laugh", blush: 0.9, browLift: person.face.browLift + 2 },
});

/** How somebody looks who is told a home truth. */
const dismayed = (person: Person): Person => ({
  ...person,
  face: {
    ...person.face,
    eyes: "wide",
    eyeSize: person.face.eyeSize * 1.12,
    gaze: 0,
    mouth: "sing",
    blush: 0.7,
    browTilt: -3,
    browLift: person.face.browLift + 6,
  },
});

function drawLegs(trunk: Trunk, { dress, under, leather, near, hat }: Person): string {
  const { legs, hem } = dresses[dress];
  if (legs === "slippers") return slippers(trunk, ramps.night);
  return booted(trunk, {
    trousers: hem ? hat : under,
    boots: leather,
    stride: near === "drawnSword" ? 1.8 : 1,
  });
}

/** What stands or hangs behind somebody. */
function drawBehind(trunk: Trunk, { beside, burden, cape: worn }: Person): string {
  const { near, build } = trunk;
  const carried = burden && burdens[burden];
  return (
    (beside ? placed({ draw: deer, scale: 1.04, depth: 12 }, [near * 118, build.soles - 186], near) : "") +
    (carried ? placed(carried, trunk.see(near * carried.at[0], carried.at[1], -30), near) : "") +
    (worn ? cape(trunk, worn) : "")
  );
}

/** The shade that things before a dress throw on it, down to the right. */
function castShade(dress: string, ...before: string[]): string {
  const id = idOf(dress);
  return (
    `<mask id="${id}">${flat(dress, "#ffffff")}</mask>` +
    `<g mask="url(#${id})"><g transform="translate(7 10)" opacity=".25">${flat(before.join(""), "#6b2440")}</g></g>`
  );
}

export function layersOf(person: Person): Layers {
  const trunk = trunkOf(person);
  const { build, far, near } = trunk;
  const [x, y] = headOf(trunk, person);
  const onNeck = (body: string) =>
    put(`translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${build.headSize})`, body);
  const head = drawHead(person);
  const [behind, front] = [onNeck(head.behind), onNeck(head.front)];

  const thing = thingIn(person.lead);
  const both = thing && twoHanded[thing.hold];
  const lead = drawArm(trunk, person, far, person.lead);
  const other = drawArm(trunk, person, near, both?.other ?? person.near);
  const embraced = both ? placed(thing, trunk.on(far * 18, build.waist * both.height, 24), far) : "";

  const { draw, hem } = dresses[person.dress];
  const colours = { ...person, skin: person.face.skin, buckle: person.jewel };
  const dress = draw(trunk, colours, build.soles - hem);
  const worn = person.wears.map((name) =>
    name === "shawl" ? shawl([lead.arm, other.arm], person.belt) : accessories[name](trunk),
  );
  const plated = ({ arm, svg }: DrawnArm) =>
    svg + (person.dress === "armour" ? pauldron(arm, build.arm[0], person.trim) : "");

  return {
    body:
      behind +
      drawBehind(trunk, person) +
      (other.behind ? other.svg : "") +
      drawLegs(trunk, person) +
      dress +
      castShade(dress, lead.shade, other.shade, embraced, front) +
      worn.join("") +
      front,
    lids: onNeck(head.lids),
    joy: onNeck(drawHead(glad(person)).front),
    dismay: onNeck(drawHead(dismayed(person)).front),
    lead: embraced + plated(lead) + (both ? plated(other) : ""),
    near: both || other.behind ? "" : plated(other),
  };
}

/** A whole person with one contour. */
export function figure(person: Person): string {
  const { body, lead, near } = layersOf(person);
  return `<g filter="url(#ink-2.2)">${body + lead + near}</g>`;
}
