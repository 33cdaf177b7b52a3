import { blur, oval, put } from "../draw";
import type { Point } from "../town/iso";
import { describe } from "./cast/describe";
import { neighbours } from "./cast/neighbours";
import { figure } from "./figure";

/** One of the neighbours as a small figure in a painted place, with a shadow; `place` is where the feet are. */
export function bystander(name: string, [x, y]: Point, tall: number): string {
  const sketch = neighbours[name];
  if (!sketch) throw new Error(`nobody is called ${name}`);
  const scale = tall / 560;
  return (
    oval(x + 8, y, tall * 0.2, tall * 0.06, "#5a2a2a", `opacity=".4" ${blur(2)}`) +
    put(
      `translate(${x} ${y - 428 * scale}) scale(${scale})`,
      `<g filter="url(#ink-4)">${figure(describe(sketch, sketch.calling, 1))}</g>`,
    )
  );
}
