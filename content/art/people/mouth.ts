import { line, mix, shape } from "../draw";
import { brush, type Point, points, smooth } from "./curves";
import type { Head, Mouth } from "./Head";
import { dark, inside } from "./light";

/** Puts points around the middle of the mouth onto the face. */
type On = (text: string) => Point[];

interface Inks {
  lip: string;
  dark: string;
  line: string;
}
type Draw = (on: On, ink: Inks) => string;

/** A line between the lips, with the shade below them. */
const closed =
  (width: number, ends: readonly [from: number, to: number], lips: string, shade: string): Draw =>
  (on, ink) =>
    shape(brush(on(lips), width, ...ends), ink.dark) +
    shape(brush(on(shade), 2, 0), ink.line, 'opacity=".45"');

/** Teeth above, the tongue below. */
const wideOpen =
  (outline: string, teeth: string, tongue: string): Draw =>
  (on, ink) => {
    const mouth = smooth(on(outline));
    return (
      shape(mouth, "#7c2323") +
      inside(mouth, shape(brush(on(teeth), 6, 1, 1), "#fff8ec"), shape(smooth(on(tongue)), "#e2776d")) +
      line(mouth, ink.dark, 2.2)
    );
  };

const painted =
  (upper: string, lower: string): Draw =>
  (on, { lip }) =>
    shape(smooth(on(upper)), mix(lip, "#8c1020", 0.35)) +
    shape(smooth(on(lower)), lip) +
    shape(brush(on("-3,3.4 2,3.4"), 1.6, 0.4), "#fff", 'opacity=".6"');

const mouths: Record<Mouth, Draw> = {
  calm: closed(3, [0.2, 0.1], "-11,-0.5 -4,0.6 3,0.2 11,-1", "-5,6 0,6.6 5,6"),
  firm: closed(3.4, [0.3, 0.3], "-11,2 -4,0 4,0 11,2", "-5,7 0,7 5,7"),
  smile: closed(3.2, [0.3, 0.3], "-13,-3.5 -6,1.2 3,1.6 12,-3", "-4,7 0,7.6 5,7"),
  smirk: closed(3.2, [0.2, 0.3], "-11,1.5 -4,1.4 4,0 13,-5", "14.5,-8 16,-4"),
  laugh: wideOpen("-14,-4! -5,-1 5,-1 14,-4! 9,8 0,12 -9,8", "-14,-2 0,1 14,-2", "-7,9 0,6 7,9 0,15"),
  sing: wideOpen("-9,-3! -3,-4.4 3,-4.4 9,-3! 6,6 0,9 -6,6", "-9,-2 0,-1.4 9,-2", "-5,8 0,4 5,8 0,12"),
  lips: painted("-9.5,0! -3.5,-3.2 0,-2.2 3.5,-3.2 9.5,0! 0,1", "-8,0! 0,1.2 8,0! 3.5,5.2 -3.5,5.2"),
  lipsmile: painted(
    "-9.5,-2! -3.5,-3.2 0,-2.2 3.5,-3.2 9.5,-2! 0,2",
    "-8,-1.4! 0,2.2 8,-1.4! 3.5,6.2 -3.5,6.2",
  ),
};

export function mouth(head: Head): string {
  const { long, skin, lips } = head.face;
  const height = 42 * (long * 0.5 + 0.5);
  const on: On = (text) =>
    points(text).map(([a, v, mark]) => {
      const [x, y] = head.on(a, height + v, 1);
      return [x, y, mark];
    });
  return mouths[head.face.mouth](on, {
    lip: lips,
    dark: mix(skin[3], "#6a1f1a", 0.5),
    line: dark(skin, 0.35),
  });
}
