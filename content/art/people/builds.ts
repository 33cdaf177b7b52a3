// The five builds. A head without hair is 128 high; the pit of the neck is (0, 0, 0).

/** A place in space: aside, down, ahead. */
export type Spot = readonly [a: number, y: number, z: number];
/** A level section of the trunk: half width, front and back. */
type Ring = readonly [y: number, half: number, front: number, back: number];

export interface Build {
  rings: readonly Ring[];
  shoulder: Spot;
  upperArm: number;
  forearm: number;
  /** Half widths at shoulder, elbow and wrist. */
  arm: readonly [number, number, number];
  hand: number;
  /** The middle of the head, and its size. */
  head: Spot;
  headSize: number;
  neck: number;
  /** Where the belt lies, and the soles. */
  waist: number;
  soles: number;
  /** Half width of a thigh. */
  leg: number;
}

export const builds = {
  slender: {
    rings: [
      [-20, 15, 10, -16],
      [-4, 24, 10, -20],
      [8, 46, 14, -24],
      [22, 58, 22, -28],
      [56, 55, 32, -30],
      [96, 47, 30, -26],
      [126, 43, 28, -24],
      [170, 52, 32, -32],
      [260, 62, 40, -40],
      [430, 72, 46, -46],
    ],
    shoulder: [55, 24, -2],
    upperArm: 82,
    forearm: 76,
    arm: [18, 16, 12],
    hand: 0.95,
    head: [0, -70, 6],
    headSize: 0.88,
    neck: 14,
    waist: 128,
    soles: 424,
    leg: 24,
  },
  broad: {
    rings: [
      [-20, 24, 14, -20],
      [-6, 42, 16, -26],
      [6, 70, 22, -32],
      [24, 88, 34, -38],
      [62, 84, 48, -40],
      [104, 66, 42, -34],
      [134, 58, 38, -30],
      [180, 62, 40, -38],
      [270, 70, 46, -46],
      [430, 84, 54, -52],
    ],
    shoulder: [84, 28, -2],
    upperArm: 88,
    forearm: 80,
    arm: [29, 25, 17],
    hand: 1.22,
    head: [0, -66, 12],
    headSize: 0.9,
    neck: 23,
    waist: 132,
    soles: 428,
    leg: 30,
  },
  round: {
    rings: [
      [-20, 24, 14, -20],
      [-6, 40, 18, -26],
      [6, 62, 26, -34],
      [24, 76, 42, -40],
      [66, 84, 70, -44],
      [110, 100, 98, -46],
      [148, 108, 110, -46],
      [172, 104, 104, -46],
      [192, 92, 84, -46],
      [270, 92, 74, -50],
      [390, 88, 62, -54],
    ],
    shoulder: [68, 26, -4],
    upperArm: 74,
    forearm: 70,
    arm: [26, 24, 16],
    hand: 1.08,
    head: [0, -60, 14],
    headSize: 0.93,
    neck: 22,
    waist: 186,
    soles: 384,
    leg: 34,
  },
  woman: {
    rings: [
      [-22, 12, 8, -13],
      [-6, 20, 8, -18],
      [8, 40, 12, -22],
      [20, 49, 20, -24],
      [50, 45, 36, -24],
      [84, 37, 28, -20],
      [108, 34, 24, -19],
      [160, 50, 30, -32],
      [260, 66, 40, -46],
      [430, 84, 52, -56],
    ],
    shoulder: [47, 22, -2],
    upperArm: 78,
    forearm: 72,
    arm: [14, 12.5, 9.5],
    hand: 0.84,
    head: [0, -69, 5],
    headSize: 0.86,
    neck: 10.5,
    waist: 114,
    soles: 422,
    leg: 22,
  },
  child: {
    rings: [
      [-16, 13, 8, -12],
      [-6, 20, 10, -16],
      [4, 34, 14, -20],
      [18, 44, 22, -24],
      [46, 45, 32, -24],
      [76, 46, 36, -22],
      [100, 46, 34, -22],
      [140, 50, 34, -28],
      [220, 56, 36, -34],
      [290, 58, 38, -36],
    ],
    shoulder: [41, 18, -2],
    upperArm: 54,
    forearm: 50,
    arm: [15, 14, 11],
    hand: 0.78,
    head: [0, -66, 6],
    headSize: 0.96,
    neck: 12,
    waist: 104,
    soles: 292,
    leg: 21,
  },
} as const satisfies Record<string, Build>;

export type BuildName = keyof typeof builds;
