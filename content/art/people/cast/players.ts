// The player in every dress of the wardrobe: dresses get richer, the person stays. Others look different in them.
import { change, type Sketch } from "./describe";

const man: Sketch = {
  build: "slender",
  headdress: "shellCap",
  band: "gold",
  jewel: "cinnabar",
  robe: "indigo",
  trim: "gold",
  belt: "cinnabar",
  weave: "cloud",
  wears: ["purse"],
  looks: "right",
  lead: "open",
  near: "belt",
  face: { eyeSize: 1.06, mouth: "smile", jaw: -0.15, brow: 6.8, browTilt: 0.6, blush: 0.25, tilt: -2 },
};

const woman: Sketch = {
  build: "woman",
  headdress: "longBraid",
  band: "cinnabar",
  jewel: "rose",
  robe: "rose",
  trim: "gold",
  under: "moon",
  belt: "jade",
  weave: "blossom",
  wears: ["pendant"],
  looks: "right",
  lead: "open",
  near: "belt",
  face: { eyeSize: 1.24, cheek: 0.5, jaw: -0.35, tilt: -4 },
};

export const players = { man, woman };

/** The dresses, by the names that they have in the wardrobe. */
export const wardrobe: Record<string, Sketch> = {
  青衿: change(man, {
    headdress: "softCap",
    band: "indigo",
    robe: "sky",
    trim: "indigo",
    belt: "indigo",
    weave: "hemp",
    wears: [],
    lead: "open",
    near: "book",
  }),
  羅裙: change(woman, {
    headdress: "twinBuns",
    robe: "celadon",
    trim: "paper",
    belt: "rose",
    weave: "dots",
    lead: "sprig",
  }),
  錦袍: change(man, { robe: "jade", trim: "gold", belt: "plum", lead: "featherFan" }),
  雲裳: change(woman, {
    headdress: "loops",
    robe: "sky",
    trim: "silver",
    belt: "rose",
    wears: ["shawl"],
    lead: "parasol",
  }),
  蟒袍: change(man, {
    headdress: "wingedCap",
    robe: "wine",
    trim: "gold",
    belt: "jade",
    wears: ["pendant"],
    lead: "tablet",
  }),
  翟衣: change(woman, {
    headdress: "tallCrown",
    band: "gold",
    jewel: "cinnabar",
    robe: "midnight",
    trim: "gold",
    belt: "cinnabar",
    weave: "cloud",
    lead: "peony",
  }),
  龍紋袞服: change(man, {
    headdress: "tallCrown",
    robe: "gold",
    trim: "cinnabar",
    belt: "cinnabar",
    cape: "wine",
    weave: "cloud",
    lead: "scroll",
  }),
  踏月: change(man, {
    headdress: "claspedTail",
    band: "silver",
    jewel: "sky",
    robe: "midnight",
    trim: "silver",
    belt: "silver",
    cape: "lilac",
    weave: "blossom",
    lead: "gourd",
  }),
  流金: change(man, {
    headdress: "tallCrown",
    robe: "moon",
    trim: "gold",
    belt: "gold",
    weave: "lozenge",
    lead: "greatBrush",
  }),
};

export type Sex = keyof typeof players;
type Person = Omit<Sketch, "robe" | "trim" | "belt">;

/** What other players look like, whatever they wear. */
const others: Readonly<Record<Sex, readonly Person[]>> = {
  man: [
    {
      build: "round",
      headdress: "panelCap",
      beard: "moustache",
      lead: "abacus",
      near: "belly",
      face: { eyes: "laugh", mouth: "laugh", cheek: 0.9, wide: 1.12, jaw: 0.7, nose: "bulb", blush: 0.7 },
    },
    {
      build: "slender",
      headdress: "squareCap",
      beard: "thin",
      lead: "goBoard",
      near: "back",
      face: { eyes: "narrow", mouth: "calm", jaw: -0.4, wide: 0.95, brow: 5, cheek: 0 },
    },
    {
      build: "broad",
      headdress: "claspedTail",
      hair: "brown",
      skin: "tan",
      beard: "full",
      beardLength: 0.7,
      lead: "gourd",
      near: "hip",
      face: { eyes: "calm", mouth: "smile", jaw: 0.7, wide: 1.06, brow: 9 },
    },
    {
      build: "slender",
      headdress: "topknot",
      hair: "white",
      beard: "long",
      lead: "scroll",
      near: "belt",
      face: { eyes: "laugh", mouth: "smile", old: 1, brow: 8, cheek: 0.1 },
    },
    {
      build: "slender",
      headdress: "furCap",
      hat: "wine",
      skin: "tan",
      lead: "falcon",
      near: "hip",
      face: { eyes: "sharp", mouth: "smirk", jaw: 0.1, brow: 8, browTilt: 1.4, nose: "hook" },
    },
    {
      build: "round",
      headdress: "wingedCap",
      hair: "grey",
      beard: "wings",
      lead: "pearls",
      near: "belly",
      face: { eyes: "narrow", mouth: "smirk", cheek: 0.7, wide: 1.08, jaw: 0.4, old: 0.5, brow: 6 },
    },
    {
      build: "broad",
      headdress: "bandAndTail",
      beard: "stubble",
      skin: "ruddy",
      lead: "wineJar",
      near: "belt",
      face: { eyes: "wide", mouth: "laugh", jaw: 0.9, wide: 1.1, brow: 10, nose: "bulb", blush: 0.8 },
    },
    {
      build: "slender",
      headdress: "shellCap",
      hair: "brown",
      lead: "woodBird",
      near: "hip",
      face: { eyes: "wide", eyeSize: 1.1, mouth: "laugh", cheek: 0.7, jaw: -0.3, brow: 5, browLift: 4 },
    },
    {
      build: "slender",
      headdress: "softCap",
      hair: "grey",
      beard: "round",
      lead: "magnifier",
      near: "book",
      face: { eyes: "calm", mouth: "firm", old: 0.6, jaw: 0.2, brow: 8, browTilt: 1 },
    },
    {
      build: "broad",
      headdress: "tallCrown",
      hair: "red",
      beard: "long",
      beardLength: 0.8,
      skin: "ruddy",
      lead: "greatIngot",
      near: "hip",
      face: { eyes: "sharp", mouth: "smile", jaw: 0.5, wide: 1.04, brow: 9, browTilt: 1 },
    },
    {
      build: "round",
      headdress: "turban",
      hat: "wine",
      hair: "white",
      beard: "round",
      lead: "lantern",
      near: "belly",
      face: { eyes: "laugh", mouth: "smile", old: 0.9, cheek: 1, wide: 1.1, jaw: 0.6, brow: 8, blush: 0.8 },
    },
  ],
  woman: [
    {
      build: "woman",
      headdress: "twinBuns",
      hair: "brown",
      skin: "warm",
      lead: "sprig",
      near: "hip",
      face: { eyes: "laugh", mouth: "laugh", cheek: 0.8, jaw: -0.1, wide: 1.05, blush: 0.9 },
    },
    {
      build: "woman",
      headdress: "brushKnot",
      lead: "scroll",
      near: "belt",
      face: { eyes: "down", mouth: "lips", jaw: -0.5, wide: 0.96, nod: 5, tilt: 6 },
    },
    {
      build: "round",
      headdress: "peonyBun",
      lead: "abacus",
      near: "belly",
      face: { eyes: "laugh", mouth: "lipsmile", cheek: 1, wide: 1.1, jaw: 0.3, lips: "#b9303c" },
    },
    {
      build: "woman",
      headdress: "bandAndTail",
      lead: "falcon",
      near: "hip",
      skin: "tan",
      face: { eyes: "sharp", mouth: "smirk", jaw: -0.2, brow: 5, browTilt: 1.6, browLift: 0 },
    },
    {
      build: "woman",
      headdress: "kerchief",
      hat: "wine",
      hair: "grey",
      lead: "lantern",
      near: "belly",
      face: { eyes: "calm", mouth: "lipsmile", old: 0.6, cheek: 0.4, jaw: -0.1 },
    },
    {
      build: "slender",
      headdress: "longBraid",
      hair: "red",
      lead: "silk",
      near: "greeting",
      face: { eyes: "wide", mouth: "sing", jaw: -0.4, cheek: 0.5, browLift: 4, lips: "#d3565c" },
    },
    {
      build: "woman",
      headdress: "loops",
      lead: "pearls",
      near: "parasol",
      face: { eyes: "narrow", eyeSize: 1.25, mouth: "lips", lips: "#b93a46", jaw: -0.3, nod: -4 },
    },
  ],
};

/**
 * Colours of other players' dresses. Their number has no divisor in common with those of the men and women above, so
 * that nobody soon comes back in the same colours.
 */
const liveries = [
  ["cinnabar", "gold", "night"],
  ["celadon", "indigo", "rose"],
  ["plum", "gold", "jade"],
  ["saffron", "wine", "wine"],
  ["night", "silver", "cinnabar"],
  ["tea", "paper", "clay"],
  ["lilac", "plum", "jade"],
  ["ebony", "gold", "gold"],
  ["sky", "moon", "indigo"],
  ["clay", "ebony", "saffron"],
  ["moon", "cinnabar", "cinnabar"],
  ["rose", "wine", "gold"],
] as const;

/** Colours of the two rivals on a stage. */
const sides = { blue: ["indigo", "gold", "cinnabar"], red: ["cinnabar", "gold", "plum"] } as const;
export type Side = keyof typeof sides;

/** A person in a dress: the player for `number` 0, other players for other numbers. */
export function wearer(dress: Sketch, sex: Sex, number: number, side?: Side): Sketch {
  const { build, face } = players[sex];
  const people = others[sex];
  const person: Partial<Sketch> = number
    ? { ...people[number % people.length], looks: "right" }
    : dress.build === build
      ? {}
      : { build, face };
  const livery = side ? sides[side] : number && liveries[number % liveries.length];
  const [robe, trim, belt] = livery || [dress.robe, dress.trim, dress.belt];
  return { ...dress, ...person, woman: sex === "woman", robe, trim, belt };
}
