// Descendants grow up in four steps, in the colours and with the things of what they learn.
import { type Calling, callings, change, type Sketch } from "./describe";

export type Sex = "boy" | "girl";
/** One for each step: small child, half grown, grown up, master. */
type Steps<T> = readonly [T, T, T, T];

interface Learning extends Pick<Sketch, "robe" | "trim" | "skin" | "hair" | "face"> {
  /** From a toy to the tool of a master. */
  things: Steps<Sketch["lead"]>;
  boy: Steps<Sketch["headdress"]>;
  girl: Steps<Sketch["headdress"]>;
}

const learning: Record<Calling, Learning> = {
  scholar: {
    robe: "sky",
    trim: "paper",
    face: { eyes: "calm", jaw: -0.3, wide: 0.98 },
    things: ["kite", "book", "scroll", "featherFan"],
    boy: ["tufts", "topknot", "softCap", "shellCap"],
    girl: ["twinBuns", "longBraid", "brushKnot", "tallCrown"],
  },
  farmer: {
    robe: "tea",
    trim: "saffron",
    skin: "tan",
    hair: "brown",
    face: { eyes: "laugh", cheek: 0.8 },
    things: ["sprig", "goose", "riceEar", "crook"],
    boy: ["skyBraid", "browCloth", "strawHat", "topknot"],
    girl: ["twinBuns", "pickersScarf", "pickersScarf", "peonyBun"],
  },
  artisan: {
    robe: "saffron",
    trim: "cinnabar",
    skin: "warm",
    hair: "brown",
    face: { eyes: "wide", browLift: 3 },
    things: ["woodBird", "padlock", "spindle", "vase"],
    boy: ["wildHair", "browCloth", "lens", "lens"],
    girl: ["tufts", "kerchief", "lens", "loops"],
  },
  merchant: {
    robe: "plum",
    trim: "gold",
    face: { eyes: "narrow", eyeSize: 1.2, cheek: 0.9, wide: 1.06 },
    things: ["rattleDrum", "ingot", "abacus", "pearls"],
    boy: ["panelCap", "panelCap", "panelCap", "shellCap"],
    girl: ["twinBuns", "twinBuns", "peonyBun", "loops"],
  },
  fighter: {
    robe: "cinnabar",
    trim: "night",
    skin: "warm",
    face: { eyes: "sharp", eyeSize: 1.15, browTilt: 1.2, brow: 6 },
    things: ["haws", "gourd", "bow", "sword"],
    boy: ["skyBraid", "bandAndTail", "bandAndTail", "claspedTail"],
    girl: ["skyBraid", "bandAndTail", "longBraid", "crest"],
  },
};

export function descendant(job: number, sex: Sex, step: 0 | 1 | 2 | 3): { sketch: Sketch; calling: Calling } {
  const calling = callings[job - 1] ?? "scholar";
  const { things, boy, girl, face, ...common } = learning[calling];
  const grown = step > 1;
  const sketch: Sketch = {
    ...common,
    build: grown ? (sex === "girl" ? "woman" : "slender") : "child",
    woman: sex === "girl",
    headdress: { boy, girl }[sex][step],
    hat: calling === "farmer" ? "jade" : "ebony",
    band: step === 3 ? "gold" : "cinnabar",
    jewel: "rose",
    under: sex === "girl" ? "moon" : "night",
    belt: step % 2 ? "jade" : "cinnabar",
    looks: job % 2 ? "right" : "left",
    lead: things[step],
    near: step ? "hip" : "greeting",
    face: { ...face, mouth: step ? "smile" : "laugh" },
  };
  return { sketch, calling };
}

/** Twins look to both sides; the younger wears the colours the other way round. */
export const twins = (elder: Sketch, younger: Sketch): [Sketch, Sketch] => [
  change(elder, { looks: "left", near: "hip" }),
  change(younger, { robe: younger.trim, trim: younger.robe, looks: "right", lead: "greeting", near: "hip" }),
];
