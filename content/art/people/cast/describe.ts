// Turns the few words that tell somebody apart into everything that the drawing needs.
import type { Ramp } from "../../look";
import type { BuildName } from "../builds";
import type { DressName } from "../dress";
import type { Face } from "../Head";
import type { HeaddressName } from "../headdress";
import type { Weave } from "../light";
import type { InHand, Person } from "../Person";
import type { Sleeve } from "../sleeves";
import { type Cloth, cloths, hairs, skins } from "./materials";

export type Calling = "scholar" | "farmer" | "artisan" | "merchant" | "fighter";
/** The callings in the order of the tables' jobs, which start with 1. */
export const callings: readonly Calling[] = ["scholar", "farmer", "artisan", "merchant", "fighter"];

type Temper = Partial<Omit<Face, "skin" | "hair" | "child" | "lashes">>;

export interface Sketch {
  build: BuildName;
  headdress: HeaddressName;
  robe: Cloth;
  trim: Cloth;
  lead: InHand;
  near: InHand;
  /** To the left by default. */
  looks?: "left" | "right";

  hat?: Cloth;
  band?: Cloth;
  jewel?: Cloth;
  hair?: keyof typeof hairs;
  skin?: keyof typeof skins;
  face?: Temper;
  /** Gives any of the five builds a woman's face. */
  woman?: boolean;
  beard?: Person["beard"];
  beardLength?: number;

  dress?: DressName;
  under?: Cloth;
  belt?: Cloth;
  leather?: Cloth;
  sleeve?: Sleeve;
  weave?: Weave[0] | "none";
  patched?: boolean;
  cape?: Cloth;
  wears?: Person["wears"];
  lean?: number;
  burden?: Person["burden"];
  beside?: Person["beside"];
}

/** The same person in other clothes or another mood. */
export const change = (sketch: Sketch, other: Partial<Sketch>): Sketch => ({
  ...sketch,
  ...other,
  face: { ...sketch.face, ...other.face },
});

const plain: Omit<Face, "turn" | "skin" | "hair" | "child" | "lashes"> = {
  nod: 0,
  tilt: 0,
  wide: 1,
  jaw: 0,
  cheek: 0.3,
  long: 1,
  eyes: "calm",
  eyeSize: 1,
  gaze: -0.1,
  brow: 6,
  browTilt: 0,
  browLift: 0,
  nose: "straight",
  mouth: "calm",
  lips: "#d3565c",
  old: 0,
  blush: 0.3,
};
const womanly: Temper = {
  nose: "small",
  mouth: "lipsmile",
  brow: 3.6,
  eyeSize: 1.2,
  blush: 0.55,
  jaw: -0.45,
  browLift: 2,
};
const childlike: Temper = {
  eyes: "wide",
  nose: "small",
  mouth: "smile",
  cheek: 1,
  jaw: -0.2,
  long: 0.84,
  wide: 1.06,
  brow: 4,
  blush: 0.9,
  nod: -4,
};

const skinOf: Record<Calling, keyof typeof skins> = {
  scholar: "fair",
  farmer: "tan",
  artisan: "warm",
  merchant: "pale",
  fighter: "tan",
};

const dressOf: Record<Calling, readonly [man: DressName, woman: DressName]> = {
  scholar: ["robe", "gown"],
  farmer: ["jacket", "jacketAndSkirt"],
  artisan: ["jacket", "jacketAndSkirt"],
  merchant: ["robe", "gown"],
  fighter: ["coat", "coat"],
};

const sleeveOf: Record<DressName, Sleeve> = {
  robe: "wide",
  coat: "bracer",
  richCoat: "wide",
  gown: "wide",
  jacket: "rolled",
  jacketAndSkirt: "rolled",
  apron: "bare",
  vest: "bare",
  bib: "rolled",
  armour: "bracer",
  furCoat: "narrow",
};

/** Merchants dress above their quality, farmers below it. */
const airs: Partial<Record<Calling, number>> = { merchant: 2, farmer: -1 };

/** What is woven into the cloth of each quality, and how clearly. */
const weaves: readonly (readonly [Weave[0], strength: number])[] = [
  ["hemp", 0.22],
  ["hemp", 0.22],
  ["dots", 0.3],
  ["leaf", 0.35],
  ["wave", 0.34],
  ["cloud", 0.48],
  ["cloud", 0.5],
];

const gilded = "#f8d273";

export function describe(sketch: Sketch, calling: Calling, quality: number): Person {
  const { build, looks = "left", face = {} } = sketch;
  const isWoman = sketch.woman ?? build === "woman";
  const isChild = build === "child";
  const side = looks === "left" ? -1 : 1;
  const dress =
    sketch.dress ??
    (isChild
      ? "bib"
      : build === "round" && calling === "merchant"
        ? "richCoat"
        : dressOf[calling][isWoman ? 1 : 0]);
  const rank = Math.max(1, Math.min(6, quality + (airs[calling] ?? 0)));
  const [weft, strength] = weaves[rank] as (typeof weaves)[number];
  const robe: Ramp = cloths[sketch.robe];
  const cloth = (name: Cloth | undefined, otherwise: Cloth): Ramp => cloths[name ?? otherwise];
  const round = build === "round";
  return {
    build,
    face: {
      ...plain,
      turn: side * (round ? 21 : 26),
      ...(isWoman ? womanly : {}),
      ...(isChild ? childlike : {}),
      ...face,
      tilt: side * (face.tilt ?? 3),
      skin: skins[sketch.skin ?? (isWoman || isChild ? "fair" : skinOf[calling])],
      hair: hairs[sketch.hair ?? "black"],
      lashes: isWoman,
      child: isChild,
    },
    headdress: sketch.headdress,
    hat: cloth(sketch.hat, "ebony"),
    band: cloth(sketch.band, sketch.trim),
    jewel: cloth(sketch.jewel, "jade"),
    beard: sketch.beard,
    beardLength: sketch.beardLength,
    dress,
    robe,
    trim: cloths[sketch.trim],
    under: cloth(sketch.under, "paper"),
    belt: cloth(sketch.belt, sketch.trim),
    leather: cloth(sketch.leather, "wood"),
    sleeve: sketch.sleeve ?? sleeveOf[dress],
    weave:
      sketch.weave === "none"
        ? undefined
        : [
            sketch.weave ?? weft,
            rank > 4 ? gilded : robe[0],
            sketch.weave ? Math.max(strength, 0.34) : strength,
          ],
    patched: sketch.patched,
    cape: sketch.cape && cloths[sketch.cape],
    wears: sketch.wears ?? [],
    turn: side * (round ? 14 : 19),
    lean: side * (sketch.lean ?? -4),
    lead: sketch.lead,
    near: sketch.near,
    burden: sketch.burden,
    beside: sketch.beside,
  };
}
