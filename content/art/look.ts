// The look of the game, decided once: lacquer, rice paper and gold in an old merchant town.
// Screens and drawings take their colours and text sizes from here.

/** A material in four steps, from where the light falls to the shade. */
export type Ramp = readonly [light: string, main: string, deep: string, dark: string];

export const ramps = {
  paper: ["#fdf5e0", "#f5e4bf", "#e2c591", "#b08450"],
  gold: ["#fff6cf", "#f8d273", "#d9962f", "#8a5216"],
  silver: ["#ffffff", "#dfe6ea", "#a3b1bb", "#5c6a76"],
  jade: ["#c4edcf", "#5db58d", "#2b7a63", "#144a42"],
  cinnabar: ["#ff9d78", "#d64a34", "#9c231e", "#5c1014"],
  wood: ["#b97b46", "#7d4526", "#4d2417", "#2b120e"],
  night: ["#7fa6b8", "#3c6379", "#213f54", "#122534"],
  rose: ["#ffd9d6", "#f08f96", "#c04a63", "#7a2340"],
  plum: ["#e6c9f2", "#a872c4", "#6d3d92", "#3f1f5c"],
  sky: ["#d3ecf7", "#6fb2d6", "#2f74a6", "#173f66"],
  leaf: ["#e1efa0", "#9cc14f", "#56852f", "#2a4c1f"],
  clay: ["#f4bf8f", "#c97b48", "#8c4a28", "#532716"],
  stone: ["#f1ece0", "#c9c0ae", "#938a7b", "#57514a"],
  skin: ["#ffeedd", "#fbd9bd", "#e5ac8a", "#a9694f"],
} as const satisfies Record<string, Ramp>;

export type Material = keyof typeof ramps;

/** Quality 1 (common) to 6 (peerless); index 0 stands in for anything out of range. */
const qualities: readonly Ramp[] = [
  ramps.stone,
  ["#eef0e6", "#b9bfae", "#7f8878", "#4c5549"],
  ["#d8f2b8", "#7fbf5c", "#3f8a3f", "#1f5430"],
  ["#c9e8fb", "#5ba6dc", "#2b6cb0", "#153f73"],
  ["#eccffb", "#b273dd", "#7a3bb0", "#451d70"],
  ["#ffeaa6", "#f6ae3c", "#cc6c18", "#7a3608"],
  ["#ffc2a8", "#ea4f3d", "#b01c2b", "#650a1d"],
];

export function quality(level: number): Ramp {
  return qualities[level] ?? ramps.stone;
}

export const colours = {
  ink: "#3d2115",
  inkSoft: "#7d5b40",
  inkFaint: "#a98a66",
  outline: "#3a1c12",
  onDark: "#fff1cf",
  onDarkSoft: "#e2c48e",
  paper: ramps.paper[1],
  gold: ramps.gold[1],
  jade: ramps.jade[2],
  cinnabar: ramps.cinnabar[1],
  wood: ramps.wood[2],
  good: "#2f7d3c",
  bad: "#c22f22",
  shade: "#1c0c08",
} as const;

interface TextLook {
  size: number;
  colour: string;
  bold?: boolean;
  /** Outline colour and width, where the text stands on a picture or a strong colour. */
  stroke?: string;
  strokeWidth?: number;
}

export const texts = {
  title: { size: 38, colour: "#fff1c4", bold: true, stroke: "#6b1512", strokeWidth: 3 },
  heading: { size: 30, colour: "#6a2a18", bold: true },
  body: { size: 26, colour: colours.ink },
  small: { size: 22, colour: colours.inkSoft },
  tiny: { size: 19, colour: colours.inkSoft },
  onDark: { size: 26, colour: colours.onDark },
  onDarkSmall: { size: 22, colour: colours.onDarkSoft },
  onPicture: { size: 24, colour: "#ffffff", stroke: "#3a1c12", strokeWidth: 3 },
  number: { size: 24, colour: "#fff6dc", bold: true, stroke: "#3a1c12", strokeWidth: 3 },
  buttonGold: { size: 30, colour: "#6b3008", bold: true },
  buttonJade: { size: 30, colour: "#f3ffe9", bold: true, stroke: "#17483f", strokeWidth: 2 },
  buttonRed: { size: 30, colour: "#fff0d8", bold: true, stroke: "#6a1414", strokeWidth: 2 },
  buttonSmall: { size: 24, colour: "#6b3008", bold: true },
  tab: { size: 26, colour: "#f0d5a2" },
  tabOn: { size: 28, colour: "#6a2a18", bold: true },
  good: { size: 24, colour: colours.good, bold: true },
  bad: { size: 24, colour: colours.bad, bold: true },
} as const satisfies Record<string, TextLook>;

export const screen = { width: 750, height: 1334, tall: 1624 } as const;
