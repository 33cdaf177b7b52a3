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

/** The bank before its first day lies there without colour. */
function bank(): DrawnPart {
  const open = still(building("B_100001"), TILE_HEIGHT);
  const [act] = Object.values(open.acts) as [DrawnAct];
  const dusty = '<filter id="dusty"><feColorMatrix type="saturate" values=".15"/></filter>';
  return {
    acts: { stand: act, death: act },
    draw(name, dir, frame) {
      const picture = open.draw(name, dir, frame);
      return name === "death" ? `${dusty}<g filter="url(#dusty)">${picture}</g>` : picture;
    },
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
