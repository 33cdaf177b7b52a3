// What players adorn themselves with: head frames, titles, bubbles; and the houses they live in.
import { at, begonia, dice, disc, drawing, edge, line, lit, pick, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { part } from "../parts";
import { residences } from "../places/homes";
import { cutOut } from "../town/building";
import { riverInn } from "../town/businesses";
import type { Picture } from "./Picture";
import { rowWith, text } from "./rows";

const { gold, jade, sky, cinnabar, plum, rose, leaf, wood } = ramps;

const frames: readonly [words: RegExp, ring: Ramp, jewel: (turn: number) => string][] = [
  [/竹/, leaf, () => shape("M0 -8Q12 -20 22 -10Q12 0 0 -2Q-12 0 -22 -10Q-12 -20 0 -8z", leaf[1], edge(2))],
  [/青花/, sky, () => at(-11, -16, 0.22, motifs.plum(sky))],
  [
    /龍鳳/,
    cinnabar,
    (turn) =>
      turn % 180 ? at(-12, -18, 0.24, motifs.fire(cinnabar)) : at(-13, -18, 0.26, motifs.peony(gold)),
  ],
  [/./, gold, () => disc(0, -6, 8, round(...cinnabar), edge(2))],
];

function headFrame(name: string, words: string): Picture {
  const [, ring, jewel] = frames.find(([pattern]) => pattern.test(words)) ?? [
    /./,
    pick([gold, jade, plum, rose], dice(name)()),
    () => "",
  ];
  const circle = (r: number, colour: string, width: number) =>
    disc(80, 80, r, "none", `stroke="${colour}" stroke-width="${width}"`);
  const body =
    circle(65, wood[3], 17) +
    circle(65, lit(...gold), 13) +
    circle(65, lit(ring[0], ring[1], ring[2]), 7) +
    circle(58, gold[0], 1.5) +
    [0, 45, 90, 135, 180, 225, 270, 315]
      .map((turn) =>
        put(`rotate(${turn} 80 80) translate(80 18) scale(${turn % 90 ? 0.7 : 1.1})`, jewel(turn)),
      )
      .join("");
  return { width: 160, height: 160, svg: drawing(160, 160, body) };
}

/** A ribbon and, by itself, the flowers that lie on its ends; the name is written over both. */
function title(name: string): Picture {
  const [width, height] = [240, 60];
  const [seed, isRibbon] = [name.replace("bg_", ""), name.includes("bg_")];
  const ramp = pick([cinnabar, plum, sky, jade, cinnabar], dice(seed)());
  const flower = (x: number) => at(x, 18, 0.24, motifs.peony(gold));
  const ribbon =
    shape("M14 18L40 30L14 42H60V18zM226 18L200 30L226 42H180V18z", lit(ramp[1], ramp[2], ramp[3]), edge(2)) +
    shape(begonia(34, 6, 172, 48, 11), lit(...gold), edge(2)) +
    shape(begonia(39, 11, 162, 38, 9), lit(ramp[1], ramp[2], ramp[3])) +
    line("M60 15H180", ramp[0], 2, 'opacity=".6"');
  return { width, height, svg: drawing(width, height, isRibbon ? ribbon : flower(22) + flower(194)) };
}

/** In lists of people, a picture of the house shows in which neighbourhood somebody lives. */
function mansion(name: string): Picture {
  const house = residences[Number(/\d+/.exec(name)?.[0] ?? 1) - 1];
  const { svg, width, height } = cutOut(house ?? riverInn(4, name));
  const size = 140;
  const scale = size / Math.max(width, height);
  const inner = svg.replace(
    /^<svg[^>]*viewBox="([^"]+)">/,
    `<svg x="${(size - width * scale) / 2}" y="${(size - height * scale) / 2}" width="${width * scale}" height="${height * scale}" viewBox="$1">`,
  );
  return { width: size, height: size, svg: drawing(size, size, inner) };
}

const kinds: Record<string, (name: string, words: string) => Picture | undefined> = {
  frame: headFrame,
  title,
  bubble: part,
  mansion,
};

/** An adornment, by the first word of the picture's name. Undefined for other names, which are people. */
export const adornment = (name: string): Picture | undefined =>
  kinds[name.split("_")[0] ?? ""]?.(name, text(rowWith("CAdorning", "painting", name), "adorning_name"));
