// Behind the races in their list: waves in the colour of what each is about, with the pennants of the finish.
import { begonia, blur, clipped, disc, down, edge, glow, line, lit, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { sheet } from "./sheet";

const { gold, leaf, rose, sky, plum, jade, night } = ramps;
const [W, H] = [702, 148];

/** By the type of the race. */
const colours: Readonly<Record<number, Ramp>> = {
  16: leaf,
  17: ["#ffd27a", "#e0762e", "#a8321c", "#5c1410"],
  18: rose,
  19: sky,
  20: plum,
  21: jade,
  22: night,
};

export const raceTypes: readonly string[] = Object.keys(colours);

const waves = (ramp: Ramp) =>
  [0, 1, 2].flatMap((row) =>
    Array.from({ length: 4 }, (_, i) => {
      const [x, y] = [576 + i * 56 - 28 * (row % 2), 126 + row * 15];
      return (
        disc(x, y, 29, down(ramp[1], ramp[2]), `stroke="${ramp[0]}" stroke-width="2" stroke-opacity=".5"`) +
        disc(x, y, 18, "none", `stroke="${ramp[0]}" stroke-width="1.6" opacity=".4"`)
      );
    }),
  );

/** The pennants beside the race's name. */
const pennants = (ramp: Ramp) =>
  line("M150 14Q420 44 720 8", ramp[0], 2.4, 'opacity=".7"') +
  Array.from({ length: 9 }, (_, i) => {
    const x = 340 + i * 42;
    const y = 17 + 15 * Math.sin(((x - 150) / 560) * Math.PI);
    return shape(`M${x} ${y}h20l-10 20z`, (i % 2 ? gold[1] : ramp[0]) as string, 'opacity=".5"');
  }).join("");

export function raceCard(name: string) {
  const [, type] = /^CB_MB_ditu(\d+)$/.exec(name) ?? [];
  const ramp = colours[Number(type)];
  if (!ramp) return undefined;
  const frame = (inset: number) => begonia(4 + inset, 3 + inset, W - 10 - 2 * inset, H - 12 - 2 * inset, 14);
  return sheet(
    W,
    H,
    put("translate(2 5)", shape(frame(0), "#0d0402", `opacity=".5" ${blur(2.5)}`)) +
      shape(frame(0), lit(gold[0], gold[1], gold[2]), edge(1.6)) +
      clipped(
        "field",
        shape(frame(5), "#000"),
        shape(frame(5), down(ramp[2], `${ramp[2]}@30`, ramp[3])),
        disc(84, 70, 190, glow(`${ramp[0]}c0`, `${ramp[1]}60@45`, `${ramp[1]}00`)),
        pennants(ramp),
        ...waves(ramp),
      ) +
      shape(frame(9), "none", `stroke="${gold[1]}" stroke-width="1.3" opacity=".6"`),
    1.4,
  );
}
