// What the estate brings forth: crops on their plots and finished goods.
import { at, dice, line } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { lookOf } from "../pictures/looks";
import { rows, text } from "../pictures/rows";
import { cutOut, type MapPicture } from "./building";
import { field, lawn } from "./ground";
import { goodsPile, rock, stand } from "./props";

const { clay, leaf, gold } = ramps;

const area = { x0: 0.08, y0: 0.08, x1: 1.92, y1: 1.92 };
const nameOf = (item: string) =>
  text(
    rows("CItem").find(({ id }) => String(id) === item),
    "itemName",
  );

const sprout = (x: number, y: number, tall: number, ramp: Ramp) =>
  line(
    `M${x} ${y}V${y - tall}M${x} ${y - tall * 0.3}Q${x - 5} ${y - tall * 0.5} ${x - 6} ${y - tall * 0.9}M${x} ${y - tall * 0.3}Q${x + 5} ${y - tall * 0.5} ${x + 6} ${y - tall * 0.9}`,
    ramp[3],
    4,
  ) +
  line(
    `M${x} ${y}V${y - tall}M${x} ${y - tall * 0.3}Q${x - 5} ${y - tall * 0.5} ${x - 6} ${y - tall * 0.9}M${x} ${y - tall * 0.3}Q${x + 5} ${y - tall * 0.5} ${x + 6} ${y - tall * 0.9}`,
    ramp[1],
    2,
  );

/** A plot with its crop: shoots, then tall plants, then ripe ones. */
export function crop(item: string, stage: number): MapPicture {
  const [motif, material] = lookOf(nameOf(item), item);
  const roll = dice(item);
  const plant = (x: number, y: number) => {
    const tall = [9, 20, 24][stage - 1] ?? 24;
    const green = stage === 3 && motif === "wheat" ? gold : leaf;
    const ripe = stage === 3 ? at(x - 8, y - tall - 9, 0.16, motifs[motif](ramps[material])) : "";
    return sprout(x + roll() * 2, y, tall, green) + ripe;
  };
  return cutOut({ size: [2, 2], body: field(area, clay, plant) });
}

/** Finished goods that wait to be fetched. */
export function goods(item: string): MapPicture {
  const [motif, material] = lookOf(nameOf(item), item);
  const pile = goodsPile(motif, ramps[material], 44);
  return cutOut({
    size: [1, 1],
    body: stand(0.35, 0.35, 0, pile, 0.8) + stand(0.8, 0.45, 0, pile, 0.8) + stand(0.7, 0.8, 0, pile),
  });
}

/** A farm plot without a crop, tilled or still to be won. */
export const emptyPlot = (open: boolean): MapPicture =>
  cutOut({
    size: [2, 2],
    body: open
      ? field(area, clay, () => "")
      : lawn(2, 2) +
        stand(0.6, 0.6, 0, rock("plot", 0.8)) +
        stand(1.5, 0.9, 0, rock("plot two", 0.6)) +
        stand(1.1, 1.4, 0, goodsPile("board", ramps.clay, 44)),
  });
