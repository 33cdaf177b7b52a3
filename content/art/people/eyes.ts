import { disc, down, mix, oval, shape } from "../draw";
import { brush, corner, type Point, smooth, tube } from "./curves";
import type { Eyes, Face, Head } from "./Head";
import { dark, inside } from "./light";

/** How far open: up and down. */
const openings: Record<Exclude<Eyes, "laugh" | "down">, readonly [up: number, down: number]> = {
  calm: [7, 4],
  wide: [10, 6],
  narrow: [4.6, 2.6],
  sharp: [6, 3.4],
  patch: [5.6, 3.4],
};

const heightOf = ({ child }: Face) => (child ? 12 : 5);
const lashColour = ({ hair }: Face) => mix(hair[2], "#24110f", 0.6);

/** Spots on an eye: across it from -1 (inner corner) to 1, and above its middle. */
const spots = (head: Head, side: 1 | -1) => {
  const { child, eyeSize } = head.face;
  return (across: number, up: number): Point =>
    head.on(side * ((child ? 21 : 20) + across * 10.8 * eyeSize), heightOf(head.face) - up);
};

function closed(head: Head, side: 1 | -1): string {
  const { lashes } = head.face;
  const at = spots(head, side);
  const [lash, line] = [lashColour(head.face), dark(head.face.skin, 0.35)];
  return (
    shape(
      brush([at(-1.1, 0), at(-0.3, -4.5), at(0.5, -5), at(1.25, -0.5)], lashes ? 4.4 : 3.8, 0.3, 0.1),
      lash,
    ) +
    (lashes ? shape(brush([at(0.9, -3), at(1.35, -5)], 2, 1), lash) : "") +
    shape(brush([at(-0.8, 5), at(0, 4), at(0.9, 5)], 1.4, 0.1), line, 'opacity=".5"')
  );
}

function laughing(head: Head, side: 1 | -1): string {
  const at = spots(head, side);
  const fold = brush([at(-0.7, -8), at(0.1, -6), at(0.9, -8)], 1.4, 0.1);
  return (
    shape(
      brush([at(-1.05, -3), at(-0.4, 4), at(0.35, 4.5), at(1.15, -3.5)], 4.2, 0.3, 0.2),
      lashColour(head.face),
    ) + shape(fold, dark(head.face.skin, 0.35), 'opacity=".55"')
  );
}

function patch(head: Head, side: 1 | -1): string {
  const at = spots(head, side);
  return (
    shape(
      smooth([at(-1.5, 9), at(0, 13), at(1.7, 9), at(1.6, -8), at(0, -14), at(-1.4, -7)]),
      "#33242c",
      'stroke="#3a1c12" stroke-width="2"',
    ) + shape(brush([at(-0.9, 6), at(0, 8), at(0.9, 6)], 2), "#6f5663")
  );
}

function open(head: Head, side: 1 | -1, opening: readonly [number, number]): string {
  const { face } = head;
  const { lashes, eyeSize, child } = face;
  const at = spots(head, side);
  const [lash, line] = [lashColour(face), dark(face.skin, 0.35)];
  const [up, low] = [opening[0] * eyeSize, opening[1] * eyeSize];
  const slant = face.eyes === "sharp" ? 3 : lashes ? 2.2 : 1;
  const lid = [at(-0.45, up * 0.8), at(0.25, up), at(0.8, up * 0.55 + slant * 0.4)];
  const white = smooth([
    corner(at(-1, -2.5)),
    ...lid,
    corner(at(1.08, slant)),
    at(0.6, -low * 0.8),
    at(0, -low),
    at(-0.6, -low * 0.8),
  ]);
  const [x, y] = at(side * face.gaze * head.far, up * 0.16);
  const foreshortened = side === head.near || Math.abs(face.turn) < 8 ? 1 : 0.82;
  const iris = (child ? 7.4 : lashes ? 6.7 : 5.3) * Math.sqrt(eyeSize);
  return (
    shape(white, "#fff7ec") +
    inside(
      white,
      oval(x, y, iris * foreshortened, iris * 1.12, down("#2b1512", "#6b3a24")),
      oval(x, y, iris * 0.45 * foreshortened, iris * 0.55, "#1a0c0c"),
      shape(brush([at(-1, up), at(0, up + 0.5), at(1, up)], 4.5, 1, 1), "#7a4a4a", 'opacity=".35"'),
    ) +
    disc(x - iris * 0.34, y - iris * 0.42, iris * 0.3, "#fff") +
    shape(
      brush(
        [at(-1.08, -3), ...lid, at(1.12, slant), ...(lashes ? [at(1.42, slant + 3.2)] : [])],
        lashes ? 4.6 : 3.8,
        0.35,
        lashes ? 0 : 0.45,
      ),
      lash,
    ) +
    shape(brush([at(0.95, -1), at(0.5, -low), at(-0.2, -low - 0.5)], 1.5, 0.6), line, 'opacity=".7"') +
    (lashes || face.old < 0.5
      ? shape(
          brush([at(-0.7, up + 2), at(0.2, up + 4), at(1.05, up * 0.6 + 4)], 1.3, 0.1),
          line,
          'opacity=".6"',
        )
      : "")
  );
}

function eye(head: Head, side: 1 | -1): string {
  const { eyes } = head.face;
  if (eyes === "laugh") return laughing(head, side);
  if (eyes === "down") return closed(head, side);
  if (eyes === "patch" && side === head.near) return patch(head, side);
  return open(head, side, openings[eyes]);
}

export const eyes = (head: Head) => eye(head, 1) + eye(head, -1);

/** Skin over open eyes, for faces that blink. */
export const closedEyes = (head: Head) =>
  ([1, -1] as const)
    .map((side) => {
      const at = spots(head, side);
      const lid = smooth([at(-1.2, -3), at(-0.6, 9), at(0.4, 12), at(1.3, 5), at(1.1, -5), at(0, -8)]);
      return shape(lid, head.face.skin[1]) + closed(head, side);
    })
    .join("");

export function brows(head: Head): string {
  const { face } = head;
  const { hair, old, brow, browTilt, browLift } = face;
  const white = old > 0.6;
  const height = heightOf(face) - 15 - browLift - (face.lashes ? 2 : 0) - (face.child ? 2 : 0);
  return ([1, -1] as const)
    .map((side) => {
      const at = (a: number, up: number) => head.on(side * a, height - up, 1);
      return shape(
        tube(
          [
            at(8.5, -2.2 * browTilt),
            at(17, 2.5 - browTilt * 0.2),
            at(26, 3 + browTilt * 1.2),
            at(34.5, -1.5 + browTilt * 2),
          ],
          [0.3, 0.5, 0.46, 0.06].map((share) => brow * share),
          6,
        ),
        white ? hair[1] : mix(hair[2], "#2a1512", 0.35),
        white ? `stroke="${hair[3]}" stroke-width="1"` : "",
      );
    })
    .join("");
}
