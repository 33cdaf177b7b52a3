// Two who have the day off, in a boat on the town's river.
import { put } from "../draw";
import { body } from "../figures/body";
import { bodyOf } from "../figures/cast";
import { acts, type Pose } from "../figures/pose";
import { View } from "../figures/rig";
import { atHour } from "../hour";
import { sheet } from "../pictures/sheet";
import { boat } from "../town/props";
import { brightDay, SCALE } from "./inspectedTown";

export const riverOuting = () => {
  const pose = acts.stand?.pose(0) as Pose;
  const guest = (look: string, x: number, dir: number) =>
    put(`translate(${x} -14) scale(1.12)`, body(bodyOf(look), new View(dir), pose));
  const drawn = put("scale(1.5)", boat()) + guest("lady", -16, 5) + guest("scholar", 24, 3);
  return sheet(190, 180, put(`translate(95 140) scale(${SCALE})`, atHour(drawn, brightDay)));
};
