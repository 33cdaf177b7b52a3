// The board with the name of a house that can be entered, which hangs at its foot, and a medal with its sign.
import { begonia, blur, disc, down, lit, put, shape } from "../draw";
import { type Material, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { petHead } from "../pets";
import { inked } from "../volume";
import { make, type PartTable } from "./Part";

const { gold } = ramps;

const nameBoard = (lacquer = down("#6a2a1c", "#3a150e", "#28100b")) =>
  make(
    176,
    62,
    put("translate(0 5)", shape(begonia(6, 4, 164, 46, 9), "#060818", `opacity=".55" ${blur(3)}`)) +
      shape(
        begonia(5, 3, 166, 46, 9),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.3"`,
      ) +
      shape(begonia(8, 6, 160, 40, 8), lacquer) +
      shape(begonia(11, 9, 154, 34, 7), "none", `stroke="${gold[2]}" stroke-width="1" opacity=".6"`),
    [60, 26, 30, 28],
  );

const medals: Record<string, [ground: Material, motif: MotifName, material: Material]> = {
  Home: ["jade", "house", "cinnabar"],
  School: ["sky", "child", "cinnabar"],
  Friends: ["plum", "lady", "rose"],
  Wedding: ["rose", "heart", "cinnabar"],
  Weaving: ["night", "silk", "rose"],
  Kin: ["clay", "people", "jade"],
  Manor: ["jade", "pagoda", "gold"],
  Ranks: ["cinnabar", "trophy", "gold"],
  Feast: ["rose", "jar", "cinnabar"],
  Market: ["leaf", "shop", "cinnabar"],
  Port: ["sky", "ship", "clay"],
  Guild: ["night", "people", "gold"],
  War: ["cinnabar", "sword", "silver"],
  Travel: ["leaf", "mountain", "jade"],
  Senate: ["plum", "gate", "gold"],
  Inspection: ["sky", "seal", "jade"],
  Plaza: ["gold", "gate", "cinnabar"],
  Ruins: ["clay", "fire", "cinnabar"],
  Notice: ["cinnabar", "bell", "gold"],
  Hall: ["jade", "gate", "cinnabar"],
  Members: ["night", "people", "cinnabar"],
  Work: ["clay", "hammer", "silver"],
  Escort: ["plum", "shield", "cinnabar"],
  House: ["night", "pagoda", "cinnabar"],
  Study: ["sky", "book", "cinnabar"],
  Farm: ["leaf", "wheat", "gold"],
  Walls: ["cinnabar", "shield", "silver"],
};

const medal = (ground: Material, sign: string, size = 70) => {
  const [, main, deep, dark] = ramps[ground];
  const c = size / 2;
  return make(
    size,
    size,
    disc(c, c + 4, c - 4, "#0d0402", 'opacity=".5"') +
      disc(c, c, c - 3, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.3"`) +
      disc(c, c, c - 8, lit(main, deep, dark)) +
      inked(sign),
  );
};

/** A medal that takes a picture of the house itself. */
const houseSeat = () => medal("leaf", "", 88);

export const nameBoards: PartTable = {
  nameBoard: () => nameBoard(),
  /** For the house in which the player lives. */
  nameBoardMine: () => nameBoard(down(ramps.jade[1], ramps.jade[2], ramps.jade[3])),
  houseSeat,
  ...Object.fromEntries(
    Object.entries(medals).map(([name, [ground, motif, material]]) => [
      `medal${name}`,
      () => medal(ground, put("translate(12 11) scale(.46)", motifs[motif](ramps[material]))),
    ]),
  ),
  medalPets: () => medal("leaf", put("translate(35 38) scale(.2)", petHead("看家犬"))),
};
