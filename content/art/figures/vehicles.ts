import { put } from "../draw";
import { type Ramp, ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { sheet } from "../pictures/sheet";
import { carriage } from "../road/carriage";
import { junk } from "../road/junk";
import type { DrawnPart } from "./DrawnPart";
import { short } from "./short";
import type { DrawnAct } from "./writeActs";

const { jade, cinnabar, night, wood, gold, plum, sky, paper, leaf } = ramps;
/** A ship, drawn smaller so that it doesn't hide the people who come to meet it. */
const ship = (sail: Ramp, hull: Ramp) => {
  const drawn = junk(sail, hull);
  return (time: number) => put("scale(.74)", drawn(time));
};
const coach = (canopy: Ramp, body: Ramp) => (time: number) => carriage(time, canopy, body);

/** By `CChapterCarriage.model`. */
const vehicles: Record<string, (time: number) => string> = {
  carriage_1: coach(night, wood),
  carriage_2: coach(jade, cinnabar),
  carriage_3: coach(gold, plum),
  carriage_4: ship(paper, wood),
  carriage_5: ship(sky, leaf),
  carriage_6: ship(gold, cinnabar),
};

const size = [440, 440] as const;
const foot = [216, 390] as const;
const frames = 6;
const act = (speed: number, count = frames): DrawnAct => ({
  frames: count,
  dirs: 1,
  replay: -1,
  speed,
  size,
  foot,
});

/** A vehicle of the player's, seen from behind. */
export function vehicle(id: string): DrawnPart | undefined {
  const look = vehicles[id];
  if (!look) return undefined;
  const acts = { stand: act(1000, 1), walk: act(110), run: act(55), attack: { ...act(60), replay: 1 } };
  return {
    acts,
    draw(name, _dir, frame) {
      const time = frame / frames;
      // In an attack, the vehicle leaps forward and rolls back.
      const leap = name === "attack" ? -26 * Math.sin(time * Math.PI) : 0;
      return put(`translate(0 ${short(leap)})`, look(name === "stand" ? 0.25 : time));
    },
  };
}

/** The vehicle at rest, for cards. */
export function vehiclePicture(id: string): Picture | undefined {
  const look = vehicles[id];
  return look && sheet(size[0], size[1], put(`translate(${foot[0]} ${foot[1]})`, look(0.25)));
}
