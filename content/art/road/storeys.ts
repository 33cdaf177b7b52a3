// What rises above the ground floor of a road's house: another floor, a deep roof, or a wall with a watch house.
import { lattice, roof } from "./house";
import {
  block,
  colours,
  down,
  front,
  line,
  lit,
  type P3,
  p,
  panel,
  path,
  poly,
  type Ramp,
  rim,
  seg,
  shape,
  steps,
} from "./pen";
import type { Inks } from "./wares";

/** Where a house begins and ends along the road. */
export const [NEAR, FAR] = [0.03, 0.56];
export const BAYS = 4;
export const BAY = (FAR - NEAR) / BAYS;

/** The materials and colours of a house. */
export interface House {
  tiles: Ramp;
  /** Tiles of the roof over the ground floor. */
  tiles2: Ramp;
  ridge: Ramp;
  wall: Ramp;
  base: Ramp;
  frame: Ramp;
  beam: Ramp;
  cloth: Ramp;
  glass: readonly [string, string];
  snow?: boolean;
  inks: Inks;
}

/** One storey under a deep roof; the wood stands behind it. */
export const farmRoof = ({ tiles, ridge, snow }: House) =>
  roof({
    z0: NEAR - 0.035,
    z1: FAR + 0.03,
    eave: 60,
    y: 202,
    back: -150,
    rise: 150,
    tiles,
    ridge,
    hip: 0.08,
    lift: 4,
    crest: false,
    snow,
  });

function masonry(colour: string): string {
  const rows = [0, 1, 2, 3, 4].map((row) => {
    const y = 130 + row * 27;
    const joints = Array.from({ length: 7 }, (_, i): P3[] => {
      const z = NEAR + ((i + (row % 2) / 2) * (FAR - NEAR)) / 7.5;
      return [
        [2, y, z],
        [2, y + 24, z],
      ];
    });
    const bed: P3[] = [
      [2, y, NEAR],
      [2, y, FAR],
    ];
    joints.splice(1, 0, bed);
    return joints.map((points) => seg(points, colour, 1.6, 'opacity=".55"')).join("");
  });
  const front = Array.from({ length: 9 }, (_, row): P3[] => [
    [-330, 20 + row * 27, NEAR],
    [2, 20 + row * 27, NEAR],
  ]);
  return rows.join("") + front.map((points) => seg(points, colour, 1.6, 'opacity=".4"')).join("");
}

const watchHouse = ({ tiles, ridge, frame, glass }: House) =>
  front(0.16, -250, -34, 268, 352, down(frame[1], frame[2]), rim(2)) +
  panel(-34, 0.16, 0.46, 268, 352, down(frame[1], frame[2]), rim(2)) +
  [0.2, 0.3, 0.4].map((z) => lattice(-33, z, z + 0.05, 284, 336, frame, glass, 2, 3)).join("") +
  roof({
    z0: 0.1,
    z1: 0.5,
    eave: 10,
    y: 346,
    back: -120,
    rise: 96,
    tiles,
    ridge,
    hip: 0.08,
    lift: 24,
    wide: 288,
    crest: true,
  });

function flag(cloth: Ramp, { wood }: Inks): string {
  const [x, y] = p([-10, 292, NEAR + 0.02]);
  return (
    line(`M${x} ${y}V${y - 92}`, colours.outline, 5) +
    line(`M${x} ${y}V${y - 92}`, wood[0], 2.4) +
    shape(
      `M${x} ${y - 90}Q${x + 24} ${y - 100} ${x + 44} ${y - 84}L${x + 34} ${y - 70}L${x + 46} ${y - 54}Q${x + 22} ${y - 64} ${x} ${y - 52}z`,
      lit(cloth[0], cloth[1], cloth[2]),
      rim(2),
    )
  );
}

/** A wall with battlements, and a watch house on it. */
export function fort(house: House): string {
  const { wall, tiles2, ridge, cloth, inks } = house;
  const along = Array.from({ length: 10 }, (_, i) => NEAR + ((9 - i) * (FAR - NEAR)) / 10);
  const across = Array.from({ length: 7 }, (_, i) => i * 46 - 330);
  return (
    front(NEAR, -330, 2, 0, 268, down(wall[0], wall[1], wall[2]), rim(2)) +
    panel(2, NEAR, FAR, 120, 268, down(wall[0], wall[1]), rim(2)) +
    masonry(wall[3]) +
    roof({
      z0: NEAR - 0.03,
      z1: FAR + 0.02,
      eave: 56,
      y: 150,
      back: 2,
      rise: 36,
      tiles: tiles2,
      ridge,
      hip: 0.03,
      lift: 14,
    }) +
    watchHouse(house) +
    along.map((z) => block(-14, 6, 262, 294, z, z + 0.032, wall, 1.8)).join("") +
    across.map((x) => front(NEAR, x, x + 28, 262, 294, lit(wall[0], wall[1]), rim(1.8))).join("") +
    flag(cloth, inks)
  );
}

/** A window to the side alley. */
function sideWindow(x: number, { frame, glass }: House): string {
  const z = NEAR + 0.015;
  const upright = [1, 2, 3].map((i): P3[] => [
    [x + i * 10, 272, z],
    [x + i * 10, 326, z],
  ]);
  const across: P3[] = [
    [x, 299, z],
    [x + 40, 299, z],
  ];
  const bars = [...upright, across].map((points) => path(points, false)).join("");
  return front(z, x, x + 40, 272, 326, down(...glass), rim(2.4, frame[3])) + line(bars, frame[2], 2);
}

function balcony(frame: Ramp): string {
  const rail: P3[] = [
    [0, 272, NEAR + 0.01],
    [0, 272, FAR - 0.01],
  ];
  const posts = steps(18).map((t): P3[] => {
    const z = NEAR + 0.01 + (FAR - NEAR - 0.02) * t;
    return [
      [0, 256, z],
      [0, 272, z],
    ];
  });
  return (
    seg(rail, colours.outline, 5) +
    seg(rail, frame[1], 2.4) +
    posts.map((post) => seg(post, frame[2], 2)).join("")
  );
}

export function upperFloor(house: House): string {
  const { tiles, ridge, wall, frame, glass, snow } = house;
  const farToNear = Array.from({ length: BAYS }, (_, i) => BAYS - 1 - i);
  return (
    front(NEAR + 0.015, -330, -16, 250, 350, down(wall[0], wall[2]), rim(2)) +
    sideWindow(-70, house) +
    sideWindow(-150, house) +
    front(NEAR + 0.015, -26, -16, 250, 350, lit(frame[1], frame[2]), rim(1.6)) +
    panel(-16, NEAR + 0.015, FAR - 0.015, 250, 345, wall[1], rim(2)) +
    farToNear
      .map((i) => NEAR + i * BAY + 0.02)
      .map((z) => lattice(-15, z, z + BAY - 0.03, 268, 328, frame, glass, 3, 3))
      .join("") +
    [BAYS, ...farToNear]
      .map((i) => NEAR + 0.015 + (i * (FAR - NEAR - 0.03)) / BAYS)
      .map((z) => block(-16, -8, 250, 345, z - 0.006, z + 0.01, frame, 1.6))
      .join("") +
    balcony(frame) +
    roof({
      z0: NEAR - 0.03,
      z1: FAR + 0.02,
      eave: 44,
      y: 342,
      back: -130,
      rise: 118,
      tiles,
      ridge,
      hip: 0.12,
      lift: 28,
      wide: 364,
      crest: true,
      snow,
    })
  );
}

/** A white wall that steps up over the roofs, with tiled caps. */
export function gable({ wall, tiles }: House): string {
  const z = NEAR - 0.035;
  const tops = [
    [14, 352],
    [-52, 398],
    [-118, 440],
  ] as const;
  const ends = [-52, -118, -330];
  const outline = tops.flatMap(([x, y], i): P3[] => [
    [x, y, z],
    [ends[i] as number, y, z],
  ]);
  const cap = ([x, y]: readonly [number, number], end: number) =>
    poly(
      [
        [x + 12, y + 2, NEAR - 0.04],
        [x + 4, y + 20, NEAR - 0.04],
        [end, y + 20, NEAR - 0.04],
        [end, y + 2, NEAR - 0.04],
      ],
      lit(tiles[0], tiles[1], tiles[2]),
      rim(2),
    ) +
    seg(
      [
        [x + 12, y + 3, NEAR - 0.04],
        [x + 24, y + 16, NEAR - 0.04],
      ],
      tiles[3],
      6,
    );
  return (
    poly(
      [
        [14, 0, z],
        [14, 352, z],
        [14, 352, NEAR],
        [14, 0, NEAR],
      ],
      wall[2],
      rim(2),
    ) +
    poly([[14, 0, z], ...outline, [-330, 0, z]], down(wall[0], wall[1], wall[2]), rim(2.4)) +
    tops.map((top, i) => cap(top, ends[i] as number)).join("")
  );
}
