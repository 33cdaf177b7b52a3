// The fifteen businesses a player can run, and the houses others have in the town.
import { type Ramp, ramps } from "../look";
import type { Design } from "./Design";
import { bamboo, blossom, crate, goodsPile, lion, pine, pot, stall, tree, willow } from "./props";
import { type Thing, trade } from "./trade";
import { cloths, forge, kiln, logs, post, stump, target, teaRow, tent, waterWheel, weapons } from "./yard";

const { gold, wood, cinnabar, stone, night, jade, clay, leaf, rose, plum, sky, silver, paper } = ramps;

const thatch: Ramp = [gold[0], "#dcae58", "#a2702a", "#654115"];
const slate: Ramp = [stone[1], "#7d828a", "#4c515d", "#292c38"];

/** What every house of a high level puts before its door. */
const flowers: readonly Thing[] = [
  [4, 2.74, 2.2, pot(rose)],
  [6, 2.76, 2.66, pot(gold)],
  [8, 2.8, 1, lion()],
];

export const mill = trade({
  sign: "wheat",
  goods: gold,
  cloth: gold,
  tiles: thatch,
  frame: wood,
  wall: paper,
  front: ["window", "door", "window"],
  form: "yard",
  things: [
    [1, 1.7, 1.05, waterWheel(), 1.15],
    [1, 2.1, 2.2, goodsPile("rice", clay, 32)],
    [3, 2.5, 1.9, goodsPile("rice", clay, 30)],
    [4, 1.8, 2.65, goodsPile("wheat", gold, 32)],
    [6, 2.6, 2.6, goodsPile("cart", clay, 40)],
  ],
});

export const lumberyard = trade({
  sign: "timber",
  goods: clay,
  cloth: clay,
  tiles: clay,
  frame: wood,
  wall: clay,
  front: ["open", "door", "open"],
  form: "yard",
  things: [
    [1, 0.7, 2.65, tree(leaf, "saw"), 0.9],
    [1, 1.95, 1.35, logs(4), 1.1],
    [1, 2.3, 2.3, stump()],
    [3, 1.75, 2.45, logs(6), 0.9],
    [5, 2.72, 1.7, goodsPile("cart", clay, 38)],
    [7, 2.65, 2.75, logs(6), 0.7],
  ],
});

export const hunters = trade({
  sign: "meat",
  goods: clay,
  cloth: leaf,
  tiles: leaf,
  frame: wood,
  wall: clay,
  front: ["window", "door"],
  form: "yard",
  things: [
    [1, 0.6, 2.6, pine(), 1.1],
    [1, 2, 1.1, tent(clay), 0.9],
    [1, 2.1, 2.2, target(), 1.1],
    [3, 2.5, 1.9, target()],
    [4, 1.55, 2.65, pine(), 0.8],
    [6, 2.7, 2.6, weapons(), 0.9],
  ],
});

export const school = trade({
  sign: "book",
  goods: sky,
  cloth: sky,
  tiles: night,
  frame: wood,
  front: ["window", "moon", "window"],
  things: [
    [1, 0.35, 2.75, bamboo(), 1.1],
    [1, 2.25, 0.6, goodsPile("inkstone", gold, 26)],
    [2, 2.25, 2.4, goodsPile("books", cinnabar, 28)],
    [3, 2.75, 1.9, bamboo(), 0.7],
    ...flowers,
  ],
});

export const grocer = trade({
  sign: "abacus",
  goods: cinnabar,
  cloth: cinnabar,
  tiles: cinnabar,
  front: ["counter", "door", "counter"],
  things: [
    [1, 2.2, 0.55, goodsPile("jar", clay, 26)],
    [1, 2.3, 2.4, crate()],
    [2, 2.15, 2.62, goodsPile("pumpkin", clay, 24)],
    [3, 2.78, 1.95, stall(gold, "greens", leaf), 0.62],
    [5, 2.35, 0.95, goodsPile("rice", clay, 26)],
    ...flowers.slice(1),
  ],
});

export const teaGarden = trade({
  sign: "teapot",
  goods: clay,
  cloth: jade,
  tiles: jade,
  frame: wood,
  front: ["window", "open"],
  form: "yard",
  things: [
    [1, 1.85, 1, teaRow(), 0.95],
    [1, 2.25, 1.35, teaRow(), 0.95],
    [3, 2.65, 1.75, teaRow(), 0.95],
    [1, 1.65, 2.5, goodsPile("tea", jade, 28)],
    [5, 2.1, 2.62, willow(), 0.7],
  ],
});

export const pottery = trade({
  sign: "vase",
  goods: sky,
  cloth: sky,
  tiles: clay,
  frame: wood,
  wall: clay,
  front: ["open", "door"],
  form: "yard",
  things: [
    [1, 2, 1.2, kiln(), 1],
    [1, 1.75, 2.4, goodsPile("vase", sky, 30)],
    [2, 2.2, 2.4, goodsPile("bowl", sky, 24)],
    [4, 2.6, 2.2, goodsPile("vase", jade, 30)],
    [6, 2.65, 2.68, goodsPile("jar", clay, 28)],
  ],
});

export const escort = trade({
  sign: "shield",
  goods: cinnabar,
  cloth: night,
  tiles: slate,
  front: ["window", "gate", "window"],
  things: [
    [1, 2.3, 0.6, weapons(), 0.8],
    [1, 2.35, 2.45, goodsPile("cart", cinnabar, 44)],
    [3, 2.8, 1.85, goodsPile("flag", cinnabar, 36)],
    [5, 2.8, 2.6, goodsPile("flag", gold, 36)],
    [8, 2.8, 1, lion()],
  ],
});

export const printers = trade({
  sign: "scroll",
  goods: cinnabar,
  cloth: plum,
  tiles: night,
  frame: wood,
  form: "tower",
  front: ["window", "door"],
  things: [
    [1, 2.3, 0.7, goodsPile("books", cinnabar, 28)],
    [2, 2.3, 2.1, goodsPile("brush", jade, 26)],
    [3, 0.6, 2.65, bamboo()],
    ...flowers,
  ],
});

export const draper = trade({
  sign: "silk",
  goods: rose,
  cloth: rose,
  tiles: plum,
  front: ["counter", "door", "counter"],
  things: [
    [1, 2.15, 0.55, goodsPile("silk", cinnabar, 28)],
    [1, 2.72, 2.1, cloths(rose, gold, sky), 0.8],
    [4, 2.3, 2.55, goodsPile("silk", jade, 30)],
    [6, 2.8, 1, pot(rose)],
  ],
});

export const brewery = trade({
  sign: "jar",
  goods: clay,
  cloth: cinnabar,
  tiles: clay,
  frame: wood,
  front: ["open", "door"],
  form: "yard",
  things: [
    [1, 1.8, 0.9, goodsPile("jar", clay, 38)],
    [1, 2.2, 1.2, goodsPile("jar", wood, 38)],
    [1, 1.75, 2.4, goodsPile("jar", clay, 34)],
    [3, 2.2, 1.9, goodsPile("jar", clay, 38)],
    [4, 2.6, 1.6, goodsPile("jar", wood, 36)],
    [6, 2.2, 2.6, goodsPile("jar", cinnabar, 36)],
    [7, 2.7, 2.35, goodsPile("jar", clay, 38)],
  ],
});

export const smithy = trade({
  sign: "hammer",
  goods: silver,
  cloth: clay,
  tiles: slate,
  frame: wood,
  wall: stone,
  front: ["open", "open"],
  form: "yard",
  things: [
    [1, 1.85, 1.2, forge(), 1.25],
    [1, 1.8, 2.4, goodsPile("bars", silver, 32)],
    [3, 2.5, 1.9, weapons()],
    [5, 2.4, 2.65, goodsPile("ore", cinnabar, 30)],
  ],
});

export const fencing = trade({
  sign: "swords",
  goods: cinnabar,
  cloth: cinnabar,
  tiles: slate,
  front: ["gate", "gate"],
  form: "yard",
  things: [
    [1, 1.9, 0.9, goodsPile("drum", cinnabar, 40)],
    [1, 2.1, 1.7, post(), 1.2],
    [1, 1.7, 2.5, weapons()],
    [3, 2.5, 2, post(), 1.2],
    [5, 2.35, 2.5, post(), 1.2],
    [7, 2.75, 2.7, goodsPile("flag", cinnabar, 38)],
  ],
});

export const apothecary = trade({
  sign: "herb",
  goods: leaf,
  cloth: leaf,
  tiles: thatch,
  frame: wood,
  front: ["window", "door", "counter"],
  things: [
    [1, 0.35, 2.72, tree([leaf[0], leaf[1], leaf[2], leaf[3]], "herbs"), 0.8],
    [1, 2.2, 0.6, goodsPile("pill", jade, 28)],
    [1, 2.3, 2.5, goodsPile("herb", leaf, 30)],
    [3, 2.75, 2.05, goodsPile("herb", jade, 28)],
    [5, 2.78, 2.6, goodsPile("incense", jade, 28)],
  ],
});

export const jeweller = trade({
  sign: "pendant",
  goods: jade,
  cloth: jade,
  tiles: gold,
  form: "tower",
  front: ["counter", "door"],
  things: [
    [1, 2.3, 0.7, goodsPile("chest", clay, 28)],
    [2, 2.3, 2.1, goodsPile("pearl", sky, 28)],
    [3, 0.5, 2.7, blossom(), 0.7],
    ...flowers,
  ],
});

export const riverInn = trade({
  sign: "cup",
  goods: jade,
  cloth: sky,
  tiles: sky,
  form: "tower",
  front: ["window", "door"],
  things: [[1, 0.55, 2.65, willow(), 0.9], [1, 2.3, 2.1, goodsPile("lantern", cinnabar, 30)], ...flowers],
});

export const feastHall = trade({
  sign: "bowl",
  goods: sky,
  cloth: cinnabar,
  tiles: cinnabar,
  front: ["window", "gate", "window"],
  things: [
    [1, 2.25, 0.6, goodsPile("jar", clay, 30)],
    [1, 2.3, 2.45, goodsPile("cake", clay, 30)],
    ...flowers,
  ],
});

export const guildHall = trade({
  sign: "abacus",
  goods: cinnabar,
  cloth: gold,
  tiles: jade,
  front: ["window", "gate", "window"],
  things: [
    [1, 0.35, 2.75, pine()],
    [1, 2.2, 0.6, goodsPile("flag", cinnabar, 40)],
    [1, 2.3, 2.5, goodsPile("flag", gold, 40)],
    ...flowers,
  ],
});

export const office = trade({
  sign: "token",
  goods: gold,
  cloth: night,
  tiles: slate,
  front: ["plaster", "gate", "plaster"],
  things: [
    [1, 2.25, 0.65, goodsPile("drum", cinnabar, 40)],
    [1, 2.75, 1, lion()],
    [1, 2.75, 2.1, lion()],
  ],
});

export const warehouse = trade({
  sign: "crate",
  goods: clay,
  cloth: jade,
  tiles: slate,
  frame: wood,
  wall: paper,
  front: ["plaster", "gate", "plaster"],
  things: [
    [1, 2.2, 0.55, crate()],
    [1, 2.25, 2.2, goodsPile("rice", clay, 30)],
    [1, 2.3, 2.65, crate(gold)],
    [1, 2.78, 2.2, goodsPile("cart", clay, 38)],
  ],
});

const houses: readonly Design[] = [grocer, printers, draper, apothecary, jeweller, guildHall, riverInn];

/** The design of a house whose name tells nothing. */
export const anyHouse = (roll: number): Design => houses[Math.floor(roll * houses.length)] ?? grocer;
