// Arms with what they hold, as a pose wants them.
import { put } from "../draw";
import { type Arm, reach } from "./arm";
import { limb, type Point, radians } from "./curves";
import { hand } from "./hand";
import { type Hold, holds, twoHanded } from "./holds";
import { form } from "./light";
import type { InHand, Person } from "./Person";
import { sleeve } from "./sleeves";
import type { Trunk } from "./Trunk";
import { type ThingName, things } from "./things";
import type { Thing } from "./things/Thing";

const isThing = (name: InHand): name is ThingName => name in things;
export const thingIn = (name: InHand): Thing | undefined => (isThing(name) ? things[name] : undefined);
const holdOf = (name: InHand): Hold => holds[isThing(name) ? things[name].hold : name];

/** Draws a thing at its place. In the right half of the picture it is mirrored, but for light and shade. */
export function placed(
  { draw, grip = [0, 0], turn = 0, scale = 1, depth = 7 }: Omit<Thing, "hold">,
  [x, y]: Point,
  side: 1 | -1,
): string {
  const mirror = side > 0 ? "scale(-1 1) " : "";
  const place = `translate(${x.toFixed(1)} ${y.toFixed(1)}) ${mirror}rotate(${turn}) scale(${scale})`;
  return form(depth, put(`${place} translate(${-grip[0]} ${-grip[1]})`, draw()));
}

export interface DrawnArm {
  arm: Arm;
  svg: string;
  /** What throws its shade on the dress. */
  shade: string;
  behind?: boolean;
}

/** Half the width of a face that is turned a little aside. */
const CHEEK = 44;

/** The arm for what a hand holds. A thing that would lie over the face is held further out. */
function armFor(trunk: Trunk, side: 1 | -1, inHand: InHand): Arm {
  const hold = holdOf(inHand);
  const [out, y, z] = hold.at(trunk.build);
  const { head, headSize } = trunk.build;
  const inwards = thingIn(inHand)?.inwards;
  const room = side * (trunk.see(side * out, y, z)[0] - trunk.see(...head)[0]);
  const further = inwards ? Math.max(0, CHEEK * headSize + inwards - room) : 0;
  return reach(trunk, side, [side * (out + further), y, z], hold.bend);
}

export function drawArm(trunk: Trunk, person: Person, side: 1 | -1, inHand: InHand): DrawnArm {
  const { skin } = person.face;
  const { hand: size, upperArm } = trunk.build;
  const hold = holdOf(inHand);
  const thing = thingIn(inHand);
  const arm = armFor(trunk, side, inHand);
  const angle = side < 0 ? hold.point : 180 - hold.point;
  const thumb = side < 0 ? hold.thumb : hold.thumb > 0 ? -1 : 1;
  const fingers = hand(hold.hand, { wrist: arm.wrist, angle, thumb, size }, skin);
  const palm = (hold.palm ?? 0) * size;
  const grip: Point = [
    arm.wrist[0] + Math.cos(radians(angle)) * palm,
    arm.wrist[1] + Math.sin(radians(angle)) * palm,
  ];
  const held = thing && !twoHanded[thing.hold] ? placed(thing, grip, side) : "";
  const { inside, outside } = sleeve(person.sleeve, trunk, arm, { ...person, skin, drop: upperArm * 1.2 });
  const inFront = fingers.under + held + fingers.over;
  const [, elbow, wrist] = trunk.build.arm;
  return {
    arm,
    behind: hold.behind,
    svg: inside + inFront + outside,
    shade: `${inFront}<path d="${limb([arm.elbow, arm.wrist], [elbow, wrist * 1.2])}"/>`,
  };
}

/** How far the leading arm and what it holds reach out from the neck. */
export function reachOf(trunk: Trunk, inHand: InHand): number {
  const { wrist, elbow } = armFor(trunk, trunk.far, inHand);
  const hand = wrist[0] * trunk.far + (thingIn(inHand)?.reach ?? 28) * trunk.build.hand;
  return Math.max(hand, elbow[0] * trunk.far + trunk.build.arm[1]);
}
