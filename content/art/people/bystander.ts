import { blur, oval, put } from "../draw";
import type { Point } from "../town/iso";
import { describe } from "./cast/describe";
import { neighbours } from "./cast/neighbours";
import { figure, measure } from "./figure";
import type { Person } from "./Person";

function neighbour(name: string): Person {
  const sketch = neighbours[name];
  if (!sketch) throw new Error(`nobody is called ${name}`);
  return describe(sketch, sketch.calling, 1);
}

/** A neighbour or anybody else as a small figure in a painted place, with a shadow; `place` is where the feet are. */
export function bystander(who: string | Person, [x, y]: Point, tall: number): string {
  const person = typeof who === "string" ? neighbour(who) : who;
  const scale = tall / 560;
  return (
    oval(x + 8, y, tall * 0.2, tall * 0.06, "#5a2a2a", `opacity=".4" ${blur(2)}`) +
    put(
      `translate(${x} ${y - measure(person).soles * scale}) scale(${scale})`,
      `<g filter="url(#ink-4)">${figure(person)}</g>`,
    )
  );
}
