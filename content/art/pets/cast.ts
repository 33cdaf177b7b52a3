import { type Ramp, ramps } from "../look";
import type { Beast, Bird } from "./Pet";

const { gold, jade, plum, sky, cinnabar } = ramps;

const white: Ramp = ["#ffffff", "#f6f1f2", "#cfc4d8", "#6b5a7a"];
const pure: Ramp = ["#ffffff", "#ffffff", "#dccfe2", "#6b5a7a"];
const cream: Ramp = ["#fffdf6", "#fdf0dc", "#e6cba8", "#8a6440"];
const slate: Ramp = ["#dde5ee", "#9fb0c2", "#66788e", "#334258"];
const soot: Ramp = ["#8f88a0", "#544c66", "#332c44", "#17121f"];
const blue: Ramp = ["#a6f0ff", "#2f97cf", "#0f4a78", "#0a2a48"];
const amber: Ramp = ["#ffe9a0", "#e89a2c", "#8a4410", "#4a2208"];
const green: Ramp = ["#e4ffb0", "#7fc04a", "#2f6a2c", "#143a18"];
const brown: Ramp = ["#e0a878", "#8a4a24", "#42200e", "#241006"];

/** The pets with four feet, by name. */
export const beasts: Record<string, Beast> = {
  青驢: {
    coat: slate,
    pale: ["#ffffff", "#f1efe8", "#cfcabc", "#7a7468"],
    mark: "#2c3448",
    ears: "long",
    tail: "tassel",
    hoofed: true,
    muzzle: "soft",
    iris: brown,
    mane: soot,
    collar: sky,
  },
  看家犬: {
    coat: ["#ffe0b0", "#dfa05c", "#a5683a", "#5a3218"],
    pale: cream,
    mark: "#4a2814",
    ears: "flop",
    tail: "bushy",
    iris: brown,
    nose: "#3a2018",
  },
  玄貓: {
    coat: soot,
    pale: ["#d8d2e2", "#a8a0b8", "#6d6480", "#332c44"],
    mark: "#17121f",
    ears: "point",
    tail: "long",
    tufts: true,
    iris: green,
    collar: gold,
  },
  梅花鹿: {
    coat: ["#ffd9a4", "#dc9858", "#a0602e", "#542c14"],
    pale: cream,
    mark: "#542c14",
    marks: "spots",
    hoofed: true,
    ears: "leaf",
    tail: "stub",
    iris: brown,
    nose: "#4a2a20",
    horns: true,
    collar: plum,
  },
  黑熊: {
    coat: ["#a08a84", "#5d4a48", "#382a2c", "#1a1214"],
    pale: ["#f6e0c4", "#dcb890", "#a58058", "#5a4028"],
    mark: "#1a1214",
    ears: "round",
    tail: "stub",
    iris: brown,
    nose: "#2a1a18",
    collar: jade,
  },
  白虎: {
    coat: white,
    pale: pure,
    mark: "#3a2c44",
    marks: "stripes",
    ears: "round",
    tail: "long",
    tufts: true,
    iris: blue,
    king: true,
  },
  麒麟: {
    coat: ["#d8f6d8", "#62b894", "#2a7a68", "#124238"],
    pale: cream,
    mark: "#124238",
    marks: "spots",
    hoofed: true,
    ears: "leaf",
    tail: "bushy",
    tufts: true,
    iris: amber,
    nose: "#8a3a2a",
    horns: true,
    mane: ["#ffd08a", "#f2803a", "#b8381c", "#6a1a10"],
  },
  九尾狐: {
    coat: ["#ffffff", "#fdf0f0", "#e6bccc", "#8a4a6a"],
    pale: pure,
    mark: "#8a2a4a",
    ears: "point",
    tail: "nine",
    tufts: true,
    iris: ["#ffd0f0", "#c050a8", "#5a1a5c", "#2c0c30"],
    collar: gold,
  },
  青龍: {
    coat: ["#b8f0f4", "#2f9fb8", "#175f86", "#0c3450"],
    pale: ["#fff6d4", "#f2d58c", "#c2924a", "#6e4a20"],
    mark: "#0c3450",
    marks: "scales",
    ears: "leaf",
    tail: "fins",
    muzzle: "dragon",
    iris: amber,
    horns: true,
    mane: ["#ffe6a0", "#f0a83a", "#c0601c", "#6a2c0c"],
  },
};

export const birds: Record<string, Bird> = {
  信鴿: {
    coat: ["#f2f6fb", "#bccadf", "#8496b8", "#42527a"],
    wing: ["#dfe8f4", "#9db0cd", "#62789f", "#2e4163"],
    pale: pure,
    mark: "#3a4666",
    iris: ["#ffd0a0", "#f08030", "#a83a14", "#5a1c08"],
    beak: "small",
    breast: "scales",
    throat: ["#a8f0d0", "#4fb0a8", "#7a5ab0", "#3f2a6c"],
    letter: true,
  },
  海東青: {
    coat: ["#e6b98a", "#a06a42", "#684026", "#331c10"],
    wing: ["#a8795a", "#6a4430", "#42281c", "#20120c"],
    pale: cream,
    mark: "#3a2014",
    iris: amber,
    beak: "hooked",
    breast: "bars",
    crest: cinnabar,
    stern: true,
    collar: jade,
  },
  鯤鵬: {
    coat: ["#c4f0ff", "#4ea4d8", "#2566a4", "#123a66"],
    wing: ["#fff0b0", "#f4b840", "#c8701c", "#7a3a0c"],
    pale: ["#ffffff", "#eaf8ff", "#b0d8ec", "#4a7a9c"],
    mark: "#123a66",
    iris: ["#fff0a0", "#f0a020", "#9a4408", "#4a2004"],
    beak: "hooked",
    breast: "scales",
    crest: gold,
    soaring: true,
    collar: gold,
  },
};
