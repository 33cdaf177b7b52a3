// People without a row of their own: a seed decides, so that the same name always looks the same.
import { dice, pick } from "../../draw";
import type { BuildName } from "../builds";
import { type Calling, callings, type Sketch } from "./describe";
import type { Cloth } from "./materials";

type Choice<T> = readonly T[];

interface Habits {
  builds: Choice<BuildName>;
  headdresses: Choice<Sketch["headdress"]>;
  things: Choice<Sketch["lead"]>;
}

const men: Record<Calling, Habits> = {
  scholar: {
    builds: ["slender"],
    headdresses: ["softCap", "squareCap", "shellCap", "topknot"],
    things: ["scroll", "book", "featherFan", "brush", "goBoard", "flute"],
  },
  farmer: {
    builds: ["slender", "broad"],
    headdresses: ["strawHat", "browCloth", "wildHair"],
    things: ["hoe", "riceEar", "basket", "sack", "fishingRod", "ginseng"],
  },
  artisan: {
    builds: ["broad", "slender"],
    headdresses: ["browCloth", "lens", "topknot", "outlawScarf"],
    things: ["hammer", "padlock", "vase", "woodBird", "lantern", "kite"],
  },
  merchant: {
    builds: ["round", "slender", "round"],
    headdresses: ["panelCap", "turban", "squareCap", "furCap"],
    things: ["abacus", "ingot", "magnifier", "wineJar", "carpet", "silk"],
  },
  fighter: {
    builds: ["broad", "slender"],
    headdresses: ["bandAndTail", "claspedTail", "outlawScarf", "hood", "helmet"],
    things: ["sword", "sabre", "spear", "gourd", "axe", "bow"],
  },
};
const womenWear: Choice<Sketch["headdress"]> = [
  "brushKnot",
  "loops",
  "peonyBun",
  "twinBuns",
  "longBraid",
  "kerchief",
  "pickersScarf",
];
const childrenWear: Choice<Sketch["headdress"]> = ["tufts", "skyBraid", "twinBuns"];

const colours: Choice<readonly [robe: Cloth, trim: Cloth]> = [
  ["indigo", "paper"],
  ["jade", "gold"],
  ["cinnabar", "night"],
  ["sky", "moon"],
  ["plum", "gold"],
  ["clay", "ebony"],
  ["tea", "clay"],
  ["night", "saffron"],
  ["saffron", "cinnabar"],
  ["celadon", "indigo"],
  ["lilac", "plum"],
  ["stone", "cinnabar"],
];

export interface Hints {
  sex?: "man" | "woman";
  age?: "child" | "grown" | "old";
  calling?: Calling;
}

export function anybody(seed: string, hints: Hints = {}): { sketch: Sketch; calling: Calling } {
  const roll = dice(seed);
  const calling = hints.calling ?? pick(callings, roll());
  const woman = (hints.sex ?? (roll() < 0.5 ? "man" : "woman")) === "woman";
  const age = hints.age ?? (woman || roll() < 0.75 ? "grown" : "old");
  const { builds, headdresses, things } = men[calling];
  const [robe, trim] = pick(colours, roll());
  const child = age === "child";
  const bearded = !woman && !child;
  const sketch: Sketch = {
    build: child ? "child" : woman ? "woman" : pick(builds, roll()),
    woman,
    headdress: pick(child ? childrenWear : woman ? womenWear : headdresses, roll()),
    robe,
    trim,
    hat: pick(["ebony", "indigo", "wine", "night"] as const, roll()),
    jewel: pick(["jade", "rose", "cinnabar", "gold"] as const, roll()),
    hair:
      age === "old"
        ? "white"
        : pick(["black", "black", "black", "brown", "grey"] as const, bearded ? roll() : 0),
    beard: bearded
      ? pick(
          age === "old"
            ? (["long", "thin", "round"] as const)
            : ([undefined, "moustache", "stubble", "full", "thin"] as const),
          roll(),
        )
      : undefined,
    looks: pick(["left", "right"] as const, roll()),
    lead: pick(things, roll()),
    near: pick(["hip", "belt", "belly"] as const, roll()),
    face: {
      wide: 0.95 + roll() * 0.15,
      jaw: woman ? -0.2 - roll() * 0.4 : roll() * 1.2 - 0.4,
      cheek: roll(),
      old: age === "old" ? 1 : 0,
      eyes: pick(["calm", "wide", "narrow", "laugh", "sharp"] as const, roll()),
      mouth: woman
        ? pick(["lips", "lipsmile", "smile"] as const, roll())
        : pick(["calm", "smile", "laugh", "firm", "smirk"] as const, roll()),
    },
  };
  return { sketch, calling };
}
