import { type Body, body } from "./body";
import { bodyOf } from "./cast";
import type { DrawnPart } from "./DrawnPart";
import { oxcart } from "./effects/things";
import { acts } from "./pose";
import { View } from "./rig";
import { scenery } from "./scenery";
import { vehicle } from "./vehicles";
import type { DrawnAct } from "./writeActs";

/** Room for parasols, carrying poles and outstretched arms. */
const room = { size: [96, 112], foot: [48, 98] } as const;
/** Room for people who strike or fall, on both sides. */
const longRoom = { size: [176, 112], foot: [88, 98] } as const;

const wagon: DrawnPart = {
  acts: Object.fromEntries(
    Object.entries({ stand: 1, walk: 8 }).map(([name, frames]): [string, DrawnAct] => [
      name,
      { frames, dirs: 8, replay: -1, speed: 70, size: [120, 100], foot: [60, 66] },
    ]),
  ),
  draw: (act, dir, frame) => oxcart(dir, act === "walk" ? frame / 8 : 0),
};

/** Begins the names of people on the road, such as "road_boss_3": seen from near by, and always coming towards us. */
const NEAR = "road_";
const NEAR_SCALE = 2.6;
const TOWARDS_US = 4;
function near(id: string): DrawnPart {
  const { acts, draw } = figure({ ...bodyOf(id.slice(NEAR.length)), scale: NEAR_SCALE });
  const fromAhead = Object.entries(acts).map(([name, act]): [string, DrawnAct] => [
    name,
    { ...act, dirs: 1 },
  ]);
  return { acts: Object.fromEntries(fromAhead), draw: (act, _dir, frame) => draw(act, TOWARDS_US, frame) };
}

/** The body with this name: a person, a vehicle, or a building or field that is shown as a body. */
export function bodyPart(id: string): DrawnPart {
  if (id === "MC001") return wagon;
  return vehicle(id) ?? scenery(id) ?? (id.startsWith(NEAR) ? near(id) : figure(bodyOf(id)));
}

/** A person who stands, walks, runs, strikes and falls. */
function figure(person: Body): DrawnPart {
  const scale = person.scale ?? 1;
  const sized = ([x, y]: readonly [number, number]) => [Math.ceil(x * scale), Math.ceil(y * scale)] as const;
  const drawn = Object.entries(acts).map(([name, { frames, speed, replay }]): [string, DrawnAct] => {
    const { size, foot } = name === "death" || name === "attack" ? longRoom : room;
    return [name, { frames, dirs: 8, replay, speed, size: sized(size), foot: sized(foot) }];
  });
  return {
    acts: Object.fromEntries(drawn),
    draw(act, dir, frame) {
      const plan = acts[act];
      return plan ? body(person, new View(dir), plan.pose(frame / plan.frames)) : "";
    },
  };
}
