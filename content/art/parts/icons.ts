// Small signs of the screens: every motif by its name, and the ones that carry a meaning of the game.
import { disc, put } from "../draw";
import { type Material, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { make, type PartTable } from "./Part";

const icon = (name: MotifName, material: Material, size: number) =>
  make(
    size,
    size,
    put(`scale(${size / 108}) translate(4 4)`, disc(50, 54, 1, "none"), motifs[name](ramps[material])),
  );

const money: Record<string, [MotifName, Material]> = {
  silver: ["ingot", "silver"],
  gold: ["ingot", "gold"],
  knowledge: ["rolled", "sky"],
  reputation: ["medal", "gold"],
  population: ["people", "cinnabar"],
  income: ["coins", "gold"],
  influence: ["board", "cinnabar"],
  charm: ["peony", "rose"],
  power: ["swords", "cinnabar"],
  time: ["hourglass", "gold"],
};

const menu: Record<string, [MotifName, Material]> = {
  tabEstate: ["house", "jade"],
  tabSuburb: ["gate", "sky"],
  tabBuild: ["hammer", "silver"],
  tabShop: ["shop", "cinnabar"],
  tabGuild: ["flag", "cinnabar"],
  tabChapters: ["map", "cinnabar"],
  tabHeroes: ["person", "night"],
  tabBag: ["pouch", "cinnabar"],
  tabFriends: ["lady", "rose"],
  tabFamily: ["child", "cinnabar"],
  tabTasks: ["scroll", "cinnabar"],
  tabMail: ["letter", "cinnabar"],
  tabChat: ["speech", "jade"],
  tabRank: ["trophy", "gold"],
  tabSettings: ["gear", "silver"],
};

const table = (entries: Record<string, [MotifName, Material]>, size: number): PartTable =>
  Object.fromEntries(
    Object.entries(entries).map(([name, [motif, material]]) => [name, () => icon(motif, material, size)]),
  );

export const icons: PartTable = { ...table(money, 52), ...table(menu, 96) };
