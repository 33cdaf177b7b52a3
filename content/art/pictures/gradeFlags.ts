// The flags that hang from the eave and tell a grade: its number stands in the seal, its title on the cloth.
import { blur, box, clipped, cloud, disc, edge, line, lit, oval, put, shape } from "../draw";
import { quality, type Ramp, ramps } from "../look";
import type { Picture } from "./Picture";
import { sheet } from "./sheet";

const { gold, cinnabar } = ramps;

/** The seal of a grade; its number stands in the middle. */
export function seal(x: number, y: number, petals: number): string {
  const petal = oval(x, y - 38, 9, 7, lit(gold[0], gold[1], gold[2]), edge(1.3));
  return [
    ...Array.from({ length: petals }, (_, i) => put(`rotate(${(i * 360) / petals} ${x} ${y})`, petal)),
    disc(x, y, 35, lit(gold[0], gold[1], gold[3]), edge(1.8)),
    disc(x, y, 28.5, lit("#6a2a1c", "#2a0f0a")),
    disc(x, y, 25, "none", `stroke="${gold[2]}" stroke-width="1.2" opacity=".7"`),
  ].join("");
}

function flag(ramp: Ramp, petals: number): Picture {
  const [w, h] = [136, 262];
  const cloth = (i: number) =>
    `M${12 + i} 16V${h - 52 - i * 0.7}Q${w * 0.3} ${h - 44 - i} ${w / 2} ${h - 14 - i * 1.4}Q${w * 0.7} ${h - 44 - i} ${w - 12 - i} ${h - 52 - i * 0.7}V16z`;
  const clouds = [0, 1, 2, 3, 4].map((i) =>
    put(`translate(${i % 2 ? 62 : 14} ${86 + i * 34}) scale(.6)`, `<g opacity=".2">${cloud(ramp[0], 4)}</g>`),
  );
  return sheet(
    w,
    h,
    [
      put("translate(6 8)", shape(cloth(0), "#0c1420", `opacity=".45" ${blur(5)}`)),
      shape(cloth(0), lit(gold[0], gold[1], gold[2]), edge(1.8)),
      shape(cloth(5), lit(ramp[0], `${ramp[1]}@30`, ramp[2], ramp[3])),
      clipped("cloth", shape(cloth(5), "#000"), clouds.join("")),
      shape(cloth(10), "none", `stroke="${gold[1]}" stroke-width="1.6" opacity=".85"`),
      box(2, 8, w - 4, 16, 7, lit(gold[0], gold[1], gold[3]), edge(2)),
      disc(7, 16, 10, lit(gold[0], gold[2]), edge(2)),
      disc(w - 7, 16, 10, lit(gold[0], gold[2]), edge(2)),
      seal(w / 2, 74, petals),
      ...[-1, 0, 1].map((i) =>
        line(`M${w / 2 + i * 5} ${h - 16}v${14 - Math.abs(i) * 2}`, i ? cinnabar[1] : gold[1], 3),
      ),
    ].join(""),
  );
}

/** Four grades share a cloth; the higher, the richer its seal. */
export function gradeFlag(name: string): Picture | undefined {
  const [, step] = /^flag_([1-5])$/.exec(name) ?? [];
  return step ? flag(quality(Number(step) + 1), [0, 6, 8, 10, 12][Number(step) - 1] ?? 0) : undefined;
}
