// Everything that can be held or carried, by name.
import { ramps } from "../../look";
import * as music from "./music";
import * as produce from "./produce";
import type { Thing } from "./Thing";
import * as tools from "./tools";
import * as wares from "./wares";
import * as weapons from "./weapons";
import * as writings from "./writings";

export const things = {
  // Scholars
  scroll: { draw: writings.scroll, hold: "hung", reach: 40, turn: 3, scale: 0.98, depth: 6 },
  book: {
    draw: () => writings.book(ramps.sky),
    hold: "cradled",
    grip: [10, 26],
    turn: -8,
    scale: 0.86,
    depth: 6,
  },
  books: { draw: writings.books, hold: "cradled", grip: [0, 33], turn: -8, scale: 0.95, depth: 6 },
  brush: { draw: writings.brushPen, hold: "pinched", turn: 14, scale: 1.1, depth: 4 },
  greatBrush: { draw: writings.greatBrush, hold: "planted", turn: 2, depth: 6 },
  armillary: { draw: writings.armillary, hold: "offered", reach: 60, grip: [0, 60], depth: 5 },
  goBoard: { draw: writings.goBoard, hold: "offered", reach: 62, grip: [0, 50], turn: 6, scale: 0.9 },
  featherFan: {
    draw: writings.featherFan,
    hold: "raised",
    reach: 106,
    inwards: 58,
    turn: -32,
    scale: 0.95,
    depth: 5,
  },
  ferule: { draw: writings.ferule, hold: "raised", turn: -18, depth: 5 },
  flute: { draw: writings.flute, hold: "played", reach: 90, turn: -12, depth: 4 },
  medicineChest: { draw: writings.medicineChest, hold: "carried", grip: [0, -74], scale: 0.86 },
  tablet: { draw: writings.tablet, hold: "raised", turn: -4, depth: 5 },
  zither: { draw: music.zither, hold: "embraced", turn: -28, scale: 0.9, depth: 8 },
  // Farmers
  hoe: { draw: tools.hoe, hold: "shouldered", turn: -47, depth: 5 },
  rice: { draw: produce.rice, hold: "lowered", reach: 80, grip: [0, 14], turn: -24, scale: 0.84, depth: 4 },
  riceEar: { draw: produce.rice, hold: "raised", reach: 90, grip: [0, 20], turn: -8, scale: 0.9, depth: 4 },
  basket: { draw: produce.basket, hold: "carried", grip: [0, -84], turn: -4, scale: 0.8, depth: 8 },
  sprig: { draw: produce.sprig, hold: "pinched", inwards: 24, turn: -10, depth: 4 },
  haws: { draw: produce.haws, hold: "raised", turn: -12, depth: 6 },
  goose: { draw: produce.goose, hold: "borne", reach: 60, grip: [0, 6], scale: 1.06 },
  ginseng: { draw: produce.ginseng, hold: "offered", reach: 50, grip: [0, 40], scale: 0.92, depth: 6 },
  peony: { draw: produce.pottedPeony, hold: "offered", reach: 62, grip: [0, 46], scale: 0.95, depth: 6 },
  crook: { draw: produce.crook, hold: "planted", turn: 2, depth: 6 },
  sack: { draw: tools.sack, hold: "onShoulder", reach: 60, grip: [12, 0], depth: 11 },
  fishingRod: { draw: tools.fishingRod, hold: "shouldered", reach: 20, turn: -30, depth: 5 },
  falcon: { draw: produce.falcon, hold: "perched", reach: 44, grip: [0, 14], depth: 7 },
  // Artisans
  hammer: { draw: tools.hammer, hold: "brandished", reach: 46, turn: -26, depth: 8 },
  woodBird: { draw: tools.woodBird, hold: "shown", reach: 84, inwards: 76, grip: [-6, 24], scale: 0.84 },
  padlock: {
    draw: tools.padlock,
    hold: "offered",
    reach: 60,
    inwards: 44,
    grip: [0, 40],
    turn: -6,
    scale: 0.9,
  },
  vase: { draw: tools.vase, hold: "offered", reach: 54, grip: [0, 46], turn: -6 },
  bottle: { draw: wares.bottle, hold: "offered", reach: 44, grip: [0, 12], turn: -8 },
  kite: { draw: tools.kite, hold: "raised", reach: 122, grip: [0, 20], turn: -14, scale: 0.96, depth: 5 },
  stoneLion: {
    draw: tools.stoneLion,
    hold: "onShoulder",
    reach: 50,
    grip: [0, -4],
    turn: -4,
    scale: 1.02,
    depth: 9,
  },
  spindle: { draw: tools.spindle, hold: "raised", reach: 58, grip: [0, 34], turn: -8, depth: 5 },
  rocket: { draw: tools.rocket, hold: "raised", grip: [16, 30], turn: 2, scale: 0.96 },
  magnifier: { draw: tools.magnifier, hold: "raised", reach: 40, grip: [0, 8], turn: -8, depth: 5 },
  lantern: { draw: tools.lantern, hold: "hung", reach: 40, depth: 6 },
  // Merchants
  abacus: { draw: wares.abacus, hold: "raised", grip: [72, 0], turn: 102, scale: 0.94, depth: 6 },
  gourd: { draw: wares.gourd, hold: "raised", reach: 34, grip: [0, 34], turn: -14, depth: 8 },
  ingot: { draw: wares.ingot, hold: "offered", grip: [0, 22], depth: 6 },
  greatIngot: {
    draw: wares.greatIngot,
    hold: "offered",
    reach: 60,
    inwards: 54,
    grip: [0, 50],
    turn: -6,
    scale: 0.64,
    depth: 9,
  },
  silk: { draw: () => wares.silk(ramps.plum), hold: "cradled", grip: [0, 10], turn: 6, scale: 0.8 },
  spyglass: { draw: wares.spyglass, hold: "raised", reach: 56, turn: -24, depth: 6 },
  carpet: { draw: wares.carpet, hold: "shouldered", turn: -34, scale: 0.9, depth: 10 },
  wineJar: { draw: wares.wineJar, hold: "offered", reach: 68, grip: [0, 50], turn: -5, scale: 0.94 },
  rattleDrum: { draw: wares.rattleDrum, hold: "raised", reach: 74, grip: [0, 16], turn: -10, depth: 6 },
  pearls: { draw: wares.pearls, hold: "offered", reach: 62, grip: [0, 26], depth: 6 },
  keys: { draw: wares.keys, hold: "hung", scale: 1.25, depth: 4 },
  rule: { draw: wares.rule, hold: "raised", turn: -14, scale: 0.95, depth: 4 },
  parasol: { draw: wares.parasol, hold: "raised", reach: 118, turn: -10, scale: 0.95, depth: 8 },
  // Fighters
  spear: { draw: () => weapons.spear(196, 372), hold: "planted", turn: 2, depth: 5 },
  sabre: { draw: weapons.sabre, hold: "raised", reach: 46, turn: -18, scale: 0.95 },
  sword: { draw: () => weapons.blade(), hold: "raised", turn: -16, scale: 0.92 },
  drawnSword: { draw: () => weapons.blade(false), hold: "drawn", turn: 222, scale: 1.05 },
  axe: { draw: weapons.axe, hold: "brandished", reach: 60, turn: -18, depth: 8 },
  ringedStaff: { draw: weapons.ringedStaff, hold: "planted", turn: 2, depth: 6 },
  bow: { draw: weapons.bow, hold: "shown", reach: 30, turn: 8, scale: 0.95, depth: 6 },
  halberd: { draw: weapons.halberd, hold: "planted", reach: 50, turn: 2, depth: 6 },
  dagger: { draw: weapons.dagger, hold: "raised", reach: 96, grip: [0, -6], turn: 128, depth: 5 },
} satisfies Record<string, Thing>;
export type ThingName = keyof typeof things;

/** What is carried on the back, by its place behind the neck. */
export const burdens = {
  sword: { draw: weapons.sword, at: [48, -36], turn: 34 },
  quiver: { draw: weapons.quiver, at: [44, -30], turn: 26 },
  rack: { draw: wares.rack, at: [26, 60], turn: 3 },
} as const;
export type BurdenName = keyof typeof burdens;
