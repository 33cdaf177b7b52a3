// What small people carry. The right hand holds it.
import { disc, edge, line, put, round, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { thingIn } from "../people/arms";
import type { Person } from "../people/Person";
import { burdens } from "../people/things";
import type { Seen, View } from "./rig";
import { short } from "./short";

const { wood, gold, clay } = ramps;

/** Drawn pieces, each with its nearness, by which they are stacked. */
export type Pieces = readonly (readonly [near: number, svg: string])[];

/** The nearness of a head. */
export const HEAD = 8;

/** Things are drawn for people of 550; these are 60 high, with large hands. */
const SMALL = 0.16;
/** Poles are as long as their bearers are tall, and reach this far below the hand. */
const POLE = { scale: 0.118, foot: 372 };

const drawn = (x: number, y: number, mirrored: boolean, scale: number, turn: number, body: string) =>
  put(
    `translate(${short(x)} ${short(y)}) scale(${mirrored ? -scale : scale} ${scale}) rotate(${turn})`,
    `<g filter="url(#ink-6)">${body}</g>`,
  );

/** What somebody holds, upright in the hand; poles stand on the ground. `swing` follows a blow, in degrees. */
export function inHand(person: Person, view: View, hand: Seen, swing: number): Pieces {
  const [lead, near] = [thingIn(person.lead), thingIn(person.near)];
  // A long tool over the shoulder tells more than what the other hand holds.
  const thing = near?.hold === "shouldered" ? near : (lead ?? near);
  if (!thing) return [];
  const [gripX, gripY] = thing.grip ?? [0, 0];
  const isPole = thing.hold === "planted";
  const hangs = thing.hold === "hung" || thing.hold === "carried";
  const ground = view.see(-10, 6, 1).y;
  const y = isPole && !swing ? ground - POLE.foot * POLE.scale : hand.y;
  const mirrored = view.cos < -0.1;
  // Blows fall ahead, even if the drawing is mirrored.
  const ahead = (view.sin < -0.1 ? -1 : 1) * (mirrored ? -1 : 1);
  const turn = swing ? swing * ahead : (thing.turn ?? 0) * (isPole || hangs ? 0 : 0.7);
  const body = put(`scale(${thing.scale ?? 1}) translate(${-gripX} ${-gripY})`, thing.draw());
  // What a hand holds never covers a face.
  const nearness = Math.min(HEAD - 1, hand.near + (isPole ? 1 : 4));
  return [[nearness, drawn(hand.x, y, mirrored, isPole ? POLE.scale : SMALL, turn, body)]];
}

export function onBack({ burden }: Person, view: View): Pieces {
  if (!burden) return [];
  const { draw, turn } = burdens[burden];
  const { x, y, near } = view.see(2, -7, 40);
  return [[near, drawn(x, y, view.cos < 0, SMALL * 0.9, turn, draw())]];
}

const stick = (from: Seen, to: Seen) => {
  const path = `M${from.x} ${from.y}L${to.x} ${to.y}`;
  return line(path, colours.outline, 3.5) + line(path, wood[1], 1.9);
};

const hanging = (view: View, f: number, load: Ramp) => {
  const end = view.see(-5, f, 39);
  const basket = view.see(-5, f, 12);
  return [
    basket.near,
    line(
      `M${end.x} ${end.y}L${short(basket.x - 6)} ${basket.y}M${end.x} ${end.y}L${short(basket.x + 6)} ${basket.y}`,
      wood[2],
      0.9,
    ) +
      put(
        `translate(${basket.x} ${basket.y})`,
        [-4, 0, 4]
          .map((x) => disc(x, -1.4 - (x ? 0 : 1.6), 3.2, round(load[0], load[1], load[2]), edge(0.8)))
          .join(""),
        shape("M-7.4 0Q0 3 7.4 0L5.8 7.4Q0 10.4 -5.8 7.4z", round(gold[1], clay[1], clay[2]), edge(1.1)),
        line("M-6.8 3Q0 6 6.8 3", clay[3], 0.7, 'opacity=".6"'),
      ),
  ] as const;
};

/** Two baskets on a pole over the shoulder. */
export const carryingPole = (load: Ramp, view: View): Pieces => [
  hanging(view, -17, load),
  hanging(view, 17, load),
  [view.cos < -0.3 ? 14 : 7, stick(view.see(-5, -18, 39.5), view.see(-5, 18, 39.5))],
];
