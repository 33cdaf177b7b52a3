import { dice, pick } from "../draw";
import { type Ramp, ramps } from "../look";

type Age = "child" | "young" | "grown" | "old";
export type Calling =
  "scholar" | "farmer" | "artisan" | "merchant" | "warrior" | "official" | "noble" | "servant";

export type ManHead = "crown" | "cloth" | "official" | "cap" | "straw" | "band" | "tuft";
export type WomanHead = "loops" | "bun" | "coil" | "twins" | "phoenix" | "long";

/** Everything that tells one person from another; any size and pose is drawn from it. */
export interface Person {
  seed: string;
  sex: "man" | "woman";
  age: Age;
  skin: Ramp;
  hair: Ramp;
  head: ManHead | WomanHead;
  robe: Ramp;
  trim: Ramp;
  /** Flowers and stones in the hair, the belt. */
  jewel: Ramp;
  beard: 0 | 1 | 2 | 3;
  /** 0 to 1: round to narrow. */
  face: number;
  /** 0 to 1: long and narrow to large and round eyes. */
  eyes: number;
  fringe: boolean;
  lips: string;
  /** -1 soft to 1 stern. */
  temper: number;
  pattern: "plain" | "flowers" | "clouds" | "medallion";
}

export interface Hints {
  sex?: Person["sex"];
  age?: Age;
  calling?: Calling;
  quality?: number;
}

const { gold, silver, cinnabar, jade, night, rose, plum, sky, wood, paper, clay, stone } = ramps;

const moss: Ramp = ["#e3e8b8", "#a9b76e", "#6c8244", "#35462b"];
const black: Ramp = ["#7a5f6a", "#3c2a33", "#241820", "#140c12"];
const brown: Ramp = ["#a3714f", "#5d3a28", "#3a2219", "#22130f"];
const white: Ramp = ["#ffffff", "#e4e2e0", "#b9b4b4", "#7d7778"];
const skins: readonly Ramp[] = [
  ramps.skin,
  ["#fff3e8", "#fde3cf", "#efbda3", "#b57a63"],
  ["#fbdcb9", "#f0bf94", "#d0906a", "#8f573d"],
];

const robes: Record<"man" | "woman", readonly (readonly [Ramp, Ramp])[]> = {
  man: [
    [night, gold],
    [jade, gold],
    [cinnabar, night],
    [sky, silver],
    [plum, gold],
    [clay, wood],
    [paper, night],
    [moss, wood],
    [stone, cinnabar],
  ],
  woman: [
    [rose, gold],
    [sky, rose],
    [jade, paper],
    [plum, silver],
    [paper, rose],
    [cinnabar, gold],
    [gold, cinnabar],
    [moss, rose],
  ],
};

const menHeads: Record<Calling, readonly ManHead[]> = {
  scholar: ["cloth", "crown"],
  farmer: ["straw", "band"],
  artisan: ["band", "cap"],
  merchant: ["cap", "cloth"],
  warrior: ["band", "crown"],
  official: ["official"],
  noble: ["crown"],
  servant: ["cap", "band"],
};
const womenHeads: Record<"high" | "low", readonly WomanHead[]> = {
  high: ["phoenix", "loops", "coil"],
  low: ["bun", "twins", "coil", "long", "loops"],
};
const callings: readonly Calling[] = [
  "scholar",
  "farmer",
  "artisan",
  "merchant",
  "warrior",
  "official",
  "noble",
];

type Clothes = Pick<Person, "robe" | "trim" | "jewel" | "pattern">;

/** What somebody wears; the fine ones have medallions of gold thread. */
export function clothes(seed: string, sex: Person["sex"], fine: boolean): Clothes {
  const roll = dice(`clothes${seed}`);
  const [robe, trim] = pick(robes[sex], roll());
  return {
    robe,
    trim,
    jewel: pick([gold, rose, cinnabar, jade, sky], roll()),
    pattern: fine ? "medallion" : pick(["plain", "flowers", "clouds", "plain"] as const, roll()),
  };
}

export function personOf(seed: string, hints: Hints = {}): Person {
  const roll = dice(seed);
  const sex = hints.sex ?? (roll() < 0.5 ? "man" : "woman");
  const age =
    hints.age ?? (sex === "woman" ? "young" : pick(["young", "young", "grown", "old"] as const, roll()));
  const calling = hints.calling ?? pick(callings, roll());
  const fine = (hints.quality ?? 1) >= 5 || calling === "noble";
  const child = age === "child";
  const fair = sex === "woman" || child;
  const tanned = calling === "farmer" || calling === "warrior";
  return {
    ...clothes(seed, sex, fine),
    seed,
    sex,
    age,
    skin: skins[fair ? 1 : tanned ? 2 : 0] ?? ramps.skin,
    hair: age === "old" ? white : roll() < 0.25 ? brown : black,
    head: child
      ? sex === "man"
        ? "tuft"
        : "twins"
      : pick(sex === "man" ? menHeads[calling] : womenHeads[fine ? "high" : "low"], roll()),
    beard:
      fair || age === "young"
        ? 0
        : age === "old"
          ? pick([3, 3, 2] as const, roll())
          : pick([1, 2, 1, 0] as const, roll()),
    face: roll(),
    eyes: roll(),
    fringe: roll() < 0.4,
    lips: pick(["#e2606a", "#ee8478", "#cf4a52", "#e87a94"], roll()),
    temper: calling === "warrior" ? 0.9 : roll() * 1.4 - 0.8,
  };
}
