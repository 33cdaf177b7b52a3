import { building, type MapPicture } from "../town/building";
import { crop, emptyPlot } from "../town/produce";
import type { DrawnPart } from "./DrawnPart";
import type { DrawnAct } from "./writeActs";

/** The scene puts a building's body on the upper corner of its front tile, a field's a little above the lower one. */
const TILE_HEIGHT = 60;
const ABOVE_FIELD = 3;

const still = ({ width, height, svg, front: [x, y] }: MapPicture, above: number): DrawnPart => {
  const foot = [x, y - above] as const;
  const act: DrawnAct = { frames: 1, dirs: 1, replay: -1, speed: 1000, size: [width, height], foot };
  const picture = svg.replace("<svg", `<svg x="${-foot[0]}" y="${-foot[1]}"`);
  return { acts: { stand: act }, draw: () => picture };
};

/** The bank, which stays closed until its first day. */
function bank(): DrawnPart {
  const [open, closed] = [still(building("B_100001"), TILE_HEIGHT), still(building("B_100000"), TILE_HEIGHT)];
  const [stand, death] = [open.acts.stand, closed.acts.stand] as [DrawnAct, DrawnAct];
  return {
    acts: { stand, death },
    draw: (name, ...at) => (name === "death" ? closed : open).draw(name, ...at),
  };
}

/** Buildings and fields that the estate shows as bodies: "sc10001" an open field, "scC_5101_2" one with a crop. */
export function scenery(id: string): DrawnPart | undefined {
  if (id === "ldjk001") return bank();
  const [, field] = /^sc(1000\d|C_\d+_\d)$/.exec(id) ?? [];
  if (!field) return undefined;
  const [, item, stage] = field.split("_");
  return still(item ? crop(item, Number(stage)) : emptyPlot(field === "10001"), ABOVE_FIELD);
}
